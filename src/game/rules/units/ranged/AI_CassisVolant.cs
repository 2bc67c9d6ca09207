/*
 * Backs away after each shot, before it comes in again.
 */
namespace Pellomar.Game.Units;

/// <summary>Shoots once, backs off and comes again.</summary>
public sealed class AI_CassisVolant : Fruit_Distance_Degats
{
    protected override bool CheckIfTargetTooNearAndNotSameStage =>
        Cible is { } target && DistanceTo(target) > -0.5f && (target.isaerien == isaerien || Math.Abs(target.WorldX - WorldX) > 0.5f);

    public override void LanceProjectile(int id)
    {
        base.LanceProjectile(id);
        // The id varies the retreat between units: syncid 7 gives 0.2 + 0.85 = 1.05.
        Run(BackAway(syncid % 5 / 10f + 0.85f));
    }
}
