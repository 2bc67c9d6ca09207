/*
 * Keeps the bar's badges in step with offers, cards and chat, and tells the player about cards
 * received as gifts. MajNotifsNavigation recomputes each badge from the models, so it can be
 * called again after any change. A gift goes either through ShowGifts to a sheet or through
 * DoAfficheNotifDon to a banner, and both mark it as read only after showing it.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

// The badges of the bar, and the news of the clan.
public sealed partial class MenuViewSprite
{
    private const int noBadge = -1;

    public static void MajNotifs() => Instance?.MajNotifsNavigation();

    private void MajNotifsNavigation()
    {
        var offers = ModelPaiements.HasPromo();
        navigation.SetNotification(AbsPageHomeSprite.Boutique, offers, showBG: true);
        // The tip's type is looked up last, once the other conditions hold; clearing the flag
        // keeps later refreshes from giving the tip again.
        if (offers > 0 && CanShowNotifBoutique && ModelJoueur.nom_edite > 0 && ModelJoueur.partie_gagne > 1
            && ModelPaiements.TypeInfobullePromo() is > 0 and var tip)
        {
            CanShowNotifBoutique = false;
            navigation.SetInfobulle(AbsPageHomeSprite.Boutique, ModelTexte.GetTexte(tip));
        }

        var newCount = SharedObjects.GetNbNew();
        // Below three wins the badge stays off. From then on, 2 new cards show 2 on a background;
        // no new card but 4 upgradable ones show 4 without it.
        var cards = ModelJoueur.partie_gagne < 3 ? 0 : newCount > 0 ? newCount : ModelFruitsJoueur.GetNBUpgradable();
        var messages = ModelInfoClub.GetUnreadChat();
        navigation.SetNotification(AbsPageHomeSprite.Deck, cards > 0 ? cards : noBadge, showBG: newCount > 0);
        navigation.SetNotification(AbsPageHomeSprite.Clan, messages > 0 ? messages : noBadge, showBG: true);
        PageDeck.UpdateNotifs();
    }

    private void ChatAdded()
    {
        if (page_actu == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();
        else MajNotifsNavigation();
    }

    // What came while the player was away gets a sheet; what comes now, a line.
    private void OnNotifDonCarte()
    {
        if (t > 5) SetTimeout.Add(DoAfficheNotifDon, 2.5f);
        else ShowGifts();
    }

    // They stay unread for as long as another sheet is in the way.
    private void ShowGifts()
    {
        // Tries again each second until no sheet is open, and ends if the home is gone or no gift
        // is left.
        if (IsDestroyed || NotifDemandeCarte.dons.Count == 0) return;

        if (Abs_Fiche.NbPopUps > 0)
        {
            SetTimeout.Add(ShowGifts, 1);
            return;
        }

        GestionFicheNotifDon.AfficherFicheCartesRecues();
        NotifDemandeCarte.ValiderLectureNotif();
    }

    private void DoAfficheNotifDon()
    {
        // The home may have been left, or the gifts read, during the delay. Only the first gift is
        // named.
        if (!started || NotifDemandeCarte.dons is not [var gift, ..]) return;

        var names = NotifDemandeCarte.isChampi ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS;
        var text = Texts.GiftReceived
            .With("nb", gift.nombre_de_cartes)
            .With("nomCarte", ModelTexte.GetTexte(names.ElementAtOrDefault(NotifDemandeCarte.no_carte)))
            .With("nom", TextPresets.WithoutTags(gift.nom_joueur));
        AfficheNotifTop.AfficheNotif(text, dureeAff: 2);
        NotifDemandeCarte.ValiderLectureNotif();
    }
}
