using Pellomar.Game.Ancien;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battle page, its pots and its road.</summary>
public static class BattlePage
{
    public static SceneObject PotQuiPousse() => Vitrine.Accueil(joueur: Vitrine.Pot(TypePot.GOLDEN_POT, dans: 9660));

    /// <summary>A finger shows a beginner his first pot.</summary>
    public static SceneObject PremierPot() => Vitrine.Accueil(joueur: Vitrine.Pot(TypePot.EARTHEN_POT, dans: 9660) + (static joueur =>
    {
        joueur.PotsOpened = 1;
        joueur.Part<PotShelf>().SpeedUps = 1;
    }));

    public static SceneObject PotPret() => Vitrine.Accueil(joueur: Vitrine.Pot(TypePot.GIANT_POT, dans: 0));

    public static SceneObject PotAPlanter() => Vitrine.Accueil(joueur: Vitrine.Pot(TypePot.NONE));

    public static SceneObject Baguettes() => Vitrine.Fiche(HomeCombatPot.CallInfoBulleBaguettes, Vitrine.Pot(TypePot.NONE));

    public static SceneObject BaguettesGagnees() =>
        Vitrine.Fiche(static () => HomeCombatPot.DoLanceBaguettes(6, delai: false), Vitrine.Pot(TypePot.NONE));

    [ShownAt(5)]
    public static SceneObject PotAchete() => Vitrine.Fiche(HomeCombatPot.CallAnimGems, Vitrine.Pot(TypePot.LEGENDARY_POT, dans: 9660));

    /// <summary>Cups and flowers fly in, then the sheet about the wands comes.</summary>
    [ShownAt(5)]
    public static SceneObject RetourDeVictoire() => Revenir(Outcome.Won);

    public static SceneObject RetourDeDefaite() => Revenir(Outcome.Lost);

    public static SceneObject AchatDuPot() =>
        Vitrine.Fiche(GestionFicheAchatPot.AfficherFicheAchatPot, Vitrine.Pot(TypePot.GOLDEN_LEGENDARY_POT, dans: 9660));

    public static SceneObject PotsBonus() =>
        Vitrine.Fiche(GestionFichePots.AfficherFichePots, static joueur => joueur.Part<PotShelf>().Stars = 7);

    public static SceneObject Route() => Vitrine.Fiche(OuvrirLaRoute);

    public static SceneObject RouteDesChampions() => Vitrine.Fiche(OuvrirLaRoute, static joueur => joueur.AddCups(4000));

    [ShownAt(8)]
    public static SceneObject NouvelleArene() => Vitrine.Accueil(avant: static () => ModelJoueur.SetPassageArene(4, 5));

    public static SceneObject ArenePerdue() => Vitrine.Accueil(avant: static () => ModelJoueur.SetPassageArene(6, 5));

    public static SceneObject FicheDArene() =>
        Vitrine.Fiche(static () => GestionFicheArene.AfficherFicheArenes(ParamsJeu.GetParamAreneMoi()!));

    public static SceneObject CartesAAmeliorer() => Vitrine.Fiche(GestionFicheUpgradeFruits.AfficherUpgradeFruits);

    private static SceneObject Revenir(Outcome issue) => Vitrine.Accueil(joueur: joueur => RewardsService.Grant(
        joueur, MatchNumbers.Of(Rules.Shipped).Reward(issue, 3, joueur.Cups, joueur.Cups, Rules.Shipped.ArenaAt(joueur.Cups))));

    private static void OuvrirLaRoute() => HomeCombatDefile.instance!.CallDefile(direk: false);
}
