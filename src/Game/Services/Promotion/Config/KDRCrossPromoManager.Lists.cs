/*
 * Fills and orders the promotion lists of the toolbar and the results. Fill turns the
 * configuration's entries into valid promotions and asks for their images; once the downloads are
 * complete, the ad tags are assigned anew. When a tray is about to open, OnTrayWillOpen may take
 * the next ordering, which builds a new list from the present one, so the tags are assigned again
 * there too.
 */
namespace Game.Services;

// The promotions of the toolbar and of the results, in their order. Installed apps may go last.
public partial class KDRCrossPromoManager
{
    private readonly PromotionList toolbarList = new(), resultsList = new();
    private string lastResultsId = "", zqxCrossPromoTrayOpenTracker = "";

    public bool midSessionTrayVariationFeatureEnabled => midSessionTrayVariationSupported && cachedEndpointUrl.Contains("promotionordering");

    public int GetNumberOfHighPriorityPromos() => toolbarList.Promos.Count(promo => !promo.GoesToTheBack);

    public bool ShouldTrayResetScrollPositionOnOpen(bool isResults) =>
        midSessionTrayVariationFeatureEnabled && ListOf(isResults).Variations.hasMultipleVariations;

    /// <summary>The tray takes its next order, if it has any. What that leaves out stays out until the next load.</summary>
    public void OnTrayWillOpen(bool isResults)
    {
        PromotionList list = ListOf(isResults);
        if (!midSessionTrayVariationFeatureEnabled || !list.Variations.isValid) return;
        list.Promos = GetOrderedPromoList(list.Promos, list.Variations.GetNextOrdering());
        ReassignAllZqxAdTags();
    }

    /// <summary>
    /// OrderBy is stable and puts false before true: if A goes to the back, then A, B, C becomes B,
    /// C, A.
    /// </summary>
    private static List<KDRCrossPromoSpotData> GetSortedPromoList(IEnumerable<KDRCrossPromoSpotData> promos) => [.. promos.OrderBy(promo => promo.GoesToTheBack)];

    /// <summary>
    /// With promotions 1, 2, 3 and the order 3, 9, 1 the result is 3, 1: the unknown 9 and the
    /// unnamed 2 drop out. If 3 goes to the back, it is 1, 3.
    /// </summary>
    private static List<KDRCrossPromoSpotData> GetOrderedPromoList(List<KDRCrossPromoSpotData> promos, CrossPromoTrayPromotionOrdering ordering) =>
        GetSortedPromoList((ordering.orderedPromotionIds ?? []).Select(id => promos.Find(promo => promo.entry.id == id)).OfType<KDRCrossPromoSpotData>());

    private PromotionList ListOf(bool isResults) => isResults ? resultsList : toolbarList;

    private void InitializeCpxTrayResultsFromConfig(CrossPromoJsonConfigObject config)
    {
        ParseTrayPromosFromConfig(config.tray);
        ParseResultPromosFromConfig(config.resultscreen);
        crossPromoImageCache.WaitForAllDownloadsToComplete(ReassignAllZqxAdTags);
    }

    private void ParseTrayPromosFromConfig(CrossPromoTrayJsonConfigObject? tray)
    {
        Fill(toolbarList, tray);
        // Without promotions the list is empty by now, but the badge and the tracker keep their
        // former values.
        if (tray?.promotions is not null) (currentTrayBadgeId, zqxCrossPromoTrayOpenTracker) = (tray.badgeId, tray.zqxTrayOpenTracker);
    }

    private void ParseResultPromosFromConfig(CrossPromoResultsJsonConfigObject? results)
    {
        Fill(resultsList, results);
        if (results?.promotions is null) return;
        // An unchanged id lets the round go on where it was, so reloading the same configuration
        // doesn't begin it again.
        if (results.resetIndexId != lastResultsId) (currentResultPromoIndex, lastResultsId) = (0, results.resetIndexId);

        // a single button shows installed apps only when nothing else is left
        if (!resultsScreenTrayEnabled && resultsList.Promos is [{ GoesToTheBack: false }, ..]) resultsList.Promos.RemoveAll(promo => promo.GoesToTheBack);
    }

    private void Fill(PromotionList list, PromotionListJsonObject? source)
    {
        list.Promos = GetSortedPromoList((source?.promotions ?? []).OfType<SpotPromoJsonObject>()
            .Select(entry => new KDRCrossPromoSpotData(entry, IsAppInstalled(entry.androidBundleId)))
            .Where(promo => promo.isValid));
        list.Promos.ForEach(promo => promo.CacheImage(crossPromoImageCache));
        // The new variations count from zero, so each load that brings promotions starts again
        // with the first ordering.
        if (source?.promotions is not null) (list.OrderTracker, list.Variations) = (source.zqxPromotionOrderTracker, new(source.promotionOrderings));
    }

    private sealed class PromotionList
    {
        public List<KDRCrossPromoSpotData> Promos = [];
        public CrossPromoTrayVariationConfig Variations = new();
        public string OrderTracker = "";
    }
}
