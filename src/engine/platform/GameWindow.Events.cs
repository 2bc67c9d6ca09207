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
        SDL_Event told;
        while (SDL_PollEvent(&told)) Take(told, stage);
    }

    private void Take(in SDL_Event told, Stage stage)
    {
        switch (told.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: Close(); break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY: Device.TellLowMemory(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: stage.TellFocus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: stage.TellFocus(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED when !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED):
                Size = (told.window.data1, told.window.data2);
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: Input.Move(At(told.motion.x, told.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when told.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Press(At(told.button.x, told.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when told.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Release(At(told.button.x, told.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Input.Turn(new(told.wheel.x, told.wheel.y)); break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN: Input.Press(At(told.tfinger), Number(told.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: Input.Move(At(told.tfinger), Number(told.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP: Input.Release(At(told.tfinger), Lift(told.tfinger.fingerID)); break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED: Input.Cancel(Lift(told.tfinger.fingerID)); break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(told.key):
                if (!told.key.repeat) IsFullScreen = !IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when told.key.key == SDL_Keycode.SDLK_ESCAPE && (IsFullScreen || told.key.repeat):
                IsFullScreen = false;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Input.KeyDown(Keys.From(told.key.key));
                KeyPressed?.Invoke(Keys.From(told.key.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP: Input.KeyUp(Keys.From(told.key.key)); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.Type(told.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Input.Compose(told.edit.GetText() ?? ""); break;
        }
    }

    private static bool IsFullScreenKey(in SDL_KeyboardEvent told) =>
        told.key == SDL_Keycode.SDLK_F11 || (told.key == SDL_Keycode.SDLK_RETURN && (told.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    private Vector2 At(float x, float y) => letterbox.ToScreen(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    private Vector2 At(in SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return At(finger.x * width, finger.y * height);
    }

    private int Number(SDL_FingerID finger)
    {
        var at = fingers.IndexOf(finger);
        if (at >= 0) return at;

        at = fingers.IndexOf(null);
        if (at < 0)
        {
            at = fingers.Count;
            fingers.Add(null);
        }

        fingers[at] = finger;
        return at;
    }

    private int Lift(SDL_FingerID finger)
    {
        var at = Number(finger);
        fingers[at] = null;
        return at;
    }
}
