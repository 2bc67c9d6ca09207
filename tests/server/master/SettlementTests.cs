/*
 * Follows matches from their end to what the players get: rewards, cups, replays, and the right to
 * search again. A test starts a match through Search or BotMatch, lets its referee report lines in
 * a chosen order, and then asks the server's services as a client would. Verify, the menu and the
 * login are thus the means of checking as well as steps that can change the player's state, so
 * their order matters. Time passes only through Wait.
 */
using Pellomar.Server;

namespace Pellomar.Tests.Server;

public sealed class SettlementTests : IDisposable
{
    private readonly Lobby lobby = new();

    public void Dispose() => lobby.Dispose();

    /// <summary>
    /// Each text is the outcome, then cups, droplets and magic points. Between equals a victory
    /// brings 30 cups and a defeat costs 12; a host 75 cups below the guest wins 35 or loses 10,
    /// while that guest wins 25 or loses 14.
    /// </summary>
    [Theory]
    [InlineData(500, 2, 1, "gagne 30 38 3", "perdu -12 0 0")]
    [InlineData(500, 1, 1, "egalite 0 19 1", "egalite 0 19 1")]
    [InlineData(500, 0, 3, "perdu -12 0 0", "gagne 30 38 3")]
    [InlineData(575, 2, 1, "gagne 35 38 3", "perdu -14 0 0")]
    [InlineData(575, 1, 2, "perdu -10 0 0", "gagne 25 38 3")]
    public void A_result_pays_both_once_even_with_nobody_connected(
        int guestCups, int hostStars, int guestStars, string forHost, string forGuest)
    {
        Caller[] players = [lobby.Enter(cups: 500), lobby.Enter(guestCups)];
        foreach (var player in players) player.Search();
        foreach (var player in players) player.Link.Dispose();

        // The result is sent twice on purpose: the second must neither pay again nor send the
        // referee a second set of rewards.
        var referee = lobby.Referees[0].Listen().Begin().End(hostStars, guestStars).End(hostStars, guestStars).Die();

        var told = Json.Parse(Assert.IsType<RefereeRewards>(Assert.Single(referee.Told)).Json) as JsonMap;
        Assert.Equal([forHost, forGuest], told.GetRecords("recompense", Words));
        Assert.All(players, player => Assert.Equal("service_menu_affiche", player.Verify()));
        // ToList asks for each menu once. Without it every check below would send the request
        // again, when the reward has already been handed out.
        var homes = players.Select(player => player.Ask(Service.Menu, MenuRequest.Home)).ToList();
        Assert.Equal([forHost, forGuest], homes.Select(home => Words(home.GetDictionary("recompense"))));
        // The cups shown already include the reward: a winner at 530 with a reward of 30 had 500
        // before.
        Assert.Equal([500, guestCups], homes.Select(home => home.GetInt(0, "data_joueur", "coupe") - home.GetInt(0, "recompense", "coupe")));
        Assert.Equal([hostStars, guestStars], homes.Select(home => home.GetInt(0, "data_pot", "pot_etoile", "etoile")));
        // Showing the menu has delivered the reward, so the same question that led there before
        // now finds nothing pending.
        Assert.All(players, player => Assert.Equal("OK", player.Verify()));

        static string Words(JsonMap? reward) =>
            $"{reward.GetString("resultat_en_attente")} {reward.GetInt("coupe")} {reward.GetInt("droplets")} {reward.GetInt("magic_point")}";
    }

