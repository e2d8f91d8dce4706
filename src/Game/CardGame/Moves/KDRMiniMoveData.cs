using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.CardGame;

/// <summary>A move in the short form in which it travels to servers and other players.</summary>
/// <param name="f">The stack that the cards come from.</param>
/// <param name="o">The stack that they go to.</param>
/// <param name="c">The number of cards.</param>
/// <param name="t">The move's type.</param>
/// <param name="u">'t' for an undo, else 'f'.</param>
/// <param name="s">Seconds of play, with two decimals.</param>
public sealed partial record KDRMiniMoveData(int f, int o, int c, int t, char u, string s)
{
    public static KDRMiniMoveData From(KDRMoveData move) => new(move.fromStackIdx, move.toStackIdx, move.numCards, move.type,
        move.isUndo ? 't' : 'f', move.gameplayTimestamp.ToString("F2", CultureInfo.InvariantCulture));

    public static string ConvertListToJson(List<KDRMiniMoveData> moves) => JsonSerializer.Serialize(moves, MiniMovesJson.Default.ListKDRMiniMoveData);

    /// <summary>A time that can't be read is 0. Other players' devices may write it with a comma.</summary>
    public KDRMoveData ToMoveData()
    {
        bool hasTime = float.TryParse(s?.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds);
        return new(f, o, c, hasTime && float.IsFinite(seconds) ? seconds : 0, t, isUndo: u == 't');
    }

    [JsonSerializable(typeof(List<KDRMiniMoveData>))]
    internal sealed partial class MiniMovesJson : JsonSerializerContext;
}

/// <summary>Short moves as one JSON object.</summary>
public sealed record KDRMiniMoveList(List<KDRMiniMoveData> data);
