/*
 * Asks the player for a rating in a message box and carries out the answer. ShowMessageBox builds
 * the box from messageBoxConfig; its yes button leads to Rate, and its no button and cancelling
 * both lead to Later. Either way an analytics key is logged and onDismissedCallback runs last.
 */
using static Game.UI.KDRMessageBoxController;

namespace Game.Services;

// The game's own question, which leads to its page in the store.
public sealed partial class KDRAppRater
{
    public MessageBoxConfig messageBoxConfig { get; } = new();

    public void ShowMessageBox()
    {
        MessageBoxConfig config = messageBoxConfig;
        KDRMessageBoxController box = KDRUIManager.instance!.CreateMessageBox().SetTitle(config.titleText).SetMainText(config.mainText).SetImage(config.imageName);
        if (config.hasDontRemindCheckBox) box.SetCheckBox(config.dontRemindCheckBoxText, isChecked: false);
        box.SetButton1(config.noButtonText, Later, ButtonColor.Grey).SetButton2(config.yesButtonText, Rate, ButtonColor.Green).SetCancelAction(Later).Show();

        void Later()
        {
            // Takes the box's state as it is at the moment of the answer, so an unticked box sets
            // dontShowAgain to false.
            dontShowAgain = box.IsChecked();
            Log(dontShowAgain ? KDRAnalyticsKeys.NO_RATE : KDRAnalyticsKeys.REMIND);
            onDismissedCallback?.Invoke();
        }
    }

    private void Rate()
    {
        rated = true;
        Log(KDRAnalyticsKeys.RATED);
        (messageBoxConfig.customRateAction ?? KDRGameManagerBase.instance!.LaunchAppStorePage)();
        onDismissedCallback?.Invoke();
    }

    public sealed class MessageBoxConfig
    {
        public string titleText { get; set; } = KDRLocalization.Get(LocKey.KDR.RATE_PROMPT_TITLE);
        /// <summary>
        /// The defaults are read when the config is created, so a title that becomes known later
        /// does not reach this text unless it is set again.
        /// </summary>
        public string mainText { get; set; } = KDRLocalization.Get(LocKey.KDR.RATE_PROMPT_MESSAGE, KDRGameManagerBase.instance?.GetAppTitle() ?? "Game");
        public string imageName { get; set; } = MessageBoxPictures.ThumbsUp;
        public bool hasDontRemindCheckBox { get; set; } = true;
        public string dontRemindCheckBoxText { get; set; } = KDRLocalization.Get(LocKey.KDR.RATE_PROMPT_DONT_SHOW_AGAIN);
        public string noButtonText { get; set; } = KDRLocalization.Get(LocKey.KDR.LATER);
        public string yesButtonText { get; set; } = KDRLocalization.Get(LocKey.KDR.RATE_PROMPT_YES_BUTTON);

        /// <summary>In the place of opening the store's page.</summary>
        public Action? customRateAction { get; set; }
    }
}
