using Game.Spider;

namespace Content.Levels;

/// <summary>A deal with what is known of it: a way to win, and how the simulated player does.</summary>
internal sealed class TriedDeal
{
    private readonly int suits;
    private readonly KnownWay way;
    private readonly Dictionary<Aim, Trials> trials;
    private readonly HashSet<LevelKind> excluded = [];

    public TriedDeal(SpiderWinnableDeal deal, int suits)
    {
        (this.suits, Seed, way) = (suits, deal.seed, new(deal, suits));
        trials = Aim.All.ToDictionary(aim => aim, aim => new Trials(way.Start, aim, Seed));
    }

    public int Seed { get; }

    /// <summary>It makes no level of this kind any more.</summary>
    public void Exclude(LevelKind kind) => excluded.Add(kind);

    /// <summary>The level of this kind that comes nearest to what is wanted; null when there is none.</summary>
    /// <param name="share">How often the simulated player should reach the objective.</param>
    /// <param name="moves">How many it should take him at most.</param>
    public LevelOffer? FindLevel(LevelKind kind, double share, double moves)
    {
        if (excluded.Contains(kind)) return null;
        Trials tried = trials[kind.Aim];
        LevelOffer? best = null;
        for (int wanted = kind.Most; wanted >= kind.Least; wanted--)
        {
            double known = way.MovesUntil(kind.Aim, wanted), tooLong = Math.Max(0, tried.MeanMoves(wanted) - moves) / 100;
            if (known < LevelProof.FewestMoves || double.IsInfinity(known + tooLong)) continue;
            foreach (int limit in FindLimits(kind, known, Math.Max(known, tried.MostMoves(wanted))))
            {
                double distance = Math.Abs(tried.ShareOf(wanted, kind.GetMostMoves(limit, suits)) - share) + tooLong;
                if (best is null || distance < best.Distance) best = new(this, kind, wanted, limit, distance);
            }
        }
        return best;
    }

    /// <summary>From the first that leaves so few moves to the first that leaves so many.</summary>
    private IEnumerable<int> FindLimits(LevelKind kind, double fewest, double most)
    {
        (int limit, int step) = (kind.Limit?.Least ?? 0, kind.Limit?.Step ?? 0);
        while (kind.GetMostMoves(limit, suits) < fewest) limit += step;
        yield return limit;
        while (kind.GetMostMoves(limit, suits) < most) yield return limit += step;
    }
}

/// <param name="Distance">From what was wanted.</param>
internal sealed record LevelOffer(TriedDeal Deal, LevelKind Kind, int Wanted, int Limit, double Distance);
