namespace Game.Competition;

/// <summary>What the dialog and the popup have in common: they send a name, and hear that it is accepted or why not.</summary>
internal sealed class NicknameAnswers(Action onAccepted, Action<string> onRefused)
{
    private static KDRNickname Nickname => KDRGameManagerBase.instance!.nicknameManager;

    /// <summary>Null for a name that is worth sending.</summary>
    public static string? FindFault(string? name) => KDRNickname.HasValidNickname(name) ? null
        : KDRLocalization.Get(string.IsNullOrEmpty(name) ? LocKey.KDR.NO_TEXT_INVALID_ENTRY_MESSAGE : LocKey.KDR.SELECT_ANOTHER_NICKNAME_MESSAGE);

    public static void Send(string name) => Nickname.AttemptNicknameUpdate(name, KDRNicknameConfig.GetBaseURL(), KDRNicknameConfig.GetCreateAliasURL());

    public void Listen()
    {
        StopListening();
        KDRINicknameServer server = Nickname.nicknameServer;
        server.confirmationMessageReceived += onAccepted;
        server.duplicateResponseReceived += OnDuplicate;
        server.errorMessageReceived += OnError;
    }

    public void StopListening()
    {
        KDRINicknameServer server = Nickname.nicknameServer;
        server.confirmationMessageReceived -= onAccepted;
        server.duplicateResponseReceived -= OnDuplicate;
        server.errorMessageReceived -= OnError;
    }

    private void OnDuplicate() => onRefused(KDRLocalization.Get(LocKey.KDR.DUPLICATE_NICKNAME_MESSAGE));

    private void OnError() =>
        onRefused(KDRLocalization.Get(KDRUtil.IsInternetAvailable() ? LocKey.KDR.SERVER_ERROR_MESSAGE : LocKey.KDR.NO_INTERNET_ERROR_MESSAGE));
}
