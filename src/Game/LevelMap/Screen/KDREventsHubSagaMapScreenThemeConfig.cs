/*
 * Holds plain colour values; made from a map's theme, the header takes the map's background colour
 * and the footer shares the subheader's.
 */
namespace Game.LevelMap;

/// <summary>The colours of what surrounds a map.</summary>
public sealed record KDREventsHubSagaMapScreenThemeConfig(
    Color headerColor, Color footerColor, Color subHeaderColor, Color homeButtonColor, Color progressionBarColor, Color dividerColor)
{
    public KDREventsHubSagaMapScreenThemeConfig(MapFrameTheme theme)
        : this(theme.mapBackgroundColor, theme.subheaderColor, theme.subheaderColor, theme.buttonColor, theme.progressionColor, theme.dividerColor) { }
}
