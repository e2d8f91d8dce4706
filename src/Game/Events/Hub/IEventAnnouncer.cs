namespace Game.Events;

/// <summary>An event manager that has something to say at the start. Each attempt answers whether it has shown its prompt.</summary>
public interface IEventAnnouncer
{
    bool IsAnnouncedFirst => false;

    bool IsFeatureEnabled();

    bool AttemptToShowNewEventPrompt();

    bool AttemptToShowEventEndingSoonPrompt();
}
