/*
 * Reads single configuration values as text, truth values or numbers. The typed reads go through
 * Read, which gets the text from Find and parses it; the clamped ones then pass the result to
 * TestRange. Problems go to two virtual hooks that do nothing here, one for text that cannot be
 * parsed and one for values beyond their limits, so a subclass can report them while the caller
 * still gets an answer.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game.Online;

// A read never fails: without a usable value it answers its default.
public partial class FirebaseRemoteConfig
{
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetRemoteConfigValueString(string key, string? defaultValue) => Find(key) ?? defaultValue;

    public bool GetRemoteConfigValueBool(string key, bool defaultValue) => Read(key, defaultValue);

    public long GetRemoteConfigValueLong(string key, long defaultValue) => Read(key, defaultValue);

    public double GetRemoteConfigValueDouble(string key, double defaultValue) => Read(key, defaultValue);

    /// <summary>
    /// Parses as long and keeps the low 32 bits, so 4294967297 is read as 1 instead of raising an
    /// overflow.
    /// </summary>
    public int GetRemoteConfigValueInt(string key, int defaultValue) => unchecked((int)Read<long>(key, defaultValue));

    /// <summary>A value outside the range is reported, and answered all the same.</summary>
    public int GetRemoteConfigValueIntClamped(string key, int defaultValue, int min, int max) =>
        TestRange(key, GetRemoteConfigValueInt(key, defaultValue), min, max);

    public long GetRemoteConfigValueLongClamped(string key, long defaultValue, long min, long max) =>
        TestRange(key, GetRemoteConfigValueLong(key, defaultValue), min, max);

    public double GetRemoteConfigValueDoubleClamped(string key, double defaultValue, double min, double max) =>
        TestRange(key, GetRemoteConfigValueDouble(key, defaultValue), min, max);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetRemoteConfigValueStringWithMaxLength(string key, string? defaultValue, int maxLength)
    {
        string? text = GetRemoteConfigValueString(key, defaultValue);
        if (text is null || text.Length <= maxLength) return text;
        // Unlike a number out of range, text that is too long is not returned: the caller gets the
        // default, whose own length decides nothing here.
        OnGetValueClampedExceptionsCaught(new FormatException(
            $"Firebase: The string \"{text}\" has a length of {text.Length}, but must have a length less than or equal to {maxLength}."));
        return defaultValue;
    }

    protected virtual void OnGetValueExceptionsCaught(string key, Exception error) { }

    protected virtual void OnGetValueClampedExceptionsCaught(Exception error) { }

    private string? Find(string key)
    {
        if (useLocalDefaults) return null;
        // Once there is a client, only it is asked; a key it lacks is not looked up in
        // fallbackCache, and the caller's default applies.
        return remoteConfigInstance is { } client ? client.Find(key) : fallbackCache.GetValueOrDefault(key);
    }

    private T Read<T>(string key, T defaultValue) where T : IParsable<T>
    {
        try
        {
            // The invariant culture reads "1.5" alike on every system. A missing value gives the
            // default silently, while text such as "1" for a truth value fails to parse, is
            // reported and then gives the default.
            return Find(key) is { } text ? T.Parse(text, CultureInfo.InvariantCulture) : defaultValue;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            OnGetValueExceptionsCaught(key, error);
            return defaultValue;
        }
    }

    /// <summary>
    /// Both limits are allowed values: with 1 to 5, a 5 passes quietly, while a 6 is reported and
    /// still returned. A default that was used is tested too.
    /// </summary>
    private T TestRange<T>(string key, T value, T min, T max) where T : INumber<T>
    {
        if (value < min || value > max)
            OnGetValueClampedExceptionsCaught(new FormatException(
                $"Firebase: Remote Config parameter \"{key} : {value}\" is outside the valid range [{min}, {max}] for this parameter."));
        return value;
    }
}
