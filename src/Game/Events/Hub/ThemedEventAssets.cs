using Game.EventArt;

namespace Game.Events;

/// <summary>The pictures by which the hub, its button and its prompt show a theme.</summary>
public class ThemedEventAssets(EventTheme theme) : KDRIEventAssets
{
    public EventPicture eventHubIcon => field ??= EmblemOf(BannerEmblem.Shown);

    public EventPicture eventHubIconShadow => field ??= EmblemOf(BannerEmblem.ComingSoon);

    public EventPicture eventHubBackground { get => field ??= theme.Banner(EventBanners.InHub, BannerEmblem.None); set; }

    public EventPicture playfieldButtonIcon => field ??= theme.Medallion();

    public EventPicture eventPromptIcon => field ??= theme.Banner(EventBanners.InPrompt);

    /// <summary>The emblem alone, in its place on the background.</summary>
    private EventPicture EmblemOf(BannerEmblem emblem)
    {
        EventPicture banner = theme.Banner(EventBanners.InHub, emblem);
        return banner with { Layers = banner.Layers[^1..] };
    }
}
