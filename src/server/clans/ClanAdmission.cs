using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>The ways into a clan: an open door, a request that a leader answers, an invitation, a member's link.</summary>
public sealed class ClanAdmission : Feature
{
    private Clans Clans => Core.Get<Clans>();

    /// <summary>
    /// Keeps the requests to join within their limit, since each costs a leader a click. A new one pushes out the one whose author has the
    /// fewest cups, the oldest of equals; that player may ask again.
    /// </summary>
    public static void BringUpToDate(ClanRoom room)
    {
        var requests = room.Chat.Where(item => item.Kind == TypeDeMessage.demande_a_rejoindre).ToList();
        var surplus = requests.Count - room.Numbers.ApplicationsKept;
        if (surplus <= 0) return;

        var leaving = requests.SkipLast(1).OrderBy(item => room.SummaryOf(item.Author).Cups).Take(surplus).ToHashSet();
        foreach (var request in leaving) LetAskAgain(room, room.Work.Players[request.Author]);
        room.DropWhere(leaving.Contains);
    }

    protected override void Map(Routes routes)
    {
        Clans.On(Join, message => TryEnter(message, message.Int("no_club"), TryJoin, gone: ClanResult.Status(Admission.Full)));
        Clans.On(AcceptInvitation, message => TryEnter(message, message.Int("no_club"), JoinByInvitation, gone: ClanRefusal.ClanNotFound));
        Clans.On(FollowLink, FollowMemberLink);
        Clans.OnMember(Admit, (room, leader, message) => Answer(room, leader, message, LetIn));
        Clans.OnMember(TurnDown, (room, leader, message) => Answer(room, leader, message, Reject));
        Clans.OnMember(Invite, SendInvitation);
        Core.Get<Master>().Arriving += TellMissedNews;
    }

    /// <summary>What keeps a player out, whichever way they come; null when nothing does.</summary>
    private static ClanResult? Obstacle(ClanRoom room, Player player)
    {
        if (player.Clan > 0) return ClanResult.Status(Admission.HasClan);
        if (-player.Clan > room.Now) return ClanResult.Status(Admission.BarredFromClans, -player.Clan - room.Now);
        if (room.Clan.Bans.GetValueOrDefault(player.Id) - room.Now is > 0 and var ban)
            return ClanResult.Status(Admission.BarredFromThisClan, ban);
        if (player.Cups < room.Clan.Charter.MinCups) return ClanResult.Status(Admission.TooFewCups);
        return room.IsFull ? ClanResult.Status(Admission.Full) : (ClanResult?)null;
    }

    private static ClanResult Enter(ClanRoom room, Player player)
    {
        ForgetRequest(room, player);
        room.Enrol(player);
        room.Tell(Join, room.Post(TypeDeMessage.a_rejoint, player.Id), more: room.Overview());
        return new JsonMap
        {
            ["status"] = Admission.Granted,
            ["no_club"] = room.Clan.Id,
            ["info_club"] = new JsonMap { ["club_no"] = room.Clan.Id },
        };
    }

    private static ClanResult TryJoin(ClanRoom room, Player player)
    {
        if (Obstacle(room, player) is { } obstacle) return obstacle;

        // A beginner gets in only by somebody's invitation. The client has no better word for it.
        if (player.Level < ClanNumbers.FirstLevel(room.Work.Rules)) return ClanResult.Status(Admission.TooFewCups);
        return room.Clan.Charter.Entry switch
        {
            Charter.Open => Enter(room, player),
            _ when IsInvited(room, player) => Enter(room, player),
            Charter.OnRequest => Apply(room, player),
            _ => ClanRefusal.PrivateClan,
        };
    }

    /// <summary>
    /// Unless the clan is open to all or has invited the player, a member's link only makes a request: anybody may know the public id in
    /// it, even a player who was expelled.
    /// </summary>
    private ClanResult JoinByLink(ClanRoom room, Player player)
    {
        if (Obstacle(room, player) is { } obstacle) return obstacle;
        if (room.Clan.Charter.Entry == Charter.Open || IsInvited(room, player)) return Enter(room, player);

        // The game has no message for a player who has asked another clan already: the latest request counts.
        var clanState = player.Part<PlayerClanState>();
        if (clanState.AppliedTo != room.Clan.Id)
        {
            Clans.Update(room.Work, clanState.AppliedTo, other => ForgetRequest(other, player));
            clanState.AppliedUntil = 0;
        }

        Apply(room, player);
        return ClanResult.Status(Admission.Granted, clanState.AppliedUntil - room.Now);
    }

    private static void ForgetRequest(ClanRoom room, Player player) =>
        room.DropWhere(item => item.Author == player.Id && item.Kind == TypeDeMessage.demande_a_rejoindre);

    private static ClanResult Apply(ClanRoom room, Player player)
    {
        var clanState = player.Part<PlayerClanState>();
        if (clanState.AppliedUntil <= room.Now || Clans.Find(room.Work, clanState.AppliedTo) is null)
        {
            clanState.AppliedTo = room.Clan.Id;
            clanState.AppliedUntil = room.Now + room.Numbers.Application;
            var item = room.Post(TypeDeMessage.demande_a_rejoindre, player.Id);
            item.Until = clanState.AppliedUntil;
            BringUpToDate(room);
            room.Tell(Join, item);
        }

        return clanState.AppliedTo == room.Clan.Id
            ? ClanResult.Status(Admission.UnderReview, clanState.AppliedUntil - room.Now)
            : ClanRefusal.OtherRequestPending;
    }

