/*
 * Lets clan members ask for cards and give each other copies. Map registers Ask and Donate through
 * Clans.OnMember, so both run inside Clans.Update, and the clan is stored after they return. Ask
 * puts a request into the chat by PostRequest; Donate checks the giver, takes the copy and leaves
 * the receiver's side to Deliver. The receiver's LastAsked and UnseenGifts belong together: the
 * gifts are copies of that card, and stay listed until TakeUnseen, a GiftSeen event or the next
 * request removes them.
 */
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>
/// Cards asked for and given. A copy leaves one collection and enters the other in one transaction. The news of it is kept until the
/// receiver has seen it.
/// </summary>
public sealed class Donations : Feature
{
    /// <summary>A member's new request takes the place of the old one.</summary>
    public static ChatItem PostRequest(ClanRoom room, int author, CardId card, int copies)
    {
        // Must come before the posting, since the new item would match this condition too.
        room.DropWhere(item => item.Author == author && item.Kind == TypeDeMessage.demande_fruit);
        var item = room.Post(TypeDeMessage.demande_fruit, author);
        item.Request = new(card, copies, []);
        // Clans.Update drops the item once this moment has come.
        item.Until = room.Now + ClanNumbers.RequestLasts(room.Work.Rules);
        return item;
    }

    /// <summary>Hands copies to the author of a request, and tells the clan. Where they come from is the caller's affair.</summary>
    public static void Deliver(ClanRoom room, ChatItem item, Member giver, int copies)
    {
        // The caller must pass an item that carries a request.
        var request = item.Request!;
        var gift = new Donation(giver.Id, room.SummaryOf(giver.Id).Name, copies, room.Now);
        CardRequest.Add(request.Gifts, gift);
        giver.CardsGiven += copies;

        var news = new JsonMap();
        // An author who is not found among the players gets no cards and no news, but the gift
        // still counts towards the request and the clan is still told.
        if (room.Work.Players.Find(item.Author) is { } receiver)
        {
            // Added before Holding reads the card, so the news shows the count with the gift in
            // it.
            receiver.AddCards(request.Card, copies);
            CardRequest.Add(receiver.Part<PlayerClanState>().UnseenGifts, gift);
            news["receveur"] = new JsonMap(Holding(receiver, request.Card))
            {
                ["no_joueur"] = receiver.Id,
                ["id_chat_event"] = item.Id,
                ["no_offreur"] = giver.Id,
                ["nom_offreur"] = gift.Name,
                ["total_cartes"] = request.GivenBy(giver.Id),
            };
        }

        room.Tell(Give, item, giver, news);
    }

    /// <summary>The gifts that came while the player was away or in a match, as a "notif_immediate"; null without any.</summary>
    public static JsonMap? TakeUnseen(Player player)
    {
        // Reading empties the list, so a second call gives null. Call it only when the result is
        // going to be sent.
        var clanState = player.Part<PlayerClanState>();
        if (clanState.UnseenGifts.Count == 0) return null;

        var gifts = new JsonList(clanState.UnseenGifts.Select(gift =>
            new JsonMap { ["nom_display_joueur"] = gift.Name, ["nombre_de_carte_donnees"] = gift.Copies }));
        clanState.UnseenGifts.Clear();
        return new(Holding(player, clanState.LastAsked))
        {
            ["no_joueur"] = player.Id,
            ["no_carte"] = clanState.LastAsked.Number,
            ["dons_immediats"] = gifts,
        };
    }

    protected override void Map(Routes routes)
    {
        Core.Get<Clans>().OnMember(AskCards, Ask);
        Core.Get<Clans>().OnMember(Give, Donate);
        // Goes to Master directly, because it changes only the sender's own state and needs no
        // clan. One event clears all the unseen gifts of the giver it names.
        Core.Get<Master>()
            .On(GiftSeen, message => message.Sender.Part<PlayerClanState>().UnseenGifts.RemoveAll(gift => gift.Giver == message.Int("no_offreur")));
    }

