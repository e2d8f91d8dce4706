/*
 * Names the pictures for a trophy's place, maps them to drawings and converts between them and the
 * daily challenge's trophy types.
 */
namespace Game.Daily;

/// <summary>A trophy, or the empty place for one.</summary>
public enum TrophyImages { None, SelectedNone, Bronze, Silver, Gold }

/// <summary>White drawings, which take a tint.</summary>
public sealed class KDRTrophyImageBank() : KDRTypedHotSwapImageBank<TrophyImages>(Empty, Empty, Cup, Cup, Cup)
{
    /// <summary>
    /// The bank's constructor takes one drawing per enum value, in the enum's order: two empty
    /// places, then one cup for all three metals, which only the tint tells apart.
    /// </summary>
    public const string Empty = "daily/cup-empty", Cup = "daily/cup";
}

public static class TrophyImagesMethods
{
    /// <summary>
    /// The selection matters only for an empty place; a won trophy gives the same picture either
    /// way.
    /// </summary>
    public static TrophyImages GetTrophyImageType(KDRDailyChallengeTrophyType trophyType, bool selected) => trophyType switch
    {
        KDRDailyChallengeTrophyType.None => selected ? TrophyImages.SelectedNone : TrophyImages.None,
        KDRDailyChallengeTrophyType.Bronze => TrophyImages.Bronze,
        KDRDailyChallengeTrophyType.Silver => TrophyImages.Silver,
        KDRDailyChallengeTrophyType.Gold => TrophyImages.Gold,
        _ => throw new ArgumentOutOfRangeException(nameof(trophyType), trophyType, null),
    };

    /// <summary>
    /// Not a full inverse: both empty pictures give None, so the selection is lost. An undefined
    /// value throws.
    /// </summary>
    public static KDRDailyChallengeTrophyType ToDailyChallengeTrophyType(this TrophyImages trophyImage) => trophyImage switch
    {
        TrophyImages.None or TrophyImages.SelectedNone => KDRDailyChallengeTrophyType.None,
        TrophyImages.Bronze => KDRDailyChallengeTrophyType.Bronze,
        TrophyImages.Silver => KDRDailyChallengeTrophyType.Silver,
        TrophyImages.Gold => KDRDailyChallengeTrophyType.Gold,
        _ => throw new ArgumentOutOfRangeException(nameof(trophyImage), trophyImage, null),
    };
}
