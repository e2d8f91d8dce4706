/*
 * Shows one level at a time and gives it the button of its kind. SetLevelData looks up the kind,
 * SetNodeButton finds or creates the button, and UpdateActiveNodeButton derives its state from the
 * level that the controller displays as current. Buttons are kept by kind and only hidden when
 * another takes over, so a node that scrolls to a new level can use them again. The configuration
 * has to be set before the first level, as no button is made without it, and so do the pointer
 * hooks, as a button is connected only when it is created.
 */
using NodeState = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeState;
using NodeType = Game.LevelMap.KDREventsHubSagaMapNodeButtonBase.NodeType;

namespace Game.LevelMap;

/// <summary>The place of one level. It shows other levels as the map scrolls, each with the button of its kind.</summary>
public class KDREventsHubSagaMapLevelNode : Element
{
    private const float NODE_SCALE_DURATION = 0.2f, UnlockedPause = 0.5f;

    private readonly Dictionary<NodeType, KDREventsHubSagaMapNodeButtonBase> buttons = [];
    private KDREventsHubSagaMapConfigData? sagaMapConfigData;
    private MapPointerHooks? hooks;

    /// <summary>Null before the first level.</summary>
    public KDREventsHubSagaMapNodeButtonBase? activeButton { get; private set; }

    public int levelIndex { get; private set; } = -1;

    /// <summary>
    /// Counted from 1, like the keys of specialNodeLocations and the current level it is compared
    /// with; 0 before the first level.
    /// </summary>
    public int levelNumber => levelIndex + 1;

    /// <summary>Hidden until somebody shows it.</summary>
    public StarRow starGroupContainer => field ??= Add(new StarRow { Active = false });

    /// <summary>From the middle of the map's first element.</summary>
    public Vector2 PlaceOnMap => AnchoredPosition + ((Parent as Element)?.AnchoredPosition ?? default);

    /// <summary>
    /// The height depends on the active button, so the level has to be set first; without a button
    /// the marker stands on the node's middle.
    /// </summary>
    public Vector2 GetMarkerPosition() => PlaceOnMap + new Vector2(0, activeButton?.markerHeight ?? 0);

    public void SetSagaMapConfigData(KDREventsHubSagaMapConfigData config)
    {
        sagaMapConfigData = config;
        foreach (KDREventsHubSagaMapNodeButtonBase button in buttons.Values) button.sagaMapConfigData = config;
    }

    /// <summary>Before the first level is set.</summary>
    public void HookIntoPointerEvents(MapPointerHooks pointerHooks) => hooks = pointerHooks;

    public void SetLevelData(int index)
    {
        // Only the name is spared when the index stays the same. The button is updated anyway,
        // since the current level may have moved on.
        if (index != levelIndex) Name = $"Level {index + 1}";
        levelIndex = index;
        UpdateNodeButtonType();
    }

    public void UpdateNodeButtonType() =>
        SetNodeButton(sagaMapConfigData?.specialNodeLocations.GetValueOrDefault(levelNumber, NodeType.Normal) ?? NodeType.Normal);

    public void SetNodeButton(NodeType type)
    {
        if (sagaMapConfigData is not { } config) return;
        // An unknown kind returns here, before the old button is hidden, so the node keeps the
        // button it had.
        if ((buttons.GetValueOrDefault(type) ?? CreateButton(type, config)) is not { } button) return;
        if (button != activeButton) activeButton?.Active = false;
        (activeButton = button).Active = true;
        UpdateActiveNodeButton(config.sagaMapController.isUnlockNextLevelTransitionInProgress, animate: false);
    }

    /// <summary>After the configuration has changed, every button is drawn anew.</summary>
    public virtual void UpdateLeveNodeWithCurrentConfig()
    {
        // Hidden buttons are included, each with the state it already has; as that state does not
        // change, the redraw has to be forced. The kind is looked up afterwards, because the new
        // configuration may place special nodes elsewhere.
        foreach (KDREventsHubSagaMapNodeButtonBase button in buttons.Values) button.UpdateState(levelNumber, button.currentState, forceUpdateState: true);
        UpdateNodeButtonType();
    }

