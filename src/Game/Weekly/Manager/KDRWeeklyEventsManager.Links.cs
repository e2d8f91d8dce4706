/*
 * Handles two links. The first ends a new player's delay and leaves the opening of the map to
 * EventLinks; the second archives past weeks as completed, through RecordWeek, once Restore has
 * accepted the hash.
 */
using Game.Events;

namespace Game.Weekly;

// The link that opens the map, and the one by which the support gives lost badges back.
public partial class KDRWeeklyEventsManager : KDRILinkHandler
{
    private static readonly RestoreLink Restore = new("brst", "WeeklyBadgesRestoreSecret");

    public virtual bool AttemptHandleLink(string link, string linkParams, KDRLinkManager.HandlingContext context)
    {
        if (!IsFeatureEnabled()) return false;
        ForceDelayedStartHasPassed();
        // Must follow the call above, which compares the old date with the clock to see whether
        // the button's badge needs an update.
        delayedStartDate = DateTime.MinValue;
        return EventLinks.Follow(UI.IsSagaMapEnabled(), () => UI.ShowWeeklyEventSagaMap(unlockNextLevel: false));
    }

    /// <param name="param">How many weeks before this one get their highest badge.</param>
    public void AttemptBadgeCollectionRestoreFromUrl(string param, string hash)
    {
        if (!Restore.IsGenuine(param, hash))
        {
            KDRLogger.LogErrorFormat("Weekly events badge collection restore hash code does not match. Param = {0}, restore hash = {1}.", param, hash);
            return;
        }
        int count = param.ToInt32(-1);
        if (count < 1) KDRLogger.LogErrorFormat("Skipping Badge Restore: Number of badges to restore is out of range. Restore badges = {0}.", count);
        for (int week = 1; week <= count; week++)
        {
            DateTime start = currentEventStartDate.AddDays(-NUM_DAYS_IN_WEEK * week);
            if (start < dateFeatureIntroduced) break;
            // Ranks count from 1, so the number of badge levels is the highest rank: three levels
            // give rank 3.
            RecordWeek(start, (KDRWeeklyEventBadgeStatus)dealsToBadgeStatus.Count, isCompleted: true);
        }
    }
}
