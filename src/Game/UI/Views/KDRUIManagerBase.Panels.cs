namespace Game.UI;

// There is one panel at a time. The next one begins when the one before it is gone.
public abstract partial class KDRUIManagerBase<T>
{
    /// <summary>The panel below steps aside and comes back afterwards.</summary>
    private void LetLowerPanelsStepAside(float seconds)
    {
        bool isTopmost = true, isAnyLeaving = false;
        for (int i = displayedViews.Count - 1; i >= 0; i--)
        {
            if (!IsPanel(displayedViews[i])) continue;
            if (IsLeaving(displayedViews[i]))
            {
                isAnyLeaving = true;
                continue;
            }
            var panel = (Element)displayedViews[i];
            float step = seconds / Motion.PanelOut;
            panel.Opacity = Math.Clamp(panel.Opacity + (isTopmost ? step : -step), 0, 1); // its dimmer goes along
            if (ContentOf(displayedViews[i]) is { } content)
            {
                if (panel.Opacity == 0) content.Opacity = 0;
                else if (isTopmost && !isAnyLeaving) content.Opacity = Math.Min(1, content.Opacity + step);
            }
            isTopmost = false;
        }
    }

    /// <summary>How long a panel that comes now has to wait until no other one is seen.</summary>
    private float WaitForOtherPanels(KDRIPresentableUIView next)
    {
        if (!IsPanel(next)) return 0;
        foreach (KDRIPresentableUIView view in displayedViews)
            if (view != next && IsPanel(view) && view is Element { ActiveInTree: true, Opacity: > 0 }) return Motion.PanelOut;
        return 0;
    }

    private static bool IsPanel(KDRIPresentableUIView view) => view is (KDRIPopup or KDRIScreen { isPanel: true }) and Element;

    /// <summary>All but the dimmer.</summary>
    private static Element? ContentOf(KDRIPresentableUIView panel) => panel.GetPresentationTarget()?.Parent as Element;
}
