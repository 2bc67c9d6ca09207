using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A button that says what it costs: the amount, then its icon.</summary>
public sealed class BoutonDePrix(Action? auClic = null, float largeur = 280, float hauteur = Theme.HauteurBouton, bool repete = false)
    : Bouton("", Teinte.Vert, auClic, largeur, hauteur, repete)
{
    /// <summary>What is bought, written before the price; on a button of 120 and higher, above it.</summary>
    public string Objet { get; set; } = "";

    /// <summary>
    /// Wands and free things are gold, the rest green. A price out of reach is red on grey, and can still be pressed: it tells what is missing.
    /// </summary>
    /// <param name="monnaie">One of <see cref="Icones"/>.</param>
    public BoutonDePrix Montrer(long montant, string monnaie, bool abordable = true)
    {
        Teinte = !abordable ? Teinte.Gris : montant <= 0 || monnaie == Icones.Baguette ? Teinte.Or : Teinte.Vert;
        return montant <= 0 ? Ecrire(Textes.Gratuit) : Montrer(Typo.Nombre(montant), monnaie, abordable);
    }

    /// <summary>An amount that is in words already, such as "12.48K"; the tint stays.</summary>
    public BoutonDePrix Montrer(string montant, string monnaie, bool abordable = true)
    {
        var somme = abordable ? montant : Typo.Colorer(montant, Palette.TropCher);
        return Ecrire(Ui.Texte.NOBR($"{somme}<size=122%> {Icones.DansLeTexte(monnaie)}</size>"));
    }

    private BoutonDePrix Ecrire(string prix)
    {
        Texte = Objet == "" ? prix : Height >= 120 ? $"<size=68%>{Objet}</size><br>{prix}" : $"<size=85%>{Objet}</size> {prix}";
        return this;
    }
}
