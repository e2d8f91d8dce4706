namespace Game.UI;

/// <summary>Help pages for the first time. They can keep the player until the last one, and then light up the button that
/// leads on when he hesitates.</summary>
public class KDRFTUEHelpElements(params KDRPaginatedPopupPage[] pages) : KDRPaginatedPopupElements(pages)
{
    public const float FLASH_COUNTDOWN_DURATION = 4;

    private KDRCountdownTimer? flashCountdownTimer;
    private bool keepOpen;

    public bool reachedFinalPage { get; private set; }

    public bool keepOpenUntilEnd
    {
        get => keepOpen;
        set
        {
            keepOpen = value;
            UpdateNavigation();
        }
    }

    protected internal override void UpdateNavigation()
    {
        base.UpdateNavigation();
        reachedFinalPage |= currentPageIndex == GetPages().Count - 1;
        closeButton.Interactable = reachedFinalPage || !keepOpen;
        StopFlashing();
        if (!keepOpen) return;
        flashCountdownTimer = new(FLASH_COUNTDOWN_DURATION, _ => Flash());
        flashCountdownTimer.Start();
    }

    internal void StopFlashing()
    {
        flashCountdownTimer?.Stop();
        BreathingGlow.Stop(nextButton);
        BreathingGlow.Stop(closeButton);
    }

    private void Flash()
    {
        if (reachedFinalPage) BreathingGlow.Start(closeButton, ButtonLook.Gold.Normal);
        else BreathingGlow.Start(nextButton, ButtonLook.Green.Normal);
    }
}

public class KDRFTUEHelpController(Func<KDRFTUEHelpElements> elements) : KDRPaginatedPopupController(elements)
{
    public void SetKeepOpenUntilEnd(bool argKeepOpenUntilEnd) =>
        ForEachLayout<KDRFTUEHelpElements>(layout => layout.keepOpenUntilEnd = argKeepOpenUntilEnd);

    /// <summary>Drops the pages behind it and begins anew.</summary>
    public void SetLastPageIndex(int argLastPageIndex) =>
        ForEachLayout(layout => layout.SetPages([.. layout.GetPages().Take(argLastPageIndex + 1)]));

    public override void ViewWillBeDismissed() => ForEachLayout<KDRFTUEHelpElements>(layout => layout.StopFlashing());
}
