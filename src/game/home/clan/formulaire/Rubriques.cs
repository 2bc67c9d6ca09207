/*
 * Builds the rows shared by the clan's forms: a caption at the left and, at the right, a value, a
 * country or a number between arrows. Pays is laid out through Ligne, and Reglette takes its
 * buttons from Fleche, as the banner picker does. Nothing is kept here: the callers own the labels
 * and change them in their callbacks.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The lines of the clan's forms, on cream.</summary>
internal static class Rubriques
{
    public const float Largeur = 936, Hauteur = 88, LargeurValeur = 624;

    /// <summary>A caption, and what it is about at the right.</summary>
    public static Element Ligne(string legende, params ReadOnlySpan<SceneObject> valeur) => Disposition.Zone(Largeur, Hauteur).Avec(
        Typo.Doux(legende, Theme.TexteCorps).Dans(Largeur - LargeurValeur - Theme.Ecart, Hauteur).AGauche().A(Align.Left),
        new Row(Theme.Ecart).Avec(valeur).A(Align.Right));

    /// <summary>A country's name and the button to choose another.</summary>
    public static Element Pays(string legende, Label nom, string bouton, Action parcourir)
    {
        const float largeurBouton = 216, largeurNom = LargeurValeur - largeurBouton - Theme.Ecart;
        return Ligne(
            legende,
            Cadres.CreuxCreme(largeurNom, Hauteur - 8).Avec(nom.Dans(largeurNom - 24, Hauteur - 12)),
            new Bouton(bouton, Teinte.Violet, parcourir, largeurBouton, Hauteur));
    }

    /// <summary>A number between two arrows.</summary>
    /// <param name="changer">Told -1 or 1.</param>
    public static Element Reglette(string nom, Label valeur, Action<int> changer, float largeur = LargeurValeur) =>
        Cadres.CreuxCreme(largeur, Hauteur - 8).Avec(
            valeur.SurUneLigne(largeur - 2 * Hauteur),
            Fleche(nom, -1, changer).CentreSur(Align.Left, Hauteur / 2 - 4),
            Fleche(nom, 1, changer).CentreSur(Align.Right, 4 - Hauteur / 2));

    /// <summary>
    /// The square of 88 is centred 40 from the end of a Reglette 80 high, so it stands out by 4
    /// above, below and at the side.
    /// </summary>
    public static Bouton Fleche(string nom, int sens, Action<int> changer)
    {
        var fleche = new Bouton("", Teinte.Violet, () => changer(sens), Hauteur, Hauteur, repete: true)
        {
            Icone = "clan/chevron",
            Name = $"{nom}{(sens < 0 ? '-' : '+')}",
        };
        // One chevron serves both ways: a scale of -1 mirrors it for the left arrow.
        fleche.Dessus.Scale = new(sens, 1);
        return fleche;
    }

    /// <summary>
    /// Empty when no country is found for the code.
    /// </summary>
    public static string NomDuPays(string? iso2) => ModelPays.GetByIso2(iso2)?.NomPays ?? "";
}
