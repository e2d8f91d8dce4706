/*
 * Passes calls on to the experience bar and opens the dialogs for a new level and for the choice
 * of gender. Only the progressionBarController property builds the bar; hiding, reloading,
 * animating and cancelling work on builtProgressionBar and so never create one. Each dialog is
 * filled and given its callback before ShowView, and dismisses itself before the caller's onDone
 * runs.
 */
using Game.Goals;

namespace Game.UI;

// The one experience bar, and the popups of a new level. Without a bar, whatever waits for it goes on at once.
public abstract partial class KDRUIManager
{
    /// <summary>
    /// Null until something reads the property below. Methods that only make sense for an existing
    /// bar use this field directly.
    /// </summary>
    private KDRProgressionController? builtProgressionBar;

    /// <summary>Built when it is first needed; null without progression.</summary>
    public KDRProgressionController? progressionBarController => KDRProgressionManager.instance is null
        ? null
        : builtProgressionBar ??= InstantiateMultiLayoutUI(() => new KDRProgressionController());

    public KDRLevelUpController? levelUpController { get; private set; }

    /// <param name="withInteraction">A click opens the titles.</param>
    public void ShowProgressionUI(bool withInteraction, Action? onShown = null)
    {
        // Reading the property may build the bar here; null means that there is no progression at
        // all.
        if (progressionBarController is { } bar) bar.ShowProgressionUI(withInteraction, onShown);
        else onShown?.Invoke();
    }

    public void HideProgressionUI(Action? onHidden = null)
    {
        // A bar that is built but not visible counts as hidden already, so the callback runs at
        // once.
        if (builtProgressionBar is { visible: true } bar) bar.HideProgressionUI(onHidden);
        else onHidden?.Invoke();
    }

    public void SetProgressUIInteractable(bool interactable)
    {
        builtProgressionBar?.SetInteractable(interactable);
        // The bar comes to the front for either value, also when it is being made unclickable.
        builtProgressionBar?.MoveToFront();
    }

    public void ReloadProgressionUI() => builtProgressionBar?.ReloadView();

    public void ShowProgressionAutomaticTitle() => builtProgressionBar?.ShowTitlesUnlocked();

    public void StartProgressionAnimation(Element from, uint experience, Action? onComplete = null)
    {
        if (builtProgressionBar is { } bar) bar.StartProgressionAnimation(from, experience, onComplete);
        else onComplete?.Invoke();
    }

    public void CancelProgressionAnimations(bool useOnCompleteCallback = false) => builtProgressionBar?.CancelAnimation(useOnCompleteCallback);

    /// <param name="rewardText">Null for a level without a title.</param>
    public virtual void ShowLevelUpDialog(uint newLevel, string? rewardText, Action onDone)
    {
        KDRLevelUpController popup = levelUpController = InstantiateMultiLayoutUI(() => new KDRLevelUpController());
        // Combined delegates run in order, so Dismiss is called before onDone and whatever onDone
        // opens comes after it.
        popup.SetData(newLevel, rewardText, (Action)popup.Dismiss + onDone);
        ShowView(popup);
        LevelUpDialogShown();
    }

    public void ShowGenderPickerDialog(Action onDone)
    {
        KDRGenderPickerController picker = InstantiateMultiLayoutUI(() => new KDRGenderPickerController());
        picker.SetGenderPickedCallback(gender =>
        {
            KDRGenderPickerController.PlaySoundOf(gender);
            GoalAnalytics.GenderPicked(gender);
            // The gender is stored before onDone runs, so that the steps after it already see
            // titles in the chosen form.
            KDRProgressionManager.instance!.SetTitleGenderSelected(gender);
            picker.Dismiss();
            onDone();
        });
        ShowView(picker);
    }

    public virtual KDRVictoryExperienceAnimationSequence CreateExperienceVictorySequence(
        uint experience, KDRVictoryExperienceAnimation.ClipType clipType, bool hidesBarAtEnd, KDRGameWonExpResult? result) =>
        new(experienceVictoryAnimation, experience, clipType, hidesBarAtEnd, result);

    public virtual void AllNewTitlesHaveBeenSeen() { }

    protected virtual void LevelUpDialogShown() { }

    /// <summary>
    /// Created at first use and then kept, so the sequences made above share one animation element.
    /// </summary>
    private KDRVictoryExperienceAnimation experienceVictoryAnimation => field ??= uiRoot.Add(new KDRVictoryExperienceAnimation());
}
