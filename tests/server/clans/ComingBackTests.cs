/*
 * Checks what a player finds on connecting again, whether it was the player or the server that had
 * been away. Three tests act in the clan that InAClan sets up; the two about stored clans start a
 * TestServer of their own on DataFolder, so that Restart comes up with the same data. Results are
 * read from the events in Heard, from the answers to requests and from the stored players.
 */
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Server;

/// <summary>A player connects again after an absence, or after the server's.</summary>
public sealed class ComingBackTests : InAClan
{
    private const int seedlings = 1;

    [Fact]
    public void What_the_bots_gave_meanwhile_is_told_once_and_as_a_whole()
    {
        Stranger.Act(Join, ("no_club", seedlings));
        Ask(Stranger, Apple);
        Stranger.Disconnect();
        // The message sent on connecting has to be at index 0 below, so whatever was heard before
        // is dropped.
        Stranger.Heard.Clear();
        WaitFor(3600);

        var first = Stranger.Connect().Heard[0];

        Assert.Equal(Show + Answer, first.Name);
        Assert.Null(Last(Stranger, Give));
        var gifts = first.Data.GetDictionary(Room, "notif_immediate")
            .GetRecords("dons_immediats", gift => gift)!.Sum(gift => gift.GetInt("nombre_de_carte_donnees"));
        // Ten copies from Person and 20 given make 30: the summary accounts for each copy that was
        // added.
        Assert.Equal((20, 30), (gifts, Apples(Stranger)));
    }

    [Fact]
    public void A_challenge_does_not_outlive_the_link_that_it_was_made_on()
    {
        Stranger.Act(Join, ("no_club", seedlings));
        Stranger.Act(OfferDuel);

        // The duel was offered on the link that this one replaces, so neither an acceptance nor
        // the no-answer event may arrive during the wait.
        Stranger.Connect();
        WaitFor(200);

        Assert.Null(Last(Stranger, AcceptDuel) ?? Last(Stranger, FriendDuelEvents.NoAnswer));
    }

    [Fact]
    public void A_clan_its_chat_and_a_gift_outlast_the_server_and_so_does_the_givers_limit()
    {
        using var server = new TestServer(DataFolder.Path);
        var asker = Person("Ada");
        var giver = Person("Gil");
        giver.Act(Join, ("no_club", asker.CreateClan("La Serre")));
        Ask(asker, Apple);
        var request = asker.LastItem();
        for (var i = 0; i < 3; i++) Donate(giver, request);

        server.Restart();
        var room = Last(asker.Connect(), Show + Answer).GetDictionary(Room);
        giver.Connect();

        Assert.Equal(
            ["a_rejoint", "demande_fruit"],
            room.GetDictionary("info_club").GetRecords("info_club_chat", item => item.GetString("type_message"))!);
        Assert.NotNull(room.GetDictionary("notif_immediate"));
        // Four gifts are allowed. Three were made before the restart, so one more passes and the
        // fifth is refused; the copies then stand at 10 + 4 = 14 and 10 - 4 = 6.
        Assert.Equal(["OK", "GaveEnough"], new[] { Outcome(Donate(giver, request)), Outcome(Donate(giver, request)) });
        Assert.Equal((14, 6, "AskedTooSoon"), (Apples(asker), Apples(giver), Outcome(Ask(asker, Apple))));
    }

    [Fact]
    public void A_clan_from_before_the_list_is_found_with_the_cups_of_its_members_and_they_go_on_counting()
    {
        using var server = new TestServer(DataFolder.Path);
        var (ada, gil) = (Person("Ada"), Person("Gil"));
        gil.Act(Join, ("no_club", ada.CreateClan("La Serre")));
        // Puts the database back to version 1 of the clans, with neither list nor trigger, so the
        // restart has to build the list from what is stored.
        server.Core.Transact(work => work.Db.Script(
            "DROP TABLE clan_list; DROP TRIGGER clan_list_cups; UPDATE versions SET version = 1 WHERE name = 'clans'"));
        server.Restart();
        Assert.Equal(Together(), Listed());

        ada.Change(player => player.AddCups(30));
        Assert.Equal(Together(), Listed());
        gil.Connect().Act(Leave);
        Assert.Equal(ada.Read(player => player.Cups), Listed());
        ada.Connect().Act(Leave);
        Assert.Null(Listed());

        int? Together() => ada.Read(player => player.Cups) + gil.Read(player => player.Cups);
        // The cast to int? makes an empty result null instead of 0, and a clan listed twice would
        // throw.
        int? Listed() => gil.Ask(Service.Clans, "recherche_de_club", ("nom_specifique", "serre"))
            .GetRecords("resultats_recherche", clan => (int?)clan.GetInt("coupe_somme"))!.SingleOrDefault();
    }

    [Theory]
    [InlineData(true, true, null)]
    [InlineData(false, false, null)]
    [InlineData(true, false, Admit)]
    [InlineData(false, true, Expel)]
    public void A_game_that_is_wrong_about_its_clan_is_put_right(bool isMember, bool believesSo, string? news)
    {
        var player = isMember ? Member : Stranger;
        player.Heard.Clear();

        player.Connect(believedClan: believesSo ? ClanId : 0);

        // A member whose game believes in no clan hears Admit, a stranger whose game names ClanId
        // hears Expel. Where both agree nothing matches, which gives null.
        Assert.Equal(news, player.Heard.Select(told => told.Name).SingleOrDefault(name => name is Admit or Expel));
    }
}
