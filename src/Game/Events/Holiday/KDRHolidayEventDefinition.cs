using Game.EventArt;
using Game.LevelMap;

namespace Game.Events;

public sealed class KDRHolidayEventDefinition(EventTheme theme, Func<int> getNumberOfLevels) : LevelEventDefinition(theme, getNumberOfLevels)
{
    public KDRHolidayEventAssets holidayEventAssets => field ??= new(theme);

    public KDRHolidayEventMapTheme mapTheme { get => field ??= new(theme); set; }

    public override KDRIEventAssets assets => holidayEventAssets;

    public override KDRHolidayEventRewards rewards { get; } = new();

    public override KDREventHubWidgetThemeDefinition GetEventHubTheme() => KDREventHubWidgetThemeDefinition.Of(mapTheme);

    public override KDREventsHubSagaMapScreenThemeConfig GetMapScreenTheme() => new(mapTheme);

    public override EventPicture GetBadgeFace(int badges) => holidayEventAssets.GetBadgeSpriteForStatus((KDRHolidayEventBadgeStatus)badges);
}

/// <summary>A holiday for every week of the year.</summary>
public sealed class KDRHolidayEventDefinitionCollectionSO : KDREventDefinitionCollectionSO<KDRHolidayEventDefinition>
{
    public KDRHolidayEventDefinitionCollectionSO(Func<int> getNumberOfLevels)
    {
        for (int week = 1; week <= EventThemes.Weeks; week++) eventDefinitions.Add(new(EventThemes.Holiday(week), getNumberOfLevels));
    }
}

public class KDRHolidayEventAssets(EventTheme holiday) : ThemedEventAssets(holiday)
{
    public EventPicture badgeSprite => field ??= theme.BadgeFace();

    /// <summary>For the first two badges. The shipped themes have none: their frames tell the badges apart.</summary>
    public EventPicture? grayscaleBadgeSprite { get; set; }

    protected EventTheme theme { get; } = holiday;

    /// <summary>What the log calls a picture.</summary>
    protected virtual string PictureNoun => "Sprite";

    public EventPicture GetBadgeSpriteForStatus(KDRHolidayEventBadgeStatus status) =>
        status < KDRHolidayEventBadgeStatus.ThirdBadge ? grayscaleBadgeSprite ?? badgeSprite : badgeSprite;

    /// <summary>The card that the event's decoration levels turn over, from 0 for the first of them.</summary>
    public EventPicture? GetRevealedDecorationByIndex(int index)
    {
        if (index >= 0 && index < theme.Decorations.Count) return theme.Decoration(index);
        KDRLogger.LogError($"Unable to load decoration revealed {PictureNoun} at index {index} - index out of range");
        return null;
    }
}
