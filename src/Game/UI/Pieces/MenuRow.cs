/*
 * Builds a button whose look lives in one bordered box: a row with an icon field, a column of
 * title and caption, a place for a badge, and an arrow. The constructor makes that tree once and
 * keeps its parts, and the properties then write to them. Caption and badge place start inactive
 * and are switched on by a text that isn't empty. Changes of the control's state reach the box
 * alone, through ShowState.
 */
namespace Game.UI;

/// <summary>A row of a menu on a panel: an icon on its colour, a title, a second line, and what is new about it.</summary>
public sealed class MenuRow : KDRButton
{
    private const float IconField = 92, IconCorner = 24, SideInset = 36;

    private readonly Box ground, iconField;
    private readonly Icon icon, arrow;
    private readonly Label title, caption;
    private readonly Element badgePlace;

    public MenuRow()
    {
        MinHeight = Metrics.MainButtonHeight;
        Add(ground = new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner, Tone = Tones.Raised,
            BorderTone = Tones.Line, BorderWidth = Metrics.LineWidth,
            Children =
            [
                new Row
                {
                    Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(SideInset, Metrics.RowInset), Spacing = Metrics.IconGap + 8,
                    Children =
                    [
                        iconField = new Box
                        {
                            Size = new(IconField), Radius = IconCorner, Tone = ButtonLook.Grey.Normal,
                            Children = [icon = new Icon { Size = new(Metrics.Icon), Tone = ButtonLook.Grey.Text }],
                        },
                        new Column
                        {
                            FlexibleWidth = 1,
                            Children =
                            [
                                title = new Label { Style = Typography.Button, Tone = Tones.Text },
                                caption = new Label { Active = false, Style = Typography.Caption, Tone = Tones.TextSoft },
                            ],
                        },
                        badgePlace = new Element { Active = false, PreferredHeight = Metrics.BadgeHeight },
                        arrow = new Icon { Art = "icons/next", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft },
                    ],
                },
            ],
        });
        // Gives the inherited button label the title, so what the base does with its label happens
        // to the title.
        label = title;
    }

    public string Title { get => title.Text; set => title.Text = value; }

    public string Caption
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            // The length decides whether the second line exists at all, so an empty text stands
            // for none and null isn't allowed.
            caption.Active = value.Length > 0;
        }
    }

    public string Art { set => icon.Art = value; }

    /// <summary>Off for a row that acts at once and opens no other screen.</summary>
    public bool HasArrow { get => arrow.Active; set => arrow.Active = value; }

    /// <summary>Only its colours count.</summary>
    public ButtonLook Look
    {
        set
        {
            iconField.Tone = value.Normal;
            icon.Tone = value.Text;
        }
    }

    /// <summary>Such as "New"; empty for none.</summary>
    public string Badge
    {
        set
        {
            // The old badge goes first, so that setting a text twice leaves one badge; for an
            // empty text nothing more happens than this and switching the place off.
            KDRBadge.Remove(badgePlace);
            badgePlace.Active = value.Length > 0;
            if (value.Length == 0) return;
            KDRBadge badge = KDRBadge.Attach(badgePlace, useDefaultText: false)!;
            badge.SetContent(value);
            badge.SetPosition(Anchor.Centre);
            // Read after the content is set, so that the place gets the width of this badge.
            badgePlace.PreferredWidth = badge.Width;
        }
    }

    public T AddBeforeArrow<T>(T picture) where T : Element
    {
        // Taking the arrow's own index moves the arrow one on: from 3, the picture gets 3 and the
        // arrow 4. A second picture therefore lands between the first and the arrow.
        arrow.Parent!.Insert(arrow.SiblingIndex, picture);
        return picture;
    }

    protected override void ShowState(ControlState state, bool instantly)
    {
        ground.Tone = Tones.Ground(state, Tones.Raised);
        // Set for each state, so that the row returns to full opacity once it is enabled again.
        ground.Opacity = state == ControlState.Disabled ? 0.5f : 1;
    }
}
