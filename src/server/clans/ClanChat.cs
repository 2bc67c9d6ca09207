/*
 * Connects players' comings and goings, what they say and the replays they share to the chat of
 * their clan. Map ties client events and the Master's connection events to handlers, which work on
 * the ClanRoom that Clans hands them. Where a handler changes the room, it does so first and
 * announces it afterwards through Tell or TellOne. Gifts that a player has not seen yet go out on
 * arrival and on the return from a match.
 */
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
        clans.On(ShareReplay, message => Share(clans, message));
        master.On(Ping, message => message.Reply(Ping, ClanResult.Done.ToJson()));
        master.On(BackFromMatch, message => clans.Update(message.Work, message.Sender.Clan, room => ComeBack(room, message.Sender)));

        // What the bots have done since the player's last visit happens now, so that the player hears of it once, with all the rest.
        master.Arriving += hello => clans.Update(hello.Work, hello.Sender.Clan, room => ClanDuels.Withdraw(room, hello.Sender));
        master.Arrived += (player, work) => clans.Update(work, player.Clan, room => Arrive(room, player));
        master.Left += (player, work) => clans.Update(work, player.Clan, room => Depart(room, player));
    }

    private static void Arrive(ClanRoom room, Player player)
    {
        // The newcomer's own message carries the whole overview and the unseen gifts, while the
        // Tell after it carries just this member.
        room.TellOne(player.Id, Show + Answer, new JsonMap(room.Overview(newcomer: player))
        {
            ["notif_immediate"] = Donations.TakeUnseen(player),
        });
        room.Tell(Show, member: room.Clan.Find(player.Id));
    }

    private static void Depart(ClanRoom room, Player player)
    {
        // The duel is withdrawn before the news that the player has gone, within the same update.
        ClanDuels.Withdraw(room, player);
        room.Tell(WentOffline, member: room.Clan.Find(player.Id), more: new() { ["joueur_deco"] = player.Id });
    }

    private static void ComeBack(ClanRoom room, Player player)
    {
        room.Tell(Show, member: room.Clan.Find(player.Id));
        // When TakeUnseen gives null there is nothing to show, and no second message goes out.
        if (Donations.TakeUnseen(player) is { } gifts) room.TellOne(player.Id, Show, new JsonMap { ["notif_immediate"] = gifts });
    }

    private static ClanResult Speak(ClanRoom room, Member author, MasterEvent message)
    {
        // The limit applies to the text as it was sent, before cleaning. A text of which cleaning
        // leaves nothing is refused as well, so no empty line is posted.
        if (message.Text.Length > TextLimits.Chat || Names.Clean(message.Text) is not { Length: > 0 } text) return ClanRefusal.BadEvent;

        var item = room.Post(TypeDeMessage.simple_texte, author.Id);
        item.Text = text;
        room.Tell(Say, item);
        return ClanResult.Done;
    }

    /// <summary>Shares a replay in the chat. The client knows no refusal here, only status words.</summary>
    private static ClanResult Share(Clans clans, MasterEvent message)
    {
        var work = message.Work;
        // This answer stands unless the update below replaces it: for a text over the limit, a
        // match number that does not parse, or a replay that Archives.Share turns down.
        var result = ClanResult.Status("replay_non_trouve");
        var text = message.Data.GetString("texte_auteur") ?? "";
        var match = message.Data.GetString("no_partie");
        if (text.Length > TextLimits.Chat || !int.TryParse(match, out var number)) return result;

        clans.Update(work, message.Sender.Clan, room =>
        {
            var until = room.Now + room.Numbers.SharedReplay;
            // The match number sits inside the stored JSON, so Duel is parsed to compare it. A
            // replay that is already in the chat is answered before Archives.Share is called, so
            // sharing it again neither posts a second item nor moves the deadline.
            if (room.Chat.Any(item => item.Kind == TypeDeMessage.partage_video
                && (Json.TryParse(item.Duel) as JsonMap).GetInt("no_partie") == number))
            {
                result = ClanResult.Status("deja_partage");
            }
            else if (Archives.Share(work, message.Sender.Id, number, until))
            {
                var item = room.Post(TypeDeMessage.partage_video, message.Sender.Id);
                item.Text = Names.Clean(text);
                // The duplicate check above reads "no_partie" back from this JSON, so the entry
                // has to keep that key.
                item.Duel = Json.Write(Archives.Entry(work, number));
                item.Until = until;
                room.Tell(ShareReplay, item);
                result = ClanResult.Status("OK");
            }
        });
        return result;
    }
}
