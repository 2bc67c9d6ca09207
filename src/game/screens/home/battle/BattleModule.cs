using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Battle;

/// <summary>The middle page, its pots and the road of the arenas.</summary>
public sealed class BattleModule : GameModule
{
    public override Action[] FullReset => [HomeCombatSprite.Forget, () => HomeCombatPot.HasToShowInfobulle = false];

    public override IEnumerable<string> Images =>
    [
        .. Pictures.In("battle"), .. Pictures.In("arenas"), .. Pictures.In("pots"), .. IdleFighter.Images(FruitNom.Abrico), "effects/puff-1",
        .. Archipelago.Images,
        .. ParamsJeu.params_arenes.SelectMany(static arena => ItemDefile.GetCardsOf(arena.num))
            .Select(static card => CardFace.GetPicture(card.id, card.isChampi())),
    ];

    public override void Wire()
    {
        ModelJoueur.ArenaUpRequested += HomeCombatSprite.stCallDefile;
        AnimationOuverturePot.Finished += HomeCombatPot.ForceMajSiBonEtat;
    }
}
