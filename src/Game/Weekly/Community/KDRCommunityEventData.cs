/*
 * Holds what the player has chosen, won and been shown in one event, and answers which popup or
 * toolbar message is due. It opens nothing itself: the manager asks the ShouldShow methods, shows
 * the popup and has the matching flag set. Their answers depend on currentEventStatus, so the
 * status must have been refreshed before. Two arrays indexed by tier keep apart what popups and
 * toolbar messages have told, and both must be at least as long as the list of tiers.
 */
using static Game.Weekly.KDRTimedEventStatus;

namespace Game.Weekly;

/// <summary>An A/B-test manager that offers it can keep an event to one bucket of players.</summary>
public interface KDRICommunityEventABTest
{
    string GetCommunityEventBucketName();
}

/// <summary>Where the player stands in one community event, and what he has been told of it.</summary>
public sealed partial class KDRCommunityEventData : KDRTimedEventData<KDRCommunityEventDefinition>
{
    /// <summary>
    /// A definition whose minimumVersionCode is higher than this can't be activated.
    /// </summary>
    private const int currentVersionCode = 1;

    private bool[] hasShownUnlockedPopupForTier = [], hasShownPlayfieldMessage_TierUnlocked = [];
    private bool hasShownPlayfieldMessage_Intro, hasShownPlayfieldMessage_Expiring;

    public KDRCommunityEventData(KDRCommunityEventDefinition definition) : base(definition) => FitTierFlags();

    public KDRCommunityEventServerData serverData { get; } = new();

    /// <summary>It is over for this player, and never comes back.</summary>
    public bool hasCompletedEvent { get; set; }

    /// <summary>Null before the choice.</summary>
    public string? variantSelected { get; private set; }

    public int playerWins { get; set; }

    public bool hasShownEventStartingSoonPopup { get; set; }

    public bool hasShownEventStartPopup { get; set; }

    public bool hasShownEventEndPopup { get; set; }

    public override void SetTimedEventDefinition(KDRCommunityEventDefinition replacement)
    {
        base.SetTimedEventDefinition(replacement);
        FitTierFlags();
    }

