using Game.Events;

namespace Content.Levels;

/// <summary>Lets weeks swap levels of the same place as long as that takes levels apart that count the same thing.</summary>
internal sealed class WeekMixer(KDRHolidayEventDealObjective[][] weeks)
{
    private readonly Aim[][] aims = [.. weeks.Select(week => week.Select(level => LevelKind.Of(level).Aim).ToArray())];

    public void Mix()
    {
        while (Enumerable.Range(0, weeks[0].Length).Sum(SwapLevels) > 0) { }
    }

    /// <summary>Returns how many swaps it has made.</summary>
    private int SwapLevels(int place)
    {
        int swaps = 0;
        for (int one = 0; one < weeks.Length; one++)
            for (int other = 0; other < one; other++)
            {
                (Aim mine, Aim yours) = (aims[one][place], aims[other][place]);
                if (Crowd(one, place, yours) + Crowd(other, place, mine) >= Crowd(one, place, mine) + Crowd(other, place, yours)) continue;
                (aims[one][place], aims[other][place]) = (yours, mine);
                (weeks[one][place], weeks[other][place]) = (weeks[other][place], weeks[one][place]);
                swaps++;
            }
        return swaps;
    }

    /// <summary>How much the levels around a place count the same; neighbours weigh most.</summary>
    private int Crowd(int week, int place, Aim aim)
    {
        return CountAt(distance: 1) * 4 + CountAt(distance: 2);

        int CountAt(int distance) => new[] { place - distance, place + distance }.Count(near => aims[week].ElementAtOrDefault(near) == aim);
    }
}
