namespace Pellomar.Game.Ui;

public enum Orientation
{
    Portrait,
    Landscape,
}

/// <summary>Tells when the game's screen takes another size. A window that the player resizes only scales the picture.</summary>
public sealed class ResolutionUtils : Component
{
    private static int forceDPI;

    private Vector2 resolution;

    public static event Action<Vector2>? OnResolutionChange;

    public static event Action<Orientation>? OnOrientationChange;

    /// <summary>Pixels; above 0 they stand in for the device's own margin.</summary>
    public static int ForcePaddingTop { get; private set; }

    /// <inheritdoc cref="ForcePaddingTop"/>
    public static int ForcePaddingBottom { get; private set; }

    /// <summary>The screen's dots per inch; 180 where it reports nonsense.</summary>
    public static float DPI => forceDPI > 0 ? forceDPI : Screen.Dpi is >= 25 and <= 1000 ? Screen.Dpi : 180;

    public static float DeviceDiagonalSizeInInches() => Screen.Size.Length() / DPI;

    /// <summary>Replaces the DPI that the screen reports. This counts as another screen.</summary>
    public static void SetDPI(int dpi)
    {
        forceDPI = dpi;
        OnResolutionChange?.Invoke(Screen.Size);
    }

    /// <summary>Replaces the device's own margins, in pixels. This counts as another screen.</summary>
    public static void SetPadding(int top, int bottom)
    {
        ForcePaddingTop = top;
        ForcePaddingBottom = bottom;
        OnResolutionChange?.Invoke(Screen.Size);
    }

    internal static void Forget()
    {
        forceDPI = ForcePaddingTop = ForcePaddingBottom = 0;
        OnResolutionChange = null;
        OnOrientationChange = null;
    }

    protected override void OnStart() => resolution = Screen.Size;

    protected override void OnFrameEnd()
    {
        if (resolution == Screen.Size) return;

        var before = GetOrientation(resolution);
        resolution = Screen.Size;
        OnResolutionChange?.Invoke(resolution);
        if (GetOrientation(resolution) != before) OnOrientationChange?.Invoke(GetOrientation(resolution));
    }

    protected override void OnDestroy() => Forget();

    private static Orientation GetOrientation(Vector2 size) => size.X > size.Y ? Orientation.Landscape : Orientation.Portrait;
}
