/*
 * Judges goals that ask for a won deal and latches the result: once a fitting win is seen, the
 * flag stays set and IsAchieved reports it. SpiderGoalStatWinDeal takes a won Spider game of
 * whatever kind and stores its flag with the goal. The WonDealStat classes pass a won SpiderDeal
 * through Counts and describe a fitting deal in GetRequiredDeal. Those two must agree in each
 * subclass, or winning the described deal wouldn't achieve the goal.
 */
namespace Game.Goals;

public class SpiderGoalStatWinDeal : KDRGoalStatBase
{
    private const string GameWonKey = "GAME_WON";

    private bool gameWon;

    public override void DetermineDynamicGoalInfo() => saveGoalStatData = true;

    /// <summary>
    /// The flag is OR-ed, so evaluating the next, unwon game can't clear it.
    /// </summary>
    public override bool Evaluate(KDRGameLogic game) => gameWon |= game is SpiderGameLogic && game.HasGameBeenWon();

    public override bool IsAchieved() => gameWon;

    public override void SaveMyData(KDRIStorageWriter writer) => writer.SetBool(GameWonKey, gameWon);

    public override void LoadMyData(KDRIStorageReader reader) => gameWon = reader.GetBool(GameWonKey, false);
}

/// <summary>Win a deal of a certain kind. Such a win stays counted for as long as the program runs.</summary>
public abstract class WonDealStat : KDRGoalStatBase
{
    private bool validGameWon;

    protected static int ChosenSuits => SpiderGameManager.AsGM!.gameSettings.numSuitsOptionDesired;

    /// <summary>
    /// A deal that is null or no SpiderDeal doesn't count. The latched flag is returned, so a later
    /// win of another kind still gives true.
    /// </summary>
    public override bool EvaluateGameWin(KDRGameLogic game) => validGameWon |= game.currDealBase is SpiderDeal deal && Counts(deal);

    public override bool IsAchieved() => validGameWon;

    internal static KDRDealDescription RandomDealWith(int numSuits) => new(KDRDealBase.Type.Random, $"{numSuits}Suits");

    protected abstract bool Counts(SpiderDeal deal);
}

public class SpiderGoalStatWinMultiSuitDeal : WonDealStat
{
    protected override bool Counts(SpiderDeal deal) => deal.numSuits > 1;

    /// <summary>
    /// A choice of 1 suit becomes 2, because Counts wants more than one; a choice of 4 stays 4.
    /// </summary>
    protected override KDRDealDescription? GetRequiredDeal() => RandomDealWith(Math.Max(2, ChosenSuits));
}

public class SpiderGoalStatWinSpideretteDeal : WonDealStat
{
    public override bool RequirementsForAllowingGoalMet() => SpiderGoal.IsSpideretteOffered;

    protected override bool Counts(SpiderDeal deal) => deal.isSpiderette;

    protected override KDRDealDescription? GetRequiredDeal() => RandomDealWith(ChosenSuits);
}

public class SpiderGoalStatWinMultiSuitSpideretteDeal : WonDealStat
{
    /// <summary>Only for those who have won it with one suit.</summary>
    public override bool RequirementsForAllowingGoalMet()
    {
        string key = SpiderStatistics.GetStatKeyForSuitNumAndGameMode(1, "wins", isSpiderette: true);
        // Without a running game or a record, null is compared with 0, which gives false.
        return SpiderGoal.IsSpideretteOffered && RunningGame?.statisticsBase.GetRecord<KDRStatistics.SingleIntRecord>(key)?.value > 0;
    }

    protected override bool Counts(SpiderDeal deal) => deal is { isSpiderette: true, numSuits: > 1 };

    protected override KDRDealDescription? GetRequiredDeal() => RandomDealWith(2);
}

public class SpiderGoalStatNumberedDeal : WonDealStat
{
    private const string GameIdKey = "gameId";

    private int? drawnGameId;

    /// <summary>
    /// Must be set before gameId is first read, since the draw happens once.
    /// </summary>
    public SpiderNumberedDealsManager.DealDifficulty dealDifficulty { get; set; }

    /// <summary>Drawn when it is first needed: goals are loaded before the tables of deals are read.</summary>
    public int gameId => drawnGameId ??= SpiderNumberedDealsManager.instance!.GetRandomGameId(dealDifficulty);

    public override void DetermineDynamicGoalInfo() => saveGoalStatData = true;

    public override void GetDescriptionFormatParams(List<string> parameters) => parameters.Add($"{gameId}");

    /// <summary>
    /// Reading the property draws an id if there is none yet, so the saved goal keeps its deal.
    /// </summary>
    public override void SaveMyData(KDRIStorageWriter writer) => writer.SetInt(GameIdKey, gameId);

    /// <summary>
    /// A missing id reads as -1 and becomes null, so the next use of gameId draws one; 0 is a valid
    /// id.
    /// </summary>
    public override void LoadMyData(KDRIStorageReader reader) => drawnGameId = reader.GetInt(GameIdKey, -1) is >= 0 and var id ? id : null;

    protected override bool Counts(SpiderDeal deal) => deal.type == KDRDealBase.Type.Numbered && deal.gameId == gameId;

    protected override KDRDealDescription? GetRequiredDeal() => new(KDRDealBase.Type.Numbered, $"{gameId}");
}
