/*
 * Measures opening, winning and resting in child processes, so that each tour meets the screens
 * for the first time. Run starts the tours through FreshProcess, reads their tab-separated lines
 * and passes the best values to Limit. In the child, Tour opens one screen after the other with
 * Visit, then plays three wins with Win. Both take the longest frame from LongestFrame and end in
 * RestAndReport, which measures the resting screen and writes the line. All of them share one
 * game, so their order matters.
 */
using System.Diagnostics;
using System.Globalization;
using Engine.Machine;
using Engine.Text;
using Game.App;
using Game.Customize;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.Screens;
using Game.Services;
using Game.Spider;
using static Game.Customize.KDRCustomizePickerController;

namespace Benchmarks;

/// <summary>The longest frame when a screen opens for the first time or a game is won, and what a screen costs when it is left alone.
/// The player has a year of history. The graphics device is not part of it.</summary>
internal sealed class ScreensBenchmark : IDisposable
{
    public const string Argument = "--tour";

    private const int Tours = 3, OpeningFrames = 90, LongestShowFrames = 6000;
    private const float SecondsToRest = 20, IdleSeconds = 10;

    private readonly HeadlessGame game = new(files: StartBenchmark.VeteransFiles(), worksInBackground: true);
    private readonly SpiderGameManager manager;

    private ScreensBenchmark()
    {
        game.Clock.Now = StartBenchmark.Today;
        manager = GameScene.Build(game.Stage);
        // Lets the start of the game pass, so that its frames do not count for the first screen.
        LongestFrame(() => { }, frame => frame < OpeningFrames);
        KDRGoalsManager.instance!.OnGoalsTutorialWasShown(); // or its moving example would be measured in place of the goals
    }

    private static SpiderUIManager UI => SpiderUIManager.gameInstance;

