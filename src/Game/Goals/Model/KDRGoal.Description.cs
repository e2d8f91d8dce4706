namespace Game.Goals;

// What a goal tells about itself: its text, its progress and the deal it needs.
public partial class KDRGoal
{
    private KDRGoalStatBase? ProgressStat => stats.Find(static stat => stat.ShouldUseForGoalProgress());

    public string GetGoalDisplayDescription(bool forAnalytics = false)
    {
        List<string> parameters = [];
        foreach (KDRGoalStatBase stat in stats)
        {
            if (forAnalytics) stat.GetDescriptionFormatParamsForAnalytics(parameters);
            else stat.GetDescriptionFormatParams(parameters);
        }
        return locDisplayFormatString.Get([.. parameters]);
    }

    public string GetDisplayFormatForExporting() => locDisplayFormatString.GetEnglish().Replace(",", "");

    /// <summary>A finished goal shows a full bar, unless its real value is asked for.</summary>
    public int GetProgressCurValue(bool alwaysReturnCurrentValue = false)
    {
        bool isFinished = state >= GoalState.Achieved;
        if (ProgressStat is not { } stat) return isFinished || stats.TrueForAll(static stat => stat.IsAchieved()) ? 1 : 0;
        return isFinished && !alwaysReturnCurrentValue ? stat.GetGoalStatMaxProgress() : stat.GetGoalStatCurrentProgress();
    }

    public int GetProgressMaxValue() => ProgressStat?.GetGoalStatMaxProgress() ?? 1;

    /// <summary>A goal such as "within 15 moves" counts nothing up: until it is reached, nothing of it can be lost.</summary>
    public bool HasActiveProgress() => state == GoalState.Achieved || ProgressStat is not null && GetProgressCurValue() > 0;

    public KDRDealDescription[] GetRequiredDealDescriptions()
    {
        List<KDRDealDescription> descriptions = [];
        foreach (KDRGoalStatBase stat in stats)
            if (stat.GetRequiredDealDescription(out KDRDealDescription description)) descriptions.Add(description);
        return [.. descriptions];
    }
}
