/*
 * Keeps whether settings and goals are badged, marks the buttons around the table and tells
 * listeners on other screens. The state is stored before the event is triggered, so a listener
 * that joins later starts with the right value.
 */
namespace Game.UI;

// Screens that have their own buttons for settings and goals mark them as the table does.
public abstract partial class KDRUIManager
{
    private readonly KDREvent<bool> onSettingsBadgeChanged = new(), onGoalsBadgeChanged = new();
    private bool isSettingsBadged, isGoalsBadged;

    protected virtual bool HasSettingsInHeader => inGameHeader.GetSettingsButton().Active;

    public virtual void SetSettingsButtonBadgeVisible(bool visible)
    {
        isSettingsBadged = visible;
        // Header or toolbar is chosen at the time of the call; only that one button is updated.
        if (HasSettingsInHeader) inGameHeader.SetBadgeVisibleForSettingsButton(visible);
        else toolBar.ShowBadge(KDRToolbarButtons.Settings, visible);
        onSettingsBadgeChanged.Trigger(visible);
    }

    public virtual void BadgeGoalsButton(bool visible)
    {
        isGoalsBadged = visible;
        toolBar.ShowBadge(KDRToolbarButtons.Goals, visible);
        onGoalsBadgeChanged.Trigger(visible);
    }

    /// <summary>The listener hears the present state at once.</summary>
    public void AddSettingsBadgeListener(Action<bool> listener) => Listen(onSettingsBadgeChanged, listener, isSettingsBadged);

    public void AddGoalsBadgeListener(Action<bool> listener) => Listen(onGoalsBadgeChanged, listener, isGoalsBadged);

    private static void Listen(KDREvent<bool> change, Action<bool> listener, bool now)
    {
        // Unsubscribes first so that a listener added a second time isn't subscribed twice.
        change.Unsubscribe(listener);
        change.Subscribe(listener);
        listener(now);
    }
}
