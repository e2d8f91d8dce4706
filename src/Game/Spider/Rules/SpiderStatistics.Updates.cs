namespace Game.Spider;

public sealed partial class SpiderStatistics
{
    private const int SuitNumKey = 2;

    public override void UpdateGameStartedStatistics(KDRDealBase deal, bool isReplay)
    {
        base.UpdateGameStartedStatistics(deal, isReplay);
        Increase("gamesDealt", deal);
        if (!isReplay) return;
        numGamesReplayed++;
        Increase("replays", deal);
    }

    public override void UpdateGameLostStatistics(KDRDealBase deal, KDRGameLogicState game)
    {
        if (deal.IsEventLevel) return;
        numGamesEverLost++;
        Increase("losses", deal);
        Increase("totalTime", deal, (int)game.gameplayTimer.time);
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

        Increase("wins", deal);
        if (game.undosUsed == 0) Increase("winsNoUndo", deal);
        if (game.hintsUsed == 0) Increase("winsNoHints", deal);
        bool newBestTime = UpdateBest("bestTime", deal, seconds);
        bool newBestMoves = UpdateBest("fewestMoves", deal, moves);
        bool newBestScore = UpdateBest("bestScore", deal, score);
        UpdateBest("worstScore", deal, score);
        UpdateBest("worstTime", deal, seconds);
        UpdateBest("mostMoves", deal, moves);
        UpdateAverage("averageScore", deal, score);
        UpdateAverage("avgTime", deal, seconds);
        UpdateAverage("averageMoves", deal, moves);
        UpdateAverage("averageHints", deal, game.hintsUsed);
        UpdateAverage("averageUndos", deal, game.undosUsed);
        Increase("totalTime", deal, seconds);
        UpdateStreaks(deal);
        return new(
            game.isCurrGameReplay, score, seconds, moves, game.undosUsed, game.hintsUsed, newBestScore, newBestTime, newBestMoves);
    }

    /// <summary>The five records of a name in which this deal counts.</summary>
    public static string[] GetKeysForDeal(KDRDealBase deal, string name)
    {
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

    private void Increase(string name, KDRDealBase deal, int amount = 1)
    {
        foreach (string key in GetKeysForDeal(deal, name)) GetRecord<CumulativeRecord>(key)!.Update(amount);
    }

    private void UpdateAverage(string name, KDRDealBase deal, int value)
    {
        foreach (string key in GetKeysForDeal(deal, name)) GetRecord<AverageRecord>(key)!.Update(value);
    }

    private bool UpdateBest(string name, KDRDealBase deal, int value)
    {
        bool[] isNewBest = [.. GetKeysForDeal(deal, name).Select(key => GetRecord<MinMaxRecord>(key)!.Update(value))];
        return isNewBest[SuitNumKey];
    }

    private void UpdateStreaks(KDRDealBase deal)
    {
        foreach ((string current, string best) in GetKeysForDeal(deal, "currWinStreak").Zip(GetKeysForDeal(deal, "bestWinStreak")))
        {
            IntRecord streak = GetRecord<IntRecord>(current)!;
            streak.SetValue(streak.value + 1);
            GetRecord<MaximumRecord>(best)!.Update(streak.value);
        }
    }
}
