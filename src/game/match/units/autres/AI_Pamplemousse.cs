/*
 * Plants a fighter that feeds its side instead of striking. Walk brings it to MaxAvancement and
 * switches to Fighting, which here means planted; from then on UpdateFighting fills _tauxElixir
 * and gives one nectar each time timerElixir is passed. UpdateSprite shows the same count as a
 * gauge, and PerteVie wears the unit down under the same condition as production.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Walks to its place and makes nectar there, as long as it lives.</summary>
public sealed class AI_Pamplemousse : Abs_IA
{
    private float _tauxElixir;

    public AI_Pamplemousse()
    {
        CantBeHealed = true;
        Bloqueurs = new(TolBloq: 1.5f) { CrapaudsRestent = true };
    }

    private PouvoirNectar Pouvoir => monFruit.Pouvoir<PouvoirNectar>();

    /// <summary>
    /// A percentage of the lane: 40 on a lane of 20 stops it just past 8.
    /// </summary>
    private float MaxAvancement => Pouvoir.position_fruit / 100f * TailleMap;

    private float timerElixir => Pouvoir.frequence_production / 10f;

    private bool EstPlante => Actual_State == State.Fighting;

    private bool CantElixir => Impuissant;

    protected override void Initafter()
    {
        _tauxElixir = 0;
        CantBeMoved = false;
        // Thousandths of the life it starts with: 20 of 1500 is 30. Nothing is lost on the way or
        // while Impuissant.
        Run(PerteVie((int)(Pouvoir.perte_vie / 1000f * viesync), () => EstPlante && !CantElixir));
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
        if (!EstPlante) base.PerteDeLaCible();
    }

    protected override void ChangeStateToFighting()
    {
        CantBeMoved = true;
        _tauxElixir = 0;
        Run(UpdateSprite());
        Joue(Gestes.Pose);
    }

    private IEnumerator<Wait> UpdateSprite()
    {
        // The test comes last so that one more pass after it leaves Fighting sends null instead of
        // a level.
        do
        {
            yield return Wait.For(0.15f);
            Vue?.MonElixir(EstPlante && !isCrapauted ? _tauxElixir / timerElixir : null);
        }
        while (EstPlante);
    }

    protected override void UpdateFighting()
    {
        // The count is kept, so production goes on from where it stopped.
        if (CantElixir) return;

        _tauxElixir += Time.Delta;
        if (_tauxElixir <= timerElixir) return;

        _tauxElixir = 0;
        // Only the game server changes the amount here; the other devices just show and play the
        // gain.
        if (MultiplayerEventsManager.IsGameServer) PartieController.Jauge(_isLeft).QuantityElixir++;
        Vue?.NectarPlusUn();
        SoundManager.CallSound(_IDSon.PamplemousseNectarUp);
        After(0.1f, CallNectarUp);
    }

    private void CallNectarUp() => callFunctionFromServer(FighterAct.MakeNectar, _isLeft ? 0 : 1, 0, 0, 0);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        // The device that decides the match sees it as the host does.
        if (id == FighterAct.MakeNectar) EvenementsDePartie.ProduireNectar(isleft: a == 0 == ParamsPartie.IsHote);
    }
}
