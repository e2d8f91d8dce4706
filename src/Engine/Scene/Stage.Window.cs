using System.Collections.Concurrent;
using System.Numerics;
using Engine.Layout;
using Engine.Machine;

namespace Engine.Scene;

// What the window tells the game.
public sealed partial class Stage
{
    private const double ResizeRestSeconds = 0.15;
    private const float UsualDotsPerInch = 96;

    private readonly Queue<(InputEvent Input, double After)> waitingInput = new();
    private double inputReadAt;
    private (Vector2 Size, float Scale) seen;
    private double seenAt;

    /// <summary>In pixels; follows the window when that has kept a new size for a moment.</summary>
    public Vector2 WindowSize { get; private set; }

    /// <summary>How much larger the player's desktop shows everything: 2 on a display of twice as many pixels. Follows the window
    /// like its size.</summary>
    public float WindowScale { get; private set; }

    /// <summary>The new size and scale are in <see cref="WindowSize"/> and <see cref="WindowScale"/> already.</summary>
    public event Action? Resized;

    /// <summary>True when minimised, false when restored; once per change.</summary>
    public event Action<bool>? PausedChanged;

    /// <summary>Once per change.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>The player's keys go to this window.</summary>
    public bool HasFocus { get; private set; } = true;

    /// <summary>Of this start and of later ones, until the game takes them.</summary>
    public ConcurrentQueue<Launch> Launches { get; } = new();

    public Reminders Reminders { get; }

    /// <summary>Events of this frame that were kept for the next one.</summary>
    internal bool HasInputLeft => waitingInput.Count > 0;

    /// <summary>What is handled now has happened since then, however long it has waited.</summary>
    public double InputAfter { get; private set; }

    /// <summary>The last frame until whose end the player saw nothing of what is there: what he pressed by then isn't meant for it.</summary>
    public double HiddenAt { get; set; } = double.NegativeInfinity;

    private void ReadInput()
    {
        while (Platform.Window.TryRead(out InputEvent next)) waitingInput.Enqueue((next, inputReadAt));
        inputReadAt = Time.RealSeconds;
        Pointer.NextFrame();
        while (waitingInput.TryPeek(out var next) && !Pointer.MustWait(next.Input) && !Keyboard.MustWait(next.Input))
        {
            waitingInput.Dequeue();
            InputAfter = next.After;
            try
            {
                Handle(next.Input);
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
    }

    private void Handle(InputEvent input)
    {
        bool isBlind = InputAfter <= HiddenAt;
        switch (input.Kind)
        {
            case InputKind.PointerDown when isBlind: break;
            case InputKind.KeyDown when isBlind && input.Key < Key.F1: Keyboard.Ignore(input.Key); break; // F11 is for the window
            case InputKind.Quit: QuitRequested = true; break;
            case InputKind.Minimised: Call(PausedChanged, true); break;
            case InputKind.Restored: Call(PausedChanged, false); Mark(); break;
            case InputKind.Exposed: Mark(); break;
            case InputKind.NotificationClicked: Launches.Enqueue(new(ReminderData: input.Text ?? "")); break;
            case InputKind.FocusLost: Keyboard.Handle(input); Call(FocusChanged, HasFocus = false); break;
            case InputKind.FocusGained: Call(FocusChanged, HasFocus = true); break;
            case InputKind.KeyDown or InputKind.KeyUp or InputKind.Text or InputKind.Composing: Keyboard.Handle(input); break;
            default:
                Pointer.Handle(input.Kind == InputKind.Wheel ? input : input with { Position = ToLayout(input.Position) });
                break;
        }
    }

    /// <summary>While the window has another size than the layout, the picture is scaled to fit and the pointer follows it.</summary>
    private Vector2 ToLayout(Vector2 point)
    {
        Rect shown = new Rect(Vector2.Zero, Platform.Window.Size).Fit(WindowSize);
        return (point - shown.Min) * (WindowSize / shown.Size);
    }

    private void FollowWindow()
    {
        (Vector2 Size, float Scale) now = (Platform.Window.Size, Platform.Window.DotsPerInch / UsualDotsPerInch);
        if (now == (WindowSize, WindowScale))
        {
            seen = now;
            return;
        }
        if (now != seen)
        {
            seen = now;
            seenAt = Time.RealSeconds;
            Mark();
            return;
        }
        if (Time.RealSeconds - seenAt < ResizeRestSeconds) return;

        (WindowSize, WindowScale) = now;
        Mark(Change.Size);
        Call(Resized);
    }
}
