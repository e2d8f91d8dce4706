/*
 * Shows a bare table: it takes an empty card list, hides the deck's cards at the start and,
 * without a time limit, ends at once and asks for the callback.
 */
namespace Game.Winning;

/// <summary>A pause over the bare table.</summary>
public sealed class KDRWinningAnimationEmpty : KDRWinningAnimationBase
{
    public KDRWinningAnimationEmpty(KDRDeck deck, float timeLimit)
    {
        // Needs the base version, as the override below ignores whatever table it gets.
        base.Initialize(new([], deck, default, default, default));
        this.timeLimit = timeLimit;
    }

    public override void Initialize(ShowTable table) { }

    public override void StartSequence(Action? onComplete)
    {
        base.StartSequence(onComplete);
        SetAllCardsVisibility(false, shadowVisible: false);
        if (!HasTimeLimit()) CancelSequence(performCallback: true, immediate: true);
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);

    public override float GetDuration() => timeLimit;

    protected override KDRAudioRequest? PlayTune() => null;
}
