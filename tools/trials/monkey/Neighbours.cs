/*
 * Plays the other people on the server, as a component in the game's world. After each random
 * pause, Live first lets everybody react to the events they have heard and then, unless AreQuiet
 * is set, draws one of the actions. People act through their own TestClient, while clans and their
 * chats are read through Look. AnyMate, Person and AnyItem give null when nobody or nothing fits,
 * and the act is then dropped, so an action may have no effect.
 */
using Pellomar.Game.Models;
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Trials;

/// <summary>The people around the player are busy: they come and go, promote and expel, offer duels and change their minds.</summary>
public sealed partial class Neighbours : Component
{
    /// <summary>Seconds.</summary>
    private const float longestPause = 6;

    private readonly TestServer server;
    private readonly TestClient[] people;
    /// <summary>
    /// Clan falls back on this while the player has no clan, so that there can still be mates to
    /// act and to invite.
    /// </summary>
    private readonly int homeClan;
    private readonly Random random;
    private readonly Action[] actions;

    /// <summary>By person: how many of the events that they have heard are dealt with.</summary>
    private readonly Dictionary<TestClient, int> heeded = [];

    /// <param name="mates">They are in the player's clan.</param>
    /// <param name="others">The player's friends, and strangers.</param>
    public Neighbours(TestServer server, TestClient[] mates, TestClient[] others, Random random)
    {
        this.server = server;
        this.random = random;
        people = [.. mates, .. others];
        homeClan = server.Read(me => me.Clan);
        // Each entry is as likely as the next, so a repeated one weighs more: ComeOrGo has 3
        // chances in 19, InvitePlayer has 1.
        actions =
        [
            Chat, Chat, AskForCards, GiveCards, ComeOrGo, ComeOrGo, ComeOrGo, AnswerAnApplicant, AnswerAnApplicant,
            ChangeARank, ChangeARank, OfferADuel, AnswerADuel, AnswerADuel, Challenge, Challenge, Withdraw, InvitePlayer, SwitchOnOrOff,
        ];
    }

    /// <summary>They begin nothing new: they only answer challenges, and come to their duels.</summary>
    public bool AreQuiet { get; set; }

    public int ActionCount { get; private set; }

    private static int Me => PreferencesJoueur.no_joueur;

    /// <summary>The player's clan; without one, the clan that they had at the start.</summary>
    private int Clan => server.Read(me => me.Clan) is > 0 and var clan ? clan : homeClan;

    protected override void OnStart() => Run(Live());

    private IEnumerator<Wait> Live()
    {
        while (true)
        {
            yield return Wait.ForUnscaled(longestPause * random.NextSingle());
            // Appointments come before the test of AreQuiet, because a challenge left over from
            // busy times must still be answered in quiet ones.
            foreach (var person in people) KeepAppointments(person);
            if (AreQuiet) continue;

            actions[random.Next(actions.Length)]();
            ActionCount++;
        }
    }

    /// <summary>
    /// Find gives null for somebody outside the clan, and null &gt;= least is false, so only
    /// members of sufficient rank remain. An except of 0 leaves out nobody.
    /// </summary>
    private TestClient? AnyMate(Rank least = Rank.Member, int except = 0) =>
        Look(Clan, room => Draw(people.Where(person => person.Id != except && room.Clan.Find(person.Id)?.Rank >= least)));

    private TestClient? Person(int id) => people.FirstOrDefault(person => person.Id == id);

    private T? Draw<T>(IEnumerable<T> all) => all.ToList() is { Count: > 0 } some ? some[random.Next(some.Count)] : default;

    /// <summary>
    /// The function runs inside a transaction and an update of the room, so it may also change the
    /// clan, as Shut and InvitePlayer do. If it is not called, the result is the default.
    /// </summary>
    private T? Look<T>(int clan, Func<ClanRoom, T> at) => server.Core.Transact(work =>
    {
        T? seen = default;
        server.Core.Get<Clans>().Update(work, clan, room => seen = at(room));
        return seen;
    });

    /// <summary>An entry of the chat on which somebody can still act.</summary>
    private ChatItem? AnyItem(TypeDeMessage kind) => Look(Clan, room => Draw(room.Chat.Where(item => item.Kind == kind)));

    private void Chat() => AnyMate()?.Say("Is anybody there?");

    private void AskForCards() => AnyMate()?.Act(AskCards, ("no_carte_demandee", FruitNom.fraise), ("type_carte_demandee", "fruit"));

    private void GiveCards()
    {
        if (AnyItem(TypeDeMessage.demande_fruit) is { } request)
            AnyMate()?.Act(Give, ("ID_chat_event", request.Id), ("quantite_donnee", 1));
    }

