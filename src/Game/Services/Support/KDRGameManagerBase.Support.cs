/*
 * Connects the game manager with its two ways to the support, the help desk and mail. Both
 * providers are looked up among the children at each access, so they are null until one is added.
 * Opening the help desk from the settings first asks for the unread count, and the answer picks
 * the screen.
 */
using Game.Services;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public KDRHelpDeskProvider? helpDeskProvider => Children.OfType<KDRHelpDeskProvider>().FirstOrDefault();

    public KDREmailCustomerServiceProvider? emailCustomerServiceManager => Children.OfType<KDREmailCustomerServiceProvider>().FirstOrDefault();

    /// <summary>Answers once, and later; never without a help desk.</summary>
    public void IsCustomerServiceResponseWaiting(Action<bool> answer) => helpDeskProvider?.GetUnreadMessagesCount(count => answer(count > 0));

    /// <summary>The conversation when a reply waits, otherwise the questions and answers.</summary>
    public void ShowHelpDeskFromSettings()
    {
        KDRUIManager ui = KDRUIManager.instance!;
        if (KDRUtil.IsDontKeepActivitiesEnabled()) ui.ShowDisableDontKeepActivitiesPrompt(null);
        else if (helpDeskProvider is not { } helpDesk) ShowHelpDeskInactiveWarning();
        else
        {
            // The screen opens only when the count arrives. The badges below are removed without
            // waiting for it.
            IsCustomerServiceResponseWaiting(isWaiting =>
            {
                // A waiting reply leads straight to the conversation, where it can be read.
                if (isWaiting) helpDesk.ContactUs();
                else helpDesk.ShowFaqs();
            });
            ui.settingsMenu?.ForEachEntryWithID("Support", row => row.RemoveBadgeFromButton());
            ui.SetSettingsButtonBadgeVisible(false);
        }
    }

    private static void ShowHelpDeskInactiveWarning() => Notice.Create(
        KDRLocalization.Get(LocKey.KDR.HELP_DESK_INACTIVE_WARNING_TITLE), KDRLocalization.Get(LocKey.KDR.HELP_DESK_INACTIVE_WARNING),
        MessageBoxPictures.Warning, onRead: null).SetCancelable(true).Show();
}

public partial class SpiderGameManager
{
    public void ShowCustomerSupportEmail()
    {
        SupportAnalytics.Clicked(SupportAnalytics.Mail);
        // Without a mail provider the click is still reported, but no message is begun.
        emailCustomerServiceManager?.ContactUs();
    }
}
