/*
 * Holds the profile and the unlockable rewards for as long as the game manager lives, and adds two
 * attempts to show a message, which return whether they did so that a caller can go on to
 * something else.
 */
using Game.Goals;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public KDRPlayerProfile playerProfile { get; } = new();

    public KDRVisualCustomizationUnlockableRewards visualCustomizationUnlockableRewards { get; } = new();

    private bool AttemptToShowGoalsOfReminder()
    {
        if (!enteredFromGoalsNotification || KDRGoalsManager.IfEnabled is not { } goals) return false;
        goals.ShowGoals();
        return true;
    }

    /// <summary>
    /// Comparing with true turns the null of a missing progression manager into false.
    /// </summary>
    private static bool AttemptToShowExperienceEvent() => KDRProgressionManager.instance?.progressionEvent.AttemptToShowEventMessage() == true;
}
