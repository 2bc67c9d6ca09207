using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>Whatever ends it, it leaves with a blast; the first enemy it touches is enough.</summary>
public sealed class AI_PommeBombe : Abs_IA
{
    protected override void Initafter() => CantBeMoved = false;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Initialized || isCrapauted || CantRepositionne || Actual_State is State.None or State.Spawning or State.Dying) return;
        if (other.Tag == Owner.Tag || FruitDe(other) is not { isCrapauted: false } autre
            || autre.GetDistanceXInverse - DistanceParcourueX < -0.2f)
            return;

        cantbeInvincible = true;
        Hit(10000);
    }

    protected override void ChangeToDying()
    {
        CantBeMoved = true;
        SetSpeedAnim(1);
        Joue(Gestes.Frappe);
    }

    public override void HitEnnemy()
    {
        if (!isBeingAspired)
        {
            var pouvoir = monFruit.Pouvoir<PouvoirDerniereChance>();
            ZoneDeDegat.Exploser(_isLeft, FloorFruit, Owner.WorldPosition, pouvoir.zone / 1.4f, pouvoir.degats_percants, -1);
            SoundManager.CallSound(_IDSon.ExplosionCactus);
            Secousse.DoShakeCamera(0.25f, 0.045f);
        }

        base.ChangeToDying();
    }

    protected override void ChangeMoiDeBord()
    {
        if (viesync > 0) base.ChangeMoiDeBord();
    }
}