    /// <summary>
    /// Visited in this order. The name is also the key by which Run groups the tours, and Visit
    /// treats "table" as the one entry without a view.
    /// </summary>
    private (string Name, Action Open)[] Screens =>
    [
        ("table", () => { }),
        ("play menu", () => UI.ShowPlayMenu()),
        ("rules", () => UI.ShowTutorialView()),
        ("settings", UI.ShowSettingsMenu),
        ("statistics", () => UI.ShowStatisticsMenu(animate: true)),
        ("card faces", () => UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.CardFace)),
        ("card backs", () => UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.CardBack)),
        ("tables", () => UI.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.Backgrounds)),
        ("themes", () => UI.CreateAndShowThemeSelector()),
        ("preview", () => UI.ShowCustomizePreviewer(KDRCustomizePreviewController.PreviewType.Background, 0, 0, 0)),
        ("animations", () => UI.ShowAnimationCollectionMenu()),
        ("personal boards", UI.ShowLocalLeaderboardsSettings),
        ("help", manager.ShowHelpDeskFromSettings),
        ("privacy policy", LegalPage.PrivacyPolicy.Open),
        ("goals", () => UI.ShowGoalsUI()),
        ("calendar", () => UI.ShowDailyChallengesUI()),
        ("trophies", () => UI.ShowTrophyRoom(KDRDailyChallengesManager.instance!.archives)),
        ("events", () => KDREventsHubManager.instance!.ShowEventsHub(showInstantly: false)),
        ("holiday map", () => KDRHolidayEventsManager.instance!.ShowSagaMap(shouldUnlockNextLevel: false)),
        ("journey map", () => SpiderTravelEventsManager.gameInstance!.ShowSagaMap(shouldUnlockNextLevel: false)),
        ("badges", () => KDREventsHubManager.instance!.ShowEventsRewardCollection()),
    ];

    /// <summary>Takes the best of some tours: the others were disturbed.</summary>
    public static void Run()
    {
        IEnumerable<string[]> lines = Enumerable.Range(0, Tours).SelectMany(_ => FreshProcess.Run(Argument)).Select(line => line.Split('\t'));
        foreach (IGrouping<string, string[]> screen in lines.GroupBy(line => line[0]))
        {
            // Each column is minimised by itself, so the three best values may come from different
            // tours.
            double Best(int column) => screen.Min(line => double.Parse(line[column], CultureInfo.InvariantCulture));
            Console.WriteLine($"{screen.Key}: the longest frame {Best(1):0.0} ms; left alone {Best(2):0.00} % of one processor, {Best(3):0.#} pictures a second");
            Limit.LongestFrame.Compare(Best(1), screen.Key);
            Limit.Idle.Compare(Best(2), screen.Key);
        }
    }

    /// <summary>Runs in a process of its own.</summary>
    public static int Tour()
    {
        using var warmUp = new WarmUp(); // as the program has
        using var benchmark = new ScreensBenchmark();
        foreach ((string name, Action open) in benchmark.Screens) benchmark.Visit(name, open);
        benchmark.Win("a deal", logic => logic.DealNewRandomGameWithSeed(1));
        benchmark.Win("a challenge", logic => logic.DealDailyChallenge(StartBenchmark.Today.Date));
        benchmark.Win("a journey's level", logic => logic.DealTravelEventGame());
        // Errors go to the other stream, since Run parses each line of standard output. The exit
        // code 1 then makes FreshProcess throw with these messages.
        foreach (string error in benchmark.game.Log.Errors) Console.Error.WriteLine(error);
        return benchmark.game.Log.Errors.Any() ? 1 : 0;
    }

    public void Dispose() => game.Dispose();

    private void Visit(string name, Action open)
    {
        UI.DismissAllViewsImmediately();
        // Gives the closing of the previous screen a second to settle before the timing begins.
        game.Play(1);
        double longest = LongestFrame(open, frame => frame < OpeningFrames);
        // Fails when a view is open at the table, or when none is open for any other entry;
        // otherwise the times would belong to the wrong screen.
        if (UI.IsViewDisplayed() == (name == "table")) throw new InvalidOperationException($"{name}: not shown, but {UI.GetTopmostUI()}");
        RestAndReport(name, longest);
    }

    /// <summary>From the last move to the first screen that waits for the player.</summary>
    private void Win(string name, Action<SpiderGameLogic> deal)
    {
        SpiderGameLogic logic = manager.gameLogic;
        UI.DismissAllViewsImmediately();
        // Runs at least 90 frames, and longer until the new game is in progress. The result is
        // dropped: dealing is not what is measured.
        LongestFrame(() => deal(logic), frame => frame < OpeningFrames || !logic.IsGameInProgress());
        game.Play(5);
        UI.DismissAllViewsImmediately();
        // Replaces the dealt cards by a table close to its end, so that the timed part starts with
        // the last move.
        AlmostWonGame.Lay(logic);
        game.Play(1);
        // Goes on while the game is in progress, and then while the winning sequence runs with no
        // view open. 6000 frames end it in any case.
        double winning = LongestFrame(() => AlmostWonGame.Win(logic), frame =>
            frame < LongestShowFrames && (logic.IsGameInProgress() || logic.IsDoingWinningSequence() && !UI.IsViewDisplayed()));
        // The view that ended the loop is still opening, so 90 more frames are watched and the
        // longer result counts.
        RestAndReport($"{name} is won", Math.Max(winning, LongestFrame(() => { }, frame => frame < OpeningFrames)));
    }

    private double LongestFrame(Action begin, Func<int, bool> goesOn)
    {
        double longest = 0;
        // Frame 0 runs without asking goesOn, because the condition may depend on what begin does.
        for (int frame = 0; frame == 0 || goesOn(frame); frame++)
        {
            Thread.Sleep(4); // other threads deliver their pictures meanwhile
            (long start, int pictures) = (Stopwatch.GetTimestamp(), game.Graphics.PicturesDrawn);
            // Inside the measured time: the work of opening belongs to the first frame.
            if (frame == 0) begin();
            game.RunFrame();
            // Frames after the first count only if they drew a new picture.
            bool isSeen = frame == 0 || game.Graphics.PicturesDrawn > pictures; // garbage is collected while nothing moves
            if (isSeen) longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;
    }

    /// <summary>Frames come at the rate that the game asks for.</summary>
    private void RestAndReport(string name, double longestFrame)
    {
        // Animations get 20 seconds to run out before the resting screen is measured.
        game.Play(SecondsToRest);
        (long start, int pictures) = (Stopwatch.GetTimestamp(), game.Graphics.PicturesDrawn);
        // The loop does not wait between frames. Ten seconds of the game's clock pass as fast as
        // the frames can be computed, and a lower target rate means fewer of them.
        for (double end = game.Clock.Seconds + IdleSeconds; game.Clock.Seconds < end;) game.RunFrame(1f / game.Stage.TargetFrameRate);
        // If these ten seconds take 0.05 seconds to compute, that is 0.5 %, the most that
        // Limit.Idle allows.
        double percent = 100 * Stopwatch.GetElapsedTime(start).TotalSeconds / IdleSeconds;
        // Run reads these columns by position: name, longest frame, percent, pictures a second.
        Console.WriteLine($"{name}\t{longestFrame}\t{percent}\t{(game.Graphics.PicturesDrawn - pictures) / IdleSeconds}");
    }
}
