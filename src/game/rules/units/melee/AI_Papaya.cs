/*
 * Fights ahead like a melee fruit while a loop looks every 0.15 s for enemies behind. The result
 * travels through NoticeEnemyBehind into HasFruitBack, which makes it stand still and keeps it on
 * its floor. When both the cloud's and the blow's timers have run out, BehaviourFruit asks for a
 * Fart, and AttackFart starts the gesture and sets the next delay. InstancieMonProutAuCul then
 * releases the cloud itself.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Strikes those ahead, and lets a poisonous cloud go at those behind.</summary>
public sealed class AI_Papaya : Fruit_Melee
{
    private const int nobody = -1, onGround = 0, inAir = 1;
    private const float MargeEpaisseurDetection = 1.5f, AttackDuration = 1, FartDuration = 1;

    private float timerFart;
    private float prouttime;
    private float TimerAttack;
    private bool HasFruitBack;
    private int niveauChosenForProut;

    /// <summary>
    /// The cloud under way is for flyers. Kept apart from the search for those behind, which goes on meanwhile and may find nobody.
    /// </summary>
    private bool Sky;

    private PouvoirProut Power => monFruit.Power<PouvoirProut>();

    protected override bool IsAnimationLocked => prouttime > 0;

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
            if (IsGone) yield break;

            Detect();
        }
    }

    /// <summary>Looks for those behind. Its own height counts first.</summary>
    private void Detect()
    {
        // Each search first withdraws the last result, so an enemy that has left or died does not
        // linger in HasFruitBack.
        if (HasFruitBack) CallChangeHasBack(false);
        niveauChosenForProut = nobody;
        if (CantRepositionne) return;

        // The search goes on after a match of the other height. On foot, with a flyer found first,
        // it notes inAir; a later enemy on foot replaces that with onGround and ends the loop.
        foreach (var unit in ControllerCombat.Units(!_isLeft))
        {
            if (!IsBehind(unit)) continue;

            if (!HasFruitBack) CallChangeHasBack(true);
            niveauChosenForProut = unit.isaerien ? inAir : onGround;
            if (unit.isaerien == isaerien) break;
        }

        // With somebody behind, it stays on this floor.
        CantSwappeEtage = HasFruitBack;
    }

    /// <summary>
    /// GetDistanceXInverse is compared with its own DistanceParcourueX: standing at 6, it counts an
    /// enemy at 4.5 or less as behind, but not one at 5.
    /// </summary>
    private bool IsBehind(Abs_IA unit) =>
        unit is not Fruit_Cactus and { Initialized: true, isCrapauted: false, NumFruit: not FruitNom.Mine, viesync: >= 1 }
        && unit.FloorFruit == FloorFruit && IsOnLane(unit) && IsOnLane(this)
        && unit.GetDistanceXInverse <= DistanceParcourueX - MargeEpaisseurDetection;

    private static bool IsOnLane(Abs_IA unit) => unit.DistanceParcourueX is >= -10 and <= 15;

    /// <summary>
    /// The code is inverted: 0 means that somebody is behind, 1 that nobody is. DoCallFunction
    /// reads it the same way.
    /// </summary>
    private void CallChangeHasBack(bool isAnyoneBehind) => callFunctionFromServer(FighterAct.NoticeEnemyBehind, isAnyoneBehind ? 0 : 1, 0, 0, 0);

    private void CallAttackFart() => callFunctionFromServer(FighterAct.Fart, niveauChosenForProut, 0, 0, 0);

    protected override void BehaviourFruit()
    {
        // The three timers stand still while it is incapacitated.
        if (Initialized && !IsGone && !IsIncapacitated && !IsIdlingForEnd)
        {
            timerFart -= Time.Delta;
            prouttime -= Time.Delta;
            TimerAttack -= Time.Delta;
            if (TimerAttack <= 0 && timerFart <= 0 && HasFruitBack)
            {
                // The last search may be up to 0.15 s old, so it looks again before spending the
                // cloud.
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

    private void AttackFart(int level)
    {
        Sky = level != onGround;
        // The added second covers the gesture, as both timers run together: a frequence of 40
        // gives 5 s, of which 4 remain once prouttime has run out.
        timerFart = Power.frequence / 10f + 1;
        prouttime = FartDuration;
        _anim?.Restart(AnimationStates.Fart);
    }

    public void InstancieMonProutAuCul()
    {
        if (IsGone) return;

        if (!PartieController.Stop && viesync > 0) SoundManager.CallSound(_IDSon.TirProut, 0.75f);
        Prout.Release(this, Sky, Power.duree / 10f, Power.pv_sec);
    }

    protected override void Walk()
    {
        _setPosition();
        if (prouttime > 0) return;

        if (HasFruitBack) PlayAnimation(AnimationStates.Idle);
        else base.Walk();
    }

    // Others ask the match for the blow. Here each device starts it by itself, since only it knows whether a cloud is due instead.
    protected override void StartStrike()
    {
        // A blow is refused while the gesture runs, and also when a cloud is due with somebody
        // behind, so that the blow does not delay the cloud.
        if ((timerFart > 0 || !HasFruitBack) && prouttime <= 0) Attack();
    }

    protected override void Attack()
    {
        base.Attack();
        // Keeps BehaviourFruit from starting a cloud in the middle of the blow.
        TimerAttack = AttackDuration;
    }
}
