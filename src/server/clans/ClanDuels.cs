using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>A challenge to the whole clan. One chat item follows it: offered, taken up, begun, decided.</summary>
public sealed class ClanDuels : Feature
{
    /// <summary>Tells the authors of challenges that have waited in vain.</summary>
    public static void BringUpToDate(ClanRoom room)
    {
        var stale = room.Chat.Where(item => item.Kind == TypeDeMessage.demande_duel && item.Until <= room.Now);
        foreach (var offer in stale.Where(offer => room.Master.IsOnline(offer.Author)))
            room.Master.Send(room.Work, offer.Author, FriendDuelEvents.NoAnswer, new() { ["id_duel_club"] = offer.Id });
    }

    /// <summary>A challenge ends with the connection that it was made on: the player's game no longer waits for an opponent.</summary>
    public static void Withdraw(ClanRoom room, Player player) =>
        room.DropWhere(item => item.Author == player.Id && item.Kind == TypeDeMessage.demande_duel);

    /// <summary>Marks a challenge as accepted. The players' games then ask for the match by themselves.</summary>
    public static void TakeUp(ClanRoom room, ChatItem offer, int opponent)
    {
        var work = room.Work;
        var sides = new[] { offer.Author, opponent }.Select(player => room.SummaryOf(player).ToSide(work).Friendly(work.Rules).Summary());
        offer.Duel = Json.Write(new JsonMap
        {
            ["type_de_partie"] = $"{TypeDePartie.ami}",
            ["heure"] = room.Now,
            ["joueurs"] = new JsonList(sides),
        });
        offer.Kind = TypeDeMessage.accepte_duel;
        offer.Until = room.Now + room.Numbers.DuelStart;
        offer.BotsTurn = null;
        room.Involve(offer, opponent);
        room.Tell(AcceptDuel, offer);
    }

    public void MatchEnded(OnlineMatch match, Work work) => Follow(match, work, (room, item) =>
    {
        item.Kind = TypeDeMessage.resultat_duel;
        item.Duel = Json.Write(Archives.Entry(work, match.Number!.Value));
        item.Until = room.Now + room.Numbers.SharedReplay;
        Archives.Share(work, item.Author, match.Number.Value, item.Until.Value);
        room.Tell(Show, item);
    });

    protected override void Map(Routes routes)
    {
        var clans = Core.Get<Clans>();
        clans.OnMember(OfferDuel, Offer);
        clans.OnMember(CancelDuel, Cancel);
        clans.OnMember(AcceptDuel, Accept);
        Core.Get<Referees>().Cancelled += (match, work) => Follow(match, work, (room, item) => room.DropWhere(other => other == item));
        Core.Get<Duels>().CalledOff += (terms, work) => Follow(terms.ChatItem, terms.Inviter, terms.Invited, work, (room, item) =>
            // The host cannot leave the clan's page while this item is in the chat.
            room.DropWhere(other => other == item && item.Kind == TypeDeMessage.accepte_duel));
        Core.Get<Duels>().Began += (match, work) => Follow(match, work, (room, item) =>
        {
            item.Kind = TypeDeMessage.commence_duel;
            item.Until = room.Now + room.Numbers.DuelMatch;
            room.Tell(DuelBegan, item);
        });
    }

    private static bool IsOfferOf(ChatItem item, Member member) => item.Kind == TypeDeMessage.demande_duel && item.Author == member.Id;

    private static ClanResult Offer(ClanRoom room, Member member, MasterEvent message)
    {
        if (room.Chat.Any(item => IsOfferOf(item, member))) return ClanResult.Done;

        // The player is back without a match, so nobody waits for the previous duel any more.
        room.DropWhere(item => item.Author == member.Id && item.Kind == TypeDeMessage.accepte_duel);
        var offer = room.Post(TypeDeMessage.demande_duel, member.Id);
        offer.Until = room.Now + room.Numbers.DuelOffer;
        ClanBots.ScheduleAnswer(room, offer);
        room.Tell(OfferDuel, offer);
        return ClanResult.Done;
    }

    /// <summary>A challenge that has gone, or has just been taken up, needs no cancelling.</summary>
    private static ClanResult Cancel(ClanRoom room, Member member, MasterEvent message)
    {
        if (room.Item(message.Int("ID_chat_event")) is not { Kind: TypeDeMessage.demande_duel } offer) return ClanResult.Done;
        if (offer.Author != member.Id) return ClanRefusal.RankTooLow;

        room.DropWhere(item => item == offer);
        room.Tell(CancelDuel);
        return ClanResult.Done;
    }

    private ClanResult Accept(ClanRoom room, Member member, MasterEvent message)
    {
        if (message.Sender.Wins < PlayerLimits.WinsToJoinIn) return ClanRefusal.RankTooLow;

        var offer = room.Item(message.Int("ID_chat_event"));
        if (offer?.Kind is TypeDeMessage.accepte_duel or TypeDeMessage.commence_duel or TypeDeMessage.resultat_duel)
            return ClanRefusal.DuelFull;
        if (offer?.Kind != TypeDeMessage.demande_duel || !room.Master.IsOnline(offer.Author)) return ClanRefusal.ChatItemNotFound;
        if (room.Chat.Any(item => IsOfferOf(item, member))) return ClanRefusal.RequestWaiting;
        if (new[] { offer.Author, member.Id }.Any(player => Core.Get<Referees>().MatchOf(player) is not null))
            return ClanRefusal.DuelFull;

        TakeUp(room, offer, member.Id);
        return new JsonMap { ["chat_ID_unique"] = offer.ToJson() };
    }

    /// <summary>
    /// Changes the chat item of a match. The players have named it themselves, so it counts only when it is the duel of these two.
    /// </summary>
    private void Follow(OnlineMatch match, Work work, Action<ClanRoom, ChatItem> change)
    {
        if (match.Host.Player is { } host) Follow(match.ChatItem, host, match.Guest.Summary().GetInt("no_joueur"), work, change);
    }

    private void Follow(int chatItem, int host, int guest, Work work, Action<ClanRoom, ChatItem> change)
    {
        if (chatItem == 0) return;

        Core.Get<Clans>().Update(work, work.Players.Find(host)?.Clan ?? 0, room =>
        {
            if (room.Item(chatItem) is { Kind: TypeDeMessage.accepte_duel or TypeDeMessage.commence_duel } item
                && item.Author == host && item.Other == guest)
                change(room, item);
        });
    }
}
