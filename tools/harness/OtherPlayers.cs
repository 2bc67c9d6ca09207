using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Harness;

/// <summary>Other people around the device's player, who is logged in. Each call leaves the game as a login would find it.</summary>
public static class OtherPlayers
{
    private static readonly string[] names =
        ["Léonie", "Barnaby", "Capucin", "Wilhelmina la Grande", "Tom", "Suzon", "Oscar", "Nina", "Jules"];

    private static TestServer Server => TestServer.Current;

    private static int Me => PreferencesJoueur.no_joueur;

    /// <summary>Somebody without a clan, who acts through <see cref="TestClient.Act"/>.</summary>
    public static TestClient Person(string name, int arena = 5) =>
        Server.NewClient(SamplePlayer.InArena(arena, name) + (player => player.AddCups(name.Length * 7)));

    /// <summary>Moves the clock on to the next noon of that day.</summary>
    public static void WaitFor(DayOfWeek day)
    {
        var now = Server.Clock.GetUtcNow();
        var noon = new DateTimeOffset(now.Date, TimeSpan.Zero).AddDays(((int)day - (int)now.DayOfWeek + 7) % 7).AddHours(12);
        Server.Clock.SetUtcNow(noon > now ? noon : noon.AddDays(7));
    }

    /// <summary>The game's link to the master opens; a few frames later the clan's model is filled.</summary>
    public static void Connect()
    {
        Server.Refresh();
        MasterSocketIO.Reconnect();
    }

    /// <summary>Puts the player into a clan of ten, of all ranks, whose chat holds every kind of item.</summary>
    /// <param name="weekend">It is Saturday and the chest is being filled; otherwise it is Tuesday.</param>
    /// <param name="chest">One waits to be opened.</param>
    /// <returns>The others, the highest in rank first; the first six are connected.</returns>
    public static TestClient[] LivelyClan(Rank rank = Rank.VicePresident, bool weekend = true, bool chest = false)
    {
        WaitFor(weekend ? DayOfWeek.Saturday : DayOfWeek.Tuesday);
        TestClient[] mates = [.. names.Select((name, place) => Person(name, arena: 3 + place * 5 % 6))];
        var clan = mates[0].CreateClan("Les Pépins Dorés", Charter.OnRequest, minCups: 200, "We give a lot, and never miss a weekend!");
        Rank[] ranks = [rank == Rank.President ? Rank.VicePresident : Rank.President, Rank.VicePresident, Rank.Elder, Rank.Elder];
        UpdateClan(clan, room =>
        {
            foreach (var mate in mates.Skip(1)) room.Enrol(room.Work.Players[mate.Id]);
            foreach (var (place, member) in room.Clan.Members.Index()) member.Rank = ranks.ElementAtOrDefault(place);
            room.Enrol(room.Work.Players[Me], rank);
            foreach (var (place, member) in room.Clan.Members.Index())
            {
                member.Stars = 12 + place * 17 % 31;
                member.CardsGiven = place * 53 % 140;
            }

            if (chest) room.Work.Players[Me].Part<PlayerClanState>().Chests.Add(4);
        });

        Chronicle(clan, mates);
        Talk(clan, mates);
        foreach (var mate in mates[6..]) mate.Disconnect();
        Connect();
        return mates;
    }

    /// <summary>Has the player join the first clan of bots.</summary>
    public static void BotsClan()
    {
        UpdateClan(clan: 1, room => room.Tell(Join, room.Post(TypeDeMessage.a_rejoint, room.Enrol(room.Work.Players[Me]).Id)));
        Connect();
    }

    /// <summary>Friends of all arenas, the first two connected and the first in a clan; a bonus waits.</summary>
    public static TestClient[] Friends(int count = 4)
    {
        TestClient[] friends =
            [.. Enumerable.Range(0, count).Select(place => Person(names[^(place % names.Length + 1)], arena: 3 + place * 3 % 7))];
        foreach (var friend in friends)
            friend.Ask(Service.Friends, FriendsRequest.FollowLink, ("no_joueur_public", Server.Read(me => me.PublicId)));
        foreach (var friend in friends.Take(2)) friend.Connect();
        friends.FirstOrDefault()?.CreateClan("Banana Split");
        Connect();
        return friends;
    }

