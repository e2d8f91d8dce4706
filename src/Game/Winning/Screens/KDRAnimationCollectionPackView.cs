/*
 * Lays out one pack as a header row followed by rows of tiles. The tiles are made first, because
 * the header counts the collected ones among them. An open pack shows that count, a locked one an
 * icon and a hint instead. The finished tiles stay available through packItemViews, for attaching
 * clicks or finding a single one.
 */
using static Game.Winning.KDRAnimationCollectionPackItemView;

namespace Game.Winning;

/// <summary>The name of a pack above the tiles of its animations.</summary>
public sealed class KDRAnimationCollectionPackView : Column
{
    /// <summary>
    /// Height divided by width.
    /// </summary>
    private const float TileProportions = 0.58f;

    /// <param name="width">For which the tiles have their proportions. They fill what there is.</param>
    public KDRAnimationCollectionPackView(KDRWinningAnimations collection, int packIndex, bool unlocked, float width, int columns = 3)
    {
        // The gaps between the columns are taken off first. For a width of 620, three columns and
        // a gap of 10, a tile is 200 wide and 116 high.
        float tileHeight = TileProportions * (width - (columns - 1) * Metrics.RowGap) / columns;
        packItemViews = [.. collection.winningAnimationPacks[packIndex].winningAnimations.Select(animation =>
            new KDRAnimationCollectionPackItemView(animation, StateOf(animation), tileHeight))];
        Spacing = Metrics.RowGap;
        Add(new Row
        {
            Align = Anchor.Left, Spacing = Metrics.IconGap, Padding = new(Metrics.GroupInset, 0),
            Children =
            [
                new Label
                {
                    // Packs are counted from 0 in the code and from 1 for the player.
                    Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_PACK_NAME, packIndex + 1),
                    Style = Typography.SectionTitle, Tone = Tones.AccentText, FlexibleWidth = 1,
                },
                .. unlocked ? (Node[])[] : [new Icon { Art = "icons/lock", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft }],
                new Label
                {
                    Text = unlocked
                        ? $"{packItemViews.Count(item => item.collectionState == CollectionState.Collected)}/{packItemViews.Length}"
                        : KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_PACK_LOCKED_SUBHEADER),
                    Style = Typography.Caption, Tone = Tones.TextSoft,
                },
            ],
        });
        // Seven tiles in three columns make rows of 3, 3 and 1.
        foreach (KDRAnimationCollectionPackItemView[] tiles in packItemViews.Chunk(columns))
            Add(new Row { Spacing = Metrics.RowGap, Children = tiles });

        // Having been collected comes first, so such an animation shows its picture and can be
        // clicked even in a pack that is locked.
        CollectionState StateOf(KDRWinningAnimationObject animation) =>
            collection.HasWinningAnimationBeenCollected(animation.name) ? CollectionState.Collected
            : unlocked ? CollectionState.Uncollected : CollectionState.Locked;
    }

    public KDRAnimationCollectionPackItemView[] packItemViews { get; }
}
