/*
 * Keeps an event's button on the table in step with its rules and its remaining time. Init
 * subscribes to the changes that can show or hide it, and these lead to SetButtonVisible, which
 * asks the rules and passes a change on to the layouts. DoUpdate watches for the winning sequence,
 * sets whether the button can be pressed and renews the time. A subclass supplies the seconds and
 * their text, and hands in the medallion through ShowIcon.
 */
using Game.EventArt;

namespace Game.Events;

/// <summary>Whether an event's button is seen on the table, and where.</summary>
public interface IEventButtonRules
{
    bool ShouldShowPlayfieldButton();

    bool ShouldShowPlayfieldButtonOnRight(KDRLayout layout, bool isRightHandMode);

    bool ShouldPlayfieldButtonMatchToolbarHeight(KDRLayout layout);
}

/// <summary>An event's medallion and its time in a lower corner of the table.</summary>
public abstract class EventButtonController(IEventButtonRules rules, Func<KDREventsPlayfieldButtonElements> build)
    : KDRMultiLayoutUI<KDREventsPlayfieldButtonElements>(build), KDRIPersistentUI, KDRIHandednessChangedHandler, IToolbarCompanion
{
    private const int SecondsShownBelow = 3600;

    private int? shownTime;
    private bool isAllowed = true, wasShowPlaying;

    public float HeightAboveToolbar => currentlyDisplayedElement.GetHeightAboveToolbar();

    /// <summary>Null without an event.</summary>
    protected abstract int? SecondsLeft { get; }

    /// <summary>
    /// Read only when the rounded time changes, so from an hour upwards a text with seconds in it
    /// would stand still for a minute.
    /// </summary>
    protected abstract string TimeLeftText { get; }

    protected static KDRUIManager UI => KDRUIManager.instance!;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Active = true;
        KDRGameManagerBase.instance!.baseSettings.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
        UI.OnViewDismissed.Subscribe(RefreshVisibility);
        UI.toolBar.onCrossPromoTrayToggled.Subscribe(_ => RefreshVisibility());
        UI.persistentViews.Add(this);
        UI.AddToolbarCompanion(this);
        RefreshVisibility();
    }

    /// <param name="visible">True leaves it to the rules.</param>
    public void SetButtonVisible(bool visible)
    {
        bool isSeen = visible && rules.ShouldShowPlayfieldButton();
        // Most refreshes change nothing, and leaving here spares the bottom bar a new layout.
        if (isSeen == currentlyDisplayedElement.playfieldButton.Active) return;
        ForEachLayout(elements => elements.SetButtonVisible(isSeen));
        UI.OnBottomBarHeightChanged();
    }

    public void RefreshVisibility() => SetButtonVisible(true);

    /// <summary>While cards are dealt it takes no press in any case.</summary>
    public void SetButtonsInteraction(bool canInteract) => isAllowed = canInteract;

    public void SetEventButtonPressedCallback(Action listener) => ForEachLayout(elements => elements.playfieldButton.Clicked = listener);

    public void OnToolbarToggled(bool isShowing) => ForEachLayout(elements => elements.OnToolbarToggled(isShowing));

    public virtual void HandleHandednessChanged(KDRHandedness handedness) => ForEachLayout(elements => elements.UpdateLayout());

    public override void HandleScreenSizeChanged(KDRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        RefreshVisibility();
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        KDRGameLogic logic = KDRGameManagerBase.instance!.gameLogicBase;
        // Has to come before the return for a hidden button, or one that the rules hid during the
        // sequence would not come back at its end.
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

    protected void ShowIcon(EventPicture? icon)
    {
        // Forgetting the time makes UpdateTimerText write the label again, even if the same second
        // was shown before.
        shownTime = null;
        ForEachLayout(elements => elements.SetIcon(icon));
        SetButtonVisible(true);
        UpdateTimerText();
    }

    private void UpdateTimerText()
    {
        if (SecondsLeft is not { } seconds) return;
        // In the last hour each second counts, before that only whole minutes: 3599 stays 3599,
        // but 3725 becomes 3720, so the text is next renewed at 3719, which becomes 3660.
        int time = seconds < SecondsShownBelow ? seconds : seconds - seconds % 60;
        if (time == shownTime) return;
        shownTime = time;
        ForEachLayout(elements => elements.SetTimerText(TimeLeftText));
    }
}
