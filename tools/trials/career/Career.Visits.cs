/*
 * Spends a sitting's visits to the clan and the island, asking the server through the client that
 * the rest of the career uses. Sit calls VisitClan and then VisitIsland once, after the first
 * ComeHome and before the matches. Both add to pots, which LiveADay sets to zero in the morning
 * and reports in the evening.
 */
using Pellomar.Server;

namespace Pellomar.Trials;

// Where the player goes once a sitting: the clan and the island.
internal sealed partial class Career
{
    private const int firstBotClan = 1;

    private void VisitClan()
    {
        if (client.Read(player => player.Level) < Rules.Section("arene_et_club").GetInt("niv_deblocage_club")) return;

        if (client.Read(player => player.Clan) == 0) client.Act(ClanEvents.Join, ("no_club", firstBotClan));
        client.Act(ClanEvents.AskCards, ("no_carte_demandee", Weakest()), ("type_carte_demandee", "fruit"));
        // One Collect adds one pot, however many chests wait.
        if (client.Read(player => player.Part<PlayerClanState>().Chests.Count) == 0) return;

        client.Act(ClanEvents.Collect);
        pots++;
    }

    /// <summary>Tries everything once, what brings most first; the server refuses what the player cannot pay.</summary>
    private void VisitIsland()
    {
        client.Ask(Service.Island, IslandRequest.Load);
        // Position 0 is opened before it is repaired and ordered again, and only an answer of OK
        // counts as a pot.
        if (Does(Service.Island, IslandRequest.Farm, ("action_ferme", Island.OpenPot), ("position", 0))) pots++;
        Does(Service.Island, IslandRequest.Farm, ("action_ferme", Island.Repair), ("position", 0));
        Does(Service.Island, IslandRequest.Farm, ("action_ferme", Island.OrderPot), ("position", 0));
        Does(Service.Island, IslandRequest.Training, ("action_entrainement", Island.Collect), ("position", 0));
        Does(Service.Island, IslandRequest.Training, ("action_entrainement", Island.Train), ("position", 0), ("no_fruit", Weakest()));

        var workers = client.Read(player => player.Part<IslandState>().Workers);
        // Takes the first zone with a worker at level 0: [[2, 1], [3, 0]] gives zone 1, worker 1.
        // Without one FindIndex returns -1 and nothing is sent.
        if (workers.FindIndex(levels => levels.Contains(0)) is >= 0 and var zone)
            Does(Service.Island, IslandRequest.Production, ("action_production", 1), ("num_production", zone),
                ("num_ouvrier", workers[zone].IndexOf(0)));

        // The server buys the levels asked for as long as the chillies last.
        var wished = new JsonList(workers.Select(levels => new JsonList(levels.Select(level => (object)(level + Island.LevelsAVisit)))));
        client.Ask(Service.Island, IslandRequest.Save, ("cr_datass", Json.Write(new JsonMap { ["niv_production"] = wished })));
    }

    private static class Island
    {
        public const int OrderPot = 1, OpenPot = 2, Repair = 3;
        public const int Train = 1, Collect = 2;
        public const int LevelsAVisit = 8;
    }
}
