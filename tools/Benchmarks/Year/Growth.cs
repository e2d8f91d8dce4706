using System.Diagnostics;
using Engine.Drawing.Art;
using Game.App;
using Game.EventArt;
using Game.Events;
using Game.Foundation;
using Game.Goals;
using Game.LevelMap;
using Play.Days;

namespace Benchmarks.Year;

/// <summary>Measures the game at rest, again and again, and tells what doesn't level off. Caches grow in a few steps or
/// ever more slowly, or fall again; what leaks keeps its pace.</summary>
internal sealed class Growth(Diary diary)
{
    private const int FewestMeasures = 9;
    private const string Textures = "textures", TextureMegabytes = "MB of textures", ObjectMegabytes = "MB of objects", Listeners = "listeners",
        ProcessMegabytes = "MB of the process", Handles = "open files and other handles",
        Files = "files", SaveKilobytes = "KB of the save's entries", RestKilobytes = "KB of them outside the archives";

    /// <summary>Parts of the names of what is kept for ever: challenges, events, and the wins on the boards of the deals.</summary>
    private static readonly string[] Archives = ["Archive", "RewardsStatus", "DealRecords", "deals.json", "KDRPlayerPrefs"];

    private static readonly string[] InProgram = [ProcessMegabytes, ObjectMegabytes, Textures, TextureMegabytes, Handles, Listeners];

    private readonly List<Dictionary<string, long>> inOneRun = [], onDisk = [];

    public IEnumerable<string> Report =>
    [
        .. InProgram.Select(what => what != Listeners || ReachableThings.CanBeCounted ? Describe(inOneRun, what)
            : "listeners and objects of each type: NOT COUNTED, native code needs -p:IlcTrimMetadata=false for that"),
        .. ((string[])[Files, SaveKilobytes, RestKilobytes]).Select(what => Describe(onDisk, what)),
    ];

    /// <summary>Always of the same run of the program.</summary>
    public void MeasureProgram(Sitting sitting)
    {
        sitting.Paint();
        sitting.Program.Stage.Painter.FinishPictures();
        SaveWriter.Current.Finish();
        sitting.Paint();
        Dictionary<string, long> sizes = ReachableThings.CanBeCounted ? CountThings(sitting) : [];
        sizes[Textures] = sitting.Display.Held.Count;
        sizes[TextureMegabytes] = sitting.Display.Bytes >> 20;
        sizes[ObjectMegabytes] = GC.GetTotalMemory(forceFullCollection: true) >> 20;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        using var process = Process.GetCurrentProcess();
        (sizes[ProcessMegabytes], sizes[Handles]) = (process.WorkingSet64 >> 20, process.HandleCount);
        inOneRun.Add(sizes);
    }

