using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Its lightning is there at once, and stuns. Stunned itself, it stands as if painted.</summary>
public sealed class AI_ElectroAbricot : Fruit_Distance_Degats
{
    public override void LanceProjectile(int id)
    {
        if (Cible is not { } cible) return;

        SoundManager.CallSound(_IDSon.ImpactEclair);
        Vue?.Eclair(cible);
        cible.Vue?.PopMomoOnMe(KindOfMomoma.Zit);
        cible.Hit(Puissance, monFruit.pouvoir!.num, niveauDeFruit, IDFrom: NumFruit);
    }

    protected override void GestionEffetParalyzed()
    {
        base.GestionEffetParalyzed();
        Vue?.Figer(true);
    }

    /// <summary>A gesture that was more than half done begins anew.</summary>
    protected override float Reprise(float moment)
    {
        var plusLoin = (moment + 0.1f) % 1;
        return plusLoin > 0.55f ? 0 : plusLoin;
    }

    protected override void RetourLastState()
    {
        Vue?.Figer(false);
        base.RetourLastState();
    }
}
