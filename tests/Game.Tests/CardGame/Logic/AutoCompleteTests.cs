/*
 * Follows the offer to finish a sorted game through its three outcomes: accepted, declined, or cut
 * short by a new deal. Offered brings a game to the point where the offer is on screen, and each
 * test goes on from there and disposes of the game.
 */
using Game.Screens;
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

public class AutoCompleteTests
{
    private const string Offer = "All cards are in order. Would you like the rest played for you?";

    [Fact]
    public void Who_accepts_watches_the_game_being_won()
    {
        using PlayedGame game = Offered();
        game.Click("Finish");
        Assert.True(game.Logic.isAutoCompleteRunning);
        Assert.False(game.Logic.CanCardsBeTouchedRightNow());
        Assert.False(game.Logic.hintManager.PerformHints());

        game.Wait(5);
        Assert.Equal((1, false), (game.Logic.stats.numGamesEverWon, game.Logic.isAutoCompleteRunning));
        Assert.False(game.IsShown(Offer));
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void Who_declines_is_asked_no_more_and_finds_the_offer_in_the_place_of_undo()
    {
        using PlayedGame game = Offered();
        // The move after the refusal gives the game an occasion to ask again, which it must not
        // take.
        game.Click("Cancel").Play(new SpiderMove(2, 0, 4));
        Assert.False(game.IsShown(Offer));
        Assert.False(game.IsShown("Undo"));

        game.Logic.RevalidateAutoComplete();
        Assert.True(game.Logic.declinedAutoComplete);
        game.Deal(KnownGame.Seed);
        Assert.False(game.Logic.declinedAutoComplete);
        Assert.True(game.IsShown("Undo"));
    }

    [Fact]
    public void A_new_deal_stops_it()
    {
        using PlayedGame game = Offered();
        // The offer is closed without an answer, so that the direct start below is the only one;
        // 0.2 seconds later the run is still under way when the new deal comes.
        SpiderUIManager.gameInstance.DismissAllViewsImmediately();
        game.Logic.StartAutoComplete();
        game.Wait(0.2f).Deal(KnownGame.Seed);
        Assert.Equal((false, 0), (game.Logic.isAutoCompleteRunning, game.Logic.logicState.movesMade));
    }

    private static PlayedGame Offered()
    {
        // The known deal is not ready at first; only the opening move brings the offer.
        var game = new PlayedGame(createLogic: () => new AutoCompleteGame());
        Assert.False(game.Deal(KnownGame.Seed).Logic.IsGameReadyForAutoComplete());
        game.Logic.HandleMoveMade(AutoCompleteGame.OpeningMove);
        Assert.True(game.Wait(2).IsShown(Offer));
        return game;
    }
}
