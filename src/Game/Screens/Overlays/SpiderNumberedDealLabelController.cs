namespace Game.Screens;

/// <summary>Says which numbered deal lies on the table.</summary>
public sealed class SpiderNumberedDealLabelController() : KDRMultiLayoutUI<SpiderNumberedDealLabelElement>(() => new()),
    KDRIPersistentUI, KDRIHandednessChangedHandler
{
    public void SetNumberedDealText(string text) => ForEachLayout(elements => elements.label.Text = text);

    public void SetLabelVisibility(bool visible) => ForEachLayout(elements => elements.ground.Active = visible);

    /// <summary>Makes room for the toolbar without forgetting what is shown.</summary>
    public void SetToggleVisibility(bool visible, bool animate) =>
        ForEachLayout(elements => elements.toggleContainer.SetVisibility(visible, animate));

    public void HandleHandednessChanged(KDRHandedness handedness) =>
        ForEachLayout(elements => elements.ground.Anchor = handedness == KDRHandedness.Left ? Anchor.BottomRight : Anchor.BottomLeft);
}
