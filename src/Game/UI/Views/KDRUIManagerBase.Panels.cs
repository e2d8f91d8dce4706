namespace Game.UI;

// There is one panel at a time. It takes the place of the one before it, which comes back afterwards.
public abstract partial class KDRUIManagerBase<T>
{
    private void ShowOnePanel()
    {
        int shown = displayedViews.FindLastIndex(view => IsPanel(view) && !IsLeaving(view));
        if (shown < 0) return; // the last one leaves below its picture
        for (int i = 0; i < displayedViews.Count; i++)
            if (IsPanel(displayedViews[i])) ((Element)displayedViews[i]).Opacity = i == shown ? 1 : 0;
    }

    private static bool IsPanel(KDRIPresentableUIView view) => view is (KDRIPopup or KDRIScreen { isPanel: true }) and Element;
}
