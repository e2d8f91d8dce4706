/*
 * Chooses the promotion to show and keeps track of the tables the player has put off.
 * AttemptToShowDlcPromo takes the first promotion that IsDue accepts and notes it in seenPromos.
 * Putting it off can add its tables to newBgIds, which HandleCustomizationPageWillBeViewed uses
 * for the badge and then empties. Both changes to newBgIds trigger onNewItemsChanged.
 */
using static Game.Customize.KDRCustomizePickerController;
using static Game.UI.KDRMessageBoxController;

namespace Game.Customize;

public sealed partial class KDRDynamicContentManager
{
    private const int NUM_REMEMBERED_PROMOS = 10;

    private List<KDRDynamicContentPromo> promos = [];
    private List<string> seenPromos = [];

    /// <summary>The player has put off looking at some.</summary>
    public bool hasNewBackgrounds => newBgIds.Count > 0;

    public KDREvent onNewItemsChanged { get; } = new();

    public bool AttemptToShowDlcPromo()
    {
        if (promos.Find(IsDue) is not { } promo) return false;
        // Noted before the box appears, so it counts as seen whichever button is pressed. An
        // eleventh id pushes out the oldest.
        seenPromos = [.. seenPromos.Append(promo.promotionId).TakeLast(NUM_REMEMBERED_PROMOS)];
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(promo.popupTitle)
            .SetMainText(promo.popupBody)
            .SetImage(KDRFileAssetLoader.LoadTexture(dlcImageCache.GetFilepathForUrl(promo.popupImageUrl)))
            .First(LocKey.KDR.MAYBE_LATER, ButtonColor.Grey, PutOff)
            .Second(LocKey.KDR.CUSTOMIZE, ButtonColor.Blue, Show));
        return true;

        // The first id exists because IsDue refuses an empty list. The picker is null if one is
        // already showing.
        void Show() =>
            ui.ShowThemesPickerMenu(CustomizationPage.BasicCustomization, CustomizationType.Backgrounds)?.ScrollToItemWithId(promo.targetBackgroundIds[0]);

        void PutOff()
        {
            if (!promo.badgeSettings) return;
            newBgIds.AddRange(promo.targetBackgroundIds);
            onNewItemsChanged.Trigger();
        }
    }

    /// <summary>For the picker's event: leads the player to the tables that are new.</summary>
    public void HandleCustomizationPageWillBeViewed(KDRCustomizePickerController picker, CustomizationType type)
    {
        if (!hasNewBackgrounds) return;
        picker.SetBadgeVisibleOnTab(CustomizationType.Backgrounds, show: type != CustomizationType.Backgrounds);
        if (type != CustomizationType.Backgrounds) return;
        // Has to come before Clear, which takes away the id to scroll to.
        picker.ScrollToItemWithId(newBgIds[0]);
        newBgIds.Clear();
        onNewItemsChanged.Trigger();
    }

    /// <summary>
    /// Both dates are inclusive. One unusable table holds the promotion back: with targets 3 and 8,
    /// it isn't due while 8 is inactive or unknown.
    /// </summary>
    private bool IsDue(KDRDynamicContentPromo promo) =>
        KDRDateTime.Now >= promo.minDate && KDRDateTime.Now <= promo.maxDate && promo.targetBackgroundIds.Length > 0
        && !seenPromos.Contains(promo.promotionId) && dlcImageCache.IsImageCached(promo.popupImageUrl)
        && Array.TrueForAll(promo.targetBackgroundIds, id => dynamicBackgrounds.Exists(background => background.UniqueId == id && background.IsActive));
}
