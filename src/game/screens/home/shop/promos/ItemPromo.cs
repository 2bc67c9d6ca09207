using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// A limited-time offer, on the page or in its sheet: a title, the time left, and a slot that gives way to thanks once it is bought.
/// </summary>
public sealed class ItemPromo : Element
{
    public const float FixedHeight = 640;

    private readonly Column column = new(24);
    private readonly TextPlate TxtTitre = TextPlate.Signboard("", maxWidth: 800);
    private readonly TextPlate ParentTimer = TextPlate.Dark("", maxWidth: 460).At(Align.TopLeft, 28, -28);
    private readonly Image LoaderBigPrix = Placeholders.Waiting();
    private readonly Element Merci = new Column(Theme.Gap)
    {
        Icons.Create("shop/flowers-1", 220),
        TextPresets.Gold(Texts.ThankYou, Theme.TitleText),
    };
    private readonly Element ParentGlobal = new Element("offer").FillParent();
    private readonly Element BoutonInfoPromo2;
    private readonly Image frame;
    private readonly Slot_PromoSolo? SlotSolo;
    private readonly SlotPromo_VIP? SlotVIP;
    private ModelOffrePromo? datasStandard;

    private ItemPromo(float width, Slot_PromoSolo? solo = null, SlotPromo_Decouverte? discovery = null, SlotPromo_VIP? vip = null)
        : base("promotion")
    {
        SlotSolo = solo;
        slotDecouverte = discovery;
        SlotVIP = vip;
        Width = width;
        ZoneTop = new Row(4)
        {
            Arrange.Zone(88, 0),
            TextPlate.Ribbon(Texts.LimitedOffer, maxWidth: 760),
            Button.Info(static () => ShowDetails("", -1)),
        };
        BoutonInfoPromo2 = Button.Info(() => ShowDetails(datasStandard?.ID_de_promo ?? "", SlotSolo?.idOffre ?? -1))
            .CenteredOn(Align.TopRight, -60, -60);
        BoutonInfoPromo2.Active = vip is null;

        foreach (var slot in ((Abs_Slot?[])[solo, discovery, vip]).OfType<Abs_Slot>()) ParentGlobal.Add(slot);
        frame = Frames.Panel(width, vip is null ? FixedHeight : vip.Height + 2 * Theme.Margin);
        frame.With(Merci, ParentGlobal.With(ParentTimer, BoutonInfoPromo2), LoaderBigPrix);
        Add(column.With(ZoneTop, TxtTitre, PlayMoney, frame));
    }

    /// <summary>The ribbon that only the page's first item shows.</summary>
    public Element ZoneTop { get; }

    /// <summary>Says above the page's first offer that prices are in play money.</summary>
    public Label PlayMoney { get; } = HomeBoutiqueSprite.CreateTagline(Texts.PlayMoney);

    public SlotPromo_Decouverte? slotDecouverte { get; }

    public string Title
    {
        get => TxtTitre.Text;
        private set => TxtTitre.Text = value;
    }

    public override Vector2 NaturalSize => column.NaturalSize;

    public static ItemPromo UnePromo() => new(Theme.PageWidth, solo: new(ID: 1, Theme.PageWidth));

    public static ItemPromo UnePromoDecouverte() => new(Theme.PageWidth, discovery: new(ID: 1, Theme.PageWidth));

    public static ItemPromo UnePromoVIP() => new(Theme.PageWidth, vip: new());

    /// <summary>For the sheet, which shows either kind, and has its own title, its own line on play money and its own details.</summary>
    public static ItemPromo ForSheet()
    {
        var item = new ItemPromo(Theme.ContentWidth, new(ID: 0, Theme.ContentWidth), new(ID: 0, Theme.ContentWidth));
        item.ZoneTop.Active = item.TxtTitre.Active = item.PlayMoney.Active = item.BoutonInfoPromo2.Active = false;
        return item;
    }

    /// <param name="id">The pack's place in its promotion.</param>
    /// <param name="isFirst">The packs of one promotion share the title of the first.</param>
    public void GenererPromo(ModelOffrePromo? datas, ModelOffreDecouverteCarte? obj, ModelOffreGems? data, int id, bool isFirst)
    {
        if (SlotVIP is not null && data is not null)
        {
            SlotVIP.InitDatas(data, this);
            Title = Texts.BecomeVip;
            return;
        }

        Populate(datas, obj, data, id, singular: datas?.Offres.Count == 1);
        TxtTitre.Active = isFirst || data is not { droplets: > 0, gems: > 0 };
    }

    public void GenererPromoFiche(ModelOffrePromo? datas, ModelOffreDecouverteCarte? carte, ModelOffreGems? data, int idn)
    {
        SlotSolo?.Active = datas is not null;
        slotDecouverte?.Active = datas is null;
        Populate(datas, carte, data, idn, singular: true);
    }

    /// <summary>Shows the offer once it has its price from the store; until then, the turning flower.</summary>
    public void UpdatePapaSiPasOffres(bool HasPrix, bool disableLoader = false)
    {
        ParentGlobal.Active = HasPrix;
        LoaderBigPrix.Active = !HasPrix && !disableLoader;
        Merci.Active = disableLoader;
        ParentTimer.Active = !disableLoader && SlotVIP is null;
    }

    /// <summary>Seconds until the promotion ends; -1 for an item without one.</summary>
    public int HeureFindePromo() => datasStandard is null ? -1 : ModelPrincipal.GetTempsRestantTo(datasStandard.echeance);

    private static void ShowDetails(string promo, int pack) =>
        GestionFicheDatasPotsPromos.AfficherFicheDatasPromos(ParamsJeu.GetParamAreneMoi(), (promo, pack));

    private void Populate(ModelOffrePromo? promo, ModelOffreDecouverteCarte? card, ModelOffreGems? pack, int place, bool singular)
    {
        datasStandard = promo;
        if (promo is not null && pack is not null && SlotSolo is not null)
        {
            SlotSolo.InitDatas(pack, promo, this, place);
            Title = Wording.Title(promo, singular);
            SlotSolo.ShowBackground("");
            if (promo.info_visuelle.image is { Length: > 0 } image) ControllerChargement.LoadImagePromo(image, SlotSolo.ShowBackground);
        }
        else if (card is not null)
        {
            slotDecouverte?.InitPromo(card, this, card.nouvelle);

            // Once its card is bought, the offer no longer names it.
            if (card.carte_id > 0) Title = Texts.DiscoverName.With("nom", Wording.Card(card.carte_id));
        }

        if (((LimitedOffer?)card ?? promo) is not { } offer) return;

        ParentTimer.Caption.CountDown(offer.echeance, remaining =>
            ParentTimer.Text = $"{Icons.InText(Icons.Clock)} {Texts.EndsIn} {Countdown.Duration(remaining)}");
    }
}
