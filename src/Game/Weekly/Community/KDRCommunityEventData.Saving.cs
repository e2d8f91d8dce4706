/*
 * Writes one event's state for the player under fixed keys and reads it back; the manager adds a
 * prefix for each definition, which keeps the events apart. Both directions handle the base data
 * and the completed flag first and stop there if ShouldIgnoreEvent says so. A key that is missing
 * gives its default on loading.
 */
namespace Game.Weekly;

// Of an event that is over, only that is kept.
public sealed partial class KDRCommunityEventData
{
    /// <summary>
    /// VariantKey reads like a flag, but its value is the id of the chosen variant. Renaming any of
    /// these strings makes existing saves fall back to the defaults.
    /// </summary>
    private const string CompletedKey = "HasCompletedEvent", VariantKey = "HasShownVariantPopup", WinsKey = "PlayerWins", ShareKey = "MaxHelperPercentage";
    private const string StartingSoonKey = "HasShownStartingSoon", StartKey = "HasShownEventStartPopup", EndKey = "HasShownEventEndPopup";
    private const string TierPopupsKey = "HasShownUnlockedTier-Array", TierMessagesKey = "HasShownPlayfieldMessage-TierUnlockedArray";
    private const string IntroKey = "HasShownPlayfieldMessage-Intro", ExpiringKey = "HasShownPlayfieldMessage-Expiring";

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(CompletedKey, hasCompletedEvent);
        // The completed flag must be written before this return, as it is what keeps a finished
        // event ignored after the next load.
        if (ShouldIgnoreEvent()) return;
        writer.SetBool(StartKey, hasShownEventStartPopup);
        writer.SetBool(EndKey, hasShownEventEndPopup);
        if (!string.IsNullOrEmpty(variantSelected)) writer.SetString(VariantKey, variantSelected);
        writer.SetInt(WinsKey, playerWins);
        writer.SetFloat(ShareKey, maxHelperPercentage);
        writer.SetBool(StartingSoonKey, hasShownEventStartingSoonPopup);
        writer.SetString(TierPopupsKey, KDRUtil.SerializeBoolArrayToString(hasShownUnlockedPopupForTier));
        writer.SetBool(IntroKey, hasShownPlayfieldMessage_Intro);
        writer.SetString(TierMessagesKey, KDRUtil.SerializeBoolArrayToString(hasShownPlayfieldMessage_TierUnlocked));
        writer.SetBool(ExpiringKey, hasShownPlayfieldMessage_Expiring);
        serverData.SaveMyData(writer);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        hasCompletedEvent = reader.GetBool(CompletedKey, false);
        // ShouldIgnoreEvent reads the status as well as the completed flag, so both have to be set
        // before it is asked.
        SetTimedEventStatus();
        if (ShouldIgnoreEvent()) return;
        hasShownEventStartPopup = reader.GetBool(StartKey, false);
        hasShownEventEndPopup = reader.GetBool(EndKey, false);
        variantSelected = reader.GetString(VariantKey, null);
        playerWins = reader.GetInt(WinsKey, 0);
        maxHelperPercentage = reader.GetFloat(ShareKey, 0);
        hasShownEventStartingSoonPopup = reader.GetBool(StartingSoonKey, false);
        hasShownUnlockedPopupForTier = ReadTierFlags(TierPopupsKey);
        hasShownPlayfieldMessage_Intro = reader.GetBool(IntroKey, false);
        hasShownPlayfieldMessage_TierUnlocked = ReadTierFlags(TierMessagesKey);
        hasShownPlayfieldMessage_Expiring = reader.GetBool(ExpiringKey, false);
        serverData.LoadMyData(reader);

        // Gives at least one flag for each tier, because the searches and fills over the reached
        // tiers would throw on a shorter array.
        bool[] ReadTierFlags(string key) => KDRUtil.DeserializeStringToBoolArray(reader.GetString(key, "")) is var flags && flags.Length >= GetMaximumNumberOfTiers()
            ? flags
            : new bool[GetMaximumNumberOfTiers()];
    }
}
