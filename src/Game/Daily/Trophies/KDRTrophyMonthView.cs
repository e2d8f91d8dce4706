/*
 * Composes the picture of a cup from tinted layers. LoadTrophy stores its four values and builds
 * the picture from them; Enabled repeats that with the stored values if the load mode asks for it.
 * The static converters lead from the daily challenge's trophy type, or from a TrophyImages value,
 * to the TrophyType that LoadTrophy takes.
 */
using Game.EventArt;

namespace Game.Daily;

/// <summary>A cup with its month's emblem, and a wreath and a crown where it is celebrated. The picture is square.</summary>
public sealed class KDRTrophyMonthView : EventImage
{
    /// <summary>In the picture's own units.</summary>
    public const float Side = 200;

    /// <summary>
    /// The values must stay in step with KDRDailyChallengeTrophyType, as the conversion is a plain
    /// cast.
    /// </summary>
    public enum TrophyType { Invalid, Bronze, Silver, Gold }

    /// <summary>What is loaded whenever the view appears.</summary>
    public enum PlayModeLoadMode { Script, LoadConfigOnEnable, LoadConfigWithCurrentMonthOnEnable }

    public PlayModeLoadMode loadModeType { get; init; }

    /// <summary>Multiplies all colours while the trophy is disabled.</summary>
    public Tone disabledTint { get; init; } = Tones.TrophyInShade;

    public int loadedMonth { get; private set; } = 1;

    public TrophyType currTrophyColor { get; private set; }

    public bool wreathVisible { get; private set; }

    public bool isDisabled { get; private set; }

    /// <summary>The month's motif, where it lies on the cup.</summary>
    public static PictureLayer Emblem(int month)
    {
        // The star stands in when there is no manager, when seasonal icons are off, and when the
        // month has no theme or its theme no emblem.
        KDRDailyChallengeTheme? season = KDRDailyChallengesManager.instance is { useSeasonalTrophyIcons: true } manager ? manager.themes.GetThemeForMonth(month) : null;
        return new(season?.Emblem ?? "motifs/star", new(0, 0.05f * Side), 0.28f * Side);
    }

    public static TrophyType ConvertTrophyTypeToViewType(KDRDailyChallengeTrophyType trophyType)
    {
        // None falls outside the range as well, so it is logged as an error and becomes Invalid.
        // Callers should ask only for a real trophy.
        if (trophyType is >= KDRDailyChallengeTrophyType.Bronze and <= KDRDailyChallengeTrophyType.Gold) return (TrophyType)trophyType;
        KDRLogger.LogErrorFormat("Unable to convert KDRDailyChallengeTrophyType {0}", trophyType);
        return TrophyType.Invalid;
    }

    public static TrophyType ConvertTrophyImageToViewTime(TrophyImages trophyImage) => ConvertTrophyTypeToViewType(trophyImage.ToDailyChallengeTrophyType());

    public static string GetNameForTrophyType(TrophyType viewType)
    {
        LocKey.KDR[] names = [LocKey.KDR.TROPHY_COLOR_BRONZE, LocKey.KDR.TROPHY_COLOR_SILVER, LocKey.KDR.TROPHY_COLOR_GOLD];
        // The names start at Bronze, hence the subtraction: Silver - Bronze is 1, the second name.
        if (viewType is >= TrophyType.Bronze and <= TrophyType.Gold) return KDRLocalization.Get(names[viewType - TrophyType.Bronze]);
        KDRLogger.LogErrorFormat("Unable to get localization key for TrophyType {0}.", viewType);
        return "";
    }

    public void LoadTrophy(int month, TrophyType trophyColor, bool withWreath, bool isDisabled)
    {
        (loadedMonth, currTrophyColor, wreathVisible, this.isDisabled) = (month, trophyColor, withWreath, isDisabled);
        // Silver has no case of its own; it shares the default with Invalid.
        Color metal = (trophyColor switch { TrophyType.Gold => Tones.Gold, TrophyType.Bronze => Tones.Bronze, _ => Tones.Silver }).Now;
        PictureLayer[] decoration = withWreath ? [Part("daily/wreath"), Part("daily/cup-crown")] : [];
        // Only layers made by Part take the metal's colour; the emblem keeps its own.
        Picture = new(new(Side), [.. decoration, Part(KDRTrophyImageBank.Cup), Emblem(month)]);
        // White leaves the colours as they are, since the tint multiplies them.
        Tint = isDisabled ? disabledTint.Now : Color.White;

        PictureLayer Part(string art) => new(art, default, Side) { Tint = metal };
    }

    protected override void Enabled()
    {
        if (loadModeType == PlayModeLoadMode.Script) return;
        // Only the month can be replaced by the current one. Colour, wreath and shade stay as last
        // loaded; before any load the colour is Invalid, which gives a silver cup.
        LoadTrophy(loadModeType == PlayModeLoadMode.LoadConfigOnEnable ? loadedMonth : KDRDateTime.Now.Month, currTrophyColor, wreathVisible, isDisabled);
    }
}
