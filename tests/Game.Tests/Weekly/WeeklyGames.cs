/*
 * Sets up and steers the games that the weekly tests share. Start builds a game whose only event
 * manager is the weekly one and ends the new player's wait; the other helpers then deal, win or
 * just count levels on the manager behind Week.
 */
using Game.Tests.Events;
using Game.Weekly;

namespace Game.Tests.Weekly;

/// <summary>Games without the events hub.</summary>
internal static class WeeklyGames
{
    /// <summary>Won by turning ten cards over.</summary>
    public const string ShortLevel = "4 5003 10 -1";

    /// <summary>
    /// Midnight at the start of the week after the one in which the games begin.
    /// </summary>
    public static readonly DateTime NextSunday = new(2024, 3, 10);

    /// <summary>
    /// Looked up on each use, so it follows a change of the instance.
    /// </summary>
    public static SpiderWeeklyEventsManager Week => (SpiderWeeklyEventsManager)KDRWeeklyEventsManager.instance!;

    /// <summary>On a Wednesday, for a player who doesn't have to wait.</summary>
    public static HolidayGame Start(string? level = ShortLevel, Dictionary<string, string>? settings = null, Func<KDRWeeklyEventsManager>? create = null)
    {
        var game = new HolidayGame(level, settings, variant: new WithoutHub(create));
        // Needs the manager that the constructor of the game has set up.
        Week.ForceDelayedStartHasPassed();
        return game;
    }

    public static HolidayGame DealWeeklyLevel(this HolidayGame game)
    {
        Week.DealNextWeeklyEventsGame();
        return game.Until(game.Logic.CanCardsBeTouchedRightNow);
    }

    public static HolidayGame WinWeeklyLevel(this HolidayGame game) => game.DealWeeklyLevel().Play().SitOutTheShow();

    /// <summary>Counts levels without playing them.</summary>
    public static void Skip(int levels)
    {
        for (int i = 0; i < levels; i++)
        {
            Week.levels.OnEventGameDealt();
            Week.levels.AssignNextDealObjective();
            Week.levels.OnDealComplete();
        }
    }

    internal sealed class WithoutHub(Func<KDRWeeklyEventsManager>? create = null) : GameVariant
    {
        /// <summary>
        /// Without a create function the game gets the standard manager.
        /// </summary>
        public override Node[] CreateEventManagers() => [create?.Invoke() ?? new SpiderWeeklyEventsManager()];
    }
}
