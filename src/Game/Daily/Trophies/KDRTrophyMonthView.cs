namespace Game.Daily;

/// <summary>A cup with its month's emblem, and a wreath and a crown where it is celebrated. The element is square.</summary>
public sealed class KDRTrophyMonthView : Element
{
    private readonly Icon wreath, crownTop, trophyMain;
    private readonly TrophyEmblem emblem;

    public KDRTrophyMonthView()
    {
        wreath = Add(new Icon { Anchor = Anchor.Fill, Art = "daily/wreath" });
        crownTop = Add(new Icon { Anchor = Anchor.Fill, Art = "daily/cup-crown" });
        trophyMain = Add(new Icon { Anchor = Anchor.Fill, Art = KDRTrophyImageBank.Cup });
        emblem = Add(new TrophyEmblem());
    }

    public enum TrophyType { Invalid, Bronze, Silver, Gold }

    /// <summary>What is loaded whenever the view appears.</summary>
    public enum PlayModeLoadMode { Script, LoadConfigOnEnable, LoadConfigWithCurrentMonthOnEnable }

    public PlayModeLoadMode loadModeType { get; init; }

    /// <summary>Multiplies all colours while the trophy is disabled.</summary>
    public Tone disabledTint { get; init; } = Tones.LockedTrophy;

    public int loadedMonth { get; private set; } = 1;

    public TrophyType currTrophyColor { get; private set; }

    public bool wreathVisible { get; private set; }

    public bool isDisabled { get; private set; }

    public string EmblemArt => emblem.Art;

    public static TrophyType ConvertTrophyTypeToViewType(KDRDailyChallengeTrophyType trophyType)
    {
        if (trophyType is >= KDRDailyChallengeTrophyType.Bronze and <= KDRDailyChallengeTrophyType.Gold) return (TrophyType)trophyType;
        KDRLogger.LogErrorFormat("Unable to convert KDRDailyChallengeTrophyType {0}", trophyType);
        return TrophyType.Invalid;
    }

    public static TrophyType ConvertTrophyImageToViewTime(TrophyImages trophyImage) => ConvertTrophyTypeToViewType(trophyImage.ToDailyChallengeTrophyType());

    public static string GetNameForTrophyType(TrophyType viewType)
    {
        LocKey.KDR[] names = [LocKey.KDR.TROPHY_COLOR_BRONZE, LocKey.KDR.TROPHY_COLOR_SILVER, LocKey.KDR.TROPHY_COLOR_GOLD];
        if (viewType is >= TrophyType.Bronze and <= TrophyType.Gold) return KDRLocalization.Get(names[viewType - TrophyType.Bronze]);
        KDRLogger.LogErrorFormat("Unable to get localization key for TrophyType {0}.", viewType);
        return "";
    }

    public void LoadTrophy(int month, TrophyType trophyColor, bool withWreath, bool isDisabled)
    {
        (loadedMonth, currTrophyColor, wreathVisible, this.isDisabled) = (month, trophyColor, withWreath, isDisabled);
        Tone metal = trophyColor switch { TrophyType.Gold => Tones.Gold, TrophyType.Bronze => Tones.Bronze, _ => Tones.Silver };
        foreach (Icon part in (ReadOnlySpan<Icon>)[wreath, crownTop, trophyMain]) part.Tone = metal;
        Color tint = isDisabled ? disabledTint.Now : Color.White;
        foreach (Icon part in (ReadOnlySpan<Icon>)[wreath, crownTop, trophyMain, emblem]) part.Tint = tint;
        wreath.Active = crownTop.Active = withWreath;
        emblem.Show(month);
    }

    protected override void Enabled()
    {
        if (loadModeType == PlayModeLoadMode.Script) return;
        LoadTrophy(loadModeType == PlayModeLoadMode.LoadConfigOnEnable ? loadedMonth : KDRDateTime.Now.Month, currTrophyColor, wreathVisible, isDisabled);
    }
}
