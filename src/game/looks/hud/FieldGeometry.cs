using Pellomar.Game.Fight;

namespace Pellomar.Game.Hud;

/// <summary>Where places of the battlefield are on a canvas in front of it.</summary>
public static class FieldGeometry
{
    /// <summary>World units from the feet of the upper floor down to where the lower one's sky begins.</summary>
    public const float GroundDepth = 1.1f;

    public static Floor TopFloor => GetFeetY(Floor.up) > GetFeetY(Floor.bottom) ? Floor.up : Floor.bottom;

    /// <summary>The height in the world that parts the floors. Nobody fights there.</summary>
    public static float Middle => GetFeetY(TopFloor) - GroundDepth;

    /// <summary>A place on a lane, counted from our end.</summary>
    public static Vector2 PointAt(Floor floor, float x) => MapController.GetPositionSpawn(true, floor) + new Vector2(x, 0);

    /// <summary>The point of an element over a point of the world.</summary>
    public static Vector2 FromBattlefield(this Element element, Vector2 world) =>
        Camera.Main is { } camera ? element.FromScreen(camera.WorldToScreen(world)) : default;

    private static float GetFeetY(Floor floor) => PointAt(floor, 0).Y;
}
