namespace Pellomar.Game.Match.Fight;

/// <summary>The whirl of a shaman. It swallows whoever touches it while it is open.</summary>
public sealed class Vortex : Passage
{
    private const float ouverture = 0.15f;

    /// <summary>At scale 1.</summary>
    private static readonly Vector2 demiTaille = new(0.4f, 1.3f);

    private Abs_IA? monShaman;

    public bool CanAspire { get; private set; }

    /// <summary>The whirl should be open, but nothing is left of it.</summary>
    public bool Retreci => CanAspire && Owner.Scale.X < 0.08f;

    protected override void OnCreate() => Owner.Scale = Vector2.Zero;

    public void Appear(Abs_IA shaman, Vector2 place, float taille)
    {
        monShaman = shaman;
        side = shaman._isLeft;
        Floor = shaman.FloorFruit;
        CanAspire = true;
        Oublier();
        Owner.Active = true;
        Owner.WorldPosition = place;
        Owner.KillTweens();
        Owner.ScaleTo(taille, ouverture, Ease.OutQuad);
    }

    /// <summary>Closes; it may open again.</summary>
    public void Die()
    {
        if (CanAspire) Fermer();
    }

    public void DieForReal() => Fermer().Then(() => Owner.Active = false);

    private Tween Fermer()
    {
        CanAspire = false;
        Owner.KillTweens();
        return Owner.ScaleTo(0, ouverture, Ease.OutQuad);
    }

    protected override void OnUpdate()
    {
        if (CanAspire) Rencontrer(Owner.WorldPosition, demiTaille * Owner.Scale);
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        if (ia.IsTower || ia.isBeingAspired) return false;

        VortexEnnemy(ia);
        return true;
    }

    private void VortexEnnemy(Abs_IA cible)
    {
        if (monShaman is { IsDestroyed: false }) cible.CallSwapVortex(monShaman.syncid);
    }
}
