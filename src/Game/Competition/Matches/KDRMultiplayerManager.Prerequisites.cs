/*
 * Leads a match request through its conditions by a chain of callbacks.
 * HandleMultiplayerPrerequisites asks for a nickname if there is none, OnMultiplayerNicknameSet
 * goes on to the player's id, and OnPlayerIDSet to OnMultiplayerPrerequisitesMet, which checks the
 * network and calls DoRequestMultiplayerMatch. A condition that holds already is passed at once,
 * without dialog or lookup. handlingMultiplayerPrerequisites stays true from the start of the
 * chain until it has succeeded or failed, and loadingScreenRequestID holds the spinner that the id
 * lookup and the match request share.
 */
namespace Game.Competition;

// Before a match is asked for: a nickname, then the player's id, then a network.
public abstract partial class KDRMultiplayerManager
{
    private const float SecondsBeforeMatchSpinner = 0.25f;

    private uint loadingScreenRequestID;

    public bool handlingMultiplayerPrerequisites { get; private set; }

    public virtual bool AreMultiplayerPrerequisitesMet() => HasValidMultiplayerNickname() && HasValidPlayerID();

    public virtual bool HasValidMultiplayerNickname() => GameManager.nicknameManager.HasValidNickname();

    public virtual bool HasValidPlayerID() => KDRPlayerIDManager.instance?.HasValidPlayerID() == true;

    protected virtual void HandleMultiplayerPrerequisites()
    {
        (handlingMultiplayerPrerequisites, shouldShowNextInterstitialAd) = (true, false);
        if (HasValidMultiplayerNickname()) OnMultiplayerNicknameSet();
        else PromptForMultiplayerNickname(OnMultiplayerNicknameSet);
    }

    protected virtual void PromptForMultiplayerNickname(Action onNicknameSet)
    {
        // The name handed over can be ignored: KDRNicknameConfig stores it in the nicknameManager
        // before it calls back, and FetchPlayerID reads it there.
        KDRNicknameConfig.Show(_ => onNicknameSet(), description: LocKey.KDR.NAME_PROMPT_MULTIPLAYER_DESCRIPTION, cancelled: () =>
        {
            OnMultiplayerPrerequisitesFailed();
            KDRAnalyticsManager.FirePopupClickedEvent(KDRAnalyticsKeys.MULTI_PLAYER_USER_NAME, KDRLocalization.GetEnglishString(LocKey.KDR.CANCEL));
        });
        KDRAnalyticsManager.FirePopupShownEvent(KDRAnalyticsKeys.MULTI_PLAYER_USER_NAME);
    }

    protected virtual void OnMultiplayerNicknameSet()
    {
        if (HasValidPlayerID()) OnPlayerIDSet(wasSet: true);
        else FetchPlayerID();
        KDRAnalyticsManager.FirePopupClickedEvent(KDRAnalyticsKeys.MULTI_PLAYER_USER_NAME, KDRLocalization.GetEnglishString(LocKey.KDR.OK));
    }

    protected virtual void FetchPlayerID()
    {
        StartLoading(KDRLoadingIndicator.DEFAULT_DISPLAY_DELAY, isAdPlacement: false);
        KDRPlayerIDManager.instance!.GetPlayerIDForUsername(GameManager.nicknameManager.nickname, OnPlayerIDSet);
    }

    protected virtual void OnPlayerIDSet(bool wasSet)
    {
        StopLoading();
        if (wasSet)
        {
            OnMultiplayerPrerequisitesMet();
            return;
        }
        UI.ShowNetworkNotAvailableMessageBox(null);
        OnMultiplayerPrerequisitesFailed();
    }

    protected void OnMultiplayerPrerequisitesFailed() => handlingMultiplayerPrerequisites = false;

    protected virtual void OnMultiplayerPrerequisitesMet()
    {
        handlingMultiplayerPrerequisites = false;
        // The network is checked here and not earlier, because RequestMultiplayerMatch jumps
        // straight to this method when name and id are there.
        if (!IsServerReachable)
        {
            UI.ShowNetworkNotAvailableMessageBox(() => UI.ShowPlayMenu());
            return;
        }
        // This spinner outlives the method: OnMultiplayerMatchRequestCompleted takes it down when
        // the reply is in.
        StartLoading(SecondsBeforeMatchSpinner, isAdPlacement: true);
        DoRequestMultiplayerMatch();
    }

    // nobody could end an earlier one whose id is forgotten
    private void StartLoading(float showDelay, bool isAdPlacement)
    {
        StopLoading();
        loadingScreenRequestID = UI.StartLoading(null, showDelay, cancelable: false, isAdPlacement);
    }

    private void StopLoading()
    {
        UI.StopLoading(loadingScreenRequestID);
        loadingScreenRequestID = 0;
    }
}
