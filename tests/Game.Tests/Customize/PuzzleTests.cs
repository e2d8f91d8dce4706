/*
 * Drives the puzzle feature in a headless game, from pieces earned by wins to the gallery, the
 * reminders and the restore links. Start disposes the running game and builds the next one over
 * the same files, so a later start sees what an earlier one has stored. Puzzles and Logic look up
 * static instances and therefore mean the game started last. WinUntil and PlayUntil run frames
 * until something shows, since awards come at the end of the winning animations.
 */
using Game.Customize;
using Game.Tests.Spider;
using Game.UI;
using static Game.Customize.KDRPuzzleProgressView;

namespace Game.Tests.Customize;

public sealed class PuzzleTests : IDisposable
{
    /// <summary>
    /// Shared by the starts within one test. xUnit makes a new instance of the class for each test,
    /// so no test sees the files of another.
    /// </summary>
    private readonly IFiles files = PlayedGame.NewFiles();
    private HeadlessGame? running;

    /// <summary>
    /// Looked up at each use, because Start replaces the instance; a stored reference would outlive
    /// its game.
    /// </summary>
    private static KDRPuzzleManager Puzzles => KDRPuzzleManager.instance!;

    private static SpiderGameLogic Logic => SpiderGameManager.AsGM!.gameLogic;

    public void Dispose() => running?.Dispose();

    [Fact]
    public void A_puzzle_begins_and_ends_with_inner_pieces()
    {
        using var game = new HeadlessGame();
        // Repeated, since a single order could meet the rule by chance.
        for (int round = 0; round < 20; round++)
        {
            var progress = new KDRPuzzleProgress();
            progress.InitWithPuzzleDescriptor(new(1, 1, KDRPuzzleShape.Jigsaw(4, 4), new(0)));
            while (!progress.IsCompleted()) progress.AwardNewPiece();
            int[] order = [.. progress.completedPieceList];
            // Counted row by row, the inner pieces of a 4 by 4 jigsaw are 5, 6, 9 and 10. The
            // first two and the last two pieces together must be these four; sorting leaves open
            // which of them comes at which end.
            Assert.Equal([5, 6, 9, 10], order[..2].Concat(order[^2..]).Order());
        }
    }

    [Fact]
    public void Wins_earn_pieces_once_a_day_until_the_picture_lies_on_the_table()
    {
        HeadlessGame game = Start();
        Assert.False(Logic.playCustomizationOptions.GetBackgroundForId(700)!.IsActive);
        WinUntil(game, () => game.FindShown("You earned two puzzle pieces") is not null);
        PlayUntil(game, () => game.FindShown("Got It") is not null);
        Assert.Equal(22, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted());
        // The win has used up the award of this day, so a second one is refused.
        Assert.False(Puzzles.AwardNewPieceIfPossible().pieceAdded);

        // The 22 pieces come back from the files, and the next day's win completes the picture.
        game = Start(daysLater: 1);
        WinUntil(game, () => Puzzles.puzzleProgressView.awardAnimStage == AwardAnimStage.INTRO);
        // Clicks into the running award animation, cancels the preview once and resizes the
        // window. The message must survive all of it.
        game.Play(0.5f).Click(20, 400).Play(2).Click("Preview").Play(1).Click("Cancel").Play(1).Resize(900, 700);
        Assert.NotNull(game.FindShown("You earned a new background"));
        game.Click("Preview").Play(1).Click("Set").Play(1);
        // Completing a puzzle sets up the next one at once, so the current progress is back at 0
        // pieces.
        Assert.Equal((700, 1, 0), (Logic.currentBackground.UniqueId, Puzzles.numPuzzlesCompleted, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted()));
        PlayUntil(game, () => game.FindShown("View Puzzles") is not null);
        Assert.NoErrors(game.Log.Errors);
    }

