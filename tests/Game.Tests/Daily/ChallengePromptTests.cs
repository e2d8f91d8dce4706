/*
 * Checks when the game asks, invites, warns or announces something about daily challenges, and
 * that it stays silent otherwise. Each test starts a ChallengeGame, brings it to a certain day by
 * moving Program.Clock.Now or by passing a date, and lets time pass with Wait before it reads
 * texts or clicks buttons. Tests that need a past let a first game save its crowns into a
 * MemoryFiles object, which a second game on a later day then opens. The GameVariant classes at
 * the end replace the challenges manager, to switch on rules that the normal game leaves off.
 */
using Engine.Files;
using Game.Daily;
using Game.Tests.Spider;
using Game.UI;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class ChallengePromptTests
{
    /// <summary>
    /// Each access builds a new dictionary, so a test can't change the settings of another. Dates
    /// are month/day/year: with three prior days the campaign is announced from 7 March, runs from
    /// 10 March and has its last day on 20 March.
    /// </summary>
    private static Dictionary<string, string> SpringCampaign => new()
    {
        ["DCC_EventID"] = "spring", ["DCC_StartDate"] = "03/10/2027", ["DCC_EndDate"] = "03/20/2027", ["DCC_PriorDays"] = "3",
        ["DCC_NumberOfMonthsAvailable"] = "5", ["DCC_TitlePrior"] = "Soon", ["DCC_TitleDuring"] = "Now", ["DCC_TitleEnding"] = "Last",
    };

    [Fact]
    public void The_third_try_is_offered_the_solution_and_can_watch_it()
    {
        using var game = new ChallengeGame();
        game.Deal(Today).Play(moves: 1).Logic.DealReplay();
        // This is the second try, and three seconds are enough for a question to come up if there
        // were one.
        Assert.False(game.Wait(3).IsShown("Hard one?"));
        game.Play(moves: 1).Click("Play").Program.Click("Replay This Deal").Play(0.3f).Click("Show Me"); // which wasn't there before
        // The click 0.3 seconds after the deal isn't the one that counts: the button is clicked
        // again a second later, and only after that must the solution be running.
        Assert.True(game.Wait(1).Click("Show Me").Wait(5).Logic.IsGameBeingReplayed());
        // Three deals but two attempts: the player made a move in the first two, while the third
        // was only watched.
        Assert.Equal(2, game.Archives.GetNumTimesDealAttempted(Today, fromCurrentDeal: true));
        Assert.NoErrors(game.Program.Log.Errors);
    }

    [Fact]
    public void Who_has_declined_the_solution_is_asked_again_only_after_three_vain_hints()
    {
        using var game = new ChallengeGame();
        game.Manager.gameSettings.numSuitsOptionDesired = 4;
        // Each array tells for three hints in a row whether the question comes. On the first day
        // it comes at once and is declined, then the next two hints are quiet. If those two were
        // carried over, the first hint of the second day would be the third vain one; the expected
        // array shows that the count starts again with the new deal.
        foreach ((DateTime day, bool[] asked) in new (DateTime, bool[])[] { (Today, [true, false, false]), (Today.AddDays(1), [false, false, true]) })
        {
            game.Deal(day);
            // Hints are vain only when nothing is left to do, so first the whole stock is dealt
            // and then useful moves are made until the list is empty. The list is fetched anew
            // after each move because a move changes what is useful.
            for (; !game.Logic.stock.IsEmpty(); game.Wait(2)) game.Logic.PerformMiniDeal();
            for (; game.Logic.hintManagerBase.GetUsefulMovesList() is [var move, ..]; game.Wait(1)) game.Logic.HandleMoveMade(move);
            // Only the length of the expected array is used here; ToArray makes the hints happen
            // one after the other, in order.
            Assert.Equal(asked, asked.Select(_ => IsAskedAfterHint()).ToArray());
        }

        // Asks for one hint on a clean table and declines the question if it comes. The second
        // half of the condition runs only when the question is shown, so it is also what clicks
        // the button, and it demands that the question goes away.
        bool IsAskedAfterHint()
        {
            game.UI.DismissAllViewsImmediately();
            // Without this the next request could continue with hints that were already found,
            // instead of searching again in vain.
            game.Logic.hintManagerBase.ClearHints();
            Assert.True(game.Logic.hintManagerBase.PerformHints());
            return game.Wait(1).IsShown("Hard one?") && !game.Click("Keep Playing").IsShown("Hard one?");
        }
    }

    [Fact]
    public void A_player_with_three_wins_is_invited_once_a_week_until_he_has_met_a_challenge()
    {
        using var game = new ChallengeGame();
        Assert.False(game.Manager.AttemptToShowDailyChallengeIntroPrompt());
        // The number of wins is changed by way of saved data: the statistics are written out, one
        // entry is replaced, and all is read back, so the other entries keep their values.
        var statistics = new KDRDictionaryStorage();
        game.Logic.stats.SaveMyData(statistics);
        statistics.SetInt("NumGamesEverWon", 3);
        game.Logic.stats.LoadMyData(statistics);

        Assert.True(IsInvitedAfter(days: 0));
        game.Wait(1).Click("Not Now");
        // The tuple is evaluated from left to right and the clock keeps its advance: six days
        // after the first invitation is too early, one more makes the week full.
        Assert.Equal((false, true), (IsInvitedAfter(days: 6), IsInvitedAfter(days: 1)));
        // The clock has moved by 0 + 6 + 1 days, so the challenge that is dealt is that of the
        // seventh day after Today.
        Assert.Equal(Today.AddDays(7), game.Wait(1).Click("Play Now").Logic.currDeal!.date);
        // More than a week has gone by again, so only the challenge he has been dealt can be the
        // reason for silence.
        Assert.False(IsInvitedAfter(days: 8));

        bool IsInvitedAfter(int days)
        {
            game.Program.Clock.Now += TimeSpan.FromDays(days);
            return game.Wait(2).Manager.AttemptToShowDailyChallengeIntroPrompt();
        }
    }

    [Fact]
    public void A_game_whose_coming_days_cost_a_video_asks_before_the_next_one()
    {
        // With advertising off no video can be offered, which leads the test into the branch where
        // the player wants to pay with one but can't.
        using var game = new ChallengeGame(settings: new() { ["AdvertisingEnabled"] = "false" }, variant: new PaidDaysGame());
        game.Deal(Today).Win().Click("Cancel").Click("Next Deal").Click("Watch Video");
        Assert.True(game.IsShown("No video right now"));
        // Closing the message must leave the won challenge on the table; the coming day isn't
        // given away without its video.
        Assert.Equal(Today, game.Click("Close").Logic.currDeal!.date);
        // The way out is an ordinary winnable deal, not a challenge.
        Assert.Equal(KDRDealBase.Type.Winning, game.Click("New Deal").Logic.currDeal!.type);
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void Reminders_come_on_five_days_and_once_a_day_in_the_game()
    {
        using var game = new ChallengeGame();
        game.OpenCalendar().Calendar.notificationsToggle.IsOn = true;
        // Distances are counted from 20:00 today. Days drops the fraction, so a reminder at 19:00
        // on the second day would count as 1 and fail. Each reminder has a request code of its
        // own, going down from 0.
        Assert.Equal([(1, 0), (2, -1), (3, -2), (7, -3), (30, -4)],
            game.Challenges.GetLocalNotificationsToSchedule().Select(reminder => ((reminder.fireDate - Today.AddHours(20)).Days, reminder.requestCode)));
        Assert.False(game.Click("Done").Challenges.inGameReminder.AttemptToShow());

        // Today and tomorrow both get a crown before the clock moves to tomorrow, so the reminder
        // comes on a day whose own challenge is already solved.
        game.Crown(Today, 2).Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.True(game.Challenges.inGameReminder.AttemptToShow());
        // Having been shown, the reminder has used up its turn for this day.
        Assert.False(game.Challenges.inGameReminder.ShouldShow());
        ((KDRMessageBoxController)game.Wait(1).UI.GetTopmostUI()!).currentlyDisplayedElement.button2.Clicked!();
        // The clock stands at Today plus one, and the button deals the challenge a week after
        // that.
        Assert.Equal(Today.AddDays(8), game.Wait(1).Logic.currDeal!.date);
    }

    /// <summary>
    /// The first row is warned; each other row changes one value. On 23 December it is a day too
    /// early, four crowns are too few for gold to be in reach, and 30 crowns fill all of November,
    /// so nothing is missing.
    /// </summary>
    [Theory]
    [InlineData(24, 28, true)]
    [InlineData(23, 28, false)]
    [InlineData(24, 4, false)]
    [InlineData(24, 30, false)]
    public void The_last_week_warns_of_a_month_without_gold(int day, int crownsInNovember, bool isWarned)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // The first game must be saved and disposed before the second one opens the same files.
        // The save comes right after the start, hence the flag that ignores the minimum time
        // between saves.
        using (var before = new ChallengeGame(files: files)) before.Crown(new(2026, 11, 1), crownsInNovember).Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        using var game = new ChallengeGame(new(2026, 12, day), files);
        Assert.Equal(isWarned, game.Manager.AttemptDisplayDailyChallengeMonthExpirationPopup());
        if (!isWarned) return;
        ((KDRMessageBoxController)game.Wait(1).UI.GetTopmostUI()!).currentlyDisplayedElement.button2.Clicked!();
        // Crowns lie on 1 to 28 November, which leaves the 29th and 30th open; the later one is
        // dealt.
        Assert.Equal(new(2026, 11, 30), game.Wait(1).Logic.currDeal!.date);
        Assert.False(game.Manager.AttemptDisplayDailyChallengeMonthExpirationPopup());
    }

    [Fact]
    public void The_last_chance_of_a_month_ends_with_midnight()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // October has 31 days, so 28 crowns leave three open, and on 30 November there are only
        // hours left to earn them.
        using (var before = new ChallengeGame(files: files)) before.Crown(new(2026, 10, 1), 28).Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        using var game = new ChallengeGame(new(2026, 11, 30), files);
        Assert.True(game.Manager.AttemptDisplayDailyChallengeMonthExpirationPopup());
        // Midnight passes while the question is on the screen, so the answer arrives when October
        // can no longer be played.
        game.Wait(1).Program.Clock.Now += TimeSpan.FromDays(1);
        ((KDRMessageBoxController)game.Wait(1).UI.GetTopmostUI()!).currentlyDisplayedElement.button2.Clicked!();
        // If nothing is dealt, currDeal is null and the comparison still holds; what must not
        // happen is a challenge of the closed month.
        Assert.NotEqual(KDRDealBase.Type.Daily, game.Wait(1).Logic.currDeal?.type);
    }

    [Theory]
    [InlineData("results", "Last chance")]
    [InlineData("play menu", "Last chance")]
    [InlineData("calendar", "Last chance")]
    [InlineData("first calendar", "Every day brings a new deal that can be won.")]
    public void A_question_comes_before_the_screen_below_it_is_seen(string screen, string text)
    {
        using ChallengeGame game = AfterWinWithLastChance();
        // Only a player who has never seen the calendar gets its introduction; it takes precedence
        // over the warning, which would be due here as well.
        game.Challenges.hasViewedDailyChallengeMenu = screen != "first calendar";
        if (screen == "results") game.Logic.ShowCongrats(game.Logic.gameWonResultBase);
        else if (screen == "play menu") game.Logic.OnResultsScreenSkipped(showPlayMenu: true);
        else game.UI.ShowDailyChallengesUI();
        KDRIPresentableUIView below = game.UI.GetTopmostUI()!;

        // A tenth of a second after the screen was opened, something else must already lie on top
        // of it. The text is checked later, when the question has had time to appear.
        Assert.NotSame(below, game.Wait(0.1f).UI.GetTopmostUI());
        Assert.True(game.Wait(1).IsShown(text));
    }

    [Fact]
    public void Nothing_is_asked_over_cards_that_are_dealt_as_the_play_menu_comes()
    {
        using ChallengeGame game = AfterWinWithLastChance();
        game.Logic.OnResultsScreenSkipped(showPlayMenu: true);
        // The button is pressed in the same moment as the menu comes, before any time passes in
        // which the question could be put. It must then be dropped, not shown over the new game.
        game.UI.playMenu.currentlyDisplayedElement.randomDealButton.Clicked!();
        Assert.False(game.Wait(1).IsShown("Last chance"));
        Assert.True(game.Logic.IsGameInProgress());
    }

    [Fact]
    public void Who_closes_the_calendar_at_once_is_addressed_on_his_next_visit()
    {
        using ChallengeGame game = AfterWinWithLastChance();
        game.UI.ShowDailyChallengesUI();
        game.UI.DismissDailyChallengesUI();
        // The calendar is closed before its question appears, and the question must not come up
        // alone over the table.
        Assert.False(game.Wait(1).UI.IsViewDisplayed());
        game.UI.ShowDailyChallengesUI();
        // The visit that was cut short doesn't count as the first one, so the introduction is
        // still due.
        Assert.True(game.Wait(1).IsShown("Every day brings a new deal that can be won."));
    }

    /// <summary>November lacks two crowns, and closes in a week.</summary>
    private static ChallengeGame AfterWinWithLastChance()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var before = new ChallengeGame(files: files)) before.Crown(new(2026, 11, 1), 28).Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        var game = new ChallengeGame(new(2026, 12, 24), files);
        // The win is declared directly instead of being played, and its sequences are cancelled
        // without the play menu, so each test opens the screen it is about. The caller owns the
        // returned game and disposes it.
        game.Logic.DealNewRandomGame();
        game.Wait(3).Logic.OnGameWon();
        game.Logic.ForceCancelWinningSequences(showPlayMenu: false);
        return game;
    }

    /// <summary>
    /// The announcement on 7 March doesn't open the months yet: they come with the start on the
    /// 10th, last through the 20th, and are gone on the 21st.
    /// </summary>
    [Theory]
    [InlineData(6, 2, null)]
    [InlineData(7, 2, "Soon")]
    [InlineData(10, 5, "Now")]
    [InlineData(20, 5, "Last")]
    [InlineData(21, 2, null)]
    public void A_campaign_opens_more_months_and_says_so_once(int dayOfMarch, int months, string? title)
    {
        var day = new DateTime(2027, 3, dayOfMarch);
        using var game = new ChallengeGame(day, settings: SpringCampaign);
        KDRDailyChallengeCampaign campaign = game.Challenges.dailyChallengeCampaign;
        // The current month is counted too: 5 months back from March give 1 March minus 4, that is
        // 1 November 2026, and 2 months give 1 February. The method is static but follows the
        // campaign of the running game, so the game has to exist first.
        Assert.Equal(new DateTime(2027, 3, 1).AddMonths(1 - months), KDRDailyChallengesArchives.GetOldestPlayableDate(day));
        Assert.Equal(title is not null, campaign.ShouldShowCampaignMessage());
        if (title is null) return;
        campaign.ShowCampaignMessage();
        Assert.True(game.Wait(1).IsShown(title) && !campaign.ShouldShowCampaignMessage());
    }

    [Fact]
    public void A_coming_campaign_is_announced_to_whoever_lacks_gold_in_a_month_that_it_will_open()
    {
        using var game = new ChallengeGame(new(2027, 3, 8), settings: SpringCampaign);
        // 119 days from 2 November are 29 + 31 + 31 + 28 and end with 28 February. Only 1 November
        // is open, and this one gap in the months to be opened is enough for the announcement.
        Assert.True(game.Crown(new(2026, 11, 2), 119).Challenges.dailyChallengeCampaign.ShouldShowCampaignMessage());
        // With the gap closed the earlier months are all gold, and the campaign has nothing to
        // offer this player. That March itself isn't finished makes no difference.
        Assert.False(game.Crown(new(2026, 11, 1), 1).Challenges.dailyChallengeCampaign.ShouldShowCampaignMessage());
    }

    [Theory]
    [InlineData(KDRDailyChallengeStatus.CompletedOnTime, true)]
    [InlineData(KDRDailyChallengeStatus.CompletedOnTimePerfect, false)]
    public void A_game_with_perfect_crowns_explains_them_once_after_a_lesser_one_and_offers_no_reminders_that_day(KDRDailyChallengeStatus crown, bool isExplained)
    {
        using var game = new ChallengeGame(variant: new PerfectCrownsGame());
        game.Challenges.SetDataForDay(Today, crown, 900, 300, 100);
        Assert.Equal(isExplained, game.Challenges.AttemptToShowNonPerfectCrownPrompt(Today));
        // The two prompts exclude each other for the day: where the crowns were explained, the
        // offer of reminders has to wait.
        Assert.Equal((isExplained, !isExplained), (game.Wait(1).IsShown("Purple crowns"), game.Challenges.notificationPrompt.ShouldShow()));
        Assert.False(game.Challenges.AttemptToShowNonPerfectCrownPrompt(Today));
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        // In both rows the offer is possible on the next day, so the explanation only delays it.
        Assert.True(game.Challenges.notificationPrompt.ShouldShow());
    }

    /// <summary>
    /// The last digit decides, except that 11 to 13 take "th" also behind a hundred: 112 gives
    /// "112th", but 122 gives "122nd".
    /// </summary>
    [Fact]
    public void Numbers_get_their_English_endings() => Assert.Equal("1st 2nd 3rd 4th 11th 12th 13th 21st 112th 122nd",
        string.Join(' ', new[] { 1, 2, 3, 4, 11, 12, 13, 21, 112, 122 }.Select(number => number + KDRDailyChallengeCampaign.GetOrdinalNumberSuffix(number))));

    private sealed class PerfectCrownsGame : GameVariant
    {
        public override SpiderDailyChallengesManager CreateDailyChallengesManager() => new PerfectCrowns();
    }

    private sealed class PerfectCrowns : SpiderDailyChallengesManager
    {
        public override bool doesGameSupportPerfectGames => true;
    }

    private sealed class PaidDaysGame : GameVariant
    {
        public override SpiderDailyChallengesManager CreateDailyChallengesManager() => new PaidDays();
    }

    private sealed class PaidDays : SpiderDailyChallengesManager
    {
        /// <summary>
        /// Compares with the fixed Today of the tests, not with the game's clock, so moving the
        /// clock wouldn't make a coming day free.
        /// </summary>
        public override bool ShouldShowRVForDate(DateTime date) => date > Today;

        public override bool ShouldShowFutureDCEndGamePopup(KDRDealBase deal) => true;
    }
}
