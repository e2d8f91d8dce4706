/*
 * Unfolds the list of titles below the strip and applies what the player picks there. Opening and
 * closing both go through Fade, which sets the visible state at once, tells the data source and
 * lets only the opacity follow over time. A pick is stored in KDRProgressionManager first, and
 * then the strip reads its title again.
 */
namespace Game.Goals;

public sealed partial class KDRProgressionElements
{
    private const float titlesShowHideDuration = 0.18f;

    private readonly Box titlesDarkeningBG;
    private readonly Timeline titlesFade;

    /// <summary>Built when it is first needed.</summary>
    public KDRTitleScrollList titleList => field ??= titlesDarkeningBG.Add(new KDRTitleScrollList
    {
        Anchor = Anchor.Top, titleSelected = HandleTitleViewItemSelected, genderSelected = HandleTitleGenderSelected,
    });

    public bool IsTitlePopupVisible { get; private set; }

    public void ToggleShowHideTitlesList()
    {
        if (IsTitlePopupVisible) HideTitlesView(withAnimation: true);
        else ShowTitlesView(withAnimation: true);
    }

    public void ShowTitlesView(bool withAnimation)
    {
        // Placed anew at each opening, since the header offset and the safe area can change the
        // strip's lower edge. Y points up, hence the minus signs.
        titleList.AnchoredPosition = new(0, -topOffset - strip.Height - Metrics.RowGap);
        titleList.GenerateListData();
        Fade(isShown: true, withAnimation);
        titleList.ScrollToSelectedItem();
    }

    /// <summary>The new titles count as seen from now on.</summary>
    public void HideTitlesView(bool withAnimation)
    {
        // The controller calls this whenever the bar hides. Without the check, new titles would
        // count as seen though the list was never open, and titleList would be built just to be
        // closed.
        if (!IsTitlePopupVisible) return;
        KDRProgressionManager.instance!.MarkAllTitlesAsSeen();
        KDRUIManager.instance!.AllNewTitlesHaveBeenSeen();
        KDRBadge.Remove(arrow);
        titleList.StopScrolling();
        Fade(isShown: false, withAnimation);
    }

    private void Fade(bool isShown, bool withAnimation)
    {
        // Input changes at once and not at the end of the fade, so a list that is fading out no
        // longer blocks what lies behind it.
        IsTitlePopupVisible = titlesDarkeningBG.BlocksInput = isShown;
        dataSource.SetTitlePopupVisible(isShown);
        arrow.Art = isShown ? "icons/fold-up" : "icons/fold-down";
        titlesFade.Play(titlesShowHideDuration, seconds =>
        {
            float share = Timeline.EasedShare(seconds, 0, titlesShowHideDuration);
            titlesDarkeningBG.Opacity = isShown ? share : 1 - share;
            // While hiding, the background stays active until the share reaches 1, or the fade
            // would not be seen.
            titlesDarkeningBG.Active = isShown || share < 1;
        });
        // Without animation the timeline jumps to its end, and no sound is played.
        if (withAnimation) UISounds.Play(hooks => isShown ? hooks.progressionTitlePickerShow : hooks.progressionTitlePickerHide);
        else titlesFade.Finish();
    }

    /// <summary>A second click on the chosen title closes the list.</summary>
    private void HandleTitleViewItemSelected(KDRTitleData title)
    {
        KDRProgressionManager progression = KDRProgressionManager.instance!;
        if (title.titleID == progression.GetSelectedTitleID())
        {
            HideTitlesView(withAnimation: true);
            return;
        }
        UISounds.Play(hooks => hooks.progressionTitlePickerPick);
        progression.SetSelectedTitleID(title.titleID);
        // This only reads the current title again, so it must follow the change in the manager.
        TriggerNewTitlesAwarded();
    }

    private void HandleTitleGenderSelected(KDRGender gender)
    {
        KDRGenderPickerController.PlaySoundOf(gender);
        KDRProgressionManager.instance!.SetTitleGenderSelected(gender);
        TriggerNewTitlesAwarded();
    }
}
