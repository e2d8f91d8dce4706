/*
 * Gives a deal its three leaderboards, for score, moves and first play, and keeps them filled,
 * sized and stored. A parsed deal brings boards of its own, which replace the present ones before
 * the number of slots is set on them. A deal read from storage gets fresh boards first and then
 * loads into them. Wins enter through UpdateLeaderboards, which returns the ranks reached.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Game.Competition;
using Game.Daily;
using static Game.Daily.KDRWinDealLeaderboard;

namespace Game.CardGame;

// What a server tells with a deal.
public abstract partial class KDRDealBase
{
    /// <summary>
    /// Used for a daily deal when the server names no number of its own.
    /// </summary>
    private const int SlotsOfChallenge = 25;

    public bool numLeaderboardSlotsDefinedByServer { get; private set; }

    public KDRWinDealLeaderboard scoreLeaderboard { get; private set; }

    public KDRWinDealLeaderboard movesLeaderboard { get; private set; }

    /// <summary>Scores of games that were won at the first try.</summary>
    public KDRWinDealLeaderboard firstPlayLeaderboard { get; private set; }

    public virtual void LoadParsedWinDeal(KDRWinDealParserResult? parsed)
    {
        // The type has to be set before this call, as it also decides the number of slots further
        // on. If the check fails, the deal stays as it was.
        if (!CanLoad(parsed)) return;
        LoadEncodedDealOrder(parsed.deck);
        (gameId, solution) = (parsed.gameId, parsed.solution);
        LoadLeaderboards(parsed);
    }

    /// <summary>
    /// All three boards have the same size.
    /// </summary>
    public void SetNumLeaderboardSlots(int slots) => scoreLeaderboard.numSlots = movesLeaderboard.numSlots = firstPlayLeaderboard.numSlots = slots;

    /// <summary>Enters a win into the boards.</summary>
    public virtual KDRWinningDealLeaderboardResults UpdateLeaderboards(KDRGameWonResult result, IReadOnlyList<string> playerAliases)
    {
        // The win must be entered before the next line, because the time rank is read from this
        // same board.
        int scoreRank = scoreLeaderboard.UpdateWithResults(result, playerAliases);
        int timeRank = scoreLeaderboard.GetTimeRank(playerAliases);
        // A time has no board of its own, so its rank counts only within the slots of the score
        // board: with 25 slots, rank 25 stands and 26 becomes INVALID_RANK.
        return new(scoreRank, timeRank <= scoreLeaderboard.numSlots ? timeRank : INVALID_RANK,
            movesLeaderboard.UpdateWithResults(result, playerAliases),
            result.wasReplay ? INVALID_RANK : firstPlayLeaderboard.UpdateWithResults(result, playerAliases));
    }

    /// <summary>What he has won under his old nickname stays his.</summary>
    public void RenamePlayer(string oldName, string newName)
    {
        // Without a valid old nickname there is no entry that could be known as his.
        if (!KDRNickname.HasValidNickname(oldName)) return;
        foreach (KDRWinDealLeaderboard board in (KDRWinDealLeaderboard[])[scoreLeaderboard, movesLeaderboard, firstPlayLeaderboard])
            board.GetPlayerEntry([oldName])?.UpdateName(newName);
    }

    /// <summary>
    /// Tells the compiler that the boards are set after this call, so an override has to set all
    /// three as well.
    /// </summary>
    [MemberNotNull(nameof(scoreLeaderboard), nameof(movesLeaderboard), nameof(firstPlayLeaderboard))]
    protected virtual void CreateLeaderboardsForDeal()
    {
        numLeaderboardSlotsDefinedByServer = false;
        scoreLeaderboard = new(LeaderboardType.BestScore);
        movesLeaderboard = new(LeaderboardType.BestMoves);
        firstPlayLeaderboard = new(LeaderboardType.FirstPlay);
    }

    /// <summary>
    /// The boards are taken over as they are, not copied, so later changes also show in the parse
    /// result.
    /// </summary>
    protected virtual void AssignLeaderboardsFromWinDealParseResults(KDRWinDealParserResult parsed) =>
        (scoreLeaderboard, movesLeaderboard, firstPlayLeaderboard) = (parsed.scoreLeaderboard, parsed.movesLeaderboard, parsed.firstPlayLeaderboard);

    protected bool CanLoad([NotNullWhen(true)] KDRWinDealParserResult? parsed)
    {
        // A missing type is logged even when there is nothing to load, while a missing parse
        // result is refused without a word.
        if (type != Type.Invalid) return parsed is not null;
        KDRLogger.LogError("KDRDealBase.LoadParsedWinDeal : Error - you must set the deal type prior to calling this method");
        return false;
    }

    protected void LoadLeaderboards(KDRWinDealParserResult parsed)
    {
        // This comes first, since the slots set below would otherwise go to the boards that are
        // being replaced.
        AssignLeaderboardsFromWinDealParseResults(parsed);
        numLeaderboardSlotsDefinedByServer = parsed.extraKeyValues.TryGetValue("maxNumberOfScores", out string? text);
        // The key alone makes the number the server's: "50" gives 50 slots, and text that is no
        // number gives 0.
        if (numLeaderboardSlotsDefinedByServer) SetNumLeaderboardSlots(int.TryParse(text, CultureInfo.InvariantCulture, out int slots) ? slots : 0);
        else SetNumLeaderboardSlots(type == Type.Daily ? SlotsOfChallenge : DefaultSlots);
    }

    private void SaveLeaderboards(KDRIStorageWriter writer)
    {
        writer.SetBool("NumSlotsServerDefined", numLeaderboardSlotsDefinedByServer);
        writer.SaveMyDataWithPrefix(scoreLeaderboard, "ScoreTable");
        writer.SaveMyDataWithPrefix(movesLeaderboard, "MovesTable");
        writer.SaveMyDataWithPrefix(firstPlayLeaderboard, "FirstPlayTable");
    }

    private void LoadLeaderboards(KDRIStorageReader reader)
    {
        // The boards must exist before they can be loaded into. This also resets the flag, so the
        // stored one is read afterwards.
        CreateLeaderboardsForDeal();
        numLeaderboardSlotsDefinedByServer = reader.GetBool("NumSlotsServerDefined", false);
        reader.LoadMyDataWithPrefix(scoreLeaderboard, "ScoreTable");
        reader.LoadMyDataWithPrefix(movesLeaderboard, "MovesTable");
        reader.LoadMyDataWithPrefix(firstPlayLeaderboard, "FirstPlayTable");
    }
}
