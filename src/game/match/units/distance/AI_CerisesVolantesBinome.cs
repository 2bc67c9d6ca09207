using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Two cherries that shoot in turn. One falls, the other flies on alone.</summary>
public sealed class AI_CerisesVolantesBinome : Fruit_Distance_Degats
{
    /// <summary>How far the second cherry hangs behind the first.</summary>
    private const float ecart = 0.55f;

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
        if (EtatAttackActuel) _anim?.Restart(Gestes.SecondeFrappe);
    }

    public override void LanceProjectile(int id)
    {
        canAttack = true;
        Tirer(EtatAttackActuel ? Tir! with { Bouche = Tir.Bouche - new Vector2(ecart, 0) } : Tir!, id);
    }

    protected override void DecomposeFruit()
    {
        if (EstRemplace) return;

        Amener(FruitNom.Cerisevolanteseule, delai: 0.1f, x: DistanceParcourueX == PlaceSurLaVoie ? -1 : 0);
        ControllerCombat.PopunPouf(Owner.WorldPosition - new Vector2(Sens * 0.5f, 0), 1.2f);
        base.DecomposeFruit();
    }
}
