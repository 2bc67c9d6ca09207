/*
 * While enabled, a routine compares the frame counter and the clock across each wait of a second
 * and shows the quotient; disabling stops it.
 */
namespace Pellomar.Game.Ui;

/// <summary>Writes into its label how many frames the last second really had.</summary>
public sealed class FPSCount : Component<Label>
{
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    protected override void OnEnable() => Run(Count());

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            var image = Time.Frame;
            var start = Clock.GetTimestamp();
            yield return Wait.For(1);
            // Divides by the time that really passed: 66 frames in 1.1 s show 60.
            Owner.Text = FormattableString.Invariant($"FPS: {(Time.Frame - image) / Clock.GetElapsedTime(start).TotalSeconds:0}");
        }
    }
}
