/*
 * Plays the award as a timeline of tweeners that are all started at once, each with a delay
 * counted from the start. StartPieceAwardAnimationSequence builds the pieces, schedules every step
 * and ends with StartFinalStageOfAnimations. AdvanceAnimation can cut in: during the intro it
 * jumps to the landed state, and during the unfinished outro it ends the show. awardAnimStage
 * guards these paths, and OnAwardAnimationComplete cleans up and calls the stored callback once.
 */
namespace Game.Customize;

// A new piece pops up, the puzzle slides in, the piece flies to its place and flashes; a second one follows.
public sealed partial class KDRPuzzleProgressView
{
    private const float puzzleSlideOffsetRatio = 0.3f, SecondsOfOneResize = 0.25f;

    /// <summary>
    /// Duration comes first, then the delay after the step before. Together the five take 2.3 + 2.2
    /// = 4.5 seconds.
    /// </summary>
    private static readonly KDRTweenerParams
        PopIn = new(0.5f, 0.2f, TweenEasing.BackOut), SlideIn = new(0.45f, 0.9f, TweenEasing.CubeOut),
        Landing = new(0.6f, 0.15f, TweenEasing.SineInOut), PieceFlash = new(0.4f, 0.05f, TweenEasing.SineInOut),
        SlideOut = new(0.35f, 0.9f, TweenEasing.CubeIn);

    private readonly List<KDRTweenerBase> awardTweenersStarted = [];
    private Action? awardAnimOnCompleteAction;
    /// <summary>
    /// Negative infinity makes the time since the last advance infinite, so no first resize is
    /// taken for a repeated one.
    /// </summary>
    private double timeOfIntroAdvance = double.NegativeInfinity;

    public enum AwardAnimStage { NOT_RUNNING, INTRO, OUTRO_INCOMPLETE, OUTRO_COMPLETE }

    public AwardAnimStage awardAnimStage { get; private set; }

    /// <summary>With one piece that doesn't complete the puzzle.</summary>
    public static float GetPuzzleAwardAnimationDuration() => new[] { PopIn, SlideIn, Landing, PieceFlash, SlideOut }.Sum(step => step.delay + step.duration);

    public bool IsAwardAnimationOccurring() => awardAnimStage != AwardAnimStage.NOT_RUNNING;

    public void StartPieceAwardAnimationSequence(KDRPuzzleUpdateResult result, Action? onComplete)
    {
        PerformCleanup();
        (awardAnimOnCompleteAction, awardAnimStage) = (onComplete, AwardAnimStage.INTRO);
        // The stage is already INTRO here, so the condition holds from the start. The same method
        // must be handed over again to remove the blocker.
        KDRGameManagerBase.instance!.AddFrameRateLimiterBlocker(IsAwardAnimationOccurring);
        Build(result);
        // 0.2 + 0.5 + 0.9 = 1.6 seconds.
        float slideAt = PopIn.delay + PopIn.duration + SlideIn.delay;
        Tween(PopIn, factor => (awardText.Opacity, awardText.Scale) = (1, factor));
        Tween(SlideIn with { delay = slideAt }, ShowContainer);
        // The text shrinks during the first half of the slide and is then made invisible.
        Tween(new(SlideIn.duration / 2, slideAt), factor => awardText.Scale = 1 - factor, () => awardText.Opacity = 0);
        // The flight starts at 1.6 + 0.45 + 0.15 = 2.2, and the flash ends at 2.2 + 0.6 + 0.05 +
        // 0.4 = 3.25.
        float end = AwardPiece(newPieces[0], 0, slideAt + SlideIn.duration + Landing.delay);
        // The puzzle is already there, so the second piece pops up at 3.45, flies at 4.05 and is
        // done at 5.1. This is longer than GetPuzzleAwardAnimationDuration tells.
        if (result.bonusPieceAdded) end = AwardPiece(newPieces[1], end, end + PopIn.delay + SlideIn.duration + Landing.delay);
        At(end, StartFinalStageOfAnimations);
    }

    /// <summary>A click hurries the show on, unless it is the player's first piece.</summary>
    public void AdvanceAnimation(bool isScreenSizeChange)
    {
        // A resize passes even for the first piece, because the pieces have to fit the new window.
        if (!IsAwardAnimationOccurring() || !isScreenSizeChange && KDRPuzzleManager.instance!.numPiecesEarned <= 1) return;
        FitToWindow();
        // One resize can bring several calls. Those within a quarter of a second after FinishIntro
        // still refit the view but don't end the outro that it has just begun.
        bool isSameResize = isScreenSizeChange && Stage.Time.RealSeconds - timeOfIntroAdvance <= SecondsOfOneResize;
        if (awardAnimStage == AwardAnimStage.INTRO) FinishIntro();
        else if (awardAnimStage == AwardAnimStage.OUTRO_INCOMPLETE && !isSameResize) OnAwardAnimationComplete();
    }

