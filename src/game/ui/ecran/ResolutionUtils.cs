namespace Pellomar.Game.Ui;

/// <summary>Tells when the game's screen takes another size. A window that the player resizes only scales the picture.</summary>
public sealed class ResolutionUtils : Component
{
    private Vector2 resolution;

    public static event Action<Vector2>? OnResolutionChange;

    /// <summary>Some screens report nonsense.</summary>
    public static float DPI => Screen.Dpi is >= 25 and <= 1000 and var dpi ? dpi : 180;

    public static float DeviceDiagonalSizeInInches() => Screen.Size.Length() / DPI;

    protected override void OnStart() => resolution = Screen.Size;

    protected override void OnFrameEnd()
    {
        if (resolution == Screen.Size) return;

        resolution = Screen.Size;
        OnResolutionChange?.Invoke(resolution);
    }

    protected override void OnDestroy() => OnResolutionChange = null;
}
