/*
 * Connects a slider to a setting that the caller reads and writes through two delegates. Init
 * wires the slider and the button, ViewWillBeShown loads the present value, and each change then
 * goes to the label and the setter at once. Leaving by the button or by a click beside the panel
 * therefore has nothing to save and only runs the closing action.
 */
namespace Game.Screens;

/// <summary>Asks which share of new deals is surely winnable, from 0 to 1 in steps of a hundredth. 0 leaves the choice to
/// the player each time.</summary>
public sealed class KDRWinningDealsSettingMenuController() : PopupController<KDRWinningDealsSettingMenuElements>(() => new())
{
    /// <summary>
    /// While this is null the menu shows 0, and without a setter changes are dropped.
    /// </summary>
    private Func<float>? winningDealsSettingGetter;
    private Action<float>? winningDealsSettingSetter;
    private Action? onDoneButtonPressed;

    public override bool clickingDimmerDismissesView => KDRUIManager.instance!.isTablet;

    public override bool backKeyDismissesView => true;

    /// <summary>The setting follows the slider at once.</summary>
    public void SetWinningDealsSettingAccessors(Func<float> getter, Action<float> setter) =>
        (winningDealsSettingGetter, winningDealsSettingSetter) = (getter, setter);

    public void SetOnDoneButtonPressed(Action? action) => onDoneButtonPressed = action;

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout =>
        {
            layout.doneButton.Clicked = OnDoneButtonPressed;
            layout.slider.Changed = value =>
            {
                // The label and the setter get the same rounded number: 0.374 becomes 0.37 and
                // reads as 37 percent.
                float rounded = MathF.Round(value, 2);
                UpdateCurrentValueLabel(layout, rounded);
                winningDealsSettingSetter?.Invoke(rounded);
            };
        });
    }

    public override void ViewWillBeShown() => ForEachLayout(layout =>
    {
        float value = winningDealsSettingGetter?.Invoke() ?? 0;
        UpdateCurrentValueLabel(layout, value);
        // Set silently so that opening the menu doesn't run Changed and write the setting back.
        layout.slider.SetSilently(value);
    });

    public override void ViewDismissedByClickingDimmer() => OnDoneButtonPressed();

    private void OnDoneButtonPressed()
    {
        // Dismissed first, so the action runs when this menu is already on its way out.
        Dismiss();
        onDoneButtonPressed?.Invoke();
    }

    private static void UpdateCurrentValueLabel(KDRWinningDealsSettingMenuElements layout, float value)
    {
        // Rounded before the cast, because a product just short of a whole number would otherwise
        // lose one percent. A value such as 0.004 gives 0 and reads as choosing each time.
        int percent = (int)MathF.Round(value * 100);
        layout.currentValueLabel.Text = percent == 0
            ? KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_SELECT_EACH_TIME)
            : KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_PERCENTAGE, percent);
    }
}
