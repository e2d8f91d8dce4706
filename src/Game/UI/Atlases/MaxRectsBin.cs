/*
 * Packs rectangles into one bin by the MaxRects method. Insert takes the cheapest place that
 * FindPositionForNewNode finds, with GetCost rating each free rectangle that is large enough.
 * SplitFreeNode then cuts the placed rectangle out of the free ones, and PruneFreeList drops those
 * that lie inside another. Both lists last from call to call and nothing placed is moved again, so
 * the order of insertions shapes the result.
 */
using static Game.UI.KDRTexturePacker;

namespace Game.UI;

/// <summary>Places rectangles in a bin without turning them. It keeps the largest free rectangles, which may overlap,
/// and puts each new one where a rule finds it best.</summary>
public sealed class MaxRectsBin(int binWidth, int binHeight)
{
    /// <summary>
    /// Between calls no free rectangle overlaps a used one or lies inside another free one. At
    /// first the whole bin is free.
    /// </summary>
    private readonly List<KDRRect> freeRectangles = [new(0, 0, binWidth, binHeight)], usedRectangles = [];

    /// <summary>Null when there is no room.</summary>
    public KDRRect? Insert(int width, int height, FreeRectChoiceHeuristic rule = FreeRectChoiceHeuristic.RectBestAreaFit)
    {
        if (FindPositionForNewNode(width, height, rule) is not { } placed) return null;
        int before = freeRectangles.Count;
        // Visits only the rectangles from before the split. A removal moves the next one to i, so
        // i stays; the pieces join the end and need no check, as they no longer overlap the placed
        // one.
        for (int i = 0, checkedOnes = 0; checkedOnes < before; checkedOnes++)
        {
            if (SplitFreeNode(freeRectangles[i], placed)) freeRectangles.RemoveAt(i);
            else i++;
        }
        PruneFreeList();
        usedRectangles.Add(placed);
        return placed;
    }

    /// <summary>The first of the best.</summary>
    private KDRRect? FindPositionForNewNode(int width, int height, FreeRectChoiceHeuristic rule)
    {
        KDRRect? best = null;
        (float, float) lowestCost = (float.MaxValue, float.MaxValue);
        foreach (KDRRect free in freeRectangles)
        {
            if (free.width < width || free.height < height) continue;
            KDRRect placed = free with { width = width, height = height };
            (float, float) cost = GetCost(free, placed, rule);
            if (cost.CompareTo(lowestCost) < 0) (best, lowestCost) = (placed, cost);
        }
        return best;
    }

    /// <summary>
    /// Lower is better, and the second value decides between equal first ones. A 3 by 3 in a free
    /// 10 by 4 costs (1, 7) by short side and (40 - 9 = 31, 1) by area. Contact is negated because
    /// more of it is better.
    /// </summary>
    private (float First, float OnTie) GetCost(KDRRect free, KDRRect placed, FreeRectChoiceHeuristic rule)
    {
        (float across, float up) = (free.width - placed.width, free.height - placed.height);
        (float shortSide, float longSide) = (Math.Min(across, up), Math.Max(across, up));
        return rule switch
        {
            FreeRectChoiceHeuristic.RectBestShortSideFit => (shortSide, longSide),
            FreeRectChoiceHeuristic.RectBestLongSideFit => (longSide, shortSide),
            FreeRectChoiceHeuristic.RectBottomLeftRule => (placed.y + placed.height, placed.x),
            FreeRectChoiceHeuristic.RectContactPointRule => (-ContactPointScoreNode(placed), 0),
            _ => (free.width * free.height - placed.width * placed.height, shortSide),
        };
    }

    /// <summary>How much of its edges touches the bin's or those of others.</summary>
    private float ContactPointScoreNode(Rect placed)
    {
        float score = (placed.Left == 0 || placed.Right == binWidth ? placed.Height : 0)
            + (placed.Bottom == 0 || placed.Top == binHeight ? placed.Width : 0);
        foreach (Rect used in usedRectangles)
        {
            // Where two rectangles touch, their intersection has no thickness, and its other side
            // is the length they share.
            Vector2 common = used.Intersect(placed).Size;
            if (used.Left == placed.Right || used.Right == placed.Left) score += common.Y;
            if (used.Bottom == placed.Top || used.Top == placed.Bottom) score += common.X;
        }
        return score;
    }

    /// <summary>Adds what remains of a free rectangle around the placed one; false when they don't overlap.</summary>
    private bool SplitFreeNode(KDRRect free, KDRRect placed)
    {
        float freeRight = free.x + free.width, freeTop = free.y + free.height;
        float right = placed.x + placed.width, top = placed.y + placed.height;
        if (placed.x >= freeRight || right <= free.x || placed.y >= freeTop || top <= free.y) return false;

        // Each piece keeps the full extent of the free rectangle along the other axis, so pieces
        // can overlap. Cutting 4 by 3 from the origin of a 10 by 10 leaves 10 by 7 above and 6 by
        // 10 to the right.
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
                    // Of two equal rectangles the earlier goes and the later stays, so one copy
                    // survives. Stepping back makes the loop visit the one that moves into this
                    // place.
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
