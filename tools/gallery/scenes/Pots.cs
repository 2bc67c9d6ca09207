/*
 * Prepares rewards on the sample home and opens the sheet or animation that presents them. Open
 * draws the content of a pot by the game's default rules, while Film takes content made by hand
 * and adds a Tapper that leads the animation to its summary. The scenes after a match or a season
 * first bring about the result through SampleRewards, then open the sheet that reports it.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>Every kind of pot as it opens, and the other places where something is won.</summary>
public static class Pots
{
    public static SceneObject FreePot() => Open(TypePot.FREE_POT);

    public static SceneObject StarPot() => Open(TypePot.STARY_POT);

    public static SceneObject ClayPot() => Open(TypePot.EARTHEN_POT);

    public static SceneObject GoldPot() => Open(TypePot.GOLDEN_POT);

    public static SceneObject GiantPot() => Open(TypePot.GIANT_POT);

    public static SceneObject LuxuryPot() => Open(TypePot.LEGENDARY_POT);

    public static SceneObject QueensPot() => Open(TypePot.GOLDEN_LEGENDARY_POT);

    public static SceneObject MushroomPot() => Open(TypePot.MUSHROOM_POT);

    /// <summary>
    /// The rank only becomes the content's Slot here; Open passes no tier for this type.
    /// </summary>
    public static SceneObject ClanPotOpening() => Open(TypePot.CLUBS_POT, rank: 7);

    public static SceneObject ChampionPot() => Open(TypePot.CHAMPION_POT, rank: 4);

    public static SceneObject RarePot() => Open(TypePot.RARE_POT);

    /// <summary>A film: flowers, gems, a common, a new card, a mushroom, a legendary and the summary, with a tap now and then.</summary>
    [ShownAt(12)]
    public static SceneObject Harvest() => Film(() => SampleRewards.FullPot, seconds: 2.5f);

    /// <summary>A film with quick taps: the pot is so full that its summary changes form.</summary>
    public static SceneObject LargeHarvest() => Film(seconds: 0.2f, pot: () => new(TypePot.GIANT_POT, Flowers: 640, Gems: 8,
        [.. Rules.Default.Cards.Where(card => card is { Arena: 1, Rarity: < TypeCarte.LEGENDARY }).Take(10)
            .Select(card => new Lot(card.Id, 12))]));

    public static SceneObject Discovery() => SampleHome.Sheet(
        () => MenuViewSprite.AnimeOuverturePot.LanceAnimeDecouverteDeCarte(null, id: 13, count: 10, isChampi: false));

    public static SceneObject AfterVictory() => AfterMatch(Outcome.Won, potGrowing: true);

    public static SceneObject AfterDefeat() => AfterMatch(Outcome.Lost, potGrowing: false);

    [ShownAt(8)]
    public static SceneObject LevelUp() => SampleHome.Sheet(AffichageLevelUp.AfficheLevelUp);

    public static SceneObject CurrentLevel() => SampleHome.Sheet(AffichageLevelUp.AfficheLevelActuel);

    public static SceneObject Season() => SampleHome.Sheet(() => FicheSaison.AfficherFicheResumeSaison(ParamsChampionnat.paliers[4], 5));

    /// <summary>
    /// Differs from SeasonEndWithoutPot in the cups alone, so the two totals must stay on either
    /// side of what earns a pot.
    /// </summary>
    [ShownAt(6)]
    public static SceneObject SeasonEnd() => EndSeason(cups: 5420);

    [ShownAt(6)]
    public static SceneObject SeasonEndWithoutPot() => EndSeason(cups: 4260);

    /// <summary>
    /// The rank always ends up in Slot, but counts as a tier for the champion pot only: ChampionPot
    /// draws with tier 4 and Slot 4, ClanPotOpening with tier null and Slot 7.
    /// </summary>
    private static SceneObject Open(TypePot type, int rank = 0) => SampleHome.SheetAfter(
        () => SampleRewards.Receive(
            PotDraw.Draw(Rules.Default, type, arena: 8, new(1), tier: type == TypePot.CHAMPION_POT ? rank : null) with { Slot = rank }),
        static () => SampleRewards.Show());

    /// <summary>
    /// The pot is passed as a function, so its content is made when the sheet's action runs and not
    /// when the scene is described.
    /// </summary>
    private static SceneObject Film(Func<PotContent> pot, float seconds) => SampleHome.Sheet(() =>
    {
        SampleRewards.Open(pot());
        // The tapper has to sit on the animation itself, because it reads IsAtSummary and calls
        // Touch on its Owner.
        MenuViewSprite.AnimeOuverturePot.Add(new Tapper(seconds));
    });

    private static SceneObject AfterMatch(Outcome outcome, bool potGrowing) =>
        SampleHome.SheetAfter(() => SampleRewards.EndMatch(outcome, potGrowing), GestionFichePertePartie.AfficherFichePertePartie);

    private static SceneObject EndSeason(int cups) =>
        SampleHome.SheetAfter(() => SampleRewards.EndSeason(cups), FicheResultatSaison.AfficherFicheResultatSaison);

    /// <summary>Taps until the summary.</summary>
    private sealed class Tapper(float seconds) : Component<AnimationOuverturePot>
    {
        protected override void OnStart() => Run(Tap());

        private IEnumerator<Wait> Tap()
        {
            // Each tap follows a wait, so the first comes after 2.5 s in Harvest and 0.2 s in
            // LargeHarvest. The loop ends by the animation's state, not by a count, and so suits a
            // pot of any size.
            while (!Owner.IsAtSummary)
            {
                yield return Wait.For(seconds);

                Owner.Touch();
            }
        }
    }
}
