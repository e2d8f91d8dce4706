using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine.Scene;

namespace Engine.Machine;

/// <summary>Plays written input. A line is a command, which comes one frame after the line before it, or at its own time
/// as in <c>at 2.5 press 300 400</c>. Points are pixels from the window's top-left corner.</summary>
/// <remarks>Commands: press X Y, move X Y, release, click X Y, wheel NOTCHES, key NAME, text ANYTHING,
/// resize W H, picture FILE, wait SECONDS, quit, and time DATE or time +DAYS.HH:MM, which sets the wall clock.
/// choose FILE answers the next file dialog; without a file it cancels it. Lines that begin with # are comments.
/// These wait for the screen, see <see cref="Sight"/>: until NAME OR TEXT, gone NAME OR TEXT, click NAME OR TEXT, and
/// drag COUNT PILE PILE. From whenever NAME OR TEXT on, that is clicked each time it keeps them waiting.
/// A command that fails logs an error and ends the script.</remarks>
public sealed partial class InputScript
{
    private readonly Queue<(int Line, double? Time, Func<Stage, IEnumerable> Run)> commands = new();
    private IEnumerator? running;
    private int runningLine;
    private double now, waitUntil;
    private Vector2 pointer;

    /// <summary>Throws a <see cref="FormatException"/> that names the line.</summary>
    public InputScript(IEnumerable<string> lines)
    {
        int number = 0;
        foreach (string line in lines)
        {
            number++;
            string rest = line.Trim();
            if (rest.Length == 0 || rest[0] == '#') continue;
            try
            {
                double? time = null;
                if (TakeWord(ref rest) is var command && command == "at")
                {
                    time = Number(TakeWord(ref rest));
                    command = TakeWord(ref rest);
                }
                commands.Enqueue((number, time, Read(command, rest)));
            }
            catch (FormatException error)
            {
                throw new FormatException($"Line {number}, '{line}': {error.Message}");
            }
        }
    }

    public bool Ended => commands.Count == 0 && running is null;

    /// <summary>Called before each frame.</summary>
    /// <param name="seconds">Since the start.</param>
    public void Play(double seconds, Stage stage)
    {
        now = seconds;
        bool first = running is null;
        if (!first) Continue(stage);
        while (running is null && commands.TryPeek(out var next) && (next.Time is { } time ? time <= now : first && waitUntil <= now))
        {
            commands.Dequeue();
            first = false;
            (runningLine, running) = (next.Line, next.Run(stage).GetEnumerator());
            Continue(stage);
        }
    }

    private void Continue(Stage stage)
    {
        try
        {
            if (running?.MoveNext() != true) running = null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidOperationException or ArgumentException
            or TimeoutException)
        {
            stage.Platform.Log.Write(LogLevel.Error, $"Line {runningLine} of the script: {error.Message}");
            running = null;
            commands.Clear(); // they build on this one
        }
    }

    private Func<Stage, IEnumerable> Read(string command, string rest)
    {
        string[] words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (command, words.Length)
        {
            case ("until", > 0): return stage => Until(stage, rest);
            case ("gone", > 0): return stage => Gone(stage, rest);
            case ("click", > 0) when words.Length != 2 || !words.All(static word => float.TryParse(word, CultureInfo.InvariantCulture, out _)):
                return stage => Click(stage, rest);
            case ("drag", 3) when int.TryParse(words[0], out int count) && count > 0: return stage => Drag(stage, count, words[1], words[2]);
            default:
                Action<Stage> action = ReadAction(command, rest, words);
                return stage => AtOnce(action, stage);
        }

        static IEnumerable AtOnce(Action<Stage> action, Stage stage)
        {
            action(stage);
            yield break;
        }
    }

    private Action<Stage> ReadAction(string command, string rest, string[] words)
    {
        switch (command, words.Length)
        {
            case ("press", 2): return Point(words, InputKind.PointerMove, InputKind.PointerDown);
            case ("move", 2): return Point(words, InputKind.PointerMove);
            case ("release", 0): return stage => stage.Platform.Window.Send(new(InputKind.PointerUp) { Position = pointer });
            case ("click", 2): return Point(words, InputKind.PointerMove, InputKind.PointerDown, InputKind.PointerUp);
            case ("whenever", > 0): return _ => interruptions.Add(new(rest));
            case ("wheel", 1):
                float notches = Number(words[0]);
                return stage => stage.Platform.Window.Send(new(InputKind.Wheel) { Position = new(0, notches) });
            case ("key", 1) when Enum.TryParse(words[0], ignoreCase: true, out Key key):
                return stage =>
                {
                    stage.Platform.Window.Send(new(InputKind.KeyDown) { Key = key });
                    stage.Platform.Window.Send(new(InputKind.KeyUp) { Key = key });
                };
            case ("text", > 0): return stage => stage.Platform.Window.Send(new(InputKind.Text) { Text = rest });
            case ("resize", 2):
                int width = (int)Number(words[0]), height = (int)Number(words[1]);
                return stage => stage.Platform.Window.Resize(width, height);
            case ("picture", > 0):
                return stage =>
                {
                    stage.Painter.FinishPictures();
                    File.WriteAllBytes(rest, stage.Painter.TakePicture().EncodePng());
                };
            case ("choose", _): return stage => stage.Platform.ChosenFiles.Enqueue(rest.Length > 0 ? rest : null);
            case ("wait", 1):
                float seconds = Number(words[0]);
                return _ => waitUntil = now + seconds;
            case ("time", 1) when rest[0] is '+' or '-' && TimeSpan.TryParse(rest.TrimStart('+'), CultureInfo.InvariantCulture, out TimeSpan span):
                return stage => WallClock(stage).Now += span;
            case ("time", 1) when DateTimeOffset.TryParse(rest, CultureInfo.InvariantCulture, out DateTimeOffset moment):
                return stage => WallClock(stage).Now = moment;
            case ("quit", 0): return stage => stage.Platform.Window.Send(new(InputKind.Quit));
            default: throw new FormatException("no such command, or not with these values");
        }
    }

    private Action<Stage> Point(string[] words, params InputKind[] kinds)
    {
        var fromTopLeft = new Vector2(Number(words[0]), Number(words[1]));
        return stage => Send(stage, fromTopLeft with { Y = stage.Platform.Window.Size.Y - fromTopLeft.Y }, kinds);
    }

    private void Send(Stage stage, Vector2 point, params ReadOnlySpan<InputKind> kinds)
    {
        pointer = point;
        foreach (InputKind kind in kinds) stage.Platform.Window.Send(new(kind) { Position = point });
    }

    private static ManualClock WallClock(Stage stage) =>
        stage.Platform.Clock as ManualClock ?? throw new InvalidOperationException("this clock can't be set");

    private static string TakeWord(ref string rest)
    {
        string[] parts = rest.Split(' ', 2);
        rest = parts.Length > 1 ? parts[1].TrimStart() : "";
        return parts[0];
    }

    private static float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number : throw new FormatException($"'{word}' is no number");
}
