/*
 * Follows letters, clan invitations and support answers from the player's sheets to what the
 * server remembers. Company.Inbox fills the inbox before the home opens, since it is passed as
 * avant to Entrer. The tests then switch tabs or answer, wait the time that reading takes, and
 * compare counters, sheets and clan membership. Closing at the end shows that no sheet stays
 * behind or blocks the home.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Social;

public sealed class CourrierTests : ParmiLesAutres
{
    [Fact]
    public void The_inbox_marks_only_the_kind_that_it_shows_and_returns_after_a_clans_sheet()
    {
        Entrer(avant: Company.Inbox);
        Ouvrir(GestionFicheJoueur.AfficherMonProfil).Advance(1);
        // Both counters are still at 3 one second after the profile opens; NbNotifsActu falls to 0
        // after the click on the clans tab and its 1.5 seconds.
        Assert.Equal((3, 3), (GestionFicheJoueur.NbNotifsClub, GestionFicheJoueur.NbNotifsActu));

        Stage.Click(Textes.OngletClans, thenWait: 1.5f);
        Assert.Equal(0, GestionFicheJoueur.NbNotifsActu);

        Stage.Click("Top Bananas", thenWait: 1);
        Assert.True(GestionFicheClub.isOpened);
        Fermer();
        // Finding the tab again proves that closing the clan's sheet leads back to the inbox and
        // not to the home.
        Stage.FindVisible(Textes.OngletCourrier);
        Fermer();
        AssertRienNEstOuvert();
    }

    [Theory]
    [InlineData("Accept", true)]
    [InlineData("Decline", false)]
    public void An_invitation_that_is_answered_leaves_the_inbox(string reponse, bool admis)
    {
        Entrer(avant: () =>
        {
            Company.Inbox();
            Company.Connect();
        });
        Ouvrir(GestionFicheJoueur.AfficherMonProfil).Advance(1).Click(Textes.OngletClans, thenWait: 1.5f);

        Stage.Click(reponse, thenWait: 2);

        Assert.Equal(admis, ModelJoueur.no_clan > 0);
        Assert.DoesNotContain("Gaspard invites you to Les Mûres Mûres.", Stage.ReadTexts());
        // Input must be open again after either answer, or the click on the profile tab just below
        // could not work.
        Assert.True(MyClickRaycaster.Ouvert);
        // The profile offers the way to the clan only to a player who has one, so the button tells
        // whether the admission reached the screen.
        Assert.Equal(admis, Stage.Click(Textes.Profil).ReadTexts().Contains(Textes.VoirLeClan));
    }

    [Fact]
    public void An_answer_of_the_support_is_read_only_after_the_time_to_read_it()
    {
        Entrer(avant: Company.Inbox);
        Ouvrir(GestionFicheSettings.AfficherFicheSettings).Click(Textes.SupportARepondu, thenWait: 1);
        Assert.True(HomeNavigation.isHidden && HomeHeader.isHidden);
        // The answer was on screen for about a second. The 3 seconds after closing must not count
        // as reading time.
        Stage.Click("fermer", thenWait: 3);
        Assert.False(EstLue());

        // Opened through the chat this time and left on screen for 2.5 seconds, which is enough:
        // the server marks the letter as read and the unread count drops to 0.
        Ouvrir(HomeCombat_Chat.CallChat).Advance(2.5f);
        Assert.Equal((true, 0), (EstLue(), ModelJoueur.messages_crm_non_lus));

        Fermer().Click("classement");
        Assert.True(GestionFicheClassement.isOpened);
    }

    /// <summary>
    /// Looks at the last letter on the server, not at the client's model. The player must have at
    /// least one, or the index fails.
    /// </summary>
    private bool EstLue() => Serveur.Read(joueur => joueur.Part<Letters>().All[^1].IsRead);
}
