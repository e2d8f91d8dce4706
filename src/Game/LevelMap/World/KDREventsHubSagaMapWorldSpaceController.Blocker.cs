namespace Game.LevelMap;

// A blocker stops the player at a level until its time is over or a video has been watched.
public partial class KDREventsHubSagaMapWorldSpaceController
{
    private const string BLOCKER_TIMER_STATE = "BlockerTimerState", BLOCKER_UNBLOCK_TIME = "BlockerUnblockTime";

    public enum BlockerState { NotStarted = 0, InProgress = 1, Completed = 2 }

    public event Action? onLevelBlockerStateUpdated;

    public BlockerState blockerTimerState { get; set; }

    public DateTime blockerUnblockTime { get; set; }

    /// <summary>-1 for none.</summary>
    public int GetBlockerLevel() => scroller?.blockerLevel ?? -1;

    /// <summary>The gate of a level that is free opens when the map is seen again.</summary>
    public bool IsLevelBlocked(int level) => level == GetBlockerLevel() && blockerTimerState switch
    {
        BlockerState.InProgress => KDRDateTime.Now < blockerUnblockTime,
        var state => state != BlockerState.Completed,
    };

    /// <summary>A video should be kept ready.</summary>
    public bool ShouldActivateRewardedVideo() =>
        KDRAdManager.IfEnabled is not null && (IsLevelBlocked(currentDisplayedLevel) || IsLevelBlocked(currentDisplayedLevel + 1));

    /// <param name="unblockTime">Counts when the next level is the blocked one.</param>
    public void OnDealCompleted(int nextLevel, DateTime unblockTime)
    {
        currentDisplayedLevel = nextLevel;
        if (nextLevel == GetBlockerLevel()) (blockerTimerState, blockerUnblockTime) = (BlockerState.InProgress, unblockTime);
        else if (blockerTimerState == BlockerState.InProgress) // the player has passed a gate that he hasn't seen open
        {
            ResetBlockerTimer();
            UpdateBlockedLevel(shouldAnimate: false);
        }
    }

    /// <summary>The reward of a video, with the map open or closed: the gate opens, and the player gets to the level behind it.</summary>
    /// <param name="allowInput">It is off while the gate opens.</param>
    public void PlayRewardedLevel(int level, Action<bool> allowInput, Action deal)
    {
        KDRGameManagerBase game = KDRGameManagerBase.instance!;
        game.gameLogicBase.SetDontShowNextInterstitial();
        allowInput(false);
        if (level != GetBlockerLevel())
        {
            Play();
            return;
        }
        blockerTimerState = BlockerState.Completed;
        game.SavePreferences(ignoreMinTimeBetweenSavesRule: true); // the next save comes with the deal, when the gate has opened
        UnblockLevel(Play);

        void Play()
        {
            allowInput(true);
            deal();
        }
    }

    /// <summary>Opens the gate and moves it on. The completion comes at once when there is none.</summary>
    public void UnblockLevel(Action? onComplete)
    {
        if (scroller is not { blockerLevel: >= 0 } blocked)
        {
            onComplete?.Invoke();
            return;
        }
        blockerTimerState = BlockerState.Completed;
        blocked.PlayUnblockAnimation(() =>
        {
            onComplete?.Invoke();
            UpdateBlockedLevel(shouldAnimate: true);
        });
    }

    public void UpdateBlockedLevel(bool shouldAnimate)
    {
        if (sagaMapWorldSpaceScrollView is not { } view) return;
        if (!view.IsBlockerEnabled || currentDisplayedLevel <= 1) ResetBlockerTimer();
        if (view.UpdateBlockedLevel(currentDisplayedLevel, isWaiting: blockerTimerState == BlockerState.InProgress))
        {
            if (blockerTimerState == BlockerState.Completed) ResetBlockerTimer();
            if (shouldAnimate) view.scroller.PlayBlockAnimation(onComplete: null);
        }
        onLevelBlockerStateUpdated?.Invoke();
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(BLOCKER_TIMER_STATE, (int)blockerTimerState);
        writer.SetDateTime(BLOCKER_UNBLOCK_TIME, blockerUnblockTime);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        blockerTimerState = (BlockerState)reader.GetInt(BLOCKER_TIMER_STATE, 0);
        blockerUnblockTime = reader.GetDateTime(BLOCKER_UNBLOCK_TIME, default);
    }

    private void InitializeLevelBlocker(KDREventsHubSagaMapProceduralVerticalScroller on)
    {
        on.InitializeLevelBlocker(onBlockerTimerFinished: () => UnblockLevel(onComplete: null));
        UpdateBlockedLevel(shouldAnimate: false);
        ShowBlockerTime();
    }

    private void ShowBlockerTime()
    {
        if (blockerTimerState == BlockerState.InProgress) scroller?.levelBlocker?.SetUnblockTime(blockerUnblockTime);
    }

    private void ResetBlockerTimer()
    {
        blockerTimerState = BlockerState.NotStarted;
        scroller?.levelBlocker?.CancelUnblockTimer();
    }
}
