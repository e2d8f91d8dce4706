namespace Game.Events;

public sealed class SpiderEventsHubManager : KDREventsHubManager
{
    public static SpiderEventsHubManager? gameInstance => instance as SpiderEventsHubManager;
}
