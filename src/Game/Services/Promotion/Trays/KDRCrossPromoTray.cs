/*
 * Slides a tray between its open and closed places, fades it, and reports the opening once it has
 * arrived. ToggleCrossPromoTray starts or reverses a slide, and TweenFinished ends it, whether a
 * tweener calls it or a toggle of zero seconds does. The pair of opened and tweening holds the
 * whole state: opened changes at the end of a slide or when one is reversed. Subclasses join in
 * through OnTrayWillOpen, TriggerImpressionsOnVisibleButtons, OnTrayOpen and OnTrayClose. Init and
 * SetTrayOpenPosition belong before the first toggle.
 */
namespace Game.Services;

/// <summary>A panel of promotions that slides between two places above the window's lower edge.</summary>
public partial class KDRCrossPromoTray : Element
{
    public const float ToggleSeconds = 0.25f;

    private Vector2 openedPosition;
    private KDRTweenerBase? trayTweener, fadeTweener;
    private bool opened; // what the last finished slide has reached
    private bool startedTouchInTray;
    private Action? forceAllCrossPromoTraysClosed;

    public bool fadeInAndOut { get; init; } = true;

    protected bool trayIsForResultsScreen { get; set; }

    protected static KDRCrossPromoManager Manager => KDRCrossPromoManager.instance!;

    private bool tweening => trayTweener is not null;

    private Vector2 closedPosition => openedPosition - new Vector2(0, Height);

    public virtual void Init(Action? closeAllTrays)
    {
        forceAllCrossPromoTraysClosed = closeAllTrays;
        foreach (KDRCrossPromoButton button in crossPromoButtons) button.Init();
    }

    /// <summary>Open, or on its way in either direction.</summary>
    public bool IsTrayOpen() => opened || tweening;

    /// <summary>Closed or closing.</summary>
    public bool IsTrayClosed() => opened == tweening;

    public bool IsScreenPointOnTray(Vector2 point) => IsTrayOpen() && ContainsScreenPoint(point);

    public bool IsCrossPromoTrayReady() => crossPromoButtons.Any(button => button.IsCrossPromoButtonReady());

    /// <summary>The tray also takes the toolbar's width.</summary>
    public void SetTrayOpenPosition(Vector2 position)
    {
        openedPosition = position;
        FitToToolbar();
        // A running slide keeps its old target, and TweenFinished then puts the tray at the new
        // position.
        if (!tweening) AnchoredPosition = opened ? openedPosition : closedPosition;
    }

    /// <summary>During a slide it turns back from where it stands.</summary>
    public void ToggleCrossPromoTray(float seconds)
    {
        Active = true;
        // Skipped when a closing tray is turned back, so that counts as the same opening and the
        // subclass does not reset its row.
        if (!IsTrayOpen())
        {
            trayContentContainer.Active = true;
            Opacity = fadeInAndOut ? 0 : 1;
            OnTrayWillOpen();
        }
        // Slide heads away from whatever opened says. Reversing an opening tray sets opened to
        // true, the new slide goes to the closed place, and TweenFinished flips it back to false.
        if (tweening) opened = !opened;
        // The callback must stay out, as TweenFinished would flip opened once more.
        trayTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        fadeTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        if (seconds > 0) Slide(seconds);
        else TweenFinished();
    }

    public void ForceCrossPromoTrayClosed()
    {
        if (!IsTrayClosed()) ToggleCrossPromoTray(ToggleSeconds);
    }

    /// <summary>A click that begins and ends beside the tray closes it.</summary>
    public void DoUpdate()
    {
        if (!opened || tweening) return;
        Pointer pointer = Stage.Pointer;
        // Remembered so that a drag that starts on the tray and is let go beside it leaves the
        // tray open.
        if (pointer.Phase == PointerPhase.Began) startedTouchInTray = IsScreenPointOnTray(pointer.PressPosition);
        if (pointer.Phase != PointerPhase.Ended) return;
        if (!startedTouchInTray && !IsScreenPointOnTray(pointer.Position)) forceAllCrossPromoTraysClosed?.Invoke();
        startedTouchInTray = false;
    }

    protected virtual void TriggerImpressionsOnVisibleButtons()
    {
        foreach (KDRCrossPromoButton button in crossPromoButtons) button.ImpressionAction();
    }

    protected virtual void OnTrayWillOpen() { }

    protected virtual void OnTrayOpen() { }

    protected virtual void OnTrayClose() { }

    private void Slide(float seconds)
    {
        trayTweener = new KDRAnchoredPositionTweener(
            AnchoredPosition, opened ? closedPosition : openedPosition, this, seconds, easing: TweenEasing.QuadOut, onComplete: TweenFinished);
        trayTweener.Start();
        if (!fadeInAndOut) return;
        fadeTweener = new KDRCanvasGroupAlphaTweener(Opacity, opened ? 0 : 1, this, seconds, easing: TweenEasing.IOSEaseInOut);
        fadeTweener.Start();
    }

    private void TweenFinished()
    {
        (trayTweener, opened) = (null, !opened);
        (AnchoredPosition, Opacity, trayContentContainer.Active) = (opened ? openedPosition : closedPosition, 1, opened);
        if (!opened) OnTrayClose();
        // A tray that opens while it or a parent is hidden reports no opening and no impressions.
        if (!opened || !ActiveInTree) return;
        if (trayIsForResultsScreen) Manager.ResultsTrayOpenImpression();
        else Manager.TrayOpenImpression();
        // Runs before OnTrayOpen, so the buttons at the row's starting place are considered before
        // a subclass begins its animation.
        TriggerImpressionsOnVisibleButtons();
        OnTrayOpen();
    }
}
