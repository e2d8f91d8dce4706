/*
 * Books the start, loss or win of a deal. GetKeysForDeal turns a statistic's name into five keys,
 * and the small update methods at the end pass the same number to the record behind each of them.
 * Those records must already exist with the type asked for, since the lookups do not check for
 * null. A win also raises the streaks and reports which values are new bests.
 */
namespace Game.Spider;

public sealed partial class SpiderStatistics
{
    /// <summary>
    /// Index of the number-of-suits key in the array from GetKeysForDeal. It must follow when the
    /// order there changes, or the new-best flags will speak of another group of games.
    /// </summary>
    private const int SuitNumKey = 2;

    public override void UpdateGameStartedStatistics(KDRDealBase deal, bool isReplay)
    {
        base.UpdateGameStartedStatistics(deal, isReplay);
        UpdateCumulativeRecord("gamesDealt", deal);
        if (!isReplay) return;
        numGamesReplayed++;
        UpdateCumulativeRecord("replays", deal);
    }

    public override void UpdateGameLostStatistics(KDRDealBase deal, KDRGameLogicState game)
    {
        // Leaves before anything is counted, so a lost event level does not end a streak.
        if (deal.IsEventLevel) return;
        numGamesEverLost++;
        UpdateCumulativeRecord("losses", deal);
        UpdateCumulativeRecord("totalTime", deal, (int)game.gameplayTimer.time);
        // Only the five streaks of this deal end. A loss with four suits sets the overall streak
        // to 0, but the one for one suit goes on.
        foreach (string key in GetKeysForDeal(deal, "currWinStreak")) GetRecord<IntRecord>(key)!.SetValue(0);
    }

    /// <summary>The result says what is a new best for the deal's number of suits, both modes together.</summary>
    public override KDRGameWonResult UpdateGameWonStatistics(KDRDealBase deal, KDRGameLogicState game, int score)
    {
        int seconds = (int)game.gameplayTimer.time, moves = game.movesMade;
        numGamesEverWon++;
        if (game.isCurrGameReplay) numGamesReplayed++;
        if (deal.IsEventLevel)
            return new(game.isCurrGameReplay, score, seconds, moves, game.undosUsed, game.hintsUsed, false, false, false);

        UpdateCumulativeRecord("wins", deal);
        if (game.undosUsed == 0) UpdateCumulativeRecord("winsNoUndo", deal);
        if (game.hintsUsed == 0) UpdateCumulativeRecord("winsNoHints", deal);
        // Whether the lowest or the highest value is kept depends on the type of record behind the
        // name, so best and worst go through the same method.
        bool newBestTime = UpdateMinMaxRecord("bestTime", deal, seconds);
        bool newBestMoves = UpdateMinMaxRecord("fewestMoves", deal, moves);
        bool newBestScore = UpdateMinMaxRecord("bestScore", deal, score);
        UpdateMinMaxRecord("worstScore", deal, score);
        UpdateMinMaxRecord("worstTime", deal, seconds);
        UpdateMinMaxRecord("mostMoves", deal, moves);
        UpdateAverageRecord("averageScore", deal, score);
        UpdateAverageRecord("avgTime", deal, seconds);
        UpdateAverageRecord("averageMoves", deal, moves);
        UpdateAverageRecord("averageHints", deal, game.hintsUsed);
        UpdateAverageRecord("averageUndos", deal, game.undosUsed);
        UpdateCumulativeRecord("totalTime", deal, seconds);
        UpdateStreaks(deal);
        // The flags go in as score, time, moves, not in the order in which they were found above.
        // All are bool, so the compiler would not notice a swap.
        return new(
            game.isCurrGameReplay, score, seconds, moves, game.undosUsed, game.hintsUsed, newBestScore, newBestTime, newBestMoves);
    }

    /// <summary>The five records of a name in which this deal counts.</summary>
    public static string[] GetKeysForDeal(KDRDealBase deal, string name)
    {
        // Throws for a deal that is not a SpiderDeal. Daily deals count as winning ones below.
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

    private void UpdateCumulativeRecord(string name, KDRDealBase deal, int amount = 1)
    {
        foreach (string key in GetKeysForDeal(deal, name)) GetRecord<CumulativeRecord>(key)!.Update(amount);
    }

    private void UpdateAverageRecord(string name, KDRDealBase deal, int value)
    {
        foreach (string key in GetKeysForDeal(deal, name)) GetRecord<AverageRecord>(key)!.Update(value);
    }

    private bool UpdateMinMaxRecord(string name, KDRDealBase deal, int value)
    {
        // The array makes all five updates run. Select is lazy, so asking it for just the element
        // at index 2 would leave the last two records untouched.
        bool[] isNewBest = [.. GetKeysForDeal(deal, name).Select(key => GetRecord<MinMaxRecord>(key)!.Update(value))];
        return isNewBest[SuitNumKey];
    }

    private void UpdateStreaks(KDRDealBase deal)
    {
        // Zip pairs the keys by position, which works because both arrays come from the same
        // method in the same order. The current streak rises first, so that the best one is
        // compared with the new length: 4 and 4 become 5 and 5.
        foreach ((string current, string best) in GetKeysForDeal(deal, "currWinStreak").Zip(GetKeysForDeal(deal, "bestWinStreak")))
        {
            IntRecord streak = GetRecord<IntRecord>(current)!;
            streak.SetValue(streak.value + 1);
            GetRecord<MaximumRecord>(best)!.Update(streak.value);
        }
    }
}
