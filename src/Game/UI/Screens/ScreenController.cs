namespace Game.UI;

/// <summary>What a screen of its own does. Its Done button and the back key close it.</summary>
public abstract class ScreenController<T>(Func<T> elements) : ViewController<T>(elements) where T : FullScreenElements
{
    public override bool clickingDimmerDismissesView => true;

    public override void ViewDismissedByClickingDimmer() => OnDoneButtonPressed();

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout => layout.doneButton.Clicked = OnDoneButtonPressed);
    }

    public virtual void OnDoneButtonPressed() => Dismiss();
}
