/*
 * Keeps room beside the table for a banner and asks for the banner when the game allows one.
 * UpdatePlayfieldBannerAdSpace works out the strips, SetBannerStrips stores and applies their
 * heights, and LayOutTableForBanners moves the table once it is at rest.
 * TryToShowPlayfieldBannerAd goes through these steps before it requests the advert. Room and
 * advert are separate: a strip can stay while the advert is dismissed.
 */
using Game.Ads;

namespace Game.UI;

// The banner beside the table, in a strip of the header or of the toolbar.
public abstract partial class KDRUIManager
{
    /// <summary>
    /// The heights last given to SetBannerSpace, in canvas units; 0 means no strip.
    /// </summary>
    private (float Header, float Toolbar) bannerStrips;
    /// <summary>
    /// Set when the strips change and cleared when the table has been laid out for them, which can
    /// be several calls later.
    /// </summary>
    private bool isTableWaitingForBannerLayout;

    /// <summary>The header is the strip that stays when the player sends the toolbar away.</summary>
    public PlayfieldBannerAdsLayoutConfig headerBannerAdConfig { get; set; } = PlayfieldBannerAdsLayoutConfig.Always;

    public PlayfieldBannerAdsLayoutConfig toolBarBannerAdConfig { get; set; } = PlayfieldBannerAdsLayoutConfig.Never;

    private static KDRGameLogic? TableLogic => KDRGameManagerBase.instance?.gameLogicBase;

    private static bool AreBannersSwitchedOn => KDRGameManagerBase.instance is { playfieldBannerAdEnabledByAdParams: true };

    public bool ArePlayfieldBannerAdsEnabledForAnyLayout() =>
        headerBannerAdConfig.BannerAdEnabledForAnyLayout() || toolBarBannerAdConfig.BannerAdEnabledForAnyLayout();

    /// <summary>
    /// Without a running game the comparison with true makes this false, which is why callers that
    /// have passed it may use TableLogic without a check.
    /// </summary>
    public static bool PlayfieldBannerAdsAvailable() => KDRAdManager.IfEnabled is not null && TableLogic?.IsPlayfieldBannerAdFeatureSupported() == true;

    public virtual bool HeaderPlayfieldBannerAdEnabled() => AreBannersSwitchedOn && headerBannerAdConfig.BannerAdEnabledForLayout(currentLayout);

    public virtual bool ToolbarPlayfieldBannerAdEnabled() => AreBannersSwitchedOn && toolBarBannerAdConfig.BannerAdEnabledForLayout(currentLayout);

    /// <summary>
    /// Stricter than the checks for the strips: a loading screen, a winning sequence or a displayed
    /// view rules out the advert, though the room for it may remain.
    /// </summary>
    public bool CurrentGameStateAllowsPlayfieldBannerAds() =>
        TableLogic is { } game && game.IsPlayfieldBannerAdFeatureSupported() && AreBannersSwitchedOn
        && !KDRLoadingScreenController.isLoadingScreenVisible
        && !game.IsDoingWinningSequence() && GetTopDisplayedView() is null;

    /// <summary>
    /// Tells whether room is reserved, not whether an advert is seen in it.
    /// </summary>
    public bool IsPlayfieldBannerAdObjectActive() => bannerStrips != (0, 0);

    public void UpdatePlayfieldBannerAdSpace()
    {
        if (!PlayfieldBannerAdsAvailable()) HidePlayfieldBannerAds(collapseSpace: true);
        else SetBannerStrips(HeaderPlayfieldBannerAdEnabled(), ToolbarPlayfieldBannerAdEnabled());
        LayOutTableForBanners();
    }

    public void TryToShowPlayfieldBannerAd()
    {
        // The strips must be up to date first, as IsPlayfieldBannerAdObjectActive reads them
        // below.
        UpdatePlayfieldBannerAdSpace();
        if (!PlayfieldBannerAdsAvailable() || !AreBannersSwitchedOn) return;
        if (TableLogic!.IsGameBeingReplayed() || !IsPlayfieldBannerAdObjectActive()) HidePlayfieldBannerAds(collapseSpace: true);
        else if (CurrentGameStateAllowsPlayfieldBannerAds())
        {
            // With both strips enabled the header wins, and the banner goes to the top.
            KDRIBannerAdDisplayer strip = HeaderPlayfieldBannerAdEnabled() ? inGameHeader : toolBar;
            KDRAdManager.instance!.ShowBannerAd(strip.GetBannerAdPosition());
            // Only fills the wait: once a banner has been received, nothing would come to take the
            // filling away.
            if (!KDRAdManager.instance.hasReceivedBannerAd) strip.ShowBannerAd(null);
        }
    }

    /// <param name="collapseSpace">Off keeps the strip, so that the table doesn't move while a screen covers it.</param>
    public void HidePlayfieldBannerAds(bool collapseSpace)
    {
        if (TableLogic?.IsPlayfieldBannerAdFeatureSupported() == true) KDRAdManager.instance?.DismissBannerAd();
        toolBar.HideBannerAd();
        if (collapseSpace) SetBannerStrips(inHeader: false, inToolbar: false);
    }

    /// <summary>When advertising has been switched on or off while the game runs.</summary>
    public virtual void UpdateBannerAdsForAdSettings()
    {
        // Only takes the room beside the table away; banners over screens are dismissed below, and
        // each displayer under the root is told to hide.
        UpdatePlayfieldBannerAdSpace();
        if (KDRAdManager.IfEnabled is not null) return;
        KDRAdManager.instance?.DismissBannerAd();
        List<KDRIBannerAdDisplayer> screens = [];
        uiRoot.FindAll(screens);
        screens.ForEach(screen => screen.HideBannerAd());
    }

    private void FitBannersToWindow()
    {
        UpdatePlayfieldBannerAdSpace();
        if (CurrentGameStateAllowsPlayfieldBannerAds()) TryToShowPlayfieldBannerAd();
        CheckIfNeedToShowBannerAd();
    }

    private void SetBannerStrips(bool inHeader, bool inToolbar)
    {
        // With a height of 75 and only the header enabled, the strips become (75, 0).
        float height = inHeader || inToolbar ? KDRBannerAd.GetUIAdjustedHeight() : 0;
        (float Header, float Toolbar) strips = (inHeader ? height : 0, inToolbar ? height : 0);
        // Unchanged strips end here, so this may be called often without moving the table.
        if (strips == bannerStrips) return;
        (bannerStrips, isTableWaitingForBannerLayout) = (strips, true);
        SetBannerSpace(strips.Header, strips.Toolbar, layOutTable: false);
    }

    /// <summary>A new layout would cut a deal or a show short, so it waits for their end.</summary>
    private void LayOutTableForBanners()
    {
        // Outside the normal state the flag stays set, so a later UpdatePlayfieldBannerAdSpace
        // catches up, even if the strips don't change again.
        if (!isTableWaitingForBannerLayout || TableLogic is not { gameState: KDRGameLogic.State.Normal } game || game.IsDoingWinningSequence()) return;
        isTableWaitingForBannerLayout = false;
        game.UpdateLayout();
    }
}
