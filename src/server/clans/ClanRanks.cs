using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>
/// Running a clan, and leaving it. A member acts only on those of a lower rank; for one who has just left, nothing remains to be done.
/// </summary>
public sealed class ClanRanks : Feature
{
    /// <summary>
    /// Seconds in which a second leader's click is taken for the same wish as the first one's. A click does not say to which rank: taken as
    /// one more step, it could cost a president the office, or an elder the clan.
    /// </summary>
    private const int sameStep = 10;

    protected override void Map(Routes routes)
    {
        var clans = Core.Get<Clans>();
        clans.OnMember(Leave, Quit);
        clans.OnMember(Edit, ChangeCharter);
        clans.OnMember(Promote, Raise);
        clans.OnMember(Expel, DemoteOrExpel);
    }

    private static ClanResult Quit(ClanRoom room, Member member, MasterEvent message)
    {
        room.Remove(member);
        room.Tell(Leave, room.Post(TypeDeMessage.est_parti, member.Id), more: room.Overview());
        return ClanResult.Done;
    }

    private static ClanResult ChangeCharter(ClanRoom room, Member leader, MasterEvent message)
    {
        if (!leader.Leads) return ClanRefusal.RankTooLow;

        var data = message.Data;
        if (message.Ints("club_logo") is not [var ground, var emblem]) return ClanRefusal.BadEvent;

        var wanted = new Charter(ground, emblem, data.GetString("club_description") ?? "", data.GetString("club_pays") ?? "",
            message.Int("club_coupes_min"), data.GetString("club_ouvert") ?? "");
        if (wanted.Checked(room.Work.Rules, room.Clan.Charter.Country) is not { } charter) return ClanRefusal.BadEvent;

        room.Clan.Charter = charter;
        room.Tell(Edit, more: new() { ["info_club"] = room.DescribeClan() });
        return ClanResult.Done;
    }

    /// <summary>There is only one president: whoever makes another steps down.</summary>
    private static ClanResult Raise(ClanRoom room, Member actor, MasterEvent message)
    {
        if (room.Clan.Find(message.Int("no_promotion")) is not { } member) return ClanResult.Done;
        if (actor.Rank == Rank.Member) return ClanRefusal.RankTooLow;
        if (member.Rank >= actor.Rank) return ClanRefusal.RankTooHigh;
        if (AnotherWasQuicker(room, TypeDeMessage.a_ete_promu, actor, member)) return ClanResult.Done;

        member.Rank++;
        if (member.Rank == Rank.President) actor.Rank = Rank.VicePresident;
        room.Tell(Promote, room.Post(TypeDeMessage.a_ete_promu, actor.Id, member.Id), more: room.Overview());
        return ClanResult.Done;
    }

    /// <summary>A member with a rank loses one step of it; a plain one is expelled.</summary>
    private static ClanResult DemoteOrExpel(ClanRoom room, Member actor, MasterEvent message)
    {
        if (room.Clan.Find(message.Int("no_exclu")) is not { } member) return ClanResult.Done;
        if (member.Rank >= actor.Rank || member.IsBot) return ClanRefusal.RankTooLow;
        if (AnotherWasQuicker(room, TypeDeMessage.a_ete_retrograde, actor, member)) return ClanResult.Done;

        if (member.Rank > Rank.Member)
        {
            member.Rank--;
            room.Tell(Expel, room.Post(TypeDeMessage.a_ete_retrograde, actor.Id, member.Id), member);
            return ClanResult.Done;
        }

        var bans = room.Clan.Bans;
        foreach (var served in bans.Where(ban => ban.Value <= room.Now).ToList()) bans.Remove(served.Key);
        bans[member.Id] = room.Now + room.Numbers.Ban;
        room.Remove(member);
        room.Work.Players[member.Id].Part<PlayerClanState>().HasMissedNews = !room.Master.IsOnline(member.Id);
        room.Tell(Expel, room.Post(TypeDeMessage.a_exclu, actor.Id, member.Id), more: room.Overview());
        room.TellOne(member.Id, Expel, new JsonMap { ["joueur_exclu"] = member.Id });
        return ClanResult.Done;
    }

    private static bool AnotherWasQuicker(ClanRoom room, TypeDeMessage step, Member actor, Member member) => room.Chat.Any(item =>
        item.Kind == step && item.Other == member.Id && item.Author != actor.Id && item.At > room.Now - sameStep);
}
