namespace Game.Ads;

/// <summary>A banner of the makers' own.</summary>
public sealed record KDRInternalBannerAdDefinition(Sprite image, string androidClickUrl, string androidAttributionLink = "");

/// <summary>The room that a screen leaves for the banner, empty or with a house banner in it. Hidden, it takes none.</summary>
public sealed class KDRBannerAd : Column
{
    private const float IMAGE_SCALE_DOWN_AMOUNT = 0.08f, UnitsPerInch = 160;

    private Element? spacer;

    /// <summary>For a screen that doesn't have the slot in a column.</summary>
    public Action<float>? onHeightChanged { get; init; }

    /// <summary>In canvas units.</summary>
    public static int GetUIAdjustedHeight() =>
        (int)(KDRAdManager.GetBannerAdHeight() * KDRUtil.GetScreenDPI() / UnitsPerInch / KDRUIManager.instance!.uiRoot.PixelsPerUnit);

    public void Show(KDRInternalBannerAdDefinition? definition = null, Action? onClicked = null)
    {
        Hide();
        spacer = Add(new Element { MinHeight = GetUIAdjustedHeight() });
        onHeightChanged?.Invoke(spacer.MinHeight);
        if (definition is null) return;
        spacer.Add(new KDRButton
        {
            Name = "House banner", Anchor = Anchor.Fill, Clicked = (() => Follow(definition)) + onClicked,
            Children =
            [
                new Image { Anchor = new(new(0, IMAGE_SCALE_DOWN_AMOUNT), new(1, 1 - IMAGE_SCALE_DOWN_AMOUNT)), Sprite = definition.image, KeepsAspect = true },
            ],
        });
    }

    public void ShowEmptyBannerSpace() => Show();

    public void Hide()
    {
        spacer?.DestroyNow();
        spacer = null;
        onHeightChanged?.Invoke(0);
    }

    private void Follow(KDRInternalBannerAdDefinition definition)
    {
        KDRGameManagerBase.instance?.OnInternalBannerAdClicked(definition);
        Stage.Platform.Window.OpenAddress(definition.androidClickUrl);
        KDRUtil.TriggerAttributionLink(definition.androidAttributionLink);
    }
}
