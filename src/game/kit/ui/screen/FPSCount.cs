namespace Pellomar.Game.Ui;

/// <summary>Writes into its label how many frames the last second really had.</summary>
public sealed class FPSCount : Component<Label>
{
    public TimeProvider Horloge { get; init; } = TimeProvider.System;

    protected override void OnEnable() => Run(Count());

    protected override void OnDisable() => StopRoutines();

    private IEnumerator<Wait> Count()
    {
        while (true)
        {
            var image = Time.Frame;
            var start = Horloge.GetTimestamp();
            yield return Wait.For(1);
            Owner.Text = FormattableString.Invariant($"FPS: {(Time.Frame - image) / Horloge.GetElapsedTime(start).TotalSeconds:0}");
        }
    }
}
