using Game.Spider;

namespace Play;

/// <summary>Moves that could be followed, each from a node of the search, of which only the best are kept.</summary>
public sealed class Candidates
{
    private const int Buckets = 1 << 14; // more than there are different values

    private readonly List<Candidate> all = [];
    private readonly int[] counts = new int[Buckets];

    public void Clear() => all.Clear();

    public void Add(int value, int node, SpiderMove move) => all.Add(new(value, node, move));

    public List<Candidate> KeepBest(int most)
    {
        if (all.Count <= most) return all;
        Array.Clear(counts);
        foreach (Candidate candidate in all) counts[BucketOf(candidate)]++;
        int lowest = Buckets - 1, room = most;
        while (counts[lowest] < room) room -= counts[lowest--];
        all.RemoveAll(candidate => BucketOf(candidate) < lowest || BucketOf(candidate) == lowest && room-- <= 0);
        return all;
    }

    private static int BucketOf(Candidate candidate) => Math.Clamp(candidate.Value + Buckets / 2, 0, Buckets - 1);

    public readonly record struct Candidate(int Value, int Node, SpiderMove Move);
}
