/*
 * Runs a mine that loses life from Initafter on and dies when a unit with another tag touches it
 * on its own floor. The blast sits in ChangeToDying, so the touch itself only has to call Die.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Units;

/// <summary>Lies in the way, wears out, and blows up under the first enemy.</summary>
public sealed class Ai_Mine : Abs_IA
{
    public Ai_Mine() => CantBeMoved = CantBeHealed = CantBeTargettedByFloor = CantBeTargettedByHypnose = true;

    protected override void Initafter() => Run(PerteVie(ParamsJeu.GetPower<PouvoirTerrainMine>(TypePouvoir.terrain_mine, GetLvl).pv_sec));

    protected override void FXSpawnFruit()
    {
        base.FXSpawnFruit();
        // Tweens already running on the owner would fight over its scale, so they end before it is
        // set to zero and grown again.
        Owner.KillTweens();
        Owner.Scale = Vector2.Zero;
        Owner.ScaleTo(scaleInitial, 0.25f, Ease.OutBack).After(0.225f);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Excluding these states keeps it from going off before it is in place, or again while
        // dying.
        if (Initialized && Actual_State is not (State.None or State.Spawning or State.Dying) && other.Tag != Owner.Tag
            && FruitOf(other) is { } unit && unit.FloorFruit == FloorFruit)
            Die();
    }

    /// <summary>
    /// The base walk is not called, so it stays where it lies.
    /// </summary>
    protected override void Walk() => PlayAnimation(AnimationStates.Idle);

    protected override void ChangeToDying()
    {
        ZoneDeDegat.Explode(_isLeft, FloorFruit, Owner.WorldPosition, monFruit.attaque_zone.ToDist() * 100, monFruit.attaque_degat, -1);
        CameraShake.DoShakeCamera(0.2f, 0.03f);
        viesync = 0;
        base.ChangeToDying();
    }

    protected override void DoSonMort() => SoundManager.CallSound(_IDSon.ExplosionCactus);

    // A mine never strikes, changes sides or feels a power.
    protected override void Attack() { }
    protected override void ChangeMoiDeBord() { }
    public override void Spelled(SpellUtils.Sort _sortrecu, int Degats, int lvl) { }
    protected override void HitEventPouvoir(int idPouvoir, int lvlPouvoir, int idproj) { }
}
