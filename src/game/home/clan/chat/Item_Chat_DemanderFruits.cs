/*
 * Shows a member's request for copies of a card, with its progress, the player's own stock and two
 * ways to give. Refus decides whether giving is possible; MajVIP turns that into button colours,
 * and DoDonnerCarte asks it again at the click. ResultaeDon receives the answer, counts and
 * celebrates a gift that went through, then refreshes the entry. A fulfilled request is shrunk and
 * given the size SansPlace rather than taken out of the list, and Ecrire can bring it back.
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
    private const float marge = 40, milieu = 228, largeurJauge = 420, largeurBouton = 290;

    private readonly Label Titre = Typo.Brun().SurUneLigne(690).AGauche(), DateMessage = Typo.Doux().SurUneLigne(240).ADroite();
    private readonly FaceDeCarte fondCarte = new(Theme.CarteDeFiche) { AvecCout = false, AvecNiveau = false };
    private readonly Label Fruitsrecus = Typo.Brun(taille: 30).SurUneLigne(largeurJauge).AGauche();
    private readonly Label nbCartes = Typo.Doux(taille: 30).SurUneLigne(largeurJauge).AGauche();
    private readonly Jauge JaugeRemplissage = new(largeurJauge, Jauge.Verte);
    private readonly Bouton BoutonDon, BoutonDonFree;

    /// <summary>What the player has given, until the entry tells it.</summary>
    private int NbClientDons;

    public Item_Chat_DemanderFruits(ModelChatClub monChat) : base(monChat, "ui/cadre-creme")
    {
        BoutonDon = new(Textes.Donner, Teinte.Bleu, DoDonnerCarte, largeurBouton);
        BoutonDonFree = new(Textes.CadeauVip, Teinte.Violet, ClickVIP, largeurBouton, 88);
        FondItem.Avec(
            Titre.A(Align.TopLeft, marge, -26),
            DateMessage.A(Align.TopRight, -marge, -31),
            fondCarte.A(Align.BottomLeft, marge, 34),
            Fruitsrecus.A(Align.BottomLeft, milieu, 180),
            JaugeRemplissage.A(Align.BottomLeft, milieu, 122),
            nbCartes.A(Align.BottomLeft, milieu, 56),
            BoutonDon.CentreSur(Align.BottomRight, -marge - largeurBouton / 2, 182),
            BoutonDonFree.CentreSur(Align.BottomRight, -marge - largeurBouton / 2, 78));
        Mesurer(320);
        Presenter(() => (monChat.no_auteur, monChat.nom_auteur));
    }

    /// <summary>
    /// An entry that is destroyed or fulfilled reports SansPlace, whatever height was measured for
    /// it.
    /// </summary>
    public override float size => isDestroyed || Comblee ? SansPlace : base.size;

    /// <summary>The player can still give to it.</summary>
    public bool isClickable => size != SansPlace && BoutonDon.Teinte == Teinte.Bleu;

    /// <summary>
    /// Fulfilled from the moment the received count reaches the requested one: 9 of 10 is open, 10
    /// of 10 is not. An entry without info_demande does not count as fulfilled.
    /// </summary>
    private bool Comblee => monChat.info_demande is { } demande && demande.quantite_recu >= demande.quantite_demande;

    private ModelFruitJoueur? MaCarte =>
        monChat.info_demande is { } demande ? ModelFruitsJoueur.GetCarteJoueur(demande.no_carte, demande.isChampi) : null;

    /// <summary>
    /// Null when the card, the arena's parameters or the rule for this type is missing. Refus then
    /// takes the maximum as 0, and since 0 given already reaches 0, the limit counts as reached.
    /// </summary>
    private ParamDonClubArene? Regle => MaCarte is { } carte ? ParamsJeu.GetParamAreneMoi()?.infos_don[(int)carte.typeCarte] : null;

    /// <summary>Why the player cannot give; null when they can.</summary>
    private string? Refus =>
        EstDeMoi ? Textes.DonASoiMeme
        : (monChat.info_demande?.MonInfoDonChat()?.quantite ?? NbClientDons) >= (Regle?.don_max ?? 0) ? Textes.DonLimiteAtteinte
        : MaCarte is not { carte: > 0 } && !ModelJoueur.IsVIP ? Textes.DonSansCopie
        : null;

    public override void DestroyMe()
    {
        // The flag comes before ResizeScroller because size reads it; set later, the entry could
        // still be counted at its full height.
        isDestroyed = true;
        Effacer();
        GestionItemsChat.ResizeScroller();
    }

    protected override void GenerateItem()
    {
        // A request that is already fulfilled on arrival does not play its entrance.
        if (!Comblee) Surgir();
    }

    protected override void Ecrire()
    {
        if (monChat.info_demande is not { } demande) return;

        Titre.Text = $"{Typo.Colorer(Auteur, Palette.LectureViolette)} <size=90%>{Textes.ChatDemandeAide}</size>";
        Fruitsrecus.Text = demande.isChampi ? Textes.ChampisRecus : Textes.FruitsRecus;
        JaugeRemplissage.Montrer(demande.quantite_recu, demande.quantite_demande, anime: true);
        if (MaCarte is { } carte)
        {
            // The copies required are added as "/n" only when JaugeDeCopies gives a number;
            // otherwise the stock stands alone.
            var requises = JaugeDeCopies.Requises(carte.typeCarte, carte.niv) is { } nombre ? $"/{Typo.Nombre(nombre)}" : "";
            fondCarte.Montrer(demande.no_carte, demande.isChampi);
            nbCartes.Text = $"{Textes.TuAs} {Typo.Colorer(Typo.Nombre(carte.carte) + requises, Palette.Lecture)}";
        }

        MajVIP();
        // Runs with each writing, so it works in both directions: a fulfilled request is hidden,
        // and a hidden one that is open again and still in the clan's chat gets its flags cleared
        // and reappears. The test on the list keeps an entry that has left the chat from coming
        // back.
        if (Comblee) Effacer();
        else if (FondItem.IsOutOfReach && ModelInfoClub.info_club_chat.Contains(monChat))
        {
            isDestroyed = FondItem.IsOutOfReach = false;
            Surgir();
        }
    }

    protected override void Dater() => DateMessage.Text = Age;

    private void Effacer()
    {
        CacheNewMessage();
        FondItem.IsOutOfReach = true;
        // A running tween could fight the shrinking, so it is stopped first.
        FondItem.KillTweens();
        FondItem.ScaleTo(0, 0.05f);
    }

    // A VIP gives with the second button, and the cards come from nowhere; to the others it offers to become one.
    private void MajVIP()
    {
        var vip = ModelJoueur.IsVIP;
        BoutonDonFree.Active = ModelPaiements.ShowsVip;
        // With both buttons shown they sit at 182 and 78; alone, this one goes midway, (182 + 78)
        // / 2 = 130.
        BoutonDon.Y = ModelPaiements.ShowsVip ? 182 : 130;
        BoutonDon.Disponible = !vip;
        BoutonDon.Teinte = Refus is null && !vip ? Teinte.Bleu : Teinte.Gris;
        // For a VIP, green means that giving is possible and grey that Refus has a reason. For the
        // others it is violet as an offer, but grey on their own request.
        BoutonDonFree.Teinte = vip ? Refus is null ? Teinte.Vert : Teinte.Gris : EstDeMoi ? Teinte.Gris : Teinte.Violet;
        BoutonDonFree.Icone = vip ? "icones/vip-or" : "icones/vip-argent";
    }

    private void ClickVIP()
    {
        // A player who is not a VIP but has gems in NBGemsLivraisonVIP is shown FicheVIP; without
        // any, the promotion.
        if (ModelJoueur.IsVIP) DoDonnerCarte();
        else if (ModelJoueur.NBGemsLivraisonVIP > 0) FicheVIP.AfficherFicheVIP();
        else FichePromo_vip.AfficherFichepromoVIP();
    }

    private void DoDonnerCarte()
    {
        // A grey button can still lead here, so the reason is worked out again and told instead of
        // sending the gift.
        if (Refus is { } refus) Avis.Dire(refus);
        else if (!Avis.TropNouveau()) ActionsClub.DonnerCarte(ResultaeDon, monChat.id_chat_event);
    }

    private void ResultaeDon(ResultatServicesDonCarte resultat)
    {
        if (resultat == ResultatServicesDonCarte.action_ok) LanceGainDonCarte();
        else if (resultat != ResultatServicesDonCarte.autre_action_en_cours) Avis.Dire(Excuse(resultat));
        // Refreshes after refusals too. It follows LanceGainDonCarte so that the raised
        // NbClientDons is already there when the buttons are coloured.
        MajItem(Maj: true);
    }

    /// <summary>
    /// Expects neither action_ok nor autre_action_en_cours: the caller keeps both away, and here
    /// they would throw like an unknown value.
    /// </summary>
    private static string Excuse(ResultatServicesDonCarte resultat) => resultat switch
    {
        ResultatServicesDonCarte.action_impossible or ResultatServicesDonCarte.chat_item_invalide
            or ResultatServicesDonCarte.joueur_non_trouve => Textes.ActionImpossible,
        ResultatServicesDonCarte.trop_donne or ResultatServicesDonCarte.trop_recu => Textes.DonLimiteAtteinte,
        ResultatServicesDonCarte.pas_assez_de_cartes => ModelJoueur.IsVIP ? Textes.DonLimiteAtteinte : Textes.DonSansCopie,
        ResultatServicesDonCarte.imossible_a_soi_meme => Textes.DonASoiMeme,
        _ => throw Avis.Inconnu(resultat),
    };

    private void LanceGainDonCarte()
    {
        // Counted even if the entry has been destroyed meanwhile. Refus uses this number as long
        // as the entry has no gift record for the player.
        NbClientDons++;
        // The button is passed along only while the entry lives; afterwards the gain is launched
        // without one.
        if (Regle is { } regle) GainDuDon.Lancer(regle, IsDestroyed ? null : BoutonDon);
        if (Comblee && !IsDestroyed) DestroyMe();
    }
}
