/*
 * Stacks three rows of event art, each with a theme's banner at prompt size beside a grid of its
 * badges. Build chooses the themes and emblems, and Pictures makes each row.
 */
using Engine.Layout;
using Game.EventArt;

namespace Gallery;

/// <summary>The banners and badges of a few events.</summary>
internal static class EventPicturesPage
{
    public static Element Build() => new Column
    {
        Padding = new(48), Spacing = 32,
        Children =
        [
            Pictures(EventThemes.Holiday(43), BannerEmblem.Shown),
            Pictures(EventThemes.Travel(41), BannerEmblem.Shown),
            Pictures(EventThemes.Travel(43), BannerEmblem.ComingSoon),
        ],
    };

    /// <summary>
    /// Badge 0 is drawn as not won and 1 to 5 as won, so both states show. Three cells of 250 take
    /// 750 of the preferred 760.
    /// </summary>
    private static Row Pictures(EventTheme theme, BannerEmblem emblem) => new()
    {
        Spacing = 32, Align = Anchor.Left,
        Children =
        [
            new EventImage { Size = EventBanners.InPrompt, TopCorner = 56, Picture = theme.Banner(EventBanners.InPrompt, emblem) },
            new Grid
            {
                PreferredWidth = 760, Columns = 3, Cell = new(250),
                Children = [.. Enumerable.Range(0, 6).Select(badge => new EventImage { Picture = theme.Badge(badge, isWon: badge > 0) })],
            },
        ],
    };
}
