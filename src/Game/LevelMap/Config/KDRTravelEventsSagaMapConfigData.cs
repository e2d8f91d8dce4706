using Game.EventArt;

namespace Game.LevelMap;

/// <summary>A road through a country that moves with it.</summary>
public class KDRTravelEventsSagaMapConfigData : KDREventsHubSagaMapConfigData
{
    public KDRTravelEventsSagaMapConfigData(
        KDREventsHubSagaMapWorldSpaceController controller, KDREventsHubSagaMapDefinitions definitions, EventTheme theme,
        KDRSagaMapBlockerDefinition blocker, int totalNumLevels, IReadOnlyList<int> badgeLevels)
        : base(controller, definitions, new(theme["road"], Color.White) { pathEdgeColor = theme["roadEdge"] }, blocker, totalNumLevels)
    {
        markerSprite = theme.Marker();
        baseNodeConfigData = new(theme);
        propsDefinitions = KDRSagaMapPropsDefinitions.Of(new(theme));
        propsPlacementSeed = theme.Id;
        blockerSprite = new(new(200, 240), new PictureLayer("parts/blocker-wing", default, new Vector2(200, 240)) { Tint = theme.GateColor() });
        (backgroundBaseColor, backgroundGradientColor) = (theme["ground"], theme["groundTop"]);
        AddBadges(theme, badgeLevels);
        UpdateSpecialNodeLocations();
    }

    public TravelEventsBaseNodeConfigData baseNodeConfigData { get; set; }
    public KDRSagaMapPropsDefinitions? propsDefinitions { get; set; }
    public int propsPlacementSeed { get; set; }

    /// <summary>The left wing of the gate.</summary>
    public EventPicture blockerSprite { get; set; }

    public Color backgroundBaseColor { get; set; }
    public Color backgroundGradientColor { get; set; }

    public override string GetSettingsEntryPoint() => KDRAnalyticsKeys.GameLocation.TRAVEL_EVENT_SAGA_MAP;

    public override KDRSagaMapPropsDefinitions? GetPropsDefinitionsIfAny() => propsDefinitions;

    public override int GetPropsPlacementSeed() => propsPlacementSeed;
}
