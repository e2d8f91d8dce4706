/*
 * Books the start, loss or win of a deal into the records. Each statistic is named once, and
 * GetKeysForDeal spreads it over the five groups of games to which the deal belongs; the update
 * methods get the number and those keys. Event levels stop early: a loss counts nothing, a win
 * only the plain counters. Other wins update totals, extremes, averages and streaks, and the
 * result is put together from the flags found on the way.
 */
namespace Game.Spider;

public sealed partial class SpiderStatistics
{
    /// <summary>
    /// Picks the flag for the number of suits, which is third in the list of GetKeysForDeal. The
    /// two orders must stay alike.
    /// </summary>
    private const int SuitNumKey = 2;

    public override void UpdateGameStartedStatistics(KDRDealBase deal, bool isReplay)
    {
        base.UpdateGameStartedStatistics(deal, isReplay);
        UpdateCumulativeRecord(1, GetKeysForDeal(deal, "gamesDealt"));
        if (!isReplay) return;
        numGamesReplayed++;
        UpdateCumulativeRecord(1, GetKeysForDeal(deal, "replays"));
    }

    public override void UpdateGameLostStatistics(KDRDealBase deal, KDRGameLogicState game)
    {
        if (deal.IsEventLevel) return;
        numGamesEverLost++;
        UpdateCumulativeRecord(1, GetKeysForDeal(deal, "losses"));
        // The cast drops the fraction: 59.9 s counts as 59.
        UpdateCumulativeRecord((int)game.gameplayTimer.time, GetKeysForDeal(deal, "totalTime"));
        // Streaks for other numbers of suits or the other mode are not among these keys, so this
        // loss does not end them.
        UpdateIntRecord(0, GetKeysForDeal(deal, "currWinStreak"));
    }

    /// <summary>The result says what is a new best for the deal's number of suits, both modes together.</summary>
    public override KDRGameWonResult UpdateGameWonStatistics(KDRDealBase deal, KDRGameLogicState game, int score)
    {
        int seconds = (int)game.gameplayTimer.time, moves = game.movesMade;
        numGamesEverWon++;
        if (game.isCurrGameReplay) numGamesReplayed++;
        // No record is touched for an event level, so none of the three flags can be true.
        if (deal.IsEventLevel)
            return new(game.isCurrGameReplay, score, seconds, moves, game.undosUsed, game.hintsUsed, false, false, false);

        UpdateCumulativeRecord(1, GetKeysForDeal(deal, "wins"));
        if (game.undosUsed == 0) UpdateCumulativeRecord(1, GetKeysForDeal(deal, "winsNoUndo"));
        if (game.hintsUsed == 0) UpdateCumulativeRecord(1, GetKeysForDeal(deal, "winsNoHints"));
        // The fastest, shortest and highest-scoring wins are judged apart; one game may set a new
        // best in any of them. The calls for the worst values need no flag and drop the result.
        bool newBestTime = UpdateMinMaxRecord(seconds, GetKeysForDeal(deal, "bestTime"))[SuitNumKey];
        bool newBestMoves = UpdateMinMaxRecord(moves, GetKeysForDeal(deal, "fewestMoves"))[SuitNumKey];
        bool newBestScore = UpdateMinMaxRecord(score, GetKeysForDeal(deal, "bestScore"))[SuitNumKey];
        UpdateMinMaxRecord(score, GetKeysForDeal(deal, "worstScore"));
        UpdateMinMaxRecord(seconds, GetKeysForDeal(deal, "worstTime"));
        UpdateMinMaxRecord(moves, GetKeysForDeal(deal, "mostMoves"));
        UpdateAverageRecord(score, GetKeysForDeal(deal, "averageScore"));
        UpdateAverageRecord(seconds, GetKeysForDeal(deal, "avgTime"));
        UpdateAverageRecord(moves, GetKeysForDeal(deal, "averageMoves"));
        UpdateAverageRecord(game.hintsUsed, GetKeysForDeal(deal, "averageHints"));
        UpdateAverageRecord(game.undosUsed, GetKeysForDeal(deal, "averageUndos"));
        UpdateCumulativeRecord(seconds, GetKeysForDeal(deal, "totalTime"));
        UpdateStreaks(deal);
        return new(
            game.isCurrGameReplay, score, seconds, moves, game.undosUsed, game.hintsUsed, newBestScore, newBestTime, newBestMoves);
    }

    /// <summary>The five records of a name in which this deal counts.</summary>
    public override string[] GetKeysForDeal(KDRDealBase deal, string name)
    {
        // The deal must be a SpiderDeal, or the cast throws. For a Spiderette deal with two suits,
        // "wins" gives among others wins_2_suit, wins_spiderette and wins_spiderette_2_suit. Each
        // key must be one that the constructor has added.
        var spiderDeal = (SpiderDeal)deal;
        bool isWinning = deal.type is KDRDealBase.Type.Winning or KDRDealBase.Type.Daily;
        return
        [
            name,
            GetStatKeyForDealType(isWinning, name),
            GetStatKeyForSuitNum(spiderDeal.numSuits, name),
            GetStatKeyForGameMode(name, spiderDeal.isSpiderette),
            GetStatKeyForSuitNumAndGameMode(spiderDeal.numSuits, name, spiderDeal.isSpiderette),
        ];
    }

    private void UpdateStreaks(KDRDealBase deal)
    {
        foreach ((string current, string best) in GetKeysForDeal(deal, "currWinStreak").Zip(GetKeysForDeal(deal, "bestWinStreak")))
        {
            IntRecord streak = GetRecord<IntRecord>(current)!;
            // Set before the best streak is updated, which reads the new value: after a loss, the
            // first win makes the current streak 1 and offers 1 to the best.
            streak.SetValue(streak.value + 1);
            GetRecord<MaximumRecord>(best)!.Update(streak.value);
        }
    }
}
