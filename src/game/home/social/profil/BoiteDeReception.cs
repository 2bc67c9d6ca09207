/*
 * Shows one kind of notification at a time under a two-sided switch, each side with a badge for
 * its unread count. CallNotif picks the kind, marks the wait and sends the request; Generer then
 * rebuilds the rows from ModelNotifsInternes and refreshes the badges and the header.
 * InitBoutonsNotifs is the entry point when the profile opens.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's notifications, from clans or from the game's makers. The kind that is loaded counts as read.</summary>
public sealed class BoiteDeReception : Element
{
    /// <summary>
    /// Sent as such to GetNotifs, and used again in Generer to pick the list to show.
    /// </summary>
    private const int reponsesDeClubs = 0, messagesDuClub = 1, messagesAdmin = 2;
    private const float entete = Theme.HauteurBouton + 20;

    private readonly Bascule categories;
    private readonly Pastille IconeNotifsClubs, IconeNotifsAdmins;
    private readonly Column lignes = new(12) { Padding = 6 };
    private readonly Defilement scroller;

    /// <summary>
    /// True from request to answer. Since a second request is refused meanwhile, the switch cannot
    /// point to one kind while the rows of another arrive.
    /// </summary>
    private bool WaitingNotif;

    public BoiteDeReception(float hauteur) : base("boite-de-reception")
    {
        Size = new(Theme.LargeurContenu, hauteur);
        categories = new(Textes.OngletClans, Textes.OngletMessages, CallNotif);
        IconeNotifsClubs = Pastille.Sur(categories.Gauche);
        IconeNotifsAdmins = Pastille.Sur(categories.Droite);
        scroller = new(lignes);
        this.Avec(categories.A(Align.Top), scroller.De(Theme.LargeurContenu, hauteur - entete).A(Align.Bottom));
    }

    public void InitBoutonsNotifs()
    {
        // Opens on the makers' messages if any is unread, else on the clans' side.
        CallNotif(admin: ModelNotifsInternes.NewMessagesAdmin > 0);
        // Sets the badges at once, without waiting for the answer.
        RefreshIcoNotifs();
    }

    /// <summary>Nothing while a kind is on its way.</summary>
    public void CallNotif(bool admin)
    {
        if (WaitingNotif) return;

        // The clans' side covers two kinds: answers from clans while the player has none, messages
        // of the clan once there is one.
        var genre = admin ? messagesAdmin : ModelInfoClub.club_no <= 0 ? reponsesDeClubs : messagesDuClub;
        WaitingNotif = true;
        categories.Montrer(droite: admin);
        scroller.Attendre();
        ActionsMenu.GetNotifs(genre, () => Generer(genre));
    }

    private void Generer(int genre)
    {
        if (IsDestroyed) return;

        WaitingNotif = false;
        // Emptied first, so that a child count of 0 below means this kind brought nothing.
        lignes.Vider();
        lignes.Avec(genre switch
        {
            reponsesDeClubs => [.. ModelNotifsInternes.ReponsesClub.Select(ItemNotifInterne.GenererItem)],
            messagesDuClub => [.. ModelNotifsInternes.MessagesDeClub.Select(ItemNotifInterne.GenererItem)],
            _ => (SceneObject[])[.. ModelNotifsInternes.MessagesAdmin.Select(ItemNotifInterne.GenererItem)],
        });
        if (lignes.Children.Count == 0) scroller.DireVide(Textes.AucuneNouvelle);
        else scroller.MontrerContenu();
        scroller.Aller(0, duree: 0.25f);
        // Repeated after loading, because the unread counts may have changed with it.
        RefreshIcoNotifs();
    }

    private void RefreshIcoNotifs()
    {
        // Each badge gets its count or -1, never 0: 3 unread gives 3, none gives -1.
        IconeNotifsClubs.Nombre = GestionFicheJoueur.NbNotifsClub is > 0 and var duClub ? duClub : -1;
        IconeNotifsAdmins.Nombre = ModelNotifsInternes.NewMessagesAdmin is > 0 and var duJeu ? duJeu : -1;
        HomeHeader.MajHeaderNom();
    }
}
