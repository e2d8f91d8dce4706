namespace Game.Winning;

/// <summary>Plays steps one after another, and tells when all are over. It knows nothing of what a step shows.</summary>
public sealed class KDRWinningSequenceQueue : KDRIUpdatable
{
    private readonly LinkedList<KDRIWinningSequence> winningSequences = new();
    private Action? onCompleteCB;
    private WinningSequenceHandler? onSequenceStart, onSequenceEnd;

    public delegate void WinningSequenceHandler(KDRIWinningSequence sequence);

    /// <summary>The step that plays; null between shows.</summary>
    public KDRIWinningSequence? currWinningSequence { get; private set; }

    /// <summary>Counts the real time since the show began; null between shows.</summary>
    public KDRTimerBase? winningSequencesTimer { get; private set; }

    /// <summary>Steps that wait.</summary>
    public int Length => winningSequences.Count;

    public bool IsSequencePlaying() => currWinningSequence is not null;

    /// <summary>The steps that wait, the next one first. Callers may edit the list.</summary>
    public LinkedList<KDRIWinningSequence> GetWinningSequences() => winningSequences;

    /// <summary>The first one of a kind among the steps that wait.</summary>
    public T? GetSequenceOfType<T>() where T : class => winningSequences.OfType<T>().FirstOrDefault();

    /// <summary>Leaves out what is null.</summary>
    public void Enqueue(params IEnumerable<KDRIWinningSequence?>? sequences)
    {
        foreach (KDRIWinningSequence? sequence in sequences ?? [])
            if (sequence is not null) winningSequences.AddLast(sequence);
    }

    public void InsertAtFront(KDRIWinningSequence sequence) => winningSequences.AddFirst(sequence);

    /// <param name="onStart">Called before each step.</param>
    /// <param name="onEnd">Called after each step that played to its end.</param>
    public void BeginSequences(Action? onComplete, WinningSequenceHandler? onStart = null, WinningSequenceHandler? onEnd = null)
    {
        (onCompleteCB, onSequenceStart, onSequenceEnd) = (onComplete, onStart, onEnd);
        winningSequencesTimer?.Stop();
        winningSequencesTimer = KDRTimerManager.instance!.StartCountupTimer(KDRCountupTimer.INFINITE_COUNT_UP_TIME, null);
        PerformNext();
    }

    /// <summary>Cuts the current step short, if it allows that, and drops the next ones as far as they go with it.</summary>
    public void SkipSequence()
    {
        if (currWinningSequence is not { canBeSkipped: true }) return;
        CancelCurrentSequence();
        while (winningSequences.First is { Value: { canBeAutoSkipped: true } next })
        {
            winningSequences.RemoveFirst();
            next.SkipSequence();
        }
        PerformNextQueuedWinningSequence();
    }

    /// <summary>Ends the show. Steps that wait are dropped without a word.</summary>
    public void CancelAllSequences(bool performComplete)
    {
        CancelCurrentSequence();
        OnSequencesCompleted(performComplete);
    }

    public void DoUpdate(KDRTimeVals timeVals) => currWinningSequence?.DoUpdate(timeVals);

    /// <summary>Starts the next step, or ends the show. The step that plays is left alone, and is no longer listened to.</summary>
    public void PerformNextQueuedWinningSequence()
    {
        Stage.Current.Pointer.EndAnswer(); // a click may only have closed the step before
        PerformNext();
    }

    private void PerformNext()
    {
        if (winningSequences.First is not { Value: var next })
        {
            OnSequencesCompleted(performComplete: true);
            return;
        }
        winningSequences.RemoveFirst();
        currWinningSequence = next;
        onSequenceStart?.Invoke(next);
        next.StartSequence(() =>
        {
            if (currWinningSequence == next) OnWinningSequenceCompleted(next); // else it was cut short before
        });
    }

    private void OnWinningSequenceCompleted(KDRIWinningSequence completed)
    {
        onSequenceEnd?.Invoke(completed);
        PerformNextQueuedWinningSequence();
    }

    private void CancelCurrentSequence()
    {
        KDRIWinningSequence? cancelled = currWinningSequence;
        currWinningSequence = null;
        cancelled?.CancelSequence(performCallback: false, immediate: true);
    }

    private void OnSequencesCompleted(bool performComplete)
    {
        winningSequencesTimer?.Stop();
        winningSequencesTimer = null;
        currWinningSequence = null;
        winningSequences.Clear();
        Action? onComplete = onCompleteCB;
        (onCompleteCB, onSequenceStart, onSequenceEnd) = (null, null, null); // the action may begin another show
        if (performComplete) onComplete?.Invoke();
    }
}
