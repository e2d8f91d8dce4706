/*
 * Announces a newly collected animation with a large picture and its pack's tiles. Init adds the
 * pack to each layout and then takes the picture from the matching tile; once the view is shown,
 * that tile plays its unlocking and the sound is heard. Dismissal goes through the UI manager,
 * which keeps track of the popup.
 */
namespace Game.Winning;

public sealed class KDRAnimationCollectionPopupElements : PanelElements
{
    private const int PackColumns = 6;
    private const float PictureWidth = 880, PictureHeight = 560;

    /// <summary>
    /// Kept because the pack is added only after construction, when the collection is known.
    /// </summary>
    private readonly Panel panel;
    private readonly LatePicture picture;

    public KDRAnimationCollectionPopupElements() => Panel = panel = new()
    {
        Children =
        [
            new Label
            {
                Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE),
                Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre,
            },
            new GoldBand { Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_NEW) },
            new Box
            {
                PreferredHeight = PictureHeight + 2 * Metrics.RowGap, Radius = Metrics.GroupCorner, Tone = Tones.Felt,
                Children = [picture = new LatePicture { Size = new(PictureWidth, PictureHeight), Tone = Tones.CardsInDrawing }],
            },
        ],
    };

    /// <summary>
    /// Null until ShowPack has run; NewTile relies on its being set.
    /// </summary>
    public KDRAnimationCollectionPackView? packView { get; private set; }

    public void ShowPicture(KDRWinningAnimationObject animation) => picture.Show(animation.winningAnimationIcon);

    /// <summary>In one row, only to be looked at.</summary>
    public void ShowPack(KDRWinningAnimations collection, int index)
    {
        // The room inside the panel: the menu's width grows with the font enlargement, the padding
        // on both sides doesn't.
        float width = Metrics.MenuWidth * Stage.Shared<Fonts>().Enlargement - 2 * Metrics.PanelPadding;
        // The pack is passed as unlocked, so the header shows the count and missing animations an
        // ordinary card back. A pack of more than six would take a second row.
        packView = panel.Add(new KDRAnimationCollectionPackView(collection, index, unlocked: true, width, PackColumns) { Interactable = false });
    }
}

/// <summary>Shows a new animation and the pack that it has joined. The show takes it away again.</summary>
/// <param name="packIndex">Of the pack that holds the animation.</param>
public sealed class KDRAnimationCollectionPopupController(KDRWinningAnimations collection, int packIndex, string newlyUnlockedAnimation)
    : PopupController<KDRAnimationCollectionPopupElements>(() => new())
{
    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            // This must come first, since the tile is looked up in the pack added here. If no tile
            // has the name, the picture stays empty.
            elements.ShowPack(collection, packIndex);
            if (NewTile(elements) is { } tile) elements.ShowPicture(tile.dataObject);
        });
    }

    public override void ViewWasShown()
    {
        KDRCoreAudioHooks.instance?.animationCollectionUnlocked.Play();
        // Started here rather than in Init, so that the flash isn't over before the popup can be
        // seen.
        ForEachLayout(elements => NewTile(elements)?.PlayUnlockedAnimation());
        if (KDRUIManager.instance is { tapToSkipEnabled: true } ui) ui.SetTapToSkipVisibility(true);
    }

    /// <summary>
    /// Closing the view directly would leave the manager holding a popup that is gone, and the
    /// collection not marked as having shown one.
    /// </summary>
    public override void Dismiss() => KDRUIManager.instance!.DismissWinAnimationCollectionPopup();

    /// <summary>
    /// Each tile takes its animation's name as its own, so the name alone identifies it.
    /// </summary>
    private KDRAnimationCollectionPackItemView? NewTile(KDRAnimationCollectionPopupElements elements) =>
        Array.Find(elements.packView!.packItemViews, item => item.Name == newlyUnlockedAnimation);
}
