using Game.EventArt;
using Game.Goals;
using Game.LevelMap;

namespace Game.Events;

/// <summary>The event of one week of the year. All its looks come from its theme, when they are first asked for.</summary>
public abstract class LevelEventDefinition(EventTheme theme, Func<int> getNumberOfLevels) : KDRIEventDefinition
{
    private Lazy<KDRObjectiveHeaderTheme?> lazyHeaderTheme = new(() => new(theme));

    public EventTheme theme { get; } = theme;

    /// <summary>Null leaves the banner of the objectives to the event's manager.</summary>
    public KDRObjectiveHeaderTheme? headerTheme { get => lazyHeaderTheme.Value; set => lazyHeaderTheme = new(value); }

    /// <summary>Null for the gate that comes with the theme.</summary>
    public KDRSagaMapBlockerTheme? blockerTheme { get; set; }

    public int definitionId => theme.Id;

    public virtual KDRIEventAssets assets => field ??= new ThemedEventAssets(theme);

    public abstract KDREventRewards? rewards { get; }

    public int GetNumberOfLevelsInEvent() => getNumberOfLevels();

    public LocString GetEventName() => theme.Name;

    public abstract KDREventHubWidgetThemeDefinition GetEventHubTheme();

    public abstract KDREventsHubSagaMapScreenThemeConfig GetMapScreenTheme();

    public bool ShouldShowProgressBarInEventsHub() => true;

    /// <summary>The medallion of a player who has earned so many badges.</summary>
    public virtual EventPicture GetBadgeFace(int badges) => theme.BadgeFace();

    public virtual KDRObjectiveHeaderTheme? GetHeaderTheme() => headerTheme;

    public virtual KDRSagaMapBlockerTheme? GetBlockerTheme() => blockerTheme;
}
