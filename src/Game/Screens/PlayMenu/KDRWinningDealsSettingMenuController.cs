namespace Game.Screens;

/// <summary>Asks which share of new deals is surely winnable, from 0 to 1 in steps of a hundredth. 0 leaves the choice to
/// the player each time.</summary>
public sealed class KDRWinningDealsSettingMenuController() : PopupController<KDRWinningDealsSettingMenuElements>(() => new())
{
    public override bool clickingDimmerDismissesView => true;

    /// <summary>The setting follows the slider at once.</summary>
    public void SetWinningDealsSettingAccessors(Func<float> getter, Action<float> setter) => ForEachLayout(layout =>
    {
        layout.slider.SetSilently(getter());
        UpdateCurrentValueLabel(layout, getter());
        layout.slider.Changed = value =>
        {
            float rounded = MathF.Round(value, 2);
            UpdateCurrentValueLabel(layout, rounded);
            setter(rounded);
        };
    });

    public override void Init(KDRLayout currentLayout, KDRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        ForEachLayout(layout => layout.doneButton.Clicked = Dismiss);
    }

    private static void UpdateCurrentValueLabel(KDRWinningDealsSettingMenuElements layout, float value)
    {
        int percent = (int)MathF.Round(value * 100);
        layout.currentValueLabel.Text = percent == 0
            ? KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_SELECT_EACH_TIME)
            : KDRLocalization.Get(LocKey.KDR.WINNING_DEALS_SETTING_PERCENTAGE, percent);
    }
}
