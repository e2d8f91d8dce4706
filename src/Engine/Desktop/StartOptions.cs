/*
 * Turns the program's command line into an immutable record of choices. Read walks the arguments
 * from left to right and replaces the record with a changed copy at each step, so a repeated
 * option keeps its last value. Options with a value go on to With, which checks the value alone;
 * what depends on two options is checked after the walk. Text that doesn't fit ends in a
 * FormatException, and a choice that wasn't made mostly stays null, so that the caller can tell it
 * from a chosen one.
 */
using System.Globalization;
using System.Numerics;
using Engine.Machine;

namespace Engine.Desktop;

/// <summary>What can be chosen when the program is started.</summary>
public sealed record StartOptions
{
    /// <summary>
    /// Nothing ties this text to the parsing: an option that is added, renamed or given another
    /// range has to be changed here and in Read or With.
    /// </summary>
    public const string Help = """
        LINK                   a link to open; a running copy takes it over
        --reminder JSON        the data of the reminder that the game is started from
        --data FOLDER          where the player's files are kept
        --settings FILE        JSON object whose values replace those of content/settings.json
        --size 1280x800        size of the window in pixels
        --device phone|tablet  otherwise the window's size in inches decides
        --insets 0,0,0,0       pixels covered at the left, bottom, right and top
        --dpi 96               pixels per inch
        --region DE            the player's country
        --time 2026-03-14T12:00  what the clock shows at the start
        --network on|off       otherwise the system tells whether there is one
        --no-window            draw without a display
        --script FILE          play the input in the file, without waiting, and quit
        """;

    public string? DataFolder { get; init; }
    public string? SettingsFile { get; init; }
    public Vector2? Size { get; init; }
    public bool? IsTablet { get; init; }
    public Insets Insets { get; init; }
    public float? DotsPerInch { get; init; }
    public string? Region { get; init; }
    public DateTimeOffset? Time { get; init; }
    public bool? HasNetwork { get; init; }
    public Launch Launch { get; init; } = new();
    public bool HasWindow { get; init; } = true;
    public string? ScriptFile { get; init; }
    public bool WantsHelp { get; init; }

    /// <summary>Throws a <see cref="FormatException"/> whose message tells the player what is wrong.</summary>
    public static StartOptions Read(IReadOnlyList<string> arguments)
    {
        var options = new StartOptions();
        for (int i = 0; i < arguments.Count; i++)
        {
            string name = arguments[i];
            // The order of the cases matters. Anything without a leading dash is a link, and only
            // a name that matched nothing above takes the next argument as its value, even one
            // that begins with a dash: "--data --no-window" names a folder "--no-window".
            options = name switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--no-window" => options with { HasWindow = false },
                _ when !name.StartsWith('-') => options with { Launch = options.Launch with { Link = name } },
                _ when i + 1 < arguments.Count => options.With(name, arguments[++i]),
                _ => throw new FormatException($"'{name}' is no option, or its value is missing"),
            };
        }
        Vector2 size = options.Size ?? new(1280, 800);
        (float left, float bottom, float right, float top) = options.Insets;
        if (left + right > size.X / 2 || bottom + top > size.Y / 2) throw Wrong("--insets", $"{left},{bottom},{right},{top}");
        return options;
    }

    /// <summary>
    /// A blank value is refused before the name is looked at. The first "--time" case applies only
    /// to a readable time in the allowed years; any other falls through to the second, which
    /// throws. A time without an offset counts as local.
    /// </summary>
    private StartOptions With(string name, string value) => name switch
    {
        _ when string.IsNullOrWhiteSpace(value) => throw Wrong(name, value),
        "--data" => this with { DataFolder = value },
        "--settings" => this with { SettingsFile = value },
        "--size" => this with { Size = ReadSize(value) },
        "--device" => this with { IsTablet = value switch { "tablet" => true, "phone" => false, _ => throw Wrong(name, value) } },
        "--insets" => this with { Insets = ReadInsets(value) },
        "--dpi" => this with { DotsPerInch = ReadNumbers(name, value, ',', 1)[0] is >= 24 and <= 1200 and var dpi ? dpi : throw Wrong(name, value) },
        "--region" => this with { Region = value },
        "--time" when DateTimeOffset.TryParse(value, CultureInfo.InvariantCulture, out var time) && time.Year is >= 1970 and < 9000 =>
            this with { Time = time },
        "--time" => throw Wrong(name, value),
        "--network" => this with { HasNetwork = value switch { "on" => true, "off" => false, _ => throw Wrong(name, value) } },
        "--reminder" => this with { Launch = Launch with { ReminderData = value } },
        "--script" => this with { ScriptFile = value },
        _ => throw new FormatException($"There is no option '{name}'"),
    };

    private static Vector2 ReadSize(string value)
    {
        float[] sides = ReadNumbers("--size", value, 'x', 2);
        // The range also turns away NaN, which the number parser accepts.
        return sides[0] is >= 1 and <= 16384 && sides[1] is >= 1 and <= 16384 ? new(sides[0], sides[1]) : throw Wrong("--size", value);
    }

    private static Insets ReadInsets(string value)
    {
        float[] sides = ReadNumbers("--insets", value, ',', 4);
        return sides.All(side => side >= 0) ? new(sides[0], sides[1], sides[2], sides[3]) : throw Wrong("--insets", value);
    }

    /// <summary>
    /// Gives exactly as many numbers as asked for, or throws. The invariant culture keeps the point
    /// as decimal sign on every system, so "1280.5x800" reads the same everywhere. Ranges are left
    /// to the callers.
    /// </summary>
    private static float[] ReadNumbers(string name, string value, char separator, int count)
    {
        string[] parts = value.Split(separator);
        var numbers = new float[count];
        if (parts.Length != count) throw Wrong(name, value);
        for (int i = 0; i < count; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) throw Wrong(name, value);
        return numbers;
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write "throw" inside an
    /// expression.
    /// </summary>
    private static FormatException Wrong(string name, string value) => new($"'{value}' doesn't fit {name}");
}
