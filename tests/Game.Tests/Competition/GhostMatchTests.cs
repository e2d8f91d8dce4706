/*
 * Checks matches against a recorded opponent: the refusal when the logic has no match manager, the
 * calls a replayer gets during play, and the turning of a game into a record of mini moves and
 * back. GameWithOpponent is its own match source, so a request is answered before it returns, and
 * the start of the match installs the Opponent and deals a known game. Opponent counts moves and
 * holds a flag, with which the test decides whether cards can be touched.
 */
using Game.Competition;
using Game.Tests.Spider;
using Game.Winning;

namespace Game.Tests.Competition;

public class GhostMatchTests
{
    [Fact]
    public void Spider_has_none_and_says_so()
    {
        using var game = new PlayedGame();
        game.Logic.DealGameForDealDescription(new(KDRDealBase.Type.Multi, ""));
        // Assert.Single also demands that the refusal logs exactly one error.
        Assert.Contains("Requesting a multiplayer match with a NULL manager", Assert.Single(game.Errors));
        Assert.False(game.Logic.IsGameInProgress());
    }

    [Fact]
    public void The_opponent_follows_the_game_which_is_not_saved_and_is_lost_once_when_forfeited()
    {
        using var game = new PlayedGame(createLogic: () => new GameWithOpponent());
        var logic = (GameWithOpponent)game.Logic;
        logic.RequestMultiplayerMatch();
        game.Wait(3);
        // IsPlayingMatch is still false here. The next lines change nothing but that flag and get
        // the opposite answer, so the logic must be asking the replayer.
        Assert.False(logic.CanCardsBeTouchedRightNow());
        logic.Opponent.IsPlayingMatch = true;
        Assert.True(logic.CanCardsBeTouchedRightNow());

        game.Play(KnownGame.Moves[..2]);
        Assert.Equal(2, logic.Opponent.MovesSeen);
        var saved = new KDRDictionaryStorage();
        logic.SaveMyData(saved);
        Assert.False(saved.HasKey("GameInProgress"));

        // The forfeit and the new deal could each count a loss; the total of 1 shows that the two
        // together count one.
        logic.OnMultiplayerMatchForfeited();
        game.Deal(1);
        Assert.Equal((false, 1), (logic.IsPlayingMultiplayerMatch(), logic.stats.numGamesEverLost));
    }

    [Fact]
    public void A_game_becomes_a_record_with_all_its_moves_in_their_short_form()
    {
        using var game = new PlayedGame();
        Assert.Null(game.Logic.GetGhostMatchFromCurrentGame());
        game.Deal(KnownGame.Seed).Logic.HandleMoveMade(new(4, 3, 1, timestamp: 3.14159f));
        game.Logic.PerformUndo();

        KDRMultiplayerGhostMatch match = game.Logic.GetGhostMatchFromCurrentGame()!;
        Assert.Equal(game.Logic.currDeal!.GetEncodedDealOrder(), match.deckString);
        // An undo adds to the record instead of shortening it: the move from 4 to 3 stays first,
        // and the last entry runs from 3 to 4 with "u" as "t". Times keep two decimals, so 3.14159
        // becomes "3.14" and is read back as 3.14.
        Assert.Equal(
            """[{"f":4,"o":3,"c":1,"t":-1,"u":"f","s":"3.14"},{"f":4,"o":4,"c":1,"t":-1,"u":"f","s":"0.00"},{"f":3,"o":4,"c":1,"t":-1,"u":"t","s":"0.00"}]""",
            KDRMiniMoveData.ConvertListToJson(match.opponentMiniMoves!));
        List<KDRMoveData> moves = KDRMoveData.FromMiniMoveData(match.opponentMiniMoves)!;
        Assert.Equal((3.14f, false, true), (moves[0].gameplayTimestamp, moves[0].isUndo, moves[2].isUndo));
        // Moves read from a record point to the live columns of the current game, so that deal has
        // to be on the table.
        Assert.Same(game.Logic.tableaus[3], moves[0].toStack);
    }

    private sealed class GameWithOpponent : SpiderGameLogic, IGhostMatchSource
    {
        public GameWithOpponent() => multiplayerManager = this;

        public Opponent Opponent { get; } = new();

        public void RequestMultiplayerMatch(Action<KDRMultiplayerGhostMatches?> onCompleted) => onCompleted(new());

        public void ClearCachedMatches() { }

        protected override void DoStartMultiplayerMatch(KDRMultiplayerGhostMatches matches)
        {
            // The replayer is set before the deal, and the seed has to be that of KnownGame,
            // because the test then plays KnownGame.Moves.
            multiplayerReplayer = Opponent;
            DealNewRandomGameWithSeed(KnownGame.Seed);
        }
    }

    private sealed class Opponent : IGhostMatchReplayer
    {
        public bool IsPlayingMatch { get; set; }

        public int MovesSeen { get; private set; }

        public KDRWinningSequenceQueue endGameSequences { get; } = new();

        public void SkipAnimationSequence() { }

        public bool CanCardsBeTouchedRightNow() => IsPlayingMatch;

        public void HandlePlayerMove(KDRMoveData move) => MovesSeen++;

        public void OnMultiplayerMatchForfeited() => IsPlayingMatch = false;

        public void OnAppPause() { }

        public void OnAppResume() { }
    }
}
