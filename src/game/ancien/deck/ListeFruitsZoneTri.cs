/*
 * Shows the title and the "x of y" count of a collection and holds its current sort. The button
 * only calls the action it was given: the owner can take the next sort from GetNextTri, set it
 * with UpdateTri and order the cards by Rang.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>
/// The order matters: GetNextTri steps through it, and the values index the button's names.
/// </summary>
public enum TriCarte { Rarete, RareteDecroissant, CoutNectar, Arene }

/// <summary>The head of a collection: its name, its count and, for fruit, the button that sorts it.</summary>
public sealed class ListeFruitsZoneTri : Image
{
    private readonly Label count = Typo.Lilas().SurUneLigne(480).AGauche();
    private readonly Bouton boutonTri;

    public ListeFruitsZoneTri(bool isChampi, Action OnClickBoutonAction) : base("cadres/creux", "tri")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurPage, 128);
        boutonTri = new("", Teinte.Violet, OnClickBoutonAction, largeur: 400) { Active = !isChampi };
        var titre = Typo.Blanc(isChampi ? Textes.TesChampis : Textes.TesFruits, Theme.TexteSection).SurUneLigne(540).AGauche();
        this.Avec(titre.A(Align.Left, 30, 22), count.A(Align.Left, 30, -30), boutonTri.CentreSur(Align.Right, -220));
        // Mushrooms have no active sort button, so they keep Arene unless UpdateTri is called from
        // outside.
        UpdateTri(isChampi ? TriCarte.Arene : TriCarte.Rarete);
    }

    public TriCarte typeTri { get; private set; }

    /// <summary>
    /// Goes round: Rarete, RareteDecroissant, CoutNectar, Arene, then Rarete again. A sort added
    /// after Arene would not be reached.
    /// </summary>
    public static TriCarte GetNextTri(TriCarte tri) => tri == TriCarte.Arene ? TriCarte.Rarete : tri + 1;

    /// <summary>Lower comes first.</summary>
    public static int Rang(ModelFruitJoueur carte, TriCarte tri) => tri switch
    {
        TriCarte.Rarete => (int)carte.typeCarte,
        TriCarte.RareteDecroissant => -(int)carte.typeCarte,
        TriCarte.CoutNectar => carte.modelFruit!.cout_nectar,
        TriCarte.Arene => carte.arene,
        _ => throw new ArgumentOutOfRangeException(nameof(tri)),
    };

    public void UpdateElement(int possedees, int total) => count.Text = Textes.XSurY.Avec("x", possedees).Avec("y", total);

    /// <summary>
    /// The field and the button's name change together here, so the label matches the sort in
    /// force.
    /// </summary>
    public void UpdateTri(TriCarte tri)
    {
        typeTri = tri;

        // The names begin with the sort by level, which this page does not have.
        boutonTri.Texte = ModelTexte.GetTexte(ModelTexte.DECK_TRIS[(int)tri + 1]);
    }
}
