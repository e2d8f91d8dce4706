/*
 * Turns an event's config and variants JSON into a new definition. The public method copies this
 * definition, lets the two update methods write into the copy, and hands it out only when the
 * reading succeeds and IsValid agrees. Both updates run through AttemptToRead, which turns a
 * FormatException into a log entry and false. An accepted text is kept in the copy, so once saved
 * it can rebuild the event without parameters.
 */
using Game.Goals;
using static Game.Foundation.KDRUtil;

namespace Game.Weekly;

// The makers describe an event in two JSON texts among their parameters.
public sealed partial class KDRCommunityEventDefinition
{
    /// <summary>A new definition from this one and the texts; null when they are missing or wrong.</summary>
    /// <param name="useAdParams">The parameters come before the texts that were kept.</param>
    public KDRCommunityEventDefinition? AttemptToGetAdParamsUpdatedDefinition(bool tryUpdateVariants, bool useAdParams)
    {
        // The copy is shallow, but the updates assign new lists instead of changing the shared
        // ones, so a failure halfway leaves this definition as it was.
        KDRCommunityEventDefinition updated = Copy();
        // Set before the config is read, because these then serve as its defaults: a text without
        // beforePlayableDayCount gives 1, whatever this definition had.
        updated.eventBeforePlayableDayCount = updated.eventAfterPlayableDayCount = 1;
        if (tryUpdateVariants && !updated.AttemptUpdateVariants(Text("Variants", lastAdParamsVariantsString))) return null;
        // IsValid comes last since it compares the config with the variants: three
        // tierRequirements need three reward lists in each variant.
        return updated.AttemptUpdateConfig(Text("Config", lastAdParamsConfigString)) && updated.IsValid() ? updated : null;

        // Chosen for each text alone: an empty parameter falls back to the kept text.
        string Text(string name, string kept) =>
            useAdParams && KDRAdManager.GetAdParamString(GetSaveLoadPrefix() + name, "") is { Length: > 0 } text ? text : kept;
    }

    private bool AttemptUpdateConfig(string text) => AttemptToRead("config", text, config =>
    {
        minimumVersionCode = config.TryGetInt("minVersion", defaultValue: minimumVersionCode);
        requiredBucket = config.TryGetString("bucket") ?? requiredBucket;
        serverEventId = config.TryGetInt("serverID", defaultValue: serverEventId);
        usesSharedPlatform = config.TryGetBool("usesSharedPlatform", defaultValue: usesSharedPlatform);
        eventBeforePlayableDayCount = config.TryGetInt("beforePlayableDayCount", defaultValue: eventBeforePlayableDayCount);
        eventAfterPlayableDayCount = config.TryGetInt("afterPlayableDayCount", defaultValue: eventAfterPlayableDayCount);
        // A number that the enum lacks, such as 2, leaves the goal as it is.
        if ((CommunityEventGoal)config.TryGetInt("goalType") is var goal && Enum.IsDefined(goal)) goalType = goal;
        helperThresholdPerDay = config.TryGetListOfInt("helperThresholds", defaultValue: helperThresholdPerDay);
        helperRankingTiers = config.TryGetListOfInt("helperTiers", defaultValue: helperRankingTiers);
        startDate = config.TryGetDate("startDate", throwException: true);
        endDate = config.TryGetDate("endDate", throwException: true);
        if (endDate <= startDate) throw new FormatException("End date is before start date");
        tierRequirements = config.TryGetListOfInt("tierRequirements", throwException: true).ConvertAll(count => new KDRCommunityEventTierRequirements(count));
        // Stays last, so that a text that throws above is not kept.
        lastAdParamsConfigString = text;
    });

    private bool AttemptUpdateVariants(string text) => AttemptToRead("variants", text, all =>
    {
        // The keys only lead to the entries; a variant's id comes from its own ID field.
        variants = [.. all.GetKeys().Select(key => ReadVariant(all.TryGetObjectDictionary(key, throwException: true)!))];
        lastAdParamsVariantsString = text;
    });

    /// <summary>A wrong text costs only its own event.</summary>
    private bool AttemptToRead(string what, string text, Action<JSonObjectDictionary> read)
    {
        // With nothing to read, it fails without a log entry.
        if (text == "") return false;
        try
        {
            read(DeserializeJSonStringToDictionary(text) ?? throw new FormatException("It is no JSON object"));
            return true;
        }
        catch (FormatException error)
        {
            KDRLogger.LogError($"Couldn't parse adparam {what} dictionary for {eventId}. \n Error: {error.Message} \n\n Dictionary String: {text}");
            return false;
        }
    }

    // asked to throw, the lookups below never answer null
    private static KDRCommunityEventVariant ReadVariant(JSonObjectDictionary variant)
    {
        string id = variant.TryGetString("ID", throwException: true)!, name = variant.TryGetString("name", throwException: true)!;
        // One inner list per tier: [[a], [b, c]] makes two tiers, the second with two rewards.
        return new(id, name, variant.TryGetList<List<object?>>("rewards", throwException: true)!.ConvertAll(tier => tier.Count == 0
            ? throw new FormatException($"Variant '{id}' has a tier without rewards")
            : new KDRCommunityEventTierRewards(tier.ConvertAll(ReadReward))));

        KDRCommunityEventTierReward ReadReward(object? entry) => entry is not JSonObjectDictionary reward
            ? throw new FormatException($"Variant '{id}' has non-dictionaries in one of its rewards lists")
            : new(reward.TryGetInt("resourceID", throwException: true), (KDRVisualCustomizationRewardType)reward.TryGetInt("resourceType", throwException: true),
                reward.TryGetString("resourcePath") ?? "");
    }
}
