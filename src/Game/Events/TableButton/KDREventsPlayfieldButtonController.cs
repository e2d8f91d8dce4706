namespace Game.Events;

/// <summary>The event's medallion and its time in a lower corner of the table. The hub decides when it is seen.</summary>
public sealed class KDREventsPlayfieldButtonController(KDREventsHubManager hub) : KDRMultiLayoutUI<KDREventsPlayfieldButtonElements>(() => new(hub)),
    KDRIPersistentUI, KDRIHandednessChangedHandler, IToolbarCompanion
{
    private const int SecondsShownBelow = 3600;

    private KDRIEventInstance? eventToShow;
    private int? shownTime;
    private bool isAllowed = true, wasShowPlaying;

    public float HeightAboveToolbar => currentlyDisplayedElement.GetHeightAboveToolbar();

    private static KDRUIManager UI => KDRUIManager.instance!;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Active = true;
        if (hub.GetEventToShowOnPlayfieldButton() is { } shown) SetEvent(shown);
        KDRGameManagerBase.instance!.baseSettings.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
        UI.OnViewDismissed.Subscribe(RefreshVisibility);
        UI.persistentViews.Add(this);
        UI.AddToolbarCompanion(this);
        RefreshVisibility();
    }

    public void SetEvent(KDRIEventInstance eventInstance)
    {
        (eventToShow, shownTime) = (eventInstance, null);
        ForEachLayout(elements => elements.SetIcon(eventInstance));
        SetButtonVisible(true);
        UpdateTimerText();
    }

    /// <param name="visible">True leaves it to the hub's rules.</param>
    public void SetButtonVisible(bool visible)
    {
        bool isSeen = visible && hub.ShouldShowPlayfieldButton();
        if (isSeen == currentlyDisplayedElement.playfieldButton.Active) return;
        ForEachLayout(elements => elements.SetButtonVisible(isSeen));
        UI.OnBottomBarHeightChanged();
    }

    public void RefreshVisibility() => SetButtonVisible(true);

    /// <summary>While cards are dealt it takes no press in any case.</summary>
    public void SetButtonsInteraction(bool canInteract) => isAllowed = canInteract;

    public void SetEventButtonPressedCallback(Action listener) => ForEachLayout(elements => elements.playfieldButton.Clicked = listener);

    public void OnToolbarToggled(bool isShowing) => ForEachLayout(elements => elements.OnToolbarToggled(isShowing));

    public void HandleHandednessChanged(KDRHandedness handedness) => ForEachLayout(elements => elements.UpdateLayout());

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        RefreshVisibility();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        KDRGameLogic logic = KDRGameManagerBase.instance!.gameLogicBase;
        if (logic.IsDoingWinningSequence() != wasShowPlaying)
        {
            wasShowPlaying = !wasShowPlaying;
            RefreshVisibility();
        }
        KDRButton button = currentlyDisplayedElement.playfieldButton;
        if (!button.ActiveInTree) return;
        button.Interactable = isAllowed && logic.gameState != KDRGameLogic.State.Dealing;
        UpdateTimerText();
    }

    private void UpdateTimerText()
    {
        if (eventToShow is null) return;
        int seconds = (int)Math.Floor(eventToShow.GetTimeRemainingInEvent().TotalSeconds);
        int time = seconds < SecondsShownBelow ? seconds : seconds - seconds % 60;
        if (time == shownTime) return;
        shownTime = time;
        ForEachLayout(elements => elements.SetTimerText(hub.GetTimeLeftString(eventToShow, addLabel: false, eventButtonTimer: true)));
    }
}
