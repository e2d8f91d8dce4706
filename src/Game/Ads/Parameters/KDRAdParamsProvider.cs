/*
 * Gives all sources of parameters the same typed reads and one signal of arrival. A subclass calls
 * OnAdParamsReady when its values can be read; callbacks registered before that wait for it, later
 * ones run at once.
 */
using System.Text.Json;

namespace Game.Ads;

/// <summary>Knows where the parameters come from, and tells when they have arrived.</summary>
public abstract class KDRAdParamsProvider
{
    private Action? onAdParamsReady;

    public bool adParamsReceived { get; private set; }

    public abstract string GetString(string key, string defaultValue = "");

    public abstract int GetInt(string key, int defaultValue = 0);

    public abstract bool GetBool(string key, bool defaultValue = false);

    public abstract string[] GetArray(string key);

    public virtual void SetOnAdParamsReadyCB(Action? callback)
    {
        // While waiting, the callback is subtracted before it is added, so registering it twice
        // still calls it once.
        if (adParamsReceived) callback?.Invoke();
        else onAdParamsReady = onAdParamsReady - callback + callback;
    }

    /// <summary>Reads {"arraydata":["a","b"]}, the form in which a list travels.</summary>
    public static string[] AdParamArrayWrapperStringToArray(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        try
        {
            using var wrapper = JsonDocument.Parse(text, SystemFacts.SettingsSyntax);
            // The items are copied to strings before the document is disposed. A list of 1 and "b"
            // gives "1" and "b".
            return wrapper.RootElement.TryGetProperty("arraydata", out JsonElement list)
                ? [.. list.EnumerateArray().Select(item => item.ToString())]
                : [];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            // A root that isn't an object, or arraydata that isn't a list, also ends here.
            KDRLogger.LogException(error);
            return [];
        }
    }

    protected virtual void OnAdParamsReady()
    {
        // Set first, so that the callbacks can already read the values.
        adParamsReceived = true;
        onAdParamsReady?.Invoke();
    }
}
