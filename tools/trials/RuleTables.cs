/*
 * Turns the game's parameter lists into aligned text, either one entry compared over several
 * levels or all entries at one level. WriteOne builds a model for each level and lets WriteValues
 * and Numbers find its figures by reflection, while WriteAll picks its columns by hand and uses
 * Row to work out and judge a fighter. Both end in WriteTable, which measures, pads and prints.
 * The lists in ParamsJeu are static, and must be loaded before either is called.
 */
using System.Globalization;
using Pellomar.Game.Params;

namespace Pellomar.Trials;

/// <summary>The catalogue as tables, for whoever balances the game.</summary>
public static class RuleTables
{
    // A fighter this far from the median, for its price, deserves a look.
    private const float tooStrong = 1.5f, tooWeak = 0.6f;

    /// <summary>One card, power or tower at several levels: a row for each value that is not 0. False when there is none.</summary>
    /// <param name="kind">"fruit", "champi", "pouvoir" or "tour".</param>
    public static bool WriteOne(TextWriter output, string kind, int num, int[] levels)
    {
        // A number that is not in the list of its kind fails the guard of its case and falls
        // through to the default, so an unknown number and an unknown kind both give false, with
        // nothing written.
        switch (kind)
        {
            case "fruit" when ParamsJeu.params_fruits.Find(fruit => fruit.no_fruit == num) is { } fruit:
                var fruits = levels.Select(fruit.ToModelFruit).ToArray();
                WriteValues(output, $"{num} {fruit.nom}", levels, fruits);
                // The first level alone decides whether there is a power, and the other levels are
                // then taken to have one too. This needs at least one level, as do the mushrooms
                // below.
                if (fruits[0].pouvoir is { } gift)
                    WriteValues(output, $"power: {gift.type}", levels, [.. fruits.Select(fruit => fruit.pouvoir!)]);
                return true;
            case "champi" when ParamsJeu.liste_champis.Find(mushroom => mushroom.num == num) is { } mushroom:
                var mushrooms = levels.Select(mushroom.ToModelPouvoirCarte).ToArray();
                WriteValues(output, $"{num} {mushroom.nom}", levels, mushrooms);
                WriteValues(output, $"power: {mushrooms[0].paramPouvoir.type}", levels,
                    [.. mushrooms.Select(mushroom => mushroom.paramPouvoir)]);
                return true;
            case "pouvoir" when ParamsJeu.liste_pouvoirs.Find(power => power.num == num) is { } power:
                WriteValues(output, $"{num} {power.type}", levels, [.. levels.Select(power.ToNiv)]);
                return true;
            case "tour" when ParamsJeu.params_tours.Find(tower => tower.no_tour == num) is { } tower:
                WriteValues(output, $"tower {num}", levels, [.. levels.Select(level => (object)tower.ToModelTour(level))]);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// All cards at a level, cheapest first. "Strength" is what a play brings for its nectar (life and damage together), against the
    /// median of those who fight from as near or as far; the odd ones are marked. Powers are not counted.
    /// </summary>
    public static void WriteAll(TextWriter output, int level = 1)
    {
        var fruits = ParamsJeu.params_fruits.ConvertAll(fruit => new Row(fruit, fruit.ToModelFruit(level)));
        var medians = fruits.ToLookup(row => row.IsRanged, row => row.Strength);
        WriteTable(
            output,
            ["n°", "fruit", "card", "arena", "nectar", "life", "damage/s", "speed", "range", "area", "hits", "strength", ""],
            fruits.OrderBy(row => row.Model.cout_nectar).ThenBy(row => row.Model.num)
                .Select(row => row.Cells(Median(medians[row.IsRanged]))));

        // A mushroom's power fills a single cell with pairs of name and value, without those that
        // round to 0.
        output.WriteLine();
        WriteTable(
            output,
            ["n°", "mushroom", "arena", "recharge", "power"],
            ParamsJeu.liste_champis.Select(mushroom => (mushroom.nom, Model: mushroom.ToModelPouvoirCarte(level))).Select(mushroom => new[]
            {
                Format(mushroom.Model.num), mushroom.nom ?? "", Format(mushroom.Model.arene), Format(mushroom.Model.tRecharge),
                string.Join("  ", Numbers(mushroom.Model.paramPouvoir).Where(value => value.Text != "0")
                    .Select(value => $"{value.Name} {value.Text}")),
            }));

        output.WriteLine();
        WriteTable(
            output,
            ["tower", "life", "damage/s", "range", "healing/s"],
            ParamsJeu.params_tours.Select(tower => (tower.no_tour, Model: tower.ToModelTour(level))).Select(tower => new[]
            {
                Format(tower.no_tour), Format(tower.Model.pv), Format(tower.Model.degat / tower.Model.frequence), Format(tower.Model.portee),
                Format(tower.Model.soinseconde),
            }));
    }

    private sealed record Row(ParamFruit Param, ModelFruit Model)
    {
        /// <summary>
        /// The model counts the fighters beyond the first: 0 means one, and 2 means three. Life and
        /// damage are those of the whole group.
        /// </summary>
        private int Count => Model.quantite_spawn + 1;
        private float Life => Model.vie * Count;
        /// <summary>
        /// The frequency is used as the time between blows: 3 fighters with 50 damage and a
        /// frequency of 2 make 50 × 3 / 2 = 75 a second. A frequency of 0 gives no damage instead
        /// of a division by zero.
        /// </summary>
        private float Damage => Model.attaque_fequence > 0 ? Model.attaque_degat * Count / Model.attaque_fequence : 0;

        /// <summary>
        /// A range of exactly 92 still counts as near.
        /// </summary>
        public bool IsRanged => Param.degat_portee > 92;

        // Fighters that others bring cost nothing themselves.
        public float Strength =>
            Model.cout_nectar > 0 && Model.type != TypeCarte.NON_INVOQUEE ? MathF.Sqrt(Life * Math.Abs(Damage)) / Model.cout_nectar : 0;

        public string[] Cells(float median)
        {
            // Here 1 is the typical fighter. Life 400 and damage 100 for 4 nectar give a strength
            // of √40000 / 4 = 50: against a median of 25 that is 2 and marked strong, against 40
            // it is 1.25 and left alone. A strength of 0 means not rated, so it is not marked
            // weak.
            var strength = Strength / median;
            return
            [
                Format(Model.num), Param.nom + (Count > 1 ? $" ×{Count}" : ""), Model.type.ToString(), Format(Model.arene_min),
                Format(Model.cout_nectar), Format(Life), Format(Damage), Format(Param.vitesse), Format(Param.degat_portee),
                Format(Param.degat_zone), Model.attaque_type.ToString(), Format(strength),
                strength > tooStrong ? "<- strong" : strength is > 0 and < tooWeak ? "<- weak" : "",
            ];
        }
    }

    /// <summary>
    /// Needs one model for each level, all of one type, because rows are matched by position and
    /// named after the properties of the first. A row stays if any level differs from "0" in the
    /// rounded text, so 0.004 counts as 0.
    /// </summary>
    private static void WriteValues(TextWriter output, string title, int[] levels, object[] models)
    {
        var columns = models.Select(Numbers).ToArray();
        WriteTable(
            output,
            [title, .. levels.Select(level => $"level {level}")],
            Enumerable.Range(0, columns[0].Length)
                .Where(i => columns.Any(column => column[i].Text != "0"))
                .Select(i => new[] { columns[0][i].Name }.Concat(columns.Select(column => column[i].Text)).ToArray()));
        output.WriteLine();
    }

    /// <summary>
    /// Reads the public int and float properties of the run-time type, so a new one appears in the
    /// tables by itself, while one of another type is left out without notice.
    /// </summary>
    private static (string Name, string Text)[] Numbers(object model) =>
    [
        .. model.GetType().GetProperties()
            .Where(value => value.PropertyType == typeof(int) || value.PropertyType == typeof(float))
            .Where(value => value.Name is not ("num" or "niveau" or "Level"))
            .Select(value => (value.Name, Format(Convert.ToSingle(value.GetValue(model), CultureInfo.InvariantCulture)))),
    ];

    /// <summary>
    /// At most two decimals and a point in any locale: 2 gives "2", 1.5 gives "1.5". Callers
    /// compare the result with "0" to drop empty values.
    /// </summary>
    internal static string Format(float number) => number.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Unrated zeros are left out. An even count takes the upper of the two middle values, so 1, 2,
    /// 3, 4 gives 3; with no values the result is 1, which lets Cells divide by it.
    /// </summary>
    private static float Median(IEnumerable<float> values) =>
        values.Where(value => value > 0).Order().ToList() is { Count: > 0 } sorted ? sorted[sorted.Count / 2] : 1;

    /// <summary>
    /// Each row needs as many cells as there are headings, or the indexing below throws.
    /// </summary>
    internal static void WriteTable(TextWriter output, string[] headings, IEnumerable<string[]> rows)
    {
        string[][] all = [headings, .. rows];
        var widths = headings.Select((_, i) => all.Max(row => row[i].Length)).ToArray();
        // The last row decides for a whole column, heading included: a cell that starts with a
        // digit or a minus sets it to the right.
        foreach (var row in all)
        {
            // Words stand on the left, numbers on the right.
            var cells = row.Select((text, i) => all[^1][i] is [>= '0' and <= '9' or '-', ..] ? text.PadLeft(widths[i])
                : text.PadRight(widths[i]));
            output.WriteLine(string.Join("  ", cells).TrimEnd());
        }
    }
}
