namespace Game.Customize;

/// <summary>The step of the show after a win that presents the new pieces. It ends by itself, or by its own buttons.</summary>
public sealed class KDRPuzzlePieceAwardSequence(KDRPuzzleUpdateResult puzzleUpdateResult) : KDRIWinningSequence
{
    public bool canBeSkipped => false;

    public bool canBeAutoSkipped => false;

    private static KDRPuzzleProgressView View => KDRPuzzleManager.instance!.puzzleProgressView;

    public static void AdvanceAnimation(bool isScreenSizeChange) => View.AdvanceAnimation(isScreenSizeChange);

    public void StartSequence(Action? onComplete) => View.StartPieceAwardAnimationSequence(puzzleUpdateResult, onComplete);

    public float GetDuration() => KDRPuzzleProgressView.GetPuzzleAwardAnimationDuration();

    public void CancelSequence(bool performCallback, bool immediate) { }

    public void SkipSequence() { }

    public void DoUpdate(KDRTimeVals timeVals) { }
}
