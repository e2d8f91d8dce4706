/*
 * Takes four counters from the running game, so that two moments of play can be compared.
 */
using Game.Daily;
using Game.Goals;

namespace BadInput;

/// <summary>What a player would miss.</summary>
internal readonly record struct Progress(int Wins, ulong Experience, int Crowns, int Animations)
{
    /// <summary>
    /// The managers must exist already. Of a text like "3/12" the 3 is taken.
    /// </summary>
    public static Progress Now => new(
        SpiderGameManager.AsGM!.gameLogic.stats.numGamesEverWon,
        KDRProgressionManager.instance!.GetTotalPlayerExp(),
        KDRDailyChallengesManager.instance!.archives.totalChallengesCompleted,
        SpiderGameManager.AsGM.gameLogic.winningAnimations.GetWinningAnimationsCollectedDescription().Split('/')[0].ToInt32());

    /// <summary>
    /// Gains don't make up for losses: 5 wins after 6 fail, whatever the experience.
    /// </summary>
    public bool HasAllOf(Progress earlier) =>
        Wins >= earlier.Wins && Experience >= earlier.Experience && Crowns >= earlier.Crowns && Animations >= earlier.Animations;
}
