/*
 * Drives whole program starts, boot screen included, and checks what happens in which order: the
 * wait for late settings, the choice of one prompt, the count of days played, the building of the
 * game after consent. Many tests go through one StartedProgram, whose Start ends the run before it
 * and begins another over the same files, so a later run finds what an earlier one saved.
 * ChangeSave edits that save between two runs. Tests that need a finer grip make a HeadlessGame
 * themselves and step it frame by frame. Managers are reached through static properties, so they
 * are read again after each start.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

public sealed class StartOrderTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of this class for each test case, so each one begins with files
    /// of its own.
    /// </summary>
    private readonly StartedProgram program = new();

    public void Dispose() => program.Dispose();

    [Theory]
    [InlineData("1", 1, "True")]
    [InlineData("9", 2, "False")]
    public void Only_the_very_first_start_waits_for_late_parameters(string delay, float waited, string inTime)
    {
        var late = new Dictionary<string, string> { ["SettingsDelaySeconds"] = delay, ["WarehouseKey"] = "key" };
        // Stops 0.1 seconds short of the expected wait, and the next 0.3 seconds go past it. With
        // a delay of 9 the screen stands at 1.9 seconds and is gone at 2.2, long before the
        // settings are due: the wait has a limit.
        HeadlessGame game = program.Start(late, waited - 0.1f);
        Assert.True(KDRLoadingScreenController.isLoadingScreenVisible);
        Assert.False(KDRAudioManager.instance!.isAudioEnabled);
        game.Play(0.3f);
        Assert.False(KDRLoadingScreenController.isLoadingScreenVisible);
        Assert.True(KDRAudioManager.instance.isAudioEnabled);
        // Takes the run past the longest delay, 2.2 + 9 seconds against 9, before the events are
        // sent and read.
        game.Play(9);
        KDRAnalyticsManager.instance!.SendExpensiveEventsImmediate();
        Assert.Matches($"adParamsReceivedBeforeTimeOut\":\"{inTime}", program.Events("warehouse"));
        Assert.Contains("newUserInstall", program.Events("warehouse"));

        // The same delay over the same files: now 0.1 seconds are enough, because this isn't the
        // first start any more.
        program.Start(late, 0.1f);
        Assert.False(KDRLoadingScreenController.isLoadingScreenVisible);
    }

    [Fact]
    public void A_new_player_who_leaves_before_the_terms_are_known_isnt_asked_about_them()
    {
        var settings = new Dictionary<string, string> { ["TermsOfServiceUpdatePromptVersion"] = "2027", ["SettingsDelaySeconds"] = "9" };
        // Runs for the default 1.5 seconds, so the settings, due after 9, haven't come when the
        // next start ends this run. That start then takes 2027 as known, and only 2028 is asked
        // about.
        program.Start(settings);
        settings.Remove("SettingsDelaySeconds");
        Assert.Null(program.Start(settings).FindShown("Accept"));
        settings["TermsOfServiceUpdatePromptVersion"] = "2028";
        Assert.NotNull(program.Start(settings).FindShown("Accept"));
    }

    [Fact]
    public void Each_start_shows_only_the_most_urgent_prompt()
    {
        program.Start();
        // Makes the privacy prompt due again, so that it competes with the new terms and the new
        // version in each of the next starts.
        program.ChangeSave(save => save.SetBool(KDRPrivacyPolicy.SHOWN_KEY, false));
        var settings = new Dictionary<string, string>
        {
            ["TermsOfServiceUpdatePromptVersion"] = "2027", ["UpdatePromptVersionNumber"] = "20000",
            ["AppStorePageUrl"] = "https://example.org", ["EventAnalyticsKey"] = "key",
        };
        // One answer for each start, from the most urgent prompt down. An answered prompt doesn't
        // come back, which lets the next one through; that no view is left after the click shows
        // that they don't follow each other within a run.
        foreach (string answer in (string[])["Accept", "OK", "Not Now"])
        {
            program.Start(settings).Click(answer).Play(1);
            Assert.True(program.Manager.startupPromptShown);
            Assert.False(KDRUIManager.instance!.IsViewDisplayed());
        }
        program.Start(settings);
        Assert.False(program.Manager.startupPromptShown);
        // (?s) lets the dot run over line ends, so the pattern checks the order across the whole
        // log and allows other events between.
        Assert.Matches("(?s)privacy_imp.*privacy_ok.*privacy_imp.*privacy_ok.*NewUpdatePrompt_Show", program.Events());
    }

    [Fact]
    public void Days_of_play_are_counted_for_each_version_and_the_oldest_is_remembered()
    {
        (string Version, int Day)[] starts = [("1.0.0", 14), ("1.0.0", 14), ("1.0.0", 14), ("1.0.0", 16), ("2.0.0", 16), ("2.0.0", 17)];
        // Select is lazy, and the comparison runs the starts one by one in their order. The very
        // first gives 0, the second on that day 1 and the third still 1. Day 16 adds one, not two,
        // since days without play don't count. A new version begins again at 1.
        Assert.Equal([0, 1, 1, 2, 1, 2], starts.Select(start =>
        {
            program.Start(seconds: 0.1f, version: start.Version, day: start.Day);
            return program.Manager.realDaysPlayedSinceLastUpdate;
        }));
        Assert.Equal("1.0.0", program.Manager.oldestAppVersionRan);

        // Without both keys the save knows no earlier version, so the one that starts next becomes
        // the oldest.
        program.ChangeSave(save =>
        {
            save.DeleteKey("OldestAppVersionRan");
            save.DeleteKey("LastAppVersionRan");
        });
        program.Start(seconds: 0.1f, version: "3.0.0");
        Assert.Equal("3.0.0", program.Manager.oldestAppVersionRan);
    }

    [Theory]
    [InlineData("6.7.9", "2.0.0", true)]
    [InlineData("6.7.9", "1.0.0", false)]
    [InlineData("6.10.0", "2.0.0", false)]
    [InlineData("soon", "2.0.0", false)]
    public void New_features_are_due_after_an_update_for_those_who_know_only_older_ones(string lastSeen, string version, bool isDue)
    {
        // This run makes 1.0.0 the version before, so 2.0.0 is an update and 1.0.0 isn't. That
        // 6.10.0 is newer than 6.7.9 holds only if the parts are compared as numbers; as text it
        // would be older.
        program.Start(seconds: 0.1f);
        program.ChangeSave(save => save.SetString("LastShownNewFeaturesPrompt", lastSeen));
        HeadlessGame game = program.Start(seconds: 0.1f, version: version);
        Assert.Equal(isDue, program.Manager.ShouldShowNewFeaturesPopup());
        Assert.Equal(lastSeen == "soon", game.Log.Errors.Any(line => line.Contains("Invalid version")));
    }

    [Fact]
    public void Nothing_is_built_before_the_player_has_consented()
    {
        using var game = new HeadlessGame();
        Action? consent = null;
        bool isBuilt = false;
        // The assignment keeps the callback and its result says that consent is being asked for,
        // so the controller waits until the test calls it.
        game.Add(new KDRLoadingScreenController { BuildGame = () => isBuilt = true, AttemptToShowConsent = onConfirmed => (consent = onConfirmed) is not null });
        game.Play(1);
        Assert.False(isBuilt);
        Assert.Equal(6, game.Stage.Pointer.DragThreshold); // at 96 dots per inch
        consent!();
        game.Play(0.2f);
        Assert.True(isBuilt);
    }

    [Theory]
    [InlineData(new[] { 16 }, 10)]
    [InlineData(new[] { 16, 16, 110 }, 10)] // uneven, but within the tolerance
    [InlineData(new[] { 16, 16, 150, 16, 16, 16, 16, 16, 16, 16, 16, 16, 16 }, 13)] // until the long one is no longer among the last ten
    [InlineData(new[] { 16, 150 }, 25)] // never even: two seconds
    public void A_boot_screen_with_time_to_spare_stays_until_the_frames_come_evenly(int[] repeatedMilliseconds, int expectedFrames)
    {
        using var game = new HeadlessGame(files: PlayedGame.NewFiles());
        game.Add(new KDRLoadingScreenController { BuildGame = () => GameScene.Build(game.Stage) });
        while (KDRGameManagerBase.instance is not { dismissLoadingScreen: true }) game.RunFrame();

        // Counting begins when the manager allows the screen to go. For 16 and 150 in turn, twelve
        // pairs make 1992 milliseconds and the 25th frame brings 2008, past the two seconds. The
        // bound of 99 ends the loop if the screen never leaves.
        int frames = 0;
        while (KDRLoadingScreenController.isLoadingScreenVisible && frames < 99)
            game.RunFrame(repeatedMilliseconds[frames++ % repeatedMilliseconds.Length] / 1000f);
        Assert.Equal(expectedFrames, frames);

        game.Play(0.9f);
        Assert.NotNull(KDRLoadingScreenController.instance); // it fades for a second
        game.Play(0.2f);
        Assert.Null(KDRLoadingScreenController.instance);
    }

    [Fact]
    public void A_first_update_that_fails_is_told_once_and_tried_until_it_succeeds()
    {
        using var game = new HeadlessGame(files: PlayedGame.NewFiles());
        SpiderGameManager manager = GameScene.Build(game.Stage);
        // Taking the storage away before the first frame makes the first update fail. Two frames
        // are two attempts but just one error, and the new storage manager below lets the third
        // succeed.
        KDRStorageManager.instance!.DestroyNow();
        game.RunFrame().RunFrame();
        Assert.False(manager.isInitialized);

        manager.Add(new KDRStorageManager());
        game.Play(0.1f);
        Assert.True(manager.isInitialized);
        Assert.Collection(game.Log.Errors,
            line => Assert.Contains("DoFirstUpdateFailed", line),
            line => Assert.Contains("recover after 2 attempts", line));
    }

    [Theory]
    [InlineData(3, 0, false)]
    [InlineData(4, 9, true)]
    [InlineData(4, 10, false)]
    public void The_tip_about_clicks_comes_once_to_those_who_have_played_with_few(int games, int clicks, bool isShown)
    {
        program.Start();
        var tip = new KDRTapMovePrompt(program.Manager.gameSettings);
        tip.StartTrackingIfNeeded();
        for (int i = 0; i < games; i++) tip.TrackGameDealt();
        for (int i = 0; i < clicks; i++) tip.TrackTapMove();

        // The counts go through a save into a new prompt, so they must outlast a restart. Four
        // games with at most nine clicks bring the tip; the second call in the tuple shows that it
        // isn't repeated.
        var save = new KDRDictionaryStorage();
        tip.SaveMyData(save);
        tip = new(program.Manager.gameSettings);
        tip.LoadMyData(save);
        Assert.Equal((isShown, false), (tip.AttemptToShow(), tip.AttemptToShow()));
    }

    [Fact]
    public void The_explanation_of_tracking_hands_on_when_it_has_been_read()
    {
        HeadlessGame game = program.Start(new() { ["UserTrackingPrePopupBody"] = "Because" });
        var popup = new KDRUserTrackingPopup();
        int continued = 0, othersTold = 0;
        KDRAdManager.instance!.RegisterOnTrackingPopupCompleteCB(() => othersTold++);
        // Nothing is shown yet and the result is false, but the callback is kept: it runs when the
        // popup is answered.
        Assert.False(popup.AttemptToShow(() => continued++, shouldShowPrePopup: true));
        popup.ShowPrePopup();
        Assert.NotNull(game.Play(1).FindShown("Because"));
        Assert.Equal(0, continued);
        game.Click("OK").Play(1);
        Assert.Equal((1, 1, true), (continued, othersTold, popup.hasShownPopup));
    }

    [Fact]
    public void A_passing_lock_turns_the_window_and_its_end_turns_it_back()
    {
        HeadlessGame game = program.Start();
        // Has to come before the lock, since the restoring below goes back to what was remembered
        // here.
        program.Manager.RememberRestoreOrientation();
        program.Manager.LockScreenOrientation(KDRScreenOrientation.Portrait);
        Assert.Equal(new(800, 1280), game.Window.Size);
        program.Manager.RestoreScreenToSupportedOrientation(useRestoreOrientation: true);
        Assert.Equal((new Vector2(1280, 800), WindowShape.Any), (game.Window.Size, game.Window.Shape));
    }
}
