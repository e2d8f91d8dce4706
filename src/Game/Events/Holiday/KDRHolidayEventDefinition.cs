using Game.EventArt;

namespace Game.Events;

public sealed class KDRHolidayEventDefinition(EventTheme theme, Func<int> getNumberOfLevels) : LevelEventDefinition(theme, getNumberOfLevels)
{
    public KDRHolidayEventAssets holidayEventAssets => field ??= new(theme);

    public override KDRIEventAssets assets => holidayEventAssets;

    public override KDRHolidayEventRewards rewards { get; } = new();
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
    protected EventTheme theme { get; } = holiday;

    /// <summary>The card that the event's decoration levels turn over, from 0 for the first of them.</summary>
    public EventPicture? GetRevealedDecorationByIndex(int index)
    {
        if (index >= 0 && index < theme.Decorations.Count) return theme.Decoration(index);
        KDRLogger.LogError($"Unable to load decoration revealed Sprite at index {index} - index out of range");
        return null;
    }
}
