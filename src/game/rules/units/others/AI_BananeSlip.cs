/*
 * Walks until an enemy comes within reach, then stands and throws. Only the game server runs the
 * search in CheckZoneAgro; it sends changes of range and each throw as calls that DoCallFunction
 * carries out. LanceAttaque plays the gesture, LanceBoomerang lets the boomerang go, and Catch
 * takes it back. IsBoomering spans all of this, from the start of the gesture to the end of the
 * catch, and blocks another throw.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Units;

/// <summary>Throws a boomerang that flies around it and hurts all in its way, before and behind.</summary>
public sealed class AI_BananeSlip : Abs_IA
{
    private const float MargeEpaisseurDetection = 0.5f;
    /// <summary>
    /// One boomerang serves the fighter's whole life: it is spawned in OnCreate, then launched and
    /// put away again and again.
    /// </summary>
    private readonly Boomerang monBoomerang = new() { Speed = 6 };
    private bool HasEnnemyInRange;
    private bool lastState;
    private bool IsBoomering;

    private PouvoirBoomerang Power => monFruit.Power<PouvoirBoomerang>();
    private float XFront => Power.portee_avant.ToDist() + 1;
    private float XBack => Power.portee_arriere.ToDist() + 0.7f;

    protected override bool IsAnimationLocked => IsBoomering && !IsIdlingForEnd;

    protected override void OnCreate() => ControllerCombat.Spawn("Boomerang", monBoomerang);

    protected override void Initafter()
    {
        HasEnnemyInRange = false;
        lastState = false;
        // Also brings the picture in line: the boomerang is in the hand and not in flight.
        StopBoomerang();
        if (MultiplayerEventsManager.IsGameServer) Run(CheckZoneAgro());
    }

    private IEnumerator<Wait> CheckZoneAgro()
    {
        while (true)
        {
            yield return Wait.For(0.35f);
            if (!Initialized || Actual_State == State.Spawning) continue;

            HasEnnemyInRange = DetectEnnemy();
            // Range is sent only when it changes, whereas a throw is asked for at any check that
            // finds an enemy and a free hand.
            if (HasEnnemyInRange != lastState) callFunctionFromServer(FighterAct.NoticeEnemyInRange, HasEnnemyInRange ? 1 : 0, 0, 0, 0);
            lastState = HasEnnemyInRange;
            if (HasEnnemyInRange && !IsBoomering && !IsIncapacitated && !IsIdlingForEnd) CallLanceBoomerang();
        }
    }

    private bool DetectEnnemy()
    {
        if (CantRepositionne) return false;

        foreach (var unit in ControllerCombat.Units(!_isLeft))
        {
            if (unit is Fruit_Cactus or { Initialized: false } || unit.FloorFruit != FloorFruit || unit.isCrapauted) continue;

            var ahead = unit.GetDistanceXInverse - DistanceParcourueX;
            // The zone is wider ahead than the reach alone. With XFront 4 and XBack 2.7, a fighter
            // at 6 notices enemies from 2.8 to 10.5.
            if (ahead >= -XBack - MargeEpaisseurDetection && ahead <= XFront + MargeEpaisseurDetection) return true;
        }

        return false;
    }

    public void CallLanceBoomerang() => callFunctionFromServer(FighterAct.ThrowBoomerang, 0, 0, 0, 0);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.NoticeEnemyInRange) ChangeEtatRange(a);
        if (id == FighterAct.ThrowBoomerang) LanceAttaque();
    }

    private void ChangeEtatRange(int to) => HasEnnemyInRange = to == 1;

    private void LanceAttaque()
    {
        // Set at the gesture, before the boomerang leaves, so that the next check does not ask for
        // a second throw.
        IsBoomering = true;
        _anim?.Restart(AnimationStates.Strike);
        SoundManager.CallSound(_IDSon.DecocheFleche, 0.85f);
    }

    public void LanceBoomerang()
    {
        if (IsGone) return;

        // Set again because StopBoomerang may have cleared it between the gesture and this moment.
        IsBoomering = true;
        monBoomerang.Launch(this, XFront, XBack);
        View?.ShowBoomerang(inHand: false);
    }

    private void StopBoomerang()
    {
        monBoomerang.PutAway();
        View?.ShowBoomerang(inHand: true);
        IsBoomering = false;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        // Being held still ends the throw at once: the boomerang returns to the hand without a
        // catch, and a new throw must wait until it is free.
        if (IsBoomering && IsHeldStill) StopBoomerang();
    }

    // Stickiness slows its feet, not its arm.
    protected override void GestionSpeedAnim()
    {
        base.GestionSpeedAnim();
        if (!IsHeldStill) SetSpeedAnim(Raging ? PartieController.GetEffects(_isLeft).RageFrequency : 1);
    }

    protected override void Walk()
    {
        // The position is kept up to date even while it stands and throws, when the base walk is
        // skipped.
        _setPosition();
        if (IsBoomering || HasEnnemyInRange) PlayAnimation(AnimationStates.Idle);
        else base.Walk();
    }

    protected override void ChangeToWaiting()
    {
        if (!IsBoomering) base.ChangeToWaiting();
    }

    public override void DestroyMeNow()
    {
        // The boomerang is spawned apart from the fighter, so it is put away before the fighter
        // goes.
        StopBoomerang();
        base.DestroyMeNow();
    }

    /// <summary>The boomerang is back in its hand.</summary>
    public void Catch() => Run(ReceptionBoomerang());

    private IEnumerator<Wait> ReceptionBoomerang()
    {
        Exclaim(SoundManager.GetHitRandom());
        View?.ShowBoomerang(inHand: true);
        _anim?.Restart(AnimationStates.Catch);
        yield return Wait.For(0.65f);
        Exclaim(_IDSon.RireWendrix);
        // Freed only after the catching gesture, so the next throw comes at the first check after
        // these 0.65 s.
        IsBoomering = false;
    }

    private void Exclaim(_IDSon sound)
    {
        if (viesync > 0 && !isCrapauted) SoundManager.CallSound(sound);
    }
}
