/*
 * Lists the support's letters in a sheet. Populate asks ActionsMessagerie for them and hands over
 * GenerationListeItemsMessagerie, which matches the number of rows to Messagerie.Messages, fills
 * the rows and stacks them upwards. The rows are kept in mesItems and used again at the next
 * filling.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>
/// The support's letters on a sheet, the first at the bottom. Like the two other mail sheets it opens only once it has been made.
/// </summary>
public sealed class GestionFicheMessagerie : Sheet<GestionFicheMessagerie>
{
    private readonly List<ItemMessagerie> mesItems = [];
    private readonly Element parentItemsScroller = Arrange.Zone(Theme.ContentWidth, 0);

    // Its contact button leads nowhere.
    public GestionFicheMessagerie() : base(Texts.Support) => Body.With(
        new ScrollArea(parentItemsScroller).OfSize(Theme.ContentWidth, 1000),
        new Button(Texts.OldHomeWriteToUs, ButtonColor.Blue, width: 560) { IsAvailable = false });

    public static void AfficherFicheMessagerie() => instance?.AfficherFiche();

    public static void RetourEnvoiMessage(StatusRetourEnvoiMessage status)
    {
        if (!Enum.IsDefined(status)) throw new ArgumentOutOfRangeException(nameof(status));
    }

    protected override void Populate() => ActionsMessagerie.GetMessages(GenerationListeItemsMessagerie);

    private void GenerationListeItemsMessagerie()
    {
        // The callback may come after the sheet is gone, when there is nothing left to fill.
        if (IsDestroyed) return;

        var data = Messagerie.Messages;
        // After these two loops there is one row per letter, so the Zip below leaves none out.
        while (mesItems.Count < data.Count)
        {
            mesItems.Add(new() { Width = Theme.ContentWidth });
            parentItemsScroller.Add(mesItems[^1]);
        }

        while (mesItems.Count > data.Count)
        {
            mesItems[^1].Destroy();
            mesItems.RemoveAt(mesItems.Count - 1);
        }

        // Each row is filled before its height is read. Two rows of height 100 stand at 0 and 100
        // + Gap, and the scroller becomes 200 + 2 * Gap high, with a gap above the last.
        var y = 0f;
        foreach (var (item, letter) in mesItems.Zip(data))
            y += item.GenererItemMessagerie(letter).At(Align.Bottom, 0, y).Height + Theme.Gap;
        parentItemsScroller.Height = y;
    }
}
