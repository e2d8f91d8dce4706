/*
 * Opens the game's screens in each language and in two windows, and fails if a text is cut,
 * overlaps another, crosses an edge or lacks a glyph. For each window and each entry of Games a
 * new Proofreader builds the game and runs the tour, and its faults, logged errors and seen
 * classes are gathered. At the end the seen classes are held against PlayersScreens, so a screen
 * that no tour opens is a fault too. Two smaller tests check the letters of each text file and the
 * fault finder itself.
 */
using Engine.Widgets;
using Game.Services;
using Game.UI;
using Game.Winning;

namespace Game.Tests.Languages;

/// <summary>A new screen gets a line in one of the tours.</summary>
public partial class EveryScreenTests
{
    /// <summary>
    /// One window is wider than high and the other higher than wide, so screens are read in both
    /// shapes.
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(640, 480), (450, 800)];

    private static readonly string TextFolder = Path.Combine(AppContext.BaseDirectory, "content/texts");

    /// <summary>Spider, and the gallery's games with the features that it leaves switched off.</summary>
    private static readonly (Action<Stage>? Build, Action<Proofreader> Tour)[] Games =
    [
        (null, TourSpider),
        (null, TourWinsAndPrivacy),
        (null, TourBoxes),
        (PuzzleGame.BuildNearlyDone, TourPuzzles),
        (WeeklyGame.Build, TourWeeklyEvent),
        (stage => CommunityGame.Build(stage, daysToStart: 0), TourCommunityEvent),
        (stage => LeagueVariant.Build(stage), TourLeagues),
    ];

    /// <summary>
    /// Left out of PlayersScreens, so they need no tour.
    /// </summary>
    private static readonly Type[] DevelopersScreens =
        [typeof(KDRDebugInputDialog), typeof(KDRTextScrollViewController), typeof(KDRLogViewController), typeof(KDRWinningAnimationsDebugController)];

    /// <summary>
    /// Each file in the folder counts as a language named after it, so a new one is tested without
    /// a change here.
    /// </summary>
    public static TheoryData<string> Languages => [.. Directory.GetFiles(TextFolder).Select(file => Path.GetFileNameWithoutExtension(file))];

    /// <summary>
    /// Found by reflection, so a new concrete view or consent popup fails the test until a tour
    /// opens it.
    /// </summary>
    private static IEnumerable<Type> PlayersScreens => typeof(KDRIPresentableUIView).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && (type.IsAssignableTo(typeof(KDRIPresentableUIView)) || type.IsAssignableTo(typeof(ConsentPopup))))
        .Except(DevelopersScreens);

    [Theory]
    [MemberData(nameof(Languages))]
    public void No_text_is_cut_overlaps_another_or_lacks_a_glyph(string language)
    {
        List<string> faults = [];
        HashSet<Type> seen = [];
        foreach ((int width, int height) in Windows)
        {
            foreach ((Action<Stage>? build, Action<Proofreader> tour) in Games)
            {
                // Each tour gets a new game, disposed before the next, so no clock or progress
                // carries over.
                using var reader = new Proofreader(language, width, height, build);
                tour(reader);
                faults.AddRange(reader.Faults.Concat(reader.Program.Log.Errors).Distinct().Select(fault => $"{language} {width}x{height} {fault}"));
                seen.UnionWith(reader.Seen);
            }
        }
        // A screen also counts as opened when only a class derived from it was seen.
        faults.AddRange(PlayersScreens.Where(screen => !seen.Any(screen.IsAssignableFrom)).Select(screen => $"No tour opens {screen.Name}"));
        // Line breaks inside a fault become spaces, so that each fault takes one line of the
        // message.
        Assert.True(faults.Count == 0, string.Join("\n", faults.Select(fault => fault.ReplaceLineEndings(" "))));
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_letter_of_the_table_has_a_glyph(string language)
    {
        using var game = new HeadlessGame();
        KDRLocalization.SetLanguage(language);
        string letters = string.Concat(TextFile.Read(File.ReadAllText(Path.Combine(TextFolder, $"{language}.txt"))).Select(line => line.Text));
        // Goes by runes and not chars, so a letter made of two surrogates stays whole. The labels
        // need a frame before LacksGlyph is asked.
        Label[] labels = [.. letters.EnumerateRunes().Distinct().Select(letter => new Label { Text = $"{letter}" })];
        game.Add(new Canvas { Children = labels });
        game.RunFrame();
        Assert.Empty(labels.Where(label => label.LacksGlyph).Select(label => label.Text));
    }

    [Fact]
    public void Faults_are_found()
    {
        using var game = new HeadlessGame();
        Canvas canvas = game.Add(new Canvas
        {
            Children =
            [
                new Label { Text = "Fine", Anchor = Anchor.TopLeft },
                new Label { Text = "Donaudampfschiff", Anchor = Anchor.BottomLeft, Size = new(80, 60) },
                new Label { Text = "\u0378", Anchor = Anchor.Top },
                new Label { Text = "Outside", Anchor = Anchor.Left, AnchoredPosition = new(-60, 0) },
                new Label { Text = "Above", Anchor = Anchor.Centre },
                new Label { Text = "Below", Anchor = Anchor.Centre },
            ],
        });
        game.RunFrame();
        // One label for each fault, and two that overlap in the centre; U+0378 is an unassigned
        // code point. The exact list also proves that 'Fine' raises nothing.
        Assert.Equal(["'Donaudampfschiff' is cut", "'\u0378' lacks a glyph", "'Outside' crosses an edge", "'Above' overlaps 'Below'"],
            TextFaults.Find(TextFaults.ShownLabels(canvas), game.Window.Size));
    }
}
