using static Game.Winning.KDRAnimationCollectionPackItemView;

namespace Game.Winning;

/// <summary>The name of a pack above the tiles of its animations.</summary>
public sealed class KDRAnimationCollectionPackView : Column
{
    private const float TileProportions = 0.66f;

    /// <param name="width">That its place has at least.</param>
    public KDRAnimationCollectionPackView(KDRWinningAnimations collection, int packIndex, bool unlocked, float width, int columns = 3)
    {
        packItemViews = [.. collection.winningAnimationPacks[packIndex].winningAnimations.Select(animation => new KDRAnimationCollectionPackItemView(animation,
            collection.HasWinningAnimationBeenCollected(animation.name) ? CollectionState.Collected : unlocked ? CollectionState.Uncollected : CollectionState.Locked))];
        float tileWidth = (width - (columns - 1) * Metrics.RowGap) / columns;
        (Spacing, PreferredWidth, FlexibleWidth) = (Metrics.TextGap, width, 0);
        Add(new Row
        {
            Align = Anchor.Left, Spacing = Metrics.IconGap,
            Children =
            [
                new Label
                {
                    Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_PACK_NAME, packIndex + 1),
                    Style = Typography.SectionTitle, Tone = Tones.AccentText, FlexibleWidth = 1,
                },
                new Label
                {
                    Text = unlocked
                        ? $"{packItemViews.Count(item => item.collectionState == CollectionState.Collected)} / {packItemViews.Length}"
                        : KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_PACK_LOCKED_SUBHEADER),
                    Style = Typography.Caption, Tone = Tones.TextSoft,
                },
            ],
        });
        Add(new Grid
        {
            Columns = columns, Cell = new(tileWidth, TileProportions * tileWidth), Spacing = new(Metrics.RowGap), Align = Anchor.Top,
            Children = packItemViews,
        });
    }

    public KDRAnimationCollectionPackItemView[] packItemViews { get; }
}
