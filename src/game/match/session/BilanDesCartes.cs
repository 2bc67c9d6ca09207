namespace Pellomar.Game;

/// <summary>How each card did over many matches: no card should be a must, and none useless.</summary>
public sealed class BilanDesCartes
{
    private const int tailleDeck = 8;

    private sealed class Ligne
    {
        public int Parties, Coups, Degats, Etoiles;
        public float Victoires;
    }

    private readonly Dictionary<int, Ligne> lignes = [];
    private readonly List<(int[] Cartes, bool J1)> decks = [];

    /// <summary>Gives both players cards drawn from those of the first one's arena, all of one level.</summary>
    public (JsonMap J1, JsonMap J2) Distribuer(JsonMap j1, JsonMap j2, Random tirage)
    {
        var niveau = ((JsonMap)j1.GetList("deck", "fruits")![0]!).GetInt("niv");
        var cartes = ParamsJeu.params_fruits.Where(f => f.GetTypeCarte() != ParamsJeu.TypeCarte.NON_INVOQUEE && f.arene_min <= j1.GetInt("arene")).Select(f => f.no_fruit).ToArray();
        decks.Clear();
        return (AvecDeck(j1, true), AvecDeck(j2, false));

        JsonMap AvecDeck(JsonMap joueur, bool estJ1)
        {
            tirage.Shuffle(cartes);
            decks.Add((cartes[..tailleDeck], estJ1));
            return new(joueur)
            {
                ["deck"] = new JsonMap
                {
                    ["fruits"] = new JsonList(cartes.Take(tailleDeck).Select(num => new JsonMap { ["num"] = num, ["niv"] = niveau })),
                    ["champignons"] = joueur.GetList("deck", "champignons"),
                },
            };
        }
    }

    public void Jouer(int num) => De(num).Coups++;

    /// <summary>A fighter of that kind has struck; shots and blows name theirs, powers do not.</summary>
    public void Frapper(Abs_IA victime, int vieApres, int num)
    {
        if (num <= 0 || victime.viesync <= Math.Max(0, vieApres)) return;

        De(num).Degats += victime.viesync - Math.Max(0, vieApres);
        if (victime.IsTower && vieApres <= 0) De(num).Etoiles++;
    }

    /// <param name="statut">1 when the first side won, -1 when the second did.</param>
    public void Finir(int statut)
    {
        foreach (var (cartes, estJ1) in decks)
            foreach (var num in cartes)
            {
                De(num).Parties++;
                De(num).Victoires += (1 + (estJ1 ? statut : -statut)) / 2f;
            }
    }

    /// <summary>The best first. Plays are for a match, harm is for a play.</summary>
    public void Ecrire(TextWriter sortie) => Regles.Tableau(
        sortie,
        ["n°", "card", "nectar", "matches", "won %", "plays", "harm", "stars"],
        lignes.Where(ligne => ligne.Value.Parties > 0).OrderByDescending(ligne => ligne.Value.Victoires / ligne.Value.Parties).Select(static ligne =>
        {
            var (carte, l) = (ModelsFruits.GetFruitByNumAndLvl(ligne.Key, 1), ligne.Value);
            return new[]
            {
                Regles.Texte(carte.num), carte.nom, Regles.Texte(carte.cout_nectar), Regles.Texte(l.Parties), Regles.Texte(MathF.Round(100 * l.Victoires / l.Parties)),
                Regles.Texte((float)l.Coups / l.Parties), Regles.Texte(l.Degats / Math.Max(1, l.Coups)), Regles.Texte((float)l.Etoiles / l.Parties),
            };
        }));

    private Ligne De(int num) => lignes.TryGetValue(num, out var ligne) ? ligne : lignes[num] = new();
}
