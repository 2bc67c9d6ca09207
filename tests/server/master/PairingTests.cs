/*
 * Puts players into a Lobby and checks whom the server pairs with whom, when, and with which
 * cards. The tests let callers search or duel, move the clock by hand with Wait, and then read the
 * referees the server has ordered: one for each match, in the order of their start, the host first
 * and 0 for a bot. A match is announced to its players only after its referee has reported through
 * Listen. xUnit builds a new instance for each test, so no queue or referee carries over.
 */
using Pellomar.Server;

namespace Pellomar.Tests.Server;

public sealed class PairingTests : IDisposable
{
    private readonly Lobby lobby = new();

    public void Dispose() => lobby.Dispose();

    [Fact]
    public void A_player_alone_meets_a_bot_at_once_and_is_told_where_with_a_ticket()
    {
        var player = lobby.Enter();

        player.Search();
        // The search alone has ordered the match, without any Wait; the port is known only once
        // the referee listens, so GameServer cannot come earlier.
        var referee = Assert.Single(lobby.Referees).Listen();

        var heard = player.Heard();
        Assert.Equal([MasterEvents.SearchReceived, MasterEvents.GameServer], heard.Select(news => news.Name));
        Assert.Equal(
            (ScriptedReferee.Port, referee.Order.Tickets[0]),
            (heard[1].Data.GetInt("game_server_port"), heard[1].Data.GetString("ticket")));
        Assert.Equal([player.Id, 0], referee.Players);
    }

    /// <summary>
    /// The permitted gap is not one number for everybody: from 0 cups 60 is near enough and 61 is
    /// not, while 70 is too much at 90 and 80 is fine at 100.
    /// </summary>
    [Theory]
    [InlineData(0, 60, true)]
    [InlineData(0, 61, false)]
    [InlineData(90, 160, false)]
    [InlineData(100, 180, true)]
    public void People_meet_within_the_spread_of_both_arenas_else_bots_at_once(int cups, int otherCups, bool meet)
    {
        var first = lobby.Enter(cups);
        var second = lobby.Enter(otherCups);

        // Searching twice must leave the player in the queue once: no match against themselves and
        // no second bot.
        first.Search();
        first.Search();
        lobby.Wait(11);
        second.Search();

        // Who has waited longer is the host. No Wait follows the second search, so both bots must
        // have been started by then.
        int[][] expected = meet ? [[first.Id, second.Id]] : [[first.Id, 0], [second.Id, 0]];
        Assert.Equal(expected, lobby.Referees.Select(referee => referee.Players));
    }

    [Fact]
    public void A_friend_at_home_is_waited_for_as_long_as_they_might_come()
    {
        var friend = lobby.Enter();
        var player = lobby.Enter();
        player.Search();
        // The full wait is 12: nothing yet at 11, the bot at 11 + 1.
        lobby.Wait(11);
        Assert.Empty(lobby.Referees);
        lobby.Wait(1);
        Assert.Single(lobby.Referees).Listen().End(3, 0);
        lobby.Wait(61);

        player.Search();
        lobby.Wait(2);
        Assert.Single(lobby.Referees);
        // With the friend in a match of their own nobody is left to wait for, so the player gets a
        // bot after 2 + 1 instead of 12.
        friend.Search(forceBot: true);
        lobby.Wait(1);

        Assert.Equal([[player.Id, 0], [friend.Id, 0], [player.Id, 0]], lobby.Referees.Select(referee => referee.Players));
    }

    [Fact]
    public void Somebody_new_is_preferred_and_who_has_left_is_not_paired()
    {
        // The player at 60 is 10 cups from the known opponent and 55 from the fresh one, yet must
        // get the fresh one. Those two are 65 apart and do not pair off before the player comes.
        var known = lobby.Enter(cups: 50);
        var fresh = lobby.Enter(cups: 115);
        var gone = lobby.Enter(cups: 60);
        var player = lobby.Enter(cups: 60);
        gone.Search();
        gone.Link.Dispose();
        known.Search();
        fresh.Search();

        player.Search(forceBot: false, known.Id);
        lobby.Wait(7);

        Assert.Equal([[fresh.Id, player.Id], [known.Id, 0]], lobby.Referees.Select(referee => referee.Players));
    }

