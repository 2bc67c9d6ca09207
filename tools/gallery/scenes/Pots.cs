using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>Every kind of pot as it opens, and the other places where something is won.</summary>
public static class Pots
{
    public static SceneObject PotGratuit() => Ouvrir(TypePot.FREE_POT);

    public static SceneObject PotEtoile() => Ouvrir(TypePot.STARY_POT);

    public static SceneObject PotDeTerre() => Ouvrir(TypePot.EARTHEN_POT);

    public static SceneObject PotDOr() => Ouvrir(TypePot.GOLDEN_POT);

    public static SceneObject PotGeant() => Ouvrir(TypePot.GIANT_POT);

    public static SceneObject PotDeLuxe() => Ouvrir(TypePot.LEGENDARY_POT);

    public static SceneObject PotDeLaReine() => Ouvrir(TypePot.GOLDEN_LEGENDARY_POT);

    public static SceneObject PotAChampignons() => Ouvrir(TypePot.MUSHROOM_POT);

    public static SceneObject PotDeClub() => Ouvrir(TypePot.CLUBS_POT, rang: 7);

    public static SceneObject PotDeChampion() => Ouvrir(TypePot.CHAMPION_POT, rang: 4);

    public static SceneObject PotRare() => Ouvrir(TypePot.RARE_POT);

    /// <summary>A film: flowers, gems, a common, a new card, a mushroom, a legendary and the summary, with a tap now and then.</summary>
    [ShownAt(12)]
    public static SceneObject Recolte() => Film(() => Recoltes.Complete, secondes: 2.5f);

    /// <summary>The same for a pot so full that its summary changes form, at a gallop.</summary>
    public static SceneObject GrandeRecolte() => Film(secondes: 0.2f, pot: () => new(TypePot.GIANT_POT, Flowers: 640, Gems: 8,
        [.. Rules.Shipped.Cards.Where(carte => carte is { Arena: 1, Rarity: < TypeCarte.LEGENDARY }).Take(10)
            .Select(carte => new Lot(carte.Id, 12))]));

    public static SceneObject Decouverte() => Vitrine.Fiche(
        () => MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(null, id: 13, count: 10, isChampi: false));

    public static SceneObject ApresVictoire() => ApresMatch(Outcome.Won, potEnCours: true);

    public static SceneObject ApresDefaite() => ApresMatch(Outcome.Lost, potEnCours: false);

    [ShownAt(8)]
    public static SceneObject NiveauSuperieur() => Vitrine.Fiche(AffichageLevelUp.AfficheLevelUp);

    public static SceneObject NiveauActuel() => Vitrine.Fiche(AffichageLevelUp.AfficheLevelActuel);

    public static SceneObject Saison() => Vitrine.Fiche(() => FicheSaison.AfficherFicheResumeSaison(ParamsChampionnat.paliers[4], 5));

    [ShownAt(6)]
    public static SceneObject FinDeSaison() => FinirLaSaison(coupes: 5420);

    [ShownAt(6)]
    public static SceneObject FinDeSaisonSansPot() => FinirLaSaison(coupes: 4260);

    private static SceneObject Ouvrir(TypePot type, int rang = 0) => Vitrine.FicheApres(
        () => Recoltes.Recevoir(
            PotDraw.Draw(Rules.Shipped, type, arena: 8, new(1), tier: type == TypePot.CHAMPION_POT ? rang : null) with { Slot = rang }),
        static () => Recoltes.Montrer());

    private static SceneObject Film(Func<PotContent> pot, float secondes) => Vitrine.Fiche(() =>
    {
        Recoltes.Ouvrir(pot());
        MenuViewSprite.AnimeOuverturePot.Add(new Doigt(secondes));
    });

    private static SceneObject ApresMatch(Outcome issue, bool potEnCours) =>
        Vitrine.FicheApres(() => Recoltes.FinirUnMatch(issue, potEnCours), GestionFichePertePartie.AfficherFichePertePartie);

    private static SceneObject FinirLaSaison(int coupes) =>
        Vitrine.FicheApres(() => Recoltes.FinirLaSaison(coupes), FicheResultatSaison.AfficherFicheResultatSaison);

    /// <summary>Taps until the summary.</summary>
    private sealed class Doigt(float secondes) : Component<AnimationOuverturePot>
    {
        protected override void OnStart() => Run(Taper());

        private IEnumerator<Wait> Taper()
        {
            while (!Owner.AuResume)
            {
                yield return Wait.For(secondes);

                Owner.Toucher();
            }
        }
    }
}
