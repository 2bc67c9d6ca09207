/*
 * Builds the canvas of the loading screen: painted layers, basket, logo, card advice, gauge and
 * text. Creer computes positions and scales from the canvas's proportions, adds the parts, and
 * only then attaches the parallax. The text label goes back through the out parameter, so that
 * ScreenLoader can change its words later.
 */
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Shell;

/// <summary>The first thing a player sees: a garden, a basket of impatient fruit, and the gauge.</summary>
public static class EcranDeChargement
{
    private const float echelle = 0.6f, debordDuCiel = 20;

    public static readonly string[] Images =
    [
        "chargement/ciel", "chargement/nuages", "chargement/collines", "chargement/feuilles-bas", "chargement/feuilles-haut",
        "chargement/panier#*", "chargement/jauge", "chargement/jauge-plein",
    ];

    /// <param name="ligne">The text under the gauge.</param>
    public static Canvas Creer(int order, out Label ligne)
    {
        var ecran = Ecrans.Creer("chargement", order);
        // Blends between two layouts: at 0 the basket stands at 276 with scale 0.48, at 1 it
        // stands at 336 with scale 0.64.
        var large = ecran.Elancement();

        // Beyond the edges, so that none shows when they move.
        var ciel = Calque("ciel", Align.Center, 0);
        var nuages = Calque("nuages", Align.Top, -40 * large);
        var collines = Calque("collines", Align.Bottom, -120 * (1 - large) - 20);
        var bas = Calque("feuilles-bas", Align.Bottom, -36);
        var haut = Calque("feuilles-haut", Align.Top, 40);
        // Covers the height plus 20 units, 10 at either edge. The parallax moves the sky by at
        // most 1.35 times 6, about 8, so the edge stays out of sight. For a canvas 1000 high and a
        // sky 1500 high the scale is 0.68; a canvas 800 high falls back to 0.6.
        ciel.Scale = new(MathF.Max(echelle, (ecran.Size.Y + debordDuCiel) / ciel.Height));
        collines.Scale = new(echelle + 0.14f * large);
        var panier = new PanierDeFruits { Anchors = Align.Bottom, Position = new(0, 276 + 60 * large), Scale = new(0.48f + 0.16f * large) };
        var logo = Logo(ecran);
        ligne = new Label(size: 30) { Anchors = Align.Bottom, Position = new(0, 42) };
        foreach (var chose in (SceneObject[])
        [
            ciel, nuages, collines, panier, bas, haut, logo,
            new Conseil { Anchors = Align.Bottom, Position = new(0, 214 + 16 * large) },
            new JaugeDeChargement(560) { Anchors = Align.Bottom, Position = new(0, 106) },
            ligne,
            new Label(ParamClient.VERSION_CLIENT_COMPLETE, 16)
            {
                Anchors = Align.BottomRight,
                Pivot = Align.BottomRight,
                Position = new(-14, 10),
            },
        ]) ecran.Add(chose);
        // Parallaxe notes the layers' positions when it is constructed, so they must be final by
        // now. Logo, advice and gauge are left out and stand still.
        ecran.Add(new Parallaxe((ciel, 6), (nuages, 14), (collines, 10), (panier, 16), (bas, 30), (haut, 34)));
        return ecran.AvecBandes();
    }

    /// <summary>The game's name, where it stands on this screen.</summary>
    public static Image Logo(Canvas ecran) => new("ui/logo")
    {
        Anchors = Align.Top,
        Pivot = Align.Top,
        Position = new(0, -24 - 90 * ecran.Elancement() - AspectUtility.SafeZoneTop),
        Scale = new(0.5f + 0.06f * ecran.Elancement()),
    };

    /// <summary>
    /// Anchor and pivot are the same edge, so y is the distance from that edge and a negative one
    /// at the bottom lies beyond it.
    /// </summary>
    private static Image Calque(string nom, Vector2 bord, float y) =>
        new($"chargement/{nom}") { Anchors = bord, Pivot = bord, Position = new(0, y), Scale = new(echelle) };
}