    [Fact]
    public void A_search_during_a_match_leads_back_into_it()
    {
        var player = lobby.Enter();
        player.Search();
        Assert.Equal("attente", player.Verify());
        var referee = lobby.Referees[0].Listen();

        // The new connection has heard nothing yet, so Single sees only the answer to this second
        // search.
        player.Connect().Search();

        var answer = Assert.Single(player.Heard()).Data;
        Assert.Equal((MasterEvents.AlreadyPlaying, referee.Order.Tickets[0]), (answer.GetString("status"), answer.GetString("ticket")));
        var result = player.Ask(Service.Match, "verification");
        Assert.Equal(("rejoindre_partie", "garden.example", referee.Order.Tickets[0]),
            (result.GetString("action"), result.GetStringS(null, "partie_en_cours", "ip_serv"),
                result.GetStringS(null, "partie_en_cours", "ticket")));
        // In the order of the match they would tell the opponent's hand.
        Assert.All(result.GetDictionary("partie_en_cours").GetRecords("joueurs", side => side.GetDictionary("deck_de_combat"))!, deck =>
        {
            var cards = deck.GetRecords("fruits", card => card.GetInt("num"))!;
            Assert.Equal(cards.Order(), cards);
        });
        Assert.Single(lobby.Referees);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(6, 6)]
    [InlineData(10, 8)]
    public void A_bots_cards_are_never_better_than_the_players_and_make_up_half_of_the_lead(int his, int its)
    {
        var player = lobby.Enter(cups: 1300);
        lobby.Core.Transact(work =>
        {
            var me = work.Players[player.Id];
            // ToList takes a copy first, so that Put cannot disturb the enumeration.
            foreach (var card in me.Cards.ToList()) me.Put(card with { Level = his });
        });

        var levels = lobby.BotMatch(player).SetUp.GetDictionary("profil_ia", "deck").GetRecords("fruits", card => card.GetInt("niv"));

        Assert.Equal(its, levels!.Min());
    }

    /// <summary>
    /// The sums fit a bot of eight cards at level 6 that gains half of the player's total lead,
    /// rounded down: without upgrades 56 - 48 = 8 gives 48 + 4 = 52, one upgrade makes it 9 and
    /// still gives 4, two make it 10 and give 53.
    /// </summary>
    [Theory]
    [InlineData(0, 52)]
    [InlineData(1, 52)]
    [InlineData(2, 53)]
    [InlineData(8, 56)]
    public void One_upgrade_does_not_raise_all_of_a_bots_cards(int upgrades, int levels)
    {
        var player = lobby.Enter(cups: 1300);

        var bot = lobby.Core.Transact(work =>
        {
            var me = work.Players[player.Id];
            foreach (var (place, number) in me.Deck.Fighters.Index())
                me.Put(me.Card(CardId.Fighter(number))! with { Level = place < upgrades ? 8 : 7 });
            return Bots.For(me, work, gentle: false);
        });

        Assert.Equal(levels, bot.GetDictionary("deck").GetRecords("fruits", card => card.GetInt("niv"))!.Sum());
    }

    [Fact]
    public void A_duel_needs_both_its_players_and_is_played_at_one_level()
    {
        var inviter = lobby.Enter();
        var invited = lobby.Enter(cups: 3000);
        var intruder = lobby.Enter();

        // The invited player may come first: this call starts nothing until the inviter has made
        // the same one.
        invited.Duel(inviter.Id, invited.Id);
        intruder.Duel(inviter.Id, invited.Id);
        intruder.Duel(intruder.Id, invited.Id);
        Assert.Empty(lobby.Referees);
        inviter.Duel(inviter.Id, invited.Id);
        lobby.Wait(11);

        var referee = Assert.Single(lobby.Referees);
        Assert.Equal([inviter.Id, invited.Id], referee.Players);
        Assert.Equal([9], referee.SetUp.GetRecords("joueur", seat => seat.GetDictionary("deck"))!
            .SelectMany(deck => deck.GetRecords("fruits", card => card.GetInt("niv"))!).Distinct());
        Assert.Equal([MasterEvents.NoGameServer, FriendDuelEvents.NoAnswer], intruder.Heard().Select(news => news.Name));
        // This referee never listens, so the invited player is told of no match, and the
        // intruder's attempts must not reach them either.
        Assert.Empty(invited.Heard());
    }

    [Fact]
    public void A_duel_with_a_bot_that_has_accepted_brings_no_cups_but_a_replay()
    {
        var player = lobby.Enter();
        lobby.Core.Transact(work => lobby.Core.Get<Duels>().OfferBot(work, player.Id, work.Rules.Bots[4]));

        // The list of bots counts from 0 and their numbers from 1, so Bots[4] is the opponent
        // BotIds + 5.
        player.Duel(player.Id, Side.BotIds + 5);
        Assert.Single(lobby.Referees).Listen().End(3, 0);

        var entry = Assert.Single(lobby.Core.Transact(work => Archives.History(work, player.Id))) as JsonMap;
        Assert.Equal(("ami", 0, 0), (entry.GetString("type_de_partie"), player.Read(me => me.Cups), player.Read(me => me.Wins)));
    }
}
