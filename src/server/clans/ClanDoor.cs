using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>The ways into a clan: an open door, a request that a leader answers, an invitation, a member's link.</summary>
public sealed class ClanDoor : Feature
{
    private Clans Clans => Core.Get<Clans>();

    /// <summary>
    /// Keeps the requests to join within their limit, since each costs a leader a click. A new one pushes out the one whose author has the
    /// fewest cups, the oldest of equals; that player may ask again.
    /// </summary>
    public static void Tend(ClanRoom room)
    {
        var requests = room.Chat.Where(item => item.Kind == TypeDeMessage.demande_a_rejoindre).ToList();
        var surplus = requests.Count - room.Numbers.ApplicationsKept;
        if (surplus <= 0) return;

        var leaving = requests.SkipLast(1).OrderBy(item => room.Who(item.Author).Cups).Take(surplus).ToHashSet();
        foreach (var request in leaving) LetAskAgain(room, room.Work.Players[request.Author]);
        room.DropWhere(leaving.Contains);
    }

    protected override void Map(Routes routes)
    {
        Clans.On(Join, wish => AtDoor(wish, wish.Int("no_club"), Knock, gone: Verdict.Word(Admission.Full)));
        Clans.On(AcceptInvitation, wish => AtDoor(wish, wish.Int("no_club"), ShowInvitation, gone: ClanRefusal.ClanNotFound));
        Clans.On(FollowLink, ShowLink);
        Clans.OnMember(Admit, (room, leader, wish) => Answer(room, leader, wish, LetIn));
        Clans.OnMember(TurnDown, (room, leader, wish) => Answer(room, leader, wish, SendAway));
        Clans.OnMember(Invite, SendInvitation);
        Core.Get<Master>().Arriving += TellMissedNews;
    }

    /// <summary>What keeps a player out, whichever way they come; null when nothing does.</summary>
    private static Verdict? Obstacle(ClanRoom room, Player player)
    {
        if (player.Clan > 0) return Verdict.Word(Admission.HasClan);
        if (-player.Clan > room.Now) return Verdict.Word(Admission.BarredFromClans, -player.Clan - room.Now);
        if (room.Clan.Bans.GetValueOrDefault(player.Id) - room.Now is > 0 and var ban)
            return Verdict.Word(Admission.BarredFromThisClan, ban);
        if (player.Cups < room.Clan.Charter.MinCups) return Verdict.Word(Admission.TooFewCups);
        return room.IsFull ? Verdict.Word(Admission.Full) : (Verdict?)null;
    }

    private static Verdict Enter(ClanRoom room, Player player)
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

