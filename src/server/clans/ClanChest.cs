/*
 * Adds up the stars that a clan's members earn in a weekend and turns the total into chests, which
 * wait in each player's PlayerClanState until they are opened. MatchEnded adds the people's stars,
 * Fill sets those of the bots and pays once the weekend is over, and Open takes one chest out. A
 * weekend is closed and the next one begun only when BringUpToDate runs. IsChestPaid keeps a
 * weekend from paying twice.
 */
namespace Pellomar.Server;

/// <summary>The stars of a weekend's matches fill a clan's chest; at its end every member gets one of the level reached.</summary>
public sealed class ClanChest : Feature
{
    public static JsonMap Describe(ClanRoom room)
    {
        var weekend = room.Clan.Weekend;
        var isOn = weekend.Holds(room.Now);
        return new()
        {
            ["somme_etoiles"] = room.Clan.Members.Sum(member => member.Stars),
            ["periode_club"] = isOn ? "WE" : "semaine",
            ["club_etat_coffre"] = isOn ? "en_cours" : "termine_WE",
            ["pot_club_debut"] = weekend.Start,
            ["pot_club_fin"] = weekend.End,
        };
    }

    /// <summary>Closes the weekend that the clan knew last, and goes on to the latest.</summary>
    public static void BringUpToDate(ClanRoom room)
    {
        var clan = room.Clan;
        // Describe leaves out IsChestPaid, so it is appended here. Comparing this text with the
        // one at the end shows whether the clan has anything new to hear.
        var before = Json.Write(Describe(room)) + clan.IsChestPaid;
        // The old weekend must be paid before its stars are reset, since the chest's level comes
        // from them. The second Fill then gives the bots their stars for the new weekend.
        Fill(room);
        if (clan.Weekend != Weekend.Latest(room.Now))
        {
            clan.Weekend = Weekend.Latest(room.Now);
            clan.IsChestPaid = false;
            foreach (var member in clan.Members) member.Stars = 0;
            Fill(room);
        }

        if (Json.Write(Describe(room)) + clan.IsChestPaid != before) room.Tell(ClanEvents.Show, more: room.Overview());
    }

    public void MatchEnded(OnlineMatch match, Work work)
    {
        if (match.Kind != TypeDePartie.normal) return;

        foreach (var side in match.People)
            Core.Get<Clans>().Update(work, work.Players[side.Player!.Value].Clan, room =>
            {
                var member = room.Clan.Find(side.Player.Value)!;
                // Stars count only while the weekend runs, but the message goes out either way.
                if (room.Clan.Weekend.Holds(room.Now)) member.Stars += side.Stars;
                room.Tell(ClanEvents.Show, member: member, more: new(Describe(room)) { ["info_club"] = room.DescribeClan() });
            });
    }

    protected override void Map(Routes routes) => Core.Get<Clans>().OnMember(ClanEvents.Collect, Open);

    private static void Fill(ClanRoom room)
    {
        var clan = room.Clan;
        if (clan.IsChestPaid) return;

        ClanBots.EarnStars(room);
        if (room.Now < clan.Weekend.End) return;

        // Set before the level is known, so that a weekend which reaches level 0 is closed too.
        clan.IsChestPaid = true;
        var level = ClanNumbers.ChestLevel(room.Work.Rules, clan.Members.Sum(member => member.Stars));
        if (level == 0) return;

        // Bots' stars raise the level, but only people get chests. With an End of 1000, a member
        // whose Since is 999 gets one, and one whose Since is 1000 does not.
        foreach (var member in clan.People.Where(member => member.Since < clan.Weekend.End))
            room.Work.Players[member.Id].Part<PlayerClanState>().Chests.Add(level);
    }

    /// <summary>Opens a chest: its level decides how much it holds, the player's arena which cards.</summary>
    private static ClanResult Open(ClanRoom room, Member member, MasterEvent message)
    {
        var player = message.Sender;
        // The chest added last opens first: of [2, 5] this takes level 5 and leaves [2]. An empty
        // list does not match and is refused.
        if (player.Part<PlayerClanState>().Chests is not [.., var level] chests) return ClanRefusal.NoChest;

        chests.RemoveAt(chests.Count - 1);
        var pot = player.Receive(PotDraw.Draw(room.Work.Rules, TypePot.CLUBS_POT, player.Arena, room.Work.Random, tier: level));
        room.Tell(ClanEvents.Collect, member: member);
        // Built after Receive, so the collection and the totals include what the chest gave.
        return new JsonMap
        {
            ["data_pour_client"] = new JsonMap(pot.ToAnswer())
            {
                ["data_carte"] = CommonBlock.Collection(player),
                ["nb_droplets"] = player.Flowers,
                ["nb_gems"] = player.Gems,
            },
        };
    }
}
