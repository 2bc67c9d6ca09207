/*
 * Shows the time left in a match and a pulsing alert near its end. On each update ShowAlert drives
 * the glow, while UpdateTimersView touches the label only when the whole second changes and fades
 * the display out when the match stops.
 */
using System.Globalization;
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>The match clock: minutes and seconds, red and beating in the last minute.</summary>
public sealed class MatchClock : Component
{
    private static readonly TextStyle calm = TextStyle.Plain with { Color = Palette.LightBrown };
    private static readonly TextStyle urgent = TextStyle.Title with { Color = Palette.Opponent };

    /// <summary>
    /// Starts at -1, which no clamped time can equal, so the first reading is drawn.
    /// </summary>
    private int shownSeconds = -1;
    private float phase;
    private bool doneGO;

    public required Label TextLabel { get; init; }

    /// <summary>Glows around the field in the last minute, ever faster.</summary>
    public required Visual Alert { get; init; }

    /// <summary>Minutes and seconds, as in "1:05"; never below zero.</summary>
    public static string Format(float seconds)
    {
        var remaining = Math.Max(0, (int)seconds);
        return string.Create(CultureInfo.InvariantCulture, $"{remaining / 60}:{remaining % 60:00}");
    }

    protected override void OnUpdate()
    {
        ShowAlert();
        UpdateTimersView(PartieController.TempsRestant);
    }

    private void ShowAlert()
    {
        Alert.Active = PartieController.TimeSoonOver && !PartieController.Stop;
        if (!Alert.Active) return;

        // With 60 seconds left this is 0, with 15 it is 0.75.
        var urgency = PartieController.MortSubiteDone ? 1 : 1 - PartieController.TempsRestant / 60;
        // The phase is summed frame by frame because its rate changes, from 3 to 8; multiplying
        // the elapsed time by the current rate would make the pulse jump.
        phase += Time.Delta * (3 + 5 * urgency);
        Alert.Alpha = (0.45f + 0.4f * urgency) * (0.65f + 0.35f * MathF.Sin(phase));
    }

    private void UpdateTimersView(float remaining)
    {
        // doneGO still holds the previous update's state here, so the fade starts once per stop
        // and not on each frame.
        if (PartieController.Stop && !doneGO) Owner.FadeAllTo(0, 0.15f).After(1);
        doneGO = PartieController.Stop;

        var seconds = Math.Max(0, (int)remaining);
        if (seconds == shownSeconds || doneGO) return;

        shownSeconds = seconds;
        TextLabel.Text = Format(seconds);
        TextLabel.Style = PartieController.TimeSoonOver ? urgent : calm;
        if (PartieController.TimeSoonOver) TextLabel.Jolt(1.12f);
    }
}
