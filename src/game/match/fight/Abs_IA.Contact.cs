namespace Pellomar.Game.Match.Fight;

// What comes near it: whom it strikes, and who stands in its way.
public abstract partial class Abs_IA
{
    /// <summary>The enemy behind a box, once it is awake to enemies itself.</summary>
    /// <param name="naissant">Also while it still spawns.</param>
    protected Abs_IA? EnnemiTouche(Collider other, bool naissant = false) =>
        Initialized && !EstParti && (naissant || _etat != State.Spawning) && other.Tag != Owner.Tag ? FruitDe(other) : null;

    /// <summary>The two have walked past each other.</summary>
    protected bool ACroise(Abs_IA autre) => autre.GetDistanceXInverse - _distanceParcourue.X < -0.2f;

    /// <summary>
    /// An enemy's box has come in. The enemy becomes the target if it is of a suitable kind and the fighter has no other.
    /// </summary>
    protected void PrendreAuContact(Collider other, Contact regle)
    {
        if (Cible is not null || isCrapauted || EnnemiTouche(other, regle.Naissant) is not { isCrapauted: false } autre) return;
        if (autre.FloorFruit != FloorFruit || ACroise(autre) || !regle.Convient(this, autre)) return;
        if ((autre.CantBeTargettedByFloor && !regle.MemeEnfoui) || (autre.viesync <= 0 && !regle.MemeSansVie)) return;

        Viser(autre);
    }

    /// <summary>The fighter is dead, or in the pool.</summary>
    protected bool EstParti => _etat is State.None or State.Dying;

    /// <summary>Another has taken its place, or it was swallowed: nothing comes of its death.</summary>
    protected bool EstRemplace => _distanceParcourue.X <= -1000 || cantbeswappedanymore;

    /// <summary>Its place on the lane, for those it brings. Between two floors it has none: they come where it would have.</summary>
    protected float PlaceSurLaVoie => _distanceParcourue.X < entreDeuxEtages / 2 ? 0 : _distanceParcourue.X;

    /// <summary>Stops while something is in its way, and walks on when the way is free.</summary>
    protected void AttendreSi(bool bloque)
    {
        if (bloque && _etat == State.Walking) Actual_State = State.waiting;
        else if (!bloque && _etat == State.waiting) Actual_State = State.Walking;
    }
}