    private static ClanResult Answer(ClanRoom room, Member leader, MasterEvent message, Func<ClanRoom, Member, ChatItem, Player, ClanResult> decide)
    {
        if (!leader.Leads) return ClanRefusal.RankTooLow;

        // Another leader was quicker, and the chat says so already. A refusal would start this one's game again.
        return room.Item(message.Int("ID_chat_event")) is { Kind: TypeDeMessage.demande_a_rejoindre } request
            ? decide(room, leader, request, room.Work.Players[request.Author])
            : ClanResult.Done;
    }

    private static ClanResult LetIn(ClanRoom room, Member leader, ChatItem request, Player applicant)
    {
        if (applicant.Clan > 0)
        {
            room.DropWhere(item => item == request);
            return ClanRefusal.AlreadyInClan;
        }

        // The game checks this itself, and knows no word for a last seat that has just gone; the request stays until there is room.
        if (room.IsFull) return ClanResult.Done;

        Close(room, request, TypeDeMessage.a_accepte, leader);
        room.Enrol(applicant);
        applicant.Part<PlayerClanState>().HasMissedNews = !room.Master.IsOnline(applicant.Id);
        room.Tell(Admit, request, more: new(room.Overview()) { ["joueur_accepte"] = applicant.Id });
        return ClanResult.Done;
    }

    private static ClanResult Reject(ClanRoom room, Member leader, ChatItem request, Player applicant)
    {
        LetAskAgain(room, applicant);
        Close(room, request, TypeDeMessage.a_refuse, leader);
        Write(room, leader, applicant, invites: false);
        room.Tell(TurnDown, request);
        room.Master.Send(room.Work, applicant.Id, TurnedDown, new() { ["joueur_refus"] = applicant.Id, ["club_nom"] = room.Clan.Name });
        return ClanResult.Done;
    }

    private static void LetAskAgain(ClanRoom room, Player applicant)
    {
        var clanState = applicant.Part<PlayerClanState>();
        if (clanState.AppliedTo == room.Clan.Id) clanState.AppliedUntil = 0;
    }

    private static void Close(ClanRoom room, ChatItem request, TypeDeMessage outcome, Member leader)
    {
        request.Kind = outcome;
        request.Until = null;
        room.Involve(request, leader.Id);
    }

    private static ClanResult SendInvitation(ClanRoom room, Member host, MasterEvent message)
    {
        if (room.Work.Players.Find(message.Int("no_joueur_invite")) is not { } guest) return ClanResult.Status(Admission.Inactive);
        if (Obstacle(room, guest) is { } obstacle) return obstacle;
        if (guest.IsSuspended || room.Now - guest.LastLogin > room.Numbers.Inactivity) return ClanResult.Status(Admission.Inactive);
        if (guest.Part<PlayerClanState>().AppliedUntil > room.Now) return ClanResult.Status(Admission.HasApplied);
        if (IsInvited(room, guest)) return ClanResult.Status(Admission.AlreadyInvited);

        Write(room, host, guest, invites: true);
        return ClanResult.Status(Admission.Granted);
    }

    private static void Write(ClanRoom room, Member author, Player reader, bool invites)
    {
        var clan = room.Clan;
        var replies = reader.Part<PlayerClanState>().Replies;
        replies.RemoveAll(reply => reply.Clan == clan.Id);
        replies.Add(new(clan.Id, clan.Name, clan.Charter.Ground, clan.Charter.Emblem, room.SummaryOf(author.Id).Name, invites, room.Now));
        replies.RemoveRange(0, Math.Max(replies.Count - room.Numbers.NoticesKept, 0));
    }

    private static bool IsInvited(ClanRoom room, Player player) =>
        Notifications.RepliesTo(player).Any(reply => reply.Invites && reply.Clan == room.Clan.Id);

    private static ClanResult JoinByInvitation(ClanRoom room, Player player) =>
        Obstacle(room, player) ?? (IsInvited(room, player) ? Enter(room, player) : ClanResult.Status(Admission.NotInvited));

    private ClanResult FollowMemberLink(MasterEvent message) =>
        message.Work.Players.FindByPublicId(message.Data.GetString("idj_public_inviteur") ?? "") is { } host
        ? TryEnter(message, host.Clan, JoinByLink, gone: ClanRefusal.ClanClosedDown)
        : ClanRefusal.InviterNotFound;

    private ClanResult TryEnter(MasterEvent message, int clan, Func<ClanRoom, Player, ClanResult> attempt, ClanResult gone)
    {
        var result = gone;
        Clans.Update(message.Work, clan, room => result = attempt(room, message.Sender));
        return result;
    }

    /// <summary>
    /// Tells a player who was admitted or expelled while away. The news can also have been lost with a connection that only seemed to be
    /// alive: the game then names the wrong clan.
    /// </summary>
    private static void TellMissedNews(MasterEvent hello)
    {
        var player = hello.Sender;
        var clanState = player.Part<PlayerClanState>();
        var clan = Clans.Find(hello.Work, player.Clan);
        var believesInOne = hello.Int("no_clan", missing: player.Clan) > 0;
        if (!clanState.HasMissedNews && believesInOne == (clan is not null)) return;

        clanState.HasMissedNews = false;
        ClanResult news = clan is null
            ? new JsonMap { ["joueur_exclu"] = player.Id }
            : new JsonMap { ["joueur_accepte"] = player.Id, ["info_club"] = new ClanRoom(hello.Work, clan, []).DescribeClan() };
        hello.Reply(clan is null ? Expel : Admit, news.ToJson());
    }
}
