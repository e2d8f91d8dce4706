/*
 * Chooses and shows dated invitations to get another app, and remembers which ones were seen.
 * InitializeCpxBurstFromConfig fills the active prompts, and FilterActiveGetXWithNextConfig drops
 * those that a later configuration has changed or left out. DisplayGetXPromotionForDate finds the
 * first prompt that fits the date and hands it to DisplayGetXPromo, which shows the box, reports
 * it and marks it as seen. The ids seen are saved as one string and outlast the run.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Services;

// The dated prompts. Each is shown once.
public partial class KDRCrossPromoManager
{
    private const int MAX_SEEN_X_HISTORY = 30;
    private const char SEEN_GET_X_SEPARATOR = '\u0002';

    private List<KDRCrossPromoGetXData> activeGetX = [];
    /// <summary>
    /// Oldest first, with at most MAX_SEEN_X_HISTORY ids added here.
    /// </summary>
    private List<string> seenGetXOrdered = [];

    public bool cpxBurstConfigured { get; private set; }

    public KDRCrossPromoGetXData? GetValidGetXPromoForDate(DateTime date) => activeGetX.Find(prompt => ShouldGetXPromoBeDisplayed(prompt, date));

    /// <summary>
    /// Both ends belong to the span, to the very moment: a prompt that ends on the 3rd at 0:00 is
    /// over by noon that day. A date that is null makes its comparison false.
    /// </summary>
    public bool ShouldGetXPromoBeDisplayed(KDRCrossPromoGetXData prompt, DateTime date) =>
        prompt.dateStart <= date && date <= prompt.dateEnd && crossPromoImageCache.IsImageCached(prompt.entry.imageUrl)
        && !IsAppInstalled(prompt.entry.bundleId) && !seenGetXOrdered.Contains(prompt.id);

    public bool DisplayGetXPromotionForDate(DateTime date) => IsInternetConnected() && GetValidGetXPromoForDate(date) is { } prompt && DisplayGetXPromo(prompt);

    public bool DisplayGetXPromo(KDRCrossPromoGetXData prompt)
    {
        GetXPromoJsonObject entry = prompt.entry;
        // The cache counts the picture as there, but it can't be loaded. Forgetting it lets it be
        // fetched anew, and the prompt isn't marked as seen, so it can come up later.
        if (prompt.LoadImageTexture(crossPromoImageCache) is not { } picture)
        {
            crossPromoImageCache.Forget(entry.imageUrl);
            prompt.CacheImage(crossPromoImageCache);
            return false;
        }
        // The box shows the prompt's own texture, so that is released only when the dismissal is
        // complete.
        KDRUIManager.instance!.CreateMessageBox()
            .SetTitle(GetXPromoTextReplace(entry.titleText))
            .SetMainText(GetXPromoTextReplace(entry.descriptionText))
            .SetImage(picture)
            .SetButton1(Label(entry.cancelButtonLabel, LocKey.KDR.NO_THANKS), () => PromotionLinks.Track(entry.zqxDismissTracker), ButtonColor.Grey)
            .SetButton2(Label(entry.getButtonLabel, LocKey.KDR.PLAY_NOW), () => Accept(prompt), ButtonColor.Blue)
            .SetOnDismissedCompleteAction(prompt.UnloadResources)
            .Show();
        LogPrompt(KDRAnalyticsKeys.CP_PROMPT, entry);
        PromotionLinks.Track(entry.zqxImpressionTracker);
        MarkGetXPromoAsSeen(prompt);
        return true;

        static string Label(string own, LocKey.KDR standard) => GetXPromoTextReplace(OrElse(own, KDRLocalization.Get(standard)));
    }

    public void MarkGetXPromoAsSeen(KDRCrossPromoGetXData prompt)
    {
        // Until a configuration has been taken in, nothing is remembered.
        if (!cpxBurstConfigured) return;
        seenGetXOrdered.Add(prompt.id);
        // The 31st id pushes out the oldest, whose prompt could then be shown again if its span
        // still runs.
        if (seenGetXOrdered.Count > MAX_SEEN_X_HISTORY) seenGetXOrdered.RemoveAt(0);
    }

    private static string GetXPromoTextReplace(string text) => text.Replace("<!GameName!>", KDRGameManagerBase.instance!.GetAppTitle());

    private static void Accept(KDRCrossPromoGetXData prompt)
    {
        ReportClick(prompt.entry);
        LogPrompt(KDRAnalyticsKeys.CP_PROMPT_TRYNOW, prompt.entry);
        prompt.NavigateToStorePage();
    }

    private static void LogPrompt(string name, GetXPromoJsonObject entry) =>
        KDRAnalyticsManager.LogEvent(AnalyticsServices.FlurryAndTD, name, (AppNameKey, entry.analyticsAppName));

    /// <summary>Also fetches their pictures.</summary>
    private List<KDRCrossPromoGetXData> ParseActiveGetXFromConfig(CrossPromoJsonConfigObject config)
    {
        // OfType also drops entries that are null.
        List<KDRCrossPromoGetXData> prompts =
            [.. (config.getx ?? []).OfType<GetXPromoJsonObject>().Select(entry => new KDRCrossPromoGetXData(entry)).Where(prompt => prompt.isValid)];
        prompts.ForEach(prompt => prompt.CacheImage(crossPromoImageCache));
        return prompts;
    }

    private void InitializeCpxBurstFromConfig(CrossPromoJsonConfigObject config) => (activeGetX, cpxBurstConfigured) = (ParseActiveGetXFromConfig(config), true);

    private void FilterActiveGetXWithNextConfig(CrossPromoJsonConfigObject config)
    {
        List<KDRCrossPromoGetXData> next = ParseActiveGetXFromConfig(config);
        // A prompt that the next configuration lacks is compared with null, which counts as a
        // difference, so it goes too. New prompts aren't added here, but their pictures are
        // already requested.
        activeGetX.RemoveAll(prompt => prompt.HasSignificantDifference(next.Find(namesake => namesake.id == prompt.id)));
    }

    /// <summary>
    /// The separator follows each id, the last one too; the empty piece this leaves at the end is
    /// dropped in reading.
    /// </summary>
    private string GetSeenGetXPromoSerializeString() => string.Concat(seenGetXOrdered.Select(id => id + SEEN_GET_X_SEPARATOR));

    private void ParseSeenGetXPromoSerializeString(string text) =>
        seenGetXOrdered = [.. text.Split(SEEN_GET_X_SEPARATOR, StringSplitOptions.RemoveEmptyEntries)];
}
