using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;

namespace Pellomar.Game.Match.Fight;

/// <summary>Sweeps a stretch of the lane ahead of it with arrows, and climbs away. It hangs still while a lesson is being read.</summary>
public sealed class Helico : Abs_Invocations
{
    private float PosEntree => Centre - 1.5f - Zone / 200f;
    private float PosSortie => Centre + 1.5f + Zone / 200f;

    /// <summary>The arrows leave a little before the harm is done: they have a way to fly.</summary>
    private bool havetoShoot => Avance >= PosEntree - 1.5f && Avance <= PosSortie - 4;

    protected override void Init()
    {
        base.Init();
        if (!PartieController.StopAIS) SoundManager.CallSound(_IDSon.Helice, 0.6f);
        Run(TirerFleches());
    }

    protected override void CallDeathPop()
    {
        if (!ModelJoueur.is_tuto) base.CallDeathPop();
    }

    protected override void Move()
    {
        if (PartieController.StopAIS) return;

        base.Move();
        if (Avance > 11.5f) Owner.Destroy();
        if (Avance >= PosEntree - 1 && Avance <= PosSortie - 3.5f) Balayer(devant: 2.25f, demiLargeur: 0.1f);
        if (Avance > 0.5f) Vue?.Monter(2.45f * Time.Delta);
    }

    private IEnumerator<Wait> TirerFleches()
    {
        while (true)
        {
            yield return Wait.For(0.08f);
            if (havetoShoot && !PartieController.StopAIS) Vue?.Tirer();
        }
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.Frapper(Puissance, ControllerCombat.PourcentTour_Helico);
        return true;
    }
}
