/*
 * Prints fighters, mushrooms, powers and towers as aligned text tables, worked out from the lists
 * of ParamsJeu, which must be filled beforehand. Fiche follows one entry over several levels:
 * Valeurs sets its models side by side, with the figures that Nombres reads from them by
 * reflection. Bilan compares everything at one level in three tables, where Ligne works out the
 * figures of a fighter. Both end in Tableau, which sets the column widths, and Texte gives the
 * numbers their form.
 */
using System.Globalization;
using Pellomar.Game.Params;

namespace Pellomar.Trials;

/// <summary>The catalogue as tables, for whoever balances the game.</summary>
public static class Regles
{
    // A fighter this far from the median, for its price, deserves a look.
    private const float tropFort = 1.5f, tropFaible = 0.6f;

    /// <summary>One card, power or tower at several levels: a row for each value that is not 0. False when there is none.</summary>
    /// <param name="genre">"fruit", "champi", "pouvoir" or "tour".</param>
    public static bool Fiche(TextWriter sortie, string genre, int num, int[] niveaux)
    {
        // A case needs both the kind and a known number; otherwise nothing is written and the
        // answer is false. The levels must not be empty, since the first model is read by index.
        switch (genre)
        {
            case "fruit" when ParamsJeu.params_fruits.Find(fruit => fruit.no_fruit == num) is { } fruit:
                var fruits = niveaux.Select(fruit.ToModelFruit).ToArray();
                Valeurs(sortie, $"{num} {fruit.nom}", niveaux, fruits);
                // Only the first level is asked whether there is a power. The other levels must
                // then have one too, as a null model would throw in Nombres.
                if (fruits[0].pouvoir is { } don)
                    Valeurs(sortie, $"pouvoir: {don.type}", niveaux, [.. fruits.Select(fruit => fruit.pouvoir!)]);
                return true;
            case "champi" when ParamsJeu.liste_champis.Find(champi => champi.num == num) is { } champi:
                var champis = niveaux.Select(champi.ToModelPouvoirCarte).ToArray();
                Valeurs(sortie, $"{num} {champi.nom}", niveaux, champis);
                Valeurs(sortie, $"pouvoir: {champis[0].paramPouvoir.type}", niveaux, [.. champis.Select(champi => champi.paramPouvoir)]);
                return true;
            case "pouvoir" when ParamsJeu.liste_pouvoirs.Find(pouvoir => pouvoir.num == num) is { } pouvoir:
                Valeurs(sortie, $"{num} {pouvoir.type}", niveaux, [.. niveaux.Select(pouvoir.ToNiv)]);
                return true;
            case "tour" when ParamsJeu.params_tours.Find(tour => tour.no_tour == num) is { } tour:
                Valeurs(sortie, $"tour {num}", niveaux, [.. niveaux.Select(niv => (object)tour.ToModelTour(niv))]);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// All cards at a level, cheapest first. "force" is what a play brings for its nectar (life and damage together), against the
    /// median of those who fight from as near or as far; the odd ones are marked. Powers are not counted.
    /// </summary>
    public static void Bilan(TextWriter sortie, int niv = 1)
    {
        var fruits = ParamsJeu.params_fruits.ConvertAll(fruit => new Ligne(fruit, fruit.ToModelFruit(niv)));
        // Near and far fighters each get their own median, so a fighter is compared only with its
        // own group.
        var medianes = fruits.ToLookup(ligne => ligne.DeLoin, ligne => ligne.Force);
        Tableau(
            sortie,
            ["n°", "fruit", "carte", "arène", "nectar", "vie", "dégâts/s", "vitesse", "portée", "zone", "frappe", "force", ""],
            fruits.OrderBy(ligne => ligne.Model.cout_nectar).ThenBy(ligne => ligne.Model.num)
                .Select(ligne => ligne.Cases(Mediane(medianes[ligne.DeLoin]))));

        sortie.WriteLine();
        Tableau(
            sortie,
            ["n°", "champignon", "arène", "recharge", "pouvoir"],
            ParamsJeu.liste_champis.Select(champi => (champi.nom, Model: champi.ToModelPouvoirCarte(niv))).Select(champi => new[]
            {
                Texte(champi.Model.num), champi.nom ?? "", Texte(champi.Model.arene), Texte(champi.Model.tRecharge),
                string.Join("  ", Nombres(champi.Model.paramPouvoir).Where(valeur => valeur.Texte != "0")
                    .Select(valeur => $"{valeur.Nom} {valeur.Texte}")),
            }));

        sortie.WriteLine();
        // The damage is divided by frequence, which is thus the time between two blows and not a
        // rate: 100 damage with 2 gives 50 a second.
        Tableau(
            sortie,
            ["tour", "vie", "dégâts/s", "portée", "soin/s"],
            ParamsJeu.params_tours.Select(tour => (tour.no_tour, Model: tour.ToModelTour(niv))).Select(tour => new[]
            {
                Texte(tour.no_tour), Texte(tour.Model.pv), Texte(tour.Model.degat / tour.Model.frequence), Texte(tour.Model.portee),
                Texte(tour.Model.soinseconde),
            }));
    }

    /// <summary>
    /// One fighter card, its figures counted for all that a play brings. For example, 400 life and
    /// 100 damage a second for 4 nectar give a force of √40000 / 4 = 50. The absolute value keeps
    /// the root defined when the damage is negative.
    /// </summary>
    private sealed record Ligne(ParamFruit Param, ModelFruit Model)
    {
        /// <summary>
        /// quantite_spawn counts those that come besides the first: 2 means three fighters.
        /// </summary>
        private int Nombre => Model.quantite_spawn + 1;
        private float Vie => Model.vie * Nombre;
        /// <summary>
        /// attaque_fequence is the time between two strikes: three fighters of 40 damage with 1.5
        /// make 80 a second. Zero means no strikes, and must not be divided by.
        /// </summary>
        private float Degats => Model.attaque_fequence > 0 ? Model.attaque_degat * Nombre / Model.attaque_fequence : 0;

        public bool DeLoin => Param.degat_portee > 92;

        // Those that others bring are paid with them.
        public float Force =>
            Model.cout_nectar > 0 && Model.type != TypeCarte.NON_INVOQUEE ? MathF.Sqrt(Vie * Math.Abs(Degats)) / Model.cout_nectar : 0;

        public string[] Cases(float mediane)
        {
            // The share of the median: 50 against 40 is 1.25 and gets no mark. A force of 0 is not
            // marked as weak, since it means that there was nothing to compare.
            var force = Force / mediane;
            return
            [
                Texte(Model.num), Param.nom + (Nombre > 1 ? $" ×{Nombre}" : ""), Model.type.ToString(), Texte(Model.arene_min),
                Texte(Model.cout_nectar), Texte(Vie), Texte(Degats), Texte(Param.vitesse), Texte(Param.degat_portee),
                Texte(Param.degat_zone), Model.attaque_type.ToString(), Texte(force),
                force > tropFort ? "<- forte" : force is > 0 and < tropFaible ? "<- faible" : "",
            ];
        }
    }

    /// <summary>
    /// The models must be in the order of the levels and of one type, since the first one names the
    /// rows for all. A row stays when at least one level has something other than 0.
    /// </summary>
    private static void Valeurs(TextWriter sortie, string titre, int[] niveaux, object[] models)
    {
        var colonnes = models.Select(Nombres).ToArray();
        Tableau(
            sortie,
            [titre, .. niveaux.Select(niv => $"niv. {niv}")],
            Enumerable.Range(0, colonnes[0].Length)
                .Where(i => colonnes.Any(colonne => colonne[i].Texte != "0"))
                .Select(i => new[] { colonnes[0][i].Nom }.Concat(colonnes.Select(colonne => colonne[i].Texte)).ToArray()));
        sortie.WriteLine();
    }

    /// <summary>
    /// Takes public int and float properties only, so a nested power is left out and has to be
    /// passed on its own. The number and the level are skipped, as they are no figures to compare.
    /// </summary>
    private static (string Nom, string Texte)[] Nombres(object model) =>
    [
        .. model.GetType().GetProperties()
            .Where(valeur => valeur.PropertyType == typeof(int) || valeur.PropertyType == typeof(float))
            .Where(valeur => valeur.Name is not ("num" or "niveau" or "Level"))
            .Select(valeur => (valeur.Name, Texte(Convert.ToSingle(valeur.GetValue(model), CultureInfo.InvariantCulture)))),
    ];

    /// <summary>
    /// At most two decimals, with a point in any culture. The filters above look for the text "0",
    /// so 0.004 counts as nothing too.
    /// </summary>
    internal static string Texte(float nombre) => nombre.ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Leaves out zeros, which would pull the median down. An even count takes the upper of the
    /// middle two: 2, 4, 6, 8 give 6. With no value left it is 1, so that dividing by it still
    /// works.
    /// </summary>
    private static float Mediane(IEnumerable<float> valeurs) =>
        valeurs.Where(valeur => valeur > 0).Order().ToList() is { Count: > 0 } triees ? triees[triees.Count / 2] : 1;

    /// <summary>
    /// Each row needs as many cells as there are titles, because widths and alignment go by the
    /// column index.
    /// </summary>
    internal static void Tableau(TextWriter sortie, string[] titres, IEnumerable<string[]> lignes)
    {
        // The titles are a row like the others, so they count for the widths, and there is a last
        // row even when no data came.
        string[][] toutes = [titres, .. lignes];
        var largeurs = titres.Select((_, i) => toutes.Max(ligne => ligne[i].Length)).ToArray();
        // The last row decides the side for the whole column, title included: a digit or a minus
        // at the start of its cell means numbers.
        foreach (var ligne in toutes)
        {
            // Words stand on the left, numbers on the right.
            var cases = ligne.Select((texte, i) => toutes[^1][i] is [>= '0' and <= '9' or '-', ..] ? texte.PadLeft(largeurs[i])
                : texte.PadRight(largeurs[i]));
            sortie.WriteLine(string.Join("  ", cases).TrimEnd());
        }
    }
}
