/*
 * Decides which promotion stands under which tag and keeps the texture of each one loaded while it
 * stands there. ReassignAllZqxAdTags empties all places and fills them again in the order of
 * crossPromoAdTags, while ReloadCrossPromoAd renews a single one; both go through
 * AssignZqxAdForTag. Buttons learn of the outcome through the two events and then fetch picture
 * and title with PopulateCrossPromoButton. The badge of the tray is decided here too, from the
 * current and the last used id.
 */
namespace Game.Services;

// Which promotion stands in which place. A place is named by its tag.
public partial class KDRCrossPromoManager
{
    public const string SingleResultTag = "result", RESULTS_SCREEN_TAG_PREFIX = "results-";
    public const int PlacesInTray = 10;

    private const int DaysBeforeFirstBadge = 3;

    private readonly Dictionary<string, KDRCrossPromoSpotData> zqxAssignedPromos = [];
    private string currentTrayBadgeId = "", lastUsedTrayBadgeId = "";
    private int currentResultPromoIndex;

    /// <summary>With the tag, each time that it gets a promotion.</summary>
    public KDREvent<string> CrossPromoAdReady { get; } = new();

    /// <summary>With a tag whose promotion is gone, and whose picture with it.</summary>
    public KDREvent<string> CrossPromoAdWithdrawn { get; } = new();

    public static IEnumerable<string> TrayTags => Enumerable.Range(1, PlacesInTray).Select(place => $"tray{place}");

    /// <summary>In the order in which they are filled.</summary>
    public virtual IEnumerable<string> crossPromoAdTags =>
        TrayTags.Concat(resultsScreenTrayEnabled ? TrayTags.Select(tag => RESULTS_SCREEN_TAG_PREFIX + tag) : [SingleResultTag]);

    /// <summary>
    /// Looks for the word inside the tag, so "result" and "results-tray1" both count, and "tray1"
    /// doesn't.
    /// </summary>
    public static bool IsAdTagForResultsPromo(string tag) => tag.Contains(SingleResultTag);

    public bool IsCrossPromoAdReady(string tag) => zqxAssignedPromos.ContainsKey(tag);

    public void PopulateCrossPromoButton(KDRCrossPromoButton button)
    {
        if (zqxAssignedPromos.GetValueOrDefault(button.crossPromoTag) is { imageTexture: { } picture } promo)
            button.SetImageAndTitle(picture, promo.entry.titleText);
    }

    /// <summary>After an impression the single button of the results moves on to the next promotion.</summary>
    public void ReloadCrossPromoAd(string tag)
    {
        if (IsCrossPromoAdReady(tag)) AssignZqxAdForTag(tag);
    }

    public bool ShouldBadgeCrossPromoTray() =>
        currentTrayBadgeId.Length > 0 && currentTrayBadgeId != lastUsedTrayBadgeId
        && (KDRDateTime.Now - KDRGameManagerBase.instance!.freshInstallDateTime).TotalDays >= DaysBeforeFirstBadge;

    public void ClearCrossPromoBadge()
    {
        // An empty current id must not wipe out the one remembered from before.
        if (currentTrayBadgeId.Length > 0) lastUsedTrayBadgeId = currentTrayBadgeId;
    }

    private void ReassignAllZqxAdTags()
    {
        // Noted before the clearing, as only tags that were filled and now stay empty get the
        // withdrawn event. Those filled again have already had the ready event.
        string[] filledBefore = [.. zqxAssignedPromos.Keys];
        foreach (KDRCrossPromoSpotData promo in zqxAssignedPromos.Values) promo.UnloadResources();
        zqxAssignedPromos.Clear();
        foreach (string tag in crossPromoAdTags) AssignZqxAdForTag(tag);
        foreach (string tag in filledBefore.Except(zqxAssignedPromos.Keys)) CrossPromoAdWithdrawn.Trigger(tag);
        KDRUIManager.instance?.RefreshToolbarButtons();
    }

    private void AssignZqxAdForTag(string tag)
    {
        // Releasing the former promotion first also makes it free to be chosen again for this tag.
        if (zqxAssignedPromos.Remove(tag, out KDRCrossPromoSpotData? before)) before.UnloadResources();
        bool isResults = IsAdTagForResultsPromo(tag);
        if (isResults && resultsScreenTrayEnabled) currentResultPromoIndex = 0;
        // The single button takes turns through the results list. A tray's place takes the first
        // promotion that no place holds and whose picture loads. The holding is checked before the
        // loading, since a load would destroy the texture that another place is showing.
        KDRCrossPromoSpotData? found = isResults && !resultsScreenTrayEnabled
            ? FindNextInTheRound()
            : ListOf(isResults).Promos.Find(promo => !zqxAssignedPromos.ContainsValue(promo) && LoadPicture(promo));
        if (found is null) return;
        zqxAssignedPromos[tag] = found;
        CrossPromoAdReady.Trigger(tag);
    }

    private KDRCrossPromoSpotData? FindNextInTheRound()
    {
        List<KDRCrossPromoSpotData> promos = resultsList.Promos;
        // The index is saved and rises with impressions, so it can lie past the end: with 3
        // promotions, 3 becomes 0.
        if (currentResultPromoIndex < 0 || currentResultPromoIndex >= promos.Count) currentResultPromoIndex = 0;
        // Begins at the index and wraps round: from 2 in a list of 4 it tries 2, 3, 0, 1 and stops
        // at the first whose picture loads.
        KDRCrossPromoSpotData? found = promos.Skip(currentResultPromoIndex).Concat(promos.Take(currentResultPromoIndex)).FirstOrDefault(LoadPicture);
        if (found is not null) currentResultPromoIndex = promos.IndexOf(found);
        return found;
    }

    private bool LoadPicture(KDRCrossPromoSpotData promo) =>
        crossPromoImageCache.IsImageCached(promo.entry.imageUrl) && promo.LoadImageTexture(crossPromoImageCache) is not null;
}
