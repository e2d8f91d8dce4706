using System.Net;
using static Game.Online.KDRRESTParameter;

namespace Game.Competition;

/// <summary>Registers names. Each request ends in one of the three events.</summary>
public interface KDRINicknameServer
{
    event Action? confirmationMessageReceived;

    event Action? errorMessageReceived;

    /// <summary>Somebody else has the name.</summary>
    event Action? duplicateResponseReceived;

    KDRRESTRequest? UpdateCreateNickname(string name, string? uuid, KDRPlatformStrings? baseURL, KDRPlatformStrings? command);
}

public sealed class KDRNicknameCustomServer : KDRINicknameServer
{
    private const string NameTaken = "ERR D";

    private static readonly string[] Refusals = ["ERR B", "ERR M", "ERR 6", "ERR 1", "ERR 3", "ERR 8"];

    public event Action? confirmationMessageReceived, errorMessageReceived, duplicateResponseReceived;

    public KDRRESTRequest? UpdateCreateNickname(string name, string? uuid, KDRPlatformStrings? baseURL, KDRPlatformStrings? command) =>
        KDRNetworkingManager.ExecuteAsyncRESTRequest(KDRRESTMethod.GET, baseURL?.platformValue ?? "", command?.platformValue ?? "",
            NicknameResponseHandler, [Query("a", name), Query("u", uuid), Query("p", "android")]);

    // the server has no word for "accepted": whatever isn't exactly a refusal is one
    private void NicknameResponseHandler(KDRRESTResponse response)
    {
        if (response.statusCode != HttpStatusCode.OK || Refusals.Contains(response.content)) errorMessageReceived?.Invoke();
        else if (response.content == NameTaken) duplicateResponseReceived?.Invoke();
        else confirmationMessageReceived?.Invoke();
    }
}
