using Game.Ads;

namespace Game.UI;

/// <summary>A screen of its own: a title with a button that closes it. Below it a subclass adds what fills the window.</summary>
public abstract class FullScreenElements : KDRMultiLayoutElementBase
{
    protected FullScreenElements()
    {
        isCovering = true;
        presentationParams = Presentations.Screen;
        Add(new Image { Anchor = Anchor.Fill, Tone = Tones.Surface, TakesInput = true });
        Body = Add(new KDRSafeAreaOffset(KDRSafeAreaOffset.OffsetOptions.All))
            .Add(new Column { Anchor = Anchor.Fill, Children = [bannerAd = new KDRBannerAd(), headerArea = new ScreenHeader()] });
    }

    public ScreenHeader headerArea { get; }
    public Label titleLabel => headerArea.titleLabel;
    public KDRTMPButton doneButton => headerArea.doneButton;

    /// <summary>Begins with the title.</summary>
    protected Column Body { get; }
}
