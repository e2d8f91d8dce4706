using System.Globalization;
using System.Numerics;
using Engine.Scene;

namespace Engine.Machine;

/// <summary>Plays written input. A line is a command, which comes one frame after the line before it, or at its own time
/// as in <c>at 2.5 press 300 400</c>. Points are pixels from the window's top-left corner.</summary>
/// <remarks>Commands: press X Y, move X Y, release, click X Y, wheel NOTCHES, key NAME, text ANYTHING, resize W H,
/// picture FILE, wait SECONDS, quit. Lines that begin with # are comments.</remarks>
public sealed class InputScript
{
    private readonly Queue<(int Line, double? Time, string[] Words, string Text)> commands = new();
    private double waitUntil;

    /// <summary>Throws a <see cref="FormatException"/> that names the line.</summary>
    public InputScript(IEnumerable<string> lines)
    {
        int number = 0;
        foreach (string line in lines)
        {
            number++;
            string rest = line.Trim();
            if (rest.Length == 0 || rest[0] == '#') continue;
            double? time = null;
            if (rest.StartsWith("at ", StringComparison.Ordinal))
            {
                string[] parts = rest.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
                if (parts.Length < 3) throw new FormatException($"Line {number}: '{line}'");
                time = Number(parts[1], number);
                rest = parts[2];
            }
            string[] words = rest.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            Check(words, number);
            commands.Enqueue((number, time, words, rest.Length > words[0].Length ? rest[(words[0].Length + 1)..] : ""));
        }
    }

    public bool Ended => commands.Count == 0;

    /// <summary>Called before each frame.</summary>
    /// <param name="seconds">Since the start.</param>
    public void Play(double seconds, Stage stage)
    {
        bool first = true;
        while (commands.TryPeek(out var next) && (next.Time is { } time ? time <= seconds : first && waitUntil <= seconds))
        {
            commands.Dequeue();
            first = false;
            Run(next.Words, next.Text, seconds, stage);
        }
    }

    private void Run(string[] words, string text, double seconds, Stage stage)
    {
        IWindow window = stage.Platform.Window;
        switch (words[0])
        {
            case "press": Point(InputKind.PointerMove); Point(InputKind.PointerDown); break;
            case "move": Point(InputKind.PointerMove); break;
            case "release": window.Send(new(InputKind.PointerUp) { Position = pointer }); break;
            case "click": Point(InputKind.PointerMove); Point(InputKind.PointerDown); Point(InputKind.PointerUp); break;
            case "wheel": window.Send(new(InputKind.Wheel) { Position = new(0, Argument(1)) }); break;
            case "key":
                Key key = Enum.Parse<Key>(words[1], ignoreCase: true);
                window.Send(new(InputKind.KeyDown) { Key = key });
                window.Send(new(InputKind.KeyUp) { Key = key });
                break;
            case "text": window.Send(new(InputKind.Text) { Text = text }); break;
            case "resize": window.Resize((int)Argument(1), (int)Argument(2)); break;
            case "picture": File.WriteAllBytes(text, stage.Painter.TakePicture().EncodePng()); break;
            case "wait": waitUntil = seconds + Argument(1); break;
            case "quit": window.Send(new(InputKind.Quit)); break;
        }

        float Argument(int index) => float.Parse(words[index], CultureInfo.InvariantCulture);

        void Point(InputKind kind)
        {
            pointer = new(Argument(1), window.Size.Y - Argument(2));
            window.Send(new(kind) { Position = pointer });
        }
    }

    private Vector2 pointer;

    private static void Check(string[] words, int line)
    {
        int numbers = words[0] switch
        {
            "press" or "move" or "click" or "resize" => 2,
            "wheel" or "wait" => 1,
            "release" or "quit" or "text" or "picture" => 0,
            "key" when words.Length == 2 && Enum.TryParse<Key>(words[1], ignoreCase: true, out _) => 0,
            _ => throw new FormatException($"Line {line}: '{string.Join(' ', words)}' is no command"),
        };
        if (numbers > 0 && words.Length != numbers + 1) throw new FormatException($"Line {line}: '{words[0]}' needs {numbers} numbers");
        for (int i = 1; i <= numbers; i++) Number(words[i], line);
    }

    private static double Number(string word, int line) =>
        double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out double number)
            ? number : throw new FormatException($"Line {line}: '{word}' is no number");
}
