namespace Game.Competition;

/// <summary>The other way to ask for a name: it stays open until one is accepted, and says below the field what is wrong.</summary>
public sealed class KDRNicknamePopupController : PopupController<KDRNicknamePopupElementsBase>
{
    private readonly NicknameAnswers answers;
    private Action? dismissCallback;
    private Action<string>? nicknameUpdatedCallback;
    private string sentName = "";

    public KDRNicknamePopupController() : base(() => new KDRNicknamePopupElement()) => answers = new(OnAccepted, ShowWarning);

    /// <summary>As typed so far.</summary>
    public string nickname { get; private set; } = "";

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(elements =>
        {
            elements.nicknameStringUpdated += text => nickname = text;
            elements.SetUpdateButtonCallback(UpdateStoredNickname);
            elements.SetNicknameText(KDRGameManagerBase.instance!.nicknameManager.nickname);
        });
        answers.Listen();
    }

    /// <summary>It must close the popup, and also runs after a name was accepted.</summary>
    public void SetCancelButtonCallback(Action action)
    {
        dismissCallback = action;
        ForEachLayout(elements => elements.SetCancelButtonCallback(action));
    }

    public void SetNicknameUpdatedCallback(Action<string>? action) => nicknameUpdatedCallback = action;

    public void SetDescription(string text) => ForEachLayout(elements => elements.SetDescription(text));

    public override void ViewWillBeDismissed()
    {
        answers.StopListening();
        ForEachLayout(elements => elements.DisableInteractions());
    }

    private void UpdateStoredNickname()
    {
        if (NicknameAnswers.FindFault(nickname) is { } fault) ShowWarning(fault);
        else NicknameAnswers.Send(sentName = nickname);
    }

    // the player may have gone on typing: only what was sent is registered
    private void OnAccepted()
    {
        KDRGameManagerBase.instance!.nicknameManager.SetUpdatedNickname(sentName);
        nicknameUpdatedCallback?.Invoke(sentName);
        dismissCallback?.Invoke();
    }

    private void ShowWarning(string text) => ForEachLayout(elements => elements.SetWarningText(text));
}
