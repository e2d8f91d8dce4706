/*
 * Adapts the general event map to the weekly event by supplying its background and scroll view and
 * by reading weekly values from the current config. The getters go through Weekly, which logs a
 * config of the wrong type or none, and they then return an empty or null value.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The map of the weekly event.</summary>
public sealed class KDRSagaMapWorldSpaceController() : KDREventsHubSagaMapWorldSpaceController(new KDRSagaMapBackground())
{
    public int currentLevel => currentDisplayedLevel;

    public void UpdateSagaMapConfigData(KDRSagaMapConfigData config) => SetSagaMapConfigData(config);

    public void UpdateMarkerSprite(EventPicture sprite) => scroller?.levelMarker?.SetMarkerSprite(sprite);

    /// <summary>
    /// The cast holds because the constructor gives the base class a KDRSagaMapBackground.
    /// </summary>
    public void UpdateBackgroundSprite(Scenery scenery) => ((KDRSagaMapBackground)background).SetBackgroundTexture(scenery);

    public string GetSagaMapTitle() => Weekly("location name")?.locationName.Get() ?? "";

    public KDREventMapTheme? GetSagaMapTheme() => Weekly("theme")?.mapTheme;

    public IReadOnlyList<int> GetSagaMapDecorationLevelConfig() => Weekly("decoration config")?.decorationConfigs ?? [];

    /// <summary>
    /// Without a weekly config this does nothing, and the base method's error for a missing config
    /// isn't logged either.
    /// </summary>
    public override void UpdateSagaMapWithCurrentConfig()
    {
        if (sagaMapConfigData is KDRSagaMapWeeklyEventsConfigData) base.UpdateSagaMapWithCurrentConfig();
    }

    protected override KDRSagaMapWorldSpaceScrollView CreateScrollView(KDREventsHubSagaMapConfigData config, Action<int>? onNodeClicked) =>
        new(new(config, onNodeClicked), config);

    /// <summary>
    /// The parameter only names the missing value in the log message.
    /// </summary>
    private KDRSagaMapWeeklyEventsConfigData? Weekly(string wanted)
    {
        if (sagaMapConfigData is KDRSagaMapWeeklyEventsConfigData weekly) return weekly;
        KDRLogger.LogException(new InvalidOperationException(
            $"Could not get saga map {wanted}! saga map config data is null or not weekly events config data"));
        return null;
    }
}
