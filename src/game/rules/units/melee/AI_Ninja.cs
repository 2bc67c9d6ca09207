/*
 * Adds a timed leap to the jumper's walk. BehaviourFruit runs the clock, Walk asks for a Leap once
 * the interval has passed, and DoCallFunction turns the destination it receives into a direction
 * for DoJump. While in the air, isJumping and CantBeMoved are both set; Land clears them, whether
 * the leap ends by itself or is cut short by DoStopJump.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;

namespace Pellomar.Game.Units;

/// <summary>Leaps towards the nearest enemy of its own height, even backwards.</summary>
public sealed class AI_Ninja : Fruit_Distance_Degats_Inverse
{
    public const float WindUp = 0.1f, DureeJump = 0.55f;

    private const float leapLength = 1.5f;

    private float timerJump;
    private Motion? leap;

    /// <summary>Seconds between two leaps.</summary>
    public required float IntervalJump { get; init; }
    public required UnSon JumpSound { get; init; }

    /// <summary>The share of its leaps that is heard.</summary>
    public float SoundChance { get; init; } = 1;

    protected override bool IsAnimationLocked => isJumping;

    protected override void Initafter()
    {
        timerJump = 0;
        CantBeMoved = false;
    }

    protected override void BehaviourFruit()
    {
        // Time spent held still does not count towards the next leap.
        if (!IsHeldStill) timerJump += Time.Delta;
        base.BehaviourFruit();
    }

    protected override void Walk()
    {
        base.Walk();
        if (!PartieController.Stop && timerJump > IntervalJump) callFunctionFromServer(FighterAct.Leap, (int)PosDestination * 10, 0, 0, 0);
    }

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        if (id == FighterAct.Leap) DoJump(isBackwards: a / 10 < DistanceParcourueX);
    }

    private void DoJump(bool isBackwards)
    {
        // Reset before the checks, so a leap refused below costs a whole interval.
        timerJump = 0;
        if (CantBeMoved || CantRepositionne || IsIncapacitated || isJumping || PartieController.Stop) return;

        isJumping = true;
        CantBeMoved = true;
        // The leap has a fixed length, whatever the distance to the enemy, and stops at the ends
        // of the lane: backwards from 0.5 it arrives at 0, not at -1.
        var arrival = Math.Clamp(DistanceParcourueX + (isBackwards ? -leapLength : leapLength), 0, TailleMap);
        leap = SlideTo(arrival, DureeJump).After(WindUp).Then(Land);
        if (VisualRandom.Value < SoundChance) SoundManager.CallSound(JumpSound);
        _anim?.Restart(isBackwards ? AnimationStates.JumpBack : AnimationStates.JumpForward);
    }

    private void Land()
    {
        isJumping = false;
        CantBeMoved = false;
        // Frost has stopped its somersault, not its leap.
        if (Frozen) _anim?.RestartWithoutBlend(AnimationStates.Idle);
    }

    protected override void DoUnSpawnEtage()
    {
        Land();
        base.DoUnSpawnEtage();
    }

    private void DoStopJump()
    {
        leap?.Kill();
        // Land is called directly, so both flags are released even though the leap never reaches
        // its arrival.
        Land();
        _anim?.RestartWithoutBlend(AnimationStates.Idle);
    }

    protected override void GestionEffetParalyzed()
    {
        if (isaerien) base.GestionEffetParalyzed();
        else DoStopJump();
    }

    public override void DoRepulse(float percent, float multiplicateurSpeed, float dureetoadd)
    {
        // In mid-leap CantBeMoved is still true and the slide still runs; both must end before the
        // base throws it back.
        DoStopJump();
        base.DoRepulse(percent, multiplicateurSpeed, dureetoadd);
    }
}
