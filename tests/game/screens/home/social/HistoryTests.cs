/*
 * Seeds matches on the test server, then reads what the match history and the match details show
 * about them. The seeding is passed to EnterHome as `before`, so the matches exist by the time the
 * sheets ask for them. Some tests reach the sheets through the "history" button, others open the
 * details directly once ModelHistoriqueParties is filled. Assertions compare the visible texts
 * with the scores and names that were seeded.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;

namespace Pellomar.Tests.Game.Screens.Home.Social;

public sealed class HistoryTests : AmongOthers
{
    [Fact]
    public void The_latest_match_stays_first_and_can_be_shared_once()
    {
        EnterHome(before: () =>
        {
            OtherPlayers.LivelyClan();
            OtherPlayers.Played(ModelJoueur.IDJoueur, null, hostStars: 0, guestStars: 1, ago: 5000);
            // Without an `ago` this match is newer than the 0 - 1 above, so its 3 - 2 has to head
            // the list.
            OtherPlayers.Played(ModelJoueur.IDJoueur, null, hostStars: 3, guestStars: 2);
        }).Click("history", thenWait: 1);
        // Closing and reopening makes the order hold for a second showing of the sheet, not just
        // the first.
        Close().Click("history", thenWait: 1);
        var last = GestionFicheHisto.instance!.parentFiche.AllBelow<ItemHisto>().First();
        Assert.Contains("3 - 2", Stage.ReadTexts(last));

        Stage.Click(last.AllBelow<Button>().Single(button => button.Text == Texts.Share));

        // The confirmation is sought on the whole stage, but the vanished share label only inside
        // this row, because the older match has a row of its own.
        Assert.Contains(Texts.MatchShared, Stage.ReadTexts());
        Assert.DoesNotContain(Texts.Share, Stage.ReadTexts(last));
    }

    [Fact]
    public void A_replay_that_was_not_kept_says_so_and_a_bots_profile_opens()
    {
        EnterHome(before: () => OtherPlayers.Played(ModelJoueur.IDJoueur, null, hostStars: 1, guestStars: 0)).Click("history", thenWait: 1);
        Stage.Click(Texts.Watch);
        Assert.Contains(Texts.MatchNotRecorded, Stage.ReadTexts());

        // The opponent was given as null, so the test cannot know its name beforehand and takes it
        // from the loaded history.
        var bot = ModelHistoriqueParties.historique[0].adversaire!.nom_joueur;
        Stage.Click(bot, thenWait: 5);

        Assert.Equal(bot, GestionFicheJoueur.instance!.Title);
        Stage.FindVisible(Texts.TheirFruit);
    }

    [Fact]
    public void Players_without_a_name_are_told_apart_in_a_match_as_everywhere_else()
    {
        var other = OtherPlayers.Person("");
        EnterHome(player: me => me.Name = "", before: () => OtherPlayers.Played(ModelJoueur.IDJoueur, other.Id, hostStars: 1, guestStars: 0));
        Stage.Click("history", thenWait: 1);

        var texts = Stage.ReadTexts(GestionFicheHisto.instance!.parentFiche).ToHashSet();
        // Superset lets the sheet show further texts; it only insists that the nameless player
        // reads "You" and the nameless opponent "Sprout" plus the id.
        Assert.Superset(new HashSet<string> { "You", $"Sprout {other.Id}" }, texts);
    }

    [Theory]
    [InlineData(false, "Match result")]
    [InlineData(true, "Duel under way")]
    public void A_duel_that_still_runs_has_no_result(bool inProgress, string title)
    {
        EnterHome(before: () => OtherPlayers.Played(ModelJoueur.IDJoueur, OtherPlayers.Person("Léa").Id, 1, 0, isDuel: true));
        // The details are opened inside the callback because historique[0] can be read only after
        // the history has arrived.
        Open(() => MenuViewSprite.GetHistoriqueParties(
            () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[0], inProgress)));

        Stage.FindVisible(title);
        // The stored match is 1 - 0 in both cases; only the flag differs, and with it the score
        // must disappear.
        Assert.Equal(!inProgress, Stage.ReadTexts().Contains("1 - 0"));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 20)]
    public void The_details_of_a_friendly_match_hide_the_levels(bool friendly, int levels)
    {
        EnterHome(before: () => OtherPlayers.Played(ModelJoueur.IDJoueur, OtherPlayers.Person("Léa").Id, 1, 0, isDuel: friendly));
        Open(() => MenuViewSprite.GetHistoriqueParties(
            () => GestionFicheInfosCombat.AfficherFicheInfosCombat(ModelHistoriqueParties.historique[0])));

        Assert.Equal(levels, Stage.ReadTexts(Stage.FindVisible("match")).Count(text => text.StartsWith("Lvl", StringComparison.Ordinal)));
    }
}
