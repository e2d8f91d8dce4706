/*
 * Plays league games on top of Spider and settles them against bots whose results are known from
 * the start. DealNewLeaguesGame creates the deal, lets each bot play it at once and keeps only
 * their scores. DoUpdate watches for the last move, after which Complete ranks the seats, ends the
 * game, books the points and saves. Dealing any other type of game during a league game suspends
 * it as card order, bot scores and move list, and ResumeSuspendedLeaguesGame rebuilds the table by
 * replaying those moves.
 */
using Game.CardGame;
using Game.Competition;
using Game.Foundation;
using Game.Spider;

namespace Play;

/// <summary>A Spider with leagues. All four play the same deal for a few moves, without undo; who has freed the most cards wins.</summary>
public sealed class LeagueGame : GameAgainstOthers, ZRKIGameLogic, ZRKILeaguesGameLogic, ZRKILeaguesSuspendGameLogic
{
    public const int MovesInGame = 12;

    private const string BotScoresKey = "LeagueBotScores";

    /// <summary>
    /// One number for each bot in seat order, such as "5,7,3". Complete parses it, so it has to
    /// travel with the game through saving and suspending.
    /// </summary>
    private string botScores = ""; // with commas between them

    private static ZRKLeaguesManager Leagues => ZRKLeaguesManager.instance!;

    /// <summary>
    /// With a limit of 12, the game is open at 11 moves and over at 12. Touches are refused from
    /// then on, even before DoUpdate has settled the result.
    /// </summary>
    private bool IsOver => IsLeaguesDeal() && logicState.movesMade >= MovesInGame;

    protected override bool ShouldShowAdForDeal(KDRDealBase deal, bool isReplay) =>
        Leagues.ShouldShowAdForDeal() & base.ShouldShowAdForDeal(deal, isReplay); // both forget their exemption

    public KDRDealBase? GetCurrentDealBase() => currDeal;

    public bool IsRoundResultsShowing() => UI.IsResultsUIShowing();

    public bool IsUndoAvailableForCurrentState() => CanPerformUndo();

    public bool IsGameCompleted() => !IsGameInProgress();

    public ZRKIBotDefinition? GetPlayerBotDefinition() => null;

    public bool IsLeaguesDeal() => currDeal?.type == KDRDealBase.Type.Multi;

    public override bool CanCardsBeTouchedRightNow() => !IsOver && base.CanCardsBeTouchedRightNow();

    /// <summary>A game has one round.</summary>
    public void DealNewLeaguesRound() => DealNewLeaguesGame();

    public void DealNewLeaguesGame()
    {
        bool isStartingDeal = Leagues.ShouldGiveStartingDeal();
        SpiderDeal deal = EncodedDeal.Create(isStartingDeal ? Leagues.GetNextLeaguesStartingDealsData() : EncodedDeal.OrderOf(Stage.Random.Next()));
        SpiderBoard board = SpiderBoard.Deal(deal.Rules, deal.cardOrderList);
        // The cast requires that all bot parameters in the league configuration are SpiderBot
        // instances.
        botScores = string.Join(',', Leagues.GetBotsForNewGame().Cast<SpiderBot>().Select(bot => bot.Play(board, MovesInGame, Stage.Random)));
        // Reported only after the order and the bots have been fetched, so that both belong to the
        // same starting deal.
        if (isStartingDeal) Leagues.LeaguesStartingDealDealt();
        DealGame(deal, isReplay: false);
    }

    /// <summary>A relaxed game puts the league's aside.</summary>
    public override void DealGame(KDRDealBase? deal, bool isReplay)
    {
        if (deal?.type != KDRDealBase.Type.Multi && Leagues.IsLeaguesGameActive())
        {
            // The data is collected before EndGame and before the base deals, while currDeal and
            // the move stack still describe the league game. The stack yields its newest move
            // first, so Reverse puts the moves in the order in which they are replayed.
            Leagues.SuspendCurrentLeaguesGame(new SuspendedLeagueGame.Data
            {
                Order = currDeal!.GetEncodedDealOrder(), BotScores = botScores, Moves = [.. logicState.moveDataStack.Reverse()],
            });
            logicState.EndGame();
        }
        base.DealGame(deal, isReplay);
    }

