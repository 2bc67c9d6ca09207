namespace Pellomar.Game.Units;

/// <summary>
/// An angle that turns to another over some time. Given a new goal in every frame, it follows a moving target a little late.
/// </summary>
public sealed class Rotator
{
    private float start;
    private float distance;
    private float elapsed;
    private float duration;

    public float Angle { get; private set; }

    /// <summary>Begins to turn to an angle, by the shortest way.</summary>
    public void Turn(float goal, float seconds)
    {
        start = Angle;
        distance = MathF.IEEERemainder(goal - Angle, 360);
        elapsed = 0;
        duration = seconds;
    }

    public void Reset()
    {
        Angle = 0;
        Turn(0, seconds: 0);
    }

    public void Advance(float seconds)
    {
        if (elapsed >= duration) return;

        elapsed = Math.Min(duration, elapsed + seconds);
        Angle = MathF.IEEERemainder(start + distance * Ease.OutQuad[elapsed / duration], 360);
    }
}
