using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes ahead; for those behind it has something else.</summary>
public sealed class AI_Papaye : Fruit_Melee
{
    private const int prout = 62, derriere = 94;
    private const float MargeEpaisseurDetection = 1.5f;
    private float timerFart;
    private float prouttime;
    private float TimerAttack;
    private bool HasFruitBack;
    private int niveauChosenForProut;

    private PouvoirProut Pouvoir => monFruit.Pouvoir<PouvoirProut>();

    protected override void Initafter()
    {
        prouttime = 0;
        HasFruitBack = false;
        timerFart = 0.25f;
        TimerAttack = 0;
        CantSwappeEtage = false;
        Run(DetectionFruitArriere());
    }

    private IEnumerator<Wait> DetectionFruitArriere()
    {
        while (true)
        {
            yield return Wait.For(0.15f);
            niveauChosenForProut = Detect();
            if (niveauChosenForProut >= 0 != HasFruitBack) callFunctionFromServer(derriere, niveauChosenForProut >= 0 ? 0 : 1, 0, 0, 0);
            // With somebody behind, it stays on this floor.
            CantSwappeEtage = HasFruitBack;
        }
    }

    /// <summary>The height of those behind: 0 on foot, 1 in the air, -1 nobody. Its own height counts first.</summary>
    private int Detect()
    {
        var niveau = -1;
        if (CantRepositionne || isOutMap) return niveau;

        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (ia is Fruit_Cactus or { Initialized: false } || ia.FloorFruit != FloorFruit || ia.isCrapauted
                || ia.NumFruit == FruitNom.Mine || ia.viesync < 1 || ia.DistanceParcourueX is > 15 or < -10)
                continue;
            if (ia.GetDistanceXInverse > DistanceParcourueX - MargeEpaisseurDetection) continue;

            niveau = ia.isaerien ? 1 : 0;
            if (ia.isaerien == isaerien) break;
        }

        return niveau;
    }

    protected override void BehaviourFruit()
    {
        if (Initialized && !Impuissant)
        {
            timerFart -= Time.Delta;
            prouttime -= Time.Delta;
            TimerAttack -= Time.Delta;
            if (TimerAttack <= 0 && timerFart <= 0 && HasFruitBack && Detect() is >= 0 and var niveau)
            {
                callFunctionFromServer(prout, niveau, 0, 0, 0);
                return;
            }
        }

        base.BehaviourFruit();
    }

    public override void DoCallFunction(int id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == derriere) HasFruitBack = a == 0;
        if (id != prout) return;

        niveauChosenForProut = a;
        timerFart = Pouvoir.frequence / 10f + 1;
        prouttime = 1;
        _anim?.Restart(Gestes.Special);
    }

    public override void MomentSpecial()
    {
        SoundManager.CallSound(_IDSon.TirProut, 0.75f);
        Prout.Lacher(this, niveauChosenForProut == 1, Pouvoir.duree / 10f, Pouvoir.pv_sec);
    }

    protected override void Walk()
    {
        if (prouttime <= 0 && !HasFruitBack) base.Walk();
        else _setPosition();
    }

    protected override void Attack()
    {
        if (prouttime > 0 || (timerFart <= 0 && HasFruitBack)) return;

        base.Attack();
        TimerAttack = 1;
    }
}
