namespace Game.Goals;

public class SpiderGoalsManager : KDRGoalsManager
{
    private static SpiderGameManager Game => SpiderGameManager.AsGM!;

    /// <summary>For when Spiderette is no longer offered. The goals count as skipped.</summary>
    public void RerollAllSpideretteGoals()
    {
        for (int slot = 0; slot < numGoalSlots; slot++)
            if (GetActiveGoalAtIndex(slot) is SpiderGoal { validForOnlySpiderette: true }) SkipGoalAtIndex(slot);
    }

    /// <summary>A goal of one game deals that game; the player's own choice stays for the deals after it.</summary>
    protected override void DealGameForGoal(KDRGoal goal)
    {
        SpiderUserSettings settings = Game.gameSettings;
        bool wasSpiderette = settings.selectedGameModeIsSpiderette;
        bool? needsSpiderette = NeedsSpiderette(goal);
        settings.selectedGameModeIsSpiderette = needsSpiderette ?? wasSpiderette;
        base.DealGameForGoal(goal);
        if (needsSpiderette is not null) settings.selectedGameModeIsSpiderette = wasSpiderette;
    }

    /// <summary>"The next deal" would be of the game on the table, whatever is chosen, or the next level: too short for most goals.</summary>
    protected override KDRDealDescription GetDealFor(KDRGoal goal)
    {
        KDRDealDescription wanted = base.GetDealFor(goal);
        bool isNextDealUnfit = Game.gameLogic.currDeal is { IsEventLevel: true } || NeedsSpiderette(goal) == !Game.IsCurrentGameModeOrGameSettingSpiderette();
        return wanted.dealType == KDRDealBase.Type.Invalid && isNextDealUnfit
            ? WonDealStat.RandomDealWith(Game.gameSettings.numSuitsOptionDesired)
            : wanted;
    }

    private static bool? NeedsSpiderette(KDRGoal goal) => goal switch
    {
        _ when !SpiderGoal.IsSpideretteOffered => null,
        SpiderGoal { validForOnlySpiderette: true } => true,
        SpiderGoal { validForOnlySpider: true } => false,
        _ => null,
    };
}
