/*
 * Plays the last stage of the award show and settles how the puzzle leaves the screen.
 * StartFinalStageOfAnimations slides an unfinished puzzle out and ends in
 * OnAwardAnimationComplete. A completed one flashes, then gets its buttons after SecondsToButtons;
 * Close ends the show, and Preview slides the puzzle out before the preview opens. A picture set
 * there ends the show as well, while a cancelled preview slides the puzzle back in. The view with
 * the buttons is held in puzzleUi, which is null while there is none.
 */
namespace Game.Customize;

// An unfinished puzzle slides away. A completed one becomes a picture, and waits for the player.
public sealed partial class KDRPuzzleProgressView
{
    private const float puzzleLightenAmount = 0.55f, SecondsToButtons = 1.2f, LoopPrewarmSeconds = 5;

    private static readonly KDRTweenerParams FadeOutBevels = new(0.5f, 0.2f), Lightening = new(0.5f, 0.2f), Darkening = new(0.6f, 0.75f, TweenEasing.SineInOut);

    private KDRPuzzleViewController? puzzleUi;

    private static KDRUIManager UI => KDRUIManager.instance!;

    private void StartFinalStageOfAnimations()
    {
        // Set before anything else, because FitToWindow reads the stage to decide where awardText
        // goes.
        awardAnimStage = puzzleProgress.IsCompleted() ? AwardAnimStage.OUTRO_COMPLETE : AwardAnimStage.OUTRO_INCOMPLETE;
        if (puzzleProgress.IsCompleted())
        {
            StartPuzzleCompleteAnimations();
            return;
        }
        At(SlideOut.delay, () => DismissPuzzleUIView());
        Tween(SlideOut, factor => ShowContainer(1 - factor), OnAwardAnimationComplete);
    }

    private void StartPuzzleCompleteAnimations()
    {
        Tween(FadeOutBevels, factor => pieceLayer.Opacity = 1 - factor);
        Tween(Lightening, factor => Lighten(completePicture, factor * puzzleLightenAmount));
        // This tween and the one above write the same colour, from 0 up to 0.55 and back to 0, so
        // the fall may begin only when the rise is over.
        Tween(Darkening, factor => Lighten(completePicture, (1 - factor) * puzzleLightenAmount));
        PlayParticleSystem(puzzleCompleteParticleSystem);
        PlayParticleSystem(puzzleCompleteLoopParticleSystem);
        At(SecondsToButtons, () =>
        {
            puzzleUi?.SetButtonsVisiblity(true);
            awardText.Text = KDRLocalization.Get(LocKey.KDR.PUZZLE_BACKGROUND_EARNED);
            FitToWindow();
            // At has already done the waiting, so PopIn runs here without its own delay.
            Tween(PopIn with { delay = 0 }, factor => (awardText.Opacity, awardText.Scale) = (1, factor));
            Tween(new(SlideOut.duration), factor => nameBand.Opacity = factor);
            StartLoopSound();
        });
    }

    /// <summary>A completed puzzle leaves, or comes back from a preview.</summary>
    private void StartPuzzleSlideOutAnimations(bool isReverse, Action? onEnded)
    {
        // Tweens still running would go on writing the same opacities and scales against the
        // slide. The lines below set the values that a cancelled tween may have left half way.
        CancelCurrentAwardTweeners();
        Lighten(completePicture, 0);
        (nameBand.Opacity, awardText.Scale) = (1, 1);
        puzzleUi?.SetButtonsVisiblity(isReverse);
        StopLoop();
        // The inner assignment hands its value on, so text and container share one opacity: 1 to 0
        // when leaving, 0 to 1 when coming back.
        Tween(SlideOut with { delay = 0 }, factor => ShowContainer(awardText.Opacity = isReverse ? factor : 1 - factor), onEnded);
    }

    private void ShowPuzzleUIView()
    {
        if (puzzleUi is not null) return;
        puzzleUi = UI.InstantiateMultiLayoutUI(() => new KDRPuzzleViewController());
        // Close drops the view as the slide begins. Preview keeps it, so that a cancelled preview
        // still finds its buttons in puzzleUi.
        puzzleUi.SetCancelButtonAction(() =>
        {
            Leave(OnAwardAnimationComplete);
            DismissPuzzleUIView();
        });
        puzzleUi.SetPreviewButtonAction(() => Leave(ShowCustomizePreview));
        UI.ShowView(puzzleUi, addTweenIfMissing: false, playDefaultSound: false);

        void Leave(Action onGone)
        {
            StartPuzzleSlideOutAnimations(isReverse: false, onGone);
            UISounds.Play(hooks => hooks.puzzleCompleteDone);
        }
    }

    private void DismissPuzzleUIView(bool animate = true)
    {
        if (puzzleUi is not null) UI.DismissView(puzzleUi, addTweenIfMissing: animate, playDefaultSound: false);
        puzzleUi = null;
    }

    private void ShowCustomizePreview() => UI.ShowPuzzlePreview(
        KDRCustomizePreviewController.PreviewType.CardBack, puzzleProgress.puzzleDescriptor.imageCustomizationId,
        onSet: () =>
        {
            // The puzzle has slid out before the preview opened, so just this view is left to
            // remove.
            DismissPuzzleUIView(animate: false);
            OnAwardAnimationComplete();
        },
        onCancel: () => StartPuzzleSlideOutAnimations(isReverse: true, () =>
        {
            // The slide stopped the loop, so picture and sound start again here, once the puzzle
            // is back.
            PlayParticleSystem(puzzleCompleteLoopParticleSystem, prewarmSeconds: LoopPrewarmSeconds);
            StartLoopSound();
        }));
}
