namespace Game.App;

/// <summary>Tells the player, once for each, that saved progress couldn't be read or that new progress can't be saved.</summary>
internal sealed class StorageNotices
{
    private readonly HashSet<LocKey.KDR> reported = [];
    private readonly Queue<LocKey.KDR> pending = new();

    public bool IsPending => pending.Count > 0;

    public void ReportLostProgress() => Report(LocKey.KDR.SAVE_UNREADABLE_MESSAGE);

    public void ReportFailedSave() => Report(LocKey.KDR.SAVE_FAILED_MESSAGE);

    /// <param name="onDismissed">Only when a notice was shown.</param>
    public bool AttemptToShow(Action? onDismissed = null)
    {
        if (!pending.TryDequeue(out LocKey.KDR text)) return false;
        Notice.Create(KDRLocalization.Get(LocKey.KDR.SAVE_TROUBLE_TITLE), KDRLocalization.Get(text), MessageBoxPictures.Warning, onDismissed).Show();
        return true;
    }

    private void Report(LocKey.KDR text)
    {
        if (reported.Add(text)) pending.Enqueue(text);
    }
}
