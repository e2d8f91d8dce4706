namespace Game.App;

/// <summary>Tells the player that saved progress couldn't be read or that new progress can't be saved, and from time to time that it
/// still can't.</summary>
public sealed class StorageNotices
{
    public const double SecondsBetween = 300;

    private readonly Dictionary<LocKey.KDR, double> reported = [];
    private readonly Queue<LocKey.KDR> pending = new();
    private WarningLine? line;

    public void ReportLostProgress() => Report(LocKey.KDR.SAVE_UNREADABLE_MESSAGE);

    public void ReportFailedSave() => Report(LocKey.KDR.SAVE_FAILED_MESSAGE);

    /// <summary>Nothing while the line before is still there.</summary>
    public void ShowNext()
    {
        if (!line.Live() && pending.TryDequeue(out LocKey.KDR text))
            line = KDRUIManager.instance?.overlayCanvas.Add(new WarningLine(KDRLocalization.Get(text)));
    }

    private void Report(LocKey.KDR text)
    {
        if (ProgressFiles.Current.WaitForNextStart) text = LocKey.KDR.SAVE_WAITS_MESSAGE;
        double now = Stage.Current.Time.RealSeconds;
        if (reported.TryGetValue(text, out double last) && now - last < SecondsBetween) return;
        reported[text] = now;
        pending.Enqueue(text);
    }
}
