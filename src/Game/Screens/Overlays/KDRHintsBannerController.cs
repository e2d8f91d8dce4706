namespace Game.Screens;

/// <summary>A strip with one line of text above the toolbar.</summary>
public sealed class KDRHintsBannerController() : KDRMultiLayoutUI<KDRHintsBannerElements>(() => new())
{
    public void SetHintText(string text) => ForEachLayout(elements => elements.hintLabel.Text = text);

    /// <param name="bottom">The distance from the window's lower edge, in canvas units.</param>
    public void Place(float bottom, float width) => ForEachLayout(elements =>
    {
        elements.hintBanner.Width = width;
        elements.hintBanner.AnchoredPosition = new(0, bottom);
    });
}
