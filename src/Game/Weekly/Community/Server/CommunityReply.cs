namespace Game.Weekly;

/// <summary>What the server has answered about one statistic.</summary>
/// <param name="Total">Negative when the reply has none.</param>
/// <param name="Error">Null after a success.</param>
public sealed record CommunityReply(int Total, string? Error = null)
{
    private const int NoTotal = -1;

    public static CommunityReply Read(KDRRESTResponse response, int statId) =>
        response.errorMessage is { } error ? new(NoTotal, error) : Read(response.content, statId);

    public static CommunityReply Read(string text, int statId)
    {
        if (KDRUtil.DeserializeJSonStringToDictionary(text) is not { } reply)
        {
            const string reason = "The reply is no JSON object";
            KDRLogger.LogError($"Community Event | Unable to deserialize server JSON: {reason}");
            return new(NoTotal, reason);
        }
        if (!reply.TryGetBool("success")) return new(NoTotal, reply.TryGetString("payload") is { Length: > 0 } error ? error : "unknown error");
        long total = reply.TryGetObjectDictionary("payload")?.TryGetObjectDictionary("event_obj")?.TryGetListOfDictionary("stats")
            ?.Find(stat => stat.TryGetInt("stat_id") == statId)?.TryGetValue<long>("value", throwException: false, NoTotal) ?? NoTotal;
        return new(int.CreateSaturating(total));
    }
}
