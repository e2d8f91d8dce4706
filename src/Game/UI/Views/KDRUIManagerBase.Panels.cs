namespace Game.UI;

public abstract partial class KDRUIManagerBase<T>
{
    /// <summary>There is one panel at a time: the one below steps aside and comes back afterwards.</summary>
    private void LetLowerPanelsStepAside(float seconds)
    {
        bool isTopmost = true;
        for (int i = displayedViews.Count - 1; i >= 0; i--)
        {
            if (displayedViews[i] is not ((KDRIPopup or KDRIScreen { isPanel: true }) and Element panel) || IsLeaving(displayedViews[i])) continue;
            float step = seconds / Motion.PanelOut;
            panel.Opacity = Math.Clamp(panel.Opacity + (isTopmost ? step : -step), 0, 1);
            isTopmost = false;
        }
    }
}
