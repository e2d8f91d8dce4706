/*
 * Shows banners and hands out native ads. A banner is created inactive, and Arrive makes it
 * visible and reports it once it has loaded; until clearBanner, further calls only move it. A
 * native ad is requested first, fetched once with displayNativeAd, and reported by
 * nativeDisplayFinished together with whether it was clicked. Both add to the shared list of shown
 * adverts, from which the totals are counted.
 */
using static Game.Ads.KDRAdManager;

namespace Game.Ads;

// Banners and native ads.
public sealed partial class StandInAdClient
{
    private StandInBanner? banner;
    private NativeAd? nativeAd;
    private bool wasNativeAdClicked;

    public void showBanner(ZQBannerAdPosition position, string? placement) => ShowBanner(position switch
    {
        ZQBannerAdPosition.TopLeft => Anchor.TopLeft,
        ZQBannerAdPosition.TopCenter => Anchor.Top,
        ZQBannerAdPosition.TopRight => Anchor.TopRight,
        ZQBannerAdPosition.BottomLeft => Anchor.BottomLeft,
        ZQBannerAdPosition.BottomCenter => Anchor.Bottom,
        ZQBannerAdPosition.BottomRight => Anchor.BottomRight,
        _ => Anchor.Centre,
    }, Vector2.Zero);

    /// <summary>
    /// Takes pixels from the top left corner, with y counted downwards, and turns them into canvas
    /// units with y upwards: at 2 pixels a unit, (40, 20) becomes (20, -10).
    /// </summary>
    public void showBanner(int x, int y, string? placement) => ShowBanner(Anchor.TopLeft, new Vector2(x, -y) / Canvas.PixelsPerUnit);

    /// <summary>
    /// Clearing the field also cancels a banner that is still loading, since Arrive then no longer
    /// recognises it.
    /// </summary>
    public void clearBanner()
    {
        banner?.DestroyNow();
        banner = null;
    }

    public void requestNativeAd(string? placement)
    {
        if (HasAds) Load(() => nativeAd = new("Native ad", "A stand-in for an advertisement", "Open", Plain(Color.Hex("#2B63A6")), Plain(Color.Hex("#8D969B")), Network));
    }

    /// <summary>
    /// Gives the loaded ad away once: the field is emptied, so another call returns null until a
    /// new request has arrived. The click flag starts anew for the ad handed out.
    /// </summary>
    public NativeAd? displayNativeAd()
    {
        (NativeAd? ready, nativeAd, wasNativeAdClicked) = (nativeAd, null, false);
        if (ready is not null) shown.Add((AdType.Native, Network));
        return ready;
    }

    public void nativeAdClick(NativeAd? ad)
    {
        wasNativeAdClicked = true;
        ReportClick(AdType.Native, Network);
    }

    public void nativeDisplayFinished(NativeAd? ad)
    {
        if (ad is not null) Report(AdType.Native, Network, wasNativeAdClicked);
    }

    /// <summary>
    /// A picture of one opaque pixel. The channels are cut to whole bytes, not rounded: 0.5 becomes
    /// 127.
    /// </summary>
    private static byte[] Plain(Color color) => PictureFile.ToPng(1, 1, [(byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255]);

    private void ShowBanner(Anchor anchor, Vector2 position)
    {
        if (behaviour == Behaviour.NoAd) return;
        if (banner is null)
        {
            // The local keeps hold of this very banner, because the field may be empty or hold
            // another one when the load is done.
            StandInBanner asked = banner = Canvas.Add(new StandInBanner { Anchor = Anchor.Fill, Active = false, onAdClicked = () => ReportClick(AdType.Banner, Network) });
            asked.MoveToBack();
            Load(() => Arrive(asked));
        }
        banner.Place(anchor, position);
    }

    private void Arrive(StandInBanner asked)
    {
        // A banner that was cleared, or cleared and asked for again, while it loaded must neither
        // appear nor be counted.
        if (asked != banner) return;
        asked.Active = true;
        shown.Add((AdType.Banner, Network));
        Answer(listener.FireAdBannerReady);
        Report(AdType.Banner, Network, wasClicked: false);
    }
}
