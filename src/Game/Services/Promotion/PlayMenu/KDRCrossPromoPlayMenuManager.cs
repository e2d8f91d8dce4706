/*
 * Attaches a button for the one promotion it was given to a play menu, and removes it again.
 * AttachCrossPromoButtonIfNeeded picks the template for the layout, builds the button, puts it
 * first in the group and fills it from currentPromo. The buttons built are kept in
 * activeInstances, from which DetachCrossPromoButton destroys them. Subclasses can hold the
 * promotion back or fill the button in another way.
 */
namespace Game.Services;

/// <summary>Puts one fixed promotion at the top of the play menu. Spider's scene has none.</summary>
public class KDRCrossPromoPlayMenuManager : KDRSingletonManagerBehaviour<KDRCrossPromoPlayMenuManager>
{
    private readonly List<KDRCrossPromoPlayMenuButtonUI> activeInstances = [];

    public bool featureSupported { get; init; }

    public KDRCrossPromoPlayMenuButtonPromo? currentPromo { get; init; }

    public IReadOnlyList<KDRLayoutPrefab<KDRCrossPromoPlayMenuButtonUI>> layoutTemplates { get; init; } = [new(new(), () => new())];

    /// <summary>
    /// False also while there is no instance.
    /// </summary>
    public static bool FeatureIsSupported() => instance is { featureSupported: true };

    /// <summary>
    /// The first match wins, so the order of layoutTemplates matters. Null when none fits, and then
    /// nothing is attached.
    /// </summary>
    public KDRLayoutPrefab<KDRCrossPromoPlayMenuButtonUI>? GetTemplateForLayoutType(KDRLayout layout) =>
        layoutTemplates.FirstOrDefault(template => KDRLayout.IsMatch(template.LayoutType, layout));

    public void AttachCrossPromoButtonIfNeeded(KDRLayout layout, Group group)
    {
        if (!featureSupported || !ReadyToShowPromotion() || GetTemplateForLayoutType(layout) is not { } template) return;
        KDRCrossPromoPlayMenuButtonUI button = template.Build();
        button.layoutType = template.LayoutType;
        group.Insert(0, button);
        // Each successful call builds another button, so a menu that is laid out again has to
        // detach first.
        activeInstances.Add(button);
        UpdatePromotionUI(button);
    }

    public void DetachCrossPromoButton()
    {
        // Takes the buttons of all layouts away, not those of a single one.
        activeInstances.ForEach(button => button.Destroy());
        activeInstances.Clear();
    }

    public bool IsCrossPromoButtonActive(KDRLayout layout) => activeInstances.Exists(button => KDRLayout.IsMatch(button.layoutType, layout));

    public void TrySendZQXClickEvent() => PromotionLinks.TryPopulateAndSendHardcodedZQXLink(currentPromo?.zqxClickLinkAndroid ?? "");

    public void TrySendZQXImpressionEvent() => PromotionLinks.TryPopulateAndSendHardcodedZQXLink(currentPromo?.zqxImpressionLinkAndroid ?? "");

    protected virtual bool ReadyToShowPromotion() => true;

    protected virtual void UpdatePromotionUI(KDRCrossPromoPlayMenuButtonUI button)
    {
        // Without a promotion the button keeps the look that its template gave it.
        if (currentPromo is not { } promo) return;
        if (promo.appIcon is { } icon) button.SetAppIcon(icon);
        if (promo.mainText.Length > 0) button.SetMainText(promo.mainText);
        if (promo.backgroundColor is { } ground) button.SetBackgroundColor(ground);
        if (promo.downloadButtonColor is { } look) button.SetDownloadButtonColor(look);
        if (promo.secondaryIcon is { } second) button.SetSecondaryIcon(second);
        if (promo.clickAction is { } action) button.SetClickAction(action);
    }
}