    [Fact]
    public void A_result_that_finds_the_disk_full_is_stored_once_there_is_room()
    {
        var player = lobby.Enter(cups: 500);
        var referee = lobby.BotMatch(player).Begin();

        // The limit never falls below the present size: the database only stops growing.
        Set($"PRAGMA max_page_count = 1");
        // The archive of 1,048,576 bytes cannot fit without new pages, so storing the result must
        // fail. The referee is gone after this, and the server alone can still bring the result to
        // the database.
        referee.End(3, 0, archive: new byte[1 << 20]).Die();
        lobby.Wait(90);
        Assert.Equal(0, player.Read(me => me.Wins));

        Set($"PRAGMA max_page_count = 1000000");
        // No referee speaks again: the server must repeat the attempt by itself as time passes.
        lobby.Wait(60);
        Assert.Equal(1, player.Read(me => me.Wins));

        void Set(FormattableString limit) => lobby.Core.Transact(work => work.Db.Query(limit, row => row.GetInt32(0)));
    }

    [Theory]
    [InlineData("dies at once", true)]
    [InlineData("never listens", true)]
    [InlineData("dies in the match", false)]
    [InlineData("never ends", false)]
    public void A_referee_that_fails_costs_nothing_and_holds_nobody(string fate, bool searchFails)
    {
        var player = lobby.Enter(cups: 500);
        player.Search();
        // A search fails if the referee is lost before it listens; after Listen and Begin it is
        // the match that fails.
        var referee = searchFails ? lobby.Referees[0] : lobby.Referees[0].Listen().Begin();

        if (fate.StartsWith("dies", StringComparison.Ordinal)) referee.Die();
        else lobby.Wait(searchFails ? 16 : 400);
        // A defeat reported after the server has given the referee up must not count: the cups
        // stay at 500.
        referee.End(0, 3);

        Assert.Equal(searchFails, player.Heard().Any(news => news.Name == MasterEvents.NoGameServer));
        Assert.Equal(("OK", 500, true), (player.Verify(), player.Read(me => me.Cups), referee.IsDismissed));
    }

    [Fact]
    public void Giving_up_frees_the_player_but_is_no_way_out_of_a_defeat_or_into_endless_matches()
    {
        var player = lobby.Enter(cups: 500);
        var unplayed = lobby.BotMatch(player);
        player.Ask(Service.Match, "erreur_partie_client");
        Assert.True(unplayed.IsDismissed);
        // Lets the first withdrawal lapse, so that the two below are counted from the start.
        lobby.Wait(21);

        // The first match left after its beginning still lets the player go on; the second so soon
        // after it makes them wait.
        foreach (var result in new[] { "OK", "attente" })
        {
            lobby.BotMatch(player).Begin();
            player.Ask(Service.Match, "erreur_partie_client");
            Assert.Equal(result, player.Verify());
        }

        player.Search();
        // One match left unplayed and two begun make 3, so the search just made has started none.
        Assert.Equal(3, lobby.Referees.Count);
        // A match that had begun goes on without the player, and its defeat is still charged when
        // the result comes.
        lobby.Referees[1].End(0, 3);
        Assert.Equal("abandon", player.Ask(Service.Menu, MenuRequest.Home).GetStringS(null, "recompense", "resultat_en_attente"));
        Assert.True(player.Read(me => me.Cups) < 500);
    }

    [Fact]
    public void The_login_after_a_lost_line_leads_back_into_the_match_once()
    {
        var player = lobby.Enter();
        // Seat is what entitles the player to be led back: it reports that the host did reach the
        // match.
        lobby.BotMatch(player).Seat().Begin();

        // The first login offers the match again; after the second failure it does not, or a
        // client that cannot join would be sent there for ever.
        foreach (var seated in new[] { true, false })
        {
            player.Ask(Service.Match, "erreur_partie_client");
            Assert.Equal(seated, player.Ask(Service.Login, "").ContainsKey("partie_en_cours"));
        }
    }

    [Fact]
    public void A_player_who_never_reached_the_match_is_not_sent_there_again()
    {
        var player = lobby.Enter();
        lobby.BotMatch(player).Begin();

        player.Ask(Service.Match, "erreur_partie_client");

        Assert.False(player.Ask(Service.Login, "").ContainsKey("partie_en_cours"));
    }

