/*
 * Handles two kinds of link. One opens the hub, by way of EventLinks, under the destination
 * registered in Created. The other carries pairs of name and number, which are checked against a
 * hash and then passed to the event managers one pair at a time.
 */
using System.Text.RegularExpressions;

namespace Game.Events;

// The link that opens the hub, and the one by which the support gives lost badges back.
public partial class KDREventsHubManager : KDRILinkHandler
{
    /// <summary>
    /// Group 1 is the name and group 2 the number. The separator isn't part of a match, so
    /// "holiday:3|travel:2" simply gives two matches.
    /// </summary>
    private const string RESTORE_DATA_REGEX_FORMAT = @"(\w{1,}):(\d+)";

    private static readonly RestoreLink Restore = new("mrst", "BadgeBookRestoreSecret");

    /// <summary>
    /// A hub that is already displayed counts as handled and isn't opened again. Without the
    /// feature the answer is false.
    /// </summary>
    public virtual bool AttemptHandleLink(string link, string linkParams, KDRLinkManager.HandlingContext context) =>
        IsFeatureAvailable()
        && EventLinks.Follow(isOpen: eventsHubController is not null && UI.IsViewDisplayed(eventsHubController), () => ShowEventsHub(showInstantly: false));

    /// <param name="restoreParam">Such as "holiday:3|travel:2": how many weeks of each kind.</param>
    public void AttemptRewardCollectionRestoreFromUrl(string restoreParam, string restoreHash)
    {
        // A separator that arrives escaped, as in "holiday:3%7Ctravel:2", is decoded before the
        // check, because the hash is compared with the decoded text.
        if (!restoreParam.Contains('|') && restoreParam.Contains("%7C")) restoreParam = Uri.UnescapeDataString(restoreParam);
        if (!Restore.IsGenuine(restoreParam, restoreHash))
        {
            KDRLogger.LogErrorFormat("Data restore hash code does not match. Restore data = {0}, restore hash = {1}.", restoreParam, restoreHash);
            return;
        }
        // Zero and the fallback of -1 are both passed over, so "holiday:0" restores nothing while
        // the other pairs still count.
        foreach (Match pair in RestorePairs().Matches(restoreParam))
            if (pair.Groups[2].Value.ToInt32(-1) is > 0 and var weeks) AttemptRewardCollectionRestore(pair.Groups[1].Value, weeks);
    }

    public virtual void AttemptRewardCollectionRestore(string eventName, int value)
    {
        // The name is offered to all managers, since the hub doesn't know which of them it belongs
        // to.
        foreach (KDRIEventManager manager in eventManagers) manager.AttemptRewardCollectionRestore(eventName, value);
    }

    protected override void Created()
    {
        base.Created();
        EventLinks.Register(this, "events");
    }

    [GeneratedRegex(RESTORE_DATA_REGEX_FORMAT)]
    private static partial Regex RestorePairs();
}
