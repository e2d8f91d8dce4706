/*
 * Tests what a game makes of its own saved state when the undo list or the background in it has
 * been altered. Resumed plays some moves, saves, lets the test change the stored values and starts
 * a second game from the same files; the tests then undo, play on or look at the background.
 */
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.CardGame;

public class SavedMovesTests
{
    [Theory]
    [InlineData("""{"fromStackIdx":0,"toStackIdx":77,"numCards":1}""")]
    [InlineData("""{"fromStackIdx":-1,"toStackIdx":0,"numCards":1}""")]
    [InlineData("""{"fromStackIdx":0,"toStackIdx":1,"numCards":50}""")] // more than the column has
    [InlineData("""{"fromStackIdx":0,"toStackIdx":1,"numCards":-1}""")]
    [InlineData("""{"fromStackIdx":0,"toStackIdx":10,"numCards":1}""")] // to a foundation that is empty
    [InlineData("""{"fromStackIdx":10,"toStackIdx":10,"type":1}""")] // a run that was never completed
    [InlineData("""{"fromStackIdx":19,"toStackIdx":0,"numCards":1}""")] // from the cards that aren't in play
    [InlineData("null")]
    public void Moves_that_do_not_fit_cost_the_undo_but_not_the_game(string move)
    {
        using PlayedGame game = Resumed(KnownGame.Moves[..3], saved => saved.SetString("GameStateUndos", $$"""{"moveData":[{{move}}]}"""));
        Assert.False(game.Wait(1).Logic.CanPerformUndo());
        Assert.Single(game.Errors);
        // The first three moves were played before the save, so the rest of the known solution
        // only wins if the table itself came back intact.
        Assert.NotNull(game.Play(KnownGame.Moves[3..]).Logic.gameWonResult);
    }

    [Fact]
    public void Sound_ones_lead_back_to_the_deal_through_all_rows_and_runs()
    {
        using PlayedGame game = Resumed(KnownGame.Moves[..^1], _ => { });
        while (game.Logic.CanPerformUndo()) game.Logic.PerformUndo();
        // Read before the comparison, since Deal starts the same game anew on this very object.
        string cards = game.Cards();
        Assert.True(game.Logic.logicState.stockDrawnFrom);
        Assert.Equal(game.Deal(KnownGame.Seed).Cards(), cards);
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void A_list_whose_beginning_is_missing_is_undone_as_far_as_it_goes()
    {
        const string onlyATurnedCard = """{"moveData":[{"fromStackIdx":4,"toStackIdx":4,"numCards":1},{"fromStackIdx":18,"toStackIdx":0,"numCards":1}]}""";
        using PlayedGame game = Resumed([SpiderMove.Deal], saved => saved.SetString("GameStateUndos", onlyATurnedCard));
        // Two entries are saved, yet after one undo nothing more may be offered.
        game.Logic.PerformUndo();
        Assert.False(game.Wait(1).Logic.CanPerformUndo());
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(4711, false)]
    public void A_background_that_is_gone_is_noticed(int id, bool exists)
    {
        using PlayedGame game = Resumed([], saved => saved.SetInt("KDRGameLogic.CurrentBackgroundID", id));
        // Id 2 gives (false, 2); 4711 gives (true, 0), the default background with the change
        // noticed.
        Assert.Equal((!exists, exists ? id : 0), (game.Logic.revertedBgToDefault, game.Logic.currentBackground.UniqueId));
    }

    private static PlayedGame Resumed(SpiderMove[] moves, Action<KDRIStorageWriter> change)
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using (var before = new PlayedGame(files))
        {
            before.Deal(KnownGame.Seed).Play(moves);
            string folder = KDRUtil.GetPersistentDataPath();
            KDRIStorageWriter writer = KDRStorageManager.instance!.GetAndResetStorageWriter(folder);
            before.Manager.SaveMyData(writer);
            change(writer);
            // Must come before the first game is disposed, or it could save its own state over the
            // altered values; WriteStorageValues is still expected to write what the writer holds.
            before.Manager.SetSavingIsAllowed(false);
            KDRStorageManager.instance.WriteStorageValues(folder);
        }
        return new(files);
    }
}
