/*
 * Rows that change a setting: one with a switch or radio button, one with a group of options. Both
 * read the value from the model's delegates when populated and write it back from the control's
 * change callback, which also plays the sound. The callbacks first compare with the model, so a
 * control that merely repeats the stored value neither writes nor sounds.
 */
namespace Game.UI;

/// <summary>A switch, or one of several radio buttons. A tap anywhere on the row counts.</summary>
public sealed class KDRListViewEntryViewToggle : KDRListViewEntryViewSettingBase<KDRListViewEntryModelToggle>
{
    private readonly Switch checkBox;
    private readonly RadioButton radioCheckBox;

    public KDRListViewEntryViewToggle()
    {
        checkBox = AddControl(new Switch { Changed = OnToggled });
        radioCheckBox = AddControl(new RadioButton { Changed = OnToggled });
    }

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        checkBox.Active = !Model.displayAsRadioButton;
        radioCheckBox.Active = Model.displayAsRadioButton;
        bool value = Model.getCheckBoxValue();
        checkBox.SetSilently(value);
        radioCheckBox.SetSilently(value);
    }

    protected override void OnRowClicked()
    {
        // Only the control is changed here; the model follows through OnToggled. A switch flips,
        // but a radio button that is on stays on, as only choosing another one may clear it.
        if (!Model.displayAsRadioButton) checkBox.IsOn = !checkBox.IsOn;
        else if (!radioCheckBox.IsOn) radioCheckBox.IsOn = true;
    }

    private void OnToggled(bool on)
    {
        if (Model.getCheckBoxValue() == on) return;
        Model.setCheckBoxValue(on);
        UISounds.Play(hooks => hooks.defaultSettingChangedSound);
    }
}

public sealed class KDRListViewEntryViewToggleGroup : KDRListViewEntryViewSettingBase<KDRListViewEntryModelToggleGroup>
{
    private readonly KDRToggleGroup toggleGroup;

    public KDRListViewEntryViewToggleGroup() => toggleGroup = AddControl(new KDRToggleGroup());

    public override void PopulateWithData(KDRListViewEntryModelBase model)
    {
        base.PopulateWithData(model);
        // The options are built once. Later calls only move the selection, so a changed list of
        // options isn't picked up.
        if (toggleGroup.IsInitialized())
        {
            toggleGroup.SetToggleActive(Model.getSelection());
            return;
        }
        toggleGroup.Populate(Model.multiSelectionOptions, Model.getSelection());
        // Attached after Populate, so that filling the group can't reach OnSelected.
        toggleGroup.onSelectionChanged = OnSelected;
    }

    private void OnSelected(int index)
    {
        if (Model.getSelection() == index) return;
        Model.setSelection(index);
        UISounds.Play(hooks => hooks.defaultSettingChangedSound);
    }
}
