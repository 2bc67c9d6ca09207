/*
 * Tests who the master lets in, whom it sends off, and how it bears floods, failures and second
 * devices. Each test has a Lobby of its own, where Enter makes a player who is already connected
 * and Wait moves a fake clock; without Wait no time passes, however many events are sent. What
 * happened is read from the links, the log, the referees that were started and the stored players.
 */
using System.Net;
using Pellomar.Server;

namespace Pellomar.Tests.Server;

public sealed class MasterTests : IDisposable
{
    private readonly Lobby lobby = new();

    private Master Master => lobby.Core.Get<Master>();

    public void Dispose() => lobby.Dispose();

    /// <summary>
    /// The claims are a wrong password, none at all, a number too large for an int with a password
    /// that is not text, and something that is not JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"no_joueur":1,"mdp":"guessed"}""")]
    [InlineData("""{"no_joueur":1}""")]
    [InlineData("""{"no_joueur":99999999999,"mdp":7}""")]
    [InlineData("coucou")]
    public void A_false_identity_is_sent_off_and_the_real_player_stays(string claim)
    {
        var player = lobby.Enter();
        using var thief = new MemoryLink(Master);

        thief.Emit(MasterEvents.Identity, claim);

        Assert.Equal(MasterEvents.Kicked, Assert.Single(Caller.Events(thief)).Name);
        // A valid identity would send the earlier link off, so a false one must be turned down
        // before it has that effect.
        Assert.Equal((false, true), (thief.IsOpen, player.Link.IsOpen));
    }

    [Fact]
    public void A_suspended_player_is_not_let_in()
    {
        var player = lobby.Enter();
        lobby.Core.Transact(work => work.Players[player.Id].IsSuspended = true);

        // The password is right, so only the suspension can be the reason for the refusal. Link is
        // now the new one, and the events read below are its own.
        player.Connect();

        Assert.Equal(MasterEvents.Kicked, Assert.Single(player.Heard()).Name);
        Assert.False(player.Link.IsOpen);
    }

    /// <summary>As a host does it, in the database.</summary>
    [Fact]
    public void A_player_suspended_while_connected_finds_no_match_and_is_sent_off_even_if_idle()
    {
        var (active, idle, other) = (lobby.Enter(), lobby.Enter(), lobby.Enter());
        // Written straight to the table, so nothing in the server announces it. The master has to
        // find out by itself: for the active player when he searches, for the idle one as time
        // passes.
        lobby.Core.Transact(work => work.Db.Execute($"""
            UPDATE players SET record = json_set(record, '$.is_suspended', json('true')) WHERE id IN ({active.Id}, {idle.Id})
            """));

        active.Search();
        Assert.Equal([MasterEvents.Kicked], active.Heard().Select(news => news.Name));
        lobby.Wait(11);

        Assert.Empty(lobby.Referees);
        Assert.Equal((false, false, true), (active.Link.IsOpen, idle.Link.IsOpen, other.Link.IsOpen));
        Assert.Equal([other.Id], Master.Online);
    }

    [Fact]
    public void The_log_tells_who_is_there_and_a_flood_from_elsewhere_hides_nobody()
    {
        var friend = lobby.Enter(from: "192.0.2.1");
        var pest = lobby.Enter(from: "192.0.2.2");
        // Each round sends a false identity of 10,000 characters and lets a real player come back
        // from the same address. The claims alone make a million characters, while the whole log
        // may hold 10,000.
        for (var i = 0; i < 100; i++)
        {
            using var thief = new MemoryLink(Master, IPAddress.Parse("192.0.2.2"));
            thief.Emit(MasterEvents.Identity, new('x', 10_000));
            pest.Connect(pest.Link.Address);
        }

        friend.Link.Dispose();

        Assert.Matches($"^player {friend.Id} has come from 192.0.2.1, 1 here: ", lobby.Log[0]);
        Assert.Contains(lobby.Log, line => line.StartsWith("192.0.2.2: player 0 was not let in", StringComparison.Ordinal));
        // The friend's departure must still be logged as the last line, although the flood came
        // before it.
        Assert.Matches($"^player {friend.Id} has gone, ", lobby.Log[^1]);
        Assert.InRange(lobby.Log.Sum(line => line.Length), 100, 10_000);
    }

    [Fact]
    public void A_stranger_is_not_heard_and_is_not_kept()
    {
        using var stranger = new MemoryLink(Master);
        var player = lobby.Enter();

        // The link has never identified itself, and the event names a real player. No match may
        // start in his name, and his own link must stay open.
        stranger.Emit(MasterEvents.Search, $$"""{"no_joueur":{{player.Id}},"force_ia":1,"version":"{{MasterEvents.Version}}"}""");
        lobby.Wait(11);

        Assert.Empty(lobby.Referees);
        Assert.Equal((false, true), (stranger.IsOpen, player.Link.IsOpen));
    }

