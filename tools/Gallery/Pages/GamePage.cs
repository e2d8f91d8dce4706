/*
 * Runs one of the special games by name, either in a desktop window or headless for pictures. Run
 * finds the entry in All, then WritePictures or Play uses its Build function to fill the stage.
 * The returned number is the exit code: 2 for an unknown or missing name, 1 when errors were
 * logged while taking pictures.
 */
using Engine.Desktop;
using Engine.Machine;
using Engine.Scene;

namespace Gallery;

/// <summary>A real game with a feature that Spider leaves switched off. --game NAME plays it, with the options of the game
/// itself; --pictures FOLDER writes its first seconds instead.</summary>
internal sealed record GamePage(string Name, Action<Stage> Build)
{
    private const int PicturedSeconds = 6;

    /// <summary>
    /// Names are matched without regard to case. Lambdas fix extra arguments, such as the days
    /// until the community event starts.
    /// </summary>
    public static readonly IReadOnlyList<GamePage> All =
    [
        new("AutoComplete", AutoCompleteGame.Build),
        new("Promotion", PromotingGame.Build),
        new("Badges", BadgeBookGame.Build),
        new("Weekly", WeeklyGame.Build),
        new("Community", stage => CommunityGame.Build(stage, daysToStart: 0)),
        new("CommunitySoon", stage => CommunityGame.Build(stage, daysToStart: 1)),
        new("ExtraGoal", ExtraGoalGame.Build),
        new("Leagues", stage => LeagueVariant.Build(stage)),
        new("Matches", MatchGame.Build),
        new("Puzzles", PuzzleGame.Build),
        new("LastPuzzlePiece", PuzzleGame.BuildNearlyDone),
        new("Downloads", DownloadsGame.Build),
    ];

    public static int Run(string[] arguments)
    {
        string? name = Options.Find(arguments, "--game");
        if (All.FirstOrDefault(one => one.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } page)
        {
            Console.Error.WriteLine($"--game needs one of: {string.Join(", ", All.Select(one => one.Name))}");
            return 2;
        }
        return Options.Find(arguments, "--pictures") is { } folder ? page.WritePictures(folder, arguments) : page.Play(arguments);
    }

    /// <summary>Never with the player's own saves.</summary>
    private int Play(string[] arguments)
    {
        // Run has already found a name after this option, so the index is valid and two words can
        // be cut out.
        int at = Array.IndexOf(arguments, "--game");
        DirectoryInfo data = Directory.CreateTempSubdirectory("spider-gallery");
        try
        {
            // The game's own options pass through: "--dark --game Weekly" leaves "--dark" after
            // the data folder.
            return DesktopHost.Run(Name, ["--data", data.FullName, .. arguments[..at], .. arguments[(at + 2)..]], Build);
        }
        finally
        {
            // The temporary saves are deleted even when the game throws.
            data.Delete(recursive: true);
        }
    }

    private int WritePictures(string folder, string[] arguments)
    {
        (int width, int height) = Options.FindSize(arguments);
        Directory.CreateDirectory(folder);
        using var game = new HeadlessGame(width, height, display: new OffscreenGraphics());
        Build(game.Stage);
        // Each picture follows one more second of play, so the files end in -1 to -6.
        for (int second = 1; second <= PicturedSeconds; second++)
            game.Play(1).SavePicture(Path.Combine(folder, $"{Name.ToLowerInvariant()}-{second}.png"));
        foreach (string error in game.Log.Errors) Console.Error.WriteLine(error);
        return game.Log.Errors.Any() ? 1 : 0;
    }
}
