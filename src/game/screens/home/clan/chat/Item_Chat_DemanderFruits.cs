/*
 * Shows a request for a card, with how much of it has been received, and lets the player give. A
 * click passes the local check of Refusal, then goes to the server; ResultaeDon counts the gift,
 * launches its gains and writes the item anew. Refusal also colours the buttons, so their look and
 * the effect of a click follow one rule. A fulfilled request is shrunk and takes no room instead
 * of being removed, because the list matches items to entries by their place.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member asks for a card, and the player may give it. Once it is fulfilled it keeps its place in the list, unseen.</summary>
public sealed class Item_Chat_DemanderFruits : Abs_Chat_item
{
    private const float margin = 40, middle = 228, gaugeWidth = 420, buttonWidth = 290;

    private readonly Label Titre = TextPresets.Brown().OnOneLine(690).AlignedLeft(), DateMessage = TextPresets.Soft().OnOneLine(240).AlignedRight();
    private readonly CardFace fondCarte = new(Theme.SheetCardWidth) { HasCost = false, HasLevel = false };
    private readonly Label Fruitsrecus = TextPresets.Brown(size: 30).OnOneLine(gaugeWidth).AlignedLeft();
    private readonly Label nbCartes = TextPresets.Soft(size: 30).OnOneLine(gaugeWidth).AlignedLeft();
    private readonly Gauge JaugeRemplissage = new(gaugeWidth, Gauge.Green);
    private readonly Button BoutonDon, BoutonDonFree;

    /// <summary>What the player has given, until the entry tells it.</summary>
    private int NbClientDons;

    public Item_Chat_DemanderFruits(ModelChatClub monChat) : base(monChat, "ui/frame-cream")
    {
        BoutonDon = new(Texts.Give, ButtonColor.Blue, DoDonnerCarte, buttonWidth);
        BoutonDonFree = new(Texts.VipGiftButton, ButtonColor.Violet, ClickVIP, buttonWidth, 88);
        FondItem.With(
            Titre.At(Align.TopLeft, margin, -26),
            DateMessage.At(Align.TopRight, -margin, -31),
            fondCarte.At(Align.BottomLeft, margin, 34),
            Fruitsrecus.At(Align.BottomLeft, middle, 180),
            JaugeRemplissage.At(Align.BottomLeft, middle, 122),
            nbCartes.At(Align.BottomLeft, middle, 56),
            BoutonDon.CenteredOn(Align.BottomRight, -margin - buttonWidth / 2, 182),
            BoutonDonFree.CenteredOn(Align.BottomRight, -margin - buttonWidth / 2, 78));
        SetHeight(320);
        OfferProfile(() => (monChat.no_auteur, monChat.nom_auteur));
    }

    public override float size => isDestroyed || IsFulfilled ? NoRoom : base.size;

    /// <summary>The player can still give to it.</summary>
    public bool isClickable => size != NoRoom && BoutonDon.Color == ButtonColor.Blue;

    /// <summary>
    /// More than was asked counts as fulfilled too; an entry without a request never does.
    /// </summary>
    private bool IsFulfilled => monChat.info_demande is { } request && request.quantite_recu >= request.quantite_demande;

    private ModelFruitJoueur? MyCard =>
        monChat.info_demande is { } request ? ModelFruitsJoueur.GetCarteJoueur(request.no_carte, request.isChampi) : null;

    /// <summary>
    /// The limit on gifts depends on the type of the card. Without a card or an arena this is null,
    /// and Refusal then takes the limit as 0, so nothing can be given.
    /// </summary>
    private ParamDonClubArene? Rule => MyCard is { } card ? ParamsJeu.GetParamAreneMoi()?.infos_don[(int)card.typeCarte] : null;

    /// <summary>Why the player cannot give; null when they can.</summary>
    private string? Refusal =>
        IsMine ? Texts.GiftToOneself
        : (monChat.info_demande?.MonInfoDonChat()?.quantite ?? NbClientDons) >= (Rule?.don_max ?? 0) ? Texts.GiftLimitReached
        : MyCard is not { carte: > 0 } && !ModelJoueur.IsVIP ? Texts.GiftWithoutCopy
        : null;

    public override void DestroyMe()
    {
        // Set first, so that size is NoRoom by the time ResizeScroller runs. The base is not
        // called: the item is only hidden, and Write can bring it back.
        isDestroyed = true;
        Erase();
        GestionItemsChat.ResizeScroller();
    }

    protected override void GenerateItem()
    {
        if (!IsFulfilled) Emerge();
    }

    protected override void Write()
    {
        if (monChat.info_demande is not { } request) return;

        Titre.Text = $"{TextPresets.Colorize(Author, Palette.VioletText)} <size=90%>{Texts.ChatAsksForHelp}</size>";
        Fruitsrecus.Text = request.isChampi ? Texts.MushroomsReceived : Texts.FruitReceived;
        JaugeRemplissage.Show(request.quantite_recu, request.quantite_demande, animated: true);
        if (MyCard is { } card)
        {
            // With 12 copies and 20 required the label ends in 12/20; when GetRequired gives null,
            // in 12 alone.
            var required = CopiesGauge.GetRequired(card.typeCarte, card.niv) is { } count ? $"/{TextPresets.Number(count)}" : "";
            fondCarte.Show(request.no_carte, request.isChampi);
            nbCartes.Text = $"{Texts.YouHave} {TextPresets.Colorize(TextPresets.Number(card.carte) + required, Palette.BodyText)}";
        }

        MajVIP();
        // IgnoresPointer marks an item that Erase has hidden. If its request is open, say with 9
        // of 10 received, and the entry is still in the chat, the item comes back; isDestroyed
        // must be cleared as well, or size would stay NoRoom.
        if (IsFulfilled) Erase();
        else if (FondItem.IgnoresPointer && ModelInfoClub.info_club_chat.Contains(monChat))
        {
            isDestroyed = FondItem.IgnoresPointer = false;
            Emerge();
        }
    }

    protected override void WriteDate() => DateMessage.Text = Age;

    private void Erase()
    {
        CacheNewMessage();
        FondItem.IgnoresPointer = true;
        // A tween still running on the frame could scale it up again, so it is stopped before the
        // shrinking starts.
        FondItem.KillTweens();
        FondItem.ScaleTo(0, 0.05f);
    }

    // A VIP gives with the second button, which takes none of their own cards; to all others it offers the VIP status.
    private void MajVIP()
    {
        var vip = ModelJoueur.IsVIP;
        BoutonDonFree.Active = ModelPaiements.ShowsVip;
        // 130 is halfway between 182 and 78: alone, the button stands in the middle of the place
        // for two.
        BoutonDon.Y = ModelPaiements.ShowsVip ? 182 : 130;
        BoutonDon.IsAvailable = !vip;
        BoutonDon.Color = Refusal is null && !vip ? ButtonColor.Blue : ButtonColor.Grey;
        // For a VIP, Refusal decides between green and grey. For others the button leads to the
        // VIP offer, so only their own request greys it, not the gift limit or a missing copy.
        BoutonDonFree.Color = vip ? Refusal is null ? ButtonColor.Green : ButtonColor.Grey : IsMine ? ButtonColor.Grey : ButtonColor.Violet;
        BoutonDonFree.Icon = vip ? "icons/vip-gold" : "icons/vip-silver";
    }

    private void ClickVIP()
    {
        if (ModelJoueur.IsVIP) DoDonnerCarte();
        else if (ModelJoueur.NBGemsLivraisonVIP > 0) FicheVIP.AfficherFicheVIP();
        else FichePromo_vip.AfficherFichepromoVIP();
    }

    private void DoDonnerCarte()
    {
        // Worked out anew at the click, since the gifts or the cards may have changed after the
        // buttons were coloured.
        if (Refusal is { } refusal) Notices.Show(refusal);
        else if (!Notices.WarnIfTooNew()) ActionsClub.DonnerCarte(ResultaeDon, monChat.id_chat_event);
    }

    private void ResultaeDon(ResultatServicesDonCarte resultat)
    {
        // The gift must be counted before MajItem, which colours the buttons by that count. An
        // unknown answer throws in ReasonFor, and the item is then not rewritten.
        if (resultat == ResultatServicesDonCarte.action_ok) LanceGainDonCarte();
        else if (resultat != ResultatServicesDonCarte.autre_action_en_cours) Notices.Show(ReasonFor(resultat));
        MajItem(Maj: true);
    }

    /// <summary>
    /// A VIP gives none of their own cards, so for them a lack of cards is told as the limit being
    /// reached.
    /// </summary>
    private static string ReasonFor(ResultatServicesDonCarte result) => result switch
    {
        ResultatServicesDonCarte.action_impossible or ResultatServicesDonCarte.chat_item_invalide
            or ResultatServicesDonCarte.joueur_non_trouve => Texts.ActionImpossible,
        ResultatServicesDonCarte.trop_donne or ResultatServicesDonCarte.trop_recu => Texts.GiftLimitReached,
        ResultatServicesDonCarte.pas_assez_de_cartes => ModelJoueur.IsVIP ? Texts.GiftLimitReached : Texts.GiftWithoutCopy,
        ResultatServicesDonCarte.imossible_a_soi_meme => Texts.GiftToOneself,
        _ => throw Notices.UnknownResult(result),
    };

    private void LanceGainDonCarte()
    {
        NbClientDons++;
        // The answer may come after the item has gone: the counters still catch up, but nothing
        // flies from a lost button.
        if (Rule is { } rule) GiftGain.Launch(rule, IsDestroyed ? null : BoutonDon);
        if (IsFulfilled && !IsDestroyed) DestroyMe();
    }
}
