using Game.LevelMap;

namespace Game.Events;

/// <summary>The look of an event's card in the hub.</summary>
public sealed record KDREventHubWidgetThemeDefinition
{
    public Color headerColor { get; init; } = Color.Black;
    public Color footerColor { get; init; } = Color.Black;
    public BackgroundImageSettings backgroundImageSettings { get; init; } = new();

    /// <summary>In the colours of the event's map.</summary>
    public static KDREventHubWidgetThemeDefinition Of(KDREventMapTheme map) => new()
    {
        headerColor = map.mapBackgroundColor, footerColor = map.subheaderColor, backgroundImageSettings = new() { backgroundImageType = ImageMode.Tiled },
    };

    /// <summary>How the card is filled with its background. A landscape always covers it.</summary>
    public sealed record BackgroundImageSettings
    {
        public ImageMode backgroundImageType { get; init; }
        public bool preserveAspectRatio { get; init; }

        /// <summary>Of a tile: 2 makes it half as large.</summary>
        public float pixelsPerUnitMultiplier { get; init; } = 1;
    }
}
