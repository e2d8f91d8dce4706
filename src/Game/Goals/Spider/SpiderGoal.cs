namespace Game.Goals;

/// <summary>A goal that suits only some numbers of suits, or only one of the two games.</summary>
public class SpiderGoal : KDRGoal
{
    public bool validForOneSuit { get; set; } = true;

    public bool validForTwoSuit { get; set; } = true;

    public bool validForThreeSuit { get; set; } = true;

    public bool validForFourSuit { get; set; } = true;

    /// <summary>Its Play button deals Spiderette, whichever game the player has chosen.</summary>
    public bool validForOnlySpiderette { get; set; }

    public bool validForOnlySpider { get; set; }

    internal static bool IsSpideretteOffered => SpiderGameManager.AsGM?.gameLogic.SpideretteAvailable() == true;

    public override bool IsGoalValidForSettings() => SpiderGameManager.AsGM?.gameSettings.numSuitsOptionDesired switch
    {
        1 => validForOneSuit,
        2 => validForTwoSuit,
        3 => validForThreeSuit,
        4 => validForFourSuit,
        _ => true,
    };
}
