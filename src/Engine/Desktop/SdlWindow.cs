using System.Numerics;
using Engine.Layout;
using Engine.Machine;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>A window of the system. It must be used on the thread that made it.</summary>
public sealed unsafe partial class SdlWindow : IWindow
{
    private const ulong AppearingMilliseconds = 1000, LateTextMilliseconds = 100;

    private static readonly Lock Opening = new(); // tests open many at once

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly delegate* unmanaged<void> finishDrawing;
    private readonly Queue<InputEvent> inputs = new();
    private readonly SdlInput translate = new();
    private readonly bool isWayland;
    private ulong appearedAt; // in milliseconds
    private ulong? textEndsAt; // in milliseconds
    private bool appearsWithPicture; // not before there is something to see

    /// <param name="size">In pixels; null takes most of the display.</param>
    /// <param name="visible">False draws real pictures that no display shows.</param>
    public SdlWindow(string title, Vector2? size = null, bool visible = true) : this(title, size, visible, last: null) { }

    /// <param name="last">How the player left the window. Its size counts without a wanted one.</param>
    internal SdlWindow(string title, Vector2? size, bool visible, WindowPlace? last)
    {
        lock (Opening)
        {
            bool hides = !visible && !OperatingSystem.IsLinux(); // only there can pictures be drawn without a display
            ChooseDriver(hasDisplay: visible || hides);
            SetHints();
            SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
            using (new XLetters())
            {
                if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException($"No display was found: {SDL_GetError()}");
            }
            isWayland = SDL_GetCurrentVideoDriver() == "wayland";
            using var errors = new XErrors();
            AskForOpenGL();

            SDL_WindowFlags filling = FillLike(last, hasWantedSize: size is not null);
            appearsWithPicture = last is not null && (filling == 0 || sizeToCome is not null);
            if (last?.Size is { } lastSize && FitsDisplay(lastSize)) size ??= lastSize;
            float density = DensityOf(SDL_GetPrimaryDisplay());
            Vector2 first = size / density ?? ComfortableSize();
            window = SDL_CreateWindow(title, (int)first.X, (int)first.Y,
                SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | (hides || appearsWithPicture ? SDL_WindowFlags.SDL_WINDOW_HIDDEN : 0)
                | filling);
            if (window is null) throw LacksOpenGL(title, SDL_GetError()); // the display is there
            context = SDL_GL_CreateContext(window);
            if (context is null)
            {
                string? reason = SDL_GetError();
                SDL_DestroyWindow(window);
                throw LacksOpenGL(title, reason);
            }
            finishDrawing = (delegate* unmanaged<void>)SDL_GL_GetProcAddress("glFinish"u8);
            SDL_SetWindowMinimumSize(window, 320, 320);
            if (filling != 0) SDL_SyncWindow(window); // at once for a hidden one
            else if (size is { } pixels && Size != pixels) Resize((int)pixels.X, (int)pixels.Y); // it is on another display
            normalSize = newSize = filling == 0 ? Size : first * density;
            if (last?.BeforeTurn is { } other) (beforeTurn, isTurned) = ((other, false), true);
            FollowDisplay();
            WatchEdges();
            KeepPictureWhileGrowing();
        }
    }

    public Vector2 Size
    {
        get
        {
            if (sizeToCome is { } coming) return coming;
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new(Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Replaces what the system says.</summary>
    public float? FixedDotsPerInch { get; init; }

    public float DotsPerInch => FixedDotsPerInch ?? 96 * Math.Max(0.1f, SDL_GetWindowDisplayScale(window));

    public Insets SafeInsets { get; init; }

    public bool TextInput
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            textEndsAt = value ? null : SDL_GetTicks() + LateTextMilliseconds;
            if (!value) return;
            SDL_StopTextInput(window); // an input method forgets what it was putting together
            SDL_StartTextInput(window);
        }
    }

    public (Rect Field, float Caret) TextPlace
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            PlaceInputMethod();
        }
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary><see cref="Present"/> returns 60 times a second, in step with the display.</summary>
    public bool PacedByDisplay { get; private set; }

    public bool HasInput => inputs.Count > 0;

