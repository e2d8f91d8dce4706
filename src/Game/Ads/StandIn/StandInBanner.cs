/*
 * Draws the strip for a banner and sizes it in Place, which has to be called once before the strip
 * has its place and size, and again to move it.
 */
namespace Game.Ads;

/// <summary>A labelled strip of a banner's usual size, inside the safe area.</summary>
public sealed class StandInBanner : Element
{
    private const float TabletShape = 728f / 90, PhoneShape = 320f / 50;

    private readonly Box strip;

    /// <summary>
    /// The click handler reads onAdClicked only when clicked, because the property is set after
    /// this constructor has run.
    /// </summary>
    public StandInBanner() => strip = Add(new KDRSafeAreaOffset(KDRSafeAreaOffset.OffsetOptions.All)).Add(new Box
    {
        Name = "Banner strip", Tone = Tones.Sunk, TakesInput = true, Clicked = () => onAdClicked?.Invoke(),
        Children = [new Label { Anchor = Anchor.Fill, Align = Anchor.Centre, Text = "Banner", Style = Typography.CaptionBold, Tone = Tones.TextSoft }],
    });

    public Action? onAdClicked { get; init; }

    public void Place(Anchor anchor, Vector2 position)
    {
        float height = KDRBannerAd.GetUIAdjustedHeight();
        // On a phone a height of 50 gives a width of 320. On a narrower canvas only the width
        // shrinks, and the height stays.
        float width = Math.Min(ScreenFit.CanvasSize.X, height * (KDRUIManager.instance!.isTablet ? TabletShape : PhoneShape));
        (strip.Anchor, strip.AnchoredPosition, strip.Size) = (anchor, position, new(width, height));
    }
}
