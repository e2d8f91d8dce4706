/*
 * Slides the experience bar in and out, starts awards on it and reports when they are over. It is
 * also the bar's data source: it answers whether titles can be changed and passes on that they
 * opened, and leaves the other answers to the interface's defaults. An award needs a visible bar
 * that isn't animating. From then on DoUpdate drives it frame by frame, until the bar stops
 * animating and the stored callback runs.
 */
namespace Game.Goals;

/// <summary>The experience bar that slides down from the window's top. It isn't on the view stack.</summary>
public sealed class KDRProgressionController : KDRMultiLayoutUI<KDRProgressionElements>, KDRIProgressionElementsDataSource
{
    private readonly Timeline slide;
    private bool isInteractable;
    /// <summary>
    /// Held from the start of an award until ReportAnimationComplete takes it, or until a
    /// cancellation drops it.
    /// </summary>
    private Action? animationCompleteCallback;

    public KDRProgressionController() : base(() => new()) => slide = new(this);

    public bool visible { get; private set; }

    public Action? titlePopupOpened { get; set; }

    private KDRProgressionElements Bar => currentlyDisplayedElement;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Bar.Init(this);
    }

    public void ShowProgressionUI(bool interactable, Action? onShown)
    {
        // This comes before the check, so that a call on a visible bar still changes it.
        // ReloadView below also reads the new value back through CanTitleBeChanged.
        SetInteractable(interactable);
        if (visible)
        {
            onShown?.Invoke();
            return;
        }
        // A hide that is still running must complete first: its end sets Active to false and calls
        // onHidden, which after the next line would switch off the bar being shown.
        slide.Finish(callOnComplete: true);
        visible = Active = BlocksInput = true;
        MoveToFront();
        ReloadView();
        slide.Play(Motion.Toolbar, seconds => PoseSlide(Timeline.EasedShare(seconds, 0, Motion.Toolbar)), onShown);
    }

    /// <summary>Does nothing, and doesn't call back, when it is hidden already.</summary>
    public void HideProgressionUI(Action? onHidden)
    {
        if (!visible) return;
        visible = BlocksInput = false; // a click on the leaving bar would open the titles over whatever comes next
        // Hiding may begin while the bar is still sliding in. Starting from the share reached
        // avoids a jump: from 0.6, half of the easing leads to 0.3.
        float from = Bar.ShownShare;
        Bar.HideTitlesView(withAnimation: true);
        slide.Play(Motion.Toolbar, seconds => PoseSlide(from * (1 - Timeline.EasedShare(seconds, 0, Motion.Toolbar))), () =>
        {
            Active = false;
            onHidden?.Invoke();
        });
    }

    public void ReloadView() => Bar.ReloadViewData();

    public void ShowTitlesUnlocked() => Bar.TriggerNewTitlesAwarded();

    public void SetInteractable(bool interactable) => Bar.SetInteractable(isInteractable = interactable);

    public void SetGenderSelectionAvailable(bool isAvailable) => Bar.titleList.SetTabAreaVisible(isAvailable);

    public void ShowShortenedAnimationGradient(bool withAnimation) => Bar.SetShortenedAnimationGradient(isShown: true, withAnimation);

    public void HideShortenedAnimationGradient(bool withAnimation) => Bar.SetShortenedAnimationGradient(isShown: false, withAnimation);

    /// <summary>An award that can't be played is over at once.</summary>
    public void StartProgressionAnimation(Element from, uint experience, Action? onComplete)
    {
        // Calling back at once lets a caller that waits for the award go on. The running award
        // keeps its own callback.
        if (!visible || Bar.isAnimating)
        {
            onComplete?.Invoke();
            return;
        }
        animationCompleteCallback = onComplete;
        MoveToFront(); // the coins come out of a panel that has opened since
        Bar.StartProgressAnimation(from, experience);
    }

    public void CancelAnimation(bool useOnCompleteCallback)
    {
        // The bar stops first, so that the callback already finds it idle. Without a running award
        // there is normally no callback left, and nothing is reported.
        if (Bar.isAnimating) Bar.CancelAnimations();
        if (!useOnCompleteCallback) animationCompleteCallback = null;
        ReportAnimationComplete();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        if (!Bar.isAnimating) return;
        Bar.AnimationUpdate(timeVals);
        // Asked again because the update itself may have ended the award; the callback then runs
        // in that same frame.
        if (!Bar.isAnimating) ReportAnimationComplete();
    }

    public override void HandleScreenSizeChanged(KDRLayout currentLayout) => Bar.UpdateSizesForSafeArea();

    public bool CanTitleBeChanged() => isInteractable;

    public void SetTitlePopupVisible(bool isVisible)
    {
        if (isVisible) titlePopupOpened?.Invoke();
    }

    private void PoseSlide(float shownShare)
    {
        Bar.PoseSlide(shownShare);
        KDRUIManager.instance!.inGameHeader.GiveWay(shownShare);
    }

    private void ReportAnimationComplete()
    {
        // The field is cleared before the call, so that a callback that starts another award can
        // store its own without losing it here.
        Action? onComplete = animationCompleteCallback;
        animationCompleteCallback = null;
        onComplete?.Invoke();
    }
}
