using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Game.Foundation;

public static class ArrayExtensions
{
    [return: NotNullIfNotNull(nameof(array))]
    public static T[]? FillWith<T>(this T[]? array, T value)
    {
        if (array is not null) Array.Fill(array, value);
        return array;
    }

    /// <summary>Hands out the array's elements in random order, each once before any comes again. What was handed out is
    /// remembered with the array itself.</summary>
    /// <param name="reshuffleOnRestart">Each round has an order of its own, and none begins with the element that ended
    /// the round before.</param>
    public static T? GetNextRandomElement<T>(this T[]? array, bool reshuffleOnRestart = true, bool resetData = false)
    {
        if (array is null or []) return default;

        ConditionalWeakTable<Array, ShuffleBag> bags = Stage.Current.Shared<ConditionalWeakTable<Array, ShuffleBag>>();
        if (resetData) bags.Remove(array);
        return array[bags.GetValue(array, static array => new ShuffleBag(array.Length)).Next(reshuffleOnRestart)];
    }

    private sealed class ShuffleBag
    {
        private readonly int[] shuffledIndices;
        private int currentIndex;

        public ShuffleBag(int length)
        {
            shuffledIndices = [.. Enumerable.Range(0, length)];
            shuffledIndices.Shuffle();
        }

        public int Next(bool reshuffleOnRestart)
        {
            int next = shuffledIndices[currentIndex++];
            if (currentIndex < shuffledIndices.Length) return next;

            currentIndex = 0;
            if (reshuffleOnRestart)
            {
                shuffledIndices.Shuffle();
                if (shuffledIndices[0] == next)
                    (shuffledIndices[0], shuffledIndices[^1]) = (shuffledIndices[^1], shuffledIndices[0]);
            }
            return next;
        }
    }
}
