namespace Pellomar.Game.Units;

/// <summary>Shoots at hurt friends, and walks on when they are whole.</summary>
public abstract class Fruit_Distance_Soin : Fruit_Distance
{
    protected override void Attack()
    {
        if (Cible is { isFullLife: false }) base.Attack();
        else Actual_State = State.Walking;
    }
}
