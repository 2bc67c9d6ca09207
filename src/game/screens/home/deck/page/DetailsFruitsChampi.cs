/*
 * Shows how many cards of a collection are found and, over the fruit, a button naming the current
 * order. The button just runs the caller's action; the order changes when UpdateTri is called,
 * which shows it and stores it on the device for the next page to read.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Deck;

/// <summary>The line over a collection: how many of its cards are found and, for fighters, the button of their order.</summary>
public sealed class DetailsFruitsChampi : Element
{
    private const string orderKey = "lastTriCartes";

    private readonly Label Texte = TextPresets.White(size: Theme.ButtonText).OnOneLine(600).AlignedLeft().At(Align.Left, 8);
    private readonly Button? boutonTri;
    private readonly bool IsChampi;

    public DetailsFruitsChampi(bool isChampi, Action OnClickBoutonAction) : base("details")
    {
        IsChampi = isChampi;
        Size = new(Theme.PageWidth, 100);
        Add(Texte);
        if (isChampi) return;

        var remembered = (TypeTri)DeviceStore.Settings.GetInt(orderKey);
        Add(boutonTri = new Button("", ButtonColor.Violet, OnClickBoutonAction, 380, 88) { Name = "sorting" }.CenteredOn(Align.Right, -190));
        // A stored number that matches no order, such as 7, becomes Niveau; it is shown without
        // being stored again.
        Show(Enum.IsDefined(remembered) ? remembered : TypeTri.Niveau);
    }

    public TypeTri typeTri { get; private set; }

    /// <summary>
    /// Counts up by the enum's numbers, so CoutNectar has to stay last: 2 gives 3, and 3 wraps to
    /// 0.
    /// </summary>
    public static TypeTri GetNextTri(TypeTri order) => order == TypeTri.CoutNectar ? TypeTri.Niveau : order + 1;

    public void UpdateElements(int totalCarte, int carteTrouve)
    {
        var count = TextPresets.Colorize(Texts.XOfY.With("x", carteTrouve).With("y", totalCarte), Palette.CountText);
        Texte.Text = $"{(IsChampi ? Texts.YourMushrooms : Texts.YourFruit)}  <size=80%>{count}</size>";
    }

    public void UpdateTri(TypeTri order)
    {
        Show(order);
        DeviceStore.Settings.Set(orderKey, (int)order);
        DeviceStore.Settings.Save();
    }

    private void Show(TypeTri order)
    {
        typeTri = order;
        // DECK_TRIS is indexed by the enum's number, so both have to keep the same order.
        boutonTri?.Text = ModelTexte.GetTexte(ModelTexte.DECK_TRIS[(int)order]);
    }
}
