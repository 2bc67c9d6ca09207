/*
 * Lets somebody else act on the server just before an event of the player gets there, so that the
 * event meets a changed state. BusyLink calls Forestall ahead of each event it sends; a switch on
 * the event's name picks the rival act, which other clients carry out or which alters a clan
 * directly. When nobody fits, the act comes to nothing, and the player's event is sent on all the
 * same.
 */
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Trials;

// What the player has clicked on may have changed before the game's event arrives.
public sealed partial class Neighbours
{
    /// <summary>How often somebody was quicker.</summary>
    public int Forestalled { get; private set; }

    /// <summary>To be called before an event of the player's game reaches the master.</summary>
    public void Forestall(string name, string text)
    {
        if (AreQuiet || random.Next(2) != 0 || Json.TryParse(text) is not JsonMap data) return;

        var item = data.GetInt("ID_chat_event");
        // The switch only chooses; the act waits until action is called. An AcceptDuel, for
        // instance, finds the offer either withdrawn by its author or taken by a clan mate. Names
        // without a case give null and are left alone.
        Action? action = name switch
        {
            Admit or TurnDown => () => AnyMate(Rank.VicePresident)?.Act(random.Next(2) == 0 ? Admit : TurnDown, ("ID_chat_event", item)),
            Promote => () => Person(data.GetInt("no_promotion"))?.Act(Leave),
            Expel => () => Person(data.GetInt("no_exclu"))?.Act(Leave),
            Invite => () => Person(data.GetInt("no_joueur_invite"))?.Act(Join, ("no_club", 1 + random.Next(5))),
            Join or AcceptInvitation => () => Shut(data.GetInt("no_club")),
            Give => random.Next(2) == 0
                ? () => AnyMate()?.Act(Give, ("ID_chat_event", item), ("quantite_donnee", data.GetInt("quantite_donnee")))
                : () => AuthorOf(item)?.Act(Leave),
            AcceptDuel => random.Next(2) == 0
                ? () => AuthorOf(item)?.Act(CancelDuel, ("ID_chat_event", item))
                : () => AnyMate()?.Act(AcceptDuel, ("ID_chat_event", item)),
            CancelDuel => () => AnyMate()?.Act(AcceptDuel, ("ID_chat_event", item)),
            FriendDuelEvents.Accept => () => Person(data.GetInt("no_joueur_inviteur"))?.Act(FriendDuelEvents.Withdraw),
            FriendDuelEvents.Challenge => () => Person(data.GetInt("invite"))?.Disconnect(),
            Leave or Edit or Collect or AskCards or OfferDuel or ShareReplay => ExpelPlayer,
            _ => null,
        };
        if (action is null) return;

        Log.Write($"[neighbours] {Time.UnscaledNow:0.00} are quicker than the player's {name}");
        action();
        Forestalled++;
    }

    /// <summary>
    /// An entry that is gone gives author 0, for whom Person finds nobody.
    /// </summary>
    private TestClient? AuthorOf(int item) => Person(Look(Clan, room => room.Item(item)?.Author ?? 0));

    /// <summary>Closes a clan to all who come without an invitation.</summary>
    private void Shut(int clan) => Look(clan, room => room.Clan.Charter = room.Clan.Charter with { Entry = Charter.ByInvitation });

    /// <summary>One step of rank at a time.</summary>
    private void ExpelPlayer()
    {
        // The variable rank only counts the rounds: one for each rank from president down to
        // member, enough to put even a president out.
        for (var rank = Rank.President; rank >= Rank.Member; rank--) AnyMate(Rank.VicePresident)?.Act(Expel, ("no_exclu", Me));
    }
}
