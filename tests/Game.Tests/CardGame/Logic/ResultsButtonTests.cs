/*
 * Wins a game at the table, waits for the results and leaves them by Done or by the calendar, then
 * checks which screen is open and that the Play button should glow.
 */
using Game.Daily;
using Game.Screens;
using Game.Tests.Spider;
using Game.Tests.Winning;

namespace Game.Tests.CardGame;

/// <summary>The ways out of the results that Spider's own two buttons don't take.</summary>
public class ResultsButtonTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Done_leaves_the_table_ready_and_the_calendar_opens_over_it(bool isCalendar)
    {
        using var game = new TableGame();
        SpiderUIManager ui = SpiderUIManager.gameInstance;
        game.Win();
        // Goes on second by second until the results appear; the limit of 60 keeps a failure from
        // hanging the test.
        for (int second = 0; second < 60 && !ui.IsResultsUIShowing(); second++) game.Program.Play(1);
        Assert.True(ui.IsResultsUIShowing());

        if (isCalendar) game.Logic.OnResultScreenCalendarButtonPressed();
        else game.Logic.OnResultScreenDoneButtonPressed();
        game.Program.Play(2);
        Assert.Equal((false, isCalendar), (ui.IsResultsUIShowing(), ui.IsShowingUI<KDRDailyChallengeFTUEController>()));
        Assert.True(game.Logic.ShouldGlowPlayButton());
    }
}
