using Game.EventArt;

namespace Game.Events;

/// <summary>What an event is, whenever it runs. Each kind has one for every week of the year.</summary>
public interface KDRIEventDefinition
{
    int definitionId { get; }
    KDRIEventAssets assets { get; }
    KDREventRewards? rewards { get; }
    int GetNumberOfLevelsInEvent();
    LocString GetEventName();
    KDREventHubWidgetThemeDefinition GetEventHubTheme();
    bool ShouldShowProgressBarInEventsHub();
}

public interface KDRIEventAssets
{
    EventPicture eventHubIcon { get; }

    /// <summary>Stands for the icon while the event is still to come.</summary>
    EventPicture eventHubIconShadow { get; }

    EventPicture eventHubBackground { get; }
    EventPicture playfieldButtonIcon { get; }
    EventPicture eventPromptIcon { get; }
}

/// <summary>The definitions of one kind of event. No two have the same id.</summary>
public class KDREventDefinitionCollectionSO<TEventDefinition> where TEventDefinition : KDRIEventDefinition
{
    public List<TEventDefinition> eventDefinitions { get; init; } = [];

    public List<TEventDefinition> GetEventDefinitions() => eventDefinitions;
}
