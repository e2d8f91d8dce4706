/*
 * Shows the emblem of a month's theme, or a star when there is no manager, theme or emblem or
 * seasonal icons are off.
 */
namespace Game.Daily;

/// <summary>A month's motif on the medallion of a cup.</summary>
internal sealed class TrophyEmblem : Icon
{
    private const string DefaultArt = "icons/star-full";

    /// <summary>
    /// A square of 0.28 of the side around (0.5, 0.55), the same place and size as in
    /// KDRTrophyMonthView.Emblem.
    /// </summary>
    public TrophyEmblem() => (AnchorMin, AnchorMax) = (new(0.36f, 0.41f), new(0.64f, 0.69f));

    public void Show(int month) => Art = KDRDailyChallengesManager.instance is { useSeasonalTrophyIcons: true } manager
        ? manager.themes.GetThemeForMonth(month)?.Emblem ?? DefaultArt
        : DefaultArt;
}
