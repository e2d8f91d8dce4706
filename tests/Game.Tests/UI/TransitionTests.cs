/*
 * Watches the window frame by frame while screens come and go, and fails when too much of it jumps
 * at once. A test brings the game to the moment in question, creates a FrameWatch and collects one
 * array per frame with a number for each part of the window. AssertNothingIsSudden judges lists of
 * changes, while the flashing test compares light with the first and last frame. Measuring also
 * moves the game on, so the first measurement has to come before the input that is watched. Other
 * tests read opacity or single pixels directly.
 */
using Engine.Desktop;
using Game.Daily;
using Game.Events;
using Game.Goals;
using Game.Tests.CardGame;
using Game.Tests.Winning;
using Game.UI;
using Game.Winning;

namespace Game.Tests.UI;

public class TransitionTests
{
    private const int WatchedFrames = 40, MostSuddenParts = 70; // of a thousand: a panel that comes to rest moves its lines by a last pixel
    private const int MostFlashingParts = 10; // the sign of a short wait
    /// <summary>
    /// A change or a difference in light up to these amounts is taken for noise and not counted.
    /// </summary>
    private const float ClearChange = 5, ClearLight = 10;

    /// <summary>The last click is the one that is watched.</summary>
    [Theory]
    [InlineData(false, "Play")]
    [InlineData(false, "Play", "Close")]
    [InlineData(false, "Play", "New Deal")]
    [InlineData(false, "Play", "Daily Challenge")]
    [InlineData(false, "Settings")]
    [InlineData(false, "Settings", "Done")]
    [InlineData(false, "Help")]
    [InlineData(true, "New Deal")]
    [InlineData(true, "Menu")]
    public void Nothing_vanishes_or_appears_at_once(bool isWon, params string[] clicks)
    {
        using var game = new PicturedGame();
        game.Manager.gameSettings.isAudioEnabled = false;
        if (isWon) Win(game);
        foreach (string before in clicks[..^1]) game.Program.Click(before).Play(1);
        AssertNothingIsSudden(WatchClick(game.Program, clicks[^1]));
    }

    [Theory]
    [InlineData("Settings", "Dark mode", "Set")]
    [InlineData("Settings", "Themes", "Preview", "Set")]
    [InlineData("Settings", "Themes")]
    [InlineData("Settings", "Badges")]
    [InlineData("Help", "Next")]
    public void Nothing_flashes_between_two_screens(params string[] clicks)
    {
        using var game = new PicturedGame();
        foreach (string before in clicks[..^1]) game.Program.Click(before).Play(1);
        var watch = new FrameWatch(game.Program);
        List<float[]> lights = [watch.MeasureLight()];
        game.Program.Click(clicks[^1]);
        while (lights.Count < 2 * WatchedFrames) lights.Add(watch.MeasureLight());

        // A part flashes when its light leaves the range between its first and last value by more
        // than ClearLight. Going from 200 to 40, a frame at 120 is on the way, but one at 215 or
        // 25 counts. The last frame therefore has to show the finished screen, which is why twice
        // the usual number is watched.
        int[] flashing = [.. lights.Select(light => Enumerable.Range(0, light.Length).Count(part =>
            light[part] > Math.Max(lights[0][part], lights[^1][part]) + ClearLight || light[part] < Math.Min(lights[0][part], lights[^1][part]) - ClearLight))];
        Assert.True(flashing.Max() <= MostFlashingParts, string.Join(" ", flashing));
    }

    [Fact]
    public void A_screen_that_takes_its_time_to_come_fades_in_all_the_same()
    {
        using var game = new UIGame();
        game.UI.FadeFromPresentPicture(Motion.PanelIn);
        // A frame of 0.3 seconds must not use up the fade by its full length, or the new screen
        // would appear at once. Four more such frames have to be enough to finish it.
        game.Game.RunFrame().RunFrame(0.3f);
        Assert.InRange(Assert.Single(game.UI.overlayCanvas.Children.OfType<Element>()).Opacity, 0.8f, 1);
        game.Game.RunFrame(0.3f).RunFrame(0.3f).RunFrame(0.3f).RunFrame(0.3f);
        Assert.Empty(game.UI.overlayCanvas.Children.OfType<Element>()); // nor does it take long on a slow computer
    }

    [Fact]
    public void A_map_fades_away_when_the_player_goes_home()
    {
        using var game = new PicturedGame();
        KDRHolidayEventsManager.instance!.ShowSagaMap(shouldUnlockNextLevel: false);
        AssertNothingIsSudden(WatchClick(game.Program.Play(1), "Home"));
    }

    [Fact]
    public void The_hub_fades_away_when_the_player_begins_an_event()
    {
        using var game = new PicturedGame();
        KDREventsHubManager.instance!.ShowEventsHub(showInstantly: true);
        AssertNothingIsSudden(WatchClick(game.Program.Play(1), "Play Now"));
    }

