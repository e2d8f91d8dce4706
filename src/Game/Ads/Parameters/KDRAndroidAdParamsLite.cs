namespace Game.Ads;

/// <summary>The parameters without any advertising: they stand in the settings.</summary>
public sealed class KDRAndroidAdParamsLite : KDRAdParamsProvider
{
    private readonly SettingsFile settings = SettingsFile.Current;

    public KDRAndroidAdParamsLite() => SettingsDelay.Deliver(OnAdParamsReady);

    public override string GetString(string key, string defaultValue = "") =>
        adParamsReceived ? settings.GetString(key, defaultValue) : defaultValue;

    public override int GetInt(string key, int defaultValue = 0) => adParamsReceived ? settings.GetInt(key, defaultValue) : defaultValue;

    public override bool GetBool(string key, bool defaultValue = false) => adParamsReceived ? settings.GetBool(key, defaultValue) : defaultValue;

    /// <summary>In the settings a list may also stand without its wrapper.</summary>
    public override string[] GetArray(string key)
    {
        string text = GetString(key);
        return AdParamArrayWrapperStringToArray(text.StartsWith('[') ? $$"""{"arraydata":{{text}}}""" : text);
    }
}
