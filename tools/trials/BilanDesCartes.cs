/*
 * Deals random decks for test matches and tallies per card how often it is dealt, played and on
 * the winning side, and the harm it does. Distribuer opens each match and records which side holds
 * which card; Jouer and Frapper add to the tallies while it runs; Finir then credits the result to
 * the recorded cards. Ecrire prints the totals of all matches.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Trials;

/// <summary>How each card did over many matches: no card should be a must, and none useless.</summary>
public sealed class BilanDesCartes : IBilanDeMatch
{
    private const int parDeck = 8, champisParDeck = 2;

    private sealed class Ligne
    {
        public int Parties, Coups, Degats, Etoiles;
        public float Victoires;
    }

    private readonly Dictionary<(bool Champi, int Num), Ligne> lignes = [];
    /// <summary>
    /// Only the current match's deal: the next Distribuer clears it, so Finir must come first.
    /// </summary>
    private readonly List<((bool Champi, int Num) Carte, bool DeJ1)> cartes = [];

    /// <summary>Gives both players cards drawn from those of the first one's arena, all of one level.</summary>
    public (JsonMap J1, JsonMap J2) Distribuer(JsonMap j1, JsonMap j2, Random tirage)
    {
        // The first fighter of j1 sets the level for both decks, mushrooms included.
        var (arene, niveau) = (j1.GetInt("arene"), ((JsonMap)j1.GetList("deck", "fruits")![0]!).GetInt("niv"));
        var fruits = ParamsJeu.params_fruits.Where(f => f.GetTypeCarte() != TypeCarte.NON_INVOQUEE && f.arene_min <= arene)
            .Select(f => f.no_fruit).ToArray();
        var champis = ParamsJeu.liste_champis.Where(c => c.arene_min <= arene).Select(c => c.num).ToArray();
        cartes.Clear();
        return (Avec(j1), Avec(j2));

        JsonMap Avec(JsonMap joueur) => new(joueur)
        {
            ["deck"] = new JsonMap
            {
                ["fruits"] = Tirer(fruits, parDeck, joueur == j1),
                ["champignons"] = Tirer(champis, champisParDeck, joueur == j1),
            },
        };

        JsonList Tirer(int[] parmi, int combien, bool deJ1)
        {
            // Each draw reshuffles the same array, so both sides may hold the same card. With
            // fewer than combien candidates, the slice below throws.
            tirage.Shuffle(parmi);
            foreach (var num in parmi[..combien]) cartes.Add(((parmi == champis, num), deJ1));
            return new(parmi.Take(combien).Select(num => new JsonMap { ["num"] = num, ["niv"] = niveau }));
        }
    }

    public void Jouer(int num, bool champi = false) => De(num, champi).Coups++;

    public void Frapper(Abs_IA victime, int vieApres, int num)
    {
        // Hits without a card number, and those that take no life, count for nothing.
        if (num <= 0 || victime.viesync <= Math.Max(0, vieApres)) return;

        // Overkill is left out: a hit from 30 down to -20 adds 30.
        De(num).Degats += victime.viesync - Math.Max(0, vieApres);
        if (victime.IsTower && vieApres <= 0) De(num).Etoiles++;
    }

    /// <param name="statut">1 when the first side won, -1 when the second did.</param>
    public void Finir(int statut)
    {
        foreach (var (carte, deJ1) in cartes)
        {
            var ligne = De(carte.Num, carte.Champi);
            ligne.Parties++;
            // A win adds 1, a draw 0.5, a loss 0. A card in both decks gets two matches and one
            // win in total, thus 50 %.
            ligne.Victoires += (1 + (deJ1 ? statut : -statut)) / 2f;
        }
    }

    /// <summary>Fighters, then mushrooms, the best first. Plays are for a match, harm is for a play.</summary>
    public void Ecrire(TextWriter sortie) => Regles.Tableau(
        sortie,
        ["n°", "card", "nectar", "matches", "won %", "plays", "harm", "stars"],
        lignes.Where(l => l.Value.Parties > 0).OrderBy(l => l.Key.Champi).ThenByDescending(l => l.Value.Victoires / l.Value.Parties)
            .Select(static l =>
        {
            var ((champi, num), ligne) = l;
            var (nom, nectar) = champi
                ? (ParamsJeu.GetModelPouvoirCarteByNum(num, 1)!.nom, 0)
                : (ModelsFruits.GetFruitByNumAndLvl(num, 1).nom, ModelsFruits.GetCoutFruitByNum(num));
            // As a float it keeps fractions: 3 plays in 2 matches give 1.5.
            float parties = ligne.Parties;
            return new[]
            {
                Regles.Texte(num), nom, Regles.Texte(nectar), Regles.Texte(parties),
                Regles.Texte(MathF.Round(100 * ligne.Victoires / parties)),
                Regles.Texte(ligne.Coups / parties), Regles.Texte(ligne.Degats / Math.Max(1, ligne.Coups)),
                Regles.Texte(ligne.Etoiles / parties),
            };
        }));

    /// <summary>
    /// Creates the tally on first use; Ecrire skips those never dealt, which would divide by zero.
    /// </summary>
    private Ligne De(int num, bool champi = false) =>
        lignes.TryGetValue((champi, num), out var ligne) ? ligne : lignes[(champi, num)] = new();
}
