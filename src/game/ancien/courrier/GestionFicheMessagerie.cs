/*
 * Lists the letters held by Messagerie in a scroller. Remplir asks ActionsMessagerie for them, and
 * the callback matches the number of rows to the number of letters, then fills and stacks the
 * rows. Rows are kept in mesItems and used again from one filling to the next.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

/// <summary>
/// The support's letters on a sheet, the first at the bottom. Like the two other mail sheets it opens only once it has been made.
/// </summary>
public sealed class GestionFicheMessagerie : Fiche<GestionFicheMessagerie>
{
    private readonly List<ItemMessagerie> mesItems = [];
    private readonly Element parentItemsScroller = Disposition.Zone(Theme.LargeurContenu, 0);

    // Its contact button leads nowhere.
    public GestionFicheMessagerie() : base(Textes.Courrier) => Corps.Avec(
        new Defilement(parentItemsScroller).De(Theme.LargeurContenu, 1000),
        new Bouton(Textes.EcrireAuSupportAncien, Teinte.Bleu, largeur: 560) { Disponible = false });

    public static void AfficherFicheMessagerie() => instance?.AfficherFiche();

    public static void RetourEnvoiMessage(StatusRetourEnvoiMessage status)
    {
        // Only checks the status: an undefined value throws, a defined one changes nothing.
        if (!Enum.IsDefined(status)) throw new ArgumentOutOfRangeException(nameof(status));
    }

    protected override void Remplir() => ActionsMessagerie.GetMessages(GenerationListeItemsMessagerie);

    private void GenerationListeItemsMessagerie()
    {
        // The answer may come after the sheet has been destroyed.
        if (IsDestroyed) return;

        var datas = Messagerie.Messages;
        while (mesItems.Count < datas.Count)
        {
            mesItems.Add(new() { Width = Theme.LargeurContenu });
            parentItemsScroller.Add(mesItems[^1]);
        }

        while (mesItems.Count > datas.Count)
        {
            mesItems[^1].Destroy();
            mesItems.RemoveAt(mesItems.Count - 1);
        }

        // Each row starts where the one before ended, plus a gap: heights 100 and 150 put the rows
        // at 0 and 100 + Ecart, and the content becomes 250 + 2 × Ecart high.
        var y = 0f;
        foreach (var (item, lettre) in mesItems.Zip(datas))
            y += item.GenererItemMessagerie(lettre).A(Align.Bottom, 0, y).Height + Theme.Ecart;
        parentItemsScroller.Height = y;
    }
}
