namespace Pellomar.Game.Fight;

/// <summary>Snaps towards its target as it leaves, instead of flying a curve.</summary>
public sealed class Projectile_Degat_Simple_TargetDirect : Projectile_Degats_Simple
{
    /// <summary>How much higher it aims.</summary>
    public float AjoutY { get; init; }

    /// <summary>The word that springs from its target.</summary>
    public KindOfMomoma which { get; init; } = KindOfMomoma.none;

    protected override float AimHeight => bodyHeight + AjoutY;

    protected override float FirstAimShare => 1f / 48;

    protected override float TurnDuration(float flight) => 0.05f;

    protected override void Burst()
    {
        if (which != KindOfMomoma.none && Destination is { } feet) ShowWord(which, Owner.Parent!.WorldPosition + feet + Vector2.UnitY);
        base.Burst();
    }
}