    public void MeasureDisk(string folder)
    {
        SaveWriter.Current.Finish();
        using var save = new KDRDictionaryStorage();
        KDRGameManagerBase.instance!.SaveMyData(save);
        var sizes = save.GetDictionary().AggregateBy(
            entry => $"the save's {string.Concat(entry.Key.Where(letter => !char.IsDigit(letter)))}", 0L,
            (bytes, entry) => bytes + entry.Key.Length + (entry.Value is string text ? text.Length : sizeof(long))).ToDictionary();
        (sizes[SaveKilobytes], sizes[RestKilobytes]) = (sizes.Values.Sum() >> 10, sizes.Where(kind => !IsArchive(kind.Key)).Sum(kind => kind.Value) >> 10);
        FileInfo[] files = new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories);
        foreach (FileInfo file in files) sizes[$"the file {file.Name}"] = file.Length;
        sizes[Files] = files.Length;
        onDisk.Add(sizes);
    }

    public void Judge()
    {
        Judge(inOneRun, totals: InProgram);
        Judge(onDisk, totals: [Files, RestKilobytes]);
    }

    private Dictionary<string, long> CountThings(Sitting sitting)
    {
        Dictionary<Type, int> limits = FindLimits();
        var things = new ReachableThings
        {
            LeavesOut = thing => thing is KDRPlayerPrefs || limits.Keys.Any(type => type.IsInstanceOfType(thing)), // the save is measured by itself
        };
        Dictionary<string, long> sizes = things.Count(sitting.Program.Stage)
            .Where(kind => !limits.Keys.Any(type => kind.Key.EndsWith($"{type}]", StringComparison.Ordinal))) // nor their lists
            .ToDictionary(kind => kind.Key, kind => (long)kind.Value);
        sizes[Listeners] = sizes.Where(kind => kind.Key.StartsWith(ReachableThings.Listener, StringComparison.Ordinal)).Sum(kind => kind.Value);
        foreach ((Type type, int limit) in limits)
            if (things.LeftOut.Count(type.IsInstanceOfType) is var count && count > limit)
                diary.Fault($"More of {type.Name} than the content has", $"{count}, not {limit}");
        if (sitting.Display.Held.FirstOrDefault(texture => !things.WasReached(texture)) is { } lost)
            diary.Fault("A texture was let go of without being freed", $"'{lost.Name}', {lost.Width} x {lost.Height}");
        return sizes;
    }

    private void Judge(List<Dictionary<string, long>> measures, string[] totals)
    {
        if (measures.Count < FewestMeasures) return;
        foreach (string what in measures[^1].Keys.Where(what => what != SaveKilobytes && !IsArchive(what)))
        {
            long[] sizes = [.. measures.Select(measure => measure.GetValueOrDefault(what))];
            bool hasSwollen = totals.Contains(what) && sizes[^3..].Min() > 1.5 * sizes[..(sizes.Length / 2)].Max() + 2;
            if (KeepsRising(sizes) || hasSwollen) diary.Fault($"Doesn't level off: {Describe(measures, what)}");
        }
    }

    /// <summary>Nearly each measure lies above the one two before it, so that a dip doesn't hide a leak, and the pace holds
    /// even without the largest late step: that may be a screen that is opened for the first time.</summary>
    private static bool KeepsRising(long[] sizes)
    {
        int rises = sizes.Zip(sizes.Skip(2)).Count(pair => pair.Second > pair.First);
        int middle = sizes.Length / 2;
        long reached = sizes[..(middle + 1)].Max(); // not just the size in the middle, which may be such a dip
        long largestStep = sizes[middle..].Zip(sizes[(middle + 1)..]).Max(step => step.Second - step.First);
        return rises >= 0.9 * (sizes.Length - 2) && 2 * (sizes[^1] - reached - largestStep) >= reached - sizes[0];
    }

    /// <summary>What grows for longer than it is watched, and the end that the content sets to it.</summary>
    private static Dictionary<Type, int> FindLimits()
    {
        const int eventsInAYear = 2 * EventThemes.Weeks;
        return new()
        {
            [typeof(EventTheme)] = eventsInAYear,
            [typeof(KDRIEventAssets)] = eventsInAYear,
            [typeof(KDREventsRewardCollectionRewardBase)] = eventsInAYear,
            [typeof(KDRObjectiveHeaderTheme)] = eventsInAYear,
            [typeof(KDRHolidayEventMapTheme)] = EventThemes.Weeks,
            [typeof(KDRTravelEventMapTheme)] = EventThemes.Weeks,
            [typeof(KDRTitleScrollListCell.CellViewData)] = KDRProgressionManager.instance!.titles.GetAllTitles().Count(),
            [typeof(VectorArt)] = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "art"), "*.svg", SearchOption.AllDirectories).Length,
        };
    }

    private static bool IsArchive(string what) => Archives.Any(what.Contains);

    private static string Describe(List<Dictionary<string, long>> measures, string what) =>
        $"{what}: {string.Join(' ', measures.Select(measure => measure.GetValueOrDefault(what)))}";
}
