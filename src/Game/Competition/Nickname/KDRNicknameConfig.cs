/*
 * Runs the name dialog and takes the names entered through the server's check. Show remembers the
 * caller's callbacks and opens the dialog, whose answer comes back through AttemptToSetNickname or
 * OnNicknameCancelled. A name without a fault joins the queue together with its caller;
 * ValidateNext sends the first in line, and the answer leads to OnNicknameSuccess or
 * OnNicknameRefused. Both take the name off through TakeAnsweredName, which starts the next check.
 * The state lives in a Flow shared through the current Stage.
 */
using Game.Daily;
using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

/// <summary>Asks for a name until the server has accepted one or the player gives up. He may open the dialog again before the
/// server has answered: the names are checked one after the other, and the last one stays.</summary>
public static class KDRNicknameConfig
{
    private static Flow Current => Stage.Current.Shared<Flow>();

    private static KDRNickname Nickname => KDRGameManagerBase.instance!.nicknameManager;

    /// <param name="failed">Called when the player gives up, before <paramref name="cancelled"/>.</param>
    /// <param name="nameOverride">Offered in place of the present name.</param>
    public static void Show(Action<string>? success = null, Action? failed = null, string? nameOverride = null,
        LocKey.KDR description = LocKey.KDR.NAME_PROMPT_DESCRIPTION, Action? cancelled = null)
    {
        // Replaces the caller of an earlier dialog. Names already in the queue are not affected,
        // as they carry their own.
        Current.caller = new(success, failed, cancelled);
        string offered = string.IsNullOrEmpty(nameOverride) ? Nickname.nickname : nameOverride;
        KDRNicknameDialog.Show(KDRLocalization.Get(LocKey.KDR.EDIT_NAME), KDRLocalization.Get(description),
            KDRLocalization.Get(LocKey.KDR.NAME_PROMPT_TEXTFIELD_PLACEHOLDER), KDRLocalization.Get(LocKey.KDR.CANCEL), KDRLocalization.Get(LocKey.KDR.OK),
            KDRNickname.HasValidNickname(offered) ? KDRUtil.EncodeStringForAndroidJava(offered) : null);
    }

    public static void AttemptToSetNickname(string name)
    {
        // A fault found here costs no request. The retry then offers the present name, since
        // retryName is null.
        if (NicknameAnswers.FindFault(name) is { } fault)
        {
            OnNicknameError(fault, retryName: null, Current.caller);
            return;
        }
        Current.namesToValidate.Enqueue((name, Current.caller));
        // A count of 1 means that the queue was empty and no check is running. With a count of 2
        // the earlier name is still with the server, and TakeAnsweredName sends this one after its
        // answer.
        if (Current.namesToValidate.Count == 1) ValidateNext();
    }

    public static void OnNicknameCancelled() => Current.caller.Cancel();

    /// <summary>Names are registered with the server of the deals.</summary>
    public static KDRPlatformStrings? GetBaseURL() =>
        KDRPlayableWinningDealsManager.instance?.baseURL ?? KDRDailyChallengesManager.instance?.baseURL ?? ReportMissing("Base URL");

    public static KDRPlatformStrings? GetCreateAliasURL() =>
        KDRPlayableWinningDealsManager.instance?.createAliasURL ?? KDRDailyChallengesManager.instance?.createAliasURL ?? ReportMissing("Create Alias URL");

    /// <summary>
    /// Returns null so that it can stand at the end of a ?? chain.
    /// </summary>
    private static KDRPlatformStrings? ReportMissing(string address)
    {
        KDRLogger.LogError($"Unable to find {address} asset on Winning Deals Manager or Daily Challenge Manager");
        return null;
    }

    private static void ValidateNext()
    {
        // Listening comes before sending, so that an answer given at once isn't missed.
        Current.answers.Listen();
        NicknameAnswers.Send(Current.namesToValidate.Peek().Name);
    }

    private static void ConfirmationReturnResponse()
    {
        // The name counts as accepted whether or not an id was found. It stays first in the queue
        // during the lookup, which holds back the next one.
        if (KDRPlayerIDManager.instance is { } ids) ids.GetPlayerIDForUsername(Current.namesToValidate.Peek().Name, _ => OnNicknameSuccess());
        else OnNicknameSuccess();
    }

    private static void OnNicknameSuccess()
    {
        (string name, Caller caller) = TakeAnsweredName();
        // The name must be stored before the callback runs: the multiplayer manager's callback
        // goes on to look up an id by the stored nickname.
        Nickname.SetUpdatedNickname(name);
        caller.Success?.Invoke(name);
    }

    private static void OnNicknameRefused(string message)
    {
        (string name, Caller caller) = TakeAnsweredName();
        OnNicknameError(message, name, caller);
    }

    private static (string Name, Caller Caller) TakeAnsweredName()
    {
        (string, Caller) answered = Current.namesToValidate.Dequeue();
        if (Current.namesToValidate.Count > 0) ValidateNext();
        else Current.answers.StopListening();
        return answered;
    }

    /// <summary>
    /// Takes the caller as a parameter because a dialog opened meanwhile may have replaced
    /// Current.caller; cancel and retry must reach the one whose name failed.
    /// </summary>
    private static void OnNicknameError(string message, string? retryName, Caller caller)
    {
        KDRUIManager ui = KDRUIManager.instance!;
        ui.ShowMessageBox(ui.CreateMessageBox()
            .SetTitle(KDRLocalization.Get(LocKey.KDR.NICKNAME_ERROR_TITLE))
            .SetMainText(message)
            .SetImage(MessageBoxPictures.Warning)
            .First(LocKey.KDR.CANCEL, ButtonColor.Grey, caller.Cancel)
            .Second(LocKey.KDR.RETRY, ButtonColor.Blue, () => Show(caller.Success, caller.Failed, retryName, cancelled: caller.Cancelled))
            .SetCancelAction(caller.Cancel));
    }

    private sealed class Flow
    {
        public readonly NicknameAnswers answers = new(ConfirmationReturnResponse, OnNicknameRefused);
        public readonly Queue<(string Name, Caller Caller)> namesToValidate = new(); // the first one is with the server
        public Caller caller = new(null, null, null); // of the dialog that was opened last
    }

    private sealed record Caller(Action<string>? Success, Action? Failed, Action? Cancelled)
    {
        /// <summary>
        /// Adding delegates copes with nulls: with one set, that one runs, and with neither the sum
        /// is null and nothing is called.
        /// </summary>
        public void Cancel() => (Failed + Cancelled)?.Invoke();
    }
}
