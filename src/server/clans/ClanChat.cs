using static Pellomar.Common.ClanEvents;

namespace Pellomar.Server;

/// <summary>Who is there, what they say, and the replays that they show each other.</summary>
public sealed class ClanChat : Feature
{
    protected override void Map(Routes routes)
    {
        var clans = Core.Get<Clans>();
        var master = Core.Get<Master>();
        clans.OnMember(Say, Speak);
        clans.On(ShareReplay, wish => Share(clans, wish));
        master.On(Ping, wish => wish.Reply(Ping, Verdict.Done.ToJson()));
        master.On(BackFromMatch, wish => clans.Visit(wish.Work, wish.Sender.Clan, room => ComeBack(room, wish.Sender)));

        // What the bots have done since the player's last visit happens now, so that the player hears of it once, with all the rest.
        master.Arriving += hello => clans.Visit(hello.Work, hello.Sender.Clan, room => ClanDuels.Withdraw(room, hello.Sender));
        master.Arrived += (player, work) => clans.Visit(work, player.Clan, room => Arrive(room, player));
        master.Left += (player, work) => clans.Visit(work, player.Clan, room => Depart(room, player));
    }

    private static void Arrive(ClanRoom room, Player player)
    {
        room.TellOne(player.Id, Show + Answer, new JsonMap(room.Overview(newcomer: player))
        {
            ["notif_immediate"] = Donations.TakeUnseen(player),
        });
        room.Tell(Show, member: room.Clan.Find(player.Id));
    }

    private static void Depart(ClanRoom room, Player player)
    {
        ClanDuels.Withdraw(room, player);
        room.Tell(WentOffline, member: room.Clan.Find(player.Id), more: new() { ["joueur_deco"] = player.Id });
    }

    private static void ComeBack(ClanRoom room, Player player)
    {
        room.Tell(Show, member: room.Clan.Find(player.Id));
        if (Donations.TakeUnseen(player) is { } gifts) room.TellOne(player.Id, Show, new JsonMap { ["notif_immediate"] = gifts });
    }

    private static Verdict Speak(ClanRoom room, Member author, MasterEvent wish)
    {
        if (wish.Text.Length > TextLimits.Chat || Names.Clean(wish.Text) is not { Length: > 0 } text) return ClanRefusal.BadEvent;

        var item = room.Post(TypeDeMessage.simple_texte, author.Id);
        item.Text = text;
        room.Tell(Say, item);
        return Verdict.Done;
    }

    /// <summary>Shares a replay in the chat. The client knows no refusal here, only status words.</summary>
    private static Verdict Share(Clans clans, MasterEvent wish)
    {
        var work = wish.Work;
        var verdict = Verdict.Word("replay_non_trouve");
        var text = wish.Data.GetString("texte_auteur") ?? "";
        var match = wish.Data.GetString("no_partie");
        if (text.Length > TextLimits.Chat || !int.TryParse(match, out var number)) return verdict;

        clans.Visit(work, wish.Sender.Clan, room =>
        {
            var until = room.Now + room.Numbers.SharedReplay;
            if (room.Chat.Any(item => item.Kind == TypeDeMessage.partage_video
                && (Json.TryParse(item.Duel) as JsonMap).GetInt("no_partie") == number))
            {
                verdict = Verdict.Word("deja_partage");
            }
            else if (Archives.Share(work, wish.Sender.Id, number, until))
            {
                var item = room.Post(TypeDeMessage.partage_video, wish.Sender.Id);
                item.Text = Names.Clean(text);
                item.Duel = Json.Write(Archives.Entry(work, number));
                item.Until = until;
                room.Tell(ShareReplay, item);
                verdict = Verdict.Word("OK");
            }
        });
        return verdict;
    }
}
