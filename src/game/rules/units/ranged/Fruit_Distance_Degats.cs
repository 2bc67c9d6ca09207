using Pellomar.Game.Audio;
using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Shoots at enemies.</summary>
public class Fruit_Distance_Degats : Fruit_Distance
{
    /// <summary>How steeply a shot rises at a target of the other height, when that differs.</summary>
    public float? OtherHeightAngle { get; init; }

    /// <summary>Targets of another height are let go when they are nearer than that.</summary>
    public float OtherHeightGap { get; init; }

    /// <summary>Each shot throws the shooter back a little, unless the target stands at the very end of its range.</summary>
    public bool HasRecoil { get; init; }

    /// <summary>Fighters who come together stop one behind the other.</summary>
    public bool IsInLine { get; init; }

    /// <summary>Each further fighter of the same card shoots farther.</summary>
    public bool HasRangeByRank { get; init; }

    /// <summary>Heard with that share of its shots.</summary>
    public (_IDSon Sound, float Chance)? Laugh { get; init; }

    protected override void SizeMyLDV()
    {
        if (HasRangeByRank) monFruit.attaque_distance += IdGrp / 2.5f;
        TargetCollider.ResizeboxLDV(force: HasRangeByRank);

        // Its eyes must not bring back whom it has just let go, or it would never get to shoot at anybody else.
        if (OtherHeightGap > 0) TargetCollider.DistanceMinPasMemeEtage = OtherHeightGap - Targetting_Distance.BlindSpot;
        if (IsInLine) TargetCollider.Shift(InGroupe ? LineFormation.PlaceOf(IdGrp) * 0.18f - 0.38f : 0);
    }

    protected override bool CheckIfTargetTooNearAndNotSameStage =>
        base.CheckIfTargetTooNearAndNotSameStage && (Cible!.isaerien == isaerien || Math.Abs(Cible.WorldX - WorldX) >= OtherHeightGap);

    protected override void Shoot(Shot shot, int id)
    {
        if (Laugh is var (laugh, chance) && VisualRandom.Value < chance) SoundManager.CallSound(laugh, VisualRandom.Between(0.52f, 0.63f));
        var target = Cible;
        base.Shoot(target?.isaerien != isaerien && OtherHeightAngle is { } angle ? shot with { Angle = angle } : shot, id);
        if (HasRecoil && target is not null) Run(ReculeAttack(target.WorldX));
    }

    private IEnumerator<Wait> ReculeAttack(float cible)
    {
        yield return Wait.For(0.05f);
        if (Math.Abs(WorldX - cible) <= 0.98f * monFruit.attaque_distance) StepBack(Math.Max(0.5f, DistanceParcourueX - 0.4f));
    }
}