    /// <summary>On Wayland the window's frame takes its place only with the next picture. Until then it can lie over the whole
    /// window and get all clicks. The library asks for that picture, but not yet while the window appears.</summary>
    public bool NeedsPicture => isWayland && SDL_GetTicks() - appearedAt < AppearingMilliseconds;

    /// <summary>Pixels for each unit in which the system counts the window's size and the mouse.</summary>
    private float Density => Math.Max(0.1f, SDL_GetWindowPixelDensity(window));

    public void Send(InputEvent input) => inputs.Enqueue(input);

    public bool TryRead(out InputEvent input)
    {
        SDL_Event next;
        while (SDL_PollEvent(&next)) Take(next);
        if (SDL_GetTicks() > textEndsAt) EndText();
        while (inputs.TryDequeue(out input))
            if (!IsOutdated(input)) return true;
        return false;
    }

    public void Present()
    {
        SDL_GL_SwapWindow(window);
        finishDrawing(); // pictures that wait in a queue would make cards lag behind the pointer
        if (!appearsWithPicture) return;
        appearsWithPicture = false;
        SDL_ShowWindow(window);
        if (sizeToCome is not null) SDL_SyncWindow(window);
        sizeToCome = null;
        Redraw?.Invoke(); // what was drawn before may be lost
    }

    public void WaitForInput(double seconds)
    {
        SDL_Event next;
        if (inputs.Count == 0 && seconds > 0 && SDL_WaitEventTimeout(&next, (int)(seconds * 1000))) Take(next);
    }

    public bool OpenAddress(string address) => Addresses.MayOpen(address) && SDL_OpenURL(address);

    public void Dispose()
    {
        StopWatching();
        lock (Opening)
        {
            SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(window);
        }
    }

    /// <summary>Of several moves in a row only the last one counts.</summary>
    private bool IsOutdated(InputEvent input) =>
        input.Kind == InputKind.PointerMove
        && inputs.TryPeek(out InputEvent next) && next.Kind == input.Kind && next.Pointer == input.Pointer;

    private void Take(in SDL_Event next)
    {
        if (next.Type == SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED) FollowDisplay();
        if (next.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST) FollowPlace();
        if (next.Type is SDL_EventType.SDL_EVENT_WINDOW_SHOWN or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED)
            appearedAt = SDL_GetTicks(); // it may have opened behind another one
        if (next.Type == SDL_EventType.SDL_EVENT_WINDOW_RESIZED) KeepShape();
        if (next.Type == SDL_EventType.SDL_EVENT_WINDOW_RESTORED) FillChangedDisplay();
        if (next.Type == SDL_EventType.SDL_EVENT_WINDOW_MOVED && TextInput)
        {
            PlaceInputMethod(aside: 1); // X11 only passes on what has changed, and its list would stay behind
            PlaceInputMethod();
        }
        if (next.Type == SDL_EventType.SDL_EVENT_USER) ComeForward();
        if (next.Type == SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED) OnNotificationClicked((uint)next.notification.which);
        if (translate.TryLetGo(next, out InputEvent letGo)) inputs.Enqueue(letGo);
        if (translate.MissesRelease && translate.TryFindPress(next, IsButtonDown(), out InputEvent press)) inputs.Enqueue(press);
        if (translate.TryTranslate(next, Size, Density, out InputEvent input)) inputs.Enqueue(input);
    }

    /// <summary>Not at once: an input method of X11 may still write what it has to forget. If the library no longer takes that, the next
    /// field's first key goes past the input method.</summary>
    private void EndText()
    {
        textEndsAt = null;
        SDL_StopTextInput(window);
    }

    private void PlaceInputMethod(int aside = 0)
    {
        (Rect field, float density) = (TextPlace.Field, Density);
        var area = new SDL_Rect
        {
            x = (int)(field.Left / density), y = (int)((Size.Y - field.Top) / density), w = (int)(field.Width / density), h = (int)(field.Height / density),
        };
        SDL_SetTextInputArea(window, &area, (int)(TextPlace.Caret / density) + aside);
    }

    private static bool IsButtonDown() => SDL_GetGlobalMouseState(null, null).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK);
}

/// <summary>The computer has no display, or none that can draw the game. The message is for the player.</summary>
public sealed class NoDisplayException(string message) : Exception(message);
