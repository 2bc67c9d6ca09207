using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Two cherries that shoot in turn. One falls, the other flies on alone.</summary>
public sealed class AI_CerisesVolantesBinome : Fruit_Distance_Degats
{
    /// <summary>How far the second cherry hangs behind the first.</summary>
    private const float gap = 0.55f;

    /// <summary>True: the second cherry shoots.</summary>
    private bool EtatAttackActuel;

    /// <summary>False from the start of a strike until its shot has left.</summary>
    private bool canAttack;

    protected override void Initafter()
    {
        EtatAttackActuel = false;
        canAttack = true;
    }

    // A strike may have been broken off before its shot, and the next target is there at once.
    protected override void ChangeToLoading_Attack()
    {
        canAttack = true;
        base.ChangeToLoading_Attack();
    }

    protected override void Attack()
    {
        if (!canAttack) return;

        canAttack = false;
        EtatAttackActuel = !EtatAttackActuel;
        base.Attack();
        if (EtatAttackActuel) _anim?.Restart(AnimationStates.SecondStrike);
    }

    public override void LanceProjectile(int id)
    {
        canAttack = true;
        Shoot(EtatAttackActuel ? Shot! with { Muzzle = Shot.Muzzle - new Vector2(gap, 0) } : Shot!, id);
    }

    protected override void DecomposeFruit()
    {
        if (IsReplaced) return;

        Summon(FruitNom.Cerisevolanteseule, delay: 0.1f, x: DistanceParcourueX == PlaceOnLane ? -1 : 0);
        ControllerCombat.PopunPouf(Owner.WorldPosition - new Vector2(Direction * 0.5f, 0), 1.2f);
        base.DecomposeFruit();
    }
}
