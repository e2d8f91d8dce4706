namespace Game.LevelMap;

/// <summary>The look of a blocker; a game says what belongs to it.</summary>
public record KDRSagaMapBlockerTheme;

public sealed record SpiderSagaMapBlockerTheme(Color spiderColor) : KDRSagaMapBlockerTheme;

/// <summary>A gate in the colour of its holiday.</summary>
public class SpiderSagaMapBlocker : KDREventsHubSagaMapBlocker
{
    public override void UpdateBlockerTheme(KDRSagaMapBlockerTheme? blockerTheme)
    {
        if (blockerTheme is SpiderSagaMapBlockerTheme theme) wings[0].Color = wings[1].Color = theme.spiderColor;
    }
}

/// <summary>A gate whose wings come with the journey.</summary>
public sealed class KDRTravelEventsSagaMapBlocker : KDREventsHubSagaMapBlocker
{
    public override void UpdateBlockerFromConfig(KDREventsHubSagaMapConfigData config)
    {
        if (config is KDRTravelEventsSagaMapConfigData travel) wings[0].Picture = wings[1].Picture = travel.blockerSprite;
    }
}
