/*
 * Feeds hand-made SDL events to a hidden SdlWindow and checks which InputEvents come out, and also
 * checks the window's place, shape, text input and address opening. A test builds events with
 * Button and Finger, queues them with Push and drains the window with ReadAll, which keeps their
 * order. The queue belongs to the whole process, so the constructor empties it before a test
 * pushes anything. xunit creates an instance, and with it a window, for each test case and
 * disposes of it afterwards.
 */
using System.Runtime.InteropServices;
using Engine.Desktop;
using Engine.Machine;
using SDL;

namespace Engine.Tests;

/// <summary>All windows of a process share one queue, so these tests run alone.</summary>
[CollectionDefinition(nameof(SdlWindowTests), DisableParallelization = true)]
public sealed class AloneWithTheQueue;

/// <summary>Sends the system's own events to a window that nobody sees.</summary>
[Collection(nameof(SdlWindowTests))]
public sealed unsafe class SdlWindowTests : IDisposable
{
    private const string Locale = "LC_ALL"; // of the environment

    /// <summary>
    /// The expected positions rest on this size: a mouse at y = 40 from the top is 400 - 40 = 360
    /// from the bottom, and a finger at 0.5 of the width is at 200.
    /// </summary>
    private readonly SdlWindow window = new("", new(400, 400), visible: false);

    /// <summary>
    /// Field initialisers run before this body, so the window exists by now and events that its
    /// creation has queued are drained as well.
    /// </summary>
    public SdlWindowTests() => ReadAll(); // what was left by other windows

    public void Dispose() => window.Dispose();

