namespace Game.Screens;

/// <summary>A strip with one line of text above the toolbar.</summary>
public sealed class KDRHintsBannerController() : KDRMultiLayoutUI<KDRHintsBannerElements>(() => new())
{
    public void SetHintText(string text) => ForEachLayout(elements => elements.hintLabel.Text = text);

    public void SetWidth(float width) => ForEachLayout(elements => elements.hintBanner.Width = width);

    /// <summary>From the middle of the window's lower edge, in canvas units.</summary>
    public void SetCanvasPosition(Vector2 position) => ForEachLayout(elements => elements.hintBanner.AnchoredPosition = position);
}
