/*
 * Writes a deal under named keys and reads it back under the same ones. The type comes first in
 * both directions, because it decides which of the other keys are used.
 */
namespace Game.CardGame;

public abstract partial class KDRDealBase
{
    private bool HasSeed => type is Type.Random or Type.Numbered or Type.SpecialEvent;

    public virtual void SaveMyData(KDRIStorageWriter writer)
    {
        // Nothing is written, so that loading finds no type and the deal stays invalid.
        if (type == Type.Invalid) return;
        writer.SetInt("Type", (int)type);
        writer.SetInt("LayoutId", layoutId);
        writer.SetBool("IsDebugDeal", isDebugDeal);
        writer.SetBool("IsReplayDeal", isDealReplay);
        writer.SetString("CardOrderList", GetEncodedDealOrder());
        if (HasSolution)
        {
            writer.SetInt("GameId", gameId);
            writer.SetString("Solution", solution);
            SaveLeaderboards(writer);
        }
        if (type == Type.Daily) writer.SetCalendarTime("Date", date);
        if (HasSeed) writer.SetInt("RandomSeed", randomSeed);
        // No event type is among those with a solution, so GameId is written once at most. A
        // random deal needs none: loading takes its seed as the number.
        if (IsEventLevel) writer.SetInt("GameId", gameId);
        writer.SetString("dealEntryPoint", dealEntryPoint);
    }

    /// <summary>Without a stored deal the record stays invalid.</summary>
    public virtual void LoadMyData(KDRIStorageReader reader)
    {
        type = (Type)reader.GetInt("Type", (int)Type.Invalid);
        if (type == Type.Invalid) return;
        layoutId = reader.GetInt("LayoutId", layoutId);
        randomSeed = reader.GetInt("RandomSeed", randomSeed); // first: a bad card order is replaced by the seed's own
        LoadEncodedDealOrder(reader.GetString("CardOrderList", "") ?? "");
        isDebugDeal = reader.GetBool("IsDebugDeal", false);
        isDealReplay = reader.GetBool("IsReplayDeal", false);
        if (HasSolution || IsEventLevel) gameId = reader.GetInt("GameId", 0);
        else if (type == Type.Random) gameId = randomSeed;
        if (HasSolution) solution = reader.GetString("Solution", "") ?? "";
        if (HasSolution) LoadLeaderboards(reader);
        if (type == Type.Daily) date = reader.GetDateTime("Date", date);
        // This comes after the number, solution and leaderboards are read; they still fit, since a
        // winning deal has them too.
        if (type == Type.Daily && date.Year < CheckedReads.FirstYear) type = CheckedReads.Refuse("Date", Type.Winning); // no day, no challenge
        dealEntryPoint = reader.GetString("dealEntryPoint", "") ?? "";
    }
}