    private static ClanResult Ask(ClanRoom room, Member member, MasterEvent message)
    {
        var player = message.Sender;
        var clanState = player.Part<PlayerClanState>();
        // Any type other than "champi" counts as a fruit.
        var card = new CardId(message.Int("no_carte_demandee"), message.Data.GetString("type_carte_demandee") == "champi");
        var copies = ClanNumbers.Gifts(room.Work.Rules, card, player.Arena).recu_max;
        // All refusals come before the first change, so a refused request costs no waiting time.
        // Mushrooms can be asked for only while the clan's weekend lasts; a limit of 0 copies gets
        // the same refusal.
        if (clanState.NextCardRequest > room.Now) return ClanRefusal.AskedTooSoon;
        if (player.Card(card) is null) return ClanRefusal.CardNotOwned;
        if (copies == 0 || (card.IsMushroom && !room.Clan.Weekend.Holds(room.Now))) return ClanRefusal.NotInThisPeriod;

        // The wait is as long as the request lasts, so the next one may be posted just when this
        // one runs out.
        clanState.NextCardRequest = room.Now + ClanNumbers.RequestLasts(room.Work.Rules);
        clanState.LastAsked = card;
        // Gifts left in the list would be announced as copies of the new card. Only their news is
        // lost, for Deliver has already added the cards.
        clanState.UnseenGifts.Clear();
        var item = PostRequest(room, player.Id, card, copies);
        ClanBots.ScheduleAnswer(room, item);
        room.Tell(AskCards, item, member);
        return ClanResult.Done;
    }

    /// <summary>A VIP gives out of the garden's stock, and keeps their own copies.</summary>
    private static ClanResult Donate(ClanRoom room, Member member, MasterEvent message)
    {
        var giver = message.Sender;
        // Exactly one copy is given per event, which is why Deliver gets a fixed 1 below.
        if (room.Item(message.Int("ID_chat_event")) is not { Request: { } request } item || message.Int("quantite_donnee") != 1)
            return ClanRefusal.BadChatItem;

        // The giver's arena sets these terms, while the number of copies wanted was fixed by the
        // asker's arena.
        var terms = ClanNumbers.Gifts(room.Work.Rules, request.Card, giver.Arena);
        if (item.Author == giver.Id) return ClanRefusal.ToOneself;
        if (request.Missing <= 0) return ClanRefusal.ReceivedEnough;
        // The limit holds per giver and request: with don_max at 2, a third copy is refused. Too
        // few wins get the same answer.
        if (request.GivenBy(giver.Id) >= terms.don_max || giver.Wins < PlayerLimits.WinsToJoinIn) return ClanRefusal.GaveEnough;
        // A VIP may give with no copies left, but must own the card too.
        if (giver.Card(request.Card) is not { } owned || (owned.Copies <= 0 && !giver.IsVip)) return ClanRefusal.TooFewCards;

        if (!giver.IsVip) giver.Put(owned with { Copies = owned.Copies - 1 });
        giver.AddXp(terms.don_xp);
        giver.AddFlowers(terms.don_droplets);
        Deliver(room, item, member, copies: 1);
        // Built after the changes, and Holding looks the card up again because "owned" still has
        // the old count. A giver with 5 copies reads 4 here, a VIP still 5.
        return new JsonMap
        {
            ["donneur"] = new JsonMap(Holding(giver, request.Card))
            {
                ["joueur_niv"] = giver.Level,
                ["joueur_xp"] = giver.Xp,
                ["joueur_droplets"] = giver.Flowers,
            },
        };
    }

    /// <summary>
    /// "data_carte" lists number, level and copies, in the same order as the collection in
    /// CommonBlock. It is null if the player does not own the card.
    /// </summary>
    private static JsonMap Holding(Player player, CardId id) => new()
    {
        ["id_carte"] = id.Number,
        ["type_carte"] = CardRequest.KindOf(id),
        ["data_carte"] = player.Card(id) is { } card ? new JsonList { id.Number, card.Level, card.Copies } : null,
    };
}
