using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>How a head, a turret or a whole flyer turns towards its target. Angles are degrees above straight ahead.</summary>
/// <param name="Elevation">It aims that far above the target's feet.</param>
public sealed record Aim(float Elevation)
{
    public static readonly Aim Head = new(0.75f) { ReturnTime = 0.2f };
    public static readonly Aim Blueberry = new(0.75f) { IgnoresBelow = true };
    public static readonly Aim Mango = new(0) { IgnoresBelow = true, IgnoresBehind = true };
    public static readonly Aim Banana = new(0) { Rest = -30, IgnoresBelow = true };
    public static readonly Aim Blackcurrant = new(0.5f);
    public static readonly Aim Cherry = new(0.5f) { Rest = -30, IgnoresBehind = true };

    /// <summary>Its angle while it walks, and the seconds it takes to get there.</summary>
    public float Rest { get; init; }
    public float ReturnTime { get; init; } = 0.25f;

    /// <summary>A walker who is nearly below is not followed.</summary>
    public bool IgnoresBelow { get; init; }

    /// <summary>A flyer who has passed by is not followed.</summary>
    public bool IgnoresBehind { get; init; }

    /// <summary>The angle from its pivot to the target; null when it keeps the one it has.</summary>
    public float? AngleTo(Abs_IA unit, Vector2 pivot, Abs_IA target)
    {
        // The dead, and those who change floor, are that far away.
        const float outsideWorld = 50;
        var offset = target.Owner.WorldPosition - pivot;
        if (offset.Length() > outsideWorld) return null;
        if (IgnoresBelow && !target.isaerien && Math.Abs(target.WorldX - unit.WorldX) < 1.5f) return null;
        if (IgnoresBehind && target.isaerien && target.GetDistanceXInverse <= unit.DistanceParcourueX) return null;

        return float.RadiansToDegrees(MathF.Atan2(offset.Y + Elevation, offset.X * unit.Direction));
    }
}
