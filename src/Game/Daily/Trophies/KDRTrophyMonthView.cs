namespace Game.Daily;

/// <summary>A cup with its month's emblem, and a wreath and a crown where it is celebrated. The element is square.</summary>
public sealed class KDRTrophyMonthView : Element
{
    private const string DefaultEmblem = "icons/star-full";

    private readonly Element parts;
    private readonly Icon wreath, crownTop, trophyMain, emblem;

    public KDRTrophyMonthView()
    {
        parts = Add(new Element { Anchor = Anchor.Fill });
        wreath = parts.Add(new Icon { Anchor = Anchor.Fill, Art = "daily/wreath" });
        crownTop = parts.Add(new Icon { Anchor = Anchor.Fill, Art = "daily/cup-crown" });
        trophyMain = parts.Add(new Icon { Anchor = Anchor.Fill, Art = KDRTrophyImageBank.Cup });
        emblem = parts.Add(new Icon { AnchorMin = new(0.36f, 0.41f), AnchorMax = new(0.64f, 0.69f) }); // on the cup's medallion
    }

    public enum TrophyType { Invalid, Bronze, Silver, Gold }

    /// <summary>What is loaded whenever the view appears.</summary>
    public enum PlayModeLoadMode { Script, LoadConfigOnEnable, LoadConfigWithCurrentMonthOnEnable }

    public PlayModeLoadMode loadModeType { get; init; }

    /// <summary>Stands in the place of the metal while the trophy is disabled; none leaves the metal.</summary>
    public Tone? disabledTint { get; init; } = Tones.LockedTrophy;

    public float disabledScale { get; init; } = 1;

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
        Tone? grey = isDisabled ? disabledTint : null;
        Tone tone = grey ?? trophyColor switch { TrophyType.Gold => Tones.Gold, TrophyType.Bronze => Tones.Bronze, _ => Tones.Silver };
        foreach (Icon part in (ReadOnlySpan<Icon>)[wreath, crownTop, trophyMain]) part.Tone = tone;
        wreath.Active = crownTop.Active = withWreath;
        KDRDailyChallengeTheme? season = KDRDailyChallengesManager.instance is { useSeasonalTrophyIcons: true } manager ? manager.themes.GetThemeForMonth(month) : null;
        (emblem.Art, emblem.Active) = (season?.Emblem ?? DefaultEmblem, grey is null);
        parts.Scale = isDisabled ? disabledScale : 1;
    }

    protected override void Enabled()
    {
        if (loadModeType == PlayModeLoadMode.Script) return;
        LoadTrophy(loadModeType == PlayModeLoadMode.LoadConfigOnEnable ? loadedMonth : KDRDateTime.Now.Month, currTrophyColor, wreathVisible, isDisabled);
    }
}
