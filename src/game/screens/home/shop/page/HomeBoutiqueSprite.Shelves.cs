/*
 * Builds the shop's sections once, with a fixed number of slots, then fills them from the lists in
 * ModelPaiements. DoInit deals the offers out by position and sets isStocked; UpdatePage has to
 * follow it, as that is where the flag makes ParentOffres visible. Promotion cards have no fixed
 * slots: they are cleared and created anew at each DoInit. UpdateSlots only redraws offers already
 * dealt, and GetTop adds up section heights so that OnActive can scroll to gems or flowers.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

// The sections, and what is on them.
public sealed partial class HomeBoutiqueSprite
{
    private const int perRow = 3;
    private const float sectionGap = 56, awningHeight = 200;

    private readonly Slot_Pots[] pots = CreateSlots(perRow, i => new Slot_Pots(i));
    private readonly Slot_DailyOffer[] cards = CreateSlots(2 * perRow, i => new Slot_DailyOffer(i));
    private readonly Slot_Gemmes[] gems = CreateSlots(2 * perRow, i => new Slot_Gemmes(i));
    private readonly Slot_Fleurs[] flowers = CreateSlots(perRow, i => new Slot_Fleurs(i));
    private readonly Label TextBandeauDaily = CreateTagline(), storeText = CreateTagline();
    private readonly Column ParentOffres = new(sectionGap, "offers"), mesPromos = new(Theme.BigGap, "promotions");
    private readonly Column ParentDailyOffers, ParentGemmes, ParentFleurs, gemShelves;
    private readonly Element TextBoutiqueFermee = Placeholders.Locked(Texts.LockedPage);
    private readonly ScrollArea scrollArea;
    /// <summary>
    /// False until DoInit has first run; until then UpdatePage keeps ParentOffres hidden even if
    /// the shop is open, so empty slots are not shown.
    /// </summary>
    private bool isStocked;

    public HomeBoutiqueSprite() : base(Boutique)
    {
        ParentDailyOffers = CreateSection(Texts.CardsOfTheDay, TextBandeauDaily, new Grid(perRow, Abs_Slot.Gap).With(cards));
        // Six slots make two shelves, indices 0 to 2 and 3 to 5. They share one column so that
        // DoInit can hide both at once.
        gemShelves = new(Theme.Gap) { ShelfSlot.CreateShelf(gems[..perRow]), ShelfSlot.CreateShelf(gems[perRow..]) };
        ParentGemmes = CreateSection(Texts.ShopGems, storeText, gemShelves);
        ParentFleurs = CreateSection(Texts.ShopFlowers, ShelfSlot.CreateShelf(flowers));
        ParentOffres.With(
            mesPromos,
            CreateSection(Texts.ShopPots, CreateTagline(Texts.ShopPotsTagline), ShelfSlot.CreateShelf(pots)),
            ParentDailyOffers,
            ParentGemmes,
            ParentFleurs);

        var awning = new Image("frames/awning") { Fill = Fill.Tiled, TakesInput = false }.OfSize(1440, 220).At(Align.Top, 0, 40);
        scrollArea = new(new Column(0, "shop")
        {
            Arrange.Zone(Theme.PageWidth, awningHeight).With(awning),
            ParentOffres,
            Arrange.Zone(Theme.PageWidth, 2 * Theme.Margin),
        });
        Zone.With(scrollArea.FillParent(), TextBoutiqueFermee);
    }

    private Abs_Slot[] Slots => [.. cards, .. pots, .. gems, .. flowers];

    internal static Label CreateTagline(string text = "") => TextPresets.Lilac(text, 32).OnOneLine(Theme.PageWidth);

    private static T[] CreateSlots<T>(int count, Func<int, T> create) => [.. Enumerable.Range(0, count).Select(create)];

    private static Column CreateSection(string title, params ReadOnlySpan<SceneObject> content) =>
        new Column(Theme.Gap, title) { TextPlate.Signboard(title) }.With(content);

    /// <summary>A slot for which the server has no offer is left empty.</summary>
    private static void FillSlots<TSlot, TOffer>(TSlot[] slots, List<TOffer> offers, Action<TSlot, TOffer> give) where TSlot : Abs_Slot
    {
        for (var i = 0; i < slots.Length; i++)
        {
            // With six slots and four offers, slots 0 to 3 are filled and 4 and 5 hidden; offers
            // beyond the last slot are not shown.
            slots[i].Active = i < offers.Count;
            if (slots[i].Active) give(slots[i], offers[i]);
        }
    }

    private void DoInit()
    {
        FillSlots(pots, ModelPaiements.OffresPot, static (slot, offer) => slot.InitDatas(offer));
        FillSlots(cards, ModelPaiements.CartesDuJour, static (slot, offer) => slot.InitDatas(offer));
        FillSlots(gems, ModelPaiements.OffresGems, static (slot, offer) => slot.InitDatas(offer));
        FillSlots(flowers, ModelPaiements.OffresFleurs, static (slot, offer) => slot.InitDatas(offer));
        InitialisationOffresPromo();
        ParentDailyOffers.Active = ModelPaiements.CartesDuJour.Count > 0;
        // Hides only the shelves: the section keeps its sign and storeText, where UpdatePage
        // writes whether there is a store.
        gemShelves.Active = ModelPaiements.HasPlayMoneyStore;
        scrollArea.CanScroll = isStocked = true;
    }

    private void InitialisationOffresPromo()
    {
        mesPromos.Clear();
        AddCards(ModelPaiements.OffreNouvelleCarte);
        foreach (var promo in ModelPaiements.OffresPromo.Where(promo => promo.IsDispo()))
        {
            // Both this index and the one from Index() count inactive packs too, as the filter
            // comes after the numbering. With packs off, on, on, first is 1 and the loop gives 1
            // and 2, so only pack 1 is marked as first.
            var first = promo.Offres.FindIndex(pack => pack.actif);
            foreach (var (i, pack) in promo.Offres.Index().Where(offer => offer.Item.actif))
                AddItem(ItemPromo.UnePromo()).GenererPromo(promo, obj: null, pack, i, isFirst: i == first);
        }

        AddCards(ModelPaiements.OffreDecouverteDeCarte);
        mesPromos.Active = mesPromos.Children.Count > 0;

        void AddCards(List<ModelOffreDecouverteCarte> offers)
        {
            foreach (var offer in offers.Where(offer => offer.IsDispo()))
                AddItem(ItemPromo.UnePromoDecouverte()).GenererPromo(datas: null, offer, data: null, id: -1, isFirst: false);
        }

        ItemPromo AddItem(ItemPromo item)
        {
            // Counted before the item is added, so only the topmost card, of whichever kind, shows
            // its ZoneTop.
            item.ZoneTop.Active = mesPromos.Children.Count == 0;
            item.PlayMoney.Active = item.ZoneTop.Active && ModelPaiements.HasPlayMoneyStore;
            mesPromos.Add(item);
            return item;
        }
    }

    /// <summary>
    /// Hidden slots are skipped, since they may never have been given an offer to draw.
    /// </summary>
    private void UpdateSlots()
    {
        foreach (var slot in Slots)
            if (slot.Active) slot.UpdateDatas();
    }

    /// <summary>How far to scroll for a section to begin at the top. It is added up, as a page that sleeps is not laid out.</summary>
    private float GetTop(Column section) => awningHeight - sectionGap + ParentOffres.Children.OfType<Element>()
        .TakeWhile(part => part != section)
        .Where(part => part.Active)
        .Sum(part => part.Height + sectionGap);
}
