/*
 * Shows a line of text through the layouts' elements, fades it in and, if asked, out again.
 * ShowBannerWithText first cancels what is still running, then sets the text and starts one or two
 * tweeners, which are kept so that CancelHintUI can remove them. The text and the greatest width
 * arrive separately and in either order, since both setters end in FitToText.
 */
namespace Game.Screens;

/// <summary>A strip with one line of text above the toolbar.</summary>
public sealed class KDRHintsBannerController() : KDRMultiLayoutUI<KDRHintsBannerElements>(() => new())
{
    private KDRTweenerBase? fadeInTweener, fadeOutTweener;
    /// <summary>
    /// Starts at 0, which leaves the banner without width until SetMostWidth is called.
    /// </summary>
    private float mostWidth;

    public void SetHintText(string text) => ForEachLayout(elements =>
    {
        elements.hintLabel.Text = text;
        elements.FitToText(mostWidth);
    });

    public void SetMostWidth(float width)
    {
        mostWidth = width;
        ForEachLayout(elements => elements.FitToText(width));
    }

    public float GetHeight() => currentlyDisplayedElement.hintBanner.Height;

    /// <summary>From the middle of the window's lower edge, in canvas units.</summary>
    public void SetCanvasPosition(Vector2 position) => ForEachLayout(elements => elements.hintBanner.AnchoredPosition = position);

    /// <param name="fadeOutTime">A negative one leaves the text until <see cref="CancelHintUI"/>.</param>
    public void ShowBannerWithText(string text, float fadeInTime, float showTime, float fadeOutTime, Action? onFadeOutComplete = null)
    {
        CancelHintUI();
        SetHintText(text);
        (Active, Opacity) = (true, 0);
        fadeInTweener = new KDRCanvasGroupAlphaTweener(0, 1, this, fadeInTime, easing: TweenEasing.IOSEaseInOut);
        fadeInTweener.Start();
        if (fadeOutTime < 0) return;
        // Started now but delayed: with times of 0.3, 2 and 0.5 it begins after 2.3 seconds and
        // ends after 2.8.
        fadeOutTweener = new KDRCanvasGroupAlphaTweener(1, 0, this, fadeOutTime, fadeInTime + showTime, TweenEasing.IOSEaseInOut,
            () => onFadeOutComplete?.Invoke());
        fadeOutTweener.Start();
    }

    public void CancelHintUI()
    {
        // Neither tweener runs its completion, so a cancelled hint doesn't call onFadeOutComplete.
        fadeInTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        fadeOutTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        (fadeInTweener, fadeOutTweener, Active) = (null, null, false);
    }
}
