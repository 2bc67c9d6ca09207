/*
 * Builds gallery scenes of the battle page, each one a SceneObject made by SampleHome. Page gives
 * the home page alone, while Sheet also takes the action that opens a sheet or starts an
 * animation. What tells the scenes apart is a delegate that changes the sample player, or one
 * passed as "before" that changes the static models. AfterMatch and OpenRoad hold what pairs of
 * scenes share.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Older;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battle page, its pots and its road.</summary>
public static class BattlePage
{
    public static SceneObject GrowingPot() => SampleHome.Page(player: SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9660));

    /// <summary>A finger points a beginner to their first pot.</summary>
    public static SceneObject FirstPot() => SampleHome.Page(player:
        SampleHome.WithPot(TypePot.EARTHEN_POT, readyIn: 9660) + (static player =>
        {
            // Added with +, this runs after the delegate from WithPot, so these two counts win
            // over whatever that one wrote.
            player.PotsOpened = 1;
            player.Part<PotsState>().SpeedUps = 1;
        }));

    public static SceneObject ReadyPot() => SampleHome.Page(player: SampleHome.WithPot(TypePot.GIANT_POT, readyIn: 0));

    public static SceneObject PotToPlant() => SampleHome.Page(player: SampleHome.WithPot(TypePot.NONE));

    public static SceneObject Wands() => SampleHome.Sheet(HomeCombatPot.CallInfoBulleBaguettes, SampleHome.WithPot(TypePot.NONE));

    public static SceneObject WandsWon() =>
        SampleHome.Sheet(static () => HomeCombatPot.DoLanceBaguettes(6, delai: false), SampleHome.WithPot(TypePot.NONE));

    [ShownAt(5)]
    public static SceneObject PotBought() =>
        SampleHome.Sheet(HomeCombatPot.CallAnimGems, SampleHome.WithPot(TypePot.LEGENDARY_POT, readyIn: 9660));

    /// <summary>Cups and flowers fly in, then the sheet about the wands comes.</summary>
    [ShownAt(5)]
    public static SceneObject BackFromVictory() => AfterMatch(Outcome.Won);

    public static SceneObject BackFromDefeat() => AfterMatch(Outcome.Lost);

    public static SceneObject BuyWaitingPot() =>
        SampleHome.Sheet(GestionFicheAchatPot.AfficherFicheAchatPot, SampleHome.WithPot(TypePot.GOLDEN_LEGENDARY_POT, readyIn: 9660));

    public static SceneObject BonusPots() =>
        SampleHome.Sheet(GestionFichePots.AfficherFichePots, static player => player.Part<PotsState>().Stars = 7);

    public static SceneObject ArenaRoad() => SampleHome.Sheet(OpenRoad);

    public static SceneObject ChampionsRoad() => SampleHome.Sheet(OpenRoad, static player => player.AddCups(4000));

    /// <summary>
    /// The first number is below the second here (4, 5) and above it in LostArena (6, 5): that
    /// order makes it a climb or a fall.
    /// </summary>
    [ShownAt(8)]
    public static SceneObject NewArena() => SampleHome.Page(before: static () => ModelJoueur.SetPassageArene(4, 5));

    public static SceneObject LostArena() => SampleHome.Page(before: static () => ModelJoueur.SetPassageArene(6, 5));

    /// <summary>
    /// The arena is looked up when the lambda runs, not while the scene is being described.
    /// </summary>
    public static SceneObject ArenaSheet() =>
        SampleHome.Sheet(static () => GestionFicheArene.AfficherFicheArenes(ParamsJeu.GetParamAreneMoi()!));

    public static SceneObject CardsToUpgrade() => SampleHome.Sheet(GestionFicheUpgradeFruits.AfficherUpgradeFruits);

    /// <summary>
    /// The arguments are worked out before Grant is called, so reward and arena rest on the cups
    /// held before the match.
    /// </summary>
    private static SceneObject AfterMatch(Outcome outcome) => SampleHome.Page(player: player => RewardsService.Grant(
        player, MatchNumbers.Of(Rules.Default).Reward(outcome, 3, player.Cups, player.Cups, Rules.Default.ArenaAt(player.Cups))));

    /// <summary>
    /// The instance is read only when this runs, and a null one throws, so pass it on as an action
    /// instead of calling it directly.
    /// </summary>
    private static void OpenRoad() => HomeCombatDefile.instance!.CallDefile(direk: false);
}
