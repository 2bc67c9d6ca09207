using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>The first thing a player sees: a garden, a basket of impatient fruit, and the gauge.</summary>
public static class EcranDeChargement
{
    private const float echelle = 0.6f;

    /// <param name="ligne">The text under the gauge.</param>
    public static Canvas Creer(int order, out Label ligne)
    {
        var ecran = new Canvas("chargement", order) { Match = 0 };
        // From the squattest screen to the tallest there is ever more room for the basket.
        var large = Math.Clamp((ecran.Size.Y - 1024) / 640, 0, 1);

        // Beyond the edges, so that none shows when they move.
        var ciel = Calque("ciel", Align.Center, 0);
        var nuages = Calque("nuages", Align.Top, -40 * large);
        var collines = Calque("collines", Align.Bottom, -120 * (1 - large) - 20);
        var bas = Calque("feuilles-bas", Align.Bottom, -36);
        var haut = Calque("feuilles-haut", Align.Top, 40);
        collines.Scale = new(echelle + 0.14f * large);
        var panier = new PanierDeFruits { Anchors = Align.Bottom, Position = new(0, 276 + 60 * large), Scale = new(0.48f + 0.16f * large) };
        var logo = new Image("ui/logo") { Anchors = Align.Top, Pivot = Align.Top, Position = new(0, -24 - 90 * large), Scale = new(0.5f + 0.06f * large) };
        ligne = new Label(size: 30) { Anchors = Align.Bottom, Position = new(0, 42) };
        foreach (var chose in (SceneObject[])
        [
            ciel, nuages, collines, panier, bas, haut, logo,
            new Conseil { Anchors = Align.Bottom, Position = new(0, 214 + 16 * large) },
            new JaugeDeChargement(560) { Anchors = Align.Bottom, Position = new(0, 106) },
            ligne,
            new Label(ParamClient.VERSION_CLIENT_COMPLETE, 16) { Anchors = Align.BottomRight, Pivot = Align.BottomRight, Position = new(-14, 10) },
        ]) ecran.Add(chose);
        ecran.Add(new Parallaxe((ciel, 6), (nuages, 14), (collines, 10), (panier, 16), (bas, 30), (haut, 34), (logo, 4)));
        return ecran;
    }

    private static Image Calque(string nom, Vector2 bord, float y) =>
        new($"chargement/{nom}") { Anchors = bord, Pivot = bord, Position = new(0, y), Scale = new(echelle) };
}
