/*
 * Takes one toast at a time from the queue and carries it through sliding in, waiting and sliding
 * out. DoUpdate drives this each time it is called: with no toast it tries to show the next,
 * otherwise it counts the time or sends the toast away. The ends of the slides come back through
 * OnToastShown and OnToastDismissed. currentToastInstance and currentToastInfo are set and cleared
 * together, and the two tweening flags tell which phase the toast is in; with neither set it
 * stands still.
 */
namespace Game.UI;

public partial class KDRToastManager
{
    private KDRToastController? currentToastInstance;
    private KDRTweenerBase? currentToastTweener;
    private bool isToastTweeningIn, isToastTweeningOut;
    private float toastTimer;

    public void DoUpdate(KDRTimeVals timeVals)
    {
        if (currentToastInstance is null)
        {
            // The hint line only holds back a new toast; one already on screen stays.
            if (KDRUIManager.instance is { IsHintLineShown: false }) ShowNextToast();
        }
        else if (!isToastTweeningOut && !CanShowToast()) DismissCurrentToast(forceEarlyDismissal: true); // a panel has come
        else if (!isToastTweeningIn && !isToastTweeningOut)
        {
            // Counts only while the toast stands still, so showDuration covers neither of the
            // slides.
            toastTimer += timeVals.deltaGameTime;
            if (toastTimer >= currentToastInfo!.config.showDuration) DismissToast();
        }
    }

    /// <summary>Sends the toast on screen away. One that slides in, or wants to be read to the end, goes only when forced.</summary>
    public void DismissCurrentToast(bool forceEarlyDismissal = false)
    {
        if (currentToastInstance is null || isToastTweeningOut) return;
        if (!forceEarlyDismissal && (isToastTweeningIn || !currentToastInfo!.config.canBeDismissedEarly)) return;
        // Ends a slide that is still coming in, so that ViewWasShown is called before
        // ViewWillBeDismissed. Does nothing when the toast has already arrived.
        OnToastShown();
        DismissToast();
    }

    public bool IsToastAt(Vector2 screenPoint) => currentToastInstance?.currentlyDisplayedElement.LiesAt(screenPoint) == true;

    public void HandleScreenSizeChanged() => currentToastInstance?.HandleScreenSizeChanged(ScreenFit.Current.Layout);

    protected virtual bool CanShowToast() =>
        KDRUIManager.instance is { } ui && !ui.IsViewDisplayed() && !ui.inGameHeader.IsObjectiveHeaderAnimationPlaying()
        && !KDRLoadingScreenController.isLoadingScreenVisible
        && KDRGameManagerBase.instance?.gameLogicBase.IsDoingWinningSequence() != true;

    /// <summary>The toast of a daily challenge that is not played any more.</summary>
    private static bool IsOutdated(ToastType type) =>
        type == ToastType.DailyChallenge && KDRGameManagerBase.instance is { } game
        && game.gameLogicBase.currDealBase is not { type: KDRDealBase.Type.Daily };

    private void ShowNextToast()
    {
        // CanShowToast is asked before anything is dequeued, so a covered game loses no toast.
        // Those that fail the check inside the loop are dropped for good, and the next one is
        // tried in the same call.
        while (CanShowToast() && toastQueue.TryDequeue(out ToastDisplayInfo? next))
        {
            if (!next.config.IsStillValid() || IsOutdated(next.type) || GetToastInstance(next.type) is not { } view) continue;
            Show(next, view);
            return;
        }
    }

    private void Show(ToastDisplayInfo toast, KDRToastController view)
    {
        currentToastInfo = toast;
        currentToastInstance = view;
        toastTimer = 0;
        view.ConfigToast(toast.config);
        // Has to be set before the slide starts, as OnToastShown returns early without it.
        isToastTweeningIn = true;
        Slide(view, view.GetPresentationParams()!.presentParameters, OnToastShown);
        view.ViewWillBeShown();
        toast.config.showingCB?.Invoke();
    }

    private void OnToastShown()
    {
        if (!isToastTweeningIn) return;
        isToastTweeningIn = false;
        // Reached both from the tween's own completion and from an early dismissal; only in the
        // latter is there a slide left to cut short.
        FinishSlide();
        currentToastInstance!.ViewWasShown();
    }

    private void DismissToast()
    {
        isToastTweeningOut = true;
        currentToastInstance!.ViewWillBeDismissed();
        Slide(currentToastInstance, currentToastInstance.GetPresentationParams()!.dismissParameters, OnToastDismissed);
    }

    private void OnToastDismissed()
    {
        (KDRToastController view, KDRToastConfig config) = (currentToastInstance!, currentToastInfo!.config);
        (currentToastInstance, currentToastInfo, isToastTweeningOut) = (null, null, false);
        // The fields are cleared before the hook and the callback run, so a dismissedCB may
        // enqueue the same config again; EnqueueToast would refuse it while it still counted as
        // current.
        view.Active = false;
        view.ViewWasDismissed();
        config.dismissedCB?.Invoke();
    }

    private void Slide(KDRToastController view, KDRPresentationParameter parameter, KDRTweenerBase.OnTweenCompletedCallback completion)
    {
        currentToastTweener = KDRUIManager.instance!.CreateTweener(view, parameter, completion: completion);
        currentToastTweener!.Start();
    }

    private void FinishSlide()
    {
        // Jumps to the end position without the completion, because the caller is that completion
        // and does its work itself.
        if (currentToastTweener is { tweenRunning: true } running) running.Remove(tweenValueToEnd: true, callOnComplete: false);
    }

    /// <summary>Null for a type without a template.</summary>
    private KDRToastController? GetToastInstance(ToastType type)
    {
        if (!toastInstances.TryGetValue(type, out KDRToastController? view))
        {
            // A type without a template makes ShowNextToast skip the toast. GoalProgress, for
            // example, needs an entry added to templates first.
            if (!templates.TryGetValue(type, out Func<KDRToastController>? template)) return null;
            toastInstances[type] = view = KDRUIManager.instance!.InstantiateMultiLayoutUI(template);
        }
        view.Active = true;
        view.MoveToFront();
        // A kept view may have missed a change of size while it was hidden, since the manager
        // passes changes only to the current toast.
        view.HandleScreenSizeChanged(ScreenFit.Current.Layout);
        return view;
    }
}
