namespace Game.Foundation;

public static class RectTransformExtensions
{
    /// <summary>From (0, 0) lower left to (1, 1) upper right, as elements have it.</summary>
    public static Vector2 ToPivot(this PivotPreset preset) => new((int)preset % 3 / 2f, 1 - (int)preset / 3 / 2f);

    public static void SetPivot(this Element element, PivotPreset preset) => element.Pivot = preset.ToPivot();

    /// <summary>The element stays where it is seen.</summary>
    public static void SetPivotAndKeepPosition(this Element element, Vector2 pivot)
    {
        Vector3 place = element.GetWorldPoint(pivot);
        element.Pivot = pivot;
        element.WorldPosition = place;
    }

    /// <summary>What must be added to the element's world position to put one of its points on a point of the target.</summary>
    public static Vector3 AlignToContainer(this Element element, Element target, PivotPreset own, PivotPreset targets) =>
        target.GetWorldPoint(targets.ToPivot()) - element.GetWorldPoint(own.ToPivot());

    /// <summary>What must be added to the element's world position to put one of its points there.</summary>
    public static Vector3 AlignToPoint(this Element element, Vector3 worldPoint, PivotPreset own) => worldPoint - element.GetWorldPoint(own.ToPivot());

    /// <summary>In the world, with y up.</summary>
    public static Rect GetWorldSpaceRect(this Element element)
    {
        Vector2 lowerLeft = element.GetWorldPoint(Vector2.Zero).AsVector2();
        return new(lowerLeft, element.GetWorldPoint(Vector2.One).AsVector2() - lowerLeft);
    }

    /// <summary>In the world, with y down: the rectangle's Y is its upper edge.</summary>
    public static Rect GetWorldRect(this Element element)
    {
        Rect rect = element.GetWorldSpaceRect();
        return rect with { Y = -rect.Top };
    }

    /// <summary>In pixels from the window's middle, with y down. From its lower-left corner it is <see cref="Element.ScreenBox"/>.</summary>
    public static Rect GetScreenSpaceRect(this Element element) => element.GetWorldRect();

    /// <summary>The part of a camera's world that lies behind the element.</summary>
    public static Rect GetWorldSpaceRectRelativeToCamera(this Element element, Camera worldCamera)
    {
        Rect box = element.ScreenBox;
        Vector2 min = worldCamera.ScreenToWorld(new(box.Min, 0)).AsVector2();
        return new(min, worldCamera.ScreenToWorld(new(box.Max, 0)).AsVector2() - min);
    }

    /// <summary>A point of <see cref="GetCanvasSpaceRect"/>.</summary>
    public static Vector2 GetCanvasSpacePivotPoint(this Element element, PivotPreset preset)
    {
        if (!Enum.IsDefined(preset))
        {
            KDRLogger.LogErrorFormat("Unable to find PivotPreset: {0}", preset);
            preset = PivotPreset.MiddleCenter;
        }
        return KDRCoordinatesUtil.WorldPointToCanvasPoint(element.GetWorldPoint(preset.ToPivot()));
    }

    /// <summary>In canvas units from the window's middle, with y down: the rectangle's Y is its upper edge.</summary>
    public static Rect GetCanvasSpaceRect(this Element element)
    {
        Vector2 upperLeft = KDRCoordinatesUtil.WorldPointToCanvasPoint(element.GetWorldPoint(new(0, 1)));
        Vector2 lowerRight = KDRCoordinatesUtil.WorldPointToCanvasPoint(element.GetWorldPoint(new(1, 0)));
        return new(upperLeft, lowerRight - upperLeft);
    }

    private static Vector3 GetWorldPoint(this Element element, Vector2 share) =>
        element.ToWorld(new(element.Rect.Min + element.Size * share, 0));
}
