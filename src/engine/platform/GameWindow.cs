using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>
/// The native window. It shows the game's <see cref="Screen"/> as large as fits and passes on what the player does, in the screen's
/// own pixels. Where there is no display, it draws off screen when asked to.
/// </summary>
public sealed unsafe partial class GameWindow : IDisposable
{
    private const int smallestHeight = 400;
    private const float maxDesktopShare = 0.9f;

    private readonly SDL_Window* window;
    private readonly WindowSurface surface;
    private Letterbox letterbox;

    /// <param name="size">The last size that the player gave the window; it is made to fit the desktop.</param>
    public GameWindow(string title, bool mayBeOffscreen = false, (int Width, int Height)? size = null)
    {
        SDL_SetHint(SDL_HINT_VIDEO_MINIMIZE_ON_FOCUS_LOSS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        SDL_SetAppMetadata(title, null, "pellomar");
        if (!(HasDisplay && SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) && !(mayBeOffscreen && StartOffscreen()))
        {
            throw new PlatformNotSupportedException(HasDisplay
                ? $"No window can be opened ({SDL_GetError()}). The display does not answer, or libX11 or libXext is missing."
                : "There is no display to open a window on. With --capture the game draws without one.");
        }

        Size = StartSize(size);
        surface = Open(title, Size, out window);
        MakeRoomForFrame();
        SDL_SetWindowMinimumSize(window, (int)(smallestHeight * Screen.Aspect), smallestHeight);
        Device.Window = this;
        Clipboard.Read = () => SDL_GetClipboardText() ?? "";
        Clipboard.Write = text => SDL_SetClipboardText(text);
        KeepAwake(Device.StayAwake);
        ListenForText(Device.IsTyping);
    }

    // Without the first two there is no use in trying every driver; one that is asked for by name gets its chance.
    public static bool HasDisplay => !OperatingSystem.IsLinux()
        || Array.Exists(
            ["DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER"], name => Environment.GetEnvironmentVariable(name) is { Length: > 0 });

    /// <summary>The graphics driver's context, for pictures that should live in its memory; null when drawing in software.</summary>
    public GRContext? Graphics => surface.Graphics;

    /// <summary>A key went down, whether or not the stage runs.</summary>
    public event Action<Key>? KeyPressed;

    /// <summary>A frame is ready, and waits for the display.</summary>
    public event Action? Painted;

    /// <summary>Someone wants the program to end.</summary>
    public bool IsClosing { get; private set; }

    /// <summary>The size that the player last gave it; filling the screen does not count.</summary>
    public (int Width, int Height) Size { get; private set; }

    /// <summary>The colour around the game's screen, where the window has another shape.</summary>
    public SKColor Bars { get; set; } = SKColors.Black;

    public bool HasFocus => Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    public bool IsMinimized => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    public bool IsFullScreen
    {
        get => Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    /// <summary>The size itself if there is room for it, else a smaller one in the same shape.</summary>
    public static (int Width, int Height) Fit((int Width, int Height) size, (int Width, int Height) room)
    {
        if (size.Width <= room.Width && size.Height <= room.Height) return size;

        var scale = maxDesktopShare * Math.Min((float)room.Width / size.Width, (float)room.Height / size.Height);
        return ((int)(size.Width * scale), (int)(size.Height * scale));
    }

    public void Close() => IsClosing = true;

    /// <summary>The picture by which the desktop shows the window.</summary>
    public void SetIcon(Picture picture)
    {
        using var icon = picture.ToIcon(128);
        var surface = SDL_CreateSurfaceFrom(
            icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Brings the window to the front, or asks for attention where the desktop keeps windows from doing that.</summary>
    public void BringForward()
    {
        SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
        SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    /// <summary>Shows one frame. The canvas measures the game's screen, y down, whatever the size of the window.</summary>
    public void Draw(Action<SKCanvas> paint)
    {
        if (IsMinimized) return;

        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        letterbox = Letterbox.Fit(Screen.Size, new(width, height));

        var canvas = surface.Begin(width, height);
        canvas.Clear(Bars);
        canvas.SetMatrix(letterbox.Matrix);
        paint(canvas);
        surface.Finish();
        Painted?.Invoke();
        surface.Present();
    }

    /// <summary>Writes one frame to a picture file, at the size of the game's screen.</summary>
    public void Capture(string path, Action<SKCanvas> paint)
    {
        var size = new SKImageInfo((int)Screen.Width, (int)Screen.Height);
        using var picture = Graphics is { } graphics ? SKSurface.Create(graphics, budgeted: false, size) : SKSurface.Create(size);
        paint(picture.Canvas);
        using var image = picture.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
    }

    public void Dispose()
    {
        Pictures.StopReaders();
        Device.Window = null;
        Clipboard.Read = null;
        Clipboard.Write = null;
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }

    internal static void KeepAwake(bool awake) => _ = awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();

    internal void ListenForText(bool listen) => _ = listen ? SDL_StartTextInput(window) : SDL_StopTextInput(window);

    internal static bool OpenLink(string address) => SDL_OpenURL(address);

    private bool Is(SDL_WindowFlags state) => (SDL_GetWindowFlags(window) & state) != 0;

    private static bool StartOffscreen()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        return SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static WindowSurface Open(string title, (int Width, int Height) size, out SDL_Window* window)
    {
        var (width, height) = size;
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

        // An offscreen window gains nothing from a driver.
        if (SDL_GetCurrentVideoDriver() != "offscreen")
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
            window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window != null && HardwareSurface.For(window) is { } driven) return driven;

            Device.Missing.Add("a graphics card");
            SDL_DestroyWindow(window);
        }

        window = SDL_CreateWindow(title, width, height, flags);
        if (window == null) throw new PlatformNotSupportedException($"No window can be opened ({SDL_GetError()}).");

        return new SoftwareSurface(window);
    }

    // The first time, most of the desktop's height, in the proportions of the game's screen.
    private static (int Width, int Height) StartSize((int Width, int Height)? last)
    {
        SDL_Rect desk;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desk)) return ((int)Screen.Width, (int)Screen.Height);
        if (last is { Width: > 0, Height: >= smallestHeight } size) return Fit(size, (desk.w, desk.h));

        var height = Math.Min(desk.h * maxDesktopShare, Screen.Height);
        return ((int)(height * Screen.Aspect), (int)height);
    }

    // Only a window that is shown knows its frame.
    private void MakeRoomForFrame()
    {
        SDL_Rect desk;
        int top, left, bottom, right;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desk)
            || !SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right)) return;

        var (width, height) = (desk.w - left - right, desk.h - top - bottom);
        var size = Fit(Size, (width, height));
        if (size == Size) return;

        Size = size;
        SDL_SetWindowSize(window, size.Width, size.Height);
        SDL_SetWindowPosition(window, desk.x + left + (width - size.Width) / 2, desk.y + top + (height - size.Height) / 2);
    }
}
