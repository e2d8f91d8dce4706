namespace Game.UI;

/// <summary>Places rectangles in a bin without turning them. It keeps the largest free rectangles, which may overlap,
/// and puts each new one where it leaves the least area over.</summary>
internal sealed class MaxRectsBin(int width, int height)
{
    private readonly List<KDRRect> freeRectangles = [new(0, 0, width, height)];

    /// <summary>Null when there is no room.</summary>
    public KDRRect? Insert(int width, int height)
    {
        if (FindPositionForNewNodeBestAreaFit(width, height) is not { } placed) return null;
        int before = freeRectangles.Count;
        for (int i = 0, checkedOnes = 0; checkedOnes < before; checkedOnes++)
        {
            if (SplitFreeNode(freeRectangles[i], placed)) freeRectangles.RemoveAt(i);
            else i++;
        }
        PruneFreeList();
        return placed;
    }

    private KDRRect? FindPositionForNewNodeBestAreaFit(int width, int height)
    {
        KDRRect? best = null;
        (float Area, float ShortSide) bestLeft = (float.MaxValue, float.MaxValue);
        foreach (KDRRect free in freeRectangles)
        {
            if (free.width < width || free.height < height) continue;
            (float Area, float ShortSide) left =
                (free.width * free.height - width * height, Math.Min(free.width - width, free.height - height));
            if (left.CompareTo(bestLeft) >= 0) continue;
            bestLeft = left;
            best = new(free.x, free.y, width, height);
        }
        return best;
    }

    /// <summary>Adds what remains of a free rectangle around the placed one; false when they don't overlap.</summary>
    private bool SplitFreeNode(KDRRect free, KDRRect placed)
    {
        float freeRight = free.x + free.width, freeTop = free.y + free.height;
        float right = placed.x + placed.width, top = placed.y + placed.height;
        if (placed.x >= freeRight || right <= free.x || placed.y >= freeTop || top <= free.y) return false;

        if (placed.y > free.y) freeRectangles.Add(free with { height = placed.y - free.y });
        if (top < freeTop) freeRectangles.Add(free with { y = top, height = freeTop - top });
        if (placed.x > free.x) freeRectangles.Add(free with { width = placed.x - free.x });
        if (right < freeRight) freeRectangles.Add(free with { x = right, width = freeRight - right });
        return true;
    }

    private void PruneFreeList()
    {
        for (int i = 0; i < freeRectangles.Count; i++)
            for (int j = i + 1; j < freeRectangles.Count; j++)
            {
                if (IsContainedIn(freeRectangles[i], freeRectangles[j]))
                {
                    freeRectangles.RemoveAt(i--);
                    break;
                }
                if (IsContainedIn(freeRectangles[j], freeRectangles[i])) freeRectangles.RemoveAt(j--);
            }
    }

    private static bool IsContainedIn(KDRRect inner, KDRRect outer) =>
        inner.x >= outer.x && inner.y >= outer.y
        && inner.x + inner.width <= outer.x + outer.width && inner.y + inner.height <= outer.y + outer.height;
}
