using Pellomar.Game.Audio;
using Pellomar.Game.Units;

namespace Pellomar.Game.Fight;

/// <summary>Flies six points around the one who threw it, and hits each enemy once.</summary>
public sealed class Boomerang : Hazard
{
    private const float bottomBoom = 0.68f, topBoom = 3.05f;

    /// <summary>How near it comes to a point before it turns to the next.</summary>
    private const float closeEnough = 0.95f;

    /// <summary>Whoever threw it may be pushed away from it: it never chases one point longer than that.</summary>
    private const float maxStepTime = 1.5f;

    private static readonly Vector2 PosLocalBoomerang = new(0.519f, 1.597f);
    private static readonly Vector2 halfSize = new(0.95f, 0.9f);

    private readonly Vector2[] points = new Vector2[6];
    private AI_BananeSlip? thrower;
    private int IDPos;
    private float LastStep;

    public void Launch(AI_BananeSlip who, float ahead, float behind)
    {
        thrower = who;
        side = who._isLeft;
        Floor = who.FloorFruit;
        Puissance = who.Puissance;
        IDPos = 0;
        LastStep = Time.Now;
        Forget();
        points[0] = new(Facing * ahead, bottomBoom);
        points[1] = new(Facing * ahead, topBoom);
        points[2] = new(0.519f, 3.5f);
        points[3] = new(-Facing * behind, topBoom);
        points[4] = new(-Facing * behind, bottomBoom);
        points[5] = new(0, 1.5f);
        Owner.WorldPosition = who.Owner.ToWorld(PosLocalBoomerang);
        Owner.Active = true;
    }

    public void PutAway()
    {
        thrower = null;
        Owner.Active = false;
    }

    protected override void OnUpdate()
    {
        if (thrower is { Initialized: false } or { IsDestroyed: true }) PutAway();
        if (thrower is not null) CheckSteps(thrower);
        if (thrower is null) return;

        var remaining = Remaining(thrower);
        if (remaining != Vector2.Zero) Owner.WorldPosition += Vector2.Normalize(remaining) * (Speed * Time.Delta);
        AttackInBox(Owner.WorldPosition, halfSize);
    }

    private Vector2 Remaining(Abs_IA who) => who.Owner.WorldPosition + points[IDPos] - Owner.WorldPosition;

    private void CheckSteps(AI_BananeSlip who)
    {
        if (Remaining(who).Length() > closeEnough && Time.Now - LastStep <= maxStepTime) return;

        LastStep = Time.Now;
        // The boomerang whirrs as it turns behind the thrower.
        if (++IDPos is 4 or 5) SoundManager.CallSound(_IDSon.Boomerang);
        if (IDPos < points.Length) return;

        PutAway();
        who.Catch();
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.View?.PopMomoOnMe(KindOfMomoma.Outch);
        ia.Hit(Puissance, IDFrom: FruitNom.BananeSlip);
        return true;
    }
}
