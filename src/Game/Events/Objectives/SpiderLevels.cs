namespace Game.Events;

/// <summary>What holds for the levels of every event in Spider.</summary>
public static class SpiderLevels
{
    public const int ONE_SUIT_OBJECTIVES_INDEX = 0, TWO_SUIT_OBJECTIVES_INDEX = 1;

    /// <summary>Players of three and four suits get two.</summary>
    public static int GetNumberOfSuitsForEvent(IObjectiveEvent played) =>
        played.FixedNumberOfSuits ?? (SpiderGameManager.AsGM!.gameSettings.numSuitsOptionDesired < 2 ? 1 : 2);

    /// <summary>True when the flow was using the set of the other number of suits.</summary>
    public static bool UpdateActiveObjectiveType(ObjectiveFlow flow)
    {
        int wanted = GetNumberOfSuitsForEvent(flow.owner) == 1 ? ONE_SUIT_OBJECTIVES_INDEX : TWO_SUIT_OBJECTIVES_INDEX;
        if (flow.activeDealObjectiveSetIndex == wanted) return false;
        flow.activeDealObjectiveSetIndex = wanted;
        return true;
    }

    /// <summary>A floating header is seen only while the toolbar is away. A band has room for the objective as it is.</summary>
    public static bool ShouldHideToolbarToShowHeaderObjective() =>
        KDRUIManager.isLandscape && KDRUIManager.instance is { } ui && ui.toolBar.IsToolbarShowing()
        && ui.inGameHeader.currentlyDisplayedElement.configuration == KDRHeaderElements.Configuration.Floating;
}
