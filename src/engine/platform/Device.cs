using System.Numerics;

namespace Pellomar.Engine;

/// <summary>What the game asks of the machine it runs on. Without a window these are plain values.</summary>
public static class Device
{
    internal static GameWindow? Window { get; set; }

    /// <summary>What the game found missing at start and does without, in words for the player.</summary>
    public static List<string> Missing { get; } = [];

    /// <summary>Text is being entered: the window reports what is typed, and a phone shows its keyboard.</summary>
    public static bool IsTyping
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            Window?.ListenForText(value);
        }
    }

    /// <summary>
    /// Pixels of the screen that its keyboard covers. A physical keyboard counts as a hundredth of the screen, so that open differs from
    /// closed in the whole units of any layout.
    /// </summary>
    public static int KeyboardHeight => IsTyping ? (int)MathF.Ceiling(Screen.Height / 100) : 0;

    /// <summary>Where the next letter comes on the screen: an input method opens its list there.</summary>
    internal static void PlaceCaret(Vector2 top, Vector2 foot) => Window?.PlaceCaret(top, foot);

    /// <summary>Pixels at the top and at the bottom that notches and round corners may hide.</summary>
    public static (float Top, float Bottom) SafeArea { get; set; }

    /// <summary>The system asks for memory back.</summary>
    public static event Action? LowMemory;

    public static bool IsMinimized => Window?.IsMinimized ?? false;

    /// <summary>
    /// How long the machine has just slept. A desktop tells of it only on waking, so the pause that is told then began this long ago.
    /// </summary>
    public static TimeSpan SleepDuration { get; set; }

    /// <summary>Keeps the screen lit while nobody touches anything, and every frame drawn while another window has the focus.</summary>
    public static bool StayAwake
    {
        get;
        set
        {
            field = value;
            if (Window is not null) GameWindow.KeepAwake(value);
        }
    }

    /// <summary>Opens a web page in the player's browser; false for anything but http and https.</summary>
    public static bool OpenLink(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps)
        && (Window is null || GameWindow.OpenLink(uri.AbsoluteUri));

    /// <summary>Ends the program after this frame, as closing the window does.</summary>
    public static void Quit() => Window?.Close();

    internal static void TellLowMemory() => LowMemory?.Invoke();
}