    [Fact]
    public void A_month_of_the_calendar_fades_into_the_next()
    {
        using var game = new PicturedGame();
        KDRDailyChallengesManager.instance!.hasViewedDailyChallengeMenu = true;
        KDRUIManager.instance!.ShowDailyChallengesUI();
        AssertNothingIsSudden(WatchClick(game.Program.Play(1), "previous"));
    }

    [Theory]
    [InlineData(0.5f, "banner")]
    [InlineData(4, "dance")]
    public void What_a_click_skips_fades_away(float secondsAfterWin, string skipped)
    {
        using var game = new PicturedGame();
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        while (!game.Logic.IsDoingWinningSequence()) game.Program.RunFrame();
        game.Program.Play(secondsAfterWin);
        // Makes sure the pause led to the intended stage; otherwise the click would skip something
        // else and the test would prove nothing.
        Assert.Equal(skipped == "dance", game.Logic.winningSequencesQueue.currWinningSequence is KDRWinningAnimationBase);

        var watch = new FrameWatch(game.Program);
        // One frame is measured before the press, so that a jump in the very first frame after it
        // has a neighbour to be compared with.
        List<float[]> changes = [watch.MeasureChanges()];
        game.Program.Window.Send(new(InputKind.PointerDown) { Position = new(320, 100) });
        while (changes.Count < WatchedFrames) changes.Add(watch.MeasureChanges());
        AssertNothingIsSudden(changes);
    }

    [Fact]
    public void An_emblem_fades_as_one_picture_without_layers_that_shine_through_each_other()
    {
        using var game = new PicturedGame();
        Emblem emblem = KDRUIManager.instance!.uiRoot.Add(new Emblem());
        foreach (EmblemLook look in (EmblemLook[])[EmblemLook.Victory, EmblemLook.Record, EmblemLook.SignificantLevel])
        {
            emblem.Show(look);
            byte[] seen = Draw(1), half = Draw(0.5f), gone = Draw(0);
            // At half opacity each byte should lie midway between the pictures with and without
            // the emblem, give or take 2. Two layers of 200 over a ground of 100, faded one by
            // one, would give 150 and then 175, where one faded picture gives 150.
            int wrong = half.Where((value, i) => Math.Abs(value - (seen[i] + gone[i]) / 2f) > 2).Count();
            Assert.InRange(wrong, 0, 500); // a leaf touches one of the medals
        }

        byte[] Draw(float opacity)
        {
            emblem.Opacity = opacity;
            game.Program.RunFrame().Stage.Painter.FinishPictures();
            return game.TakePicture().Pixels!;
        }
    }

    [Theory]
    [InlineData("Accept")]
    [InlineData("Decline")]
    public void The_question_before_the_first_game_fades_out(string answer)
    {
        using var program = new HeadlessGame(640, 400, PicturedGame.NewFiles(), display: new OffscreenGraphics());
        GameScene.Start(program.Stage);
        AssertNothingIsSudden(WatchClick(program.Play(0.5f), answer));
    }

    [Fact]
    public void The_card_of_a_reached_objective_fades_out_and_its_sparks_fly_on()
    {
        using var game = new PicturedGame();
        KDRHolidayEventsManager.instance!.DealNextEventGame();
        Assert.True(game.Program.PlayUntil(game.Logic.CanCardsBeTouchedRightNow, seconds: 20));
        game.Logic.OnGameWon();
        Assert.True(KDRUIManager.instance!.inGameHeader.IsObjectiveHeaderAnimationPlaying());

        var watch = new FrameWatch(game.Program);
        List<float[]> changes = [];
        // The counter stands still while the card is animated and then runs to 20. The last 40
        // measurements thus hold 20 frames from before the end and 20 from there on; a shorter
        // recording makes the slice throw.
        for (int after = 0; after < WatchedFrames / 2; after += KDRUIManager.instance!.inGameHeader.IsObjectiveHeaderAnimationPlaying() ? 0 : 1)
            changes.Add(watch.MeasureChanges());
        AssertNothingIsSudden(changes[^WatchedFrames..]);
    }

    [Fact]
    public void The_calendar_fades_away_when_it_has_its_crown()
    {
        using var game = new PicturedGame();
        game.Manager.gameSettings.skipWinningCardAnimations = true;
        game.Logic.DealDailyChallenge(KDRServerTimeManager.Now.Date);
        game.Program.Play(3);
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        Assert.True(game.Program.PlayUntil(IsCrownShown, seconds: 20));
        // Skips most of the crown's time so that mainly its end is recorded. Were the sequence
        // over by then, the list would be empty and the check would throw instead of passing.
        game.Program.Play(6.5f);

        var watch = new FrameWatch(game.Program);
        List<float[]> changes = [];
        while (IsCrownShown()) changes.Add(watch.MeasureChanges());
        AssertNothingIsSudden(changes);

        bool IsCrownShown() => game.Logic.winningSequencesQueue.currWinningSequence is KDRCrownVictoryAnimationSequence;
    }

