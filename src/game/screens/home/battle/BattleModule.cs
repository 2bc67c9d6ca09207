using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>
/// The middle page, its pots, the road of the arenas, and where what was won is shown: opened pots, a match's bonus, a new level, a
/// season's end.
/// </summary>
public sealed class BattleModule : GameModule
{
    public override Action[] FullReset => [HomeCombatSprite.Forget, () => HomeCombatPot.HasToShowInfobulle = false];

    public override IEnumerable<string> Images =>
    [
        .. Pictures.In("battle"), .. Pictures.In("arenas"), .. Pictures.In("pots"), .. IdleFighter.Images(FruitNom.Abrico), "effects/puff-1",
        .. Archipelago.Images,
        .. ParamsJeu.params_arenes.SelectMany(static arena => ItemDefile.GetCardsOf(arena.num))
            .Select(static card => CardFace.GetPicture(card.id, card.isChampi())),
        .. Pictures.In("opening"), .. Pictures.In("champions"), .. Pictures.In("pots").Select(static pot => $"{pot}#*"),
        "shop/flowers-2", "shop/gems-1", "effects/spark", "effects/petal", "effects/leaf", "effects/confetti", "effects/shadow",
        "emotes/blue-pompom", "towers/1", "towers/2", "towers/3",
    ];

    public override void Wire()
    {
        ModelJoueur.ArenaUpRequested += HomeCombatSprite.stCallDefile;
        AnimationOuverturePot.Finished += HomeCombatPot.ForceMajSiBonEtat;
    }
}
