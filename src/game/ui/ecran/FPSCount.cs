/*
 * Runs a routine while enabled that compares the frame counter and the clock before and after each
 * wait.
 */
namespace Pellomar.Game.Ui;

/// <summary>Writes into its label how many frames the last second really had.</summary>
public sealed class FPSCount : Component<Label>
{
    public TimeProvider Horloge { get; init; } = TimeProvider.System;

    protected override void OnEnable() => Run(Compter());

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Compter()
    {
        while (true)
        {
            var image = Time.Frame;
            var debut = Horloge.GetTimestamp();
            yield return Wait.For(1);
            // A wait that overruns is divided out: 66 frames in 1.1 seconds show 60.
            Owner.Text = FormattableString.Invariant($"FPS: {(Time.Frame - image) / Horloge.GetElapsedTime(debut).TotalSeconds:0}");
        }
    }
}
