namespace Game.App;

/// <summary>Tells the player, once for each, that saved progress couldn't be read or that new progress can't be saved.</summary>
internal sealed class StorageNotices
{
    private readonly HashSet<LocKey.KDR> reported = [];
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
        if (reported.Add(text)) pending.Enqueue(text);
    }
}
