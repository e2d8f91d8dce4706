/*
 * Checks what the player meets after a won game: the results, the play menu that comes instead
 * when they are switched off, and the wording of the win message. Most tests go through Win, which
 * wins the game on the table and clicks the show away, so that they begin behind it. The wording
 * tests hand the game logic a made-up result instead of playing for it.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.Tests.Winning;
using Game.UI;

namespace Game.Tests.Screens;

public class ResultsTests
{
    [Fact]
    public void A_won_game_shows_its_results_and_leads_to_the_next_deal()
    {
        using TableGame game = Win(new TableGame());
        Assert.NotNull(game.Program.FindShown("Spider Results"));
        Assert.NotNull(game.Program.FindShown("Your best score, time and moves so far"));
        game.Program.Click("New Deal").Play(1);
        Assert.True(KDRUIManager.instance!.IsResultsUIShowing()); // one click too many for the show is no choice
        game.Program.Click("New Deal").Play(3);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
        Assert.True(game.Logic.IsGameInProgress());
        Assert.Equal("NextDeal", game.Logic.currDeal!.dealEntryPoint);
    }

    [Fact]
    public void Escape_leads_to_a_menu_that_answers_at_once()
    {
        using TableGame game = Win(new TableGame());
        // The two seconds let the results begin to take input. After Escape 0.4 seconds must be
        // enough for the menu's button to count.
        game.Program.Play(2).Press(Key.Escape).Play(0.4f).Click("New Deal").Play(3);
        Assert.True(game.Logic.IsGameInProgress());
    }

    [Fact]
    public void Players_who_skip_their_results_come_to_the_play_menu()
    {
        using var game = new TableGame();
        // Has to be set before the win, which decides between the results and the menu.
        game.Settings.showResultsScreen = false;
        Win(game);
        Assert.False(KDRUIManager.instance!.IsResultsUIShowing());
        Assert.True(KDRUIManager.instance!.IsShowingUI<KDRPlayMenuController>());
    }

    [Theory]
    [InlineData(true, false, false, "Your best score so far")]
    [InlineData(false, true, true, "Your best time and fewest moves so far")]
    [InlineData(false, false, false, "You won")]
    public void The_results_say_what_is_new(bool score, bool time, bool moves, string message)
    {
        using var game = new TableGame();
        var result = new KDRGameWonResult(false, 500, 60, 100, 0, 0, score, time, moves);
        Assert.Equal(message, game.Logic.GetGameWonMessage(forCongratsScreen: true, result));
    }

    [Fact]
    public void A_win_without_a_record_is_told_in_the_small_line_under_the_title()
    {
        using TableGame game = Win(new TableGame());
        Assert.NotNull(game.Program.FindShown("1 suit"));

        // Ends the flow of the first win, so that the made-up result without a record can be shown
        // after it.
        game.Logic.OnEndGameFlowFinished();
        game.Program.Play(1);
        game.Logic.ShowCongrats(new(false, 500, 60, 100, 0, 0, newBestScore: false, newBestTime: false, newBestMoves: false));
        Assert.NotNull(game.Program.Play(1).FindShown("1 suit · You won"));
        // FindShown compares whole texts, so the longer line found above does not count as this
        // one.
        Assert.Null(game.Program.FindShown("You won"));
    }

    private static TableGame Win(TableGame game)
    {
        game.Win().Program.Click(640, 400); // the show is not looked at
        return game;
    }
}
