using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>
/// Fits the mushroom bed into the lower part of a scene that is always <see cref="BaseWidth"/> wide. It hangs by its upper left corner.
/// </summary>
public sealed class TailleZoneChampi : Component<Element>
{
    public const float BaseWidth = 1536, BaseY = -450;

    /// <summary>The y of the scene's middle, which lies below the origin.</summary>
    public const float Middle = BaseY * 0.75f;

    private static readonly Edges Marges = new(Left: 10, Bottom: 20, Right: 10, Top: 20);

    /// <summary>Stretched over the zone, to make it visible while debugging.</summary>
    public Element? DebugZone { get; init; }

    public float Width { get; private set; }

    public float Height { get; private set; }

    public void OnResolutionChanged()
    {
        Width = BaseWidth - Marges.Left - Marges.Right;
        Height = BaseWidth / (AspectUtility.ScreenWidth / AspectUtility.ScreenHeight) / 2 + (BaseY - Middle) - Marges.Top - Marges.Bottom;
        Owner.Position = new(Marges.Left - BaseWidth / 2, BaseY - Marges.Top);
        Owner.Size = new(Width, Height);
        DebugZone?.Size = Owner.Size;
        Get<GestionStacks>()?.OnResolutionChanged();
    }
}