    /// <summary>Answers when its flash ends.</summary>
    private float AwardPiece(NewPiece piece, float start, float flightAt)
    {
        At(start + PopIn.delay, () =>
        {
            ShowPuzzleUIView();
            PlayParticleSystem(pieceAwardParticleSystem);
            UISounds.Play(hooks => hooks.puzzlePieceAwarded);
        });
        Tween(PopIn with { delay = start + PopIn.delay }, factor => (piece.Opacity, piece.Scale) = (1, factor * PoppedScale));

        // The corner of the puzzle in the same quarter as the piece's home bends the path
        // outwards. A home at (-100, 50) gives the upper left corner.
        Vector2 home = HomeOf(piece), corner = new Vector2(home.X < 0 ? -1 : 1, home.Y < 0 ? -1 : 1) * PuzzleSize / 2;
        var way = new KDRBezierCurve(Vector3.Zero, new(corner, 0), new(home, 0));
        At(flightAt, () => UISounds.Play(hooks => hooks.puzzlePieceLanding));
        Tween(Landing with { delay = flightAt }, factor => (piece.LocalPosition, piece.Scale) = (way[factor], float.Lerp(PoppedScale, 1, factor)), () => Land(piece));

        float flashAt = flightAt + Landing.duration + PieceFlash.delay;
        // Rises from 0 to 1 at half time and falls back to 0, so the piece ends without any
        // lightening.
        Tween(PieceFlash with { delay = flashAt }, factor => Lighten(piece, 1 - Math.Abs(2 * factor - 1)));
        return flashAt + PieceFlash.duration;
    }

    private void Land(NewPiece piece)
    {
        PutInPlace(piece);
        PlayParticleSystem(pieceAwardLandingParticleSystem, HomeOf(piece));
        UISounds.Play(hooks => puzzleProgress.IsCompleted() ? hooks.puzzlePieceLandedComplete : hooks.puzzlePieceLandedIncomplete);
    }

    private void FinishIntro()
    {
        // Pending steps have to go first, without their callbacks, or they would still move pieces
        // and start the final stage a second time. The lines below set the end state by hand.
        CancelCurrentAwardTweeners();
        ShowPuzzleUIView();
        ShowContainer(1);
        awardText.Opacity = 0;
        newPieces.ForEach(PutInPlace);
        // Land runs for the last piece alone, so stars and sound come once even with two pieces.
        Land(newPieces[^1]);
        timeOfIntroAdvance = Stage.Time.RealSeconds;
        StartFinalStageOfAnimations();
    }

    /// <param name="share">From 0, below and unseen, to 1.</param>
    private void ShowContainer(float share) =>
        (puzzleContainer.AnchoredPosition, puzzleContainer.Opacity) = (new(0, (share - 1) * puzzleSlideOffsetRatio * PuzzleSize.Y), share);

    private void OnAwardAnimationComplete()
    {
        // Lets the callback and the removal of the blocker happen once per show.
        if (!IsAwardAnimationOccurring()) return;
        awardAnimStage = AwardAnimStage.NOT_RUNNING;
        KDRGameManagerBase.instance!.RemoveFrameRateLimiterBlocker(IsAwardAnimationOccurring);
        DismissPuzzleUIView();
        PerformCleanup();
        Action? onComplete = awardAnimOnCompleteAction;
        // Cleared before the call, so that a callback which starts another show doesn't lose the
        // new one's callback.
        awardAnimOnCompleteAction = null;
        onComplete?.Invoke();
    }

    private void Tween(KDRTweenerParams timing, Action<float> show, Action? onEnded = null) =>
        StartAwardTweener(new KDRGenericTweener(show, timing.duration, timing.delay, timing.easing, () => onEnded?.Invoke()));

    private void At(float seconds, Action action) => StartAwardTweener(new KDRGenericTweener(seconds, () => action()));

    private void StartAwardTweener(KDRTweenerBase tweener)
    {
        awardTweenersStarted.Add(tweener);
        tweener.Start();
    }

    private void CancelCurrentAwardTweeners()
    {
        awardTweenersStarted.ForEach(tweener => tweener.Remove(tweenValueToEnd: false, callOnComplete: false));
        awardTweenersStarted.Clear();
    }
}
