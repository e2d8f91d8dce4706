/*
 * Tells the stacked and the persistent views when the server time's date differs from the last one
 * seen, which includes the first call.
 */
namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    private DateTime lastDay;

    private void FollowTheDay()
    {
        DateTime today = KDRServerTimeManager.Now.Date;
        if (today == lastDay) return;
        lastDay = today;
        // Goes by index, because a handler that opens or closes a view would break a foreach.
        for (int i = 0; i < displayedViews.Count; i++) (displayedViews[i] as IDayChangedHandler)?.HandleDayChanged();
        foreach (KDRIPersistentUI view in persistentViews) (view as IDayChangedHandler)?.HandleDayChanged();
    }
}
