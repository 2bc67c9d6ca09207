/*
 * Walks to a set share of the lane, then uses the Fighting state for producing instead of
 * striking. Walk makes the switch, ChangeStateToFighting plants it, and UpdateFighting fills
 * _tauxElixir until a drop is due. UpdateSprite shows the progress meanwhile, and MakeNectar
 * reports each drop to the match.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Units;

/// <summary>Walks to its place and makes nectar there, as long as it lives.</summary>
public sealed class AI_Pamplemousse : Abs_IA
{
    private float _tauxElixir;

    public AI_Pamplemousse()
    {
        CantBeHealed = true;
        BlockingRule = new(TolBloq: 1.5f) { CanToadsBlock = true };
    }

    private PouvoirNectar Power => monFruit.Power<PouvoirNectar>();

    /// <summary>
    /// A percentage of the lane: 40 stops it once it has passed four tenths of TailleMap.
    /// </summary>
    private float MaxAvancement => Power.position_fruit / 100f * TailleMap;

    private float timerElixir => Power.frequence_production / 10f;

    private bool IsPlanted => Actual_State == State.Fighting;

    private bool CantElixir => IsIncapacitated;

    protected override void Initafter()
    {
        _tauxElixir = 0;
        CantBeMoved = false;
        // The loss is fixed from the starting life and cut to a whole number: perte_vie 50 with
        // viesync 410 gives 20. It applies only while planted and able to act.
        Run(PerteVie((int)(Power.perte_vie / 1000f * viesync), () => IsPlanted && !CantElixir));
    }

    protected override void Walk()
    {
        if (DistanceParcourueX <= MaxAvancement) base.Walk();
        else Actual_State = State.Fighting;
    }

    protected override void Attack() { }

    protected override void ChangeToLoading_Attack() { }

    // Frost makes others let go and walk; it has nothing to let go, and would lose the drop it has begun.
    public override void PerteDeLaCible()
    {
        if (!IsPlanted) base.PerteDeLaCible();
    }

    protected override void ChangeStateToFighting()
    {
        CantBeMoved = true;
        _tauxElixir = 0;
        Run(UpdateSprite());
        PlayAnimation(AnimationStates.Plant);
    }

    private IEnumerator<Wait> UpdateSprite()
    {
        // The test comes last, so one more pass after it leaves the state sends null to the view.
        do
        {
            yield return Wait.For(0.15f);
            View?.MonElixir(IsPlanted && !isCrapauted ? _tauxElixir / timerElixir : null);
        }
        while (IsPlanted);
    }

    protected override void UpdateFighting()
    {
        // Progress is held, not lost, while it is incapacitated.
        if (CantElixir) return;

        _tauxElixir += Time.Delta;
        if (_tauxElixir <= timerElixir) return;

        _tauxElixir = 0;
        // Only the game server adds to the gauge; the sign and the sound are not tied to it.
        if (MultiplayerEventsManager.IsGameServer) PartieController.GetGauge(_isLeft).QuantityElixir++;
        View?.NectarPlusUn();
        SoundManager.CallSound(_IDSon.PamplemousseNectarUp);
        After(0.1f, CallNectarUp);
    }

    private void CallNectarUp() => callFunctionFromServer(FighterAct.MakeNectar, _isLeft ? 0 : 1, 0, 0, 0);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        // The device that decides the match sees it as the host does.
        if (id == FighterAct.MakeNectar) MatchEvents.ProduceNectar(isleft: a == 0 == ParamsPartie.IsHote);
    }
}
