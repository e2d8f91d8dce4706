using Game.Daily;
using Game.Events;
using Game.Services;
using Game.Weekly;

namespace Game.App;

/// <summary>The managers that a game built on Spider may derive for itself.</summary>
public class GameVariant
{
    public IHelpDeskClient HelpDesk { get; init; } = new LocalHelpDeskClient();

    public virtual SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers) =>
        new() { gameSettings = settings, gameLogic = logic, Children = managers };

    public virtual SpiderUIManager CreateUIManager() => new();

    /// <summary>Beside the hub the weekly event only hands its past over; without the hub it runs.</summary>
    public virtual Node[] CreateEventManagers() =>
    [
        new SpiderWeeklyEventsManager(), new SpiderEventsHubManager(), new SpiderHolidayEventsManager(), new SpiderTravelEventsManager(),
    ];

    public virtual SpiderDailyChallengesManager CreateDailyChallengesManager() => new();

    public virtual SpiderAnalytics CreateAnalytics() => new();

    public virtual SpiderAudioManager CreateAudioManager(SpiderUserSettings settings) => new() { settings = settings };
}
