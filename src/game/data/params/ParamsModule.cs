/*
 * Clears game state at two depths: Reset drops the running match, while FullReset also empties its
 * player list and forgets the parameters.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

public sealed class ParamsModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.RunningMatch, ModelPartieEnCours.Reset)];

    public override Action[] FullReset =>
    [
        ParamsJeu.Forget,
        ModelPartieEnCours.Reset,
        () => ModelPartieEnCours.joueurs.Clear(),
        ParamsPartie.Forget,
        FromGestionPartie.Forget,
    ];
}
