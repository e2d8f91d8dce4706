namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    /// <summary>What all views together leave of the table's light, from 0 to 1.</summary>
    public float LightBehindViews
    {
        get
        {
            float light = sharedBackgroundDimmer.remainingLight;
            for (int i = 0; i < displayedViews.Count; i++)
                if (displayedViews[i] is KDRIDimmableView { dimmer: { ActiveInTree: true } dimmer }) light *= dimmer.remainingLight;
            return light;
        }
    }

    /// <summary>A view that comes has not darkened the table fully yet.</summary>
    public bool AreViewsDimming
    {
        get
        {
            for (int i = 0; i < displayedViews.Count; i++)
                if (displayedViews[i] is KDRIDimmableView { dimmer: { ActiveInTree: true, isDimming: true } }) return true;
            return sharedBackgroundDimmer.isDimming;
        }
    }

    /// <summary>Their dimmers still catch clicks when they aren't seen.</summary>
    public void SetViewDimmersSeen(bool areSeen)
    {
        float opacity = areSeen ? 1 : 0;
        sharedBackgroundDimmer.Opacity = opacity;
        for (int i = 0; i < displayedViews.Count; i++) (displayedViews[i] as KDRIDimmableView)?.dimmer?.Opacity = opacity;
    }

    /// <summary>From the top down: what lies below a covering view is inactive, and comes back the moment that view
    /// starts to leave. Answers whether the table can be seen.</summary>
    protected virtual bool CheckForUIVisibility()
    {
        bool visible = true;
        for (int i = displayedViews.Count - 1; i >= 0; i--)
        {
            KDRIPresentableUIView view = displayedViews[i];
            if (view is Node node) node.Active = visible;
            if (visible && view is KDRIFullScreenCover cover && cover.IsCovering()) visible = IsLeaving(view);
        }
        foreach (KDRIPersistentUI view in persistentViews)
            if (view is Node node) node.Active = visible;
        return visible;
    }

    private void DimBackgroundForView(KDRIPresentableUIView view, bool forceInstantDim)
    {
        if (view is not KDRIDimmableView { dimmer: { } dimmer } dimmable) return;
        dimmer.Opacity = 1; // it may have been out of sight when the view was shown before
        bool isSpecial = view is KDRIMultiLayoutUI screen && screen.ShouldDoSpecialFullscreenDim();
        if (isSpecial) dimmer.SetupSpecialFullscreenDim();
        if (!isSpecial && dimmable.onlyDimTablet && !isTablet)
        {
            dimmer.Clear(instant: true);
            return;
        }
        Action<KDRBackgroundDimmer> onClicked = _ =>
        {
            if (dimmable.clickingDimmerDismissesView && GetTopmostUI() == view) dimmable.ViewDismissedByClickingDimmer();
        };
        if (!isSpecial && view is KDRIDimmableViewShared shared)
        {
            sharedBackgroundDimmer.AddUser(shared, onClicked, forceInstantDim);
            return;
        }
        dimmer.onClicked = onClicked;
        dimmer.Dim(forceInstantDim);
    }

    private void ClearDimmerForView(KDRIPresentableUIView view, bool instant)
    {
        if (view is not KDRIDimmableView { dimmer: { } dimmer } dimmable) return;
        bool isSpecial = view is KDRIMultiLayoutUI screen && screen.ShouldDoSpecialFullscreenDim();
        if (!isSpecial && dimmable.onlyDimTablet && !isTablet) return;
        if (!isSpecial && view is KDRIDimmableViewShared shared)
        {
            sharedBackgroundDimmer.RemoveUser(shared, instant);
            return;
        }
        dimmer.onClicked = null;
        dimmer.Clear(instant);
    }
}
