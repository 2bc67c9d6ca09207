/*
 * Offers one undiscovered card, for play money or for gems. InitPromo sets texts and artwork, and
 * UpdateDatas shows the prices or lets the slot shrink away. The play-money button buys at once,
 * while the gem button first goes through a confirmation sheet; both end in Buy and then
 * CompleteAchatOffre. HomeBoutiqueSprite.WaitFinAnim is shared with the page: Buy raises it, and
 * the closing sequence waits until it is lowered.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>A card that the player has not found yet, from the store or for gems.</summary>
public sealed class SlotPromo_Decouverte : LimitedSlot
{
    private const float columnWidth = 440, right = 176;

    private readonly Image spFond = new Image { TakesInput = false }.FillParent(Edge, Edge, Edge, Edge);
    private readonly Element ParentContenu = new Element("card").CenteredOn(Align.Center, -230, 36);
    private readonly Label txtDebloqueDirek = TextPresets.White(size: Theme.SectionText).Within(columnWidth, 150).At(Align.Center, right, 84);
    private readonly TextPlate txtNouveauVrob = TextPlate.Red("", 300).CenteredOn(Align.Center, right, 196);
    private readonly Button BoutonAchatDollars;
    private readonly Label TXTOR = TextPresets.White(Texts.WandsOr);
    private readonly PriceButton BoutonAchatGems;
    private ModelOffreDecouverteCarte? datas;

    public SlotPromo_Decouverte(int ID, float width) : base(ID, width, ItemPromo.FixedHeight)
    {
        BoutonAchatDollars = new("", ButtonColor.Green, ClickOnMeDollars, width: 330, height: 112);
        BoutonAchatGems = new(ClickOnMeGems, width: 330, height: 112) { Name = "for-gems" };
        var statsButton = new Button(Texts.DiscoveryStats, ButtonColor.Blue, ShowStats, width: 340).CenteredOn(Align.Center, right, -56);
        var price = new Row(24) { BoutonAchatDollars, TXTOR, BoutonAchatGems }.CenteredOn(Align.Bottom, 0, 90);
        ParentSloty.With(spFond, ParentContenu, txtNouveauVrob, txtDebloqueDirek, statsButton, price);
    }

    /// <summary>The offer, if it can be bought now. Where there is a store, the gems' button waits for the store's price too.</summary>
    private ModelOffreDecouverteCarte? OfferOnSale => datas?.IsDispoAndReady() == true ? datas : null;

    /// <param name="isNew">The card is new in the game.</param>
    public void InitPromo(ModelOffreDecouverteCarte offre, ItemPromo item, bool isNew)
    {
        datas = offre;
        parentItem = item;
        txtDebloqueDirek.Text = isNew ? Texts.DiscoveryTagline : Texts.DiscoveryUnlock;
        txtNouveauVrob.Text = Texts.NewRecruit;
        txtNouveauVrob.Active = isNew;
        // An offer without a card number keeps the artwork already shown, so the card stays in
        // view after its purchase.
        if (offre.carte_id > 0) MajPromo(offre, isNew);
        Follow(offre.OnChange);
    }

    public override void UpdateDatas()
    {
        if (datas is null) return;

        var hasStore = ModelPaiements.HasPlayMoneyStore;
        // The price decides whether the item shows the slot or its loader. With a store, an empty
        // PRIX_DOLLARS keeps the loader up; without one, the gem price serves, so there is nothing
        // to wait for.
        if (!ShowIfOnSale(datas.IsDispo(), hasStore ? datas.PRIX_DOLLARS : Wording.Gems(datas.cout_gem))) return;

        BoutonAchatDollars.Active = TXTOR.Active = hasStore;
        BoutonAchatDollars.Text = datas.PRIX_DOLLARS;
        BoutonAchatGems.Show(datas.cout_gem, Icons.Gem);
    }

    /// <summary>Asks before the gems are spent.</summary>
    public void CallPrepopup()
    {
        // Checks only that an offer is set. ClickOnMeGems tests beforehand whether it is on sale,
        // and another caller has to do the same.
        if (datas is not { } offer) return;

        GestionFichePrepopupAchat.AfficherFichePrepopUpAchat(
            new(Wording.Card(offer.carte_id), TextPresets.Times(offer.carte_quant), Wording.Gems(offer.cout_gem),
                () => Buy(offer, withGems: true)),
            offer.carteDuJour);
    }

    private void MajPromo(ModelOffreDecouverteCarte offre, bool isNew)
    {
        // Types other than rare and common take the legendary artwork. A new rare card gives
        // promos/new-rare, a known one promos/card-rare.
        var rarity = offre.typeCarte switch { TypeCarte.RARE => "rare", TypeCarte.COMMON => "common", _ => "legendary" };
        spFond.Source = $"promos/{(isNew ? "new" : "card")}-{rarity}";
        // Cleared first, since InitPromo can run again on the same slot and would otherwise pile
        // up cards.
        ParentContenu.Clear();
        ParentContenu.Add(ItemStack.Card(offre.carte_id, offre.carte_quant, width: 250).Float());
        ParentContenu.Rotation = 4;
    }

    private void ShowStats()
    {
        if (datas is { carte_id: > 0 })
            FicheInfosFruit.AfficherPopupInfoFruit(datas.carte_id, niveau: 0, delay: 0.25f, forceOnTop: true, addOverlay: true);
    }

    private void ClickOnMeDollars()
    {
        if (OfferOnSale is { } offer) Buy(offer, withGems: false);
    }

    private void ClickOnMeGems()
    {
        if (OfferOnSale is null) return;

        // While the promotion sheet is open, the request goes through it instead of straight from
        // this slot.
        if (FichePromo.isOpened) FichePromo.CallPrepop();
        else CallPrepopup();
    }

    private void Buy(ModelOffreDecouverteCarte offer, bool withGems)
    {
        // Raised before the request, so that it is already set when the callback runs.
        // HandleFailure lowers it; on success this class leaves it up, and DegageLoffreDansXSec
        // waits for it to drop.
        HomeBoutiqueSprite.WaitFinAnim = true;
        ActionsBoutique.BuyDiscovery(offer, outcome => CompleteAchatOffre(offer, outcome), withGems);
    }

    private void CompleteAchatOffre(ModelOffreDecouverteCarte offre, PurchaseOutcome outcome)
    {
        // Closes the confirmation for either outcome, before a failure is shown.
        GestionFichePrepopupAchat.CloseFiche();
        if (outcome != PurchaseOutcome.Succeeded)
        {
            HandleFailure(outcome);
            return;
        }

        // The offer is marked inactive before UpdateDatas reads it again.
        offre.actif = false;
        HomeCombatSprite.ValidePaiement();
        // The slot may be destroyed while the purchase is pending. Only its redraw is skipped
        // then; the sequence that renews the promotions still runs.
        if (!IsDestroyed) UpdateDatas();
        RunOnPage(DegageLoffreDansXSec());
    }
}
