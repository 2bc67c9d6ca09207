/*
 * Shows up to three signs in a row beside a nectar gauge. Creer builds them switched off and puts
 * the component in the same row, where each update copies the gauge's and the match's flags to the
 * signs, so nobody has to announce a change.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>What hurries or holds a gauge: the mushroom's boost, frost, the last minute.</summary>
public sealed class SignesDeJauge : Component
{
    public required JaugeNectar Jauge { get; init; }
    public required Element Boost { get; init; }
    public required Element Gel { get; init; }
    public required Element X2 { get; init; }

    /// <param name="derniereMinute">False for the partners, who show only what is their own.</param>
    public static Row Creer(JaugeNectar jauge, float taille, bool derniereMinute = true)
    {
        var signes = new SignesDeJauge
        {
            Jauge = jauge,
            Boost = new Image("ui/nectar-boost", "boost") { Size = new(taille), Active = false },
            Gel = new Image("effets/etat-gele", "gel") { Size = new(taille), Active = false },
            X2 = new Label("×2", taille * 0.8f, "x2") { Style = TextStyle.Title with { Color = Palette.OrClair }, Active = false },
        };
        var rangee = new Row(2, "signes") { signes.Boost, signes.Gel, signes };
        // For the partners the sign is still created and updated, since X2 is required, but it is
        // in no row and so is not seen.
        if (derniereMinute) rangee.Add(signes.X2);
        rangee.IsOutOfReach = true;
        return rangee;
    }

    protected override void OnUpdate()
    {
        Boost.Active = Jauge.NectarBoost;
        Gel.Active = Jauge.Frozen;
        X2.Active = PartieController.TimeSoonOver;
    }
}
