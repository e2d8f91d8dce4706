/*
 * Builds both promotion trays when a promotion reports ready, and updates them afterwards.
 * SetUpPromotion subscribes to the manager's event, and OnPromotionReady may then run many times,
 * because the setups it calls keep a tray that exists.
 */
using Game.Services;

namespace Game.UI;

// The two trays are built when the first promotion is there.
public abstract partial class KDRUIManager
{
    /// <summary>Null while nothing is promoted.</summary>
    public KDRCrossPromoResultScreenTray? resultsScreenCrossPromoTray { get; private set; }

    public bool IsCrossPromoTrayClosed() => toolBar.IsCrossPromoTrayClosed();

    // the sizes in which the server is asked for pictures
    public Vector2 GetCrossPromoGetXImagePixelSize() => UIToScreenSpace(KDRMessageBoxController.GetMainImageSizeForLayout());
    public Vector2 GetCrossPromoTrayImagePixelSize() => UIToScreenSpace(KDRCrossPromoButton.GetCrossPromoImageSize());
    public Vector2 GetCrossPromoResultsImagePixelSize() => GetCrossPromoTrayImagePixelSize();

    private void SetUpPromotion()
    {
        KDREvent<string>? ready = KDRCrossPromoManager.instance?.CrossPromoAdReady;
        // Removed first, so that a repeated setup leaves one subscription and not two.
        ready?.Unsubscribe(OnPromotionReady);
        ready?.Subscribe(OnPromotionReady);
    }

    private void OnPromotionReady(string tag)
    {
        // The tray has to be there before the badge is considered, as a toolbar without one says
        // it is not ready.
        toolBar.SetupCrossPromoTray(scrolling: true);
        toolBar.BadgeMoreGamesButtonIfNeeded();
        resultsScreenCrossPromoTray ??= uiRoot.Add(new KDRCrossPromoResultScreenTray());
        // Called for each ready promotion, since an earlier call may have refused the window's
        // shape. With null for closeAllTrays, a click beside this tray leaves it open.
        resultsScreenCrossPromoTray.SetupCrossPromoTray(useToolbarTags: false, closeAllTrays: null);
    }

    private void UpdatePromotionTrays(KDRTimeVals timeVals)
    {
        toolBar.DoUpdate(timeVals);
        resultsScreenCrossPromoTray?.DoUpdate();
    }
}
