/*
 * Passes what the game sets on the play menu to its layouts, so that a change of layout keeps
 * titles, visibility and callbacks. The game sets up the buttons first; ViewWillBeShown then
 * enables them and adds the ad, the cross promotion, the header and the progression bar. While the
 * menu is open, DoUpdate asks the UI manager to refresh the texts that depend on time. Dismissal
 * takes the additions away in two steps, before and after the menu has gone.
 */
using Game.Goals;
using Game.Services;

namespace Game.Screens;

/// <summary>From here the player chooses the next game. The menu knows only its buttons; the game says which are shown and
/// what they do. What is set on it lasts from one showing to the next.</summary>
public partial class KDRPlayMenuController() : PopupController<KDRPlayMenuElements>(() => new())
{
    /// <summary>
    /// The second of the minute at the last refresh, not a running count.
    /// </summary>
    private int shownSecond;

    public override bool clickingDimmerDismissesView => true;

    public void SetPlayMenuButtonVisible(PlayMenuButtons id, bool visible) =>
        ForEachLayout(layout => layout.GetPlayMenuButton(id).Active = visible);

    public void SetPlayMenuButtonInteraction(PlayMenuButtons id, bool interactable) =>
        ForEachLayout(layout => layout.GetPlayMenuButton(id).Interactable = interactable);

    /// <summary>
    /// Leaves the close buttons alone, so the menu can still be closed while the others are off.
    /// </summary>
    public void SetInteractionWithAllPlayMenuButtons(bool interactable) =>
        ForEachLayout(layout => layout.SetInteractionWithAllPlayMenuButtons(interactable));

    public void SetPlayMenuButtonCallback(PlayMenuButtons id, Action callback) => ForEachLayout(layout =>
    {
        // Both close buttons get the callback, because GetPlayMenuButton returns only the one in
        // use now and a change of window size may swap them.
        if (id == PlayMenuButtons.Close) layout.closeButton.Clicked = layout.smallCloseButton.Clicked = callback;
        else layout.GetPlayMenuButton(id).Clicked = callback;
    });

    public void SetPlayMenuButtonLocalization(PlayMenuButtons id, LocKey.KDR key) => SetTitle(id, KDRLocalization.Get(key));

    public void SetPlayMenuButtonLocalization(PlayMenuButtons id, LocKey.Game key) => SetTitle(id, KDRLocalization.Get(key));

    public void SetTitle(PlayMenuButtons id, string text) => ForEachLayout(layout =>
    {
        // The random deal button and the rows have different classes, each with its own label. A
        // button of neither class makes the cast throw; a missing label is passed over.
        Button button = layout.GetPlayMenuButton(id);
        (button is KDRTMPButton plain ? plain.label : ((KDRButton)button).label)?.Text = text;
    });

    /// <summary>The second line of a row.</summary>
    public void SetPlayMenuButtonCaption(PlayMenuButtons id, string text) =>
        ForEachLayout(layout => (layout.GetPlayMenuButton(id) as MenuRow)?.Caption = text);

    /// <summary>Such as "New"; empty for none.</summary>
    public void SetPlayMenuButtonBadge(PlayMenuButtons id, string text) =>
        ForEachLayout(layout => (layout.GetPlayMenuButton(id) as MenuRow)?.Badge = text);

    public void SetSubHeaderText(string text) => ForEachLayout(layout => layout.subHeaderLabel.Text = text);

    public void MovePlayMenuButtonToTop(PlayMenuButtons id)
    {
        // The close buttons stand outside the column of rows. When this is called for two ids, the
        // later one ends up on top.
        if (id != PlayMenuButtons.Close) ForEachLayout(layout => layout.GetPlayMenuButton(id).MoveToBack());
    }

    public void SetPlayMenuButtonFlashing(PlayMenuButtons id, bool flashing) => ForEachLayout(layout =>
    {
        Button button = layout.GetPlayMenuButton(id);
        // The flasher is made on first use and found again afterwards, so repeated calls don't
        // stack several. It goes in at index 0, ahead of the button's other children.
        if (button.Find<KDRImageFlasher>() is not { } flasher) button.Insert(0, flasher = new KDRImageFlasher(Tones.Glow));
        flasher.SetFlashing(flashing);
    });

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        // Also enables a button that was switched off singly before, so one that must stay off has
        // to be switched off after this.
        SetInteractionWithAllPlayMenuButtons(true);
        ForEachLayout(layout => layout.ShowNativeAdIfDue());
        ForEachLayout(layout => KDRCrossPromoPlayMenuManager.instance?.AttachCrossPromoButtonIfNeeded(layout.layoutType, layout.buttonParent));
        ForEachLayout(AttachPlayMenuHeaderIfNeeded);
        HandleDailyChallengeButtonBadging();
        UpdateWeeklyEventsBadgeImage();
        ForEachLayout(layout => layout.SetPuzzlePieceIconsEnabledOrDisabled());
        // Only the progression bar's steps may stand below this line; anything needed without
        // progression belongs above it.
        if (!KDRProgressionManager.IsProgressionEnabled()) return;
        KDRUIManager.instance!.ShowProgressionUI(withInteraction: true);
        // Moves the panel down by the bar's height, so that the bar doesn't cover it.
        ForEachLayout(layout => layout.RecenterBelow(KDRProgressionElements.GetHeight()));
    }

    public override void ViewWillBeDismissed()
    {
        // Called whether or not progression is enabled, unlike the showing.
        KDRUIManager.instance!.HideProgressionUI();
        UpdatePlayMenuAfterResume();
        KDRCrossPromoPlayMenuManager.instance?.DetachCrossPromoButton();
    }

    /// <summary>The day and the time of an event go on while the menu is open.</summary>
    public override void DoUpdate(KDRTimeVals timeVals)
    {
        int second = KDRServerTimeManager.Now.Second;
        // Compares for a difference, not for a greater value, so the step from 59 to 0 counts too.
        // Calls within the same second do nothing.
        if (second == shownSecond) return;
        shownSecond = second;
        KDRUIManager.instance!.RefreshPlayMenu();
    }

    /// <summary>A native ad that was clicked goes.</summary>
    public void UpdatePlayMenuAfterResume() => ForEachLayout(layout => layout.HandleDismissingNativeAds());

    /// <summary>
    /// The header stays until the menu has gone, while the progression bar is hidden as soon as
    /// dismissal begins.
    /// </summary>
    public override void ViewWasDismissed() => KDRPlayMenuHeaderManager.instance?.DetachPlayMenuHeader(KDRPlayMenuHeaderManager.PLAY_MENU_HEADER);

    /// <summary>The same as the close button.</summary>
    public override void ViewDismissedByClickingDimmer() => currentlyDisplayedElement.closeButton.Clicked?.Invoke();

    /// <summary>Tabs above the buttons choose the game.</summary>
    protected virtual void AttachPlayMenuHeaderIfNeeded(KDRPlayMenuElements layout) => KDRPlayMenuHeaderManager.instance
        ?.AttachPlayMenuHeaderButtonIfNeeded(layout.buttonParent, KDRPlayMenuHeaderManager.PLAY_MENU_HEADER)?.MoveToBack();
}