    public override void HandleAdParamsReady()
    {
        if (!ShouldIgnoreEvent() && eventDefinition.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants: false, useAdParams: true) is { } updated)
            SetTimedEventDefinition(updated);
    }

    /// <summary>
    /// An active event isn't ignored for having elapsed, which leaves time to show its end; only
    /// completion or losing its active state does that.
    /// </summary>
    public bool ShouldIgnoreEvent() => hasCompletedEvent || !isActiveEvent && currentEventStatus == Elapsed;

    public bool IsEligibleForCurrentVersion() => eventDefinition.minimumVersionCode <= currentVersionCode;

    /// <summary>
    /// If the current A/B-test manager doesn't offer buckets, or there is none, no event is held
    /// back.
    /// </summary>
    public bool IsEligibleForCurrentBucket() => KDRABTestManager.instance is not KDRICommunityEventABTest test
        || eventDefinition.requiredBucket == "" || eventDefinition.requiredBucket == test.GetCommunityEventBucketName();

    public bool ShouldShowChoicePopup() => string.IsNullOrEmpty(variantSelected) && currentEventStatus is BeforePlayable or Playable;

    public bool ShouldShowStartingSoonPopup() => !hasShownEventStartingSoonPopup && currentEventStatus == BeforePlayable;

    public bool ShouldShowStartPopup() => !hasShownEventStartPopup && currentEventStatus == Playable;

    /// <summary>
    /// The end comes early when all tiers are reached, even while the event is playable. The
    /// comparison relies on the statuses being declared in order of time.
    /// </summary>
    public bool ShouldShowEndPopup() => hasParticipatedInEvent && !hasShownEventEndPopup && (currentEventStatus >= AfterPlayable || AreAllTiersReached);

    /// <summary>
    /// Only the flags of reached tiers are searched. With flags true, false, false and two tiers
    /// reached, the next is index 1; with one reached it is -1 and no popup is due.
    /// </summary>
    public bool ShouldShowUnlockedPopup() => GetTierForNextUnlockPopup() >= 0;

    /// <summary>-1 when every tier that is reached has been told.</summary>
    public int GetTierForNextUnlockPopup() => Array.IndexOf(hasShownUnlockedPopupForTier, false, 0, GetNumberOfTiersCompleted());

    /// <summary>
    /// Until this is called, GetTierForNextUnlockPopup keeps answering with the same tier.
    /// </summary>
    public void MarkUnlockPopupShown(int tier) => hasShownUnlockedPopupForTier[tier] = true;

    /// <summary>Who joins late isn't told of the tiers that were reached without him.</summary>
    public void ChooseVariant(string? variantId)
    {
        (variantSelected, hasParticipatedInEvent) = (variantId, true);
        // With two tiers reached at the time of the choice, flags 0 and 1 are set, and index 2 is
        // the first to be announced.
        Array.Fill(hasShownUnlockedPopupForTier, true, 0, GetNumberOfTiersCompleted());
        Array.Fill(hasShownPlayfieldMessage_TierUnlocked, true, 0, GetNumberOfTiersCompleted());
    }

    /// <summary>What the strip has not said yet; it counts as said afterwards.</summary>
    public string? TakeToolbarMessage()
    {
        if (!hasShownPlayfieldMessage_Intro)
        {
            hasShownPlayfieldMessage_Intro = true;
            return KDRLocalization.Get(LocKey.KDR.COMMUNITY_EVENTS_BUTTON_MESSAGE_FIRST);
        }
        int reached = GetNumberOfTiersCompleted(), remaining = GetMaximumNumberOfTiers() - reached;
        // Only the highest reached tier decides whether there is news. The fill below marks the
        // lower ones too, so three tiers reached at once give one message.
        bool isNews = reached > 0 && !hasShownPlayfieldMessage_TierUnlocked[reached - 1];
        Array.Fill(hasShownPlayfieldMessage_TierUnlocked, true, 0, reached);
        if (isNews && remaining > 0)
        {
            return KDRLocalization.Get(remaining == 1 ? LocKey.KDR.COMMUNITY_EVENTS_BUTTON_MESSAGE_UNLOCK_SINGULAR
                : LocKey.KDR.COMMUNITY_EVENTS_BUTTON_MESSAGE_UNLOCK_PLURAL, GetSelectedVariantName());
        }
        // Once all tiers are reached, a reminder that time is running out has no use, so it counts
        // as said.
        hasShownPlayfieldMessage_Expiring |= remaining == 0;
        // Speaks only in the last day: six hours left is 0.25 and goes on, 36 hours is 1.5 and
        // returns null with the flag still unset, so that the reminder can come later.
        if (hasShownPlayfieldMessage_Expiring || (eventDefinition.endDate - KDRDateTime.Now).TotalDays is <= 0 or >= 1) return null;
        hasShownPlayfieldMessage_Expiring = true;
        return KDRLocalization.Get(LocKey.KDR.COMMUNITY_EVENTS_BUTTON_MESSAGE_EXPIRES_SOON);
    }

    /// <summary>The makers may add tiers to an event that runs.</summary>
    private void FitTierFlags()
    {
        // Growing from three tiers to five keeps the three flags and adds two that are false. The
        // arrays never shrink, so a shorter definition loses no flags.
        Array.Resize(ref hasShownUnlockedPopupForTier, Math.Max(hasShownUnlockedPopupForTier.Length, GetMaximumNumberOfTiers()));
        Array.Resize(ref hasShownPlayfieldMessage_TierUnlocked, Math.Max(hasShownPlayfieldMessage_TierUnlocked.Length, GetMaximumNumberOfTiers()));
    }
}
