using System.Globalization;

namespace Game.EngineServices;

/// <summary>One text, held by its key.</summary>
public sealed class LocString
{
    private string? fixedText;

    public LocString(LocKey.KDR key) => KDRKey = key;

    public LocString(LocKey.Game key) => GameKey = key;

    /// <summary>From an id that was stored; one that no text has gives a string that isn't valid.</summary>
    public LocString(int locId) => (KDRKey, GameKey) = (IdAsKDRKey(locId), IdAsGameKey(locId));

    public LocKey.KDR KDRKey { get; }

    /// <summary>Counts only without <see cref="KDRKey"/>.</summary>
    public LocKey.Game GameKey { get; }

    public static implicit operator LocString(LocKey.KDR key) => new(key);

    public static implicit operator LocString(LocKey.Game key) => new(key);

    /// <summary>A text that has no key, and is the same in all languages.</summary>
    public static LocString FromText(string text) => new(LocKey.KDR.INVALID_KEY) { fixedText = text };

    public static LocKey.KDR IdAsKDRKey(int id) => Enum.IsDefined((LocKey.KDR)id) ? (LocKey.KDR)id : LocKey.KDR.INVALID_KEY;

    public static LocKey.Game IdAsGameKey(int id) => Enum.IsDefined((LocKey.Game)id) ? (LocKey.Game)id : LocKey.Game.INVALID_KEY;

    /// <summary>"KDR.JANUARY"; the number itself when no text has it.</summary>
    public static string GetKeyName(int id) =>
        Enum.IsDefined((LocKey.KDR)id) ? $"KDR.{(LocKey.KDR)id}" : Enum.IsDefined((LocKey.Game)id) ? $"Game.{(LocKey.Game)id}" : $"{id}";

    public bool IsValid() => fixedText is not null || KDRKey != LocKey.KDR.INVALID_KEY || GameKey != LocKey.Game.INVALID_KEY;

    public string Get() => fixedText ?? (KDRKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetTranslatedValue(KDRKey)
        : KDRLocalization.GetTranslatedValue(GameKey));

    public string Get(params object?[] args) => KDRLocalization.Fill(Get(), KDRLocalization.currentCulture, args);

    public string GetEnglish() => fixedText ?? (KDRKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetEnglishString(KDRKey)
        : KDRLocalization.GetEnglishString(GameKey));

    public string GetEnglish(params object?[] args) => KDRLocalization.Fill(GetEnglish(), CultureInfo.InvariantCulture, args);
}
