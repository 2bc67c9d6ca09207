/*
 * Flies in like other Abs_Invocations and, once near its target, sends a single launch through the
 * match; DoLanceProjectile then starts Tomber, which sets off the blast after a delay.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Drops one bomb.</summary>
public sealed class Bombardier : Abs_Invocations
{
    private bool Shot;

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(_IDSon.MoteurBombardier, 0.5f);
    }

    protected override void Move()
    {
        base.Move();
        // Centre carries the sign of the side; multiplying by Sens again makes it comparable with
        // Avance.
        if (Shot || Avance < Centre * Sens - 1.5f) return;

        Shot = true;
        LanceProjectile(null);
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        Vue?.Tirer(true);
        Run(Tomber());
    }

    private IEnumerator<Wait> Tomber()
    {
        yield return Wait.For(0.6f);
        SoundManager.CallSound(_IDSon.ExplosionCactus);
        // The blast is centred on the target, not on the plane.
        ZoneDeDegat.Exploser(
            side, Floor, MapController.getParent(Floor).WorldPosition + new Vector2(Centre, 0), Zone / 2f, Puissance, -1,
            ControllerCombat.PourcentTour_Bombardier);
    }
}
