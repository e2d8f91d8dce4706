/*
 * Plays games to their win and follows what comes after it: congratulations, dancing cards,
 * announcements, results and menu. Most tests win with a TableGame, let some seconds pass, then
 * click, press a key or resize, and read the outcome from the queue of winning sequences and from
 * KDRUIManager. PlayedGame serves where real moves or stored files matter. Where sound is judged,
 * a Listener takes the place of the audio manager and records what starts and stops.
 */
using Engine.Drawing.Particles;
using Engine.Files;
using Game.Goals;
using Game.Screens;
using Game.Tests.Online;
using Game.Tests.Spider;
using Game.UI;
using Game.Winning;

namespace Game.Tests.Winning;

public class ShowTests
{
    [Fact]
    public void After_the_last_run_come_congratulations_the_cards_dance_and_the_results()
    {
        using TableGame game = new TableGame().Win();
        game.Program.Play(0.5f);
        Assert.NotNull(game.Program.FindShown("Your best score, time and moves"));
        Assert.False(game.Logic.ShouldGlowPlayButton());

        game.PlayBanner().Program.Play(3);
        Assert.True(game.Logic.IsDoingWinningSequence());
        Assert.False(SpiderUIManager.gameInstance.IsHUDSetToShow);
        Assert.NotNull(game.Program.FindShown("Click to skip"));

        game.Program.Play(8);
        Assert.False(game.Logic.IsDoingWinningSequence());
        Assert.True(SpiderUIManager.gameInstance.IsHUDSetToShow);
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.Null(game.Program.FindShown("Click to skip"));
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(0.2f)] // the congratulations
    [InlineData(4)] // the cards begin to leave
    [InlineData(9)]
    public void A_tap_leads_to_the_results(float seconds)
    {
        using TableGame game = new TableGame().Win();
        // The click has to skip the show. If the button below took it, the results wouldn't
        // appear.
        game.Program.Play(seconds).Click(640, 760); // where the toolbar has its Play button
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.False(game.Logic.IsDoingWinningSequence());
    }

    [Fact]
    public void Cards_that_don_t_dance_leave_with_the_congratulations_also_when_those_are_skipped()
    {
        using TableGame game = new TableGame(hasGoals: true).Deal();
        game.Settings.skipWinningCardAnimations = true;
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        // Waits up to ten seconds for the show to begin and fails if it doesn't, so the half
        // second that follows is counted from its start.
        Assert.True(game.Program.PlayUntil(game.Logic.IsDoingWinningSequence, seconds: 10));
        game.Program.Play(0.5f).Press(Key.Escape).Play(0.1f);
        // The skip must not end the whole show, or the check of the cards would say nothing about
        // the time in which something else is still presented.
        Assert.True(game.Logic.IsDoingWinningSequence());
        // A card may be hidden in two ways, by not being shown or by a transparent mesh. Either
        // will do.
        Assert.DoesNotContain(game.Playfield.deck.myCards, card => card.Shown && card.Mesh!.Colors[0].A > 0);
    }

    [Fact]
    public void The_line_about_the_click_fades_out_as_it_came()
    {
        using TableGame game = new TableGame().Win();
        // Keeps the element itself, since FindShown no longer finds it after the fade and the last
        // check needs it.
        Element line = game.PlayBanner().Program.Play(3).FindShown("Click to skip")!;
        KDRUIManager.instance!.SetTapToSkipVisibility(false);
        Assert.NotNull(game.Program.Play(0.1f).FindShown("Click to skip"));
        Assert.Null(game.Program.Play(0.3f).FindShown("Click to skip"));
        // Being invisible isn't enough: the element, or one above it, must also have been switched
        // off.
        Assert.False(line.ActiveInTree);
    }

    [Fact]
    public void A_click_that_skips_nothing_lays_no_old_picture_over_what_moves()
    {
        using TableGame game = new TableGame(hasGoals: true).Deal();
        // Only a level-up is queued, which the press below isn't expected to skip.
        game.Logic.winningSequencesQueue.Enqueue(new KDRLevelUpSequence(newLevel: 2));
        game.Logic.winningSequencesQueue.BeginSequences(onComplete: null);
        game.Program.Play(0.1f);
        Canvas top = KDRUIManager.instance!.overlayCanvas;
        // Copied before the press, so that a node laid on top or removed by it makes a difference.
        Node[] before = [.. top.Children];
        game.Program.Press(20, 400);
        Assert.Equal(before, top.Children);
    }

