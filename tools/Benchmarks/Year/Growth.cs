using Engine.Drawing.Art;
using Game.App;
using Game.EventArt;
using Game.Events;
using Game.Foundation;
using Game.Goals;

namespace Benchmarks.Year;

/// <summary>Measures the game at rest, again and again, and tells what doesn't level off. Caches grow in a few steps or
/// ever more slowly, or fall again; what leaks grows nearly every time.</summary>
internal sealed class Growth(Diary diary)
{
    private const int FewestMeasures = 9;
    private const string Textures = "textures", TextureMegabytes = "MB of textures", ObjectMegabytes = "MB of objects", Listeners = "listeners",
        Files = "files", SaveKilobytes = "KB of the save's entries", RestKilobytes = "KB of them outside the archives";

    /// <summary>Parts of the names of what is kept for ever: challenges, events, and the wins on the boards of the deals.</summary>
    private static readonly string[] Archives = ["Archive", "RewardsStatus", "DealRecords", "deals.json", "KDRPlayerPrefs"];

    private readonly ReachableThings things = new() { LeavesOut = IsLimited };
    private readonly List<Dictionary<string, long>> inOneRun = [], onDisk = [];

    public IEnumerable<string> Report =>
    [
        .. ((string[])[ObjectMegabytes, Textures, TextureMegabytes, Listeners]).Select(what => Describe(inOneRun, what)),
        .. ((string[])[Files, SaveKilobytes, RestKilobytes]).Select(what => Describe(onDisk, what)),
    ];

    /// <summary>Always of the same run of the program.</summary>
    public void MeasureProgram(Sitting sitting)
    {
        sitting.Paint();
        sitting.Program.Stage.Painter.FinishPictures();
        SaveWriter.Current.Finish();
        sitting.Paint();
        Dictionary<string, long> sizes = things.Count(sitting.Program.Stage).ToDictionary(kind => kind.Key, kind => (long)kind.Value);
        sizes[Listeners] = sizes.Where(kind => kind.Key.StartsWith(ReachableThings.Listener, StringComparison.Ordinal)).Sum(kind => kind.Value);
        sizes[Textures] = sitting.Display.Held.Count;
        if (sitting.Display.Held.FirstOrDefault(texture => !things.WasReached(texture)) is { } lost)
            diary.Fault("A texture was let go of without being freed", $"'{lost.Name}', {lost.Width} x {lost.Height}");
        sizes[TextureMegabytes] = sitting.Display.Bytes >> 20;
        sizes[ObjectMegabytes] = GC.GetTotalMemory(forceFullCollection: true) >> 20;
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
        Judge(inOneRun, totals: [ObjectMegabytes, Textures, TextureMegabytes, Listeners]);
        Judge(onDisk, totals: [Files, RestKilobytes]);
    }

    private void Judge(List<Dictionary<string, long>> measures, string[] totals)
    {
        if (measures.Count < FewestMeasures) return;
        foreach (string what in measures[^1].Keys.Where(what => what != SaveKilobytes && !IsArchive(what)))
        {
            long[] sizes = [.. measures.Select(measure => measure.GetValueOrDefault(what))];
            long[] steps = [.. sizes.Zip(sizes.Skip(1), (before, after) => after - before)];
            bool keepsItsPace = 2 * steps[(steps.Length / 2)..].Sum() >= steps[..(steps.Length / 2)].Sum();
            bool keepsRising = steps.Min() >= 0 && steps.Count(step => step > 0) * 4 >= steps.Length * 3 && keepsItsPace;
            bool hasSwollen = totals.Contains(what) && sizes[^3..].Min() > 1.5 * sizes[..(sizes.Length / 2)].Max();
            if (keepsRising || hasSwollen) diary.Fault($"Doesn't level off: {Describe(measures, what)}");
        }
    }

    /// <summary>Has an end, though not within some months: each week's theme, drawings, titles, a tile for each badge of a year.</summary>
    private static bool IsLimited(object thing) => thing is EventTheme or KDRIEventAssets or KDRTravelEventMapTheme or VectorArt
        or KDRTitleScrollListCell.CellViewData or KDREventsRewardCollectionRewardBase;

    private static bool IsArchive(string what) => Archives.Any(what.Contains);

    private static string Describe(List<Dictionary<string, long>> measures, string what) =>
        $"{what}: {string.Join(' ', measures.Select(measure => measure.GetValueOrDefault(what)))}";
}
