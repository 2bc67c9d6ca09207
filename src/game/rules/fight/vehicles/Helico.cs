using Pellomar.Game.Audio;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;

namespace Pellomar.Game.Fight;

/// <summary>Sweeps a stretch of the lane ahead of it with arrows, and climbs away. It hangs still while a lesson is being read.</summary>
public sealed class Helico : Abs_Invocations
{
    private float PosEntree => TargetProgress - 1.5f - Zone / 200f;
    private float PosSortie => TargetProgress + 1.5f + Zone / 200f;

    /// <summary>The arrows leave a little before the harm is done: they have a way to fly.</summary>
    private bool havetoShoot => Progress >= PosEntree - 1.5f && Progress <= PosSortie - 4;

    protected override void Init()
    {
        base.Init();
        if (!PartieController.StopAIS) SoundManager.CallSound(_IDSon.Helice, 0.6f);
        Run(ShootArrows());
    }

    protected override void CallDeathPop()
    {
        if (!ModelJoueur.is_tuto) base.CallDeathPop();
    }

    protected override void Move()
    {
        if (PartieController.StopAIS) return;

        base.Move();
        if (Progress > 11.5f) Owner.Destroy();
        if (Progress >= PosEntree - 1 && Progress <= PosSortie - 3.5f) Sweep(ahead: 2.25f, halfWidth: 0.1f);
        if (Progress > 0.5f) View?.Rise(2.45f * Time.Delta);
    }

    private IEnumerator<Wait> ShootArrows()
    {
        while (true)
        {
            yield return Wait.For(0.08f);
            if (havetoShoot && !PartieController.StopAIS) View?.Shoot();
        }
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.TakeBlow(Puissance, ControllerCombat.PourcentTour_Helico);
        return true;
    }
}
