namespace Game.Winning;

/// <summary>All packs, one below the other.</summary>
public sealed class KDRAnimationCollectionMenuElements : ScreenElements
{
    private readonly Column packCollectionContainer;

    public KDRAnimationCollectionMenuElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        Content = [packCollectionContainer = new Column { Spacing = Metrics.GroupGap, Align = Anchor.Top, StretchesAcross = false }];
    }

    /// <param name="onCollectedItemButtonPressed">Only collected animations can be clicked.</param>
    public void SetAnimationCollectionPacks(KDRWinningAnimations collection, Action<KDRWinningAnimationObject> onCollectedItemButtonPressed)
    {
        for (int i = 0; i < collection.winningAnimationPacks.Count; i++)
        {
            var pack = packCollectionContainer.Add(new KDRAnimationCollectionPackView(collection, i, collection.IsPackOpen(i), Metrics.ListWidth));
            foreach (KDRAnimationCollectionPackItemView item in pack.packItemViews) item.Clicked = () => onCollectedItemButtonPressed(item.dataObject);
        }
    }

    /// <summary>Brings the pack to the top, as far as the list's end allows.</summary>
    public void SetScrollToPackIndex(int index)
    {
        float above = packCollectionContainer.Children.Take(index).Sum(pack => ((Element)pack).Height + packCollectionContainer.Spacing);
        scrollRect.Stop();
        scrollRect.Offset = new(0, Math.Min(above, scrollRect.Hidden.Y));
    }
}
