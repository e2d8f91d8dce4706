namespace Game.Winning;

/// <summary>All packs, one after the other.</summary>
public sealed class KDRAnimationCollectionMenuElements : ScreenElements
{
    public KDRAnimationCollectionMenuElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.WINNING_ANIMATION_COLLECTION_TITLE);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        Groups.Spacing = Metrics.ScreenMargin;
    }

    /// <param name="onCollectedItemButtonPressed">Only collected animations can be clicked.</param>
    public void SetAnimationCollectionPacks(KDRWinningAnimations collection, Action<KDRWinningAnimationObject> onCollectedItemButtonPressed)
    {
        for (int i = 0; i < collection.winningAnimationPacks.Count; i++)
        {
            var pack = Groups.Add(new KDRAnimationCollectionPackView(collection, i, collection.IsPackOpen(i), Metrics.ListWidth));
            foreach (KDRAnimationCollectionPackItemView item in pack.packItemViews) item.Clicked = () => onCollectedItemButtonPressed(item.dataObject);
        }
    }

    /// <summary>Brings the pack to the top, as far as the list's end allows.</summary>
    public void SetScrollToPackIndex(int index)
    {
        if (Groups.Children.ElementAtOrDefault(index) is not Element pack) return;
        scrollRect.Stop();
        scrollRect.Offset = new(0, Math.Min(ContentColumn.Rect.Top - pack.BoxIn(ContentColumn).Top, scrollRect.Hidden.Y));
    }
}
