/*
 * Builds the messages for a video that is missing or was skipped, both as a box with a single
 * close button made by ShowMessage.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Ads;

// Why there is no reward.
public partial class KDRAdManager
{
    public static void ShowAdNotAvailableMessage(Action? onConfirm = null) =>
        ShowMessage(LocKey.KDR.REWARDED_AD_NOT_AVAILABLE_TITLE, LocKey.KDR.REWARDED_AD_NOT_AVAILABLE_BODY, onConfirm);

    public static void ShowNoSkippingAdMessage(Action? onConfirm = null) =>
        ShowMessage(LocKey.KDR.REWARDED_AD_SKIPPED_TITLE, LocKey.KDR.REWARDED_AD_SKIPPED_BODY, onConfirm);

    /// <summary>
    /// The caller's handler takes the place of the message; only without one does the box appear.
    /// </summary>
    public static void TryShowAdNotAvailableMessage(Action? onNoAd)
    {
        if (onNoAd is null) ShowAdNotAvailableMessage();
        else onNoAd();
    }

    private static void ShowMessage(LocKey.KDR title, LocKey.KDR text, Action? onConfirm) => Ask(title, text)
        .First(LocKey.KDR.CLOSE, ButtonColor.Blue, onConfirm)
        .Show();
}
