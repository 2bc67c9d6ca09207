using SkiaSharp;

namespace Pellomar.Game;

/// <summary>The social network, when the player is logged in to one.</summary>
public static class FacebookController
{
    public static bool IsConnected { get; set; }

    /// <summary>Looks a user up.</summary>
    public static Action<string, Action<AmiFB?>>? GetFBUserDatas { get; set; }
}

/// <summary>A user of the social network.</summary>
public abstract class AmiFB : IDisposable
{
    /// <summary>At once when the picture is there already, else after its download.</summary>
    public abstract void LoadImage(Action<SKImage> OnLoaded);

    public abstract void Dispose();
}
