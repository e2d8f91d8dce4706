namespace Game.Competition;

internal static class LeaguesLists
{
    public static List<T> Shuffled<T>(this IEnumerable<T> items)
    {
        List<T> shuffled = [.. items];
        shuffled.Shuffle();
        return shuffled;
    }

    /// <summary>Removes the first entries, as many as there are, and answers them with the very first one last.</summary>
    public static List<T> TakeOldest<T>(this List<T> list, int count) => list.TakeBackwards(0, Math.Clamp(count, 0, list.Count));

    /// <summary>The same for the last ones, which come with the very last one first.</summary>
    public static List<T> TakeNewest<T>(this List<T> list, int count)
    {
        count = Math.Clamp(count, 0, list.Count);
        return list.TakeBackwards(list.Count - count, count);
    }

    private static List<T> TakeBackwards<T>(this List<T> list, int start, int count)
    {
        List<T> taken = list.GetRange(start, count);
        list.RemoveRange(start, count);
        taken.Reverse();
        return taken;
    }
}
