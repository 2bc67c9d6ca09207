/*
 * Strikes ahead like its base, but releases a cloud when an enemy is behind. A search every 0.15
 * seconds, repeated just before a cloud, sends its findings through callFunctionFromServer, and
 * DoCallFunction turns them into HasFruitBack and the gesture. Three countdowns, lowered in
 * BehaviourFruit, keep blow and cloud apart: timerFart runs until the next cloud may start,
 * prouttime while one is under way, TimerAttack after a blow.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes ahead; for those behind it has something else.</summary>
public sealed class AI_Papaye : Fruit_Melee
{
    private const int personne = -1, auSol = 0, auCiel = 1;
    private const float MargeEpaisseurDetection = 1.5f, AttackDuration = 1, FartDuration = 1;

    private float timerFart;
    private float prouttime;
    private float TimerAttack;
    private bool HasFruitBack;
    private int niveauChosenForProut;

    /// <summary>The height of the running cloud. The search for those behind goes on meanwhile, and may find nobody.</summary>
    private bool Sky;

    private PouvoirProut Pouvoir => monFruit.Pouvoir<PouvoirProut>();

    protected override bool TientSonGeste => prouttime > 0;

    protected override void Initafter()
    {
        prouttime = 0;
        HasFruitBack = false;
        // The first search comes after 0.15 seconds, so its result can be in before the first
        // cloud is allowed.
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
            if (EstParti) yield break;

            Detect();
        }
    }

    /// <summary>Looks for those behind. Its own height counts first.</summary>
    private void Detect()
    {
        if (HasFruitBack) CallChangeHasBack(false);
        niveauChosenForProut = personne;
        if (CantRepositionne) return;

        // An enemy at its own height ends the search; failing that, the last one found decides the
        // cloud's height.
        foreach (var ia in ControllerCombat.Units(!_isLeft))
        {
            if (!EstDerriere(ia)) continue;

            if (!HasFruitBack) CallChangeHasBack(true);
            niveauChosenForProut = ia.isaerien ? auCiel : auSol;
            if (ia.isaerien == isaerien) break;
        }

        // With somebody behind, it stays on this floor.
        CantSwappeEtage = HasFruitBack;
    }

    /// <summary>
    /// Both must be between -10 and 15 on the lane, and the enemy at least 1.5 behind: seen from 6,
    /// one at 4.5 counts, one at 5 does not.
    /// </summary>
    private bool EstDerriere(Abs_IA ia) =>
        ia is not Fruit_Cactus and { Initialized: true, isCrapauted: false, NumFruit: not FruitNom.Mine, viesync: >= 1 }
        && ia.FloorFruit == FloorFruit && SurLaVoie(ia) && SurLaVoie(this)
        && ia.GetDistanceXInverse <= DistanceParcourueX - MargeEpaisseurDetection;

    private static bool SurLaVoie(Abs_IA ia) => ia.DistanceParcourueX is >= -10 and <= 15;

    /// <summary>
    /// 0 says that somebody is behind, 1 that nobody is; DoCallFunction reads it the same way.
    /// </summary>
    private void CallChangeHasBack(bool hfb) => callFunctionFromServer(FighterAct.NoticeEnemyBehind, hfb ? 0 : 1, 0, 0, 0);

    private void CallAttackFart() => callFunctionFromServer(FighterAct.Fart, niveauChosenForProut, 0, 0, 0);

    protected override void BehaviourFruit()
    {
        if (Initialized && !EstParti && !Impuissant && !IsIdlingForEnd)
        {
            timerFart -= Time.Delta;
            prouttime -= Time.Delta;
            TimerAttack -= Time.Delta;
            if (TimerAttack <= 0 && timerFart <= 0 && HasFruitBack)
            {
                // The last search may be 0.15 seconds old, so it looks again first. Either way the
                // base behaviour is skipped for this frame.
                Detect();
                if (HasFruitBack) CallAttackFart();
                return;
            }
        }

        base.BehaviourFruit();
    }

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.NoticeEnemyBehind) HasFruitBack = a == 0;
        if (id == FighterAct.Fart) AttackFart(a);
    }

    private void AttackFart(int niveau)
    {
        Sky = niveau != auSol;
        // The card counts in tenths: a frequence of 30 gives 3 + 1 = 4 seconds from one start to
        // the next, at the earliest.
        timerFart = Pouvoir.frequence / 10f + 1;
        prouttime = FartDuration;
        _anim?.Restart(Gestes.Prout);
    }

    /// <summary>
    /// Uses the height that AttackFart kept in Sky. With no life left, or once the match has
    /// stopped, the cloud still comes, but unheard.
    /// </summary>
    public void InstancieMonProutAuCul()
    {
        if (EstParti) return;

        if (!PartieController.Stop && viesync > 0) SoundManager.CallSound(_IDSon.TirProut, 0.75f);
        Prout.Lacher(this, Sky, Pouvoir.duree / 10f, Pouvoir.pv_sec);
    }

    protected override void Walk()
    {
        _setPosition();
        if (prouttime > 0) return;

        if (HasFruitBack) Joue(Gestes.Repos);
        else base.Walk();
    }

    // Others ask the match for the blow. Here each device starts it by itself, since only it knows whether a cloud is due instead.
    protected override void UpdateFighting()
    {
        if (DoitLacher || !CheckIfTargetTooNearAndNotSameStage)
        {
            PerteDeLaCible();
            return;
        }

        if (_timer > 0)
        {
            DistanceCalcules();
            if ((timerFart > 0 || !HasFruitBack) && prouttime <= 0) Attack();
        }

        _setPosition();
    }

    protected override void Attack()
    {
        // Set before the check, so that a blow given up for a cloud still costs the full wait.
        _timer = -monFruit.attaque_fequence;
        if (prouttime > 0) return;

        base.Attack();
        TimerAttack = AttackDuration;
    }
}
