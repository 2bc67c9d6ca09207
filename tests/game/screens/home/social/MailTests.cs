/*
 * Follows messages from the player's inbox and from the support until they count as read or are
 * answered. OtherPlayers.Inbox seeds the letters before the home is entered; the tests then open
 * the profile or the settings, click through, and compare client counters in GestionFicheJoueur
 * and ModelJoueur with what the server has stored.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class MailTests : AmongOthers
{
    [Fact]
    public void The_inbox_marks_only_the_kind_that_it_shows_and_returns_after_a_clans_sheet()
    {
        EnterHome(before: OtherPlayers.Inbox);
        Open(GestionFicheJoueur.ShowMyProfile).Advance(1);
        Assert.Equal((3, 3), (GestionFicheJoueur.NbNotifsClub, GestionFicheJoueur.NbNotifsActu));

        Stage.Click(Texts.ClansTab, thenWait: 1.5f);
        Assert.Equal(0, GestionFicheJoueur.NbNotifsActu);

        Stage.Click("Top Bananas", thenWait: 1);
        Assert.True(GestionFicheClub.isOpened);
        // The first Close leaves the clan's sheet and must uncover the inbox again; the second
        // closes the profile beneath it.
        Close();
        Stage.FindVisible(Texts.InboxTab);
        Close();
        AssertNothingIsOpen();
    }

    [Theory]
    [InlineData("Accept", true)]
    [InlineData("Decline", false)]
    public void An_invitation_that_is_answered_leaves_the_inbox(string reply, bool isAdmitted)
    {
        EnterHome(before: () =>
        {
            OtherPlayers.Inbox();
            OtherPlayers.Connect();
        });
        Open(GestionFicheJoueur.ShowMyProfile).Advance(1).Click(Texts.ClansTab, thenWait: 1.5f);

        Stage.Click(reply, thenWait: 2);

        Assert.Equal(isAdmitted, ModelJoueur.no_clan > 0);
        // The message has to go after either reply, while membership and the button to see the
        // clan follow only from accepting.
        Assert.DoesNotContain("Gaspard invites you to Les Mûres Mûres.", Stage.ReadTexts());
        Assert.True(MyClickRaycaster.IsOpen);
        Assert.Equal(isAdmitted, Stage.Click(Texts.Profile).ReadTexts().Contains(Texts.SeeClan));
    }

    [Fact]
    public void An_answer_of_the_support_is_read_only_after_the_time_to_read_it()
    {
        EnterHome(before: OtherPlayers.Inbox);
        Open(GestionFicheSettings.AfficherFicheSettings).Click(Texts.SupportHasReplied, thenWait: 1);
        Assert.True(HomeNavigation.isHidden && HomeHeader.isHidden);
        Stage.Click("close", thenWait: 3);
        // The answer was open for about a second before it was closed, and the three seconds after
        // closing must not count as reading. The next showing lasts 2.5 seconds, which is enough.
        Assert.False(IsRead());

        Open(HomeCombat_Chat.CallChat).Advance(2.5f);
        Assert.Equal((true, 0), (IsRead(), ModelJoueur.messages_crm_non_lus));

        Close().Click("ranking");
        Assert.True(GestionFicheClassement.isOpened);
    }

    /// <summary>
    /// Looks at the last letter as the server holds it, so a client that merely hides its own mark
    /// does not pass.
    /// </summary>
    private bool IsRead() => Server.Read(player => player.Part<Letters>().All[^1].IsRead);
}
