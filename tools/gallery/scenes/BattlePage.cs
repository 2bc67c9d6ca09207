using Pellomar.Game.Ancien;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battle page, its pots and its road.</summary>
public static class BattlePage
{
    public static SceneObject PotQuiPousse() => SampleHome.Page(player: SampleHome.WithPot(TypePot.GOLDEN_POT, readyIn: 9660));

    /// <summary>A finger points a beginner to their first pot.</summary>
    public static SceneObject PremierPot() => SampleHome.Page(player:
        SampleHome.WithPot(TypePot.EARTHEN_POT, readyIn: 9660) + (static player =>
        {
            player.PotsOpened = 1;
            player.Part<PotShelf>().SpeedUps = 1;
        }));

    public static SceneObject PotPret() => SampleHome.Page(player: SampleHome.WithPot(TypePot.GIANT_POT, readyIn: 0));

    public static SceneObject PotAPlanter() => SampleHome.Page(player: SampleHome.WithPot(TypePot.NONE));

    public static SceneObject Baguettes() => SampleHome.Sheet(HomeCombatPot.CallInfoBulleBaguettes, SampleHome.WithPot(TypePot.NONE));

    public static SceneObject BaguettesGagnees() =>
        SampleHome.Sheet(static () => HomeCombatPot.DoLanceBaguettes(6, delai: false), SampleHome.WithPot(TypePot.NONE));

    [ShownAt(5)]
    public static SceneObject PotAchete() =>
        SampleHome.Sheet(HomeCombatPot.CallAnimGems, SampleHome.WithPot(TypePot.LEGENDARY_POT, readyIn: 9660));

    /// <summary>Cups and flowers fly in, then the sheet about the wands comes.</summary>
    [ShownAt(5)]
    public static SceneObject RetourDeVictoire() => AfterMatch(Outcome.Won);

    public static SceneObject RetourDeDefaite() => AfterMatch(Outcome.Lost);

    public static SceneObject AchatDuPot() =>
        SampleHome.Sheet(GestionFicheAchatPot.AfficherFicheAchatPot, SampleHome.WithPot(TypePot.GOLDEN_LEGENDARY_POT, readyIn: 9660));

    public static SceneObject PotsBonus() =>
        SampleHome.Sheet(GestionFichePots.AfficherFichePots, static player => player.Part<PotShelf>().Stars = 7);

    public static SceneObject Route() => SampleHome.Sheet(OpenRoad);

    public static SceneObject RouteDesChampions() => SampleHome.Sheet(OpenRoad, static player => player.AddCups(4000));

    [ShownAt(8)]
    public static SceneObject NouvelleArene() => SampleHome.Page(before: static () => ModelJoueur.SetPassageArene(4, 5));

    public static SceneObject ArenePerdue() => SampleHome.Page(before: static () => ModelJoueur.SetPassageArene(6, 5));

    public static SceneObject FicheDArene() =>
        SampleHome.Sheet(static () => GestionFicheArene.AfficherFicheArenes(ParamsJeu.GetParamAreneMoi()!));

    public static SceneObject CartesAAmeliorer() => SampleHome.Sheet(GestionFicheUpgradeFruits.AfficherUpgradeFruits);

    private static SceneObject AfterMatch(Outcome outcome) => SampleHome.Page(player: player => RewardsService.Grant(
        player, MatchNumbers.Of(Rules.Shipped).Reward(outcome, 3, player.Cups, player.Cups, Rules.Shipped.ArenaAt(player.Cups))));

    private static void OpenRoad() => HomeCombatDefile.instance!.CallDefile(direk: false);
}
