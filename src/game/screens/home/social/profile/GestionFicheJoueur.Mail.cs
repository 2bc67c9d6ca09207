using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

// The second tab of the player's own profile.
public sealed partial class GestionFicheJoueur
{
    private readonly Tabs tabs;
    private readonly Inbox parentMessagerie = new(ProfilePanel.FixedHeight);

    /// <summary>How many of the clan's messages are unread; without a clan, how many invitations and answers from clans.</summary>
    public static int NbNotifsClub => ModelInfoClub.club_no <= 0 ? ModelNotifsInternes.NewReponsesClub : ModelNotifsInternes.NewMessagesDeClub;

    public static int NbNotifsActu => NbNotifsClub + ModelNotifsInternes.NewMessagesAdmin;

    public static void AskRefreshInvites() => instance?.parentMessagerie.CallNotif(admin: false);

    /// <summary>Shows a clan, and the inbox again after it.</summary>
    public static void CloseMessagerieForClub(int noClub)
    {
        if (instance is not { opened: true } sheet) return;

        InMessagerie = true;
        sheet.OnClose.Clear();
        sheet.CloseThen(() => GestionFicheClub.OpenWithDetails(new() { no_club = noClub }));
    }

    private void GestionDesOnglets()
    {
        ChooseTab(showsInbox: tabs.Active && NbNotifsActu > 0);
        if (tabs.Active) parentMessagerie.InitBoutonsNotifs();
    }

    private void ChooseTab(bool showsInbox)
    {
        tabs.SelectedIndex = showsInbox ? 1 : 0;
        parentMessagerie.Active = showsInbox;
        parentProfil.Active = !showsInbox;
    }
}