    private void ComeOrGo()
    {
        var person = people[random.Next(people.Length)];
        // Those without a clan try the player's 3 times out of 4, and otherwise any of those
        // numbered 1 to 5.
        if (person.Read(player => player.Clan) > 0) person.Act(Leave);
        else person.Act(Join, ("no_club", random.Next(4) == 0 ? 1 + random.Next(5) : Clan));
    }

    private void AnswerAnApplicant()
    {
        if (AnyItem(TypeDeMessage.demande_a_rejoindre) is { } request)
            AnyMate(Rank.VicePresident)?.Act(random.Next(4) == 0 ? TurnDown : Admit, ("ID_chat_event", request.Id));
    }

    /// <summary>Sometimes the player's own, and down to an expulsion.</summary>
    private void ChangeARank()
    {
        var member = random.Next(4) == 0 ? Me : AnyMate()?.Id ?? 0;
        var change = random.Next(5) < 3 ? Promote : Expel;
        // Promote and Expel name their target in different fields, so both are filled in and one
        // call serves for either. The target is excepted, so nobody changes their own rank.
        AnyMate(Rank.Elder, except: member)?.Act(change, ("no_promotion", member), ("no_exclu", member));
    }

    private void OfferADuel() => AnyMate()?.Act(OfferDuel);

    /// <summary>The player's own offer is accepted. The others are for the player: their authors only withdraw them.</summary>
    private void AnswerADuel()
    {
        if (AnyItem(TypeDeMessage.demande_duel) is not { } offer) return;

        if (offer.Author == Me) AnyMate()?.Act(AcceptDuel, ("ID_chat_event", offer.Id));
        else Person(offer.Author)?.Act(CancelDuel, ("ID_chat_event", offer.Id));
    }

    private void Challenge() =>
        people[random.Next(people.Length)].Act(FriendDuelEvents.Challenge, ("invite", Me), ("version", MasterEvents.Version));

    private void Withdraw()
    {
        foreach (var person in people) person.Act(FriendDuelEvents.Withdraw);
    }

    /// <summary>An expulsion is forgiven first.</summary>
    private void InvitePlayer()
    {
        if (server.Read(me => me.Clan) > 0) return;

        Look(homeClan, room => room.Clan.Bans.Remove(Me));
        AnyMate()?.Act(Invite, ("no_joueur_invite", Me));
    }

    private void SwitchOnOrOff()
    {
        var person = people[random.Next(people.Length)];
        if (person.Link is null) person.Connect();
        else person.Disconnect();
    }

    private void KeepAppointments(TestClient person)
    {
        var heard = person.Heard;
        // The mark in heeded is the index of the first event not yet dealt with: with 3 heeded and
        // 5 heard, entries 3 and 4 are handled. Without it, old challenges would be answered again
        // in each round.
        for (var next = heeded.GetValueOrDefault(person); next < heard.Count; next++)
        {
            var (name, data) = heard[next];
            if (name == FriendDuelEvents.Challenged) AnswerChallenge(person);
            else if (name == FriendDuelEvents.Accepted) ComeToTheDuel(person, person.Id, Me, item: 0);
            else if (name == AcceptDuel && data.GetDictionary(Room, "chat_ID_unique") is { } duel)
                ComeToTheDuel(person, duel.GetInt("no_auteur"), duel.GetInt("no_lecteur"), duel.GetInt("ID_chat_event"));
        }

        heeded[person] = heard.Count;
    }

    private void AnswerChallenge(TestClient person)
    {
        person.Act(FriendDuelEvents.Seen, ("inviteur", Me));
        // A draw of 2 has no case: the challenge is seen but stays unanswered.
        switch (random.Next(3))
        {
            case 0:
                person.Act(FriendDuelEvents.Accept, ("no_joueur_inviteur", Me));
                ComeToTheDuel(person, Me, person.Id, item: 0);
                break;
            case 1:
                person.Act(FriendDuelEvents.Decline, ("no_joueur_inviteur", Me));
                break;
        }
    }

    /// <summary>The opponent takes a seat but does not play.</summary>
    private static void ComeToTheDuel(TestClient person, int inviter, int invited, int item)
    {
        // News of a clan duel may reach mates who have no part in it; only the two who are named
        // go.
        if (person.Id != inviter && person.Id != invited) return;

        person.Act(MasterEvents.Duel, ("version", MasterEvents.Version), ("no_joueur_inviteur", inviter), ("no_joueur_invite", invited),
            ("ID_chat_event", item));
    }
}
