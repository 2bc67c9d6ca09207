/*
 * Shows the count of found cards and, for fruits, keeps the chosen sort order and remembers it in
 * the settings. The constructor restores the stored order, UpdateTri shows and stores a new one,
 * and both go through Montrer. For mushrooms there is no button, and typeTri keeps its default
 * value.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Deck;

/// <summary>The line over a collection: how many of its cards are found and, for fighters, the button of their order.</summary>
public sealed class DetailsFruitsChampi : Element
{
    private const string cle = "lastTriCartes";

    private readonly Label Texte = Typo.Blanc(taille: Theme.TexteBouton).SurUneLigne(600).AGauche().A(Align.Left, 8);
    private readonly Bouton? boutonTri;
    private readonly bool IsChampi;

    public DetailsFruitsChampi(bool isChampi, Action OnClickBoutonAction) : base("details")
    {
        IsChampi = isChampi;
        Size = new(Theme.LargeurPage, 100);
        Add(Texte);
        if (isChampi) return;

        var retenu = (TypeTri)Memoire.Reglages.GetInt(cle);
        Add(boutonTri = new Bouton("", Teinte.Violet, OnClickBoutonAction, 380, 88) { Name = "tri" }.CentreSur(Align.Right, -190));
        // The stored number may match no TypeTri; it is checked because Montrer uses it as an
        // index into DECK_TRIS. Montrer is called directly, since restoring needs no new save.
        Montrer(Enum.IsDefined(retenu) ? retenu : TypeTri.Niveau);
    }

    public TypeTri typeTri { get; private set; }

    /// <summary>
    /// Steps through the orders in a circle: after CoutNectar it starts again at Niveau.
    /// </summary>
    public static TypeTri GetNextTri(TypeTri tri) => tri == TypeTri.CoutNectar ? TypeTri.Niveau : tri + 1;

    public void UpdateElements(int totalCarte, int carteTrouve)
    {
        var compte = Typo.Colorer(Textes.XSurY.Avec("x", carteTrouve).Avec("y", totalCarte), Palette.Compte);
        Texte.Text = $"{(IsChampi ? Textes.TesChampis : Textes.TesFruits)}  <size=80%>{compte}</size>";
    }

    public void UpdateTri(TypeTri tri)
    {
        Montrer(tri);
        Memoire.Reglages.Set(cle, (int)tri);
        Memoire.Reglages.Save();
    }

    private void Montrer(TypeTri tri)
    {
        typeTri = tri;
        boutonTri?.Texte = ModelTexte.GetTexte(ModelTexte.DECK_TRIS[(int)tri]);
    }
}
