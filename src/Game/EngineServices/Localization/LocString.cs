using System.Globalization;

namespace Game.EngineServices;

/// <summary>One text, held by its key.</summary>
public sealed class LocString
{
    private readonly LocKey.KDR kdrLocKey;
    private readonly LocKey.Game gameLocKey;

    public LocString(LocKey.KDR key) => kdrLocKey = key;

    public LocString(LocKey.Game key) => gameLocKey = key;

    public LocKey.KDR KDRKey => kdrLocKey;

    public LocKey.Game GameKey => gameLocKey;

    public bool IsValid() => kdrLocKey != LocKey.KDR.INVALID_KEY || gameLocKey != LocKey.Game.INVALID_KEY;

    public string Get() => kdrLocKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetTranslatedValue(kdrLocKey)
        : KDRLocalization.GetTranslatedValue(gameLocKey);

    public string Get(params object?[] args) => KDRLocalization.Fill(Get(), KDRLocalization.currentCulture, args);

    public string GetEnglish() => kdrLocKey != LocKey.KDR.INVALID_KEY
        ? KDRLocalization.GetEnglishString(kdrLocKey)
        : KDRLocalization.GetEnglishString(gameLocKey);

    public string GetEnglish(params object?[] args) => KDRLocalization.Fill(GetEnglish(), CultureInfo.InvariantCulture, args);
}