    [Fact]
    public void The_table_lights_up_slowly_after_an_introduction_that_was_hurried()
    {
        using var game = new PicturedGame();
        KDRHolidayEventsManager.instance!.DealNextEventGame();
        Assert.True(game.Program.PlayUntil(IsIntroduced, seconds: 20));
        // Escape hurries the introduction; the recording then runs through what is left of it and
        // 20 frames beyond.
        game.Program.Press(Key.Escape).Play(0.9f);

        var watch = new FrameWatch(game.Program);
        List<float[]> changes = [];
        for (int after = 0; after < WatchedFrames / 2; after += IsIntroduced() ? 0 : 1) changes.Add(watch.MeasureChanges());
        AssertNothingIsSudden(changes);

        static bool IsIntroduced() => KDRUIManager.instance!.inGameHeader.IsObjectiveHeaderAnimationPlaying();
    }

    [Fact]
    public void The_button_below_the_goals_lights_up_slowly_when_all_are_renewed()
    {
        using var game = new PicturedGame();
        KDRGoalsManager.instance!.OnGoalsTutorialWasShown();
        KDRUIManager.instance!.ShowGoalsUI();
        game.Program.Play(1);
        KDRGoalsManager.instance.RefreshGoalsIfNeeded(force: true);
        KDRTMPButton button = KDRUIManager.instance.goalController!.currentlyDisplayedElement.buttonDone;
        // A point near the button's corner, 20 pixels in, whose colour stands for that of the
        // button.
        Vector2 place = button.ScreenBox.Min + new Vector2(20);

        List<int> reds = [];
        // Frames are taken while the button is still disabled and until it has been seen enabled
        // 20 times, so the whole change of colour is recorded.
        for (int after = 0; after < 20; after += button.Interactable ? 1 : 0)
        {
            Texture picture = game.Program.RunFrame().Stage.Painter.TakePicture();
            reds.Add(picture.Pixels![((int)place.Y * picture.Width + (int)place.X) * 4]);
        }
        Assert.True(reds[0] - reds[^1] > 100);
        // Red has to fall by more than 100 overall, yet by less than 40 from one frame to the
        // next. A rise gives a negative step and does not count here.
        Assert.True(reds.Zip(reds.Skip(1), (before, now) => before - now).Max() < 40, string.Join(" ", reds));
    }

    /// <summary>
    /// Holds the button down for 0.3 seconds first, so that its pressed look has come to rest and
    /// does not mix with what the release sets off. Returns WatchedFrames measurements, the first
    /// from before the release.
    /// </summary>
    private static List<float[]> WatchClick(HeadlessGame program, string button)
    {
        Vector2 middle = program.FindShown(button)!.ScreenBox.Centre;
        // Press counts y from the top, but ScreenBox and the window's own input count from the
        // bottom, hence the turned y here and the plain position below.
        program.Press(middle.X, program.Window.Size.Y - middle.Y).Play(0.3f);
        var watch = new FrameWatch(program);
        List<float[]> changes = [watch.MeasureChanges()];
        program.Window.Send(new(InputKind.PointerUp) { Position = middle });
        while (changes.Count < WatchedFrames) changes.Add(watch.MeasureChanges());
        return changes;
    }

    /// <summary>Parts of the window that clearly change in one frame, but hardly in those beside it.</summary>
    private static void AssertNothingIsSudden(List<float[]> changes)
    {
        // The first and last frames serve as neighbours alone, so at least three are needed; with
        // fewer this throws. Changes of 2, 9, 1 are sudden, as 9 is above ClearChange and above 3
        // x 2. With 4, 9, 1 it is part of a movement, since 9 is below 12.
        int[] sudden = [.. Enumerable.Range(1, changes.Count - 2).Select(i => Enumerable.Range(0, changes[i].Length).Count(part =>
            changes[i][part] > ClearChange && changes[i][part] > 3 * Math.Max(changes[i - 1][part], changes[i + 1][part])))];
        Assert.True(sudden.Max() <= MostSuddenParts, string.Join(" ", sudden));
    }

    private static void Win(PicturedGame game)
    {
        game.Manager.gameSettings.skipWinningCardAnimations = true;
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        // Up to 600 steps of 0.1 seconds give the results a minute of game time to appear. Each
        // step skips what can be skipped and clicks "Great" or "Done" if shown, because such a
        // screen would hold up the sequence.
        for (int tries = 0; tries < 600 && !KDRUIManager.instance!.IsResultsUIShowing(); tries++)
        {
            game.Program.Play(0.1f);
            game.Logic.AttemptToSkipEndGameAnimations();
            if (Array.Find(["Great", "Done"], word => game.Program.FindShown(word) is not null) is { } button) game.Program.Click(button);
        }
        game.Program.Play(2);
    }
}
