/*
 * Opens other players' profiles from a clan, from the friends list and from the rankings, and
 * tries the actions offered there. Clan tests start with Watch, which fills `clan`, opens the
 * clan's sheet and clicks one member; the test then acts on the profile that appears. Friend tests
 * use the clients returned by OtherPlayers.Friends, so that a friend can also act from the other
 * side. Many tests end by closing sheet after sheet, which checks the order in which they come
 * back.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class ProfileTests : AmongOthers
{
    /// <summary>
    /// Positions in the array that LivelyClan returns, not values of Rank.
    /// </summary>
    private const int president = 0, vicePresident = 1, elder = 2, member = 4;

    /// <summary>
    /// Empty until Watch has run, so clan[them] may be read only after that.
    /// </summary>
    private TestClient[] clan = [];

    [Theory]
    [InlineData(Rank.VicePresident, president, "Friendly duel")]
    [InlineData(Rank.Elder, elder, "Friendly duel")]
    [InlineData(Rank.VicePresident, elder, "Promote, Demote, Friendly duel")]
    [InlineData(Rank.Elder, member, "Promote, Remove, Friendly duel")]
    public void What_can_be_done_to_a_clan_mate_depends_on_both_ranks(Rank me, int them, string buttons)
    {
        Watch(me, them);

        string[] all = [Texts.Promote, Texts.Demote, Texts.Expel, Texts.InviteToClan, Texts.FriendlyDuel];
        // Keeps the five known labels in the order in which they are shown, so a missing,
        // additional or moved button changes the string. A vice-president looking at an elder
        // gives "Promote, Demote, Friendly duel".
        Assert.Equal(buttons, string.Join(", ", Stage.ReadTexts(GestionFicheJoueur.instance!.parentFiche).Where(all.Contains)));
    }

    [Theory]
    [InlineData(vicePresident, "Promote", true, RangDeClub.President)]
    [InlineData(member, "Promote", true, RangDeClub.Elder)]
    [InlineData(elder, "Demote", false, RangDeClub.Member)]
    [InlineData(member, "Remove", true, null)]
    public void A_change_of_rank_closes_every_sheet(int them, string button, bool question, RangDeClub? afterwards)
    {
        Watch(Rank.President, them).Click(button, thenWait: 1);
        Assert.Equal(question, GestionFicheDialogue.isOpened);
        // The question's confirming button bears the same label as the button that raised it,
        // hence the second click on the same text. A demotion asks nothing and is done by the
        // first click.
        if (question) Stage.Click(button, thenWait: 1);

        // A removed member is no longer found, so the lookup gives null, which is what the
        // "Remove" case expects.
        Assert.Equal(afterwards, ModelInfoClub.GetJoueurByID(clan[them].Id)?.rang);
        Assert.False(GestionFicheJoueur.isOpened || GestionFicheClub.isOpened);
        AssertNothingIsOpen();
        // Watch had chosen the search tab, so this text shows that the page under the sheets is
        // back in view.
        Stage.FindVisible(Texts.AdvancedSearch);
    }

    [Fact]
    public void A_removal_that_is_refused_keeps_the_profile()
    {
        Watch(Rank.President, member).Click(Texts.Expel, thenWait: 1);
        // Starts a duel request while the question is open; the removal confirmed next is then
        // expected to be turned down.
        ActionsClub.DemandeDuel(null);
        // Climbs two parents from the label to its button and calls the handler directly, without
        // a pointer click. A change in how the label is nested breaks this line.
        Stage.FindVisible(Texts.ExpelYes).Parent!.Parent!.Get<BoutonSprite>()!.OnClick!();
        Stage.Advance(0.8f);

        Assert.Contains(Texts.ActionImpossible, Stage.ReadTexts());
        Assert.True(GestionFicheJoueur.isOpened);
        Close();
        Assert.True(GestionFicheClub.isOpened);
    }

    [Fact]
    public void A_friend_is_challenged_from_the_profile_and_the_list_returns_without_a_request()
    {
        TestClient[] friends = [];
        EnterHome(before: () => friends = OtherPlayers.Friends());
        Open(GestionFicheAmis.AfficherFichePotos);
        // Counted once the list has loaded, so that the equality below covers the profile, the
        // challenge, its cancelling and the return to the list.
        var requests = Server.Network.Count(Service.Friends);

        Stage.Click("Jules", thenWait: 1).Click(Texts.FriendlyDuel, thenWait: 1);
        Assert.Equal(friends[0].Id, ActionsAmis.DemandeDuelEnCours?.no_joueur);
        Stage.Click(Texts.Cancel);
        Assert.Null(ActionsAmis.DemandeDuelEnCours);

        Close();
        Assert.True(GestionFicheAmis.isOpened);
        Assert.Equal(requests, Server.Network.Count(Service.Friends));
        Close();
        AssertNothingIsOpen();
    }

    [Fact]
    public void A_friends_challenge_is_answered_on_the_top_banner_over_an_open_sheet()
    {
        TestClient[] friends = [];
        EnterHome(before: () => friends = OtherPlayers.Friends()).Click("ranking", thenWait: 1);

        // The friend's own client sends the challenge, so it reaches the player through the server
        // like a real one.
        friends[0].Act(FriendDuelEvents.Challenge, ("invite", ModelJoueur.IDJoueur), ("version", MasterEvents.Version));
        Stage.Advance(1).FindVisible("Jules challenges you!");
        Stage.Click(Texts.Decline, thenWait: 1);

        Assert.Null(ActionsAmis.InvitationDuelEnCours);
        Assert.DoesNotContain("Jules challenges you!", Stage.ReadTexts());
        Assert.True(GestionFicheClassement.isOpened);
    }

    [Fact]
    public void A_tag_in_a_challengers_name_is_shown_and_not_obeyed()
    {
        EnterHome();

        // Hands the event straight to the client, with the tag inside the name field of the
        // comma-separated data.
        ActionsAmis.ReceptionEventSocket(FriendDuelEvents.Challenged, new() { ["datas_inviteur"] = "9,<size=900>Max,420,2,3,Us" });

        // The angle brackets are expected as the similar characters ‹ and ›, which keeps the tag
        // readable without its being taken for markup.
        Stage.Advance(1).FindVisible("‹size=900›Max challenges you!");
    }

    [Fact]
    public void A_bot_without_a_clan_is_invited_once()
    {
        EnterHome(before: () => OtherPlayers.LivelyClan());
        Open(() => ActionsMenu.GetClassement(0, null));
        // A bot that already has a clan would not do here, so the first one with no_club 0 is
        // taken from the loaded ranking.
        var bot = ModelClassement.ClassementJoueurMondial.Elements.First(player => player is { ia: true, no_club: 0 });
        Open(() => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = bot.no_joueur, JoueurIA = true }, resultat: null));

        // The same button is clicked twice: the first reply confirms the invitation, the second
        // says that it was already sent.
        foreach (var reply in (string[])[Texts.InvitationSent, Texts.AlreadyInvited])
            Stage.Click(Texts.InviteToClan, thenWait: 1).FindVisible(reply);
    }

    [Fact]
    public void The_gems_for_friends_reach_the_header()
    {
        EnterHome(before: () => OtherPlayers.Friends(1));
        Open(GestionFicheAmis.AfficherFichePotos);
        // Added up before the click, because collecting changes both the gems and the bonus that
        // can be collected next.
        var expected = ModelJoueur.gem + ModelAmis.bonus_ami_recoltable!.gems;

        Stage.Click(Stage.FindVisible("referral").AllBelow<Button>().Single(), thenWait: 4);

        Assert.Contains(TextPresets.Number(expected), Stage.ReadTexts(MenuViewSprite.Header.Owner));
        Assert.True(HomeHeader.CanMajGems);
        // One friend was seeded, so progress towards the following bonus starts at 1 out of the
        // number it requires.
        Assert.Contains($"1/{ModelAmis.next_bonus_ami_recoltable!.amis_requis}", Stage.ReadTexts());
    }

    /// <summary>
    /// Enters the home with the given rank, opens the clan's sheet and clicks the member at
    /// position `them`, leaving that profile open.
    /// </summary>
    private Stage Watch(Rank me, int them)
    {
        EnterHome(AbsPageHomeSprite.Clan, before: () => clan = OtherPlayers.LivelyClan(me)).Click(Texts.SearchTab);
        Open(() => GestionFicheClub.OpenWithDetails(ModelInfoClub.ToResultatRechercheClub()));
        var list = GestionFicheClub.instance!.parentFiche.AllBelow<RecyclingList<Item_Joueur>>().Single();
        // The list recycles its rows, so a member further down may have none yet. Scrolling there
        // and stepping once binds a row to the member before it is searched for.
        list.GoToItem(ModelInfoClub.ToResultatRechercheClub().joueurs!.FindIndex(player => player.no_joueur == clan[them].Id));
        Stage.Step();
        return Stage.Click(list.AllBelow<Item_Joueur>().First(row => row.Member?.no_joueur == clan[them].Id), thenWait: 1);
    }
}
