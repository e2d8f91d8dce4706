using Game.Spider;

namespace Content.Levels;

/// <summary>What the simulated player has to do in a level.</summary>
internal sealed record LevelTask(SpiderBoard Start, Aim Aim, int Wanted, double MostMoves)
{
    /// <summary>How often he does it, and how many moves he makes in a try.</summary>
    /// <param name="luck">Another number brings other tries.</param>
    public (double Share, double Moves) Try(int tries, int luck)
    {
        EveningPlayer player = Aim.CreatePlayer(seed: Start.Fingerprint.GetHashCode() + luck);
        int won = 0, moves = 0;
        for (int i = 0; i < tries; i++)
        {
            int made = 0;
            foreach (SpiderBoard board in player.Play(Start))
            {
                if (++made > MostMoves) break;
                if (Aim.Count(TableCount.Of(board)) < Wanted) continue;
                won++;
                break;
            }
            moves += made;
        }
        return (won / (double)tries, moves / (double)tries);
    }
}
