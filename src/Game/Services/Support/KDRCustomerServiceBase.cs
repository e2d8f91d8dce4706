namespace Game.Services;

/// <summary>A way to the support. Every message carries the table of diagnostics.</summary>
public abstract class KDRCustomerServiceBase : Node
{
    public event Action? viewedResponse;

    /// <summary>With the number of unread replies, when there are new ones.</summary>
    public Action<int>? customerServiceResponseReceived { get; set; }

    /// <summary>Built when it is first needed, with the rows of the features that run then.</summary>
    public KDRServiceDataCenter serviceDataCenter => field ??= CreateServiceDataCenter();

    public abstract bool HasFaqs { get; }

    public abstract void ShowFaqs();

    public abstract void ShowFaqSection(string section);

    public abstract void ContactUs();

    public abstract void ReceivedCustomerServiceResponseNotification(int messageCount);

    public abstract void ViewedResponse();

    protected abstract KDRServiceDataCenter CreateServiceDataCenter();

    protected void InvokeViewedResponse() => viewedResponse?.Invoke();
}