    [Fact]
    public void The_gallery_leads_from_the_puzzle_in_progress_to_the_completed_ones()
    {
        HeadlessGame game = Start();
        // The hash covers the count followed by the secret that Start puts in the settings. One
        // puzzle is thereby completed, and the piece awarded next belongs to the second.
        Puzzles.AttemptPuzzleRestoreFromUrl("1", KDRUtil.CalcMD5("1secret"));
        Puzzles.AwardNewPieceIfPossible();
        KDRUIManager.instance!.ShowPuzzleGallery("");
        KDRPuzzleGalleryElements gallery = KDRUIManager.instance.GetShowingUI<KDRPuzzleGalleryController>()!.currentlyDisplayedElement;
        // The puzzle in progress comes first, then the completed one, then the one still locked.
        Assert.Equal([(701, false), (700, false), (702, true)], gallery.activeViews.Select(cell => (cell.Model!.UniqueId, cell.Model.IsLocked)));

        game.Play(0.5f).Click("CustomizeView_1").Play(0.5f).Click("Remind me of the next piece").Play(0.5f);
        Assert.Equal([1, 2, 3, 7, 30], Puzzles.GetLocalNotificationsToSchedule().Select(one => (one.fireDate - KDRDateTime.Today).Days));
        // Each drag goes left in several moves and gets half a second to settle before the next
        // one.
        for (int drag = 0; drag < 2; drag++) game.Press(700, 330).Move(680, 330).Move(600, 330).Move(520, 330).Release().Play(0.5f);
        Assert.NotNull(game.FindShown("The harbour"));
        game.Click("Preview").Play(0.5f).Click("Set").Play(1.2f);
        Assert.False(KDRUIManager.instance.IsShowingUI<KDRPuzzleGalleryController>());
        Assert.Equal(700, Logic.currentBackground.UniqueId);
    }

    [Fact]
    public void The_gallery_shows_its_house_banner_and_the_puzzle_in_progress_leads_to_a_game()
    {
        HeadlessGame game = Start();
        KDRUIManager.instance!.ShowPuzzleGallery("");
        Assert.NotNull(game.Play(0.5f).FindShown("House banner"));

        int dealt = Logic.stats.numGamesEverStarted;
        game.Play(0.5f).Click("CustomizeView_1").Play(0.5f);
        // Calls the button's handler directly instead of looking for its text on the screen.
        KDRUIManager.instance.GetShowingUI<KDRPuzzleDetailController>()!.currentlyDisplayedElement.playButton.Clicked!();
        game.Play(3);
        Assert.Equal((false, dealt + 1), (KDRUIManager.instance.IsViewDisplayed(), Logic.stats.numGamesEverStarted));
    }

    [Fact]
    public void Who_hides_the_puzzles_is_not_reminded_of_them_until_he_shows_them_and_asks_again()
    {
        Start();
        Puzzles.SetPuzzlePieceNotificationsEnabled(true);
        Assert.NotEmpty(Puzzles.GetLocalNotificationsToSchedule());
        Puzzles.SetPuzzlePieceVisualsEnabled(false);
        Assert.Empty(Puzzles.GetLocalNotificationsToSchedule());
        // Without the flag the save could be held back by the minimum time between saves, and the
        // next start would read old preferences.
        SpiderGameManager.AsGM!.SavePreferences(ignoreMinTimeBetweenSavesRule: true);

        Start();
        // Asked for while the puzzles are hidden, reminders are not remembered: showing the
        // puzzles again leaves the list empty until they are enabled once more.
        Puzzles.SetPuzzlePieceNotificationsEnabled(true);
        Puzzles.SetPuzzlePieceVisualsEnabled(true);
        Assert.Empty(Puzzles.GetLocalNotificationsToSchedule());
        Puzzles.SetPuzzlePieceNotificationsEnabled(true);
        Assert.NotEmpty(Puzzles.GetLocalNotificationsToSchedule());
    }

