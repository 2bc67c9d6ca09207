namespace Pellomar.Game.Fight;

/// <summary>
/// Makes the shot on the same object bob as it follows the lane: <c>_decal</c> off its line within <c>_timeLoop</c> seconds, and back.
/// </summary>
public sealed class UpdownProjectiles(float _decal, float _timeLoop) : Component
{
    private Abs_Projectile? me;

    protected override void OnStart() => StartBobbing();

    protected override void OnEnable()
    {
        if (me is not null) StartBobbing();
    }

    protected override void OnDisable() => this.KillTweens();

    private void StartBobbing()
    {
        var shot = me ??= Get<Abs_Projectile>() ?? throw new InvalidOperationException("Only a shot can bob.");
        Tween.Number(0, _decal, _timeLoop, y => shot.possync = shot.possync with { Y = y }, Ease.InOutSine, this).Loop(backAndForth: true);
    }
}
