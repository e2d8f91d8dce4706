namespace Game.LevelMap;

// The way from the level just won to the next. Input is off until the marker stands there, so every step ends, whatever is missing.
public partial class KDREventsHubSagaMapWorldSpaceController
{
    private const float PauseSeconds = 0.25f, pathFillDuration = 0.5f;
    private const TweenEasing pathFillTweenCurve = TweenEasing.CubeIn;

    private Action? onNodeBlocked;

    /// <summary>Set it before the map opens after a win: the new level then looks locked until the transition has ended.</summary>
    public bool isUnlockNextLevelTransitionInProgress { get; set; }

    public void ShowPathToHighestLevelLocked() => scroller?.GetPathSegmentStartingAtLevel(currentDisplayedLevel - 1)?.SetLockedState(true);

    /// <param name="onComplete">Has to switch the input on again. It doesn't wait for the level to open, unless a blocker stands there.</param>
    public void TransitionFromLastLevelToCurrentLevel(Action? onComplete)
    {
        KDRUIManager.instance?.DisableInput();
        UpdateSagaMapNodeForLevel(currentDisplayedLevel - 1);
        bool isBlocked = IsLevelBlocked(currentDisplayedLevel);
        MapTweens.After(PauseSeconds, Scroll);

        void Scroll()
        {
            if (sagaMapWorldSpaceScrollView is { } view) view.AttemptToScrollSagaMapToLevel(currentDisplayedLevel, Walk);
            else Walk();
        }

        void Walk() => MapTweens.After(PauseSeconds, () => SelectHighestUnlockedLevel(End, onMarkerLanded: isBlocked ? null : Complete));

        void End()
        {
            isUnlockNextLevelTransitionInProgress = false;
            if (isBlocked)
            {
                onNodeBlocked?.Invoke();
                ShowBlockerTime();
            }
            Complete();
        }

        void Complete()
        {
            onComplete?.Invoke();
            onComplete = null;
        }
    }

    /// <summary>The path fills, the marker walks along it, and the level at its end opens.</summary>
    public void SelectHighestUnlockedLevel(Action onComplete, Action? onMarkerLanded = null)
    {
        int level = currentDisplayedLevel;
        if (scroller is not { } map || map.GetPathSegmentStartingAtLevel(level - 1) is not { } segment)
        {
            onComplete();
            return;
        }
        UISounds.Play(hooks => hooks.sagaMapUnlockMovement);
        map.MoveLevelMarkerToNode(level, pathFillDuration, pathFillTweenCurve);
        segment.GetPathFillTween(pathFillDuration, delay: 0, pathFillTweenCurve, () =>
        {
            onMarkerLanded?.Invoke();
            if (map.GetNodeForLevel(level) is { } node) node.PlayUnlockAnimation(onComplete);
            else onComplete();
        }).Start();
    }

    /// <summary>Any level but the one to play shows how it stands now.</summary>
    public void UpdateSagaMapNodeForLevel(int level)
    {
        if (level != currentDisplayedLevel) scroller?.GetNodeForLevel(level)?.UpdateActiveNodeButton(false, animate: false);
    }
}
