using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Units;

/// <summary>Calls a cloud that strikes one enemy after another. The sound of his call stops when he dies.</summary>
public sealed class AI_PommeZeus() : Fruit_Caster(TolBloq: 2)
{
    /// <summary>The place of a cloud that looks for its victims itself.</summary>
    private const int everywhere = -666;

    private PouvoirFoudre Power => monFruit.Power<PouvoirFoudre>();

    protected override float TimeLoading => Power.recharge / 10f;

    protected override void Initafter()
    {
        StopSoundOnMe();
        base.Initafter();
    }

    public void LanceZeus()
    {
        if (IsGone) return;

        _load = 0;
        View?.FoudreZeusFX();
        CallSoundOnMe((_IDSon.TirPommeZeus, 0.925f), ToLoop: false);
        if (MultiplayerEventsManager.IsGameServer)
            ControllerCombat.CreeMonAbsInvoc(_isLeft, Power.quant_unite, Power.pv, everywhere, Vehicles.Zeus, _isLeft ? Floor.up : Floor.bottom);
    }

    protected override void DoUnSpawnEtage()
    {
        base.DoUnSpawnEtage();
        _load = Math.Min(_load, TimeLoading) - 0.75f;
    }

    protected override void ChangeToDying()
    {
        StopSoundOnMe();
        base.ChangeToDying();
    }

    public override void DieNoSynchro()
    {
        StopSoundOnMe();
        base.DieNoSynchro();
    }

    public override void GoToFinalIdle()
    {
        StopSoundOnMe();
        base.GoToFinalIdle();
    }
}
