/*
 * Opens the screens of the help desk and sends the settings and diagnostics along with each.
 * Created installs the client if the account is complete, and registers HandleHelpDeskEvent for
 * what the client reports. The FAQ screens go through MayOpen first. The provider must have the
 * game manager above it, as the subscription to new deals is found there.
 */
namespace Game.Services;

/// <summary>Opens the help desk, and follows how many replies wait there. It stands below the game manager.</summary>
public abstract partial class KDRHelpDeskProvider(IHelpDeskClient helpDeskClient) : KDRCustomerServiceBase
{
    // when the help desk offers to write to the support
    public const string HELPDESK_CONTACT_US_ALWAYS = "ALWAYS", HELPDESK_CONTACT_US_AFTER_FAQ = "AFTER_VIEWING_FAQS";
    public const string HELPDESK_CONTACT_US_AFTER_MARK_ANSWER_UNHELPFUL = "AFTER_MARKING_ANSWER_UNHELPFUL", HELPDESK_CONTACT_US_NEVER = "NEVER";

    public const string HELPDESK_CUSTOM_METADATA_KEY = "customMetadata", HELPDESK_TAGS_KEY = "tags";

    private readonly KDRHelpDeskConfig config = new();

    public override bool HasFaqs => true;

    /// <summary>It runs with an account.</summary>
    public bool IsInstalled { get; private set; }

    public override void ShowFaqs()
    {
        // Tested before the click is reported, so a refused opening is not counted.
        if (!MayOpen()) return;
        SupportAnalytics.Clicked(SupportAnalytics.Faq);
        helpDeskClient.ShowFaqs(GetCustomMetaData());
    }

    public override void ShowFaqSection(string section)
    {
        if (MayOpen()) helpDeskClient.ShowFaqSection(section, GetCustomMetaData());
    }

    public virtual void ShowFaqPage(string publishId)
    {
        if (MayOpen()) helpDeskClient.ShowFaqPage(publishId, GetCustomMetaData());
    }

    public override void ContactUs()
    {
        SupportAnalytics.Clicked(SupportAnalytics.Contact);
        helpDeskClient.ShowConversation(GetCustomMetaData());
    }

    /// <summary>
    /// Makes a new dictionary at each call, so a caller may change what it gets.
    /// </summary>
    public virtual Dictionary<string, object?> GetConfigurationValues() =>
        new() { ["enableInAppNotification"] = true, ["enableContactUs"] = HELPDESK_CONTACT_US_ALWAYS };

    /// <summary>
    /// Starts from a copy of the configuration and puts the diagnostics under their own key. The
    /// rows are read at each call, so each screen gets the present values.
    /// </summary>
    public virtual Dictionary<string, object?> GetCustomMetaData() =>
        new(GetConfigurationValues()) { [HELPDESK_CUSTOM_METADATA_KEY] = serviceDataCenter.RetrieveHelpDeskData() };

    /// <summary>For developers: a routine that looks for titles that come twice, once all features have begun.</summary>
    public IEnumerator<Wait?> ValidateServiceKeys()
    {
        // The table is built at its first use and leaves out features that are not enabled by
        // then. Three steps pass before it is touched here.
        for (int frame = 0; frame < 3; frame++) yield return null;
        serviceDataCenter.ValidateUniqueKeys();
    }

    protected override void Created()
    {
        // The account counts only with all three values. With none the help desk stays off
        // quietly; with one or two an error is logged.
        IsInstalled = config.apiKey.IsSet && config.domainName.IsSet && config.appID.IsSet;
        if (IsInstalled) helpDeskClient.Install(config.appID.value, config.domainName.value, GetConfigurationValues());
        else if (config.apiKey.IsSet || config.domainName.IsSet || config.appID.IsSet) KDRLogger.LogError($"{GetType().Name} needs app id");
        helpDeskClient.Listener = HandleHelpDeskEvent;
    }

    /// <summary>
    /// Not a mere test: when the answer is false, the player has already been shown the prompt
    /// about the setting.
    /// </summary>
    private static bool MayOpen()
    {
        if (!KDRUtil.IsDontKeepActivitiesEnabled()) return true;
        KDRUIManager.instance!.ShowDisableDontKeepActivitiesPrompt(null);
        return false;
    }
}

public sealed class SpiderHelpDeskProvider(IHelpDeskClient client) : KDRHelpDeskProvider(client)
{
    /// <summary>
    /// The number is ignored, as the badge is only on or off. TakeUnreadCount announces none below
    /// 1.
    /// </summary>
    public override void ReceivedCustomerServiceResponseNotification(int messageCount) => SpiderUIManager.gameInstance.UpdateCustomerServiceBadging(true);

    /// <summary>
    /// Reached through viewedResponse when a help desk session starts, which puts the badge out.
    /// </summary>
    public override void ViewedResponse() => SpiderUIManager.gameInstance.UpdateCustomerServiceBadging(false);

    protected override KDRServiceDataCenter CreateServiceDataCenter() => new SpiderServiceDataCenter();
}