    /// <param name="unlockTransitionInProgress">The level to play still looks locked.</param>
    public void UpdateActiveNodeButton(bool unlockTransitionInProgress, bool animate)
    {
        if (activeButton is not { } button || sagaMapConfigData?.sagaMapController.currentDisplayedLevel is not { } current) return;
        bool isToPlay = levelNumber == current && !unlockTransitionInProgress;
        // With 7 as the current level, 6 is achieved, 7 unlocked and 8 locked. During the unlock
        // transition 7 falls through to locked, as it is not below itself.
        button.UpdateState(levelNumber, isToPlay ? NodeState.Unlocked : levelNumber < current ? NodeState.Achieved : NodeState.Locked, false);
        if (isToPlay && animate)
        {
            // The effect waits until the button has grown. The state is read again then, because
            // the node may have scrolled to another level in the meantime.
            button.body.ScaleTo(button.selectedNodeScale, NODE_SCALE_DURATION, TweenEasing.Linear,
                () => button.ToggleHighestLevelEffect(button.currentState == NodeState.Unlocked));
            return;
        }
        // The 1 matters as much as the larger scale: a reused button may still be enlarged from
        // the level it showed before.
        button.body.Scale = isToPlay ? button.selectedNodeScale : 1;
        button.ToggleHighestLevelEffect(isToPlay);
    }

    /// <summary>The completion always comes, also from a node that has no button.</summary>
    public void PlayUnlockAnimation(Action? completed)
    {
        if (activeButton is null) completed?.Invoke();
        // The state changes only after the button's own animation, and before the caller is told,
        // so that completed finds the node unlocked.
        activeButton?.PlayUnlockAnimation(UnlockedPause, () =>
        {
            UpdateActiveNodeButton(unlockTransitionInProgress: false, animate: true);
            completed?.Invoke();
        });
    }

    private KDREventsHubSagaMapNodeButtonBase? CreateButton(NodeType type, KDREventsHubSagaMapConfigData config)
    {
        KDREventsHubSagaMapNodeButtonBase? button = type switch
        {
            NodeType.Normal => config.sagaMapDefinitions.nodeButton(),
            NodeType.Badge => config.sagaMapDefinitions.nodeButtonBadge(),
            NodeType.Decoration => config.sagaMapDefinitions.nodeButtonDecoration(),
            _ => null,
        };
        if (button is null)
        {
            KDRLogger.LogErrorFormat("Unable to instantiate new button: type {0} is not set up", type);
            return null;
        }
        Insert(0, button);
        button.sagaMapConfigData = config;
        if (hooks is not null) AssignButtonCallbacks(button, hooks);
        // Stored only after it is fully connected; later calls for this kind find it here and skip
        // the creation.
        return buttons[type] = button;
    }

    private void AssignButtonCallbacks(KDREventsHubSagaMapNodeButtonBase button, MapPointerHooks to)
    {
        // Presses and releases are passed on whether or not the button is interactable, so that
        // the map can also be dragged by a button that takes no clicks.
        button.onPointerDownEvent += to.OnPointerDown;
        button.onPointerDownWhileNotInteractable += to.OnPointerDown;
        button.onPointerUpEvent += to.OnPointerUp;
        button.onPointerUpWhileNotInteractable += to.OnPointerUp;
        button.onPointerDrag += to.OnDrag;
        button.onPointerDragEnded += to.OnPointerUp; // also outside the window, where a button ignores the release
        button.onPointerClickEvent += _ =>
        {
            if (button.currentState == NodeState.Locked) button.ShakeHead();
            // A locked level is reported too, after the shake. The number is read at the click, so
            // the handler stays right when the node shows another level.
            to.OnNodeClicked?.Invoke(levelNumber);
        };
    }
}

/// <summary>Where nodes send what the pointer does on them.</summary>
public sealed record MapPointerHooks(Action<Vector2> OnPointerDown, Action<Vector2> OnPointerUp, Action<Vector2> OnDrag, Action<int>? OnNodeClicked);
