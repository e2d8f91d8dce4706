namespace Game.Services;

/// <summary>A help desk: questions with their answers, and a conversation with the support. Each screen gets the metadata that goes
/// along with a message.</summary>
public interface IHelpDeskClient
{
    /// <summary>Its data has the number under "count".</summary>
    const string UnreadCountEvent = "receivedUnreadMessageCount";

    const string OpenedEvent = "helpDeskSessionStarted";

    /// <summary>Gets the name and the data of each event, on any thread.</summary>
    Action<string, IReadOnlyDictionary<string, object?>?>? Listener { set; }

    void Install(string appId, string domainName, Dictionary<string, object?> configuration);

    /// <summary>Is answered later, by an <see cref="UnreadCountEvent"/>.</summary>
    void RequestUnreadMessageCount(bool fetchFromServer);

    void ShowFaqs(Dictionary<string, object?> metadata);

    void ShowFaqSection(string section, Dictionary<string, object?> metadata);

    void ShowFaqPage(string publishId, Dictionary<string, object?> metadata);

    void ShowConversation(Dictionary<string, object?> metadata);
}

/// <summary>The account at a help desk.</summary>
public sealed class KDRHelpDeskConfig
{
    public KDRPlatformSchemeStrings apiKey { get; } = new("HelpDeskApiKey");

    public KDRPlatformSchemeStrings domainName { get; } = new("HelpDeskDomain");

    public KDRPlatformSchemeStrings appID { get; } = new("HelpDeskAppID");
}
