using Game.Daily;
using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

/// <summary>Asks for a name until the server has accepted one or the player gives up. There is one such flow at a time.</summary>
public static class KDRNicknameConfig
{
    private static Flow Current => Stage.Current.Shared<Flow>();

    private static KDRNickname Nickname => KDRGameManagerBase.instance!.nicknameManager;

    /// <param name="failed">Called when the player gives up, before <paramref name="cancelled"/>.</param>
    /// <param name="nameOverride">Offered in place of the present name.</param>
    public static void Show(Action<string>? success = null, Action? failed = null, string? nameOverride = null,
        LocKey.KDR description = LocKey.KDR.NAME_PROMPT_DESCRIPTION, Action? cancelled = null)
    {
        Flow flow = Current;
        (flow.successCB, flow.failedCB, flow.cancelledCB, flow.nicknameBeingValidated) = (success, failed, cancelled, "");
        string offered = string.IsNullOrEmpty(nameOverride) ? Nickname.nickname : nameOverride;
        KDRNicknameDialog.Show(KDRLocalization.Get(LocKey.KDR.EDIT_NAME), KDRLocalization.Get(description),
            KDRLocalization.Get(LocKey.KDR.NAME_PROMPT_TEXTFIELD_PLACEHOLDER), KDRLocalization.Get(LocKey.KDR.CANCEL), KDRLocalization.Get(LocKey.KDR.OK),
            KDRNickname.HasValidNickname(offered) ? KDRUtil.EncodeStringForAndroidJava(offered) : null);
    }

    public static void AttemptToSetNickname(string name)
    {
        if (NicknameAnswers.FindFault(name) is { } fault)
        {
            OnNicknameError(fault, retryName: null);
            return;
        }
        Current.answers.Listen();
        Current.nicknameBeingValidated = name;
        NicknameAnswers.Send(name);
    }

    public static void OnNicknameCancelled()
    {
        Flow flow = Current;
        flow.answers.StopListening();
        (flow.failedCB + flow.cancelledCB)?.Invoke();
    }

    /// <summary>Names are registered with the server of the deals.</summary>
    public static KDRPlatformStrings? GetBaseURL() =>
        KDRPlayableWinningDealsManager.instance?.baseURL ?? KDRDailyChallengesManager.instance?.baseURL ?? ReportMissing("Base URL");

    public static KDRPlatformStrings? GetCreateAliasURL() =>
        KDRPlayableWinningDealsManager.instance?.createAliasURL ?? KDRDailyChallengesManager.instance?.createAliasURL ?? ReportMissing("Create Alias URL");

    private static KDRPlatformStrings? ReportMissing(string address)
    {
        KDRLogger.LogError($"Unable to find {address} asset on Winning Deals Manager or Daily Challenge Manager");
        return null;
    }

    private static void ConfirmationReturnResponse()
    {
        string name = Current.nicknameBeingValidated;
        if (KDRPlayerIDManager.instance is { } ids) ids.GetPlayerIDForUsername(name, _ => OnNicknameSuccess(name));
        else OnNicknameSuccess(name);
    }

    private static void OnNicknameSuccess(string name)
    {
        Nickname.SetUpdatedNickname(name);
        Current.answers.StopListening();
        Current.successCB?.Invoke(name);
    }

    private static void OnNicknameError(string message, string? retryName)
    {
        Flow flow = Current;
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.NICKNAME_ERROR_TITLE))
            .SetMainText(message)
            .SetImage(MessageBoxPictures.Warning)
            .SetButton1(KDRLocalization.Get(LocKey.KDR.CANCEL), OnNicknameCancelled, ButtonColor.Grey)
            .SetButton2(KDRLocalization.Get(LocKey.KDR.RETRY), () => Show(flow.successCB, flow.failedCB, retryName, cancelled: flow.cancelledCB), ButtonColor.Blue)
            .SetCancelAction(OnNicknameCancelled));
    }

    private sealed class Flow
    {
        public readonly NicknameAnswers answers = new(ConfirmationReturnResponse, message => OnNicknameError(message, Current.nicknameBeingValidated));
        public Action<string>? successCB;
        public Action? failedCB, cancelledCB;
        public string nicknameBeingValidated = "";
    }
}
