/*
 * Requests a copy of the player's data and reports how far it is. The flow first checks that the
 * service answers, then either asks for the status of an earlier request or has the player confirm
 * a new one. A new request stores its claim code and time, which the manager saves and loads with
 * the preferences. The code goes into the status address and the public page's address, and both
 * kinds of reply end in ShowPortabilityStatus.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Services;

// A copy of the player's data. The service gathers it, and gives a claim code for it.
public partial class KDRUserDataRightsManager
{
    private const double DaysARequestIsValid = 365;

    private readonly KDRPlatformStrings portabilityURL = new("DataRightsExportPath"), portabilityStatusURL = new("DataRightsExportStatusPath");
    private readonly KDRPlatformStrings publicPortabilityStatusURL = new("DataRightsExportPage");

    private string portabilityRequestClaimCode = "";
    private DateTime portabilityRequestDateTime;

    /// <summary>
    /// Both are needed: the page's address has a place for the claim code and leads nowhere useful
    /// without it.
    /// </summary>
    public bool HasResultsWebSite => publicPortabilityStatusURL.IsSet && HasClaimCode;

    // dots alone would be a step in a path, however they are escaped
    private bool HasClaimCode => portabilityRequestClaimCode.Trim('.').Length > 0;

    public void StartPortabilityRequestFlow() => StartGDPRServiceFlow(() =>
    {
        if (HasValidPortabilityRequest()) GetGDPRPortabilityRequestStatus();
        else ShowPortabilityPrompt();
    });

    public void GoToPortabilityResultsWebSite()
    {
        if (HasResultsWebSite) Stage.Platform.Window.OpenAddress(WithClaimCode(publicPortabilityStatusURL));
    }

    /// <summary>
    /// Exactly 365 days still count. With no usable code the date isn't looked at, so its default
    /// value does no harm.
    /// </summary>
    private bool HasValidPortabilityRequest() => HasClaimCode && (KDRDateTime.Now - portabilityRequestDateTime).TotalDays <= DaysARequestIsValid;

    private void GetGDPRPortabilityRequestStatus() => AskForStatus(KDRRESTMethod.GET, WithClaimCode(portabilityStatusURL), ShowPortabilityStatus);

    private void ShowPortabilityPrompt()
    {
        KDRUserDataRightsConfirmationController screen = CreateConfirmation(
            LocKey.KDR.GDPR_SETTINGS_PORTABILITY, LocKey.KDR.GDPR_CONFIRMATION_PORTABILITY_BODY, LocKey.KDR.GDPR_CCPA_CONFIRMATION_PORTABILITY_CODE);
        screen.SetCopyConfirmButton(() =>
        {
            GiveGDPRConsent(MakePortabilityRequest);
            // Counts the press and not the outcome: it is logged whatever comes of the consent
            // call.
            DataRightsAnalytics.ExportRequested();
        });
        UI.ShowView(screen);
    }

    private void MakePortabilityRequest() => AskForStatus(KDRRESTMethod.POST, portabilityURL.platformValue, status =>
    {
        (portabilityRequestClaimCode, portabilityRequestDateTime) = (status.claimCode ?? "", KDRDateTime.Now);
        // Saved at once, even if the last save was a moment ago. Were the code lost, the next
        // start would offer a new request instead of the status of this one.
        KDRGameManagerBase.instance!.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        ShowPortabilityStatus(status);
    });

    private void AskForStatus(KDRRESTMethod method, string path, Action<PortabilityRequestStatusResponse> onStatus) =>
        MakeGDPRServerAPICall(method, path, new(isAwaited: true, reply =>
        {
            // Read gives null for malformed JSON and also for the JSON literal null, and both end
            // in the error message.
            if (PortabilityRequestStatusResponse.Read(reply) is { } status) onStatus(status);
            else ShowProcessError();
        }));

    private void ShowPortabilityStatus(PortabilityRequestStatusResponse status)
    {
        KDRUserDataRightsRequestStatusController screen = UI.CreateUserDataRightsRequestStatusPopup();
        screen.SetStatusText(status.GetRequestStatusString());
        // Shows the stored code and not the reply's, which may be null.
        screen.SetClaimCode(portabilityRequestClaimCode);
        UI.ShowView(screen);
    }

    /// <summary>
    /// Escaping keeps the code within its place in the address: "a/b" becomes "a%2Fb" and adds no
    /// step to the path.
    /// </summary>
    private string WithClaimCode(KDRPlatformStrings format) => format.platformValue.Replace("{0}", Uri.EscapeDataString(portabilityRequestClaimCode));

    [JsonSerializable(typeof(PortabilityRequestStatusResponse))]
    private sealed partial class ExportJson : JsonSerializerContext;

    private sealed record PortabilityRequestStatusResponse(string? claimCode, string? requestStatus)
    {
        /// <summary>Null for a reply of another form.</summary>
        public static PortabilityRequestStatusResponse? Read(string json)
        {
            try
            {
                return JsonSerializer.Deserialize(json, ExportJson.Default.PortabilityRequestStatusResponse);
            }
            catch (JsonException)
            {
                return null;
            }
        }

        /// <summary>
        /// A missing or unknown status reads as received. The comparison is exact, so "completed"
        /// in lower case would do so too.
        /// </summary>
        public string GetRequestStatusString() => KDRLocalization.Get(requestStatus switch
        {
            "Completed" => LocKey.KDR.GDPR_PORTABILITY_STATUS_READY,
            "In Progress" or "Opened" => LocKey.KDR.GDPR_PORTABILITY_STATUS_IN_PROGRESS,
            _ => LocKey.KDR.GDPR_PORTABILITY_STATUS_RECEIVED,
        });
    }
}
