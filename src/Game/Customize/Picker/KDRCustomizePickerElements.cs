/*
 * Builds the screen for picking a look: tabs in the fixed column, a grid of cells as content, and
 * a staying group with the sample table and the dark mode row. LoadTabsForPage fills the tabs and
 * OfferDarkMode reveals the dark mode row, so both need a call after construction. What the player
 * does goes out through the callbacks and onDarkModeSettingChanged, and the owner answers by
 * calling methods such as SetTabIndex or UpdateDarkModeCheckboxValue.
 */
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Customize;

/// <summary>A grid of pictures below tabs, of which one is chosen. Beside it lies a piece of table in that look, and the switch of the
/// dark mode.</summary>
public sealed partial class KDRCustomizePickerElements : ScreenElements
{
    /// <summary>
    /// Tab names are looked up here by type, so a type handed to LoadTabsForPage needs an entry in
    /// this list.
    /// </summary>
    private static readonly CustomizationLayoutParams[] layoutConfigurations =
        [CustomizationLayoutParams.Backgrounds, CustomizationLayoutParams.CardFaces, CustomizationLayoutParams.CardBacks];

    private readonly KDRToggleGroup tabView = new(asTabs: true);
    private readonly KDRListViewCollabsibleContainer darkModeButton = new() { Active = false };
    private readonly KDRListViewEntryViewToggle darkModeCheckBox = new();
    private readonly ChoiceGrid optionsLayout = new();
    private readonly KDRCustomizeSelector selector = new() { Active = false };
    private readonly CustomizeItemPool cells;

    public KDRCustomizePickerElements()
    {
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        FixedColumn.Add(tabView);
        Content = [optionsLayout];
        StayingGroup = new Column
        {
            Spacing = Metrics.RowGap, Padding = new(0, Metrics.ScreenMargin, 0, 0),
            Children =
            [
                new Row
                {
                    PreferredHeight = Metrics.TabsHeight, Align = Anchor.Left, Padding = new(Metrics.GroupInset, 0),
                    Children = [new Label { Text = KDRLocalization.Get(LocKey.KDR.CUSTOMIZE_PREVIEW), Style = Typography.SectionTitle, Tone = Tones.AccentText }],
                },
                tablePiece,
                darkModeButton,
            ],
        };
        Add(selector);
        // The pool is built over the grid that Content already holds, so the cells it manages
        // belong to this screen.
        cells = new(optionsLayout);
        darkModeButton.AddRow(darkModeCheckBox);
        darkModeButton.RefreshEdges();
    }

    public IReadOnlyList<KDRCustomizeItem> activeViews => cells.activeViews;

    public KDRCustomizeItem? selectedItemView { get; private set; }

    /// <summary>The player's table as it would look.</summary>
    public TablePiece tablePiece { get; } = new();

    public Action? previewAction { get; set; }
    public Action? onCustomImageButtonPressedCB { get; set; }
    public Action<int>? tabChanged { get; set; }
    public Action<KDRCustomizeItem>? itemSelected { get; set; }

    /// <summary>Null while the pointer is over none, or only happens to rest there since the screen came.</summary>
    public KDRResourceDefinition? ChoicePointedAt => isPointing ? pointedItem?.Model : null;

    public Action? pointedAtChanged { get; set; }

    /// <summary>With the new value, and whether the player has confirmed it.</summary>
    public KDREvent<bool, bool> onDarkModeSettingChanged { get; } = new();

    private static bool IsDark => KDRGameManagerBase.instance!.baseSettings.isDarkModeEnabled;

    public void LoadTabsForPage(List<CustomizationType> types, CustomizationType selected)
    {
        // With one type or none there is nothing to switch between, so the bar is hidden and its
        // labels and handler stay as they were.
        tabView.Active = types.Count > 1;
        if (!tabView.Active) return;
        // IndexOf gives -1 when the selected type is not among the types, and Max turns that into
        // the first tab. With card faces and card backs as types and backgrounds selected, tab 0
        // is chosen.
        tabView.Populate(types.ConvertAll(type => KDRLocalization.Get(FindLayout(type)!.tabNameLocKey)), Math.Max(0, types.IndexOf(selected)));
        tabView.onSelectionChanged = index =>
        {
            // The index is the position in the list given to LoadTabsForPage. The scroll flag is
            // raised after the listener has run, so it holds whatever the listener did to it.
            tabChanged?.Invoke(index);
            needsToScrollToActiveItem = true;
        };
    }

    public void SetTabIndex(int index) => tabView.SetToggleActive(index);

    public void SetTabBadgeEnabled(int index, bool show)
    {
        // A negative index, such as a failed IndexOf gives, and an index without a toggle are both
        // ignored.
        if (index < 0 || tabView.GetToggleAtIndex(index) is not { } tab) return;
        // A badge is attached when the tab has none yet, so repeated calls don't stack badges.
        if (!show) KDRBadge.Remove(tab);
        else if (tab.Find<KDRBadge>() is null) KDRBadge.Attach(tab);
    }

    public void OfferDarkMode()
    {
        darkModeButton.Active = true;
        // The row gets a delegate that reads the setting afresh, not a copy of its value, which is
        // why a Refresh is enough after the setting changes.
        darkModeCheckBox.PopulateWithData(new KDRListViewEntryModelToggle
        {
            name = KDRLocalization.Get(LocKey.KDR.SETTINGS_DARK_MODE_LABEL), icon = "icons/dark-mode",
            getCheckBoxValue = () => IsDark, setCheckBoxValue = AttemptToChangeDarkModeValue,
        });
    }

    public void UpdateDarkModeCheckboxValue() => darkModeCheckBox.Refresh();

    /// <summary>
    /// Nothing is stored here. The UI manager gets both outcomes as callbacks, and the event
    /// reports which one came. If the player switches dark mode on and then cancels, listeners get
    /// (false, false), the old value unconfirmed; if he agrees, they get (true, true).
    /// </summary>
    private void AttemptToChangeDarkModeValue(bool isDark)
    {
        if (isDark) KDRUIManager.instance!.AttemptToEnableDarkMode(Confirm, Cancel);
        else KDRUIManager.instance!.AttemptToDisableDarkMode(Confirm, Cancel);

        void Confirm() => onDarkModeSettingChanged.Trigger(isDark, true);

        void Cancel() => onDarkModeSettingChanged.Trigger(!isDark, false);
    }

    private static CustomizationLayoutParams? FindLayout(CustomizationType type) => Array.Find(layoutConfigurations, layout => layout.Type == type);
}
