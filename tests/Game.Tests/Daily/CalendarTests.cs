using Game.Daily;
using static Game.Tests.Daily.ChallengeGame;

namespace Game.Tests.Daily;

public class CalendarTests
{
    [Fact]
    public void Days_are_open_for_a_week_ahead_and_months_for_one_back()
    {
        using var game = new ChallengeGame();
        game.Crown(new(2026, 11, 29), 2).OpenCalendar().Click("26");
        Assert.Equal(Today, game.Calendar.selectedDay);
        Assert.True(game.Click("25").IsShown("Coming up"));

        game.Calendar.previousMonthButton.Clicked!();
        Assert.Equal(new(2026, 11, 28), game.Calendar.selectedDay);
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
        float down = game.Program.Stage.WindowSize.Y - middle.Y;
        game.Program.Move(middle.X, down).Press(middle.X, down);
        for (int way = 2; way <= 240; way += 2) game.Program.Move(middle.X + way, down);
        game.Program.Release();
        Assert.True(game.Wait(1).IsShown("November 2026"));
        Assert.Same(game.UI.dailyChallengesMenu, game.UI.GetTopmostUI());
    }

    [Fact]
    public void A_day_that_has_closed_over_night_is_not_dealt()
    {
        using var game = new ChallengeGame(new(2026, 12, 31));
        game.OpenCalendar().Calendar.SelectDay(new(2026, 11, 5));
        game.Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.Null(game.Click("Play").Logic.currDeal);
        Assert.Equal(new(2027, 1, 1), game.Calendar.selectedDay);
    }

    [Fact]
    public void The_calendar_of_another_day_has_another_today()
    {
        using var game = new ChallengeGame();
        game.OpenCalendar().Click("Done").Program.Clock.Now += TimeSpan.FromDays(1);
        Assert.True(game.OpenCalendar().Calendar.calendar.GetDayIconForDate(Today.AddDays(1)).IsCurrentDay);
        Assert.Equal(Today.AddDays(8), game.Click("26").Calendar.selectedDay);
    }

    [Fact]
    public void The_first_trophy_calls_into_the_trophy_room()
    {
        using var game = new ChallengeGame(new(2027, 1, 15));
        game.Crown(new(2027, 1, 1), 12).OpenCalendar();
        Assert.True(game.IsShown("New"));
        game.Click("View Trophies");
        Assert.True(game.IsShown("8 to Silver") && !game.IsShown("February"));
        KDRTrophyRoomPopupElement room = game.UI.GetShowingUI<KDRTrophyRoomPopupController>()!.currentlyDisplayedElement;
        room.previousYearButton.Clicked!();
        Assert.Equal([12], room.trophyMonthButtons.Where(tile => tile.Active).Select(tile => tile.month));
        Assert.True(game.Wait(1).IsShown("December 2026") && !room.previousYearButton.Interactable);
        Assert.False(game.Click("Done").IsShown("New"));
    }

    [Fact]
    public void A_trophy_of_the_current_month_changes_with_the_month()
    {
        using var game = new ChallengeGame();
        var trophy = game.UI.uiRoot.Add(new KDRTrophyMonthView { loadModeType = KDRTrophyMonthView.PlayModeLoadMode.LoadConfigWithCurrentMonthOnEnable });
        string december = trophy.EmblemArt;
        trophy.Active = false;
        game.Program.Clock.Now += TimeSpan.FromDays(20);
        trophy.Active = true;
        Assert.Equal(("events/motifs/fir", "events/motifs/snowman"), (december, trophy.EmblemArt));
    }
}
