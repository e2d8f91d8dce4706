namespace Game.UI;

/// <summary>A golden mark at the corner of a button: a number, a short text or a star.</summary>
public sealed class KDRBadge : Box
{
    public const string DEFAULT_BADGE_TEXT = "1";

    private readonly Label textComponent;
    private readonly Icon starIcon;

    public enum IconType { None, Star }

    private KDRBadge()
    {
        (FitsWidth, MinWidth, Height) = (true, Metrics.BadgeHeight, Metrics.BadgeHeight);
        Radius = Metrics.BadgeHeight;
        this.Tone = ButtonLook.Gold.Normal;
        IgnoresLayout = true;
        textComponent = Add(new Label
        {
            Anchor = Anchor.Fill, Margins = new(Metrics.BadgePadding, 0),
            Style = Typography.Badge, Tone = ButtonLook.Gold.Text, Align = Anchor.Centre,
        });
        starIcon = Add(new Icon
        {
            Art = "icons/star-full", Size = new(Metrics.ArrowIcon), Tone = ButtonLook.Gold.Text, Active = false,
        });
    }

    /// <summary>A target has one badge at most; it sits at the upper right corner. Null without a target.</summary>
    public static KDRBadge? Attach(Element? target, bool useDefaultText = true)
    {
        if (!target.Live()) return null;
        Remove(target);
        var badge = target.Add(new KDRBadge());
        badge.SetPosition(Anchor.TopRight, new(Metrics.BadgeOutside));
        badge.SetContent(useDefaultText ? DEFAULT_BADGE_TEXT : "");
        KDRCanvasGroupAlphaTweener.GetPooledTween(0, 1, badge, Motion.Badge).Start();
        return badge;
    }

    public static void Remove(Element? target) => target.OrNull()?.Find<KDRBadge>(withInactive: false)?.DestroyNow();

    /// <summary>Without a text it is a dot.</summary>
    public void SetContent(string text)
    {
        SetDisplayedIcon(IconType.None);
        textComponent.Text = text;
        textComponent.Active = text.Length > 0;
        MinWidth = Height = text.Length > 0 ? Metrics.BadgeHeight : Metrics.DotBadge;
    }

    public void SetDisplayedIcon(IconType icon) => starIcon.Active = icon == IconType.Star;

    /// <summary>Pins the same corner, edge or middle of the badge to the target's.</summary>
    public void SetPosition(Anchor location, Vector2 offset = default)
    {
        Anchor = location;
        AnchoredPosition = offset;
    }

    /// <summary>Next to the letters of a text.</summary>
    public void SetPosition(Label text, Anchor location, Vector2 offset = default)
    {
        Rect letters = text.TextBox;
        Anchor = Anchor.Centre;
        AnchoredPosition = letters.Min + letters.Size * location.Middle - text.Rect.Centre + offset;
    }

    public void SetScale(float factor) => Scale = factor;
}
