using Game.EventArt;
using Game.Goals;
using Game.LevelMap;

namespace Game.Events;

/// <summary>The event of one week of the year. All its looks come from its theme, when they are first asked for.</summary>
public abstract class LevelEventDefinition(EventTheme theme, Func<int> getNumberOfLevels) : KDRIEventDefinition
{
    public EventTheme theme { get; } = theme;

    public int definitionId => theme.Id;

    public virtual KDRIEventAssets assets => field ??= new ThemedEventAssets(theme);

    public abstract KDREventRewards? rewards { get; }

    public int GetNumberOfLevelsInEvent() => getNumberOfLevels();

    public LocString GetEventName() => theme.Name;

    public virtual KDREventHubWidgetThemeDefinition GetEventHubTheme() => new() { headerColor = theme["header"], footerColor = theme["footer"] };

    public virtual KDREventsHubSagaMapScreenThemeConfig GetMapScreenTheme() => new(theme);

    public bool ShouldShowProgressBarInEventsHub() => true;

    /// <summary>The medallion of a player who has earned so many badges.</summary>
    public virtual EventPicture GetBadgeFace(int badges) => theme.BadgeFace();

    public virtual KDRObjectiveHeaderTheme? GetHeaderTheme() => new(theme);
}
