/*
 * Builds a menu row of icon, text, optional second icon and download button on a toned background.
 * KDRCrossPromoPlayMenuManager gets it from a template and then calls the setters for what its
 * promotion gives; the rest keeps the look from the constructor.
 */
namespace Game.Services;

/// <summary>A row of the play menu that leads to another app.</summary>
public sealed class KDRCrossPromoPlayMenuButtonUI : Row
{
    private readonly Box background;
    private readonly Icon appIcon, secondaryIcon;
    private readonly Label mainText;
    private readonly KDRTMPButton downloadButton;

    public KDRCrossPromoPlayMenuButtonUI()
    {
        (Padding, Spacing, Align, StretchesAcross, TakesInput) = (new(Metrics.RowPadding, Metrics.RowInset), Metrics.IconGap, Anchor.Left, false, true);
        // Left out of the layout, so that it fills the whole row and takes no place beside the
        // icons.
        Add(background = new Box { Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.GroupCorner, Tone = Tones.Raised });
        Add(appIcon = new Icon { Size = new(Metrics.ToolbarIcon), Tone = Tones.Text });
        Add(mainText = new Label { PreferredWidth = 0, FlexibleWidth = 1, Style = Typography.RowTitle, Tone = Tones.Text });
        // Inactive until SetSecondaryIcon gives it a picture.
        Add(secondaryIcon = new Icon { Size = new(Metrics.Icon), Tone = Tones.TextSoft, Active = false });
        Add(downloadButton = new KDRTMPButton
        {
            Text = KDRLocalization.Get(LocKey.KDR.ZRK_CROSS_PROMO_PLAY_MENU_DOWNLOAD), Look = ButtonLook.Quiet,
            MinHeight = Metrics.QuietButtonHeight, FlexibleWidth = 0,
        });
    }

    /// <summary>
    /// The manager copies it from the template, to find the button by its layout later.
    /// </summary>
    public KDRLayout layoutType { get; set; } = new();

    public void SetAppIcon(string art) => appIcon.Art = art;

    public void SetSecondaryIcon(string art) => (secondaryIcon.Active, secondaryIcon.Art) = (true, art);

    public void SetMainText(string text) => mainText.Text = text;

    public void SetBackgroundColor(Tone tone) => background.Tone = tone;

    public void SetDownloadButtonColor(ButtonLook look) => downloadButton.Look = look;

    /// <summary>
    /// The row and its download button share one action, so a press on either does the same.
    /// </summary>
    public void SetClickAction(Action action) => Clicked = downloadButton.Clicked = action;
}