    [Fact]
    public void The_cards_dance_to_a_tune_that_ends_with_a_skip()
    {
        using TableGame game = new TableGame().Win();
        // The present manager goes first, so that the Listener added next gets the requests of the
        // game. The dance hasn't begun yet, and its tune is therefore heard from the start.
        KDRAudioManager.instance!.DestroyNow();
        var audio = game.Program.Add(new Listener { settings = new() });
        game.PlayBanner().Program.Play(1);
        Assert.Contains(audio.audioHooks.cardsDanceSound, audio.Heard);
        game.Program.Press(Key.Escape);
        Assert.DoesNotContain(audio.audioHooks.cardsDanceSound, audio.Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fanfare_comes_with_the_congratulations_and_ends_when_they_are_skipped(bool isEventLevel)
    {
        using TableGame game = new TableGame().Deal();
        if (isEventLevel) game.Logic.DealHolidayEventGame();
        KDRAudioManager.instance!.DestroyNow();
        var audio = game.Program.Add(new Listener { settings = new() });
        game.Logic.OnGameWon();
        // Runs frame by frame while an achieved objective is presented and checks in each that the
        // fanfare hasn't begun. If no such step comes first, the loop doesn't run at all.
        for (; game.Logic.winningSequencesQueue.currWinningSequence is KDRObjectiveAchievedSequence; game.Program.RunFrame())
            Assert.DoesNotContain(audio.audioHooks.victorySound, audio.Heard);
        Assert.Contains(audio.audioHooks.victorySound, audio.Heard);
        // Half a second in, the fanfare is cut off by the click and must have left the list of
        // what sounds.
        game.Program.Play(0.5f).Click(640, 400);
        Assert.DoesNotContain(audio.audioHooks.victorySound, audio.Heard);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_pause_for_what_is_announced_has_no_tune(bool isWithoutDance, int tunes)
    {
        // SeasonedPlayer answers that a new animation is to be announced, which brings the pause
        // into the show.
        using var game = new TableGame(hasQuickShow: isWithoutDance, createLogic: () => new SeasonedPlayer());
        game.Settings.skipWinningCardAnimations = isWithoutDance;
        game.Win();
        KDRAudioManager.instance!.DestroyNow();
        var audio = game.Program.Add(new Listener { settings = new() });
        bool hasPaused = false;
        // Remembers whether the pause ever was the current step. Without that, a count of tunes
        // would pass even if there had been no pause.
        for (; game.Logic.IsDoingWinningSequence(); game.Program.RunFrame()) hasPaused |= game.Logic.winningSequencesQueue.currWinningSequence is KDRWinningAnimationEmpty;
        // Counts in Played and not in Heard, because a tune that has already ended must count as
        // well.
        Assert.Equal((true, tunes), (hasPaused, audio.Played.Count(hook => hook == audio.audioHooks.cardsDanceSound)));
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void A_key_does_what_a_tap_does_and_Escape_leaves_the_results_for_the_menu(Key key)
    {
        using TableGame game = new TableGame().Win();
        game.Program.Play(4).Press(key).Play(1);
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
        // A key is also counted as a tap, and exactly once.
        Assert.Equal(1, game.Logic.GetDailyTapToSkips());

        game.Program.Press(Key.Escape).Play(1);
        Assert.False(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.True(KDRUIManager.instance!.IsShowingUI<KDRPlayMenuController>());
    }

    /// <summary>Whoever stops when something new comes can read it; whoever goes on gets to his table.</summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    public void Each_screen_after_the_show_is_seen_by_whoever_hammers_Escape(float secondsBetween)
    {
        using TableGame game = new TableGame(hasGoals: true).Deal();
        AlmostWonGame.Lay(game.Logic);
        AlmostWonGame.Win(game.Logic);
        Dictionary<Type, double> seconds = [];
        // Hammers Escape for 20 seconds of the game's own clock, not of real time.
        for (double start = game.Program.Clock.Seconds; game.Program.Clock.Seconds < start + 20;)
        {
            (Type? view, double since) = (KDRUIManager.instance!.GetTopDisplayedView()?.GetType(), game.Program.Clock.Seconds);
            game.Program.Play(secondsBetween).Press(Key.Escape);
            // Credits the whole interval to the view that was on top before the press. Time
            // without a view isn't counted.
            if (view is not null) seconds[view] = seconds.GetValueOrDefault(view) + game.Program.Clock.Seconds - since;
        }
        // Nothing is removed from the dictionary, so its keys come in the order in which the
        // screens were first on top.
        Assert.Equal([typeof(KDRGoalsController), typeof(KDRLevelUpController), typeof(KDRResultsController), typeof(SpiderPlayMenuController)], seconds.Keys);
        // The lower limit shows that early presses don't close a screen at once, the upper one
        // that continued presses do get past it.
        Assert.All(seconds.Values, time => Assert.InRange(time, 0.7f, 5));
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Theory]
    [InlineData("KDR_WA_Spider")]
    [InlineData("KDR_WA_Globe")]
    [InlineData("KDR_WA_Butterfly")]
    [InlineData("KDR_WA_Heart")]
    [InlineData("KDR_WA_Gears")]
    [InlineData("KDR_WA_FallDown")]
    [InlineData("KDR_WA_BounceTrailsSeparate")]
    [InlineData("KDR_WA_PathZ")]
    [InlineData("KDR_WA_Confetti")]
    [InlineData("KDR_WA_Gears", 700, 900)]
    public void Whoever_enlarges_the_window_sees_the_whole_show(string animation, int width = 900, int height = 700)
    {
        using TableGame game = new TableGame(width, height).Choose(animation).Win();
        KDRWinningSequenceQueue show = game.Logic.winningSequencesQueue;
        // This first resize falls into the congratulations, which must remain the current step.
        game.Program.Play(1).Resize(width + 100, height + 100).Play(0.2f);
        Assert.IsType<KDRVictoryAnimationSequence>(show.currWinningSequence);

        game.PlayBanner().Program.Play(4);
        KDRWinningAnimationBase dance = Assert.IsAssignableFrom<KDRWinningAnimationBase>(show.currWinningSequence);
        game.Program.Resize(width + 200, height + 200);
        Assert.IsType(dance.GetType(), show.currWinningSequence);
        // Read again, as the resize may have put a new object of the same type in its place.
        dance = (KDRWinningAnimationBase)show.currWinningSequence;
        // Two seconds of the dance are left if it began anew. Had it gone on from its fourth
        // second, it would have ended two seconds ago and the next check would fail.
        game.Program.Play(dance.GetDuration() - 2);
        Assert.Same(dance, show.currWinningSequence); // from its beginning
        game.Program.Play(5);
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData("KDR_WA_PacMan")]
    [InlineData("KDR_WA_CastleCollapse")]
    [InlineData("KDR_WA_SpaceInvaders")]
    [InlineData("KDR_WA_Breakout")]
    [InlineData("KDR_WA_Heart")]
    [InlineData("KDR_WA_Globe")]
    [InlineData("KDR_WA_Gears")]
    public void A_dance_that_begins_again_does_not_remember_how_far_it_was(string animation)
    {
        // Both runs differ only in how long the first dance had lasted. What is seen after the
        // resize must be the same, card by card.
        Assert.Equal(DanceAfterResize(played: 0.1f), DanceAfterResize(played: 5));

        string DanceAfterResize(float played)
        {
            using TableGame game = new TableGame(900, 700).Choose(animation).Win().PlayBanner();
            game.Program.Play(played).Window.Resize(1000, 800);
            // The window's new size reaches the stage only when frames run, so the frame in which
            // the dance begins again isn't known beforehand.
            while (game.Program.Stage.WindowSize.X != 1000)
            {
                // Seeded before each frame, so that the new dance starts with the same random
                // numbers however many the first one has used.
                game.Program.Stage.Random = new(1); // what the first dance draws by lot doesn't count
                game.Program.RunFrame();
            }
            string seen = "";
            for (int second = 0; second < 5; second++)
            {
                game.Program.Play(1);
                // Makes sure that the description is of a dance and not of the table after it.
                Assert.IsAssignableFrom<KDRWinningAnimationBase>(game.Logic.winningSequencesQueue.currWinningSequence);
                seen += game.DescribeCards();
            }
            return seen;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_cards_of_a_new_animation_never_hide_the_sign(bool isQuick)
    {
        using TableGame game = new TableGame(hasQuickShow: isQuick, createLogic: () => new SeasonedPlayer()).Choose("KDR_WA_Gears").Win();
        // A function and not a value, since it has to be asked again after each frame.
        Func<bool> isDancing = () => game.Logic.winningSequencesQueue.currWinningSequence is KDRWinningAnimationBase;
        while (!isDancing()) game.Program.RunFrame();
        // Takes the order of the canvas that holds the sign, to be compared with the order of the
        // cameras.
        int sign = game.Program.Play(1).FindShown("Click to skip")!.FindAbove<Canvas>()!.Order;
        var cameras = new List<Camera>();
        game.Program.Stage.Root.FindAll(cameras);
        // The case counts only if an announcement is pending and there is a second camera that
        // could cover the sign.
        Assert.True(game.Logic.showingCollectionPopupFlag && cameras.Count > 1);
        Assert.All(cameras, camera => Assert.True(camera.Order < sign));
    }

    [Fact]
    public void Without_the_sign_a_tap_does_not_skip_the_first_animation_that_is_to_be_announced()
    {
        using var game = new TableGame(hasQuickShow: true, settings: new() { ["tap_to_skip"] = "false" }, createLogic: () => new SeasonedPlayer());
        game.Win().Program.Play(1).Click(640, 400).Play(0.5f);
        // The click changed nothing: with tap_to_skip off and the announcement still to come, the
        // first dance goes on.
        Assert.IsType<KDRWinningAnimationSpider>(game.Logic.winningSequencesQueue.currWinningSequence);
        Assert.Null(game.Program.FindShown("Click to skip"));

        // With the announcement marked as shown, the same click at the same place does skip the
        // dance.
        game.Logic.winningAnimations.hasShownWinningAnimationCollectionPopup = true;
        game.Program.Click(640, 400);
        // Also true when no step is left, because null is no animation.
        Assert.False(game.Logic.winningSequencesQueue.currWinningSequence is KDRWinningAnimationBase);
    }

    /// <summary>
    /// After one second the click meets the congratulations, after five the dance. Each row expects
    /// one of the two events and rules out the other.
    /// </summary>
    [Theory]
    [InlineData(1, "SkipWinText", "SkipWinAnimation")]
    [InlineData(5, "SkipWinAnimation", "SkipWinText")]
    public void The_makers_hear_what_was_collected_and_what_was_skipped(float seconds, string told, string untold)
    {
        using var game = new TableGame(settings: OnlineGame.AnalyticsKeys);
        game.Win().Program.Play(seconds).Click(640, 400).Play(0.1f);
        // Joins what was sent into one text, so a word may appear in any of the messages.
        string sent = string.Join("\n", OnlineGame.Sent(game.Program.Files, "warehouse"));
        Assert.All([told, "RewardReceived", "KDR_WA_Spider"], word => Assert.Contains(word, sent));
        Assert.DoesNotContain(untold, sent);
    }

    [Fact]
    public void Players_may_want_less()
    {
        using var game = new TableGame();
        game.Settings.isReducedAnimationsEnabled = game.Settings.skipWinningCardAnimations = true;
        game.Win().Program.Play(0.5f);
        Assert.NotNull(game.Program.FindShown("New Record!"));
        // Emitters may exist, but none may have living particles.
        Assert.DoesNotContain(FindSparks(), sparks => sparks.IsAlive);
        // No dance follows, so the results are there as soon as the congratulations are over.
        game.PlayBanner();
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_quick_show_takes_five_seconds_and_ends_with_all_its_parts(bool isTapped)
    {
        using TableGame table = new TableGame(hasQuickShow: true).Win();
        HeadlessGame game = table.Program;
        game.Play(2);
        Assert.NotNull(game.FindShown("Your best score, time and moves so far"));
        Assert.NotNull(game.FindShown("Click to skip")); // the cards dance

        // Without a tap the show has lasted 2 + 2.8 = 4.8 seconds here and is still going; 0.4
        // more take it past the five. A tap brings the results at once.
        if (isTapped) game.Click(640, 400);
        else game.Play(2.8f);
        Assert.Equal(isTapped, KDRUIManager.instance!.IsResultsUIShowing());
        if (!isTapped) game.Play(0.4f);
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.Null(game.FindShown("header"));
        Assert.NoErrors(game.Log.Errors);
    }

    [Theory]
    [InlineData("KDR_WA_PathZ", "over")]
    [InlineData("KDR_WA_Gears", "over")]
    [InlineData("KDR_WA_PathZ", "skipped")]
    [InlineData("KDR_WA_Gears", "skipped")]
    [InlineData("KDR_WA_PathZ", "resized")]
    [InlineData("KDR_WA_Gears", "resized")]
    [InlineData("KDR_WA_PathZ", "cut off")]
    [InlineData("KDR_WA_Gears", "cut off")]
    public void The_next_deal_lies_as_if_there_had_been_no_show(string animation, string end)
    {
        string expected;
        // The fresh game is disposed of before the next one is created, as both would use the same
        // static instances, such as KDRUIManager.instance.
        using (TableGame fresh = new TableGame().Deal()) expected = fresh.DescribeCards();
        using TableGame game = new TableGame().Choose(animation).Win().PlayBanner();
        game.Program.Play(2);
        // The case "cut off" matches none of these conditions: the new deal then comes two seconds
        // into the dance.
        if (end == "over") game.Program.Play(10);
        if (end == "skipped") game.Program.Click(300, 300);
        // Ends at the size it began with, or the places of the cards couldn't be compared with the
        // expected ones.
        if (end == "resized") game.Program.Resize(700, 1000).Resize(1280, 800);
        KDRUIManager.instance!.DismissResultsUI();
        Assert.Equal(expected, game.Deal().DescribeCards());
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(2)]
    [InlineData(6)]
    public void A_win_counts_once_even_if_the_program_ends_in_the_middle_of_the_show(float seconds)
    {
        // Both games use these files, so the second one finds what the first has stored, as after
        // a restart.
        MemoryFiles files = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
            SpiderMove last = KnownGame.Moves[^1];
            // The last move is made directly, and the loop below waits until the game counts as
            // finished. The seconds of the case are measured from there.
            game.Logic.Make(last);
            while (game.Logic.IsGameInProgress()) game.Wait(0.1f);
            game.Wait(seconds);
            // Confirms that the program really ends during the show and not after it.
            Assert.True(game.Logic.IsDoingWinningSequence());
        }
        using var next = new PlayedGame(files);
        Assert.Equal(1, next.Logic.stats.numGamesEverWon);
        // The win is kept, but neither the game nor its show is taken up again.
        Assert.False(next.Logic.IsGameInProgress() || next.Logic.IsDoingWinningSequence());
    }

    [Fact]
    public void The_first_win_brings_the_spider_and_later_ones_what_was_chosen()
    {
        using var game = new TableGame();
        KDRWinningAnimations collection = game.Logic.winningAnimations;
        // The list holds nothing but Star, so the spider of the first win can't come from it.
        collection.winningAnimationsList = KDRWinningAnimationsList.Read("[One]\nStar = 10 PATH_SHAPE 5 2");
        Assert.NotNull(game.Win().Logic.winningSequencesQueue.GetSequenceOfType<KDRWinningAnimationSpider>());
        Assert.Equal((true, false), (collection.HasWinningAnimationBeenCollected("KDR_WA_Spider"), collection.HasWinningAnimationBeenCollected("Star")));
        // The second win finds the spider already collected and plays the entry of the list, whose
        // PATH_SHAPE makes it a KDRWinningAnimationPathShape.
        Assert.NotNull(game.Win().Logic.winningSequencesQueue.GetSequenceOfType<KDRWinningAnimationPathShape>());
        Assert.True(collection.HasWinningAnimationBeenCollected("Star"));
    }

    [Fact]
    public void A_new_deal_while_the_last_run_flies_does_not_cost_the_win()
    {
        using var game = new PlayedGame();
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
        SpiderMove last = KnownGame.Moves[^1];
        game.Logic.Make(last);
        while (!game.Logic.IsWaitingOnAnimationForGameWon()) game.Wait(0.1f);
        // The player can't use the toolbar at this moment, so the deal below is made by a direct
        // call.
        Assert.False(SpiderUIManager.gameInstance.IsToolbarButtonsActive());
        game.Deal(KnownGame.Seed);
        // One win and no loss: the deal must neither drop the win that was pending nor count the
        // game as given up.
        Assert.Equal((1, 0), (game.Logic.stats.numGamesEverWon, game.Logic.stats.GetNumGamesLostByNumSuits(1)));
        Assert.False(game.Logic.IsDoingWinningSequence());
    }

    private static List<Emitter> FindSparks()
    {
        var sparks = new List<Emitter>();
        KDRUIManager.instance!.uiRoot.FindAll(sparks);
        return sparks;
    }

    /// <summary>
    /// Stands in for the audio manager and keeps two lists: Heard loses an entry when its request
    /// is completed, while Played only grows.
    /// </summary>
    private sealed class Listener : SpiderAudioManager
    {
        /// <summary>What sounds at this moment.</summary>
        public List<KDRAudioHook?> Heard { get; } = [];

        public List<KDRAudioHook?> Played { get; } = [];

        protected override void DoPlayRequest(KDRAudioRequest request)
        {
            // Noted before the base class acts, so that a request completed during that call
            // already has an entry to remove.
            Heard.Add(request.requestedHook);
            Played.Add(request.requestedHook);
            base.DoPlayRequest(request);
        }

        protected override void OnRequestCompleted(KDRAudioRequest? request, bool callOnComplete)
        {
            // Removes one entry only, so a hook that was requested twice still counts as heard
            // until its second request is completed.
            Heard.Remove(request?.requestedHook);
            base.OnRequestCompleted(request, callOnComplete);
        }
    }
}
