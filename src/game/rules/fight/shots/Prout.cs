/*
 * Release takes a cloud from the pool, fills it from the fighter that lets it go and starts its
 * tweens. OnUpdate then moves it, passes the enemies in its box to AttaqueCible and counts down
 * until the cloud returns to the pool. Because clouds are reused, Release must set again whatever
 * the last flight left behind.
 */
namespace Pellomar.Game.Fight;

/// <summary>A cloud that drifts back along the lane and poisons the enemies it meets: either those on foot or the flyers.</summary>
public sealed class Prout : Hazard
{
    private float remaining;
    private float dureePoison;
    private int degatsPoison;
    private bool Sky;

    public static SceneObject Create()
    {
        var cloud = new SceneObject("fart") { new Prout { Speed = 1.2f } };
        Views.Factory?.AddHazardView(cloud, "Prout");
        return cloud;
    }

    public static void Release(Abs_IA unit, bool sky, float duration, int damage)
    {
        var cloud = GestionnairePoolingProjectile.Pool_Proj_Prout.Get<Prout>();
        cloud.side = unit._isLeft;
        cloud.Floor = unit.FloorFruit;
        cloud.Sky = sky;
        cloud.dureePoison = duration;
        cloud.degatsPoison = damage;
        // Seconds left: at 1.2 units a second the cloud drifts about 13 units.
        cloud.remaining = 11;
        // Without this, enemies met on the cloud's last flight would be passed over.
        cloud.Forget();
        cloud.PutOnFloor(0, 0);
        // Must come after PutOnFloor, which sets parent, position and scale and would undo this
        // place and the zero scale below.
        cloud.Owner.WorldPosition = unit.Owner.WorldPosition + new Vector2(-0.8f * cloud.Facing, 0.7f);
        cloud.Owner.MoveYTo(sky ? 3.7f : 0.7f, 0.75f, Ease.OutQuad);
        cloud.Owner.Scale = default;
        cloud.Owner.ScaleTo(new Vector2(unit.Direction, 1), unit.isaerien ? 0.55f : 0.35f, Ease.OutQuad);
        cloud.Owner.Rotation = unit.Direction * GetTilt(unit.isaerien, sky);
        cloud.Owner.RotateTo(0, 0.55f, Ease.OutQuad).After(0.2f);
        cloud.View?.Fade(1, 0.2f, from: 0);
    }

    /// <summary>The cloud leaves tilted towards the height that it is meant for, in degrees.</summary>
    private static float GetTilt(bool fromSky, bool toSky) => (fromSky, toSky) switch
    {
        (false, false) => 30,
        (false, true) => -30,
        (true, false) => 60,
        (true, true) => 0,
    };

    protected override void OnUpdate()
    {
        Advance(-Speed);
        AttackInBox(Owner.WorldPosition, new(0.5f, 0.7f));
        remaining -= Time.Delta;
        if (remaining <= 0) GestionnairePoolingProjectile.Pool_Proj_Prout.Add(Owner);
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        // False keeps the enemy off the met list, so one that changes height inside the cloud can
        // still be poisoned.
        if (ia.isaerien != Sky || ia.IsTower) return false;

        ia.CallEmpoisonnedByFart(dureePoison, degatsPoison);
        return true;
    }
}
