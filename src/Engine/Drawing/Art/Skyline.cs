namespace Engine.Drawing.Art;

/// <summary>Packs rectangles from the bottom up: it keeps only the upper edge of what is taken.</summary>
internal sealed class Skyline
{
    private readonly int width, height;
    private readonly List<(int X, int Y, int Width)> steps = [];

    public Skyline(int width, int height)
    {
        (this.width, this.height) = (width, height);
        steps.Add((0, 0, width));
    }

    /// <summary>Takes the lowest free place; false when there is none.</summary>
    public bool TryPlace(int neededWidth, int neededHeight, out int x, out int y)
    {
        (x, y) = (0, int.MaxValue);
        int best = -1;
        for (int i = 0; i < steps.Count && steps[i].X + neededWidth <= width; i++)
        {
            int bottom = BottomOver(i, neededWidth);
            if (bottom + neededHeight > height || bottom >= y) continue;
            (best, x, y) = (i, steps[i].X, bottom);
        }
        if (best < 0) return false;
        Raise(best, neededWidth, y + neededHeight);
        return true;
    }

    private int BottomOver(int first, int length)
    {
        int bottom = 0;
        for (int i = first, left = length; left > 0; left -= steps[i++].Width) bottom = Math.Max(bottom, steps[i].Y);
        return bottom;
    }

    private void Raise(int first, int length, int top)
    {
        int x = steps[first].X, end = x + length;
        int next = first;
        while (next < steps.Count && steps[next].X + steps[next].Width <= end) next++;
        if (next < steps.Count && steps[next].X < end) // the last step is covered in part
            steps[next] = (end, steps[next].Y, steps[next].X + steps[next].Width - end);
        steps.RemoveRange(first, next - first);
        steps.Insert(first, (x, top, length));
    }
}
