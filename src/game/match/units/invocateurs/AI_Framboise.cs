using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Its song wins an enemy over.</summary>
public sealed class AI_Framboise : Fruit_Invocateur
{
    private static readonly Tir note = new("Portee") { Bouche = new(1, 1), AvecPouvoir = true, Sons = [(_IDSon.TirFramboise, 1)] };

    protected override float TimeLoading => monFruit.Pouvoir<PouvoirHypnose>().recharge_sec;

    protected override bool PeutLancer => ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, true, DistanceParcourueX);

    protected override void FAISMOIMONINVOC()
    {
        // The match lets shots go only from those who have a target.
        Cible = this;
        sendLanceProjectile();
        Cible = null;
    }

    public override void LanceProjectile(int id) => note.Partir(this, id);
}
