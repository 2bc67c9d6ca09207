/*
 * Shows the head of a collection and remembers its sort order, but does not sort anything itself.
 * A click runs the action given by the owner, which picks the next order with GetNextTri, passes
 * it to UpdateTri and sorts its cards by GetSortKey.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Older;

/// <summary>
/// The order of the values matters: GetNextTri steps through them by one and wraps after Arene, and
/// UpdateTri uses them as indexes into the names.
/// </summary>
public enum TriCarte { Rarete, RareteDecroissant, CoutNectar, Arene }

/// <summary>The head of a collection: its name, its count and, for fruit, the button that sorts it.</summary>
public sealed class ListeFruitsZoneTri : Image
{
    private readonly Label count = TextPresets.Lilac().OnOneLine(480).AlignedLeft();
    private readonly Button boutonTri;

    public ListeFruitsZoneTri(bool isChampi, Action OnClickBoutonAction) : base("frames/well", "sorting")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.PageWidth, 128);
        boutonTri = new("", ButtonColor.Violet, OnClickBoutonAction, width: 400) { Active = !isChampi };
        var title = TextPresets.White(isChampi ? Texts.YourMushrooms : Texts.YourFruit, Theme.SectionText).OnOneLine(540).AlignedLeft();
        this.With(title.At(Align.Left, 30, 22), count.At(Align.Left, 30, -30), boutonTri.CenteredOn(Align.Right, -220));
        // With their button inactive, mushrooms stay sorted by arena; fruit start with rarity.
        UpdateTri(isChampi ? TriCarte.Arene : TriCarte.Rarete);
    }

    public TriCarte typeTri { get; private set; }

    public static TriCarte GetNextTri(TriCarte order) => order == TriCarte.Arene ? TriCarte.Rarete : order + 1;

    /// <summary>Lower comes first.</summary>
    public static int GetSortKey(ModelFruitJoueur card, TriCarte order) => order switch
    {
        TriCarte.Rarete => (int)card.typeCarte,
        TriCarte.RareteDecroissant => -(int)card.typeCarte,
        TriCarte.CoutNectar => card.modelFruit!.cout_nectar,
        TriCarte.Arene => card.arene,
        _ => throw new ArgumentOutOfRangeException(nameof(order)),
    };

    public void UpdateElement(int owned, int total) => count.Text = Texts.XOfY.With("x", owned).With("y", total);

    /// <summary>
    /// Changes the stored order and the caption; the caller has to sort afterwards. CoutNectar, for
    /// example, has the value 2 and takes the name at index 3.
    /// </summary>
    public void UpdateTri(TriCarte order)
    {
        typeTri = order;

        // The names begin with the sort by level, which this page does not have.
        boutonTri.Text = ModelTexte.GetTexte(ModelTexte.DECK_TRIS[(int)order + 1]);
    }
}
