namespace Pellomar.Game.Fight;

// What comes near it: whom it strikes, and who stands in its way.
public abstract partial class Abs_IA
{
    /// <summary>The enemy that a box belongs to; null for a friend, and while the fighter itself cannot fight.</summary>
    /// <param name="canBeSpawning">Answers even while the fighter itself still spawns.</param>
    protected Abs_IA? GetTouchedEnemy(Collider other, bool canBeSpawning = false) =>
        Initialized && !IsGone && (canBeSpawning || _etat != State.Spawning) && other.Tag != Owner.Tag ? FruitOf(other) : null;

    /// <summary>The two have walked past each other.</summary>
    protected bool HasPassed(Abs_IA fighter) => fighter.GetDistanceXInverse - _distanceParcourue.X < -0.2f;

    /// <summary>Makes an enemy that has touched the fighter its target, if the rule allows that kind and it has no other.</summary>
    protected void TargetOnContact(Collider other, ContactRule rule)
    {
        if (Cible is not null || isCrapauted || GetTouchedEnemy(other, rule.CanBeSpawning) is not { isCrapauted: false } fighter) return;
        if (fighter.FloorFruit != FloorFruit || HasPassed(fighter) || !rule.Suits(this, fighter)) return;
        if ((fighter.CantBeTargettedByFloor && !rule.CanBeBuried) || (fighter.viesync <= 0 && !rule.CanBeLifeless)) return;

        AimAt(fighter);
    }

    /// <summary>The fighter is dead, or in the pool.</summary>
    protected bool IsGone => _etat is State.None or State.Dying;

    /// <summary>Another fighter has taken its place, or it was swallowed: its death must set nothing off.</summary>
    protected bool IsReplaced => _distanceParcourue.X <= -1000 || cantbeswappedanymore;

    /// <summary>
    /// Where on the lane the fighters that it brings appear: at its own place or, while it changes floor, at the start of the next one.
    /// </summary>
    protected float PlaceOnLane => _distanceParcourue.X < betweenFloors / 2 ? 0 : _distanceParcourue.X;

    /// <summary>Stops while something is in its way, and walks on when the way is free.</summary>
    protected void WaitIf(bool isBlocked)
    {
        if (isBlocked && _etat == State.Walking) Actual_State = State.waiting;
        else if (!isBlocked && _etat == State.waiting) Actual_State = State.Walking;
    }
}