    [Fact]
    public void Searching_and_giving_up_again_and_again_starts_few_referees_and_leaves_none()
    {
        var player = lobby.Enter();
        for (var i = 0; i < 100; i++)
        {
            player.Search(forceBot: true);
            player.Ask(Service.Match, "erreur_partie_client");
        }

        // Two withdrawals exhaust what is allowed, so the other 98 searches order nothing.
        Assert.Equal((2, "attente"), (lobby.Referees.Count, player.Verify()));
        Assert.All(lobby.Referees, referee => Assert.True(referee.IsDismissed));
        lobby.Wait(21);
        Assert.Equal("OK", player.Verify());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_who_must_wait_for_the_next_match_spoils_nobody_elses(bool duel)
    {
        var player = lobby.Enter();
        var other = lobby.Enter();
        for (var i = 0; i < 2; i++)
        {
            player.Search(forceBot: true);
            player.Ask(Service.Match, "erreur_partie_client");
        }

        // Empties what was heard during the preparation, so that the comparison below sees only
        // the answers to the next calls.
        player.Heard();
        foreach (var caller in new[] { other, player })
        {
            if (duel) caller.Duel(other.Id, player.Id);
            else caller.Search();
        }

        string[] told = [duel ? FriendDuelEvents.NoAnswer : MasterEvents.SearchReceived];
        Assert.Equal([told, told], new[] { other, player }.Select(caller => caller.Heard().Select(news => news.Name)));
        lobby.Wait(11);
        // Two referees come from the preparation. The duel adds none, as one of its players may
        // not play yet; the searches add one.
        Assert.Equal(duel ? 2 : 3, lobby.Referees.Count);
    }

    /// <summary>
    /// Of 20 free matches one address gets 14, and of 10 it gets 7; a single free one can still be
    /// had.
    /// </summary>
    [Theory]
    [InlineData(20, 14)]
    [InlineData(10, 7)]
    [InlineData(1, 1)]
    public void The_players_behind_one_address_leave_matches_for_others(int free, int theirs)
    {
        Occupy(free);
        var taken = lobby.Referees.Count;
        var friends = Enumerable.Range(0, free).Select(_ => lobby.Enter()).ToList();
        foreach (var friend in friends) friend.Search(forceBot: true);
        Assert.Equal((theirs, "attente"), (lobby.Referees.Count - taken, friends[^1].Verify()));

        lobby.Enter(from: "192.0.2.1").Search(forceBot: true);
        // Somebody from elsewhere gets one of those left over: 15 and 8 in the first two cases. In
        // the last none is free, so it stays at 1.
        Assert.Equal(Math.Min(theirs + 1, free), lobby.Referees.Count - taken);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_who_finds_all_matches_taken_gets_the_next_that_is_free_unless_sent_home(bool sentHome)
    {
        Occupy(free: 0);
        var taken = lobby.Referees.Count;
        var player = lobby.Enter();
        player.Search();
        lobby.Wait(7);
        Assert.Equal([MasterEvents.SearchReceived], player.Heard().Select(news => news.Name));
        // Verify is more than a look here: it is all that differs between the two runs, and it
        // takes the player out of the queue.
        if (sentHome) Assert.Equal("attente", player.Verify());

        lobby.Referees[0].Die();
        lobby.Wait(7);

        Assert.Equal(sentHome ? [] : [player.Id], lobby.Referees.Skip(taken).Select(referee => referee.Players[0]));
    }

    [Fact]
    public void Three_defeats_in_a_row_bring_a_gentle_and_slow_bot_until_the_next_victory()
    {
        var player = lobby.Enter(cups: 600);

        // The query is lazy but runs match by match: each is ended before the next is set up, so
        // every bot depends on the results before it. The three defeats make the fourth bot
        // gentle, and the victory over it makes the fifth a usual one.
        var bots = new[] { 0, 0, 0, 3, 0 }.Select(stars => lobby.BotMatch(player).End(stars, 1).SetUp)
            .Select(setUp => (setUp.GetBool("niaise"), Slowness(setUp.GetDictionary("profil_ia"))));

        Assert.Equal([(false, 1), (false, 1), (false, 1), (true, 2), (false, 1)], bots);

        static double Slowness(JsonMap? bot)
        {
            var usual = Rules.Default.Bots.Single(known => known.GetInt("no_joueur") == bot.GetInt("no_joueur"));
            // Compares with the same bot in the rules, so 2 means twice its usual longest time;
            // the cast keeps the division from being one of whole numbers.
            return (double)bot.GetInt(0, "vivacite", "temps_max") / usual.GetInt(0, "vivacite", "temps_max");
        }
    }

    [Fact]
    public void The_history_keeps_the_last_replays_for_their_player_and_shared_ones_for_all()
    {
        var player = lobby.Enter();
        var other = lobby.Enter();
        for (byte number = 1; number <= 22; number++)
        {
            // The first byte is the number of the match, which lets the check below tell whose
            // replay came back.
            lobby.BotMatch(player).End(1, 0, archive: [number, 0, 255]).Die();
            if (number == 1) lobby.Core.Transact(work => Archives.Share(work, player.Id, 1, work.Now + 60));
        }

        var history = player.Ask(Service.Menu, MenuRequest.ListMatches).GetDictionary("data_joueur")
            .GetRecords("historique_des_parties", entry => entry.GetInt(0, "adresse_archive", "no_sauvegarde"));
        // Of 22 matches the last 20 remain, 3 to 22.
        Assert.Equal(Enumerable.Range(3, 20), history);
        Assert.False(lobby.Core.Transact(work => Archives.Share(work, other.Id, 22, work.Now + 60)));
        // In turn: their own recent replay, their own that has dropped out, another's that is not
        // shared, and the shared first one, which is kept although the history no longer lists it.
        Assert.Equal([[22, 0, 255], [], [], [1, 0, 255]], new[]
        {
            Replay(player, 22),
            Replay(player, 2),
            Replay(other, 22),
            Replay(other, 1),
        });

        static byte[] Replay(Caller who, int number) =>
            who.Post(Service.Match, "demande_replay", ("id_archive", number), ("serveur_archive", 1)).Body;
    }

    [Fact]
    public void The_rules_of_a_replay_outlive_a_change_of_the_rules()
    {
        var folder = Directory.CreateTempSubdirectory("pellomar");
        var old = Rules.Default.Version("combat");
        // The first server is closed before the second opens the same folder, so what it knows of
        // the old rules can only come from there.
        using (var before = new Lobby(folder.FullName)) before.BotMatch(before.Enter()).End(1, 0);
        var newer = new Rules(new(Rules.Default.Sections)
        {
            ["combat"] = GameData.WithVersion("combat", new(Rules.Default.Section("combat")) { ["toldist"] = 71 }),
        });

        using (var after = new Lobby(folder.FullName, newer))
        {
            var player = after.Enter();
            JsonMap? Sent(int version) =>
                player.Ask(Service.Match, "demande_params", ("version_fruit", 0), ("version_combat", version)).GetDictionary("param");

            Assert.NotEqual(old, newer.Version("combat"));
            // Only the rules of combat are sent, in the version the stored match was played with;
            // a version that no match used yields nothing.
            Assert.Equal((1, old), (Sent(old)!.Count, Sent(old).GetInt(0, "combat", "version")));
            Assert.Null(Sent(old - 1));
        }

        folder.Delete(recursive: true);
    }

    /// <summary>Takes all matches but this many, with players from different addresses.</summary>
    private void Occupy(int free)
    {
        // Each player has an address of their own, since a single one may not take all matches.
        // The number is its last part, so the most matches must stay within 255.
        for (var taken = MatchNumbers.Of(Rules.Default).Pairing.MostMatches; taken > free; taken--)
            lobby.Enter(from: $"198.51.100.{taken}").Search(forceBot: true);
    }
}
