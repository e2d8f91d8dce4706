/*
 * Makes toolbar buttons glow and puts badges on them. The glow of the play button is kept as a
 * wish apart from the flashing itself: SetInteractionWithAllToolbarButtons reads it to pause the
 * glow on locking and resume it on unlocking. The badge methods all end in ShowBadge.
 */
namespace Game.Screens;

// glows and badges
public partial class KDRToolbarController
{
    /// <summary>
    /// True from StartPlayButtonGlow to StopPlayButtonGlow, even while the button is locked and
    /// doesn't flash.
    /// </summary>
    private bool shouldPlayButtonBeFlashing;

    /// <summary>A locked button begins when all are unlocked.</summary>
    public void StartPlayButtonGlow()
    {
        shouldPlayButtonBeFlashing = true;
        if (currentlyDisplayedElement.playButton.IsEnabled) FlashPlayButton(true);
    }

    /// <summary>
    /// The assignment yields false, so one step both drops the wish and ends the flashing. Were the
    /// wish kept, the next unlocking would start the glow again.
    /// </summary>
    public void StopPlayButtonGlow() => FlashPlayButton(shouldPlayButtonBeFlashing = false);

    public void SetPlayButtonGlowVisualParameters(Color start, Color fullIntensity, KDRImageFlasher.ColorModificationType type) =>
        currentlyDisplayedElement.playButton.Flasher.SetVisualParameters(start, fullIntensity, type);

    public void StartHintButtonGlow()
    {
        ToolbarButton hint = currentlyDisplayedElement.hintButton;
        // No wish is kept for this glow: a call while the button is disabled is lost.
        if (hint.IsEnabled) hint.Flasher.SetFlashing(true, 1, flashCycleLength: 1, flashFullIntensityTime: 0.5f, blockFrameRateLimiter: false);
    }

    public void StopHintButtonGlow() => currentlyDisplayedElement.hintButton.Flasher.SetFlashing(false);

    public void AttachBadgeToSettings() => ShowBadge(KDRToolbarButtons.Settings, true);

    public void AttachBadgeToGoalsButton() => ShowBadge(KDRToolbarButtons.Goals, true);

    public void AttachBadgeToPlayButton() => ShowBadge(KDRToolbarButtons.Play, true);

    public void AttachBadgeToMoreGames() => ShowBadge(KDRToolbarButtons.MoreGames, true);

    public void RemoveBadgeFromSettings() => ShowBadge(KDRToolbarButtons.Settings, false);

    public void RemoveBadgeFromGoalsButton() => ShowBadge(KDRToolbarButtons.Goals, false);

    public void RemoveBadgeFromPlayButton() => ShowBadge(KDRToolbarButtons.Play, false);

    public void RemoveBadgeFromMoreGames() => ShowBadge(KDRToolbarButtons.MoreGames, false);

    /// <summary>
    /// Does nothing for an id without a button, such as Winning.
    /// </summary>
    public void ShowBadge(KDRToolbarButtons id, bool show) => GetToolbarButton(id)?.ShowBadge(show);

    private void FlashPlayButton(bool isFlashing) =>
        currentlyDisplayedElement.playButton.Flasher.SetFlashing(isFlashing, 0.7f, blockFrameRateLimiter: false);
}
