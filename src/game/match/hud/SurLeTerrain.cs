using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Hud;

/// <summary>Where places of the battlefield are on a canvas in front of it.</summary>
public static class SurLeTerrain
{
    /// <summary>World units from the feet of the upper floor down to where the lower one's sky begins.</summary>
    public const float Sol = 1.1f;

    public static Floor VoieDuHaut => Pieds(Floor.up) > Pieds(Floor.bottom) ? Floor.up : Floor.bottom;

    /// <summary>The height in the world that parts the floors. Nobody fights there.</summary>
    public static float Milieu => Pieds(VoieDuHaut) - Sol;

    /// <summary>A place on a lane, counted from our end.</summary>
    public static Vector2 Place(Floor voie, float x) => MapController.GetPositionSpawn(true, voie) + new Vector2(x, 0);

    /// <summary>The point of an element over a point of the world.</summary>
    public static Vector2 Devant(this Element element, Vector2 monde) =>
        Camera.Main is { } camera ? element.FromScreen(camera.WorldToScreen(monde)) : default;

    private static float Pieds(Floor voie) => Place(voie, 0).Y;
}
