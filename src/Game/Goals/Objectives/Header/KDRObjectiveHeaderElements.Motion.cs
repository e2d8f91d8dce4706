/*
 * Takes the banner out of the header for its intro or its completion and brings it back
 * afterwards. Both first cancel what still plays and reset the banner, then hang it under the UI
 * root, pose it and give their tweens to Play, whose cleanup resets it again. The field home holds
 * the old parent while the banner is away, and tweenSequence keeps the latest sequence even after
 * its end. Pose derives the whole look between strip and card from one number, so a tween can run
 * it in either direction.
 */
using Game.Winning;

namespace Game.Goals;

// The banner is at rest, comes in, or celebrates. Starting one of the two ends the other. While it moves it lies above everything,
// and is a strip in the header, a card in the middle of the window, or something in between.
public sealed partial class KDRObjectiveHeaderElements
{
    private const float StripIsWhole = 0.4f, NothingIsSeen = 0.6f, CardIsWhole = 0.9f; // on the way from strip to card: both tell the same

    private KDRTweenSequenceController? tweenSequence;
    private Node? home;

    public KDRObjectiveHeaderAnimations objectiveHeaderAnimations { get; init; } = new();

    public bool IsTweenSequencePlaying() => tweenSequence?.isPlaying == true;

    public void ResetObjectiveContainerState()
    {
        // A null home means that the banner hasn't left its place; one that is set may have gone
        // during the animation, so it is checked before use.
        if (home.Live()) SetParent(home);
        home = null;
        (objectiveContainer.AnchoredPosition, objectiveContainer.Opacity) = (default, 1);
        (objectiveHeaderBarContainer.Anchor, objectiveHeaderBarContainer.SizeDelta) = (Anchor.Fill, default);
        (objectiveHeaderBarContainer.AnchoredPosition, objectiveHeaderBarContainer.Scale) = (default, 1);
        (band.Radius, band.Shadow, line.Opacity) = (0, default, 1);
        (objectiveGleamContainer.Shift, objectiveGleamContainer.Corner) = (0, 0);
        objectiveGleamContainer.Active = card.Active = false;
    }

    /// <summary>The banner waits beside the window.</summary>
    public void PrepareForObjectiveIntroAnimation()
    {
        // Comes first because the cleanup of an older sequence resets the banner too, and would
        // undo the waiting position if it ran later.
        CleanUpObjectiveAnimationSequence(isUndoCancel: false, callOnComplete: false);
        ResetObjectiveContainerState();
        objectiveContainer.AnchoredPosition = new(-KDRObjectiveHeaderAnimations.OffScreen, 0);
    }

    public void PlayObjectiveIntroAnimation(KDRBackgroundDimmer? backgroundDimmer)
    {
        PrepareForObjectiveIntroAnimation();
        // Has to follow the reset: a banner still under the UI root would otherwise remember that
        // as its home.
        LeaveHeader(isAchieved: false);
        Pose(1);
        backgroundDimmer?.Dim();
        Play(objectiveHeaderAnimations.CreateIntro(this, backgroundDimmer), backgroundDimmer, onComplete: null);
    }

    /// <param name="onComplete">Also when it is cancelled.</param>
    public void PlayObjectiveCompleteAnimation(KDRBackgroundDimmer? backgroundDimmer, Action? onComplete)
    {
        CleanUpObjectiveAnimationSequence(isUndoCancel: false, callOnComplete: false);
        ResetObjectiveContainerState();
        LeaveHeader(isAchieved: true);
        Pose(0);
        Play(objectiveHeaderAnimations.CreateCompletion(this, backgroundDimmer), backgroundDimmer, onComplete);
    }

