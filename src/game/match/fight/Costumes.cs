using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>
/// Who dresses what comes onto the field, right after it is built: pictures, effects, motions of the parts. Set where somebody looks,
/// before the match scene is built; without them a match takes the same course.
/// </summary>
public static class Costumes
{
    public static Action<SceneObject, FicheFruit>? Fruit { get; set; }

    /// <summary>By side (true for the player at this device) and number.</summary>
    public static Action<SceneObject, bool, int>? Tour { get; set; }

    /// <summary>The match scene itself: background, light, camera.</summary>
    public static Action<SceneObject>? Terrain { get; set; }

    /// <summary>Somebody looks.</summary>
    public static bool Portes => Terrain is not null;

    /// <summary>By the name of the shot.</summary>
    public static Action<SceneObject, string>? Tir { get; set; }

    /// <summary>What powers send over the field, by name.</summary>
    public static Action<SceneObject, string>? Engin { get; set; }
}
