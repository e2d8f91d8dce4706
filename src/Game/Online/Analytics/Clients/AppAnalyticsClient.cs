/*
 * Defines what the game asks of app analytics, and implements it locally by writing each event to
 * an EventFile. Consent settings are held in memory and affect the events that follow.
 */
namespace Game.Online;

/// <summary>The analytics of the app services.</summary>
public interface IAppAnalyticsClient
{
    void SetCollectionEnabled(bool isEnabled);

    void SetAdPersonalization(string isAllowed);

    /// <summary>Answers on any thread; with an empty text when there is none.</summary>
    void GetInstanceId(Action<string> answer);

    void LogEvent(string name, EventParameters? parameters);

    /// <summary>Forgets everything about the player.</summary>
    void ResetData();
}

public sealed class LocalAppAnalyticsClient : IAppAnalyticsClient
{
    private readonly EventFile file = new("app");
    /// <summary>
    /// Starts off, so events are dropped until collection is enabled.
    /// </summary>
    private bool isCollecting;
    private string adPersonalization = "false";

    public void SetCollectionEnabled(bool isEnabled) => isCollecting = isEnabled;

    public void SetAdPersonalization(string isAllowed) => adPersonalization = isAllowed;

    /// <summary>
    /// Answers before returning. The prefix makes the id differ from the attribution id of the same
    /// device.
    /// </summary>
    public void GetInstanceId(Action<string> answer) => answer(KDRUtil.CalcMD5("app" + KDRUtil.GetAndroidID()));

    public void LogEvent(string name, EventParameters? parameters)
    {
        if (!isCollecting) return;
        file.Write(("name", name), ("parameters", parameters), ("time", KDRDateTime.UtcNow), ("adPersonalization", adPersonalization));
    }

    /// <summary>
    /// Removes the file that was put aside as well; the consent settings stay.
    /// </summary>
    public void ResetData() => file.Delete();
}
