using System.Globalization;
using System.Text;

namespace Game.Events;

/// <summary>The levels from which journeys draw. As a file, each is one line: the deal's number, the goal's id and the
/// compressed solution.</summary>
public sealed class KDRTravelEventsObjectives
{
    private readonly Lazy<List<KDRTravelEventDealObjective>> list;

    public KDRTravelEventsObjectives(List<KDRTravelEventDealObjective> objectives) => list = new(objectives);

    /// <summary>The file is read when a level is first needed.</summary>
    public KDRTravelEventsObjectives(string path)
    {
        IFiles files = Stage.Current.Platform.Files;
        list = new(() => FromFileText(Encoding.UTF8.GetString(files.ReadContent(path) ?? [])).objectives);
    }

    public List<KDRTravelEventDealObjective> objectives => list.Value;

    public static string GetFileName(int numSuits) => $"events/travel-{numSuits}.txt";

    public static KDRTravelEventsObjectives FromFileText(string text) => new([.. text.Split('\n').Select(TryParse).OfType<KDRTravelEventDealObjective>()]);

    public void CompressSolutionStrings() => objectives.ForEach(objective => objective.CompressSolutionString());

    public void DecompressSolutionStrings() => objectives.ForEach(objective => objective.DecompressSolutionString());

    /// <summary>Compresses the solutions.</summary>
    public string ToFileText()
    {
        CompressSolutionStrings();
        return string.Concat(objectives.Select(level => $"{level.dealNumber} {level.goalId} {level.solutionStringValue}\n"));
    }

    private static KDRTravelEventDealObjective? TryParse(string line) =>
        line.TrimEnd().Split(' ') is [var deal, var goal, var solution]
        && int.TryParse(deal, CultureInfo.InvariantCulture, out int dealNumber) && int.TryParse(goal, CultureInfo.InvariantCulture, out int goalId)
            ? new(dealNumber, goalId, solution) { isSolutionStringCompressed = true }
            : null;
}
