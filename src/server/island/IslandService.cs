/*
 * Routes the island's requests and turns a player's stored island into match data. Every route
 * opens an IslandVisit with Begin, which brings the island up to date before the action runs, and
 * answers with the map that comes back. DescribeSeat works without a visit: it reads IslandState
 * as it was last left, with no harvest and no upgrades.
 */
namespace Pellomar.Server;

/// <summary>The mushroom island: its requests, and the reinforcements that it sends into matches.</summary>
public sealed class IslandService : Feature
{
    /// <summary>Adds the player's reinforcements to their seat in a match set-up.</summary>
    public static void DescribeSeat(Player player, JsonMap seat)
    {
        var island = player.Part<IslandState>();
        var rules = player.Work.Rules;
        var barracks = rules.Island.Barracks;
        // Fitted anew to the present barracks level and nectar rule, so the seat follows these and
        // not just the stored list.
        var placed = barracks.FitToLevel(island.Reinforcements, island.Barracks, rules.Nectar);
        // With no fighter left, the seat gets no "renforts" field at all.
        if (!placed.Exists(fighter => fighter > 0)) return;

        // Three lists in step: index 2 is the same place in each. Where the player has no card for
        // the entry, the level is 1.
        seat["renforts"] = new JsonMap
        {
            ["liste_fruits"] = Each(place => placed[place]),
            ["liste_fruits_temps"] = Each(place => barracks.GetArrivalTime(island.Barracks, place)),
            ["liste_fruits_niv"] = Each(place => player.Card(CardId.Fighter(placed[place]))?.Level ?? 1),
        };

        JsonList Each(Func<int, object> entry) => new(Enumerable.Range(0, placed.Count).Select(entry));
    }

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Island, IslandRequest.Load, request => new() { ["ile_au_champis"] = IslandVisit.Begin(request).Island.ToJson() });
        // Begin has already bought the levels that the form names; Saved only words the answer.
        routes.Map(Service.Island, IslandRequest.Save, request => IslandVisit.Begin(request).Saved());
        // The order of the actions is the protocol: in "action_ferme" 1 orders a pot, 2 opens it,
        // 3 repairs its place.
        Map(routes, IslandRequest.Farm, "action_ferme", visit => visit.OrderPot(), visit => visit.OpenPot(), visit => visit.Repair());
        Map(routes, IslandRequest.Barracks, "action_caserne", visit => visit.UpgradeBarracks(), visit => visit.PlaceReinforcements());
        Map(routes, IslandRequest.Production, "action_production", visit => visit.Hire());
        Map(routes, IslandRequest.Training, "action_entrainement", visit => visit.Train(), visit => visit.Collect());
        Map(routes, IslandRequest.Castle, "action_chateau", visit => visit.UpgradeCastle());
        Map(routes, IslandRequest.Boosters, "action_booster", visit => visit.BuyBooster(), visit => visit.UseBooster());
    }

    /// <param name="actions">By the number in that field, from 1.</param>
    private static void Map(Routes routes, IslandRequest requestKind, string field, params Func<IslandVisit, JsonMap>[] actions) =>
        routes.Map(Service.Island, requestKind, request =>
        {
            var action = request.Form.Int(field, 1, actions.Length);
            return new(actions[action - 1](IslandVisit.Begin(request))) { ["action"] = action };
        });
}
