/*
 * Fills a scrolling list with one of three kinds of notification and keeps the unread badges in
 * step. A load begins in CallNotif, whether from the toggle, from the opening of the tab or after
 * an invitation was answered, and ends in Populate once ActionsMenu.GetNotifs calls back.
 * WaitingNotif spans the two, so that requests do not overlap.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>The player's notifications, from clans or from the game's makers. The kind that is loaded counts as read.</summary>
public sealed class Inbox : Element
{
    private const int clubReplies = 0, clubMessages = 1, adminMessages = 2;
    private const float headerHeight = Theme.ButtonHeight + 20;

    private readonly Toggle categories;
    private readonly Badge IconeNotifsClubs, IconeNotifsAdmins;
    private readonly Column rows = new(12) { Padding = 6 };
    private readonly ScrollArea scroller;

    private bool WaitingNotif;

    public Inbox(float height) : base("inbox")
    {
        Size = new(Theme.ContentWidth, height);
        categories = new(Texts.ClansTab, Texts.MessagesTab, CallNotif);
        IconeNotifsClubs = Badge.On(categories.Left);
        IconeNotifsAdmins = Badge.On(categories.Right);
        scroller = new(rows);
        this.With(categories.At(Align.Top), scroller.OfSize(Theme.ContentWidth, height - headerHeight).At(Align.Bottom));
    }

    public void InitBoutonsNotifs()
    {
        // An unread message from the makers decides which side opens first, even if the clan side
        // has unread ones too.
        CallNotif(admin: ModelNotifsInternes.NewMessagesAdmin > 0);
        RefreshIcoNotifs();
    }

    /// <summary>Loads one kind of notifications. Nothing while another is on its way.</summary>
    public void CallNotif(bool admin)
    {
        // The call is dropped, not queued: whoever made it gets the rows of the load already under
        // way.
        if (WaitingNotif) return;

        // The clan side depends on club_no: 0 loads kind 0, 12 loads kind 1, and admin loads kind
        // 2 in both cases.
        var kind = admin ? adminMessages : ModelInfoClub.club_no <= 0 ? clubReplies : clubMessages;
        WaitingNotif = true;
        categories.Show(right: admin);
        scroller.ShowWaiting();
        // The callback keeps the kind that was asked for, so the rows match the request even if
        // the player joins a clan meanwhile.
        ActionsMenu.GetNotifs(kind, () => Populate(kind));
    }

    private void Populate(int kind)
    {
        if (IsDestroyed) return;

        WaitingNotif = false;
        rows.Clear();
        rows.With(kind switch
        {
            clubReplies => [.. ModelNotifsInternes.ReponsesClub.Select(ItemNotifInterne.GenererItem)],
            clubMessages => [.. ModelNotifsInternes.MessagesDeClub.Select(ItemNotifInterne.GenererItem)],
            _ => (SceneObject[])[.. ModelNotifsInternes.MessagesAdmin.Select(ItemNotifInterne.GenererItem)],
        });
        if (rows.Children.Count == 0) scroller.ShowEmpty(Texts.NoNews);
        else scroller.ShowContent();
        scroller.GoTo(0, duration: 0.25f);
        RefreshIcoNotifs();
    }

    private void RefreshIcoNotifs()
    {
        // A badge gets the count only above zero: 3 stays 3, while 0 becomes -1.
        IconeNotifsClubs.Count = GestionFicheJoueur.NbNotifsClub is > 0 and var fromClub ? fromClub : -1;
        IconeNotifsAdmins.Count = ModelNotifsInternes.NewMessagesAdmin is > 0 and var fromGame ? fromGame : -1;
        HomeHeader.MajHeaderNom();
    }
}
