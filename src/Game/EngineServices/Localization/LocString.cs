using System.Globalization;

namespace Game.EngineServices;

/// <summary>One text, held by its key.</summary>
public sealed class LocString
{
    public LocString(LocKey.KDR key) => KDRKey = key;

    public LocString(LocKey.Game key) => GameKey = key;

    public LocKey.KDR KDRKey { get; }

    /// <summary>Counts only without <see cref="KDRKey"/>.</summary>
    public LocKey.Game GameKey { get; }

    public bool IsValid() => KDRKey != LocKey.KDR.INVALID_KEY || GameKey != LocKey.Game.INVALID_KEY;

    public string Get() => KDRKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetTranslatedValue(KDRKey)
        : KDRLocalization.GetTranslatedValue(GameKey);

    public string Get(params object?[] args) => KDRLocalization.Fill(Get(), KDRLocalization.currentCulture, args);

    public string GetEnglish() => KDRKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetEnglishString(KDRKey)
        : KDRLocalization.GetEnglishString(GameKey);

    public string GetEnglish(params object?[] args) => KDRLocalization.Fill(GetEnglish(), CultureInfo.InvariantCulture, args);
}
