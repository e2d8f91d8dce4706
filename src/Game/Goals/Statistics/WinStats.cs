namespace Game.Goals;

/// <summary>Each win counts 1; wins add up when the statistic is progressive.</summary>
public abstract class WinCounterStat : KDRGoalStatInt
{
    private const char COMPLETED_DEALS_DELIMITER = ',';

    /// <summary>The same cards count only once.</summary>
    public bool requireUniqueDeals { get; set; }

    /// <summary>The card orders that have counted.</summary>
    protected string completedDealsString { get; set; } = "";

    public bool IsCurrentDealUnique(string encodedOrder) => !completedDealsString.Contains(encodedOrder);

    public bool IsUniqueDealRequirementSatisfied(string encodedOrder) => !requireUniqueDeals || IsCurrentDealUnique(encodedOrder);

    public override bool EvaluateGameWin(KDRGameLogic game)
    {
        if (game.currDealBase is { } deal && IsDealTypeRequirementSatisfied(deal.type)) Count(deal.GetEncodedDealOrder());
        return base.EvaluateGameWin(game);
    }

    public virtual bool IsDealTypeRequirementSatisfied(KDRDealBase.Type type) => true;

    private void Count(string encodedOrder)
    {
        if (!IsUniqueDealRequirementSatisfied(encodedOrder)) return;
        SetPendingValue(1);
        if (!requireUniqueDeals) return;
        completedDealsString += completedDealsString.Length > 0 ? COMPLETED_DEALS_DELIMITER + encodedOrder : encodedOrder;
    }
}

public class KDRGoalStatWinCount : WinCounterStat
{
    private const string COMPLETED_DEALS_KEY = "CompletedDeals";

    public bool requireSpecificDealType { get; set; }

    public KDRDealBase.Type requiredDealType { get; set; }

    /// <summary>For "within so many moves": a level may be won after a few.</summary>
    public bool leavesOutLevels { get; set; }

    /// <summary>A tutorial deal passes for a random one.</summary>
    public override bool IsDealTypeRequirementSatisfied(KDRDealBase.Type type) =>
        !requireSpecificDealType || type == requiredDealType
        || type == KDRDealBase.Type.Tutorial && requiredDealType == KDRDealBase.Type.Random;

    public override bool EvaluateGameWin(KDRGameLogic game) =>
        !(leavesOutLevels && game.currDealBase is { IsEventLevel: true }) && base.EvaluateGameWin(game);

    public override void ResetGoalStatProgress()
    {
        base.ResetGoalStatProgress();
        completedDealsString = "";
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        if (requireUniqueDeals) writer.SetString(COMPLETED_DEALS_KEY, completedDealsString);
        base.SaveMyData(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        if (requireUniqueDeals) completedDealsString = reader.GetString(COMPLETED_DEALS_KEY, "") ?? "";
        base.LoadMyData(reader);
    }

    protected override KDRDealDescription? GetRequiredDeal() => requireSpecificDealType ? new(requiredDealType, "") : null;
}

/// <summary>Trying the same deal again doesn't break the streak; giving it up does.</summary>
public class KDRGoalStatWinStreak : WinCounterStat
{
    public override bool EvaluateGameLoss(KDRGameLogic game, bool isReplayingSameDeal)
    {
        if (!isReplayingSameDeal) ResetGoalStatProgress();
        return base.EvaluateGameLoss(game, isReplayingSameDeal);
    }
}

/// <summary>Win a deal that was played before.</summary>
public class KDRGoalStatWinReplay : KDRGoalStatBase
{
    public override bool EvaluateGameWin(KDRGameLogic game) => game.currDealBase?.isDealReplay ?? base.EvaluateGameWin(game);
}
