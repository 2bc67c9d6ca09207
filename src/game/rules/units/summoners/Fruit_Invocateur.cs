using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Calls small fighters of its kind, again and again.</summary>
public sealed class Fruit_Invocateur : Fruit_Cautious
{
    private float InvocTimer;

    public Fruit_Invocateur() => BlockingRule = new(TolBloq: 3) { IsActiveAtSpawn = true, ShouldKeepDistance = true };

    /// <summary>Where they appear, from its own place on the lane.</summary>
    public required Vector2 SpawnOffset { get; init; }

    /// <summary>The smoke they come out of: how far ahead and up, and how large.</summary>
    public required (Vector2 Place, float Size) Puff { get; init; }
    public required UnSon Sound { get; init; }

    /// <summary>The fighter walks on this many seconds before the end of its pose.</summary>
    public float SecondsBeforeEnd { get; init; } = 0.1f;

    /// <summary>It calls even if it dies during its pose.</summary>
    public bool CanBeLifeless { get; init; }

    /// <summary>Those it calls come ahead of it, and must not come out behind the tower.</summary>
    protected override float TowerGap => SpawnOffset.X + 1.5f;

    private PouvoirInvocation monPouvoir =>
        monFruit.pouvoir as PouvoirInvocation ?? throw new InvalidOperationException(" No param pouvoir on this fruit ");

    protected override void Initafter()
    {
        base.Initafter();
        InvocTimer = 0;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        InvocTimer += Time.Delta;
        if (InvocTimer >= monPouvoir.frequence / 10f && !isCrapauted && !IsGone) Actual_State = State.Loading_Attack;
    }

    protected override void ChangeToLoading_Attack() => isBacking = false;

    protected override void UpdateLoading_Attack()
    {
        InvocTimer = -monFruit.attaque_fequence;
        if (isBacking) return;

        isBacking = true;
        _anim!.Restart(AnimationStates.Strike);
        Run(GoBackToWalk(_anim.Length - SecondsBeforeEnd));
    }

    // At the end of its way it stands, and does not march on the spot.
    protected override void Walk()
    {
        if (CantChangeAnymore && DistanceParcourueX > MaxDistanceOtherSide)
        {
            PlayAnimation(AnimationStates.Idle);
            _setPosition();
        }
        else base.Walk();
    }

    public void FAISMOIMONINVOC()
    {
        if (IsReplaced || (viesync <= 0 && !CanBeLifeless)) return;

        SoundManager.CallSound(Sound);
        // Whole lane units.
        PopInvocPlacement(posx: (int)(PlaceOnLane + SpawnOffset.X) * 100, posy: (int)(DistanceParcourueY + SpawnOffset.Y) * 100);
    }

    private void PopInvocPlacement(int posx, int posy)
    {
        InvocTimer = 0;
        Summon(monPouvoir.fruit_id, x: posx, y: posy);
        DoEffectOnInvoc();
    }

    private void DoEffectOnInvoc() => ControllerCombat.PopunPouf(Owner.WorldPosition + Puff.Place * new Vector2(Direction, 1), Puff.Size);
}
