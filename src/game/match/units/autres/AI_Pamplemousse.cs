using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Walks to its place and makes nectar there, as long as it lives.</summary>
public sealed class AI_Pamplemousse : Abs_IA
{
    private const int nectar = 23;
    private float _tauxElixir;

    public AI_Pamplemousse() => CantBeHealed = true;

    private PouvoirNectar Pouvoir => monFruit.Pouvoir<PouvoirNectar>();

    private float MaxAvancement => Pouvoir.position_fruit / 100f * TailleMap;

    protected override void Initafter()
    {
        _tauxElixir = 0;
        CantBeMoved = false;
        Run(PerteVie((int)(Pouvoir.perte_vie / 1000f * viesync), () => Actual_State == State.Fighting && !Impuissant));
    }

    protected override void Walk()
    {
        if (DistanceParcourueX <= MaxAvancement) base.Walk();
        else Actual_State = State.Fighting;
    }

    protected override void ChangeStateToFighting()
    {
        _tauxElixir = 0;
        CantBeMoved = true;
        Joue(Gestes.Special);
    }

    protected override void UpdateFighting()
    {
        if (Impuissant) return;

        _tauxElixir += Time.Delta;
        if (_tauxElixir <= Pouvoir.frequence_production / 10f) return;

        _tauxElixir = 0;
        SoundManager.CallSound(_IDSon.PamplemousseNectarUp);
        if (MultiplayerEventsManager.IsGameServer) PartieController.Jauge(_isLeft).QuantityElixir++;
        callFunctionFromServer(nectar, _isLeft ? 0 : 1, 0, 0, 0);
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == nectar) Vue?.Produire();
    }

    protected override (float Rayon, bool ParTous)? Arret => (1.5f, false);
}
