/*
 * Derives a journey's art, map look and hub colours from one event theme, and lists a definition
 * for each week. The art and the map theme are made when first read, then kept.
 */
using Game.EventArt;
using Game.LevelMap;

namespace Game.Events;

public sealed class KDRTravelEventDefinition(EventTheme theme, Func<int> getNumberOfLevels) : LevelEventDefinition(theme, getNumberOfLevels)
{
    public KDRTravelEventAssets travelEventAssets => field ??= new(theme);

    public override KDRIEventAssets assets => travelEventAssets;

    public override KDRTravelEventRewards rewards { get; } = new();

    /// <summary>
    /// One that is set before the first read replaces the palette's. The hub and the map screen
    /// both take their looks from here.
    /// </summary>
    public KDRTravelEventMapTheme mapTheme { get => field ??= new(theme); set; }

    public KDRTravelEventMapTheme GetMapTheme() => mapTheme;

    public override KDREventHubWidgetThemeDefinition GetEventHubTheme() => mapTheme.eventHubWidgetTheme;

    public override KDREventsHubSagaMapScreenThemeConfig GetMapScreenTheme() => new(mapTheme);
}

/// <summary>A journey for every week of the year.</summary>
public sealed class KDRTravelEventDefinitionCollectionSO : KDREventDefinitionCollectionSO<KDRTravelEventDefinition>
{
    public KDRTravelEventDefinitionCollectionSO(Func<int> getNumberOfLevels)
    {
        // Weeks count from 1, the last included. The number of levels is handed on as a function,
        // not read here.
        for (int week = 1; week <= EventThemes.Weeks; week++) eventDefinitions.Add(new(EventThemes.Travel(week), getNumberOfLevels));
    }
}

public sealed class KDRTravelEventAssets(EventTheme journey) : ThemedEventAssets(journey);
