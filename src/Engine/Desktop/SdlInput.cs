using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Machine;
using SDL;

namespace Engine.Desktop;

/// <summary>Turns the system's events into the game's.</summary>
internal sealed unsafe class SdlInput
{
    // in nanoseconds
    private const ulong ShortestClick = 10_000_000; // of a hand; touchpads and remote desktops send shorter ones
    private const ulong PauseAfterShorter = 50_000_000;
    private const ulong ShortestPause = 5_000_000; // between two clicks

    private readonly List<SDL_FingerID> fingers = [default]; // by their numbers; none is the first while the mouse or a pen is down
    private ulong pressedAt, deafUntil;
    private Vector2 mouse, pressedIn;
    private bool minimised, isHeld, wasFree;

    /// <summary>The window was left with the button down. Its release elsewhere never reaches the library, which then takes the
    /// next press for the old one and doesn't tell of it.</summary>
    public bool MissesRelease { get; private set; }

    private bool IsFingerFirst => fingers[0] != default;

    /// <summary>False for events that the game doesn't know.</summary>
    /// <param name="size">Of the window, in pixels.</param>
    /// <param name="density">Pixels for each unit of the mouse's position.</param>
    public bool TryTranslate(in SDL_Event source, Vector2 size, float density, out InputEvent input)
    {
        InputEvent? found = source.Type switch
        {
            SDL_EventType.SDL_EVENT_MOUSE_MOTION => Mouse(InputKind.PointerMove, source.motion.x, source.motion.y),
            SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP =>
                source.button.Button == SDLButton.SDL_BUTTON_LEFT && IsNews(source.button)
                    ? Mouse(isHeld ? InputKind.PointerDown : InputKind.PointerUp, source.button.x, source.button.y) : null,
            SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when !isHeld && !IsFingerFirst => new(InputKind.PointerMove) { Position = new(-1, -1) },
            SDL_EventType.SDL_EVENT_MOUSE_WHEEL => new(InputKind.Wheel) { Position = new(source.wheel.x, source.wheel.y) },
            SDL_EventType.SDL_EVENT_FINGER_DOWN => Finger(InputKind.PointerDown, source.tfinger, size),
            SDL_EventType.SDL_EVENT_FINGER_MOTION => Finger(InputKind.PointerMove, source.tfinger, size),
            SDL_EventType.SDL_EVENT_FINGER_UP => Finger(InputKind.PointerUp, source.tfinger, size),
            SDL_EventType.SDL_EVENT_FINGER_CANCELED => Finger(InputKind.PointerCancel, source.tfinger, size),
            SDL_EventType.SDL_EVENT_KEY_DOWN => Pressed(InputKind.KeyDown, source.key),
            SDL_EventType.SDL_EVENT_KEY_UP => Pressed(InputKind.KeyUp, source.key),
            SDL_EventType.SDL_EVENT_TEXT_INPUT => new(InputKind.Text) { Text = Marshal.PtrToStringUTF8((nint)source.text.text) },
            SDL_EventType.SDL_EVENT_TEXT_EDITING => new(InputKind.Composing) { Text = Marshal.PtrToStringUTF8((nint)source.edit.text) },
            SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST => new(InputKind.FocusLost),
            SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED => new(InputKind.FocusGained),
            SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED => Minimise(true),
            SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED => Minimise(false),
            SDL_EventType.SDL_EVENT_WINDOW_EXPOSED => new(InputKind.Exposed),
            SDL_EventType.SDL_EVENT_QUIT => new(InputKind.Quit),
            _ => null,
        };
        input = found ?? default;
        return found is not null;

        InputEvent Mouse(InputKind kind, float x, float y) =>
            new(kind) { Pointer = IsFingerFirst ? 1 : 0, Position = mouse = new(x * density, size.Y - y * density) };
    }

    /// <summary>Ends a press when the window is left, and that of a finger when the mouse or a pen comes down: then it was the hand
    /// that rests on the screen.</summary>
    /// <param name="next">Is translated after this.</param>
    public bool TryLetGo(in SDL_Event next, out InputEvent input)
    {
        input = new(InputKind.PointerCancel) { IsTouch = IsFingerFirst, Position = mouse };
        bool isLeft = next.Type is SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED;
        if (IsFingerFirst && (isLeft || next.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN))
        {
            fingers.Add(fingers[0]); // with a higher number it presses nothing
            fingers[0] = default;
            return true;
        }
        if (!isLeft || !isHeld) return false;
        (isHeld, wasFree, MissesRelease) = (false, false, true);
        return true;
    }

    /// <summary>Looks for a press of which the library doesn't tell.</summary>
    /// <param name="next">Is translated after this.</param>
    /// <param name="isDown">How the button really is.</param>
    public bool TryFindPress(in SDL_Event next, bool isDown, out InputEvent input)
    {
        input = new(InputKind.PointerDown) { Position = mouse };
        bool isRelease = next.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP && next.button.Button == SDLButton.SDL_BUTTON_LEFT;
        wasFree |= !isDown && !isRelease;
        isHeld = wasFree && (isRelease || isDown && next.Type == SDL_EventType.SDL_EVENT_MOUSE_MOTION); // else it is pressed elsewhere
        MissesRelease = !isHeld && !isRelease;
        return isHeld;
    }

    /// <summary>False for a release that nobody waits for any more, and for a repeated press: X11 can report a very short click
    /// twice in the same place, the second time after one or two frames. One elsewhere is another, even if both have waited for a program
    /// that was held up.</summary>
    private bool IsNews(in SDL_MouseButtonEvent button)
    {
        (bool isDown, ulong time, Vector2 place) = (button.down, button.timestamp, new(button.x, button.y));
        if (isDown == isHeld || isDown && time < deafUntil && place == pressedIn) return false;
        isHeld = isDown;
        if (isDown) (pressedAt, pressedIn) = (time, place);
        else deafUntil = time + (time - pressedAt < ShortestClick ? PauseAfterShorter : ShortestPause);
        return true;
    }

    private InputEvent Finger(InputKind kind, in SDL_TouchFingerEvent touch, Vector2 size)
    {
        SDL_FingerID id = touch.fingerID;
        int place = fingers.IndexOf(id);
        if (place < 0) place = fingers.IndexOf(default, isHeld ? 1 : 0);
        if (place < 0)
        {
            place = fingers.Count;
            fingers.Add(id);
        }
        fingers[place] = id;
        if (kind is InputKind.PointerUp or InputKind.PointerCancel) fingers[place] = default;
        return new(kind) { Pointer = place, IsTouch = true, Position = new(touch.x * size.X, (1 - touch.y) * size.Y) };
    }

    /// <summary>The system also reports "restored" for windows that were never minimised.</summary>
    private InputEvent? Minimise(bool now)
    {
        if (minimised == now) return null;
        minimised = now;
        return new(now ? InputKind.Minimised : InputKind.Restored);
    }

    private static InputEvent? Pressed(InputKind kind, in SDL_KeyboardEvent source) => new(kind)
    {
        Key = Translate(source.key),
        Control = (source.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
        Shift = (source.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
    };

    private static Key Translate(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        _ => Key.None,
    };
}