    [Fact]
    public void A_player_who_floods_is_cut_off_also_after_reconnecting_and_the_others_are_heard()
    {
        var heard = 0;
        Master.On("noise", _ => heard++);
        var (flooder, other) = (lobby.Enter(), lobby.Enter());
        // Added after both players have entered, so that only later arrivals count.
        Master.Arrived += (_, _) => heard++;

        for (var links = 0; links < 100; links++)
        {
            for (var i = 0; i < 300; i++) flooder.Emit("noise", []);
            Assert.False(flooder.Link.IsOpen);
            flooder.Connect();
        }

        // Of 30,000 events and 100 reconnections at most 60 may get through. That is fewer than
        // one for each link, so a new link must not bring a new allowance.
        Assert.InRange(heard, 20, 60);
        other.Emit("noise", []);
        Assert.True(other.Link.IsOpen);
    }

    [Fact]
    public void Who_makes_the_server_fail_without_end_does_not_fill_its_log()
    {
        var player = lobby.Enter();
        Master.On("broken", _ => throw new NotSupportedException());
        lobby.Core.Routes.Map(Service.Texts, "broken", _ => throw new NotSupportedException());
        var request = new RawRequest(
            Service.Texts.Script, new([("service_demande", "broken")]), new("http://127.0.0.1/"), player.Link.Address);

        // Makes 70 failures, half by event and half by request, of which the log may show only a
        // few. The lower bound makes sure that it is not silent.
        for (var i = 0; i < 35; i++)
        {
            player.Emit("broken", []);
            lobby.Core.Handle(request);
        }

        Assert.InRange(lobby.Log.Count, 2, 25);
    }

    [Fact]
    public void A_player_challenged_without_end_is_neither_cut_off_nor_kept_from_friends()
    {
        var (player, pest, friend) = (lobby.Enter(), lobby.Enter(), lobby.Enter());
        lobby.Core.Transact(work =>
        {
            var clans = lobby.Core.Get<Clans>();
            var clan = clans.CreateClan(work.Players[player.Id], "Fruit Salad", new(1, 1, "", "FR", MinCups: 0, Charter.Open));
            // All three share a clan, so the challenges come from clan mates.
            foreach (var mate in new[] { pest, friend }) clans.Update(work, clan, room => room.Enrol(work.Players[mate.Id]));
        });

        foreach (var challenger in Enumerable.Repeat(pest, 30).Append(friend))
            challenger.Emit(FriendDuelEvents.Challenge, new() { ["version"] = MasterEvents.Version, ["invite"] = player.Id });
        // Of 31 challenges, 30 of them from the pest, only five reach the player.
        Assert.Equal(5, player.Heard().Count(news => news.Name == FriendDuelEvents.Challenged));

        // The player's game refuses by itself whatever comes while it is busy.
        for (var i = 0; i < 300; i++) Refuse(pest);
        // Comes after 300 refusals to the pest and must still be passed on, so refusing challenges
        // does not use up what the player may send.
        Refuse(friend);
        Assert.Equal([FriendDuelEvents.Declined], friend.Heard().Select(news => news.Name));
        Assert.True(player.Link.IsOpen);
        // That leave has an end: after 301 refusals the link is open, after 601 it is closed.
        for (var i = 0; i < 300; i++) Refuse(pest);
        Assert.False(player.Link.IsOpen);

        void Refuse(Caller challenger) => player.Emit(FriendDuelEvents.Decline, new() { ["no_joueur_inviteur"] = challenger.Id });
    }

    [Fact]
    public void A_second_device_sends_the_first_off_and_outlasts_its_leave()
    {
        var player = lobby.Enter();
        var first = player.Link;

        player.Connect();
        // The old link closes only after the new one has arrived, and its late leave must not
        // count as the player's.
        first.Dispose();

        Assert.Equal([(MasterEvents.Kicked, MasterEvents.OtherDevice)], Caller.Events(first));
        Assert.True(Master.IsOnline(player.Id));
    }

    [Fact]
    public void An_event_is_its_senders_and_one_that_fails_changes_and_sends_nothing()
    {
        var other = lobby.Enter();
        var player = lobby.Enter();
        Master.On("gift", gift =>
        {
            gift.Sender.Cups++;
            gift.Reply("thanks", []);
            // Comes last so that a bad count fails after the cups were raised and the reply was
            // made; both must then be undone. A missing count does not fail, as the first gift
            // shows.
            gift.Data.GetInt("count");
        });

        player.Emit("gift", new() { ["no_joueur"] = other.Id });
        player.Emit("gift", new() { ["count"] = "many" });

        Assert.Single(player.Heard());
        // The first gift names the other player but counts for its sender, the second fails: one
        // cup and one reply in all.
        Assert.Equal((1, 0), (player.Read(me => me.Cups), other.Read(him => him.Cups)));
    }
}
