using System.Globalization;

namespace Game.Services;

/// <summary>Opens the help desk, and follows how many replies wait there.</summary>
public abstract class KDRHelpDeskProvider(IHelpDeskClient helpDeskClient) : KDRCustomerServiceBase
{
    public const string HELPDESK_CONTACT_US_ALWAYS = "ALWAYS", HELPDESK_CUSTOM_METADATA_KEY = "customMetadata", HELPDESK_TAGS_KEY = "tags";

    private readonly KDRHelpDeskConfig config = new();
    private Action<int>? onNotificationCountFetched;
    private int currentMessageCount;

    public override bool HasFaqs => true;

    /// <summary>It runs with an account.</summary>
    public bool IsInstalled { get; private set; }

    public override void ShowFaqs()
    {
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

    /// <param name="listener">Hears the next count, and only that one.</param>
    public void GetUnreadMessagesCount(Action<int>? listener = null)
    {
        onNotificationCountFetched += listener;
        helpDeskClient.RequestUnreadMessageCount(fetchFromServer: false);
    }

    public virtual Dictionary<string, object?> GetConfigurationValues() =>
        new() { ["enableInAppNotification"] = true, ["enableContactUs"] = HELPDESK_CONTACT_US_ALWAYS };

    public virtual Dictionary<string, object?> GetCustomMetaData() =>
        new(GetConfigurationValues()) { [HELPDESK_CUSTOM_METADATA_KEY] = serviceDataCenter.RetrieveHelpDeskData() };

    /// <summary>On any thread.</summary>
    public virtual void HandleHelpDeskEvent(string eventName, IReadOnlyDictionary<string, object?>? eventData) => KDRThreadManager.ExecuteOnMainThread(() =>
    {
        if (eventName == IHelpDeskClient.UnreadCountEvent) TakeUnreadCount(eventData);
        else if (eventName == IHelpDeskClient.OpenedEvent) InvokeViewedResponse();
    });

    protected override void Created()
    {
        IsInstalled = config.apiKey.IsSet && config.domainName.IsSet && config.appID.IsSet;
        if (IsInstalled) helpDeskClient.Install(config.appID.value, config.domainName.value, GetConfigurationValues());
        else if (config.apiKey.IsSet || config.domainName.IsSet || config.appID.IsSet) KDRLogger.LogError($"{GetType().Name} needs app id");
        helpDeskClient.Listener = HandleHelpDeskEvent;
        customerServiceResponseReceived += ReceivedCustomerServiceResponseNotification;
        viewedResponse += ViewedResponse;
    }

    protected override void Started() => KDRGameManagerBase.instance!.gameLogicBase.onNewDeal.Subscribe(OnGameDealt);

    private void OnGameDealt(KDRDealBase deal, bool isReplay) => GetUnreadMessagesCount();

    private void TakeUnreadCount(IReadOnlyDictionary<string, object?>? data)
    {
        int count = 0;
        bool isReadable = data is null || int.TryParse(Convert.ToString(data.GetValueOrDefault("count"), CultureInfo.InvariantCulture), out count);
        Action<int>? listeners = onNotificationCountFetched;
        onNotificationCountFetched = null;
        listeners?.Invoke(count);
        if (!isReadable) return;
        if (count > 0 && count != currentMessageCount) customerServiceResponseReceived?.Invoke(count);
        currentMessageCount = count;
    }

    private static bool MayOpen()
    {
        if (!KDRUtil.IsDontKeepActivitiesEnabled()) return true;
        KDRUIManager.instance!.ShowDisableDontKeepActivitiesPrompt(null);
        return false;
    }
}

public sealed class SpiderHelpDeskProvider(IHelpDeskClient client) : KDRHelpDeskProvider(client)
{
    public override void ReceivedCustomerServiceResponseNotification(int messageCount) => SpiderUIManager.gameInstance.UpdateCustomerServiceBadging(true);

    public override void ViewedResponse() => SpiderUIManager.gameInstance.UpdateCustomerServiceBadging(false);

    protected override KDRServiceDataCenter CreateServiceDataCenter() => new SpiderServiceDataCenter();
}
