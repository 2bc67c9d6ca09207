/*
 * Hunts one enemy along the lane: Rencontre holds it still and sends the catch through the match,
 * DoLanceProjectile starts the swap, and Repartir lets it fly on.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>Takes the first enemy it meets away. Over its own floor without a catch, it tries the other one.</summary>
public sealed class Ovni : Abs_Invocations
{
    private bool _shot;

    protected override void Init() => Placer(-Sens * (Abs_IA.TailleMap / 2 + (EstSuite ? 4.8f : 6.8f)), 5.08f);

    protected override void Move()
    {
        base.Move();
        if (!_shot) Rencontrer(Owner.WorldPosition, new(0.5f, 6));
        // This must come before 11.5, where the base class destroys it without calling Move. The
        // follow-up is off its owner's floor, so it sends no other.
        if (Avance <= 11 || !isOnOwnerFloor || _shot) return;

        ControllerCombat.CreeMonAbsInvoc(side, -1, -1, suite, Engins.Ovni, Floor.Autre);
        Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.IsTower || _shot) return false;

        // Set at once, as one sweep can touch several enemies.
        _shot = true;
        canMovement = false;
        SoundManager.CallSound(_IDSon.OvniSwap, 0.65f);
        LanceProjectile(ia);
        Run(Repartir());
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        Vue?.Tirer(true);
        cible?.Run(cible.DoSwappedOvni());
    }

    private IEnumerator<Wait> Repartir()
    {
        yield return Wait.For(1.35f);
        canMovement = true;
        Vue?.Tirer(false);
    }
}
