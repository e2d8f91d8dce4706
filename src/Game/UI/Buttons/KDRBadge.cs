namespace Game.UI;

/// <summary>A golden mark at the corner of a button: a number, a short text or a star.</summary>
public sealed class KDRBadge : Box
{
    public const string DEFAULT_BADGE_TEXT = "1";

    private readonly Label textComponent;
    private readonly Icon starIcon;

    public enum IconType { None, Star }

    public enum Kind
    {
        Notification,

        /// <summary>Says that the button plays a video.</summary>
        RewardedVideo,
    }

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
        starIcon = Add(new Icon { Size = new(Metrics.BadgeHeight - Metrics.BadgeOutside), Tone = ButtonLook.Gold.Text, Active = false });
    }

    /// <summary>A target has one badge at most. It sits at the upper right corner, unless the target holds
    /// <see cref="KDRBadgeOptions"/>. Null without a target.</summary>
    public static KDRBadge? Attach(Element? target, bool useDefaultText = true, Kind kind = Kind.Notification)
    {
        if (!target.Live()) return null;
        Remove(target);
        var badge = target.Add(new KDRBadge());
        badge.SetPosition(Anchor.TopRight, new Vector2(Metrics.BadgeOutside));
        badge.SetContent(useDefaultText && kind == Kind.Notification ? DEFAULT_BADGE_TEXT : "");
        if (kind == Kind.RewardedVideo) badge.ShowIcon("icons/play");
        if (target.Children.OfType<KDRBadgeOptions>().FirstOrDefault() is { } options) badge.ApplyOptions(options);
        KDRCanvasGroupAlphaTweener.GetPooledTween(0, 1, badge, Motion.BadgeFade).Start();
        return badge;
    }

    /// <summary>Also from a target that is hidden. Badges of what lies on the target stay.</summary>
    public static void Remove(Element? target) => target.OrNull()?.Children.OfType<KDRBadge>().FirstOrDefault()?.DestroyNow();

    public void RemoveContent() => SetContent("");

    /// <summary>Without a text it is a dot.</summary>
    public void SetContent(string text)
    {
        SetDisplayedIcon(IconType.None);
        textComponent.Text = text;
        textComponent.Active = text.Length > 0;
        MinWidth = Height = text.Length > 0 ? Metrics.BadgeHeight : Metrics.DotBadge;
    }

    public void SetDisplayedIcon(IconType icon)
    {
        if (icon == IconType.Star) ShowIcon("icons/star-full");
        else starIcon.Active = false;
    }

    /// <summary>Pins the same corner, edge or middle of the badge to the target's.</summary>
    public void SetPosition(Anchor location, Vector2 offset = default)
    {
        Anchor = location;
        AnchoredPosition = offset;
    }

    /// <summary>Pins a point of the badge to a corner, an edge or the middle of the target.</summary>
    public void SetPosition(Anchor location, PivotPreset pivot, Vector2 offset = default)
    {
        SetPosition(location, offset);
        this.SetPivot(pivot);
    }

    /// <summary>Next to the letters of a text.</summary>
    public void SetPosition(Label text, Anchor location, PivotPreset pivot = PivotPreset.MiddleCenter, Vector2 offset = default)
    {
        Rect letters = text.TextBox;
        SetPosition(Anchor.Centre, pivot, letters.Min + letters.Size * location.Middle - text.Rect.Centre + offset);
    }

    public void SetScale(float factor) => Scale = factor;

    public void ApplyOptions(KDRBadgeOptions options)
    {
        KDRButtonBadgeOptions place = options.badgeOptions;
        SetPosition(place.badgeLocation, place.pivot, place.offset);
        SetScale(place.scale);
    }

    private void ShowIcon(string art)
    {
        (starIcon.Art, starIcon.Active, textComponent.Active) = (art, true, false);
        MinWidth = Height = Metrics.BadgeHeight;
    }
}
