using Pellomar.Server;

namespace Pellomar.Harness;

/// <summary>Players as they could be. They add up: <c>Someone.InArena(6) + (player => player.Gems = 0)</c>.</summary>
public static class Someone
{
    private const int mushroomsInDeck = 2;

    /// <summary>Past the first hour: named, with most cards of his arena, some of them ready for an upgrade. The same every time.</summary>
    public static Action<Player> InArena(int arena, string name = "Mirabelle") => player =>
    {
        var rules = Rules.Shipped;
        var random = new Random(arena);
        player.Name = name;
        player.NameChanges = 1;
        player.Wins = 12 * arena;
        player.PotsOpened = 9 * arena;
        player.Wands = 11;
        player.AddCups(rules.Arenas[arena - 1].Cups + 62);
        player.AddXp((rules.Levels[arena].Xp * 2 + rules.Levels[arena + 1].Xp) / 3);
        player.AddGems(35 * arena);
        player.AddFlowers(85 * arena * arena);

        foreach (var card in rules.Cards.Where(card => card.Arena <= arena))
        {
            if (player.Card(card.Id) is null && random.Next(8) == 0) continue;

            var level = Math.Clamp(2 + arena * 2 / 3 - random.Next(3), card.FirstLevel, rules.Upgrades.Count - 2);
            player.Put(new(card.Id, level, random.Next(rules.Upgrades[level + 1].GetNBCarteUpgrade(card.Rarity) * 4 / 3 + 1)));
        }

        player.Decks[0] = new(Some(mushrooms: false, player.Deck.Fighters.Length), Some(mushrooms: true, mushroomsInDeck));

        int[] Some(bool mushrooms, int count) =>
            [.. player.Cards.Where(card => card.Id.IsMushroom == mushrooms).Select(card => card.Id.Number).OrderBy(_ => random.Next())
                .Take(count)];
    };

    /// <summary>Some days of it: a pot is ripe there, and a pupil trained.</summary>
    public static void WithATendedIsland(Player player)
    {
        var now = (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds();
        var island = player.Part<IslandState>();
        island.CountedAt = now;
        island.Stock = 124_800;
        island.Workers = [[27, 14, 6], [3]];
        island.Boosts = [new(2, now + 2700)];
        island.Boosters = [2, 0, 0, 1];
        island.Castle = 2;
        island.Barracks = 7;
        island.Reinforcements = [FruitNom.fraise, IleCaserne.Vide, FruitNom.Bannane];
        island.Repairs = 1;
        island.Pots = [new(0, 2, now - 60), new(1, 1, now + 9660), new(2, 0)];
        island.Trainings = 4;
        island.Camp = [new(0, FruitNom.Poire, now - 60), new(1, IACSlotEntrainement.Libre)];
    }
}
