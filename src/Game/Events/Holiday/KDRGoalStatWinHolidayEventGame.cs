namespace Game.Events;

public class KDRGoalStatWinHolidayEventGame() : WinEventGameStat(KDRDealBase.Type.HolidayEvent)
{
    /// <summary>A player who has won all levels couldn't reach the goal.</summary>
    protected override int? CurrentWeekIndex =>
        KDRHolidayEventsManager.IfEnabled is { levels.HasLevelsLeft: true } holidays ? holidays.GetCurrentWeekIndex() : null;
}
