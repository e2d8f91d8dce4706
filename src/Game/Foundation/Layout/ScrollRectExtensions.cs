namespace Game.Foundation;

public static class ScrollRectExtensions
{
    /// <summary>Where the content's anchored position must be to show an item at the view's upper left, or in its
    /// middle.</summary>
    public static Vector2 GetAnchoredPositionToScrollToItem(
        this ScrollView view, Element item, bool centre = false, Vector2 offset = default)
    {
        if (view.Content is not { } content) return Vector2.Zero;

        Vector3 middle = content.ToLocal(item.ToWorld(new(item.Rect.Centre, 0)));
        Vector2 fromUpperLeft = new Vector2(middle.X - content.Rect.Left, middle.Y - content.Rect.Top) + offset;
        Vector2 half = (centre ? view.Size : item.Size) / 2;
        return new(view.Horizontal ? half.X - fromUpperLeft.X : 0, view.Vertical ? -fromUpperLeft.Y - half.Y : 0);
    }

    /// <summary>Brings an item into view, as far as the content reaches, and answers the content's new position.</summary>
    public static Vector2 AutoPositionToItem(this ScrollView view, Element item, bool centre = false, Vector2 offset = default)
    {
        if (view.Content is not { } content) return Vector2.Zero;

        view.Stop();
        content.AnchoredPosition = view.GetAnchoredPositionToScrollToItem(item, centre, offset);
        if (view.Movement != ScrollMovement.Free) view.Position = Vector2.Clamp(view.Position, Vector2.Zero, Vector2.One);
        return content.AnchoredPosition;
    }

    public static bool isItemVisible(this ScrollView view, Element item) => item.ScreenBox.Overlaps(view.ScreenBox);
}