    private static Verdict Knock(ClanRoom room, Player player)
    {
        if (Obstacle(room, player) is { } obstacle) return obstacle;

        // A beginner gets in only by somebody's invitation. The client has no better word for it.
        if (player.Level < ClanNumbers.FirstLevel(room.Work.Rules)) return Verdict.Word(Admission.TooFewCups);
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
    private Verdict ComeByLink(ClanRoom room, Player player)
    {
        if (Obstacle(room, player) is { } obstacle) return obstacle;
        if (room.Clan.Charter.Entry == Charter.Open || IsInvited(room, player)) return Enter(room, player);

        // The game has no message for a player who has asked another clan already: the latest request counts.
        var life = player.Part<ClanLife>();
        if (life.AppliedTo != room.Clan.Id)
        {
            Clans.Visit(room.Work, life.AppliedTo, other => ForgetRequest(other, player));
            life.AppliedUntil = 0;
        }

        Apply(room, player);
        return Verdict.Word(Admission.Granted, life.AppliedUntil - room.Now);
    }

    private static void ForgetRequest(ClanRoom room, Player player) =>
        room.DropWhere(item => item.Author == player.Id && item.Kind == TypeDeMessage.demande_a_rejoindre);

    private static Verdict Apply(ClanRoom room, Player player)
    {
        var life = player.Part<ClanLife>();
        if (life.AppliedUntil <= room.Now || Clans.Find(room.Work, life.AppliedTo) is null)
        {
            life.AppliedTo = room.Clan.Id;
            life.AppliedUntil = room.Now + room.Numbers.Application;
            var item = room.Post(TypeDeMessage.demande_a_rejoindre, player.Id);
            item.Until = life.AppliedUntil;
            Tend(room);
            room.Tell(Join, item);
        }

        return life.AppliedTo == room.Clan.Id
            ? Verdict.Word(Admission.UnderReview, life.AppliedUntil - room.Now)
            : ClanRefusal.OtherRequestPending;
    }

    private static Verdict Answer(ClanRoom room, Member leader, MasterEvent wish, Func<ClanRoom, Member, ChatItem, Player, Verdict> decide)
    {
        if (!leader.Leads) return ClanRefusal.RankTooLow;

        // Another leader was quicker, and the chat says so already. A refusal would start this one's game again.
        return room.Item(wish.Int("ID_chat_event")) is { Kind: TypeDeMessage.demande_a_rejoindre } request
            ? decide(room, leader, request, room.Work.Players[request.Author])
            : Verdict.Done;
    }

    private static Verdict LetIn(ClanRoom room, Member leader, ChatItem request, Player applicant)
    {
        if (applicant.Clan > 0)
        {
            room.DropWhere(item => item == request);
            return ClanRefusal.AlreadyInClan;
        }

        // The game checks this itself, and knows no word for a last seat that has just gone; the request stays until there is room.
        if (room.IsFull) return Verdict.Done;

        Close(room, request, TypeDeMessage.a_accepte, leader);
        room.Enrol(applicant);
        applicant.Part<ClanLife>().HasMissedNews = !room.Master.IsOnline(applicant.Id);
        room.Tell(Admit, request, more: new(room.Overview()) { ["joueur_accepte"] = applicant.Id });
        return Verdict.Done;
    }

    private static Verdict SendAway(ClanRoom room, Member leader, ChatItem request, Player applicant)
    {
        LetAskAgain(room, applicant);
        Close(room, request, TypeDeMessage.a_refuse, leader);
        Write(room, leader, applicant, invites: false);
        room.Tell(TurnDown, request);
        room.Master.Send(room.Work, applicant.Id, TurnedDown, new() { ["joueur_refus"] = applicant.Id, ["club_nom"] = room.Clan.Name });
        return Verdict.Done;
    }

    private static void LetAskAgain(ClanRoom room, Player applicant)
    {
        var life = applicant.Part<ClanLife>();
        if (life.AppliedTo == room.Clan.Id) life.AppliedUntil = 0;
    }

    private static void Close(ClanRoom room, ChatItem request, TypeDeMessage outcome, Member leader)
    {
        request.Kind = outcome;
        request.Until = null;
        room.Involve(request, leader.Id);
    }

    private static Verdict SendInvitation(ClanRoom room, Member host, MasterEvent wish)
    {
        if (room.Work.Players.Find(wish.Int("no_joueur_invite")) is not { } guest) return Verdict.Word(Admission.Inactive);
        if (Obstacle(room, guest) is { } obstacle) return obstacle;
        if (guest.IsSuspended || room.Now - guest.LastLogin > room.Numbers.Inactivity) return Verdict.Word(Admission.Inactive);
        if (guest.Part<ClanLife>().AppliedUntil > room.Now) return Verdict.Word(Admission.HasApplied);
        if (IsInvited(room, guest)) return Verdict.Word(Admission.AlreadyInvited);

        Write(room, host, guest, invites: true);
        return Verdict.Word(Admission.Granted);
    }

    private static void Write(ClanRoom room, Member author, Player reader, bool invites)
    {
        var clan = room.Clan;
        var replies = reader.Part<ClanLife>().Replies;
        replies.RemoveAll(reply => reply.Clan == clan.Id);
        replies.Add(new(clan.Id, clan.Name, clan.Charter.Ground, clan.Charter.Emblem, room.Who(author.Id).Name, invites, room.Now));
        replies.RemoveRange(0, Math.Max(replies.Count - room.Numbers.NoticesKept, 0));
    }

    private static bool IsInvited(ClanRoom room, Player player) =>
        Notifications.RepliesTo(player).Any(reply => reply.Invites && reply.Clan == room.Clan.Id);

    private static Verdict ShowInvitation(ClanRoom room, Player player) =>
        Obstacle(room, player) ?? (IsInvited(room, player) ? Enter(room, player) : Verdict.Word(Admission.NotInvited));

    private Verdict ShowLink(MasterEvent wish) =>
        wish.Work.Players.FindByPublicId(wish.Data.GetString("idj_public_inviteur") ?? "") is { } host
        ? AtDoor(wish, host.Clan, ComeByLink, gone: ClanRefusal.ClanClosedDown)
        : ClanRefusal.InviterNotFound;

    private Verdict AtDoor(MasterEvent wish, int clan, Func<ClanRoom, Player, Verdict> knock, Verdict gone)
    {
        var verdict = gone;
        Clans.Visit(wish.Work, clan, room => verdict = knock(room, wish.Sender));
        return verdict;
    }

    /// <summary>
    /// Tells a player who was admitted or expelled while away. The news can also have been lost with a connection that only seemed to be
    /// alive: the game then names the wrong clan.
    /// </summary>
    private static void TellMissedNews(MasterEvent hello)
    {
        var player = hello.Sender;
        var life = player.Part<ClanLife>();
        var clan = Clans.Find(hello.Work, player.Clan);
        var believesInOne = hello.Int("no_clan", missing: player.Clan) > 0;
        if (!life.HasMissedNews && believesInOne == (clan is not null)) return;

        life.HasMissedNews = false;
        Verdict news = clan is null
            ? new JsonMap { ["joueur_exclu"] = player.Id }
            : new JsonMap { ["joueur_accepte"] = player.Id, ["info_club"] = new ClanRoom(hello.Work, clan, []).Heading() };
        hello.Reply(clan is null ? Expel : Admit, news.ToJson());
    }
}
