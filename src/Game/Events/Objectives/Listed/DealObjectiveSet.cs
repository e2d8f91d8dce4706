using System.Globalization;
using System.Text;

namespace Game.Events;

/// <summary>The levels of an event for one kind of deal. As a file it is the width of a week, then the three lists, each below
/// its name in brackets, with a level in each line: deal, goal, value, secondary value.</summary>
public class DealObjectiveSet<T> where T : ListedObjective, new()
{
    private const string Tutorial = "[tutorial]", All = "[all]", Easy = "[easy]";

    /// <summary>The list of all objectives is as long as a whole number of weeks.</summary>
    public int maxObjectivesPerWeek { get; set; }

    public List<T> tutorialDealObjectives { get; init; } = [];

    public List<T> allDealObjectives { get; init; } = [];

    /// <summary>For levels that have failed twice.</summary>
    public List<T> easyDealObjectives { get; init; } = [];

    /// <summary>A line that is no level is skipped.</summary>
    public void Read(string text)
    {
        List<T>? list = null;
        foreach (ReadOnlySpan<char> line in text.AsSpan().EnumerateLines())
        {
            if (line is Tutorial) list = tutorialDealObjectives;
            else if (line is All) list = allDealObjectives;
            else if (line is Easy) list = easyDealObjectives;
            else if (list is null) maxObjectivesPerWeek = int.TryParse(line, CultureInfo.InvariantCulture, out int width) ? width : 0;
            else if (ReadLevel(line) is { } level) list.Add(level);
        }
    }

    public override string ToString()
    {
        StringBuilder text = new StringBuilder().Append(maxObjectivesPerWeek).Append('\n');
        foreach ((string name, List<T> list) in new[] { (Tutorial, tutorialDealObjectives), (Easy, easyDealObjectives), (All, allDealObjectives) })
        {
            text.Append(name).Append('\n');
            foreach (T level in list) text.AppendJoin(' ', level.dealNumber, level.goalId, level.statValue, level.statSecondaryValue).Append('\n');
        }
        return text.ToString();
    }

    private static T? ReadLevel(ReadOnlySpan<char> line)
    {
        Span<int> numbers = stackalloc int[4];
        int count = 0;
        foreach (Range part in line.Split(' '))
            if (count == numbers.Length || !int.TryParse(line[part], CultureInfo.InvariantCulture, out numbers[count++])) return null;
        return count < numbers.Length ? null : new() { dealNumber = numbers[0], goalId = numbers[1], statValue = numbers[2], statSecondaryValue = numbers[3] };
    }
}
