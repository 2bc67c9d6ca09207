using static Pellomar.Common.FriendDuelEvents;

namespace Pellomar.Server;

/// <summary>
/// Carries a challenge between two friends or clan mates. Once it is accepted, both games ask <see cref="Duels"/> for the match.
/// </summary>
public sealed class FriendDuels : Feature
{
    private const int secondsToArrive = 5, secondsToAnswer = 30, secondsForBot = 2;

    /// <summary>By challenger.</summary>
    private readonly Dictionary<int, (int Invited, Alarm Patience)> challenges = [];

    private Master Master => Core.Get<Master>();

    protected override void Map(Routes routes)
    {
        Master.On(Challenge, Send);
        Master.OnReply(Seen, wish => Wait(wish.Int("inviteur"), wish.Sender.Id));
        Master.On(Accept, TakeUp);
        Master.OnReply(Decline, wish => Answer(wish.Work, wish.Int("no_joueur_inviteur"), wish.Sender.Id, Declined));
        Master.On(Withdraw, wish =>
        {
            TakeBack(wish.Work, wish.Sender.Id);

            // The friend's answer may have crossed it.
            Core.Get<Duels>().CallOff(wish.Work, wish.Sender.Id, waiting: wish.Int("no_joueur_invite"));
        });
        Master.Left += (player, work) =>
        {
            TakeBack(work, player.Id);
            foreach (var challenger in challenges.Keys.Where(challenger => IsOut(challenger, player.Id)).ToList()) GiveUp(work, challenger);
        };
    }

    /// <summary>The name and the rest come from the player's account, not from the event.</summary>
    private static string Introduce(Player player)
    {
        var clan = Clans.Find(player.Work, player.Clan);
        return FormattableString.Invariant(
            $"{player.Id},{player.KnownAs},{player.Cups},{clan?.Charter.Ground ?? 0},{clan?.Charter.Emblem ?? 0},{clan?.Name}");
    }

    private void Send(MasterEvent wish)
    {
        var work = wish.Work;
        var sender = wish.Sender;
        var id = wish.Int("invite");
        var invited = id == sender.Id ? null : PlayerSummary.Find(work, id);
        TakeBack(work, sender.Id);

        // Of two challenges that cross, the earlier is on its way to this sender, whose game accepts it.
        if (IsOut(id, sender.Id)) return;

        if (wish.Data.GetString("version") != MasterEvents.Version) wish.Reply(OtherVersion, []);
        else if (invited is null || !((sender.Clan > 0 && invited.Clan == sender.Clan) || Friends.Of(work, sender.Id).Contains(id)))
            wish.Reply(Declined, new() { ["no_joueur_invite"] = id });
        else if (invited.IsBot) Hold(sender.Id, id, secondsForBot, later => AcceptForBot(later, sender.Id, invited));
        else if (!Master.IsOnline(id) || !Core.Limits.AllowChallenge(sender.Id, id)) wish.Reply(NoAnswer, []);
        else
        {
            Hold(sender.Id, id, secondsToArrive, later => GiveUp(later, sender.Id));
            Master.Send(work, id, Challenged, new() { ["datas_inviteur"] = Introduce(sender) });
        }
    }

    private void Wait(int challenger, int invited)
    {
        if (IsOut(challenger, invited)) Hold(challenger, invited, secondsToAnswer, later => GiveUp(later, challenger));
    }

    private void AcceptForBot(Work work, int challenger, PlayerSummary bot)
    {
        Core.Get<Duels>().OfferBot(work, challenger, bot.Seated(work).Seat);
        Answer(work, challenger, bot.Id, Accepted);
    }

    /// <summary>
    /// A friend accepts. Their game has already asked for the match, and is told at once when the challenger has given up, or is gone.
    /// </summary>
    private void TakeUp(MasterEvent wish)
    {
        var challenger = wish.Int("no_joueur_inviteur");
        if (IsOut(challenger, wish.Sender.Id)) Answer(wish.Work, challenger, wish.Sender.Id, Accepted);
        else Core.Get<Duels>().CallOff(wish.Work, challenger, waiting: wish.Sender.Id);
    }

    private void Answer(Work work, int challenger, int invited, string answer)
    {
        if (!IsOut(challenger, invited)) return;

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

    private bool IsOut(int challenger, int invited) =>
        challenges.TryGetValue(challenger, out var challenge) && challenge.Invited == invited;

    private void Hold(int challenger, int invited, int seconds, Action<Work> then)
    {
        Forget(challenger);
        challenges[challenger] = (invited, new(Core, seconds, then));
    }

    /// <returns>The player who had been challenged.</returns>
    private int? Forget(int challenger)
    {
        if (!challenges.Remove(challenger, out var challenge)) return null;

        challenge.Patience.Dispose();
        return challenge.Invited;
    }
}
