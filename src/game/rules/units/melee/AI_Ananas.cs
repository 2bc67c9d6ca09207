/*
 * Attack starts the countdown in tAttack, BehaviourFruit runs it down by Time.Delta, and Walk does
 * nothing while IsAnimationLocked finds it above zero. Spelled and HitEventPouvoir keep spells and
 * powers from the base class and mostly show resistance instead.
 */
using Pellomar.Game.Flow;

namespace Pellomar.Game.Units;

/// <summary>Spells and powers slide off it. After a blow it stands for a while.</summary>
public sealed class AI_Ananas : Fruit_Melee
{
    private float tAttack;

    public AI_Ananas() => CantBeParalyzed = true;

    protected override bool IsAnimationLocked => tAttack > 0 && !Paralyzed;

    protected override void Initafter() => tAttack = 0;

    protected override void Attack()
    {
        base.Attack();
        // Rage halves the wait, from 2.25 to 1.125.
        tAttack = Raging ? 1.125f : 2.25f;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        tAttack = Paralyzed ? -1 : tAttack - Time.Delta;
    }

    protected override void Walk()
    {
        if (!IsAnimationLocked) base.Walk();
    }

    protected override void RetourLastState()
    {
        base.RetourLastState();
        // Without a target the wait is dropped, so Walk is free again.
        if (Cible is null) tAttack = -1;
    }

    public override void Spelled(SpellUtils.Sort _sortrecu, int Degats, int lvl)
    {
        // Invincible alone reaches the base; a sort missing from both tests does nothing and shows
        // nothing.
        if (_sortrecu == SpellUtils.Sort.Invincible) base.Spelled(_sortrecu, Degats, lvl);
        else if (_sortrecu is SpellUtils.Sort.Foudre or SpellUtils.Sort.Gel or SpellUtils.Sort.MangeurDeFruits
            or SpellUtils.Sort.Ralentissement or SpellUtils.Sort.Eclair or SpellUtils.Sort.Hypnose or SpellUtils.Sort.Poison)
            View?.ShowResistance();
    }

    protected override void HitEventPouvoir(int idPouvoir, int lvlPouvoir, int idproj)
    {
        if (idPouvoir != selfDamagePower) View?.ShowResistance();
    }
}
