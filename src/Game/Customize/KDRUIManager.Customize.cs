/*
 * Opens the picker, the preview and the theme selector, and carries out the choice.
 * ShowThemesPickerMenu passes the picker's candidate to ShowCustomizePreviewer, whose Set button
 * leads to Commit after a short wait behind a loading screen. Commit changes the look, closes the
 * views, calls back and saves. The two dark mode methods use the same preview and leave the mode
 * itself to their callbacks.
 */
using Game.Customize;
using static Game.Customize.KDRCustomizePickerController;
using static Game.Customize.KDRCustomizePreviewController;

namespace Game.UI;

// Picker and theme selector only keep a candidate, and the preview only shows it. Its Set button changes the table.
public abstract partial class KDRUIManager
{
    private const float SecondsToCommit = 0.5f;

    public delegate void CustomizationPreviewCallbackCB(
        PreviewType mode, KDRBackgroundDefinition background, KDRCardFaceDefinition cardFace, KDRCardBackDefinition cardBack);

    private static KDRCustomizationOptions CustomizationOptions => GameLogic.playCustomizationOptions;

    /// <summary>Null while there is one already.</summary>
    public virtual KDRCustomizePickerController? ShowThemesPickerMenu(CustomizationPage page, CustomizationType type,
        CustomizationPreviewCallbackCB? onPreview = null, CustomizationPreviewCallbackCB? onSet = null,
        CustomizationPreviewCallbackCB? onCancel = null, Action? onShown = null)
    {
        if (IsShowingUI<KDRCustomizePickerController>()) return null;
        KDRCustomizePickerController picker = InstantiateMultiLayoutUI(() => new KDRCustomizePickerController());
        picker.Configure(page, CustomizationOptions, type);
        picker.onCancelCB = () =>
        {
            // Called before the picker is dismissed, so the callback gets the candidate that was
            // pending.
            Tell(onCancel);
            DismissView(picker);
        };
        picker.onPreviewCB = () =>
        {
            Tell(onPreview);
            // The picker stays open beneath the preview. No cancel callback is passed, so
            // cancelling leads back to the picker; only a commit closes it.
            ShowCustomizePreviewer(picker.GetPreviewTypeForCurrentType(), picker.pendingBackground, picker.pendingCardFace, picker.pendingCardBack, () =>
            {
                DismissView(picker);
                Tell(onSet);
            });
        };
        ShowView(picker, onShown);
        return picker;

        // Reads the candidate when called, not when the picker was opened, so the callbacks see
        // the player's latest selection.
        void Tell(CustomizationPreviewCallbackCB? callback) =>
            callback?.Invoke(picker.GetPreviewTypeForCurrentType(), picker.pendingBackground, picker.pendingCardFace, picker.pendingCardBack);
    }

    /// <summary>An id that isn't on offer stands for the default.</summary>
    public KDRCustomizePreviewController? ShowCustomizePreviewer(
        PreviewType mode, int backgroundId, int cardFaceId, int cardBackId, Action? onSet = null, Action? onCancel = null) =>
        ShowCustomizePreviewer(mode, CustomizationOptions.GetBackgroundForIdOrDefault(backgroundId),
            CustomizationOptions.GetCardFaceForIdOrDefault(cardFaceId), CustomizationOptions.GetCardBackForIdOrDefault(cardBackId), onSet, onCancel);

