/*
 * Adds to paginated help a lock on the close button and a delayed flash. UpdateNavigation is the
 * centre: it notes whether the last page was reached, sets the lock, and starts the countdown
 * anew, after which Flash lights one button. The controller passes its settings to each layout and
 * stops the flashing before the view goes.
 */
namespace Game.UI;

/// <summary>Help pages for the first time. They can keep the player until the last one, and then light up the button that
/// leads on when he hesitates.</summary>
public class KDRFTUEHelpElements : KDRPaginatedPopupElements
{
    public const float FLASH_COUNTDOWN_DURATION = 4;
    private const float FlashIntensity = 0.8f;

    /// <summary>
    /// Field initializers run before the base constructor, so the flashers exist even if that one
    /// already calls UpdateNavigation.
    /// </summary>
    private readonly KDRImageFlasher nextButtonFlasher = new(ButtonLook.Green.Normal), closeButtonFlasher = new(ButtonLook.Gold.Normal);
    private KDRCountdownTimer? flashCountdownTimer;
    private bool keepOpen;

    public KDRFTUEHelpElements(params KDRPaginatedPopupPage[] pages) : base(pages)
    {
        nextButton.Insert(0, nextButtonFlasher);
        closeButton.Insert(0, closeButtonFlasher);
    }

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

    /// <summary>Leaves the later pages out, and begins again.</summary>
    public void SetLastPageIndexOverride(int lastPageIndex) => SetPages([.. GetPages().Take(lastPageIndex + 1)]);

    protected internal override void UpdateNavigation()
    {
        base.UpdateNavigation();
        // Once true it stays true, so paging back doesn't lock the close button again. With three
        // pages it turns true at index 2.
        reachedFinalPage |= currentPageIndex == GetPages().Count - 1;
        closeButton.Interactable = reachedFinalPage || !keepOpen;
        // The old countdown must stop before a new one replaces it, or it could still fire and
        // flash too early.
        StopFlashing();
        if (!keepOpen) return;
        flashCountdownTimer = new(FLASH_COUNTDOWN_DURATION, _ => Flash());
        flashCountdownTimer.Start();
    }

    internal void StopFlashing()
    {
        flashCountdownTimer?.Stop();
        nextButtonFlasher.SetFlashing(false);
        closeButtonFlasher.SetFlashing(false);
    }

    /// <summary>
    /// Picks the button when the countdown ends: close once the last page has been seen, next until
    /// then.
    /// </summary>
    private void Flash() => (reachedFinalPage ? closeButtonFlasher : nextButtonFlasher).SetFlashing(true, FlashIntensity);
}

public class KDRFTUEHelpController(Func<KDRFTUEHelpElements> elements) : KDRPaginatedPopupController(elements)
{
    public void SetKeepOpenUntilEnd(bool keepOpenUntilEnd) =>
        ForEachLayout<KDRFTUEHelpElements>(layout => layout.keepOpenUntilEnd = keepOpenUntilEnd);

    public void SetLastPageIndex(int lastPageIndex) =>
        ForEachLayout<KDRFTUEHelpElements>(layout => layout.SetLastPageIndexOverride(lastPageIndex));

    public override void ViewWillBeDismissed() => ForEachLayout<KDRFTUEHelpElements>(layout => layout.StopFlashing());
}
