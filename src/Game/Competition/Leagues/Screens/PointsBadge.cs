/*
 * Lays a centred number over a gold-toned ground; Art and label are open to others because the
 * tally badge copies them from the badge it grows out of.
 */
namespace Game.Competition;

/// <summary>The points of one game, with their sign.</summary>
public class PointsBadge : Element
{
    public const float BadgeSize = 76;

    private readonly Icon ground;

    public PointsBadge()
    {
        Size = new(BadgeSize);
        ground = Add(new Icon { Anchor = Anchor.Fill, Tone = ButtonLook.Gold.Normal });
        label = Add(new Label { Size = new(BadgeSize), Style = Typography.Badge, Tone = ButtonLook.Gold.Text, Align = Anchor.Centre });
    }

    public Label label { get; }

    /// <summary>A white drawing.</summary>
    public string Art { get => ground.Art; set => ground.Art = value; }

    /// <summary>
    /// 7 gives "+7", -3 gives "-3", and 0 stands without a sign.
    /// </summary>
    public void SetPoints(int points) => label.Text = points.ToString("+#;-#;0", KDRLocalization.currentCulture);
}
