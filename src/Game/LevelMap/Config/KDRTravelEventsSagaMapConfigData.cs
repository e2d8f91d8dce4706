/*
 * Copies a travel theme into the data its map reads: road, markers, gate wings, props and
 * background colours. Its special levels are badges only, so the base version of
 * UpdateSpecialNodeLocations is enough. The props and their seed reach the map through the
 * overridden getters, which in the base class return null and a fixed number.
 */
using Game.EventArt;
using Game.Events;

namespace Game.LevelMap;

/// <summary>A road through a country that moves with it.</summary>
public class KDRTravelEventsSagaMapConfigData : KDREventsHubSagaMapConfigData
{
    public KDRTravelEventsSagaMapConfigData(
        KDREventsHubSagaMapWorldSpaceController controller, KDREventsHubSagaMapDefinitions definitions, KDRTravelEventMapTheme theme,
        KDRSagaMapBlockerDefinition blocker, int totalNumLevels, IReadOnlyList<int> badgeLevels)
        : base(controller, definitions, new(theme.pathSegmentBaseColor, Color.White) { pathEdgeColor = theme.palette["roadEdge"] }, blocker, totalNumLevels)
    {
        markerSprite = theme.palette.Marker();
        (baseNodeConfigData, blockerSprite) = (theme.nodeConfigThemeData, theme.blockerSprite);
        (propsDefinitions, propsPlacementSeed) = (theme.propsDefinitions, theme.palette.Id);
        (backgroundBaseColor, backgroundGradientColor) = (theme.mapBackgroundBaseColor, theme.mapBackgroundGradientColor);
        AddBadges(theme.palette, badgeLevels);
        // Reads the badge dictionary, so it has to come after AddBadges.
        UpdateSpecialNodeLocations();
    }

    public TravelEventsBaseNodeConfigData baseNodeConfigData { get; set; }
    public KDRSagaMapPropsDefinitions? propsDefinitions { get; set; }
    /// <summary>
    /// Taken from the palette's Id, so the same palette gives the same seed each time.
    /// </summary>
    public int propsPlacementSeed { get; set; }

    /// <summary>The left wing of the gate.</summary>
    public EventPicture blockerSprite { get; set; }

    /// <summary>
    /// The background blends from this colour at the bottom edge to the gradient colour at the top.
    /// </summary>
    public Color backgroundBaseColor { get; set; }
    public Color backgroundGradientColor { get; set; }

    public override string GetSettingsEntryPoint() => KDRAnalyticsKeys.GameLocation.TRAVEL_EVENT_SAGA_MAP;

    public override KDRSagaMapPropsDefinitions? GetPropsDefinitionsIfAny() => propsDefinitions;

    public override int GetPropsPlacementSeed() => propsPlacementSeed;
}
