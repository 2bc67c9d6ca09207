namespace Pellomar.Game.Fight;

/// <summary>The whirl of a shaman. It swallows whoever touches it while it is open.</summary>
public sealed class Vortex : Hazard
{
    private const float openingDuration = 0.15f;

    /// <summary>At scale 1.</summary>
    private static readonly Vector2 halfSize = new(0.4f, 1.3f);

    private Abs_IA? monShaman;

    public bool CanAspire { get; private set; }

    /// <summary>The whirl should be open, but nothing is left of it.</summary>
    public bool HasShrunk => CanAspire && Owner.Scale.X < 0.08f;

    protected override void OnCreate() => Owner.Scale = Vector2.Zero;

    public void Appear(Abs_IA shaman, Vector2 place, float size)
    {
        monShaman = shaman;
        side = shaman._isLeft;
        Floor = shaman.FloorFruit;
        CanAspire = true;
        Forget();
        Owner.Active = true;
        Owner.WorldPosition = place;
        Owner.KillTweens();
        Owner.ScaleTo(size, openingDuration, Ease.OutQuad);
    }

    /// <summary>Closes; it may open again.</summary>
    public void Die()
    {
        if (CanAspire) Close();
    }

    public void DieForReal() => Close().Then(() => Owner.Active = false);

    private Tween Close()
    {
        CanAspire = false;
        Owner.KillTweens();
        return Owner.ScaleTo(0, openingDuration, Ease.OutQuad);
    }

    protected override void OnUpdate()
    {
        if (CanAspire) AttackInBox(Owner.WorldPosition, halfSize * Owner.Scale);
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
