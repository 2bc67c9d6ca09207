using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

// What comes near it: whom it strikes, and who stands in its way.
public abstract partial class Abs_IA
{
    /// <summary>Its strikes reach fighters of that kind.</summary>
    private bool PeutFrapper(Abs_IA autre) => monFruit.attaque_type switch
    {
        ParamsJeu.AttaqueType.TOUR => autre.IsTower,
        ParamsJeu.AttaqueType.CIEL => autre.IsTower || autre.isaerien,
        ParamsJeu.AttaqueType.LES2 => true,
        _ => !autre.isaerien,
    };

    /// <summary>An enemy's box has come in: he becomes the target when it can strike him and has no other.</summary>
    /// <param name="naissant">Also while it still spawns.</param>
    protected void PrendreAuContact(Collider other, bool naissant = false)
    {
        if (!Initialized || Cible is not null || isCrapauted || _etat is State.None || (_etat is State.Spawning && !naissant)) return;
        if (other.Tag == Owner.Tag || FruitDe(other) is not { viesync: > 0, isCrapauted: false, CantBeTargettedByFloor: false } autre) return;
        if (autre.FloorFruit != FloorFruit || !PeutFrapper(autre) || autre.GetDistanceXInverse - _distanceParcourue.X < -0.2f) return;

        Viser(autre);
    }

    /// <summary>Some stop while an enemy stands that near.</summary>
    protected virtual (float Rayon, bool ParTous)? Arret => null;

    /// <summary>An enemy stands that near. Most wait only for those who would fight them.</summary>
    protected bool EstBloque(float rayon, bool parTous = false)
    {
        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (ia.FloorFruit != FloorFruit || ia.IsTower || ia is Fruit_Cactus || ia.isCrapauted
                || (!parTous && isNotFruitBloquant(ia.NumFruit)))
                continue;
            if (Vector2.DistanceSquared(ia.Owner.WorldPosition, Owner.WorldPosition) <= rayon * rayon) return true;
        }

        return false;
    }

    /// <summary>Stops while something is in its way, and walks on when the way is free.</summary>
    protected void AttendreSi(bool bloque)
    {
        if (bloque && _etat == State.Walking) Actual_State = State.waiting;
        else if (!bloque && _etat == State.waiting) Actual_State = State.Walking;
    }

    public static bool isNotFruitBloquant(int num) =>
        num is FruitNom.Myrtille or FruitNom.Mamanraisin or FruitNom.Framboisesexy or FruitNom.NoixdeCoco or FruitNom.Papacassis
            or FruitNom.Carottemortier or FruitNom.PamplemousseShadock or FruitNom.PommeverteZeus or FruitNom.Pechecerfvolant
            or FruitNom.Poirecosmonaute or FruitNom.Pastequeboxeur;
}
