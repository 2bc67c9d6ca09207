/*
 * Takes targets without a distance check of its own and drops them once they are over 2 away.
 */
namespace Pellomar.Game.Units;

/// <summary>Drops bombs on whoever is nearly under it.</summary>
public sealed class AI_Melon : Fruit_Distance_Degats
{
    protected override bool CheckIfTargetTooNearAndNotSameStage => true;

    public override void HitEnnemy()
    {
        if (Cible is null) PerteDeLaCible();
        else sendLanceProjectile();
    }

    /// <summary>
    /// Unlike the base method it asks for no target, so an ordered bomb still falls.
    /// </summary>
    public override void LanceProjectile(int id) => Shoot(Shot!, id);

    protected override void DistanceCalcules()
    {
        if (Cible is not null && Math.Abs(Cible.WorldX - WorldX) > 2) PerteDeLaCible();
    }
}
