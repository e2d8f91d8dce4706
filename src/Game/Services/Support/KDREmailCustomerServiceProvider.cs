namespace Game.Services;

/// <summary>Begins a message to the support in the player's mail program.</summary>
public abstract class KDREmailCustomerServiceProvider : KDRCustomerServiceBase
{
    /// <summary>Without one, nothing on the screen leads there.</summary>
    public static bool HasAddress => Address.IsSet;

    public override bool HasFaqs => false;

    private static KDRPlatformStrings Address => new("SupportEmail");

    public override void ContactUs()
    {
        if (HasAddress) KDRUtil.OpenEmail(Address.platformValue, $"{Stage.Platform.Facts.ProductName} Support", GetEmailBody());
    }

    public virtual string GetEmailBody() => serviceDataCenter.RetrieveEmailData();

    // mail has no pages, and its answers don't come to the game
    public override void ShowFaqs() { }

    public override void ShowFaqSection(string section) { }

    public override void ReceivedCustomerServiceResponseNotification(int messageCount) { }

    public override void ViewedResponse() { }
}

public sealed class SpiderEmailCustomerServiceProvider : KDREmailCustomerServiceProvider
{
    protected override KDRServiceDataCenter CreateServiceDataCenter() => new SpiderServiceDataCenter();
}
