using Pellomar.Server;

namespace Pellomar.Harness;

/// <summary>
/// Changes that make a new player somebody who has played for a while. They add up:
/// <c>SamplePlayer.InArena(6) + (player => player.Gems = 0)</c>.
/// </summary>
public static class SamplePlayer
{
    // By arena. The deck takes the last ones that the player owns; everybody owns the first, so it is always full.
    private static readonly int[] fighters =
    [
        FruitNom.fraise, FruitNom.Bannane, FruitNom.Poire, FruitNom.Cassiscinq, FruitNom.Cactushelico, FruitNom.Myrtille,
        FruitNom.Bannanevolante, FruitNom.Manguesol, FruitNom.Figuecollante, FruitNom.Pastequeboxeur, FruitNom.Orangegivr,
        FruitNom.FiguedeBarbariesol, FruitNom.Ananas, FruitNom.MamieKiwi, FruitNom.Framboisesexy, FruitNom.MyrtilleAnge,
        FruitNom.BananeSlip, FruitNom.Pommerougebombe, FruitNom.Melongolfiere, FruitNom.Dragonruit, FruitNom.Mignon,
    ];

    private static readonly int[] mushrooms =
        [ChampiNom.boostnectar, ChampiNom.rage, ChampiNom.rallenti, ChampiNom.eclair, ChampiNom.tornade, ChampiNom.OVNI];

    // Of several rarities, so that the shop has something to offer.
    private static readonly int[] neverFound =
    [
        FruitNom.NoixdeCoco, FruitNom.Abricotmagicienelectrique, FruitNom.PapayeSol, FruitNom.PruneNinjasol, FruitNom.TRIPLEfraise,
        FruitNom.Pechecerfvolant, FruitNom.PommeverteZeus, FruitNom.MamieKiwivolante, FruitNom.ShamanVortex,
    ];

    /// <summary>Past the first hour: named, with most cards of the arena, some of them ready for an upgrade. The same every time.</summary>
    public static Action<Player> InArena(int arena, string name = "Mirabelle") => player =>
    {
        var rules = Rules.Default;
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
            if (!card.Id.IsMushroom && neverFound.Contains(card.Id.Number)) continue;

            // Each card has a random source of its own: a new card in the game leaves the others as they are.
            var random = new Random(arena + card.Id.Number * 101);
            var level = Math.Clamp(2 + arena * 2 / 3 - random.Next(3), card.FirstLevel, rules.Upgrades.Count - 2);
            player.Put(new(card.Id, level, random.Next(rules.Upgrades[level + 1].GetNBCarteUpgrade(card.Rarity) * 4 / 3 + 1)));
        }

        player.Decks[0] = new(
            [.. fighters.Where(number => player.Card(CardId.Fighter(number)) is not null).TakeLast(player.Deck.Fighters.Length)],
            [.. mushrooms.Where(number => player.Card(CardId.Mushroom(number)) is not null).TakeLast(player.Deck.Mushrooms.Length)]);
    };

    /// <summary>The island after some days of care: a pot is ripe, and a fruit has been trained.</summary>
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
        island.Reinforcements = [FruitNom.fraise, IleCaserne.Empty, FruitNom.Bannane];
        island.Repairs = 1;
        island.Pots = [new(0, 2, now - 60), new(1, 1, now + 9660), new(2, 0)];
        island.Trainings = 4;
        island.Camp = [new(0, FruitNom.Poire, now - 60), new(1, IACSlotEntrainement.Free)];
    }
}