    /// <summary>Null while there is one already.</summary>
    public KDRCustomizePreviewController? ShowCustomizePreviewer(PreviewType mode, KDRBackgroundDefinition background,
        KDRCardFaceDefinition cardFace, KDRCardBackDefinition cardBack, Action? onSet = null, Action? onCancel = null)
    {
        // Neither callback is called in this case, so a caller that waits for an answer has to
        // look at the result.
        if (IsShowingUI<KDRCustomizePreviewController>()) return null;
        KDRCustomizePreviewController preview = InstantiateMultiLayoutUI(() => new KDRCustomizePreviewController());
        preview.Configure(mode, background, cardFace, cardBack);
        preview.onCancelCB = () =>
        {
            DismissView(preview);
            onCancel?.Invoke();
        };
        preview.onSetCB = () =>
        {
            // Dropped at once, so that a second press or a cancel during the wait can't commit
            // twice or undo what is on its way.
            preview.onSetCB = preview.onCancelCB = null;
            // Covers the screen until Commit, which needs this number to take the cover away
            // again.
            uint loading = StartLoading(showDelay: 0, cancelable: false);
            KDRTimerManager.instance!.StartCountdownTimer(SecondsToCommit, _ => Commit(loading));
        };
        ShowView(preview);
        return preview;

        void Commit(uint loading)
        {
            // The dark mode's look isn't remembered as the player's choice.
            // AttemptToDisableDarkMode relies on this to find the table, face and back to return
            // to.
            if (mode != PreviewType.DarkModeTheme) GameLogic.RememberChoices(background, cardFace, cardBack);
            GameLogic.ChangeLook(background, cardFace, cardBack);
            GameLogic.ReportAnalyticsForVisuals();
            // Choosing an ordinary look ends the dark mode. When it is being turned on, the value
            // is false here, onSet runs ChooseDarkMode's Confirm, which makes it true, and only
            // then are the preferences saved.
            KDRGameManagerBase.instance!.SetDarkModeOption(false);
            StopLoading(loading);
            DismissAfterCommit(preview);
            GameLogic.UpdateLayout();
            onSet?.Invoke();
            GameLogic.eventLevel?.InitializeUIForCurrentDealObjective();
            KDRGameManagerBase.instance.SavePreferences(ignoreMinTimeBetweenSavesRule: true); // last: the callback may switch the dark mode on
        }
    }

    /// <summary>The callbacks have to set the mode itself.</summary>
    public void AttemptToEnableDarkMode(Action? onSet, Action? onCancel)
    {
        // Has to come before the preview, while the look in use is still the one from before the
        // dark mode.
        GameLogic.CacheCurrentCustomizationOptions();
        ShowCustomizePreviewer(PreviewType.DarkModeTheme, CustomizationOptions.GetDarkModeBackgroundDefinition(),
            CustomizationOptions.GetDarkModeCardFaceDefinition(), CustomizationOptions.GetDarkModeCardBackDefinition(), onSet, onCancel);
    }

    /// <summary>
    /// Goes by ids rather than definitions, so a saved table, face or back that is no longer on
    /// offer gives way to the default.
    /// </summary>
    public void AttemptToDisableDarkMode(Action? onSet, Action? onCancel) => ShowCustomizePreviewer(PreviewType.DarkModeTheme,
        GameLogic.lastSavedBackground.UniqueId, GameLogic.lastSavedCardFace.UniqueId, GameLogic.lastSavedCardBack.UniqueId, onSet, onCancel);

    public KDRThemeSelectorController CreateAndShowThemeSelector()
    {
        KDRThemeSelectorController selector = InstantiateMultiLayoutUI(() => new KDRThemeSelectorController());
        ShowView(selector);
        return selector;
    }

    private void DismissAfterCommit(KDRCustomizePreviewController preview)
    {
        // Other modes go back to whatever lay under the preview. A special theme also closes the
        // views beneath it, so that the changed table can be seen.
        if (preview.currentMode != PreviewType.SpecialTheme)
        {
            DismissView(preview);
            return;
        }
        // Has to come before the views vanish, since the fade starts from the picture they are
        // part of.
        FadeFromPresentPicture(Motion.ThemeFade);
        // Without results on screen everything is closed. With them, closing stops at the settings
        // menu if it is displayed, otherwise at the results, which therefore stay.
        if (GetShowingUI<KDRResultsController>() is not { } results) DismissAllViewsImmediately();
        else DismissToViewImmediately(settingsMenu is not null && IsViewDisplayed(settingsMenu) ? settingsMenu : results);
    }
}
