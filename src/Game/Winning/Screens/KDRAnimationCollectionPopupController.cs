namespace Game.Winning;

public sealed class KDRAnimationCollectionPopupElements : PanelElements
{
    private readonly Panel panel;

    public KDRAnimationCollectionPopupElements() => Panel = panel = new()
    {
        Children =
        [
            new Label
            {
                Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE),
                Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre,
            },
        ],
    };

    public KDRAnimationCollectionPackView? packView { get; private set; }

    /// <summary>Only to be looked at.</summary>
    public void ShowPack(KDRWinningAnimations collection, int index) => packView = panel.Add(
        new KDRAnimationCollectionPackView(collection, index, unlocked: true, Metrics.MenuWidth - 2 * Metrics.PanelPadding) { Interactable = false });
}

/// <summary>Shows the pack that an animation has just joined. The show takes it away again.</summary>
/// <param name="packIndex">Of the pack that holds the animation.</param>
public sealed class KDRAnimationCollectionPopupController(KDRWinningAnimations collection, int packIndex, string newlyUnlockedAnimation)
    : PopupController<KDRAnimationCollectionPopupElements>(() => new())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements => elements.ShowPack(collection, packIndex));
    }

    public override void ViewWasShown()
    {
        KDRCoreAudioHooks.instance?.animationCollectionUnlocked.Play();
        ForEachLayout(elements => Array.Find(elements.packView!.packItemViews, item => item.Name == newlyUnlockedAnimation)?.PlayUnlockedAnimation());
        if (KDRUIManager.instance is { tapToSkipEnabled: true } ui) ui.SetTapToSkipVisibility(true);
    }

    public override void Dismiss() => KDRUIManager.instance!.DismissWinAnimationCollectionPopup();
}
