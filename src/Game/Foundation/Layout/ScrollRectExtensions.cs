/*
 * Moves scroll views to their ends or to an item, and tells whether an item is in view. Resets go
 * through the view's Position, a share from 0 to 1 on each axis with y = 1 at the top. Scrolling
 * to an item instead computes an anchored position for the content, which AutoPositionToItem
 * applies and then limits through Position. Items are expected somewhere below the view in the
 * tree, which Holds checks.
 */
namespace Game.Foundation;

public static class ScrollRectExtensions
{
    public static readonly Vector2 SCROLL_RECT_TOP_LEFT = new(0, 1), SCROLL_RECT_BOTTOM_RIGHT = new(1, 0);

    public static void ResetToTop(this ScrollView view) => view.ResetTo(view.Position with { Y = 1 });

    public static void ResetToBottom(this ScrollView view) => view.ResetTo(view.Position with { Y = 0 });

    public static void ResetToLeft(this ScrollView view) => view.ResetTo(view.Position with { X = 0 });

    public static void ResetToRight(this ScrollView view) => view.ResetTo(view.Position with { X = 1 });

    public static void ResetToBeginning(this ScrollView view) => view.ResetTo(SCROLL_RECT_TOP_LEFT);

    public static void ResetToEnd(this ScrollView view) => view.ResetTo(SCROLL_RECT_BOTTOM_RIGHT);

    /// <summary>Where the content's anchored position must be to show an item at the view's upper left, or in its
    /// middle.</summary>
    public static Vector2 GetAnchoredPositionToScrollToItem(
        this ScrollView view, Element item, bool centre = false, Vector2 offset = default)
    {
        if (view.Content is not { } content) return Vector2.Zero;
        if (item == view)
        {
            KDRLogger.LogError($"You can not auto position the scroll rect to itself!\nScroll Rect: {view.Name}\nTarget Item:D {item.Name}");
            return Vector2.Zero;
        }
        // Only logged: the position is still computed, since the way through world coordinates
        // needs no common parent.
        if (!view.Holds(item))
            KDRLogger.LogError($"You can not auto position the scroll rect ({view.Name}) to an item ({item.Name}) that is not a child of the scroll rect.");

        Vector3 middle = content.ToLocal(item.ToWorld(new(item.Rect.Centre, 0)));
        // Y points up, so places below the content's upper edge are negative. A positive offset.Y
        // therefore leaves room above the item.
        Vector2 fromUpperLeft = new Vector2(middle.X - content.Rect.Left, middle.Y - content.Rect.Top) + offset;
        Vector2 half = (centre ? view.Size : item.Size) / 2;
        // An item of 100 by 40 whose middle lies at (300, -500) gives (50 - 300, 500 - 20) =
        // (-250, 480): the content moves left and up by the item's own distance from its corner.
        // An axis that doesn't scroll gets 0.
        return new(view.Horizontal ? half.X - fromUpperLeft.X : 0, view.Vertical ? -fromUpperLeft.Y - half.Y : 0);
    }

    /// <summary>Brings an item into view, as far as the content reaches, and answers the content's new position.</summary>
    public static Vector2 AutoPositionToItem(this ScrollView view, Element item, bool centre = false, Vector2 offset = default)
    {
        if (view.Content is not { } content) return Vector2.Zero;

        view.Stop();
        content.AnchoredPosition = view.GetAnchoredPositionToScrollToItem(item, centre, offset);
        // Must follow the assignment above, as it limits the place just set. The result is read
        // afterwards and can differ from the computed one near the content's ends.
        if (view.Movement != ScrollMovement.Free) view.Position = Vector2.Clamp(view.Position, Vector2.Zero, Vector2.One);
        return content.AnchoredPosition;
    }

    public static bool isItemVisible(this ScrollView view, Element item)
    {
        if (item == view)
        {
            KDRLogger.LogWarning($"Scroll rect checking visibility of itself!\nScroll Rect: {view.Name}\nTarget Item:D {item.Name}");
            return true;
        }
        // Being partly in view is enough.
        if (view.Holds(item)) return item.ScreenBox.Overlaps(view.ScreenBox);
        KDRLogger.LogError($"You can not check for visibility of an item ({item.Name}) that is not a child of the scroll rect ({view.Name}).");
        return false;
    }

    /// <summary>
    /// Climbs the parents up to the root, so deeper descendants count, but the view itself doesn't.
    /// </summary>
    private static bool Holds(this ScrollView view, Node item) => item.Parent is { } parent && (parent == view || view.Holds(parent));

    private static void ResetTo(this ScrollView view, Vector2 position)
    {
        // Leaves Position unassigned when it is less than 0.00001 away from the goal.
        if (Vector2.DistanceSquared(view.Position, position) >= 1e-10f) view.Position = position;
    }
}
