/*
 * Shows the time left and makes a warning glow pulse in the last minute. Each update sets the glow
 * first, then the text, which is rewritten only when the whole second changes. When the match
 * stops, the clock fades out once.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The match clock: minutes and seconds, red and beating in the last minute.</summary>
public sealed class Chrono : Component
{
    private static readonly TextStyle calme = TextStyle.Plain with { Color = Palette.BrunClair };
    private static readonly TextStyle presse = TextStyle.Title with { Color = Palette.Lui };

    private int vu = -1;
    private float phase;
    private bool doneGO;

    public required Label Texte { get; init; }

    /// <summary>Glows around the field in the last minute, ever faster.</summary>
    public required Visual Alerte { get; init; }

    /// <summary>What "1:05" says; never below zero.</summary>
    public static string Lire(float secondes)
    {
        // The cast drops the fraction: 65.9 becomes 65 and reads "1:05".
        var reste = Math.Max(0, (int)secondes);
        return string.Create(CultureInfo.InvariantCulture, $"{reste / 60}:{reste % 60:00}");
    }

    protected override void OnUpdate()
    {
        Alerter();
        UpdateTimersView(PartieController.TempsRestant);
    }

    private void Alerter()
    {
        Alerte.Active = PartieController.TimeSoonOver && !PartieController.Stop;
        if (!Alerte.Active) return;

        // Rises as time runs out: 0.25 with 45 s left, 0.75 with 15 s, and 1 in sudden death.
        var urgence = PartieController.MortSubiteDone ? 1 : 1 - PartieController.TempsRestant / 60;
        // Adding up the phase keeps the pulse smooth while its rate climbs from 3 to 8;
        // multiplying the clock by a changing rate would make it jump.
        phase += Time.Delta * (3 + 5 * urgence);
        Alerte.Alpha = (0.45f + 0.4f * urgence) * (0.65f + 0.35f * MathF.Sin(phase));
    }

    private void UpdateTimersView(float reste)
    {
        // doneGO still holds the last frame's value here, so the fade starts only on the first
        // frame of the stop.
        if (PartieController.Stop && !doneGO) Owner.FadeAllTo(0, 0.15f).After(1);
        doneGO = PartieController.Stop;

        var secondes = Math.Max(0, (int)reste);
        // Also limits the beat below to one for each second.
        if (secondes == vu || doneGO) return;

        vu = secondes;
        Texte.Text = Lire(secondes);
        Texte.Style = PartieController.TimeSoonOver ? presse : calme;
        if (PartieController.TimeSoonOver) Texte.Sursauter(1.12f);
    }
}
