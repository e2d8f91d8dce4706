namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    /// <summary>Views whose dismissal has begun, each with the shield that keeps taps from it.</summary>
    private readonly Dictionary<KDRIPresentableUIView, Element?> dismissingViews = [];

    private readonly List<ViewAnimation> outAnimations = [];
    private ViewAnimation? inAnimation;

    private sealed record ViewAnimation(KDRIPresentableUIView View, KDRTweenerBase Tweener);

    public bool IsViewAnimating() => inAnimation is not null || outAnimations.Count > 0;

    /// <summary>Puts a view on top. Ignored while it is on the stack, also when it is leaving.</summary>
    /// <param name="onViewTweenComplete">When the view stands in its place.</param>
    /// <param name="addTweenIfMissing">With the animation that the view brings along.</param>
    /// <param name="tweener">In the place of that animation; it is started here.</param>
    public virtual void ShowView(KDRIPresentableUIView viewToPush,
        Action? onViewTweenComplete = null, bool addTweenIfMissing = true, bool playDefaultSound = true,
        bool forceInstantDim = false, KDRTweenerBase? tweener = null)
    {
        if (displayedViews.Contains(viewToPush)) return;

        bool wasMoving = RemoveUITweenerForView(viewToPush, tweenToEnd: true);
        if (!wasMoving) FinishShowAnimation();
        KDRPresentationParameter? entrance = addTweenIfMissing && tweener is null ? ChooseEntrance(viewToPush) : null;
        HandlePushedView(viewToPush, forceInstantDim || IsFadingFromPicture);
        displayedViews.Add(viewToPush);
        Stage.Pointer.HasNewScreen = true;

        if (entrance is { } way) tweener = CreateTweener((Element)viewToPush, way, useCurrentValues: wasMoving);
        if (tweener is null)
        {
            Complete();
            ShowOnePanel(); // it may have brought along another one, below which it is never seen
            return;
        }
        ShowOnePanel();
        if (playDefaultSound) UISounds.Play(hooks => hooks.windowInSound);
        inAnimation = new(viewToPush, tweener);
        tweener.SetOnTweenCompleted(Complete);
        tweener.Start();

        void Complete()
        {
            if (inAnimation?.View == viewToPush) inAnimation = null;
            HandleShownView(viewToPush);
            onViewTweenComplete?.Invoke();
        }
    }

    /// <summary>Takes a view off the stack; false when it is not there or leaves already.</summary>
    /// <param name="ignoreViewState">Off refuses a view that is not the topmost.</param>
    public bool DismissView(KDRIPresentableUIView viewToDismiss,
        Action? onViewTweenComplete = null, bool addTweenIfMissing = true, bool ignoreViewState = true,
        bool playDefaultSound = true, KDRTweenerBase? tweener = null)
    {
        displayedViews.RemoveAll(static view => view is Node { Destroyed: true });
        if (IsLeaving(viewToDismiss) || !displayedViews.Contains(viewToDismiss)) return false;
        if (!ignoreViewState && displayedViews[^1] != viewToDismiss) return false;

        bool wasMoving = RemoveUITweenerForView(viewToDismiss, tweenToEnd: false);
        if (!IsViewDisplayed(viewToDismiss)) return false; // the end of its entrance has sent it away
        dismissingViews[viewToDismiss] = Shield(viewToDismiss);
        ShowOnePanel();
        KDRPresentationParameter? exit = addTweenIfMissing && tweener is null ? ChooseExit(viewToDismiss) : null;
        ClearDimmerForView(viewToDismiss, instant: IsFadingFromPicture);
        Guard(viewToDismiss.ViewWillBeDismissed);
        CheckIfNeedToShowBannerAd();
        CheckForUIVisibility();

        if (exit is { } way) tweener = CreateTweener((Element)viewToDismiss, way, useCurrentValues: wasMoving);
        if (tweener is null)
        {
            Complete();
            return true;
        }
        if (playDefaultSound) UISounds.Play(hooks => hooks.windowOutSound);
        outAnimations.Add(new(viewToDismiss, tweener));
        tweener.SetOnTweenCompleted(Complete);
        tweener.Start();
        return true;

        void Complete()
        {
            outAnimations.RemoveAll(animation => animation.View == viewToDismiss);
            HandlePoppedView(viewToDismiss);
            displayedViews.Remove(viewToDismiss);
            if (dismissingViews.Remove(viewToDismiss, out Element? shield)) shield.OrNull()?.DestroyNow();
            onViewTweenComplete?.Invoke();
            OnViewDismissed.Trigger();
        }
    }

    /// <summary>Bottom first, without animations.</summary>
    public void DismissAllViewsImmediately()
    {
        foreach (KDRIPresentableUIView view in displayedViews.ToArray()) DismissWithoutAnimation(view);
        FinishCurrOutTweener();
    }

    /// <summary>Takes away everything above a view; everything at all when it is not on the stack.</summary>
    public void DismissToViewImmediately(KDRIPresentableUIView view)
    {
        KDRIPresentableUIView[] above = [.. displayedViews.Skip(displayedViews.IndexOf(view) + 1)];
        for (int i = above.Length - 1; i >= 0; i--) DismissWithoutAnimation(above[i]);
        FinishCurrOutTweener();
    }

    public void DismissViewImmediately(KDRIPresentableUIView view)
    {
        if (!IsLeaving(view)) DismissWithoutAnimation(view);
        RemoveUITweenerForView(view, tweenToEnd: true);
    }

    /// <summary>The view that is coming in stands in its place afterwards.</summary>
    public void FinishShowAnimation()
    {
        while (inAnimation is { } running)
        {
            inAnimation = null;
            running.Tweener.Remove(tweenValueToEnd: true, callOnComplete: true);
        }
    }

    /// <summary>All leaving views are gone afterwards.</summary>
    public void FinishCurrOutTweener()
    {
        foreach (ViewAnimation animation in outAnimations.ToArray()) animation.Tweener.Remove(tweenValueToEnd: true, callOnComplete: true);
    }

    /// <summary>Brings all running animations to their ends.</summary>
    protected virtual void HandleUIChange()
    {
        FinishShowAnimation();
        FinishCurrOutTweener();
    }

    protected virtual void HandlePushedView(KDRIPresentableUIView view, bool forceInstantDim)
    {
        if (view is Node node)
        {
            node.Active = true;
            node.MoveToFront();
        }
        DimBackgroundForView(view, forceInstantDim);
        Guard(view.ViewWillBeShown);
        CheckIfNeedToShowBannerAd(view);
    }

    protected virtual void HandleShownView(KDRIPresentableUIView view)
    {
        CheckForUIVisibility();
        Guard(view.ViewWasShown);
    }

    protected virtual void HandlePoppedView(KDRIPresentableUIView view)
    {
        if (view is Node node)
        {
            if (!node.Live()) return;
            node.Active = false;
            if ((view.GetPresentationTarget() ?? node) is Element shown) shown.Opacity = 1; // it may be shown again
        }
        Guard(view.ViewWasDismissed);
    }

    private bool IsLeaving(KDRIPresentableUIView view) => dismissingViews.ContainsKey(view);

    private void DismissWithoutAnimation(KDRIPresentableUIView view) =>
        DismissView(view, addTweenIfMissing: false, playDefaultSound: false);

    /// <summary>Ends the view's own animation, whose completion still runs; false when it has none.</summary>
    private bool RemoveUITweenerForView(KDRIPresentableUIView view, bool tweenToEnd)
    {
        ViewAnimation? animation = outAnimations.Find(running => running.View == view)
            ?? (inAnimation?.View == view ? inAnimation : null);
        animation?.Tweener.Remove(tweenToEnd, callOnComplete: true);
        return animation is not null;
    }

    /// <summary>Taps on a leaving view do nothing, and don't fall through to what lies below it.</summary>
    private static Element? Shield(KDRIPresentableUIView view) =>
        (view as Element)?.Add(new Element { Name = "Shield", Anchor = Anchor.Fill, TakesInput = true, IgnoresLayout = true });

    private static void Guard(Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception error)
        {
            KDRLogger.LogException(error);
        }
    }
}
