/*
 * Gathers figures for each card over a run of matches and prints them as one table. For each
 * match, Deal builds both decks and notes who holds which card, RecordPlay and RecordHit add to
 * the totals while it runs, and End credits the result to the noted cards. The totals last over
 * all matches, but the notes are for one, so each match needs its Deal first and just one End.
 * Write comes last.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Trials;

/// <summary>How each card did over many matches: no card should be a must, and none useless.</summary>
public sealed class CardStatistics : IMatchStatistics
{
    private const int fightersPerDeck = 8, mushroomsPerDeck = 2;

    private sealed class Totals
    {
        public int Matches, Plays, Damage, Stars;
        public float Wins;
    }

    /// <summary>
    /// Fighters and mushrooms are numbered apart, so the key holds the kind as well: fighter 3 and
    /// mushroom 3 have separate totals.
    /// </summary>
    private readonly Dictionary<(bool IsMushroom, int Num), Totals> totals = [];
    private readonly List<((bool IsMushroom, int Num) Card, bool IsPlayer1)> dealt = [];

    /// <summary>Gives both players cards drawn from those of the first one's arena, all of one level.</summary>
    public (JsonMap J1, JsonMap J2) Deal(JsonMap j1, JsonMap j2, Random random)
    {
        var (arena, level) = (j1.GetInt("arene"), ((JsonMap)j1.GetList("deck", "fruits")![0]!).GetInt("niv"));
        var fruits = ParamsJeu.params_fruits.Where(f => f.GetTypeCarte() != TypeCarte.NON_INVOQUEE && f.arene_min <= arena)
            .Select(f => f.no_fruit).ToArray();
        var mushrooms = ParamsJeu.liste_champis.Where(c => c.arene_min <= arena).Select(c => c.num).ToArray();
        dealt.Clear();
        return (WithDeck(j1), WithDeck(j2));

        JsonMap WithDeck(JsonMap player) => new(player)
        {
            ["deck"] = new JsonMap
            {
                ["fruits"] = Draw(fruits, fightersPerDeck, player == j1),
                ["champignons"] = Draw(mushrooms, mushroomsPerDeck, player == j1),
            },
        };

        JsonList Draw(int[] pool, int count, bool isPlayer1)
        {
            // Shuffling the pool and taking its head gives distinct cards within a deck. Both
            // players draw from the same pool, so they can hold the same card. A pool smaller than
            // the count throws.
            random.Shuffle(pool);
            foreach (var num in pool[..count]) dealt.Add(((pool == mushrooms, num), isPlayer1));
            return new(pool.Take(count).Select(num => new JsonMap { ["num"] = num, ["niv"] = level }));
        }
    }

    public void RecordPlay(int num, bool isMushroom = false) => TotalsOf(num, isMushroom).Plays++;

    public void RecordHit(Abs_IA victim, int lifeAfter, int num)
    {
        // Compares with the life before the blow, so viesync must not be lowered yet. Healing
        // counts for nothing, and harm stops at the life that was left: from 50 to -20 adds 50,
        // not 70.
        if (num <= 0 || victim.viesync <= Math.Max(0, lifeAfter)) return;

        TotalsOf(num).Damage += victim.viesync - Math.Max(0, lifeAfter);
        if (victim.IsTower && lifeAfter <= 0) TotalsOf(num).Stars++;
    }

    /// <param name="status">1 when the first side won, -1 when the second did.</param>
    public void End(int status)
    {
        foreach (var (card, isPlayer1) in dealt)
        {
            var total = TotalsOf(card.Num, card.IsMushroom);
            total.Matches++;
            // A win adds 1, a draw 0.5 and a loss 0. A card held by both sides gets two matches
            // and one win in all.
            total.Wins += (1 + (isPlayer1 ? status : -status)) / 2f;
        }
    }

    /// <summary>Fighters, then mushrooms, the best first. Plays are for a match, harm is for a play.</summary>
    public void Write(TextWriter output) => RuleTables.WriteTable(
        output,
        ["n°", "card", "nectar", "matches", "won %", "plays", "harm", "stars"],
        totals.Where(l => l.Value.Matches > 0).OrderBy(l => l.Key.IsMushroom).ThenByDescending(l => l.Value.Wins / l.Value.Matches)
            .Select(static l =>
        {
            var ((isMushroom, num), total) = l;
            var (name, nectar) = isMushroom
                ? (ParamsJeu.GetModelPouvoirCarteByNum(num, 1)!.nom, 0)
                : (ModelsFruits.GetFruitByNumAndLvl(num, 1).nom, ModelsFruits.GetCoutFruitByNum(num));
            float matches = total.Matches;
            return new[]
            {
                RuleTables.Format(num), name, RuleTables.Format(nectar), RuleTables.Format(matches),
                RuleTables.Format(MathF.Round(100 * total.Wins / matches)),
                RuleTables.Format(total.Plays / matches), RuleTables.Format(total.Damage / Math.Max(1, total.Plays)),
                RuleTables.Format(total.Stars / matches),
            };
        }));

    private Totals TotalsOf(int num, bool isMushroom = false) =>
        totals.TryGetValue((isMushroom, num), out var total) ? total : totals[(isMushroom, num)] = new();
}
