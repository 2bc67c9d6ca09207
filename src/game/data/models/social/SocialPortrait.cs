using SkiaSharp;

namespace Pellomar.Game.Models;

/// <summary>The picture of a user of the social network.</summary>
public abstract class SocialPortrait : IDisposable
{
    /// <summary>Looks a user up; null while the player is not logged in to the network.</summary>
    public static Action<string, Action<SocialPortrait?>>? FindUser { get; set; }

    /// <summary>Calls back at once when the picture is there already, otherwise after its download.</summary>
    public abstract void LoadImage(Action<SKImage?> OnLoaded);

    public abstract void Dispose();
}
