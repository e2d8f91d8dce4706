/*
 * Composes a landscape from an event's theme: sky, rays, peaks, far ridge, props, near ridge and,
 * if wanted, the emblem. Banner lists the layers from back to front, so their order decides what
 * covers what. Places and sizes are shares of the given size, which At turns into coordinates
 * around the middle, so one layout serves banners of different shapes.
 */
namespace Game.EventArt;

public enum BannerEmblem { Shown, ComingSoon, None }

/// <summary>The wide picture of an event, on its card in the hub and above its prompts.</summary>
public static class EventBanners
{
    public static readonly Vector2 InHub = new(1600, 500), InPrompt = new(1240, 520);

    // shares of the banner's width from its middle, and of its height
    private static readonly (float Place, string What, float Size)[] Props =
    [
        (-0.44f, "tree", 0.5f), (-0.35f, "house", 0.42f), (-0.25f, "tree", 0.4f),
        (0.25f, "tree", 0.38f), (0.34f, "tree", 0.52f), (0.44f, "house", 0.4f),
    ];

    public static EventPicture Banner(this EventTheme theme, Vector2 size, BannerEmblem emblem = BannerEmblem.Shown)
    {
        (float wide, float high) = (size.X, size.Y);
        Color far = theme[theme.IsTravel ? "patchDark" : "ridge1"];
        Color near = theme[!theme.IsTravel ? "ridge3" : theme.IsAfloat ? "water" : "ground"];
        var dice = new SceneryDice(theme.Id);
        string peak = theme.Props("peak")[0];
        // The far ridge hangs from its upper edge: half its height, wide / 6, is subtracted, so
        // that edge lies 0.64 of the way down. The near ridge begins at 1.15 - 0.6 / 2 = 0.85.
        List<PictureLayer> layers =
        [
            new("", default, size * 1.01f) { Tint = theme["field"] },
            new("parts/rays", At(0, 0.55f), wide * 1.2f) { Tint = theme["rays"] },
            Scenery.Prop(peak, At(-0.34f, 0.76f), high * 0.72f),
            Scenery.Prop(peak, At(0.34f, 0.76f), high * 0.88f),
            new("parts/ridge", At(0, 0.64f) - new Vector2(0, wide / 6), new Vector2(wide * 1.01f, wide / 3)) { Tint = far },
            .. Props.Select(prop => Scenery.Prop(theme.Props(prop.What).SelectRandom(dice), At(prop.Place, 0.87f), high * prop.Size)),
            new("parts/ridge", At(0, 1.15f), new Vector2(wide * 1.01f, high * 0.6f)) { Tint = near, IsMirrored = true },
        ];
        if (emblem != BannerEmblem.None) layers.Add(Emblem());
        // Some layers reach past size, such as the near ridge at the bottom; as scenery they are
        // cut off at the element's edges.
        return new(size, [.. layers]) { IsScenery = true };

        // down counts from the top while y rises upwards: at 1600 by 500, At(-0.44f, 0.87f) is
        // (-704, -185).
        Vector2 At(float across, float down) => new(across * wide, (0.5f - down) * high);

        PictureLayer Emblem()
        {
            PictureLayer motif = EventPictures.Motif(theme.Emblem, high * (theme.IsTravel ? 1.08f : 0.92f));
            if (theme.IsTravel) motif = motif with { Centre = At(0, 0.606f) };
            return emblem == BannerEmblem.Shown ? motif : motif with { IsSilhouette = true, Tint = theme["silhouette"] };
        }
    }
}