    /// <param name="cardShare">0 for the strip, 1 for the card.</param>
    public void Pose(float cardShare)
    {
        TableEdges edges = TableEdges.Current;
        Vector2 window = ScreenFit.CanvasSize;
        float left = KDRUIManager.safeAreaLeftOffset, right = KDRUIManager.safeAreaRightOffset;
        float stripTop = window.Y - KDRUIManager.safeAreaTopOffset - edges.HeaderBannerHeight, cardTop = window.Y * RewardStage.EmblemHeight;
        Vector2 strip = new(window.X - left - right, edges.HeaderBandHeight);

        Element bar = objectiveHeaderBarContainer;
        (bar.Anchor, bar.Pivot) = (Anchor.Bottom, new(0.5f));
        // The strip spans the width between the safe areas, the card has its own size. With a
        // window of 1000, 40 kept free on the left and 0 on the right, the strip is 960 wide.
        bar.Size = Vector2.Lerp(strip, card.Size, cardShare);
        // Heights count from the bottom and the pivot is the bar's middle, hence half the height
        // off the top edge. Sideways, the 40 and 0 from above shift the strip by 20, so it covers
        // 40 to 1000; the shift fades out towards the card, which is centred in the window.
        bar.AnchoredPosition = new((left - right) / 2 * (1 - cardShare), float.Lerp(stripTop, cardTop, cardShare) - bar.Height / 2);
        band.Radius = objectiveGleamContainer.Corner = Metrics.PanelCorner * cardShare;
        band.Shadow = Shadows.Panel with { Color = Shadows.Panel.Color.Fade(cardShare) };
        // The card shrinks with the bar's height and reaches its full scale of 1 at a cardShare of
        // 1.
        card.Scale = bar.Height / card.Height;
        // Fades in between 0.6 and 0.9: a cardShare of 0.75 gives 0.5.
        card.Opacity = Math.Clamp((cardShare - NothingIsSeen) / (CardIsWhole - NothingIsSeen), 0, 1);
        // Both differences are negative between 0.4 and 0.6, so the line fades out as the share
        // grows: 0.5 gives 0.5. At 0.6 line and card are both at 0, so the same text is never seen
        // twice.
        line.Opacity = Math.Clamp((cardShare - NothingIsSeen) / (StripIsWhole - NothingIsSeen), 0, 1);
    }

    public void CleanUpObjectiveAnimationSequence(bool isUndoCancel, bool callOnComplete) => tweenSequence?.CancelSequence(isUndoCancel, callOnComplete);

    public void EndTweeners(bool toEnd, bool callOnComplete, bool isCancelled, bool isUndo)
    {
        if (tweenSequence is { isPlaying: true } playing) playing.EndTweeners(toEnd, callOnComplete, isCancelled, isUndo);
    }

    /// <summary>Only a window that turns ends what plays: the player may enlarge it to see more.</summary>
    public void HandleScreenSizeChanged()
    {
        if (wasPortrait == KDRUIManager.isPortrait) return;
        wasPortrait = KDRUIManager.isPortrait;
        // The callback is asked for, so that whoever waits for the celebration can go on although
        // it was cut short.
        EndTweeners(toEnd: true, callOnComplete: true, isCancelled: true, isUndo: false);
        // Needed even when nothing was playing: a banner that waits beside the window was placed
        // by the old width.
        ResetObjectiveContainerState();
        // The reset has also undone that waiting position, so during the deal the game is asked to
        // prepare the intro again.
        if (KDRGameManagerBase.instance?.gameLogicBase is { gameState: KDRGameLogic.State.Dealing } game) game.PrepareObjectiveIntro();
    }

    /// <summary>The header may leave meanwhile.</summary>
    private void LeaveHeader(bool isAchieved)
    {
        home = Parent;
        SetParent(KDRUIManager.instance!.uiRoot);
        MoveToFront();
        card.Active = true;
        card.Prepare(isAchieved);
    }

    private void Play(IEnumerable<KDRTweenerBase> parts, KDRBackgroundDimmer? dimmer, Action? onComplete)
    {
        var sequence = tweenSequence = new KDRTweenSequenceController();
        sequence.AddTweeners(parts);
        sequence.onSequenceCompleted = (_, _) => onComplete?.Invoke();
        sequence.onSequenceCleanup = (_, _) =>
        {
            // Has to be read before the dimmer is cleared. In a completion the header sets the
            // opacity to 0, so this is false and no fade follows.
            bool isDark = dimmer is { isVisible: true, Opacity: > 0 }; // still, when the player has hurried the intro
            // Comes before the clearing and the reset, since both change the picture at once.
            if (isDark) KDRUIManager.instance!.FadeFromPresentPicture(Motion.PanelOut);
            dimmer?.Clear(instant: true);
            ResetObjectiveContainerState();
        };
        dimmer?.onClicked = OnDimmerClicked;
        sequence.StartSequence();
        // Reduced animations are hurried, not left out, so completion and cleanup take the same
        // path as usual.
        if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled == true) FastForward();
    }

    private void OnDimmerClicked(KDRBackgroundDimmer dimmer)
    {
        // One click is enough; Play sets the handler anew for the next animation.
        dimmer.onClicked = null;
        FastForward();
    }

    /// <summary>
    /// Sets the speed instead of multiplying it, so a second call doesn't make it faster still.
    /// </summary>
    public void FastForward() => tweenSequence?.SetSpeedMultiplier(objectiveHeaderAnimations.fastForwardTimeScale);
}
