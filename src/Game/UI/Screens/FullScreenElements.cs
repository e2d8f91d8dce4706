using Game.Ads;

namespace Game.UI;

/// <summary>A screen of its own: a title with a button that closes it. Below it a subclass adds what fills the window.</summary>
public abstract class FullScreenElements : KDRMultiLayoutElementBase
{
    private readonly Image ground;
    private readonly Column place;
    private readonly Box sheet;

    protected FullScreenElements()
    {
        presentationParams = Presentations.Screen;
        ground = Add(new Image { Anchor = Anchor.Fill, TakesInput = true });
        place = Add(new KDRSafeAreaOffset(KDRSafeAreaOffset.OffsetOptions.All)).Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Children = [bannerAd = new KDRBannerAd()],
        });
        sheet = new Box
        {
            Anchor = Anchor.Fill, IgnoresLayout = true, TakesInput = true,
            Radius = Metrics.PanelCorner, Shadow = Shadows.Panel, Tone = Tones.Surface,
        };
        Body = place.Add(new TextColumn { BestWidth = Metrics.MenuWidth, Children = [sheet, headerArea = new ScreenHeader()] });
        LieOnPanel(false);
    }

    public ScreenHeader headerArea { get; }
    public Label titleLabel => headerArea.titleLabel;
    public KDRTMPButton doneButton => headerArea.doneButton;

    /// <summary>Begins with the title.</summary>
    protected TextColumn Body { get; }

    /// <summary>Before the screen is shown: it may look at how much it has to show.</summary>
    public virtual void FitToContent() { }

    /// <summary>All of it lies on a panel over the table, as high as its content, instead of filling the window.</summary>
    protected void LieOnPanel(bool does)
    {
        isCovering = !does;
        sheet.Active = does;
        doneButton.AnchoredPosition = new(does ? -Metrics.PanelDoneInset : -Metrics.ScreenMargin, 0);
        ground.Tone = does ? Tones.Dim : Tones.Surface;
        ground.Clicked = does ? () => doneButton.Clicked?.Invoke() : null;
        (place.StretchesAcross, place.Padding) = (!does, new(does ? Metrics.PanelMargin : 0));
        (Body.FlexibleHeight, Body.Padding) = (does ? 0 : 1, new(0, does ? Metrics.PanelPadding : 0, 0, 0));
    }
}
