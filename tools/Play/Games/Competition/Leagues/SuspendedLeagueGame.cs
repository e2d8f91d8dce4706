/*
 * Keeps what is needed to rebuild a league game that was put aside: the card order, the bots'
 * scores and the moves, oldest first. LeagueGame fills a Data object when it suspends and reads it
 * when it resumes, and Data writes itself to storage and back.
 */
using Game.CardGame;
using Game.Competition;
using Game.Foundation;

namespace Play;

public sealed class SuspendedLeagueGame : ZRKSuspendedGame
{
    /// <summary>
    /// Starts as empty data instead of null, so there is an object to save or to load into before
    /// any game has been suspended.
    /// </summary>
    private ZRKISuspendedGameData held = new Data();

    protected override ZRKISuspendedGameData GetSuspendedGameData() => held;

    protected override void UpdateSuspendedGameData(ZRKISuspendedGameData data) => held = data;

    public sealed class Data : ZRKISuspendedGameData
    {
        public string Order { get; set; } = "";

        public string BotScores { get; set; } = "";

        public KDRMoveData[] Moves { get; set; } = [];

        public void SaveSuspendedGameVariables(KDRIStorageWriter writer)
        {
            writer.SetString("SuspendedOrder", Order);
            writer.SetString("SuspendedBotScores", BotScores);
            writer.SetString("SuspendedMoves", KDRMoveList.Write(Moves));
        }

        /// <summary>
        /// The keys must match those used for saving. A missing order or score list becomes an
        /// empty string.
        /// </summary>
        public void RetrieveSuspendedGameVariables(KDRIStorageReader reader)
        {
            Order = reader.GetString("SuspendedOrder", "") ?? "";
            BotScores = reader.GetString("SuspendedBotScores", "") ?? "";
            Moves = KDRMoveList.Read(reader.GetString("SuspendedMoves", ""));
        }
    }
}
