/*
 * Plays the calendar, the trophy room and the leaderboards as a player does, by clicking on texts,
 * and checks what is then selected, shown or dealt. ChallengeGame supplies the game and sets its
 * clock to noon, so a day added to the clock crosses midnight. Views that are open notice the new
 * day once frames run, which is why a Wait usually follows the change. Tests about slow answers
 * use a StandInServer and silence it at the moment that matters.
 */
using Engine.Files;
using Game.Competition;
using Game.Daily;
using Game.Tests.Spider;
using Game.UI;
using Server;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class CalendarTests
{
    [Fact]
    public void Days_are_open_for_a_week_ahead_and_months_for_one_back()
    {
        using var game = new ChallengeGame();
        // With 29 and 30 November solved, the 28th is the latest open day of that month. The 26th
        // lies eight days ahead, so the click on it leaves today selected.
        game.Crown(new(2026, 11, 29), 2).OpenCalendar().Click("26");
        Assert.Equal(Today, game.Calendar.selectedDay);
        Assert.True(game.Click("18").Calendar.calendar.GetDayIconForDate(Today).IsOn); // it is selected already
        Assert.True(game.Click("25").IsShown("Coming up"));

        game.Calendar.previousMonthButton.Clicked!();
        Assert.Equal(new(2026, 11, 28), game.Calendar.selectedDay);
        // The first step back led to November. The second would leave the range and brings the
        // message instead.
        game.Calendar.previousMonthButton.Clicked();
        Assert.True(game.Wait(1).IsShown("The challenges before this have ended."));
        game.Click("OK").Click("Play");
        Assert.Equal((new DateTime(2026, 11, 28), DealEntryPoint.CalendarPlayDC), (game.Logic.currDeal!.date, game.Logic.currDeal.dealEntryPoint));
        Assert.False(game.UI.IsViewDisplayed());
    }

    [Fact]
    public void A_slow_drag_turns_one_month()
    {
        using var game = new ChallengeGame();
        Vector2 middle = game.OpenCalendar().Calendar.calendar.ScreenBox.Centre;
        // Screen boxes count upwards from the bottom and the pointer downwards from the top, so
        // the height is turned round.
        float down = game.Program.Stage.WindowSize.Y - middle.Y;
        game.Program.Move(middle.X, down).Press(middle.X, down);
        // 120 small moves, 240 in all. The month must turn once for the whole drag, not again on
        // the way.
        for (int way = 2; way <= 240; way += 2) game.Program.Move(middle.X + way, down);
        game.Program.Release();
        Assert.True(game.Wait(1).IsShown("November 2026"));
        // The drag must not count as a click that opens something over the calendar.
        Assert.Same(game.UI.dailyChallengesMenu, game.UI.GetTopmostUI());
    }

    [Fact]
    public void A_day_that_has_closed_over_night_is_not_dealt()
    {
        using var game = new ChallengeGame(new(2026, 12, 31));
        // November can still be played on 31 December, but no longer on 1 January, when December
        // is the month before.
        game.OpenCalendar().Calendar.SelectDay(new(2026, 11, 5));
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        // No Wait comes before the click, so Play itself must cope with the changed day: it deals
        // nothing and the selection moves to today.
        Assert.Null(game.Click("Play").Logic.currDeal);
        Assert.Equal(new(2027, 1, 1), game.Calendar.selectedDay);
    }

    [Fact]
    public void The_calendar_of_another_day_has_another_today()
    {
        using var game = new ChallengeGame();
        game.OpenCalendar().Click("Done").Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.True(game.OpenCalendar().Calendar.calendar.GetDayIconForDate(Today.AddDays(1)).IsCurrentDay);
        // The 26th was too far ahead a day earlier and is now exactly a week away.
        Assert.Equal(Today.AddDays(8), game.Click("26").Calendar.selectedDay);
    }

    /// <summary>
    /// The calendar is opened on 31 December. A selected day that was today, or has become today
    /// and passed, gives way to the new day; one still ahead or deliberately chosen from the past
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("2026-12-31", 1, "2027-01-01")]
    [InlineData("2027-01-02", 2, "2027-01-02")] // has come meanwhile
    [InlineData("2027-01-02", 3, "2027-01-03")]
    [InlineData("2026-12-05", 1, "2026-12-05")] // was chosen for its own sake
    public void A_calendar_left_open_over_night_shows_and_deals_the_new_day(string selected, int nights, string expected)
    {
        using var game = new ChallengeGame(new(2026, 12, 31));
        game.OpenCalendar().Calendar.SelectDay(DateTime.Parse(selected));
        game.Program.Clock.Now += TimeSpan.FromDays(nights);
        DateTime day = DateTime.Parse(expected), today = KDRDateTime.Today;
        // A single frame is enough for the open calendar to follow the clock.
        Assert.Equal((day, day == today), (game.Wait(0.1f).Calendar.selectedDay, game.IsShown("Today")));
        Assert.Equal(day == today, game.Calendar.calendar.GetDayIconForDate(day).IsCurrentDay);
        Assert.Equal(day, game.Click("Play").Logic.currDeal!.date);
    }

    /// <summary>
    /// The challenge of 15 December is in play throughout. Selecting it keeps it selected, while a
    /// selected today follows the clock, even backwards.
    /// </summary>
    [Theory]
    [InlineData(28, 1, 29)] // not the day in play, which Play would only begin again
    [InlineData(28, -1, 27)] // a flight westwards
    [InlineData(15, 1, 15)]
    public void Whoever_has_today_selected_is_led_to_the_new_day_also_while_an_older_one_is_in_play(int selected, int days, int expected)
    {
        using var game = new ChallengeGame(new(2026, 12, 28));
        game.Deal(new(2026, 12, 15)).OpenCalendar().Calendar.SelectDay(new(2026, 12, selected));
        game.Program.Clock.Now += TimeSpan.FromDays(days);
        Assert.Equal(new(2026, 12, expected), game.Wait(0.1f).Calendar.selectedDay);
    }

    /// <summary>
    /// After 31 days it is 18 January. December is then the month before and can be shown, so its
    /// challenge is selected; November is out of reach, so today is.
    /// </summary>
    [Theory]
    [InlineData(12, "2026-12-15")]
    [InlineData(11, "2027-01-18")]
    public void The_calendar_opens_on_the_challenge_in_play_for_as_long_as_its_month_can_be_seen(int month, string selected)
    {
        using var game = new ChallengeGame();
        game.Deal(new(2026, month, 15)).Program.Clock.Now += TimeSpan.FromDays(31);
        Assert.Equal(DateTime.Parse(selected), game.Wait(2).OpenCalendar().Calendar.selectedDay);
    }

    [Fact]
    public void A_trophy_room_left_open_at_a_months_end_shows_the_new_month()
    {
        using var game = new ChallengeGame(new(2026, 12, 31));
        game.UI.ShowTrophyRoom(game.Archives);
        Assert.True(game.Wait(1).IsShown("December 2026"));
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.True(game.Wait(0.1f).IsShown("January 2027"));
    }

    [Fact]
    public void The_first_trophy_calls_into_the_trophy_room()
    {
        using var game = new ChallengeGame(new(2027, 1, 15));
        game.Crown(new(2027, 1, 1), 12).OpenCalendar();
        Assert.True(game.IsShown("New"));
        game.Click("View Trophies");
        // Twelve crowns and eight more make the twenty that silver takes. February is still to
        // come and has no tile yet.
        Assert.True(game.IsShown("8 more for Silver") && !game.IsShown("February"));
        KDRTrophyRoomPopupElement room = game.UI.GetShowingUI<KDRTrophyRoomPopupController>()!.currentlyDisplayedElement;
        room.previousYearButton.Clicked!();
        // Of the year before, only December has a tile, and there is no way further back.
        Assert.Equal([12], room.trophyMonthButtons.Where(tile => tile.Active).Select(tile => tile.month));
        Assert.True(game.Wait(1).IsShown("December 2026") && !room.previousYearButton.Interactable);
        // Having seen the trophy room takes the mark off the calendar.
        Assert.False(game.Click("Done").IsShown("New"));
    }

    /// <summary>
    /// Ten crowns earn a trophy, but today is already in the following month. The first visit opens
    /// at the month of the new trophy, the second at the current one. The rows cover a change of
    /// month with and without a change of year.
    /// </summary>
    [Theory]
    [InlineData("2026-12-01", "2027-01-03", "December 2026", "January 2027")]
    [InlineData("2027-01-01", "2027-02-03", "January 2027", "February 2027")]
    public void A_new_trophy_is_shown_after_the_end_of_its_month_too(string month, string today, string atFirst, string later)
    {
        using var game = new ChallengeGame(DateTime.Parse(today));
        game.Crown(DateTime.Parse(month), 10).OpenCalendar();
        // The order inside the condition matters: the room is opened and checked first, then
        // closed to look for the mark.
        foreach (string shown in (string[])[atFirst, later]) Assert.True(game.Click("View Trophies").IsShown(shown) && !game.Click("Done").IsShown("New"));
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(640, 480)]
    [InlineData(600, 1000)]
    [InlineData(400, 1400)]
    public void Shelves_fill_the_trophy_room_in_the_first_month_too(int width, int height)
    {
        using var game = new ChallengeGame(new(2027, 1, 15));
        game.UI.ShowTrophyRoom(game.Archives);
        game.Wait(1).Program.Resize(width, height);
        List<ShelfPiece> shelves = [];
        game.Program.Stage.Root.FindAll(shelves, withInactive: false);
        // A point two units from the right and bottom edges must lie on a shelf, so the shelves
        // reach into the corner at each of these window sizes.
        Assert.Contains(shelves, shelf => shelf.ScreenBox.Contains(new Vector2(width - 2, 2)));
        // Nothing is hidden vertically, so there is nothing to scroll.
        Assert.Equal(0, game.UI.GetShowingUI<KDRTrophyRoomPopupController>()!.currentlyDisplayedElement.scrollRect.Hidden.Y);
    }

    [Fact]
    public void A_trophy_of_the_current_month_changes_with_the_month()
    {
        using var game = new ChallengeGame();
        var trophy = game.UI.uiRoot.Add(new KDRTrophyMonthView { loadModeType = KDRTrophyMonthView.PlayModeLoadMode.LoadConfigWithCurrentMonthOnEnable });
        string december = trophy.Picture!.Layers[^1].Art;
        // The month is read when the view is enabled, so it has to be switched off and on again
        // for the new date to count.
        trophy.Active = false;
        game.Program.Clock.Now += TimeSpan.FromDays(20);
        trophy.Active = true;
        Assert.Equal(("motifs/fir", "motifs/snowman"), (december, trophy.Picture!.Layers[^1].Art));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Waiting_for_a_server_shows_a_spinner_at_once_for_a_deal_and_later_for_a_leaderboard(bool isDeal)
    {
        using var server = new StandInServer();
        using var game = new ChallengeGame(settings: new(server.Settings) { ["TimeBaseUrl"] = "" });
        // The server answers until the calendar is open and falls silent only then. The 3rd still
        // has to be fetched, although the cache is full.
        game.WaitUntil(game.Challenges.IsCacheFull).OpenCalendar().Click("3");
        server.Fault = Fault.Silent;
        if (isDeal) game.Logic.DealDailyChallenge(game.Calendar.selectedDay);
        else game.Program.Click("leaderboard");
        // After 0.2 seconds only the deal shows its spinner; after 0.8 in all the leaderboard does
        // too.
        Assert.Equal(isDeal, game.Wait(0.2f).UI.IsShowingUI<KDRLoadingIndicator>());
        Assert.True(game.Wait(0.6f).UI.IsShowingUI<KDRLoadingIndicator>());
    }

    [Fact]
    public void A_silent_clock_server_holds_the_calendar_ten_seconds_at_most()
    {
        using var server = new StandInServer { Fault = Fault.Silent };
        using var game = new ChallengeGame(settings: new(server.Settings) { ["DealsBaseUrl"] = "" });
        game.UI.ShowDailyChallengesUI();
        // Nothing shows after 9 seconds, but the calendar is there after 11: it opens even though
        // the clock server has not answered.
        Assert.False(game.Wait(9).UI.IsDailyChallengesUIShowing());
        Assert.True(game.Wait(2).UI.IsDailyChallengesUIShowing());
        game.UI.DismissDailyChallengesUI();
        Assert.False(game.Wait(60).UI.IsDailyChallengesUIShowing()); // the late end of the request opens nothing
    }

    [Fact]
    public void Midnight_under_a_question_deals_no_other_day()
    {
        using var game = new ChallengeGame();
        game.Logic.DealNewRandomGame();
        // Makes a move, so that there is a game to lose and Play asks before it deals.
        game.Wait(3).Logic.PerformMiniDeal();
        game.Wait(2).OpenCalendar().Calendar.details.playButton.Clicked!();
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        game.Wait(2).Click("New Deal").Wait(2);
        // The question was asked about the day before midnight, and the answer must deal that day.
        Assert.Equal(Today, game.Logic.currDeal!.date);
    }

    [Fact]
    public void A_challenge_for_which_the_player_no_longer_waits_ends_no_game()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        // Fills the cache and saves it for the second game. The block ends first, so that only one
        // game at a time uses the files.
        using (var before = new ChallengeGame(files: files))
            before.WaitUntil(before.Challenges.IsCacheFull).Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        using var server = new StandInServer { Fault = Fault.Silent };
        using var game = new ChallengeGame(files: files, settings: new(server.Settings) { ["DealsBaseUrl"] = "" });
        game.UI.DealCurrentDailyChallenge(daysOffset: 0);
        game.UI.loadingIndicator.CancelLoading();
        // Waits beyond the ten seconds after which a silent server is given up. The cancelled deal
        // must not start then.
        Assert.Null(game.Wait(11).Logic.currDeal);
    }

    [Fact]
    public void A_leaderboard_that_had_to_be_fetched_takes_clicks_at_once()
    {
        using var game = new ChallengeGame();
        game.WaitUntil(game.Challenges.IsCacheFull).OpenCalendar().Click("3").Program.Click("leaderboard");
        // Clicks as soon as the leaderboard is there, without a Wait, since a delay would hide a
        // view that does not take clicks yet.
        game.WaitUntil(game.UI.IsShowingUI<KDRLeaderboardController>).Click("Close");
        Assert.False(game.UI.IsShowingUI<KDRLeaderboardController>());
    }

    [Fact]
    public void A_step_to_another_days_leaderboard_shows_a_spinner_only_after_a_second()
    {
        using var server = new StandInServer();
        using var game = new ChallengeGame(settings: new(server.Settings) { ["TimeBaseUrl"] = "" });
        game.WaitUntil(game.Challenges.IsCacheFull).OpenCalendar().Program.Click("leaderboard");
        game.WaitUntil(game.UI.IsShowingUI<KDRLeaderboardController>).Wait(1);
        // The first leaderboard has arrived, so only the step to the other day meets the silence.
        // The spinner is missing after 0.8 seconds and there after 1.2.
        server.Fault = Fault.Silent;
        game.UI.GetShowingUI<KDRLeaderboardController>()!.RefreshWithDailyChallengeForDate(new(2026, 12, 3));
        Assert.False(game.Wait(0.8f).UI.IsShowingUI<KDRLoadingIndicator>());
        Assert.True(game.Wait(0.4f).UI.IsShowingUI<KDRLoadingIndicator>());
    }

    [Fact]
    public void A_crown_that_comes_while_the_calendar_is_open_shows_when_it_is_refreshed()
    {
        using var game = new ChallengeGame();
        // The cell is fetched before the refresh and checked after it, so the refresh has to
        // update the cell in place.
        KDRDailyChallengeDayIcon cell = game.OpenCalendar().Crown(new(2026, 12, 3), 1).Calendar.calendar.GetDayIconForDate(new(2026, 12, 3));
        game.UI.dailyChallengesMenu!.RefreshCalendar();
        Assert.Equal((3, true, true), (cell.DayOfMonth, cell.HasCrown, game.Wait(0.1f).IsShown("1/31")));
    }

    [Fact]
    public void Reminders_that_the_system_forbids_are_asked_about_and_their_switch_goes_off_again()
    {
        using var game = new ChallengeGame();
        // Puts a fresh notification manager in place of the one in use; with it the switch does
        // not stay on by itself.
        KDRNotificationManager.instance!.DestroyNow();
        game.Manager.Add(new KDRNotificationManager());
        var reminders = game.OpenCalendar().Calendar.notificationsToggle;
        reminders.IsOn = true;
        // Switching on springs back until the question is answered with Yes.
        Assert.Equal((false, false), (reminders.IsOn, game.Challenges.notificationsEnabled));
        game.Wait(1).Click("Yes");
        Assert.Equal((true, true), (reminders.IsOn, game.Challenges.notificationsEnabled));
        // Coming back to the program looks at the permission again and takes both off.
        game.Challenges.OnAppResume();
        Assert.Equal((false, false), (reminders.IsOn, game.Challenges.notificationsEnabled));
    }

    [Fact]
    public void The_play_menu_calls_to_a_challenge_after_a_week_without_one_three_times()
    {
        using var game = new ChallengeGame();
        // Each step builds on the ones before. Six days are too few, the seventh calls; then 6 and
        // 7 more days make 13 and call again, the next 7 call a third time, and after that no call
        // comes. ToArray runs the steps in order.
        Assert.Equal([false, true, false, true, true, false], new[] { 6, 1, 6, 7, 7, 7 }.Select(days =>
        {
            game.Program.Clock.Now += TimeSpan.FromDays(days);
            game.Logic.DealNewRandomGame();
            game.Wait(3).UI.DismissAllViewsImmediately();
            game.UI.ShowPlayMenu();
            bool isCalled = game.Wait(1).Challenges.ShouldBadgeFeature();
            game.UI.DismissAllViewsImmediately();
            // Dealing today's challenge starts the count of days anew.
            if (isCalled) game.Deal(KDRDateTime.Today);
            return isCalled;
        }).ToArray());
    }
}
