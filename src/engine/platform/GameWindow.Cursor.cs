using SDL;
using static SDL.SDL3;

namespace Pellomar.Engine;

public sealed unsafe partial class GameWindow
{
    // Freed with everything else when the window's library ends.
    private SDL_Cursor* hand;
    private bool showsHand;

    /// <summary>Turns the mouse into a hand, or back into the arrow.</summary>
    internal void ShowHand(bool show)
    {
        if (show == showsHand) return;

        showsHand = show;
        if (hand == null) hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
        SDL_SetCursor(show && hand != null ? hand : SDL_GetDefaultCursor());
    }
}
