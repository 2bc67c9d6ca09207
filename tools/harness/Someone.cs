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
}
