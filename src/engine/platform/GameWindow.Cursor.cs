using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Pellomar.Engine;

public sealed unsafe partial class GameWindow
{
    // Freed with everything else when the window's library ends.
    private readonly Dictionary<SDL_SystemCursor, nint> cursors = [];
    private SDL_SystemCursor shown = SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT;
    private SDL_Rect caret;

    /// <summary>Turns the mouse into what a click where it is would do: an arrow, a hand, or a text cursor.</summary>
    internal void ShowCursor()
    {
        var wanted = Input.IsOverText ? SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT
            : Input.IsOverClickable ? SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER
            : SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT;
        if (wanted == shown) return;

        shown = wanted;
        if (!cursors.TryGetValue(wanted, out var cursor)) cursors[wanted] = cursor = (nint)SDL_CreateSystemCursor(wanted);
        SDL_SetCursor(cursor == 0 ? SDL_GetDefaultCursor() : (SDL_Cursor*)cursor);
    }

    /// <summary>Tells an input method where to show its suggestions.</summary>
    /// <param name="top">A point of the game's screen.</param>
    internal void PlaceCaret(Vector2 top, Vector2 foot)
    {
        var density = SDL_GetWindowPixelDensity(window);
        var (from, to) = (letterbox.ToWindow(top) / density, letterbox.ToWindow(foot) / density);
        var place = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = 1, h = Math.Max(1, (int)(to.Y - from.Y)) };
        if ((place.x, place.y, place.h) == (caret.x, caret.y, caret.h)) return;

        caret = place;
        SDL_SetTextInputArea(window, &place, 0);
    }
}
