namespace Game.Daily;

/// <summary>What the questions around the challenges share.</summary>
internal static class DailyPrompt
{
    /// <summary>These prompts are only asked in a game that has one.</summary>
    public static KDRDailyChallengesManager Manager => KDRDailyChallengesManager.instance!;

    public static KDRGameLogic Logic => KDRGameManagerBase.instance!.gameLogicBase;

    public static KDRUIManager Hub => KDRUIManager.instance!;

    /// <summary>A prompt stands over the results, or over the play menu in their place.</summary>
    public static void LeaveMenusForChallenge()
    {
        if (Hub.IsShowingUI<KDRResultsController>()) Logic.OnEndGameFlowFinished();
        else Hub.DismissAllViewsImmediately();
        Logic.SetLastKnownEntryPoint(DealEntryPoint.DailyChallengePrompt);
    }
}
