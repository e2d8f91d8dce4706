namespace Game.Services;

/// <summary>What the play menu's promotion shows and does; what isn't given stays as the button has it.</summary>
public sealed record KDRCrossPromoPlayMenuButtonPromo(string androidPackageName)
{
    /// <summary>Such as "icons/cards".</summary>
    public string? appIcon { get; init; }

    public string? secondaryIcon { get; init; }
    public string mainText { get; init; } = "";
    public Tone? backgroundColor { get; init; }
    public ButtonLook? downloadButtonColor { get; init; }
    public Action? clickAction { get; init; }
    public string attributionLinkAndroid { get; init; } = "";
    public string zqxClickLinkAndroid { get; init; } = "";
    public string zqxImpressionLinkAndroid { get; init; } = "";

    public bool IsPromoAppInstalled() => KDRUtil.ApplicationInstalled(androidPackageName);

    public string GetAppStoreLaunchUrl() => KDRGameManagerBase.GetAppStoreLaunchUrlFormatString().Replace("{0}", Uri.EscapeDataString(androidPackageName));

    public void LaunchAppStorePage() => PromotionLinks.Open(GetAppStoreLaunchUrl());
}