    /// <summary>
    /// Two invitations, a refusal, and letters to and from the support, one of them unread. A lively clan adds its leaders' messages.
    /// </summary>
    public static void Inbox()
    {
        int[] clans = [Person("Hortense").CreateClan("Tutti Frutti"), Person("Gaspard").CreateClan("Les Mûres Mûres"), Person("Ivy")
            .CreateClan("Top Bananas")];
        Server.Change(me =>
        {
            var now = me.Work.Now;
            foreach (var (place, clan) in clans.Select(id => Clans.Find(me.Work, id)!).Index())
                me.Part<PlayerClanState>().Replies.Add(new(clan.Id, clan.Name, 4 + place * 6, 3 + place * 9,
                    me.Work.Players[clan.Members[0].Id].Name,
                    Invites: place > 0, now - (3 - place) * 5000));

            var letters = me.Part<Letters>();
            letters.Add(
                "A lost pot",
                "Hello! My golden pot vanished while I was opening it. Could you have a look?",
                now - 200_000,
                isFromPlayer: true);
            letters.Add("Your pot", "Found it! Its cards were already in your collection.", now - 190_000, isFromPlayer: false);
            letters.All[^1] = letters.All[^1] with { IsRead = true };
            letters.Add("Thanks", "So they are. Thank you!", now - 100_000, isFromPlayer: true);
            letters.Add("You are welcome", "Have fun in the garden.", now - 3000, isFromPlayer: false);
        });
        ComportementLogin.LogIn();
    }

    /// <summary>
    /// Victories, defeats and draws against people and bots, every fourth a duel. They pay nothing, and their replays are empty.
    /// </summary>
    public static void History(int count = 8)
    {
        var rival = Person("Gustave").Id;
        for (var i = 0; i < count; i++)
            Played(Me, i % 3 == 1 ? null : rival, (3 + i * 3) % 4, i % 3, isDuel: i % 4 == 3, ago: (count - i) * 4000);
    }

    /// <param name="guest">Null for a bot.</param>
    /// <returns>The number of the match.</returns>
    public static int Played(int host, int? guest, int hostStars, int guestStars, bool isDuel = false, int ago = 0) =>
        Server.Core.Transact(work =>
    {
        var player = work.Players[host];
        Side[] sides = [Side.Of(player), guest is { } id ? Side.Of(work.Players[id]) : Side.OfBot(MatchSetup.Bot(player, player.Arena))];
        if (isDuel) sides = [.. sides.Select(side => side.Friendly(work.Rules))];
        sides[0].Stars = hostStars;
        sides[1].Stars = guestStars;
        return Archives.Add(
            work, new(isDuel ? TypeDePartie.ami : TypeDePartie.normal, sides[0], sides[1]) { StartedAt = work.Now - ago }, []);
    });

    private static void UpdateClan(int clan, Action<ClanRoom> act) =>
        Server.Core.Transact(work => Server.Core.Get<Clans>().Update(work, clan, act));

    /// <summary>Who came and who went, and duels at every stage.</summary>
    private static void Chronicle(int clan, TestClient[] mates)
    {
        var stranger = Person("Rodolphe").Id;
        var duel = Played(mates[2].Id, mates[3].Id, hostStars: 2, guestStars: 1, isDuel: true);
        UpdateClan(clan, room =>
        {
            room.Post(TypeDeMessage.a_rejoint, mates[8].Id);
            room.Post(TypeDeMessage.est_parti, stranger);
            room.Post(TypeDeMessage.a_accepte, mates[7].Id, mates[0].Id);
            room.Post(TypeDeMessage.a_refuse, stranger, mates[1].Id);
            room.Post(TypeDeMessage.a_exclu, mates[0].Id, stranger);
            room.Post(TypeDeMessage.a_ete_promu, mates[0].Id, mates[2].Id);
            room.Post(TypeDeMessage.a_ete_retrograde, mates[0].Id, mates[4].Id);
            foreach (var stage in new[] { TypeDeMessage.resultat_duel, TypeDeMessage.commence_duel, TypeDeMessage.accepte_duel })
                room.Post(stage, mates[2].Id, mates[3].Id).Duel = Json.Write(Archives.Entry(room.Work, duel));
            room.Post(TypeDeMessage.simple_texte, Me).Text = "Hello everybody!";
            room.Clan.Notices.Add(new(
                names[0], "Weekend plans", "Let us reach the sixth pot this time. Every star counts!", room.Now - 90_000));
        });
    }

    private static void Talk(int clan, TestClient[] mates)
    {
        mates[3].Say("Welcome! We give cards every day here, so ask for whatever your deck needs. And do not forget the weekend pot <3");
        Server.Clock.Advance(TimeSpan.FromMinutes(25));
        mates[4].Act(ShareReplay, ("no_partie", Played(mates[4].Id, null, hostStars: 3, guestStars: 0)), ("texte_auteur", "Look at this!"));
        Person("Philomène").Act(Join, ("no_club", clan));
        var wanted = Server.Read(me =>
            me.Cards.First(card => card.Copies > 2 && Rules.Default.Card(card.Id)!.Rarity == TypeCarte.COMMON).Id);
        foreach (var mate in mates[1..3]) mate.Change(player => player.AddCards(wanted, 5));
        mates[1].Act(AskCards, ("no_carte_demandee", wanted.Number), ("type_carte_demandee", "fruit"));
        mates[2].Act(Give, ("ID_chat_event", mates[1].LastItem()), ("quantite_donnee", 1));
        Server.Clock.Advance(TimeSpan.FromMinutes(4));
        mates[0].Say("Anyone for a duel?");
        mates[5].Act(OfferDuel);
    }
}
