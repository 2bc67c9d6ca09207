/*
 * Keeps the bar's badges up to date and tells the player about cards given by the clan.
 * MajNotifsNavigation recomputes the badges from the models, so it can be called after any change.
 * Gifts go either to a sheet, which waits for other sheets to close, or to a short banner; both
 * paths then mark them as read.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

// The badges of the bar, and the news of the clan.
public sealed partial class MenuViewSprite
{
    private const int sansBadge = -1;

    public static void MajNotifs() => Instance?.MajNotifsNavigation();

    private void MajNotifsNavigation()
    {
        var offres = ModelPaiements.HasPromo();
        navigation.SetNotification(AbsPageHomeSprite.Boutique, offres, showBG: true);
        // The tip appears once, not before two matches are won. Its type is asked for last, only
        // when the other conditions hold.
        if (offres > 0 && CanShowNotifBoutique && ModelJoueur.nom_edite > 0 && ModelJoueur.partie_gagne > 1
            && ModelPaiements.TypeInfobullePromo() is > 0 and var conseil)
        {
            CanShowNotifBoutique = false;
            navigation.SetInfobulle(AbsPageHomeSprite.Boutique, ModelTexte.GetTexte(conseil));
        }

        var nouvelles = SharedObjects.GetNbNew();
        // New cards outrank upgradable ones: after three wins, 2 new and 4 upgradable show 2 with
        // a background, 0 new and 4 upgradable show 4 without. Before that the badge stays off.
        var cartes = ModelJoueur.partie_gagne < 3 ? 0 : nouvelles > 0 ? nouvelles : ModelFruitsJoueur.GetNBUpgradable();
        var messages = ModelInfoClub.GetUnreadChat();
        navigation.SetNotification(AbsPageHomeSprite.Deck, cartes > 0 ? cartes : sansBadge, showBG: nouvelles > 0);
        navigation.SetNotification(AbsPageHomeSprite.Clan, messages > 0 ? messages : sansBadge, showBG: true);
        (PageDeck as IPageDeck)?.UpdateNotifs();
    }

    /// <summary>
    /// On the clan's page a message counts as read on arrival, so no badge is needed.
    /// </summary>
    private void ChatAdded()
    {
        if (page_actu == AbsPageHomeSprite.Clan) ModelInfoClub.SaveLastChatItem();
        else MajNotifsNavigation();
    }

    // What came while the player was away gets a sheet; what comes now, a line.
    private void OnNotifDonCarte()
    {
        if (t > 5) SetTimeout.Add(DoAfficheNotifDon, 2.5f);
        else AfficherLesDons();
    }

    // They stay unread for as long as another sheet is in the way.
    private void AfficherLesDons()
    {
        if (IsDestroyed || NotifDemandeCarte.dons.Count == 0) return;

        // Tries again every second until no sheet is open.
        if (Abs_Fiche.NbPopUps > 0)
        {
            SetTimeout.Add(AfficherLesDons, 1);
            return;
        }

        Liens.AfficherFicheCartesRecues?.Invoke();
        NotifDemandeCarte.ValiderLectureNotif();
    }

    private void DoAfficheNotifDon()
    {
        // Runs from a timer, so the gifts may have been read meanwhile. Only the first one is
        // named.
        if (!started || NotifDemandeCarte.dons is not [var don, ..]) return;

        var noms = NotifDemandeCarte.isChampi ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS;
        var texte = Textes.DonRecu
            .Avec("nb", don.nombre_de_cartes)
            .Avec("nomCarte", ModelTexte.GetTexte(noms.ElementAtOrDefault(NotifDemandeCarte.no_carte)))
            .Avec("nom", Typo.SansBalises(don.nom_joueur));
        AfficheNotifTop.AfficheNotif(texte, dureeAff: 2);
        NotifDemandeCarte.ValiderLectureNotif();
    }
}
