/*
 * Carries a whirl along the lane, hurting and shoving the fighters it meets. OnStart sets its
 * place, its lifetime and a repeating sound. Each frame OnUpdate moves it, looks for fighters
 * around it and counts the lifetime down; Rencontre settles what a meeting does.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Whirls over its floor, then over the other one.</summary>
public sealed class Tornado : Passage
{
    private float reste;

    public int PrctAir { get; init; }
    public int PrctTerre { get; init; }
    public float DureeEtourdissement { get; init; }

    protected override void OnStart()
    {
        Placer(-Sens * Abs_IA.TailleMap / 2, 2.25f);
        reste = isOnOwnerFloor ? 10 : 6.5f;
        Run(LanceSonTornade());
    }

    private static IEnumerator<Wait> LanceSonTornade()
    {
        while (true)
        {
            SoundManager.CallSound(_IDSon.TornadeMove, 0.6f);
            yield return Wait.For(1.7f);
        }
    }

    protected override void OnUpdate()
    {
        Owner.X += Sens * Speed * Time.Delta;
        Rencontrer(Owner.WorldPosition, new(0.9f, 4));
        // Multiplying by Sens lets one test serve both directions: with Sens -1, X = -10.1 gives
        // 10.1. The time left is not reset here, so both floors share the 10 seconds.
        if (Owner.X * Sens > 10 && isOnOwnerFloor)
        {
            Floor = Floor.Autre;
            Placer(-Sens * 10, 2.25f);
        }

        reste -= Time.Delta;
        if (reste <= 0) Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Frapper(Puissance, ControllerCombat.PourcentTour_Tornade);
        // Ninjas are light, even in the middle of a jump.
        if (!ia.IsTower && (!ia.CantBeMoved || ia.NumFruit is FruitNom.PruneNinjasol or FruitNom.PruneNinjaAir))
            ia.DoMeGo(ia.isaerien ? PrctAir : PrctTerre, Speed * 0.6f, DureeEtourdissement);
        return true;
    }
}
