using Pellomar.Game.Fight;

namespace Pellomar.Game.Hud;

/// <summary>Where places of the battlefield are on a canvas in front of it.</summary>
public static class OnField
{
    /// <summary>World units from the feet of the upper floor down to where the lower one's sky begins.</summary>
    public const float Ground = 1.1f;

    public static Floor TopLane => Pieds(Floor.up) > Pieds(Floor.bottom) ? Floor.up : Floor.bottom;

    /// <summary>The height in the world that parts the floors. Nobody fights there.</summary>
    public static float Middle => Pieds(TopLane) - Ground;

    /// <summary>A place on a lane, counted from our end.</summary>
    public static Vector2 Place(Floor lane, float x) => MapController.GetPositionSpawn(true, lane) + new Vector2(x, 0);

    /// <summary>The point of an element over a point of the world.</summary>
    public static Vector2 PointOver(this Element element, Vector2 world) =>
        Camera.Main is { } camera ? element.FromScreen(camera.WorldToScreen(world)) : default;

    private static float Pieds(Floor lane) => Place(lane, 0).Y;
}
