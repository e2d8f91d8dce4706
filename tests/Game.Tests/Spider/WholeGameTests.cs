/*
 * Plays the known game to its end and checks that wins, positions and counters outlive the end of
 * the program. A start of the program is a new PlayedGame over the same MemoryFiles, and a regular
 * end is its Dispose. PlayUntilCrash stands for an end without Dispose: it copies the files
 * beforehand and starts the next game from the copy. Most tests therefore note a state, end the
 * game one way or the other, and compare it with what the next start shows.
 */
using Engine.Files;

namespace Game.Tests.Spider;

public class WholeGameTests
{
    [Fact]
    public void The_known_game_is_played_and_won()
    {
        using var game = new PlayedGame();
        // All moves but the last are played, which leaves seven of the eight runs complete.
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
        Assert.Equal(7, game.Logic.currentEmptyFoundationIdx);

        SpiderMove last = KnownGame.Moves[^1];
        game.Logic.Make(last);
        // Setting the timer by hand keeps the result from depending on how much time the moves
        // before took.
        game.Logic.playerLogicState.gameplayTimer.SetTime(299.2f);
        Assert.Equal(1480 - 130, game.Logic.CalculateGameScore()); // the last run has not left yet
        game.Wait(2, frame: 0.05f);

        Assert.False(game.Logic.IsGameInProgress());
        Assert.Equal(8, game.Logic.currentEmptyFoundationIdx);
        Assert.Equal(new KDRGameWonResult(false, 15796, 300, 103, 0, 0, true, true, true), game.Logic.gameWonResult);
        Assert.Equal("Won: 15796", game.Logic.lastGameScoreInfo);
        Assert.NoErrors(game.Errors);
    }

    [Fact]
    public void At_any_move_the_program_can_end_and_go_on()
    {
        // The files are held apart from the game, since they have to outlive each PlayedGame that
        // is opened on them.
        var files = PlayedGame.NewFiles();
        var game = new PlayedGame(files);
        game.Deal(KnownGame.Seed);
        string dealt = game.Cards();
        for (int i = 0; i < KnownGame.Moves.Length; i++)
        {
            game.Play(KnownGame.Moves[i]);
            // The restart comes after the 10th, 20th, 30th move and so on, with i at 9, 19, 29.
            if (i % 10 != 9) continue;
            var before = (game.Cards(), game.Logic.CalculateGameScore(), game.Logic.playerLogicState.movesMade);
            game.Dispose();
            game = new(files);
            Assert.Equal(before, (game.Cards(), game.Logic.CalculateGameScore(), game.Logic.playerLogicState.movesMade));
        }
        Assert.Equal(1, game.Logic.stats.numGamesEverWon);
        Assert.Equal(103, game.Logic.gameWonResult!.moves);

        // Stopping one move before the win keeps the game undoable. After the restart it must go
        // back to the first position, so the earlier moves have to be in the files as well as the
        // cards.
        game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]).Dispose();
        game = new(files);
        while (game.Logic.CanPerformUndo()) game.Logic.PerformUndo();
        Assert.Equal(dealt, game.Cards());
        game.Dispose();
    }

    [Fact]
    public void A_win_counts_once_even_if_the_program_ends_while_the_last_run_flies()
    {
        var files = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..^1]);
            SpiderMove last = KnownGame.Moves[^1];
            game.Logic.Make(last);
            game.Wait(0.5f);
            Assert.True(game.Logic.IsWaitingOnAnimationForGameWon());
            // The save is forced while the last run is still flying and the result already stands.
            // Neither the landing nor the next start may then count the win a second time.
            game.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            int score = game.Logic.gameWonResult!.score;
            game.Wait(3);
            Assert.Equal((1, score), (game.Logic.stats.numGamesEverWon, game.Logic.CalculateGameScore()));
        }
        using var next = new PlayedGame(files);
        Assert.False(next.Logic.IsGameInProgress());
        Assert.Equal(1, next.Logic.stats.numGamesEverWon);
    }

    [Fact]
    public void A_game_that_was_only_just_dealt_is_there_at_the_next_start()
    {
        var files = PlayedGame.NewFiles();
        string dealt;
        using (var game = new PlayedGame(files)) dealt = game.Deal(KnownGame.Seed).Cards();
        // The waits reach from no time at all to 1.5 seconds, so the program also ends while the
        // deal is still under way.
        foreach (float seconds in new[] { 0, 0.1f, 0.5f, 1, 1.5f })
        {
            using (var game = new PlayedGame(files))
            {
                game.Logic.DealNewRandomGameWithSeed(KnownGame.Seed);
                game.Wait(seconds);
            }
            using var next = new PlayedGame(files);
            Assert.Equal(dealt, next.Cards());
        }
    }

    [Fact]
    public void A_crash_costs_no_more_than_what_was_played_since_the_last_rest()
    {
        // The lambda fills this during PlayUntilCrash, before the comparison reads it.
        string cards = "";
        using PlayedGame next = PlayUntilCrash(game => cards = game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..20]).Wait(6).Cards());
        Assert.Equal(cards, next.Cards());
    }

    [Fact]
    public void A_deal_survives_a_crash_at_once()
    {
        using PlayedGame next = PlayUntilCrash(game =>
        {
            for (int seed = 1; seed <= 3; seed++) game.Logic.DealNewRandomGameWithSeed(seed);
        });
        // Three deals follow each other with no wait between them: the last one must be on the
        // table, and all three must be added to the games that the player's files start with.
        Assert.Equal((3, ExperiencedPlayer.Games + 3), (next.Logic.currDeal!.randomSeed, next.Logic.stats.numGamesEverStarted));
    }

    /// <summary>Answers the next start, with the files as the crash has left them.</summary>
    private static PlayedGame PlayUntilCrash(Action<PlayedGame> play)
    {
        // One set of files belongs to the running game, the other receives what would be on the
        // disk at the crash.
        MemoryFiles files = PlayedGame.NewFiles(), disk = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            play(game);
            // Writes that are still pending must be done before the copy, or it would depend on
            // chance what the next start finds. What Dispose writes afterwards reaches only the
            // first set.
            SaveWriter.Current.Finish();
            foreach (string file in files.List("")) disk.Write(file, files.Read(file));
        }
        // The old game is closed by now, so two never run at once; the caller has to dispose of
        // the new one.
        return new(disk);
    }
}
