using Game.EventArt;
using Game.Events;

namespace Game.LevelMap;

/// <summary>The colours of what surrounds a map.</summary>
public sealed record KDREventsHubSagaMapScreenThemeConfig(
    Color headerColor, Color footerColor, Color subHeaderColor, Color homeButtonColor, Color progressionBarColor, Color dividerColor)
{
    public KDREventsHubSagaMapScreenThemeConfig(EventTheme theme)
        : this(theme["header"], theme["footer"], theme["subheader"], theme["button"], theme["track"], theme["divider"]) { }

    public KDREventsHubSagaMapScreenThemeConfig(KDREventMapTheme theme)
        : this(theme.mapBackgroundColor, theme.subheaderColor, theme.subheaderColor, theme.buttonColor, theme.progressionColor, theme.dividerColor) { }

    public KDREventsHubSagaMapScreenThemeConfig(KDRTravelEventMapTheme theme)
        : this(theme.mapBackgroundColor, theme.subheaderColor, theme.subheaderColor, theme.buttonColor, theme.progressionColor, theme.dividerColor) { }
}
