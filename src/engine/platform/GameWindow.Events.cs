/*
 * Empties SDL's event queue and turns each event into calls on Input, the stage, Device or the
 * window itself. Mouse and finger positions pass through the At methods, which convert them to the
 * game's screen by the letterbox that Draw set last. Number and Lift translate SDL's finger ids
 * into small numbers, which stay the same from touch to lift.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Pellomar.Engine;

public sealed unsafe partial class GameWindow
{
    // Fingers get the lowest free number, so that a game may count them.
    private readonly List<SDL_FingerID?> fingers = [];

    /// <summary>Passes on what happened since the last call.</summary>
    public void TakeEvents(Stage stage)
    {
        SDL_Event sdlEvent;
        while (SDL_PollEvent(&sdlEvent)) Take(sdlEvent, stage);
    }

    private void Take(in SDL_Event sdlEvent, Stage stage)
    {
        switch (sdlEvent.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: Close(); break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY: Device.TellLowMemory(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: stage.TellFocus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: stage.TellFocus(false); break;
            // Sizes that come from filling the screen or maximizing are left out, so Size keeps
            // what the player chose for the plain window.
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED when !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED):
                Size = (sdlEvent.window.data1, sdlEvent.window.data2);
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: Input.Move(At(sdlEvent.motion.x, sdlEvent.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when sdlEvent.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Press(At(sdlEvent.button.x, sdlEvent.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when sdlEvent.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Release(At(sdlEvent.button.x, sdlEvent.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Input.Scroll(new(sdlEvent.wheel.x, sdlEvent.wheel.y)); break;

            // The constructor's hint stops SDL from reporting touches as mouse events too, so a
            // finger does not press twice.
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Input.Press(At(sdlEvent.tfinger), Number(sdlEvent.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Input.Move(At(sdlEvent.tfinger), Number(sdlEvent.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Input.Release(At(sdlEvent.tfinger), Lift(sdlEvent.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Input.Cancel(Lift(sdlEvent.tfinger.fingerID)); break;

            // This case and the next must stand before the general one, which would otherwise pass
            // these keys to the game. Repeats are swallowed, so holding the key switches only
            // once.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(sdlEvent.key):
                if (!sdlEvent.key.repeat) IsFullScreen = !IsFullScreen;
                break;
            // The first Escape in full screen only leaves it. Repeats are caught as well, so a key
            // still held does not reach the game afterwards.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when sdlEvent.key.key == SDL_Keycode.SDLK_ESCAPE && (IsFullScreen || sdlEvent.key.repeat):
                IsFullScreen = false;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Input.KeyDown(Keys.From(sdlEvent.key.key));
                KeyPressed?.Invoke(Keys.From(sdlEvent.key.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP: Input.KeyUp(Keys.From(sdlEvent.key.key)); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.Type(sdlEvent.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Input.Compose(sdlEvent.edit.GetText() ?? ""); break;
        }
    }

    /// <summary>
    /// The mask holds both Alt keys, so either one will do.
    /// </summary>
    private static bool IsFullScreenKey(in SDL_KeyboardEvent sdlEvent) =>
        sdlEvent.key == SDL_Keycode.SDLK_F11 || (sdlEvent.key == SDL_Keycode.SDLK_RETURN && (sdlEvent.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>
    /// SDL reports window units, while the letterbox is measured in pixels: at a density of 2, the
    /// point (100, 50) becomes (200, 100) first.
    /// </summary>
    private Vector2 At(float x, float y) => letterbox.ToScreen(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    /// <summary>
    /// SDL gives finger positions as shares of the window: 0.25 of a width of 800 is 200. The other
    /// At then applies the density.
    /// </summary>
    private Vector2 At(in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return At(finger.x * width, finger.y * height);
    }

    /// <summary>
    /// With fingers 0 and 1 down, lifting the first frees 0 for the next touch, and the other stays
    /// 1.
    /// </summary>
    private int Number(SDL_FingerID finger)
    {
        var at = fingers.IndexOf(finger);
        if (at >= 0) return at;

        // Null marks a free place. Places are reused but not removed, since that would renumber
        // the fingers still down.
        at = fingers.IndexOf(null);
        if (at < 0)
        {
            at = fingers.Count;
            fingers.Add(null);
        }

        fingers[at] = finger;
        return at;
    }

    /// <summary>
    /// Frees the number before Input hears of the release, but still returns it. An id not seen
    /// before gets a number and gives it up at once.
    /// </summary>
    private int Lift(SDL_FingerID finger)
    {
        var at = Number(finger);
        fingers[at] = null;
        return at;
    }
}
