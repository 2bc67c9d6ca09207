/*
 * A caller driven by Fruit_Invocateur's timer: the sound plays wherever the call runs, but only
 * the game server creates the cloud, with quantity and life from the card. The cloud's floor
 * depends on the side, not on where the caller stands.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Calls a cloud that strikes one after the other.</summary>
public sealed class AI_PommeZeus : Fruit_Invocateur
{
    private PouvoirFoudre Foudre => monFruit.Pouvoir<PouvoirFoudre>();

    protected override float TimeLoading => Foudre.recharge / 10f;

    protected override void FAISMOIMONINVOC()
    {
        SoundManager.CallSound(_IDSon.TirPommeZeus, 0.925f);
        if (MultiplayerEventsManager.IsGameServer)
            ControllerCombat.CreeMonAbsInvoc(_isLeft, Foudre.quant_unite, Foudre.pv, -666, Engins.Zeus, _isLeft ? Floor.up : Floor.bottom);
    }
}
