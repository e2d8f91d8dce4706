/*
 * Holds one nullable number for the player, which a fetch or LoadMyData fills and SaveMyData
 * writes out. GetPlayerIDForUsername signs a query, sends it as a GET and leaves the reply to
 * TakeReply, which sets the number before the caller's callback hears whether there is one. A
 * reply that isn't a whole number clears a number held before.
 */
using System.Globalization;

namespace Game.Online;

/// <summary>Asks the server for the number by which it knows a user name, and keeps it.</summary>
public sealed class KDRPlayerIDManager : KDRSingletonManagerBehaviour<KDRPlayerIDManager>
{
    private const string PLAYER_ID_KEY = "KDR_PLAYER_ID", PLAYER_ID_SET_KEY = "KDR_PLAYER_ID_SET";
    private const int LongestReason = 200;

    private readonly KDRPlatformStrings baseURL = new("PlayerIDBaseUrl"), playerIDRequestURL = new("PlayerIDPath"), hashSalt = new("PlayerIDSalt");
    private int? playerID;

    public bool HasValidPlayerID() => playerID is not null;

    public int GetPlayerID() => playerID ?? 0;

    public void GetPlayerIDForUsername(string username, Action<bool>? wasFetched)
    {
        if (!baseURL.IsSet)
        {
            wasFetched?.Invoke(false);
            return;
        }
        var query = new Dictionary<string, object?> { ["u"] = username, ["pf"] = "android", ["v"] = 0 };
        // Worked out before its own entry is added, so the signature covers only the three values
        // above.
        query["signature"] = KDRUtil.CalcServerSignatureFromDictionary(query, includeEncodedValues: false, hashSalt.platformValue);
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, baseURL.platformValue, playerIDRequestURL.platformValue, response =>
        {
            TakeReply(response);
            wasFetched?.Invoke(HasValidPlayerID());
        }, query);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(PLAYER_ID_KEY, GetPlayerID());
        // The flag tells a real 0 from no number, which is also written as 0.
        writer.SetBool(PLAYER_ID_SET_KEY, HasValidPlayerID());
    }

    public override void LoadMyData(KDRIStorageReader reader) =>
        playerID = reader.GetBool(PLAYER_ID_SET_KEY, false) ? reader.GetInt(PLAYER_ID_KEY, 0) : null;

    private void TakeReply(KDRRESTResponse response)
    {
        string content = response.content;
        playerID = int.TryParse(content, NumberStyles.Integer, CultureInfo.InvariantCulture, out int id) ? id : null;
        // Math.Min keeps the range within a reply shorter than 200 characters, even an empty one.
        if (playerID is null) KDRLogger.LogErrorFormat("Failed the fetch the player's ID. Reason: {0}", content[..Math.Min(content.Length, LongestReason)]);
    }
}