    [Fact]
    public void The_end_of_the_puzzles_is_told_once()
    {
        Start();
        Assert.False(Puzzles.AttemptToShowEndOfContentPrompt());
        Puzzles.AttemptPuzzleRestoreFromUrl("3", KDRUtil.CalcMD5("3secret"));
        Assert.False(Puzzles.CanAwardNewPieceNow());
        Assert.True(Puzzles.AttemptToShowEndOfContentPrompt());
        // Saved after the prompt, so that the next start knows it has been shown.
        SpiderGameManager.AsGM!.SavePreferences(ignoreMinTimeBetweenSavesRule: true);

        Start(daysLater: 1);
        Assert.Equal((3, false), (Puzzles.numPuzzlesCompleted, Puzzles.AttemptToShowEndOfContentPrompt()));
    }

    /// <summary>
    /// A wrong hash completes nothing, and neither does a count of 4, although its hash is right.
    /// Completing puzzles by link does not use up the day's award.
    /// </summary>
    [Theory]
    [InlineData("2", "secret", 2)]
    [InlineData("2", "guess", 0)]
    [InlineData("4", "secret", 0)]
    public void A_restore_link_completes_puzzles_and_leaves_the_piece_of_the_day(string count, string secret, int completed)
    {
        Start();
        RestoreLink.ApplyAll($"spider://launch?pzlr={count}&pzlrh={KDRUtil.CalcMD5(count + secret)}");
        Assert.Equal(completed, Puzzles.numPuzzlesCompleted);
        Assert.True(Puzzles.CanAwardNewPieceNow());
    }

    /// <summary>
    /// From -3 to 1 only the pieces 0 and 1 exist, which leaves 2. From 0 to 29 the whole picture
    /// is covered, so it counts as completed and the next puzzle starts with none.
    /// </summary>
    [Theory]
    [InlineData(-3, 5, 0, 2)]
    [InlineData(0, 30, 1, 0)]
    public void A_stored_list_that_does_not_fit_the_puzzle_is_put_right(int first, int count, int completed, int pieces)
    {
        Start().Dispose();
        // A bare game over the same files, in which the stored list can be overwritten before the
        // real game loads it.
        using (new HeadlessGame(files: files))
        {
            var save = new KDRPlayerPrefs("");
            save.LoadPrefs();
            save.SetString("currPuzzleProgresscompletedPieceListKey", string.Join(' ', Enumerable.Range(first, count)));
            save.SavePrefs();
            SaveWriter.Current.Finish();
        }
        // That game is disposed already; without this, Start would dispose it a second time.
        running = null;
        Start();
        Assert.Equal((completed, pieces), (Puzzles.numPuzzlesCompleted, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted()));
        Assert.True(Puzzles.AwardNewPieceIfPossible().pieceAdded);
    }

    private HeadlessGame Start(int daysLater = 0)
    {
        running?.Dispose();
        running = new(files: files, facts: new() { Settings = new Dictionary<string, string> { ["PuzzleRestoreSecret"] = "secret" } });
        // Set before the game is built, so that it loads on the later day. The days count from the
        // new game's own clock, not from the previous start.
        running.Clock.Now += TimeSpan.FromDays(daysLater);
        new PuzzleGame().BuildOn(running.Stage).WithoutGoals();
        return running.Play(0.5f);
    }

    private static void WinUntil(HeadlessGame game, Func<bool> isThere)
    {
        Logic.DealNewRandomGame();
        game.Play(3);
        AlmostWonGame.Win(Logic);
        PlayUntil(game, isThere);
    }

    private static void PlayUntil(HeadlessGame game, Func<bool> isThere)
    {
        // Gives up after 400 frames, 40 seconds of game time, and names the winning step and the
        // view at which it hangs.
        for (int step = 0; !isThere(); step++)
        {
            Assert.True(step < 400, $"The show is stuck at {Logic.winningSequencesQueue.currWinningSequence}, below {KDRUIManager.instance!.GetTopmostUI()}");
            game.RunFrame(0.1f);
        }
    }
}
