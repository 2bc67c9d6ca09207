using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>A plane that strafes a stretch of the lane below it. Its darts are for show: the harm is done by its passing.</summary>
public sealed class Chasseur : Abs_Invocations
{
    private bool havetoShoot;

    private float PosEntree => TargetProgress - Zone / 200f;
    private float PosSortie => TargetProgress + Zone / 200f;

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(_IDSon.MoteurAvion, 0.6f);
        Run(ShootCactus());
    }

    protected override void Move()
    {
        base.Move();
        if (Progress > 11.5f) Owner.Destroy();

        havetoShoot = Progress >= PosEntree - 0.05f && Progress <= PosSortie - 0.45f && Math.Abs(Progress) <= 7.98f;
        if (havetoShoot) Sweep(ahead: 0.25f, halfWidth: 0.25f);
    }

    private IEnumerator<Wait> ShootCactus()
    {
        while (true)
        {
            yield return Wait.For(Math.Abs(Progress) > 8.58f ? 0.05f : 0.15f);
            if (havetoShoot) View?.Shoot();
        }
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.TakeBlow(Puissance, ControllerCombat.PourcentTour_Chasseur);
        return true;
    }
}
