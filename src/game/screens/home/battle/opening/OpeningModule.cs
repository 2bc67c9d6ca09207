using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>Where what was won is shown: the opening of pots, a match's bonus, a new level, a season's end.</summary>
public sealed class OpeningModule : GameModule
{
    public override IEnumerable<string> Images =>
    [
        .. Pictures.In("opening"), .. Pictures.In("champions"), .. Pictures.In("pots").Select(static pot => $"{pot}#*"),
        "shop/flowers-2", "shop/gems-1", "effects/spark", "effects/petal", "effects/leaf", "effects/confetti", "effects/shadow",
        "emotes/blue-pompom", "towers/1", "towers/2", "towers/3",
    ];
}
