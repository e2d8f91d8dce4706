/*
 * Holds the three numbers of a result and stores them under fixed keys, which a derived row keeps
 * only if its overrides call the base methods.
 */
namespace Game.CardGame;

/// <summary>One row of a leaderboard. Time is in whole seconds.</summary>
public abstract class KDRLeaderboardEntry : KDRISaveable
{
    public int score { get; set; }

    public int time { get; set; }

    public int moves { get; set; }

    public void Update(int newScore, int newTime, int newMoves) => (score, time, moves) = (newScore, newTime, newMoves);

    public abstract override string ToString();

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt("Score", score);
        writer.SetInt("Time", time);
        writer.SetInt("Moves", moves);
    }

    /// <summary>
    /// An absent key sets its number to 0 instead of leaving the old one.
    /// </summary>
    public virtual void LoadMyData(KDRIStorageReader reader) =>
        Update(reader.GetInt("Score", 0), reader.GetInt("Time", 0), reader.GetInt("Moves", 0));
}