    public void ResumeSuspendedLeaguesGame()
    {
        // There must be a suspended game, and it must hold the Data type that DealGame stores.
        var game = (SuspendedLeagueGame.Data)Leagues.ResumeCurrentLeaguesGame()!;
        botScores = game.BotScores;
        DealGame(EncodedDeal.Create(game.Order), isReplay: false);
        FinishDealAnimationImmediately();
        // Only two kinds of recorded move are carried out: a chained move from the stock, which
        // deals a row, and a move between two different columns. A turned card, for example, is
        // recorded with the same column index on both sides and is skipped, since replaying the
        // move before it turns the card again.
        foreach (KDRMoveData move in game.Moves)
        {
            // turned cards, dealt cards and completed runs follow by themselves
            if (move.type == CHAINED_MOVE_TYPE && move.fromStack == stock) PerformMiniDeal();
            else if (move is { fromStack: SpiderTableauCardStack, toStack: SpiderTableauCardStack } && move.fromStackIdx != move.toStackIdx) HandleMoveMade(move);
            playfield.PositionAllCards();
        }
    }

    public void CleanGameLogicBeforeResumingSuspendedLeaguesGame() => logicState.EndGame();

    /// <summary>Who gives up is last.</summary>
    public void Forfeit() => Complete(playersScore: -1);

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        // Waits while the playfield is locked, so cards still being handled are settled before
        // they are counted. Complete ends the game, which makes the second condition stop any
        // repeat in the next frame.
        if (!IsOver || !IsGameInProgress() || isPlayfieldLocked) return;
        UI.DismissAllViewsImmediately();
        // A fresh deal has 50 cards in the stock, 44 face down and 10 face up, so it scores 148 -
        // 50 - 88 - 10 = 0. A turned card adds 1, a finished run of 13 adds 13, and dealing a row
        // from the stock changes nothing.
        LeagueResults.Show(Complete(CardsFreed.In(SpiderBoard.Read(tableaus, stock))));
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString(BotScoresKey, botScores);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        botScores = reader.GetString(BotScoresKey, "") ?? "";
    }

    /// <summary>
    /// Forfeit passes -1, which is below the 0 of an untouched deal and so below every bot.
    /// </summary>
    private List<(ZRKLeaguesParticipantData Who, int Score)> Complete(int playersScore)
    {
        // The player sits at 0 and the bots follow from 1. With 6 for the player and "5,7,3" for
        // the bots, the seats hold 6, 5, 7 and 3.
        Seat[] seats = [new(0, playersScore), .. botScores.Split(',').Select((score, i) => new Seat(i + 1, int.Parse(score)))];
        // Ranking returns participants without their scores, so each score is found through the
        // participant's index in activeLeaguesPlayers. That list must therefore be in seat order.
        List<(ZRKLeaguesParticipantData, int)> places =
            Leagues.GetRankedLeaguesPlayersByTotalScores(seats).ConvertAll(one => (one, seats[Leagues.activeLeaguesPlayers.IndexOf(one)].Score));
        logicState.EndGame();
        Leagues.UpdateLeaguesPointsForGameResult(seats);
        Leagues.OnLeaguesGameCompleted();
        // Saves at once despite the minimum interval, so that the ended game and its points are
        // stored together.
        GameManager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        return places;
    }

    public sealed record Seat(int Index, int Score) : ZRKIPlayer
    {
        public int GetTotalScore() => Score;

        public bool IsHumanPlayer() => Index == 0;

        public int GetPlayerIndex() => Index;
    }
}
