namespace Pellomar.Server;

/// <summary>
/// What bots do in their clans: they give within the limits, ask now and then, earn stars and take up duels. They do not chat.
/// </summary>
public static class ClanBots
{
    private const int hour = 3600;

    // Seconds.
    private const int firstGift = 12, betweenGifts = 150, betweenRequests = 3 * hour;
    private const int duelAlone = 3, duelInCompany = 20;

    private const int minStars = 8, starSpread = 23;

    /// <summary>Whether a bot seems to be connected, as a third of them do at any time.</summary>
    public static bool IsOnline(Member bot, int now) => (bot.Id + now / hour) % 3 == 0;

    /// <summary>
    /// Sets when a bot answers a person who has asked for cards or for a duel. For a duel, people who are connected come first.
    /// </summary>
    public static void ScheduleAnswer(ClanRoom room, ChatItem item)
    {
        if (!room.Clan.HasBots) return;

        var hasCompany = room.Clan.People.Count(person => room.Master.IsOnline(person.Id)) > 1;
        item.BotsTurn = room.Now + (item.Request is not null ? firstGift : hasCompany ? duelInCompany : duelAlone);
    }

    /// <summary>Has the bots do all that was due since the clan was last looked at.</summary>
    public static void BringUpToDate(ClanRoom room)
    {
        if (!room.Clan.HasBots) return;

        foreach (var item in room.Chat)
        {
            while (item.BotsTurn <= room.Now)
            {
                if (item.Request is null) TakeUpDuel(room, item);
                else Give(room, item, item.Request);
            }
        }

        if (room.Clan.NextBotRequest <= room.Now && room.Clan.People.Any()) AskForCards(room);
    }

    /// <summary>When the bots ask for cards again, or have earned more stars; null in a clan without bots.</summary>
    public static int? NextAction(ClanRoom room) => room.Clan.HasBots ? Math.Min(room.Clan.NextBotRequest, room.Now + hour) : null;

    /// <summary>
    /// Sets the stars that the bots have earned so far. Each earns its own number evenly over the weekend, a different one each week.
    /// </summary>
    public static void EarnStars(ClanRoom room)
    {
        var weekend = room.Clan.Weekend;
        foreach (var bot in room.Clan.Members.Where(member => member.IsBot))
        {
            var all = minStars + (long)bot.Id * (weekend.Start / Weekend.Week + 1) % starSpread;
            bot.Stars = (int)(all * weekend.Progress(room.Now));
        }
    }

    private static Member? AnyBot(ClanRoom room, Func<Member, bool> fits) =>
        room.Clan.Members.Where(member => member.IsBot && fits(member)).ToList() is { Count: > 0 } bots
            ? bots[room.Work.Random.Next(bots.Count)]
            : null;

    private static ParamDonClubArene Terms(ClanRoom room, Member bot, CardId card) =>
        ClanNumbers.Gifts(room.Work.Rules, card, room.Work.Rules.ArenaAt(room.SummaryOf(bot.Id).Cups).Number);

    private static void Give(ClanRoom room, ChatItem item, CardRequest request)
    {
        if (request.Missing <= 0 || AnyBot(room, bot => request.GivenBy(bot.Id) == 0) is not { } giver)
        {
            item.BotsTurn = null;
            return;
        }

        item.BotsTurn += room.Work.Random.Next(betweenGifts / 2, betweenGifts);
        Donations.Deliver(room, item, giver, Math.Min(Terms(room, giver, request.Card).don_max, request.Missing));
    }

    private static void TakeUpDuel(ClanRoom room, ChatItem offer)
    {
        offer.BotsTurn = null;
        if (offer.Until <= room.Now || !room.Master.IsOnline(offer.Author) || AnyBot(room, bot => IsOnline(bot, room.Now)) is not { } opponent)
            return;

        room.Work.Core.Get<Duels>().OfferBot(room.Work, offer.Author, room.SummaryOf(opponent.Id).ToSide(room.Work).Seat);
        ClanDuels.TakeUp(room, offer, opponent.Id);
    }

    /// <summary>Has a bot ask for copies of a fighter that somebody in the clan could spare.</summary>
    private static void AskForCards(ClanRoom room)
    {
        var work = room.Work;
        var bot = AnyBot(room, _ => true)!;
        var spare = room.Clan.People.SelectMany(person => work.Players[person.Id].Cards)
            .Where(card => card is { Copies: > 0, Id.IsMushroom: false } && Terms(room, bot, card.Id).recu_max > 0)
            .ToList();
        room.Clan.NextBotRequest = room.Now + work.Random.Next(betweenRequests / 2, betweenRequests);
        if (spare.Count == 0) return;

        var wanted = spare[work.Random.Next(spare.Count)].Id;
        room.Tell(ClanEvents.AskCards, Donations.PostRequest(room, bot.Id, wanted, Terms(room, bot, wanted).recu_max));
    }
}
