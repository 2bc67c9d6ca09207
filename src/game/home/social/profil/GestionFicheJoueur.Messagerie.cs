/*
 * Ties the inbox to the profile sheet: which tab opens, the unread counts shared with the rest of
 * the game, and the way out to a clan. Remplir calls GestionDesOnglets at each opening, and the
 * tabs call ChoisirOnglet on a click.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

// The second tab of the player's own profile.
public sealed partial class GestionFicheJoueur
{
    private readonly Onglets onglets;
    private readonly BoiteDeReception parentMessagerie = new(CarteDeJoueur.Hauteur);

    /// <summary>Unread: the clan's messages, or without a clan its invitations.</summary>
    public static int NbNotifsClub => ModelInfoClub.club_no <= 0 ? ModelNotifsInternes.NewReponsesClub : ModelNotifsInternes.NewMessagesDeClub;

    public static int NbNotifsActu => NbNotifsClub + ModelNotifsInternes.NewMessagesAdmin;

    /// <summary>
    /// Does nothing if the sheet does not exist, or if the inbox is already waiting for an answer.
    /// </summary>
    public static void AskRefreshInvites() => instance?.parentMessagerie.CallNotif(admin: false);

    /// <summary>Shows a clan, and the inbox again after it.</summary>
    public static void CloseMessagerieForClub(int noClub)
    {
        if (instance is not { opened: true } fiche) return;

        InMessagerie = true;
        // Drops what the opener wanted done on closing, since the clan's sheet follows instead.
        fiche.OnClose.Clear();
        fiche.FermerPuis(() => GestionFicheClub.Consulter(new() { no_club = noClub }, HomeClanSprite.ReinitFagnon));
    }

    private void GestionDesOnglets()
    {
        // Chosen before the inbox loads, because loading counts messages as read. Another player's
        // profile has no tabs and so stays on the profile, whatever is unread.
        ChoisirOnglet(messagerie: onglets.Active && NbNotifsActu > 0);
        if (onglets.Active) parentMessagerie.InitBoutonsNotifs();
    }

    private void ChoisirOnglet(bool messagerie)
    {
        onglets.Choisi = messagerie ? 1 : 0;
        parentMessagerie.Active = messagerie;
        parentProfil.Active = !messagerie;
    }
}
