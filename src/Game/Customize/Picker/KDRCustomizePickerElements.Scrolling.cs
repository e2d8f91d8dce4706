/*
 * Delays scrolling and selecting until the cells have their places. Loading content, asking for a
 * scroll and enabling the screen set needsLayout; the next LateUpdate scrolls, selects what lies
 * on the table and starts a waiting animation, in that order. It also watches for the first
 * movement of the pointer, before which a picture that merely lies under it isn't taken as pointed
 * at.
 */
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Customize;

public sealed partial class KDRCustomizePickerElements
{
    private const float ScrollSeconds = 1.5f, ScrollDelay = 0.25f;

    private KDRCustomizeItem? scrollToItem, postLayoutAnimateScrollItem;
    /// <summary>
    /// True for the first scroll, which positions the cell even if it is visible; afterwards a
    /// visible cell leaves the view where it is.
    /// </summary>
    private bool needsLayout, needsToScrollToActiveItem = true;

    public void SetScrollToId(int id)
    {
        // An id without a cell is ignored. Otherwise the jump waits for the next LateUpdate.
        if (cells.Find(id) is { } cell) (scrollToItem, needsLayout) = (cell, true);
    }

    public void SetAnimateScrollToId(int id)
    {
        if (cells.Find(id) is not { } cell) return;
        // Before the layout the goal would be worked out from places that are out of date.
        if (needsLayout) postLayoutAnimateScrollItem = cell;
        else AnimateScrollTo(cell);
    }

    /// <summary>Also when a preview has left, which the player may have cancelled.</summary>
    protected override void Enabled() => (needsLayout, isPointing, restingPlace) = (true, false, Stage.Pointer.Position);

    protected override void LateUpdate(float seconds)
    {
        if (!isPointing && Stage.Pointer.Position != restingPlace)
        {
            isPointing = true;
            pointedAtChanged?.Invoke();
        }
        if (!needsLayout || currentLayoutParams is null) return;
        needsLayout = false;
        // A requested cell goes before the selected one, for this one time.
        ScrollIntoView(scrollToItem ?? selectedItemView);
        scrollToItem = null;
        // Reports the table's choice as selected without opening the preview, which takes back a
        // choice whose preview was cancelled.
        HandleItemSelected(GetCurrentlyDisplayedCustomizeItem(currentLayoutParams.Type), showPreview: false);
        if (postLayoutAnimateScrollItem is { } cell) AnimateScrollTo(cell);
        postLayoutAnimateScrollItem = null;
    }

    private void ScrollIntoView(KDRCustomizeItem? cell)
    {
        if (needsToScrollToActiveItem) scrollRect.ResetToTop();
        if (cell is not null && PlaceOf(cell) is var place && (needsToScrollToActiveItem || !scrollRect.isItemVisible(place)))
            scrollRect.AutoPositionToItem(place, offset: new(0, place.Height / 2));
        needsToScrollToActiveItem = false;
    }

    private void AnimateScrollTo(KDRCustomizeItem cell)
    {
        // Keeps the goal within the content: if 700 units are hidden, a goal of 900 becomes 700,
        // and the last cells don't scroll past the end.
        Vector2 goal = Vector2.Clamp(scrollRect.GetAnchoredPositionToScrollToItem(PlaceOf(cell)), Vector2.Zero, scrollRect.Hidden);
        Element content = scrollRect.Content!;
        new KDRAnchoredPositionTweener(content.AnchoredPosition, goal, content, ScrollSeconds, ScrollDelay, TweenEasing.CubeOut).Start();
    }

    /// <summary>The cell of what lies on the table.</summary>
    private KDRCustomizeItem? GetCurrentlyDisplayedCustomizeItem(CustomizationType type)
    {
        KDRGameLogic game = KDRGameManagerBase.instance!.gameLogicBase;
        // When no cell has the id of what is in use, the present selection stays.
        return cells.Find(type switch
        {
            CustomizationType.CardFace => game.currentCardFace.UniqueId,
            CustomizationType.CardBack => game.currentCardBack.UniqueId,
            _ => game.currentBackground.UniqueId,
        }) ?? selectedItemView;
    }
}
