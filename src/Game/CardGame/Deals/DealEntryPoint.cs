/*
 * Names the places from which a deal can be started, as plain strings that fit
 * KDRDealBase.SetDealEntryPoint; the deal keeps such a text and stores it with its other data.
 */
namespace Game.CardGame;

/// <summary>Where a deal can be started from.</summary>
public static class DealEntryPoint
{
    /// <summary>
    /// A saved deal holds the text itself, so a changed value no longer equals what older saves
    /// contain. None is a text like the others: a deal that was never given an entry point holds an
    /// empty string instead.
    /// </summary>
    public const string
        None = "None",
        Launch = "Launch",
        Goal = "Goal",
        NextDeal = "NextDeal",
        TryNow = "TryNow",
        PlayMenu = "PlayMenu",
        OutOfMovesPrompt = "OutOfMovesPrompt",
        DailyChallengePrompt = "DailyChallengePrompt",
        DailyChallengeScreen = "DailyChallengeScreen",
        ShowMeHowToWin = "ShowMeHowToWin",
        CalendarPlayDC = "CalendarPlayDC",
        CalendarRedealDC = "CalendarRedealDC",
        CalendarPlayFutureDC = "CalendarPlayFutureDC",
        ResultsPlayFutureDC = "ResultsPlayFutureDC",
        PlayLevelXButtonNoRVIcon = "PlayLevelXButtonNoRVIcon",
        PlayLevelXButtonHasRVIcon = "PlayLevelXButtonHasRVIcon",
        CurrentActiveLevelNode = "CurrentActiveLevelNode",
        BlockerPromptUnlockLevelsButton = "BlockerPromptUnlockLevelsButton",
        EventHubPlayButton = "EventHubPlayButton",
        ObjectiveIncompletePromptRetryButton = "ObjectiveIncompletePromptRetryButton",
        ObjectiveIncompletePromptNewDealButton = "ObjectiveIncompletePromptNewDealButton",
        ObjectiveNoMoreMovePromptRetryButton = "ObjectiveNoMoreMovePromptRetryButton",
        ObjectiveNoMoreMovePromptNewDealButton = "ObjectiveNoMoreMovePromptNewDealButton";
}
