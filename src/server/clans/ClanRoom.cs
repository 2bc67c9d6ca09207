namespace Pellomar.Server;

/// <summary>A clan during one transaction: its members, its chat, and the way to tell those who are connected.</summary>
public sealed class ClanRoom(Work work, Clan clan, List<ChatItem> chat)
{
    private static readonly string[] rankWords = ["member", "elder", "vice-president", "president"];

    /// <summary>The numbers of items that have left the chat, and that the clan has not been told of yet.</summary>
    private readonly JsonList dropped = [];

    public Work Work => work;

    public Clan Clan => clan;

    /// <summary>The newest last.</summary>
    public IReadOnlyList<ChatItem> Chat => chat;

    public int Now => work.Now;

    public ClanNumbers Numbers => ClanNumbers.Of(work.Rules);

    public bool IsFull => clan.Members.Count >= ClanNumbers.MaxMembers(work.Rules);

    public Master Master => work.Core.Get<Master>();

    public static string WordOf(Rank rank) => rankWords[(int)rank];

    public PlayerSummary SummaryOf(int player) => PlayerSummary.Find(work, player)!;

    public ChatItem? Item(int id) => chat.Find(item => item.Id == id);

    /// <summary>Adds to the chat; the caller tells the clan.</summary>
    public ChatItem Post(TypeDeMessage kind, int author, int? other = null)
    {
        var item = new ChatItem { Id = ++clan.LastItem, At = Now, Kind = kind, Author = author, AuthorName = SummaryOf(author).Name };
        if (other is { } second) Involve(item, second);
        chat.Add(item);
        Shorten();
        return item;
    }

    /// <summary>
    /// The newest lines push out the oldest, but not what still waits for an answer. Everybody who connects is sent the whole chat.
    /// </summary>
    public void Shorten()
    {
        var surplus = chat.Where(item => !item.IsOpen).SkipLast(Numbers.ChatLength).ToHashSet();
        DropWhere(surplus.Contains);
    }

    public void Involve(ChatItem item, int other)
    {
        item.Other = other;
        item.OtherName = SummaryOf(other).Name;
    }

    public void DropWhere(Predicate<ChatItem> isOver)
    {
        foreach (var item in chat.FindAll(isOver))
        {
            chat.Remove(item);
            dropped.Add(item.Id);
        }
    }

    public Member Enrol(Player player, Rank rank = Rank.Member)
    {
        var clanState = player.Part<PlayerClanState>();
        clanState.AppliedUntil = 0;
        clanState.HasMissedNews = false;
        clanState.Replies.RemoveAll(reply => reply.Clan == clan.Id);
        player.Clan = clan.Id;
        clan.Members.Add(new() { Id = player.Id, Rank = rank, Since = Now });
        return clan.Members[^1];
    }

    /// <summary>
    /// The member's open requests go too. A president is followed by the highest in rank who has been there the longest, but by somebody
    /// suspended only if there is nobody else.
    /// </summary>
    public void Remove(Member member)
    {
        clan.Members.Remove(member);
        work.Players[member.Id].Clan = 0;
        DropWhere(item => item.Author == member.Id && item.Kind is TypeDeMessage.demande_fruit or TypeDeMessage.demande_duel);
        if (member.Rank == Rank.President && clan.Members.MaxBy(next => (!IsSuspended(next), next.Rank, -next.Since)) is { } heir)
            heir.Rank = Rank.President;

        bool IsSuspended(Member next) => work.Players.Find(next.Id) is { IsSuspended: true };
    }

    /// <summary>
    /// Sends an event to every member who is connected, with the numbers of the items that have left the chat since the last event.
    /// </summary>
    public void Tell(string name, ChatItem? item = null, Member? member = null, JsonMap? more = null)
    {
        var room = new JsonMap(more ?? []);
        if (item is not null) room["chat_ID_unique"] = item.ToJson();
        if (member is not null) room["joueur_unique"] = Describe(member);
        if (dropped.Count > 0) room["suppression_chat_ids"] = new JsonList(dropped);
        dropped.Clear();
        ClanResult news = room;
        Master.Send(work, [.. clan.People.Select(person => person.Id).Where(Master.IsOnline)], name, news.ToJson());
    }

    public void TellOne(int player, string name, ClanResult room) => Master.Send(work, player, name, room.ToJson());

    public void TellDrops()
    {
        if (dropped.Count > 0) Tell(ClanEvents.Show);
    }

    /// <summary>The clan, all its members and its chest.</summary>
    /// <param name="newcomer">The overview is for this player alone, who knows nothing yet: it also holds the chat.</param>
    public JsonMap Overview(Player? newcomer = null)
    {
        var info = DescribeClan(newcomer);
        info["info_club_joueur"] = new JsonList(clan.Members.Select(Describe));
        if (newcomer is not null) info["info_club_chat"] = new JsonList(chat.Select(item => item.ToJson()));
        return new(ClanChest.Describe(this)) { ["info_club"] = info };
    }

    /// <param name="reader">Null when it goes to the whole clan.</param>
    public JsonMap DescribeClan(Player? reader = null) => new()
    {
        ["club_no"] = clan.Id,
        ["club_nom"] = clan.Name,
        ["club_iso_pays"] = clan.Charter.Country,
        ["club_description"] = work.Core.Get<BotPlayers>().Description(clan.Id, clan.Charter, reader),
        ["club_coupes_min"] = clan.Charter.MinCups,
        ["club_coupes_somme"] = clan.Members.Sum(member => SummaryOf(member.Id).Cups),
        ["club_logo"] = clan.Charter.Banner,
        ["club_ouvert"] = clan.Charter.Entry,
    };

    private JsonMap Describe(Member member)
    {
        var who = SummaryOf(member.Id);
        var clanState = member.IsBot ? new() : work.Players[member.Id].Part<PlayerClanState>();
        return new()
        {
            ["no_joueur_club"] = member.Id,
            ["display_pseudo"] = who.Name,
            ["display_coupes"] = who.Cups,
            ["rang"] = WordOf(member.Rank),
            ["fruit_envoye"] = member.CardsGiven,
            ["pot_club_etoile"] = member.Stars,
            ["pot_club"] = clanState.Chests,
            ["demande_fruit_heure_next"] = clanState.NextCardRequest,
            ["membre_du_club_depuis"] = member.Since,
            ["en_ligne"] = member.IsBot ? ClanBots.IsOnline(member, Now) : Master.IsOnline(member.Id),
        };
    }
}
