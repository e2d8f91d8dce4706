namespace Game.UI;

/// <summary>What a screen of its own does. Its Done button and the back key close it.</summary>
public abstract class ScreenController<T>(Func<T> elements) : ViewController<T>(elements), KDRIScreen where T : FullScreenElements
{
    public bool isPanel => !IsCovering();

    public override bool clickingDimmerDismissesView => true;

    public override void ViewDismissedByClickingDimmer() => OnDoneButtonPressed();

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout => layout.doneButton.Clicked = OnDoneButtonPressed);
    }

    /// <summary>An override that fills the screen calls this last.</summary>
    public override void ViewWillBeShown() => ForEachLayout(layout => layout.FitToContent());

    public virtual void OnDoneButtonPressed() => Dismiss();
}