    [Fact]
    public void Mouse_and_wheel_count_pixels_from_the_bottom_left()
    {
        Push(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 1, y = 1 } });
        Push(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 30, y = 40 } });
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT));
        // Only the left button counts as the pointer: this press leaves no trace in the expected
        // list.
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_RIGHT));
        // While the left button is held, leaving the window tells nothing, so a drag can go on
        // outside. The same event after the release, further down, moves the pointer to (-1, -1),
        // which is outside the window.
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE } });
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT));
        // A wheel event carries its steps in Position, here (0, -1), and not the place of the
        // mouse.
        Push(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = -1 } });
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE } });
        Assert.Equal(
            [
                new(InputKind.PointerMove) { Position = new(30, 360) }, // the move before it doesn't matter any more
                new(InputKind.PointerDown) { Position = new(30, 360) },
                new(InputKind.PointerUp) { Position = new(30, 360) },
                new(InputKind.Wheel) { Position = new(0, -1) },
                new(InputKind.PointerMove) { Position = new(-1, -1) },
            ],
            ReadAll());
    }

    [Fact]
    public void A_window_that_is_left_lets_go_and_the_next_press_counts_though_the_library_hides_it()
    {
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT));
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } });
        // Only one press is pushed, yet two are expected. The lost focus has cancelled the first,
        // so this release comes without a press, and the window has to tell a PointerDown before
        // the PointerUp.
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT));
        Assert.Equal(
            [InputKind.PointerDown, InputKind.PointerCancel, InputKind.FocusLost, InputKind.FocusGained, InputKind.PointerDown, InputKind.PointerUp],
            ReadAll().Select(input => input.Kind));
    }

    [Fact]
    public void A_maximised_window_is_still_known_as_one_while_it_fills_the_screen()
    {
        // Both flags go in together and both must come back from Place: being full screen may not
        // hide that the window is maximised.
        using var next = new SdlWindow("", size: null, visible: false, new(new(400, 300)) { IsFullScreen = true, IsMaximized = true, Filling = new(1024, 768) });
        Assert.Equal((true, true), (next.Place.IsFullScreen, next.Place.IsMaximized));
    }

    [Fact]
    public void Another_button_leaves_the_held_one_alone()
    {
        // Neither event has a time, so each push stamps it with the present, and the two left
        // clicks lie close together. The second one must vanish as a repetition, and the right
        // button's clicks between them may neither release the left one nor show up.
        SDL_Event press = Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT);
        SDL_Event release = Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT);
        Push(press);
        for (int bounce = 0; bounce < 2; bounce++)
        {
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_RIGHT));
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_RIGHT));
        }
        Push(release);
        Push(press); // X11 can tell of a short click twice
        Push(release);
        Assert.Equal([InputKind.PointerDown, InputKind.PointerUp], ReadAll().Select(input => input.Kind));
    }

    /// <summary>X11 does so one or two frames after a click that was shorter than a hand's.</summary>
    [Theory]
    [InlineData(2, 25, 1)]
    [InlineData(2, 90, 2)]
    [InlineData(40, 25, 2)]
    public void A_very_short_click_counts_once_though_it_is_told_twice(ulong length, ulong pause, int clicks)
    {
        // With length 2 and pause 25 the button goes down at 1000, up at 1002 and down again at
        // 1027, which counts as one click. A pause of 90 puts the second press at 1092, late
        // enough to count. A first click of 40 is long enough to be a real one, so the press at
        // 1065 counts too.
        const ulong Start = 1000;
        foreach (ulong pressed in (ulong[])[Start, Start + length + pause])
        {
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT, pressed));
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT, pressed + length));
        }
        Assert.Equal(clicks, ReadAll().Count(input => input.Kind == InputKind.PointerDown));
    }

    [Fact]
    public void Clicks_in_two_places_count_though_a_program_that_was_held_up_is_told_of_both_at_once()
    {
        // Both clicks have the same time and no length, so by time alone the second would pass for
        // a repetition. The different x has to tell them apart.
        foreach (float x in (float[])[30, 90])
        {
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT, 1000, x));
            Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT, 1000, x));
        }
        Assert.Equal([30, 90], ReadAll().Where(input => input.Kind == InputKind.PointerDown).Select(input => input.Position.X));
    }

    [Fact]
    public void Fingers_keep_their_number_until_they_are_lifted()
    {
        // Fingers give x as a share of the width, so 0.5 becomes 200 and 0.25 becomes 100. Finger
        // 7 gets pointer 0 and finger 9 pointer 1. Once 7 is lifted, 0 is free and goes to finger
        // 11, while 9 keeps its 1.
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7, 0.5f));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 9, 0.25f));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 7, 0.5f));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 9, 0.75f));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 11, 0));
        Assert.Equal([(0, 200), (1, 100), (0, 200), (1, 300), (0, 0)], ReadAll().Select(input => (input.Pointer, (int)input.Position.X)));
    }

    [Fact]
    public void A_hand_on_the_screen_does_not_disturb_the_mouse_or_a_pen()
    {
        // The mouse is first here and holds pointer 0, so nothing of the finger may appear under
        // that number. The presses and releases are 200 milliseconds apart, too far to be taken
        // for a click that is told twice.
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT, 1000));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7, 0.5f));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 7, 0.6f));
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT, 1200));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 7, 0.6f));
        Assert.Equal([(InputKind.PointerDown, false), (InputKind.PointerUp, false)], ReadFollowed());

        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 8, 0.5f)); // now it was there first
        Push(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = 1, y = 1 } });
        // Now the mouse takes pointer 0 from the finger: the touch is cancelled before the mouse's
        // press is told, and the finger's later motion and lifting add nothing to that pointer.
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, SDLButton.SDL_BUTTON_LEFT, 1400));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 8, 0.6f));
        Push(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, SDLButton.SDL_BUTTON_LEFT, 1600));
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 8, 0.6f));
        Assert.Equal(
            [(InputKind.PointerDown, true), (InputKind.PointerCancel, true), (InputKind.PointerDown, false), (InputKind.PointerUp, false)],
            ReadFollowed());

        // Looks at pointer 0 alone; whether the finger is told under another number isn't checked.
        IEnumerable<(InputKind, bool)> ReadFollowed() => ReadAll().Where(input => input.Pointer == 0).Select(input => (input.Kind, input.IsTouch));
    }

    [Fact]
    public void A_finger_that_is_lifted_while_the_window_is_away_does_not_block_the_next_one()
    {
        // No lifting follows for finger 7. Minimising must cancel it and free its number, or
        // finger 8 would get pointer 1 instead of 0.
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 7, 0.5f));
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
        Push(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 8, 0.5f));
        Assert.Equal(
            [(InputKind.PointerDown, 0), (InputKind.PointerCancel, 0), (InputKind.Minimised, 0), (InputKind.Restored, 0), (InputKind.PointerDown, 0)],
            ReadAll().Select(input => (input.Kind, input.Pointer)));
    }

    [Fact]
    public void Minimising_is_told_once_and_a_restored_window_only_after_it()
    {
        // The first RESTORED has no minimising before it and the second MINIMIZED repeats the
        // first, so both are dropped. The type lies at the same place in each member of the
        // SDL_Event union, which is why the window member can carry SDL_EVENT_QUIT too.
        foreach (SDL_EventType type in (SDL_EventType[])[SDL_EventType.SDL_EVENT_WINDOW_RESTORED, SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED,
            SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED, SDL_EventType.SDL_EVENT_WINDOW_RESTORED, SDL_EventType.SDL_EVENT_QUIT])
            Push(new() { window = new() { type = type } });
        Assert.Equal([InputKind.Minimised, InputKind.Restored, InputKind.Quit], ReadAll().Select(input => input.Kind));
    }

    [Theory]
    [InlineData(WindowShape.Wide)]
    [InlineData(WindowShape.Any)]
    public void The_way_back_from_a_turn_leads_to_the_old_size(WindowShape back)
    {
        window.Resize(900, 500); // more than fits upright
        window.Shape = WindowShape.Upright;
        Assert.True(window.Size.X < window.Size.Y);
        window.Shape = back;
        Assert.Equal(new(900, 500), window.Size);
        // A second change of shape may not alter the size that has been restored; in the Any row
        // it sets the same shape again.
        window.Shape = WindowShape.Any;
        Assert.Equal(new(900, 500), window.Size);
    }

    [Fact]
    public void An_input_method_gets_the_keys_only_while_a_text_is_written()
    {
        window.TextInput = true;
        Assert.True(TakesText());
        window.TextInput = false;
        // Switching off may take effect later than switching on, and only while the window is
        // read. The loop therefore drains events until SDL reports the end, and gives up after ten
        // seconds.
        Assert.True(SpinWait.SpinUntil(() => !window.TryRead(out _) && !TakesText(), 10_000));

        static bool TakesText()
        {
            using SDLOpaquePointerArray<SDL_Window>? all = SDL3.SDL_GetWindows();
            // Takes the first window in SDL's list, so it relies on no other window being open
            // during the test.
            return SDL3.SDL_TextInputActive(all![0]);
        }
    }

    /// <summary>X11 would write the window's title in another way.</summary>
    [Fact]
    public void The_program_keeps_its_locale()
    {
        if (!OperatingSystem.IsLinux()) return;
        string? before = SDL3.SDL_getenv_unsafe(Locale);
        // This changes the environment of the C library, which native code reads. On Linux,
        // Environment.SetEnvironmentVariable would change only .NET's own copy.
        SDL3.SDL_setenv_unsafe(Locale, "C.UTF-8", 1);
        using (new XLetters()) { }
        if (before is null) SDL3.SDL_unsetenv_unsafe(Locale);
        else SDL3.SDL_setenv_unsafe(Locale, before, 1);
        // A null locale asks for the present one without changing it.
        Assert.Equal("C", Marshal.PtrToStringUTF8(setlocale(0, null)));
    }

    [Fact]
    public void Only_web_and_mail_addresses_are_opened() => Assert.False(window.OpenAddress("file:///etc/passwd"));

    /// <param name="milliseconds">When it happens; 0 is now.</param>
    private static SDL_Event Button(SDL_EventType type, SDLButton button, ulong milliseconds = 0, float x = 30) => new()
    {
        button = new()
        {
            type = type, timestamp = milliseconds * 1_000_000, button = (byte)button, x = x, y = 40,
            down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN,
        },
    };

    /// <summary>
    /// Only x is set: y stays 0 and the time is that of the push.
    /// </summary>
    private static SDL_Event Finger(SDL_EventType type, ulong finger, float x) =>
        new() { tfinger = new() { type = type, fingerID = (SDL_FingerID)finger, x = x } };

    /// <summary>
    /// SDL copies the event into its queue, so the address need only be valid during the call. It
    /// replaces a time of 0 by the present.
    /// </summary>
    private static void Push(SDL_Event source) => SDL3.SDL_PushEvent(&source);

    private List<InputEvent> ReadAll()
    {
        var all = new List<InputEvent>();
        while (window.TryRead(out InputEvent input)) all.Add(input);
        return all;
    }

    /// <summary>
    /// The result is a pointer because it belongs to the C library; with a string as return type
    /// the marshaller would try to free it.
    /// </summary>
    [DllImport("libc")]
    private static extern nint setlocale(int category, string? locale);
}
