using Game.Spider;

namespace Content.Levels;

/// <summary>How soon the simulated player gets how far in some games of one deal.</summary>
internal sealed class Trials
{
    private const int Games = 20;

    private readonly byte[][] movesUntil; // for each count from 1, in each game in which he gets there, the fewest first

    public Trials(SpiderBoard deal, Aim aim, int seed)
    {
        EveningPlayer player = aim.CreatePlayer(seed);
        byte[][] games = [.. Enumerable.Range(0, Games).Select(_ => Play(player, deal, aim))];
        movesUntil = Sort(games, aim);
    }

    /// <summary>The share of the games in which he has so many after so many moves.</summary>
    public double ShareOf(int wanted, double moves = double.PositiveInfinity) => movesUntil[wanted - 1].Count(needed => needed <= moves) / (double)Games;

    /// <summary>The moves that he needs for it when he gets there.</summary>
    public double MeanMoves(int wanted) => movesUntil[wanted - 1] is { Length: > 0 } needed ? needed.Average(moves => moves) : double.PositiveInfinity;

    public double MostMoves(int wanted) => movesUntil[wanted - 1].LastOrDefault();

    private static byte[][] Sort(byte[][] games, Aim aim) =>
        [.. Enumerable.Range(0, aim.Most).Select(i => games.Select(game => game[i]).Where(moves => moves > 0).Order().ToArray())];

    /// <summary>With which move he first had 1, 2, 3...; 0 for never.</summary>
    private static byte[] Play(EveningPlayer player, SpiderBoard deal, Aim aim)
    {
        var reached = new byte[aim.Most];
        int most = 0, moves = 0;
        foreach (SpiderBoard board in player.Play(deal))
        {
            moves++;
            for (int count = Math.Min(aim.Most, aim.Count(TableCount.Of(board))); most < count; most++) reached[most] = (byte)Math.Min(moves, byte.MaxValue);
            if (most == aim.Most) break;
        }
        return reached;
    }
}
