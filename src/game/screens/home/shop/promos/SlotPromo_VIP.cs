/*
 * Presents the subscription as four tiles, each with an info button that opens its own tooltip,
 * above one purchase button. InitDatas stores the pack and UpdateDatas shows its price or a
 * loader. After a successful purchase, CompleteAchatOffre either closes the open VIP sheet or
 * shrinks the slot and returns to the battle page.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>The subscription: its four privileges, and its price.</summary>
public sealed class SlotPromo_VIP : LimitedSlot
{
    private const float infoMargin = 56;

    private readonly Image Loader = Placeholders.Waiting(96).CenteredOn(Align.Bottom, 0, Theme.BigButtonHeight / 2);
    private readonly Button BoutonAchat;
    private ModelOffreGems? datas;

    /// <summary>
    /// The height allows four rows, a gap and the button, so adding a privilege means changing the
    /// 4 as well.
    /// </summary>
    public SlotPromo_VIP() : base(ID: 0, Theme.ContentWidth, 4 * Theme.RowStep + Theme.Gap + Theme.BigButtonHeight)
    {
        (string Title, string Line, string Tooltip)[] privileges =
        [
            (Texts.VipPots, Texts.VipPotsDetail, Texts.VipOfferPots),
            (Texts.VipStars, Texts.VipStarsDetail, Texts.VipOfferStars),
            (Texts.VipGifts, Texts.VipGiftsDetail, Texts.VipOfferGifts),
            (Texts.VipGems, Texts.VipGemsDetail, Texts.VipOfferGems),
        ];
        BoutonAchat = new Button("", ButtonColor.Green, ClickOnMe, width: 520, Theme.BigButtonHeight) { Name = "buy" }
            .CenteredOn(Align.Bottom, 0, Theme.BigButtonHeight / 2);
        ParentSloty.With(BoutonAchat, Loader);

        var bubbles = Array.ConvertAll(privileges, privilege => new InfobulleVIP().Init(privilege.Tooltip));
        // Images is matched to the privileges by index: both need the same order, and a shorter
        // Images would throw here.
        foreach (var (i, (title, line, _)) in privileges.Index())
        {
            var tile = new Tile(Images[i], title, line, Width).At(Align.Top, 0, -i * Theme.RowStep);
            ParentSloty.Add(tile.With(Button.Info(bubbles[i].ShowMe).CenteredOn(Align.Right, -infoMargin, 3)));
            bubbles[i].CenteredOn(Align.TopRight, -infoMargin, tile.Y - 28);
        }

        // The bubbles are added after the tiles and not inside them, so that an open one can lie
        // over the neighbouring rows.
        ParentSloty.With(bubbles);
    }

    /// <summary>The pictures of the privileges: pots, stars, donations, gems.</summary>
    public static IReadOnlyList<string> Images { get; } = ["pots/06", Icons.Star, "icons/gift", Icons.Gem];

    public void InitDatas(ModelOffreGems pack, ItemPromo? item = null)
    {
        datas = pack;
        parentItem = item;
        Follow(pack.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null || !ShowIfOnSale(datas.actif, datas.prix)) return;

        BoutonAchat.Text = datas.prix;
        BoutonAchat.Active = datas.prix != "";
        // In an ItemPromo, an empty price hides the whole slot behind the item's own loader. This
        // one is seen when InitDatas got no item.
        Loader.Active = !BoutonAchat.Active;
    }

    private static IEnumerator<Wait> ReturnToBattle()
    {
        // Longer than the slot's 0.35 s exit, so the shrinking ends before the page changes.
        yield return Wait.For(0.45f);

        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        HomeBoutiqueSprite.DoReinitPromos();
    }

    private void ClickOnMe()
    {
        if (datas is { IsReady: true }) ActionsBoutique.AchatOffre(datas.paramGem, CompleteAchatOffre);
    }

    private void CompleteAchatOffre(PurchaseOutcome outcome)
    {
        ShowFailure(outcome);
        if (outcome != PurchaseOutcome.Succeeded) return;

        HomeCombatSprite.ValidePaiement();
        GestionItemsChat.MajItemsDemande();
        if (FichePromo_vip.isOpened)
        {
            HomeBoutiqueSprite.DoReinitPromos();
            FichePromo_vip.CloseFiche();
            return;
        }

        // Called directly, without changing datas: a later UpdateDatas would bring the slot back
        // if the pack were still active.
        ShowIfOnSale(onSale: false, price: "", exitDuration: 0.35f);
        RunOnPage(ReturnToBattle());
    }
}
