using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>Where what was won is shown: the opening of pots, a match's bonus, a new level, a season's end.</summary>
public sealed class OpeningModule : GameModule
{
    public override Action[] FullReset => [AffichageLevelUp.Forget];

    public override IEnumerable<string> Images =>
    [
        .. Pictures.In("ouverture"), .. Pictures.In("champions"), .. Pictures.In("pots").Select(static pot => $"{pot}#*"),
        "boutique/fleurs-2", "boutique/gemmes-1", "effets/etincelle", "effets/petale", "effets/feuille", "effets/confetti", "effets/ombre",
        "emotes/bleue-pompom", "tours/1", "tours/2", "tours/3",
    ];
}
