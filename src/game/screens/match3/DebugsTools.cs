/*
 * Keeps one shared line of text, blanked whenever a component is created, and the newest
 * component, which an older one's destruction leaves in place.
 */
namespace Pellomar.Game.Match3;

/// <summary>Holds a line for whoever debugs the board.</summary>
public sealed class DebugsTools : Component
{
    public static DebugsTools? instance { get; private set; }

    public static string textDebug { get; set; } = "";

    protected override void OnCreate()
    {
        instance = this;
        textDebug = "";
    }

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
