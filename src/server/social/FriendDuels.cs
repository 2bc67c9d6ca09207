using static Pellomar.Common.FriendDuelEvents;

namespace Pellomar.Server;

/// <summary>
/// Carries a challenge between two friends or clan mates. Once it is accepted, both games ask <see cref="Duels"/> for the match.
/// </summary>
public sealed class FriendDuels : Feature
{
    private const int secondsToArrive = 5, secondsToAnswer = 30, secondsForBot = 2;

    /// <summary>The challenges that wait for an answer, by challenger.</summary>
    private readonly Dictionary<int, (int Invited, Alarm Timeout)> challenges = [];

    private Master Master => Core.Get<Master>();

    protected override void Map(Routes routes)
    {
        Master.On(Challenge, Send);
        Master.OnReply(Seen, message => Wait(message.Int("inviteur"), message.Sender.Id));
        Master.On(Accept, TakeUp);
        Master.OnReply(Decline, message => Answer(message.Work, message.Int("no_joueur_inviteur"), message.Sender.Id, Declined));
        Master.On(Withdraw, message =>
        {
            TakeBack(message.Work, message.Sender.Id);

            // The friend's answer may have crossed it.
            Core.Get<Duels>().CallOff(message.Work, message.Sender.Id, waiting: message.Int("no_joueur_invite"));
        });
        Master.Arrived += EndChallenges;
        Master.Left += EndChallenges;
    }

    /// <summary>The name and the rest come from the player's account, not from the event.</summary>
    private static string Introduce(Player player)
    {
        var clan = Clans.Find(player.Work, player.Clan);
        return FormattableString.Invariant(
            $"{player.Id},{player.DisplayName},{player.Cups},{clan?.Charter.Ground ?? 0},{clan?.Charter.Emblem ?? 0},{clan?.Name}");
    }

    /// <summary>Ends what the player was being asked, or was asking: their game forgets it when it opens a new connection.</summary>
    private void EndChallenges(Player player, Work work)
    {
        TakeBack(work, player.Id);
        foreach (var challenger in challenges.Keys.Where(challenger => HasChallenged(challenger, player.Id)).ToList()) GiveUp(work, challenger);
    }

    private void Send(MasterEvent message)
    {
        var work = message.Work;
        var sender = message.Sender;
        var id = message.Int("invite");
        var invited = id == sender.Id ? null : PlayerSummary.Find(work, id);
        TakeBack(work, sender.Id);

        // Of two challenges that cross, the earlier is on its way to this sender, whose game accepts it.
        if (HasChallenged(id, sender.Id)) return;

        if (message.Data.GetString("version") != MasterEvents.Version) message.Reply(OtherVersion, []);
        else if (invited is null || !((sender.Clan > 0 && invited.Clan == sender.Clan) || Friends.Of(work, sender.Id).Contains(id)))
            message.Reply(Declined, new() { ["no_joueur_invite"] = id });
        else if (invited.IsBot) KeepChallenge(sender.Id, id, secondsForBot, later => AcceptForBot(later, sender.Id, invited));
        else if (!Master.IsOnline(id) || !Core.Limits.AllowChallenge(sender.Id, id)) message.Reply(NoAnswer, []);
        else
        {
            KeepChallenge(sender.Id, id, secondsToArrive, later => GiveUp(later, sender.Id));
            Master.Send(work, id, Challenged, new() { ["datas_inviteur"] = Introduce(sender) });
        }
    }

    private void Wait(int challenger, int invited)
    {
        if (HasChallenged(challenger, invited)) KeepChallenge(challenger, invited, secondsToAnswer, later => GiveUp(later, challenger));
    }

    private void AcceptForBot(Work work, int challenger, PlayerSummary bot)
    {
        Core.Get<Duels>().OfferBot(work, challenger, bot.ToSide(work).Seat);
        Answer(work, challenger, bot.Id, Accepted);
    }

    /// <summary>
    /// A friend accepts. Their game has already asked for the match, and is told at once when the challenger has given up, or is gone.
    /// </summary>
    private void TakeUp(MasterEvent message)
    {
        var challenger = message.Int("no_joueur_inviteur");
        if (HasChallenged(challenger, message.Sender.Id)) Answer(message.Work, challenger, message.Sender.Id, Accepted);
        else Core.Get<Duels>().CallOff(message.Work, challenger, waiting: message.Sender.Id);
    }

    private void Answer(Work work, int challenger, int invited, string answer)
    {
        if (!HasChallenged(challenger, invited)) return;

        Forget(challenger);
        Master.Send(work, challenger, answer, new() { ["no_joueur_invite"] = invited });
    }

    private void GiveUp(Work work, int challenger)
    {
        TakeBack(work, challenger);
        Master.Send(work, challenger, NoAnswer, []);
    }

    private void TakeBack(Work work, int challenger)
    {
        if (Forget(challenger) is { } invited) Master.Send(work, invited, Withdrawn, new() { ["no_joueur"] = challenger });
    }

    private bool HasChallenged(int challenger, int invited) =>
        challenges.TryGetValue(challenger, out var challenge) && challenge.Invited == invited;

    private void KeepChallenge(int challenger, int invited, int seconds, Action<Work> then)
    {
        Forget(challenger);
        challenges[challenger] = (invited, new(Core, seconds, then));
    }

    /// <returns>The player who had been challenged.</returns>
    private int? Forget(int challenger)
    {
        if (!challenges.Remove(challenger, out var challenge)) return null;

        challenge.Timeout.Dispose();
        return challenge.Invited;
    }
}
