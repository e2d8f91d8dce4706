/*
 * Reads the game's source files as text and searches them with regular expressions for two kinds
 * of breach: a lower folder that names a type from above it, and a direct use of the system clock
 * or shared random numbers. The sources are loaded once, without their line comments, and both
 * rules search that same dictionary. A breach is reported as the file and the word found.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests.App;

/// <summary>What a reader relies on when he opens a folder, and no compiler checks.</summary>
public partial class SourceRulesTests
{
    /// <summary>
    /// Keys are paths below the game's folder with forward slashes on every system, which the
    /// folder prefixes rely on. Build output is left out, so generated code is not judged.
    /// </summary>
    private static readonly Dictionary<string, string> Sources = Directory.GetFiles(FolderOfGame(), "*.cs", SearchOption.AllDirectories)
        .ToDictionary(file => Path.GetRelativePath(FolderOfGame(), file).Replace('\\', '/'), file => Comment().Replace(File.ReadAllText(file), ""))
        .Where(file => !file.Key.StartsWith("obj/") && !file.Key.StartsWith("bin/")).ToDictionary();

    /// <summary>
    /// EngineServices counts as above in the first case and as below in the second. So Foundation
    /// may not name it, while it may name Foundation.
    /// </summary>
    [Theory]
    [InlineData("Foundation/")]
    [InlineData("Foundation/", "EngineServices/")]
    public void The_lower_folders_name_nothing_above_them(params string[] lower)
    {
        var (below, above) = (Sources.Where(IsBelow), Sources.Where(file => !IsBelow(file)));
        HashSet<string> known = [.. below.SelectMany(TypesOf)];
        // A type name declared on both sides is not counted, since the text alone cannot tell
        // which is meant.
        HashSet<string> unknown = [.. above.SelectMany(TypesOf).Where(type => !known.Contains(type))];
        // Guards the next check, which would pass with nothing to search for if the folder or the
        // pattern no longer fitted.
        Assert.True(unknown.Count > 300);
        // Whole words are compared, not meanings, so a member or a string that contains the name
        // of an upper type is reported too.
        Assert.Empty(below.SelectMany(file => Word().Matches(file.Value).Select(word => word.Value).Where(unknown.Contains).Select(type => $"{file.Key}: {type}")));

        bool IsBelow(KeyValuePair<string, string> file) => lower.Any(file.Key.StartsWith);
    }

    /// <summary>Time and chance come from the stage, so that a test or a script can hold them.</summary>
    [Fact]
    public void The_game_asks_neither_the_wall_clock_nor_a_random_of_its_own() => Assert.Empty(Sources.SelectMany(file =>
        ClockOrChance().Matches(file.Value).Select(found => $"{file.Key}: {found.Value}")));

    private static IEnumerable<string> TypesOf(KeyValuePair<string, string> file) => TopLevelType().Matches(file.Value).Select(type => type.Groups[1].Value);

    /// <summary>
    /// The compiler fills in the path of this file. The first step up removes the file name and the
    /// other three lead through App and Game.Tests out of tests, so moving this file means changing
    /// the path.
    /// </summary>
    private static string FolderOfGame([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(thisFile, "../../../../src/Game"));

    [GeneratedRegex(@"//.*")]
    private static partial Regex Comment();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>
    /// A declaration must begin at the start of a line, so indented nested types are passed over. A
    /// modifier missing from this list hides the type behind it.
    /// </summary>
    [GeneratedRegex(@"^(?:public |internal |sealed |abstract |static |partial |readonly |ref )*(?:class|struct|interface|enum|record(?: struct| class)?) (\w+)", RegexOptions.Multiline)]
    private static partial Regex TopLevelType();

    /// <summary>
    /// The look behind lets KDRDateTime.Today pass, while DateTime.Today is found.
    /// </summary>
    [GeneratedRegex(@"(?<!\w)(?:DateTime|DateTimeOffset)\.(?:Now|UtcNow|Today)|Random\.Shared|Environment\.TickCount")]
    private static partial Regex ClockOrChance();
}
