/*
 * Sends the data-rights requests and handles their replies. StartGDPRServiceFlow checks that the
 * service can be reached and answers before a flow goes on. GiveGDPRConsent reports the consent
 * and then runs a follow-up, such as the export or deletion request. Those calls go through
 * MakeGDPRServerAPICall, which puts the player's identifiers in the body and the country and law
 * in the query. A UserDataServiceAction accompanies each request and turns its reply into the next
 * step or an error.
 */
using System.Net;
using System.Text.Json.Nodes;
using static Game.Services.KDRUserDataRightsFlags;

namespace Game.Services;

// The exchanges with the service.
public partial class KDRUserDataRightsManager
{
    private readonly KDRPlatformStrings GDPRBaseURL = new("DataRightsBaseUrl"), versionURL = new("DataRightsVersionPath");
    private readonly KDRPlatformStrings consentURL = new("DataRightsConsentPath"), revokeURL = new("DataRightsRevokePath");

    /// <summary>
    /// False until the sign-in is over. Until then the list of identifiers is empty, and
    /// MakeGDPRServerAPICall sends nothing.
    /// </summary>
    private bool canCollectUserIdentifiers;
    private string crossAppId = "";

    public readonly record struct UserDataIdentifier(string value, string type);

    /// <summary>Everything by which a service may know the player; nothing before the sign-in.</summary>
    public virtual List<UserDataIdentifier> GetAllUserDataIdentifiers()
    {
        if (!canCollectUserIdentifiers || KDRAnalyticsManager.instance is not { } analytics) return [];
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        (string Type, string? Value)[] known =
        [
            ("GAID", analytics.HasAdvertisingID ? analytics.advertisingID : null),
            ("GID", KDRUtil.GetAndroidID()),
            ("GNN", game.PlayerHasValidAlias() ? game.GetPlayerAlias() : null),
            ("TDUUID", analytics.GetTreasureDataUUID()),
            ("GFBAppInstanceID", analytics.GetFirebaseAnalyticsID()),
            (FirebaseRemoteConfig.FIREBASE_INSTALLATION_USER_ID_KEY, game.firebaseRemoteConfig.firebaseInstallationId),
            ("AppsFlyerId", analytics.GetAppsFlyerId()),
            (KDRAnalyticsManager.TREASURE_DATA_ZQX_ID_COLUMN, crossAppId),
        ];
        // Identifiers that are null or empty are dropped, so the service gets only those that have
        // a value.
        return [.. known.Where(id => !string.IsNullOrEmpty(id.Value)).Select(id => new UserDataIdentifier(id.Value!, id.Type))];
    }

    /// <summary>Nobody is asked to confirm anything while the service doesn't answer.</summary>
    private void StartGDPRServiceFlow(Action next)
    {
        if (!HasService) next();
        else if (!KDRNetworkingManager.IsReachable(GDPRBaseURL.platformValue)) ShowProcessError();
        else KDRNetworkingManager.ExecuteAsyncRESTRequest(
            KDRRESTMethod.GET, GDPRBaseURL.platformValue, versionURL.platformValue, new UserDataServiceAction(isAwaited: true, _ => next()).OnReply);
    }

    /// <param name="followUp">Without one the report goes unseen, and is repeated at the next start when it fails.</param>
    private void GiveGDPRConsent(Action? followUp)
    {
        // The follow-up is dropped here, not run. A caller that has to go on without a service
        // must test HasService itself, as ShowDeletionConfirmation does.
        if (!HasService) return;
        MakeGDPRServerAPICall(KDRRESTMethod.POST, consentURL.platformValue, includeOptOut: true, step: new(isAwaited: followUp is not null, _ =>
        {
            // Asked before the next line marks the consent as acknowledged, so that one
            // acknowledged earlier isn't logged again.
            if (!HasUserConsentBeenAcknowledged()) DataRightsAnalytics.ConsentConfirmed();
            UserConsentAcknowledged();
            followUp?.Invoke();
        }));
    }

    private void MakeGDPRServerAPICall(KDRRESTMethod method, string path, UserDataServiceAction step, bool includeOptOut = false)
    {
        List<UserDataIdentifier> identifiers = GetAllUserDataIdentifiers();
        if (identifiers.Count == 0)
        {
            // Without an identifier the service couldn't tell whose data is meant. A null reply
            // counts as a failure, and it also stops the indicator, which has been running since
            // the step was made.
            step.OnReply(null);
            return;
        }
        var body = new JsonObject { ["identifiers"] = new JsonArray([.. identifiers.Select(id => new JsonObject { ["value"] = id.value, ["type"] = id.type })]) };
        List<KDRRESTParameter> parameters =
        [
            KDRRESTParameter.Body("application/json", body.ToJsonString()),
            KDRRESTParameter.Query("c", KDRUtil.GetCountryCode()),
            KDRRESTParameter.Query("r", IsCCPA ? "CCPA" : "GDPR"),
        ];
        if (IsCCPA && includeOptOut) parameters.Add(KDRRESTParameter.Query("optOut", CCPA_HasUserOptedOut() ? "true" : "false"));
        KDRNetworkingManager.ExecuteAsyncQuorvaneRESTRequest(method, GDPRBaseURL.platformValue, path, step.OnReply, [.. parameters]);
    }

    /// <summary>One request. Each has its own indicator and its own error, whatever else is on its way.</summary>
    /// <param name="isAwaited">The player waits for it, and is told when it fails.</param>
    /// <param name="onSuccess">Gets the body of the reply.</param>
    private sealed class UserDataServiceAction(bool isAwaited, Action<string> onSuccess)
    {
        /// <summary>
        /// Starts as soon as the action is constructed, before the request is sent. Every path must
        /// therefore reach OnReply once, or the indicator would stay and couldn't be cancelled.
        /// </summary>
        private readonly uint? loadingIndicatorID = isAwaited ? UI.StartLoading(showDelay: 0, cancelable: false) : null;

        public void OnReply(KDRRESTResponse? reply)
        {
            // Success takes both status 200 and no error message. When nobody waits, a failure
            // passes silently.
            if (reply is { statusCode: HttpStatusCode.OK, errorMessage: null }) onSuccess(reply.content);
            else if (loadingIndicatorID is not null) ShowProcessError();
            // Comes after onSuccess, so that a follow-up request has its own indicator up before
            // this one goes.
            if (loadingIndicatorID is { } id) UI.StopLoading(id);
        }
    }
}
