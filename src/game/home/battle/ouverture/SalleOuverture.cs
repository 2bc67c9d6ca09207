using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>Where what was won is shown: the opening of pots, a match's bonus, a new level, a season's end.</summary>
public sealed class SalleOuverture : Salle
{
    public override Action[] Oubli => [AnimationOuverturePot.Oublier, AffichageLevelUp.Oublier];

    private static IEnumerable<string> Images =>
    [
        .. Pictures.In("ouverture"), .. Pictures.In("champions"), .. Pictures.In("pots").Select(static pot => $"{pot}#*"),
        "boutique/fleurs-2", "boutique/gemmes-1", "effets/etincelle", "effets/petale", "effets/feuille", "effets/confetti", "effets/ombre",
    ];

    public override void Brancher()
    {
        GameController.Connecte += () => _ = Pictures.ReadAhead(Images);
        Liens.AfficheLevelActuel = AffichageLevelUp.AfficheLevelActuel;
        Liens.AfficherFichePertePartie = GestionFichePertePartie.AfficherFichePertePartie;
    }
}
