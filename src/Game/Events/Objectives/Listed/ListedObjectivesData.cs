/*
 * Reads and serves an event's goals, its sets of levels and the texts that belong to single deals.
 * An objective type is an index into objectivesFilePaths, and so into eventObjectives. Goals and
 * sets load themselves on first access and are then kept, while the metadata is there only after
 * LoadDealMetadata. Failed lookups of sets, lists, widths and metadata texts are logged and
 * answered with null, 0 or an empty text, so callers have to check the result.
 */
using System.Text;
using Game.Goals;

namespace Game.Events;

/// <summary>The goals and the lists of levels that the designers give an event. Each file is read when it is first needed.</summary>
/// <param name="eventName">For the log, such as "Holiday".</param>
public class ListedObjectivesData<T>(string eventName) where T : ListedObjective, new()
{
    /// <summary>
    /// Indexed by objective type, then keyed by deal number.
    /// </summary>
    private List<Dictionary<int, string>> dealMetadata = [];

    public string goalsFilePath { get; init; } = "";

    /// <summary>One for each objective type.</summary>
    public string[] objectivesFilePaths { get; init; } = [];

    /// <summary>One for each objective type: a deal's number, a tab and a text in each line.</summary>
    public string[] dealMetadataFilePaths { get; init; } = [];

    /// <summary>The ids of goals whose levels the player has to finish himself.</summary>
    public int[] objectiveGoalsWithoutAutoComplete { get; init; } = [];

    public IReadOnlyList<KDRObjectiveGoal> objectiveGoalsLibrary
    {
        // A library given at initialization is used as it is, and the file is then not read.
        get => field ??= GoalFiles.ReadObjectives(goalsFilePath);
        init;
    }

    public IReadOnlyList<DealObjectiveSet<T>> eventObjectives
    {
        get => field ??= LoadDealObjectives();
        init;
    }

    public int GetObjectiveTypeCount() => eventObjectives.Count;

    public virtual DealObjectiveSet<T>? GetEventObjectives(int type)
    {
        // Also turns away a negative type, and any type at all when there are no paths.
        if (type >= 0 && type < eventObjectives.Count) return eventObjectives[type];
        KDRLogger.LogError("GetEventObjectives() failed because allEventObjectives is null.");
        return null;
    }

    /// <summary>
    /// A missing set and an empty list both come back as null, so callers need just one check.
    /// </summary>
    public List<T>? GetTutorialDealObjectives(int type) => Filled(GetEventObjectives(type)?.tutorialDealObjectives, "Tutorial");

    public List<T>? GetAllDealObjectives(int type) => Filled(GetEventObjectives(type)?.allDealObjectives, "All");

    public List<T>? GetEasyDealObjectives(int type) => Filled(GetEventObjectives(type)?.easyDealObjectives, "Easy");

    public int GetMaxObjectivesPerWeek(int type)
    {
        // A width of 0 counts as missing; it is what a set has when its file is empty or its first
        // line is no number. The caller must not divide by the 0 returned below.
        if (GetEventObjectives(type) is { maxObjectivesPerWeek: not 0 } set) return set.maxObjectivesPerWeek;
        KDRLogger.LogError($"GetMaxObjectivesPerWeek() failed because KDR{eventName}EventsObjectives could not be found for deal type: {type}.");
        return 0;
    }

    /// <summary>
    /// A negative id is answered without loading the library. If an id occurs twice, the first goal
    /// wins.
    /// </summary>
    public KDRObjectiveGoal? GetObjectiveGoalFromGoalID(int goalId) =>
        goalId < 0 ? null : objectiveGoalsLibrary.FirstOrDefault(goal => goal.goalID == goalId);

    /// <summary>
    /// Each call reads the files again and replaces what was loaded. Before the first one
    /// HasMetadata is false for every deal.
    /// </summary>
    public virtual void LoadDealMetadata() => dealMetadata = [.. dealMetadataFilePaths.Select(ReadText).OfType<string>().Select(ReadMetadata)];

    public virtual bool HasMetadata(int dealNumber, int type) => dealMetadata.GetIndexOrDefault(type)?.ContainsKey(dealNumber) == true;

    public virtual string GetMetadata(int dealNumber, int type)
    {
        // This check guards both indexers, which would throw for an unknown type or deal.
        if (HasMetadata(dealNumber, type)) return dealMetadata[type][dealNumber];
        KDRLogger.LogError($"Deal metadata not found for deal number {dealNumber} and deal type {type}");
        return "";
    }

    /// <summary>
    /// Lets a subclass supply its own kind of set. It is called once for each path while the sets
    /// load.
    /// </summary>
    protected virtual DealObjectiveSet<T> CreateSet() => new();

    private List<DealObjectiveSet<T>> LoadDealObjectives()
    {
        List<DealObjectiveSet<T>> sets = [];
        foreach (string path in objectivesFilePaths)
        {
            DealObjectiveSet<T> set = CreateSet();
            // A file without content still yields an empty set, which keeps the later sets at the
            // index of their type.
            set.Read(ReadText(path) ?? "");
            sets.Add(set);
            // These three calls serve only to log empty lists on loading; their results are not
            // needed.
            Filled(set.tutorialDealObjectives, "Tutorial");
            Filled(set.allDealObjectives, "All");
            Filled(set.easyDealObjectives, "Easy");
            // A level is looked up by the same index whichever set is active, so the sets should
            // match in length. The first set is the measure, and easy lists may differ because
            // they are drawn from at random.
            if (set.allDealObjectives.Count != sets[0].allDealObjectives.Count || set.tutorialDealObjectives.Count != sets[0].tutorialDealObjectives.Count)
                KDRLogger.LogError($"{eventName} Events Data Error: Data sets contain different number of objectives");
        }
        return sets;
    }

    /// <summary>Null, and logged, for a list without levels.</summary>
    private static List<T>? Filled(List<T>? list, string name)
    {
        // The pattern fails for null too, so a set that was not found is logged here a second
        // time, under the name of the list.
        if (list is { Count: > 0 }) return list;
        KDRLogger.LogError($"Get{name}DealObjectives() failed because {name.ToLowerInvariant()}DealObjectives is an empty list.");
        return null;
    }

    private static Dictionary<int, string> ReadMetadata(string text)
    {
        Dictionary<int, string> byDeal = [];
        foreach (string line in text.Split('\n'))
        {
            string[] fields = line.Split('\t');
            // Split returns at least one field, so an empty line is simply skipped here, as is a
            // heading.
            if (!int.TryParse(fields[0], out int dealNumber)) continue;
            // The line "12", a tab and "abc" stores "abc" under 12. Further fields are ignored,
            // and a later line for the same deal replaces the earlier one.
            if (fields.Length > 1) byDeal[dealNumber] = fields[1];
            else KDRLogger.LogError($"The metadata of deal {dealNumber} has no text");
        }
        return byDeal;
    }

    /// <summary>
    /// Null means that the platform returned no content; an empty file gives an empty text instead.
    /// </summary>
    private static string? ReadText(string path) => Stage.Current.Platform.Files.ReadContent(path) is { } file ? Encoding.UTF8.GetString(file) : null;
}
