namespace Pellomar.Server;

/// <summary>
/// Friendly matches. Who may challenge whom is the clans' and the friends' affair: here a duel begins when both of its players have
/// asked for the same one, so nobody can be drawn into it.
/// </summary>
public sealed class Duels : Feature
{
    /// <summary>By player: the duel that they wait for, or the bot that waits for them.</summary>
    private readonly Dictionary<int, Wait> waits = [];

    /// <summary>A duel is about to be handed to a referee, who may still fail.</summary>
    public event Action<OnlineMatch, Work>? Began;

    /// <summary>Somebody has asked for a duel that will not begin.</summary>
    internal event Action<Terms, Work>? CalledOff;

    private Master Master => Core.Get<Master>();

    private Referees Referees => Core.Get<Referees>();

    /// <summary>A bot has accepted: the duel that this player asks for in the next seconds is against it.</summary>
    /// <param name="bot">The bot, as in the "profil_ia" of a match.</param>
    public void OfferBot(Work work, int player, JsonMap bot) => BeginWait(work, player, terms: null, bot);

    internal bool IsWaiting(int player) => waits.ContainsKey(player);

    /// <summary>If a player waits for a duel with somebody who will not come, they are told so at once.</summary>
    public void CallOff(Work work, int absent, int waiting)
    {
        if (waits.GetValueOrDefault(waiting)?.Terms is { } terms && (terms.Inviter == absent || terms.Invited == absent))
            EndWait(work, waiting, terms);
    }

    protected override void Map(Routes routes)
    {
        Master.On(MasterEvents.Duel, Ask);
        Master.Left += (player, _) => Forget(player.Id);
    }

    private void Ask(MasterEvent message)
    {
        var work = message.Work;
        var id = message.Sender.Id;
        var terms = new Terms(
            message.Int("no_joueur_inviteur"), message.Int("no_joueur_invite"), message.Int("ID_chat_event"));
        var other = terms.Inviter == id ? terms.Invited : terms.Inviter;

        if (message.Data.GetString("version") != MasterEvents.Version)
        {
            message.Reply("duel_version_mismatch", new() { ["id_duel_club"] = terms.ChatItem });
        }
        else if (Referees.MatchOf(id) is not null || other == id || (terms.Inviter != id && terms.Invited != id))
        {
            message.Reply(MasterEvents.NoGameServer, []);
        }
        else if (Referees.MustWait(work, id) || Referees.MustWait(work, other))
        {
            CallOff(work, absent: id, waiting: other);
            EndWait(work, id, terms);
        }
        else if (waits.GetValueOrDefault(id)?.Bot is { } bot)
        {
            Begin(work, Side.Of(message.Sender), Side.OfBot(bot), terms);
        }
        else if (waits.GetValueOrDefault(other)?.Terms == terms && Referees.MatchOf(other) is null)
        {
            Begin(work, Side.Of(work.Players[terms.Inviter]), Side.Of(work.Players[terms.Invited]), terms);
        }
        else BeginWait(work, id, terms, bot: null);
    }

    private void Begin(Work work, Side host, Side guest, Terms terms)
    {
        var match = new OnlineMatch(TypeDePartie.ami, host.Friendly(work.Rules), guest.Friendly(work.Rules)) { ChatItem = terms.ChatItem };
        foreach (var player in match.People.Select(side => side.Player!.Value))
        {
            Forget(player);
            Core.Get<Matchmaker>().Withdraw(player);
        }

        Began?.Invoke(match, work);
        Referees.Start(work, match);
    }

    private void BeginWait(Work work, int player, Terms? terms, JsonMap? bot)
    {
        Forget(player);
        waits[player] = new(terms, bot, new(Core, MatchNumbers.Of(work.Rules).Pairing.SecondsForDuel, later =>
        {
            if (terms is null) Forget(player);
            else EndWait(later, player, terms);
        }));
    }

    // Not told as a failure of the game server, after which the player's game would start again.
    private void EndWait(Work work, int player, Terms terms)
    {
        Forget(player);
        Master.Send(work, player, FriendDuelEvents.NoAnswer, []);
        CalledOff?.Invoke(terms, work);
    }

    private void Forget(int player)
    {
        if (waits.Remove(player, out var wait)) wait.Timeout.Dispose();
    }

    /// <param name="ChatItem">0 between friends.</param>
    internal sealed record Terms(int Inviter, int Invited, int ChatItem);

    private sealed record Wait(Terms? Terms, JsonMap? Bot, Alarm Timeout);
}
