/*
 * Fills the grid with cells for one kind of choice and keeps the selector on the chosen one.
 * LoadContentForType empties the grid, fetches cells from the pool, puts them in rows where the
 * layout asks for it, and leaves scrolling and selecting to the next LateUpdate, when sizes are
 * known. Clicks pass through HandleItemSelected, which moves the selector before it tells the
 * controller.
 */
using static Game.Customize.KDRCustomizePickerController;

namespace Game.Customize;

public sealed partial class KDRCustomizePickerElements
{
    /// <summary>
    /// A row takes three columns of the grid. With a room of 1600, a spacing of 32 and no
    /// enlargement, 1632 / 272 gives 6 columns, and so 2 rows side by side.
    /// </summary>
    private const int ColumnsOfRow = 3;

    private readonly List<KDRCustomizeRowItem> activeRowButtons = [];
    /// <summary>
    /// Null until content has been loaded; LateUpdate does no layout work before that.
    /// </summary>
    private CustomizationLayoutParams? currentLayoutParams;
    private KDRCustomizeItem? pointedItem;
    private Vector2 restingPlace; // of the pointer when the screen came
    private bool isPointing;

    public void LoadContentForType(CustomizationType type, KDRCustomizationOptions options, KDRResourceDefinition? selected)
    {
        // Checked before the cleanup, so an unknown type leaves the present content standing.
        if (FindLayout(type) is not { } layout)
        {
            KDRLogger.LogErrorFormat("Unable to get UI customization layout for type: {0}", type);
            return;
        }
        CleanupResources();
        currentLayoutParams = layout;
        optionsLayout.Span = layout.HasRows ? ColumnsOfRow : 1;
        optionsLayout.Columns = layout.HasRows ? 0 : Math.Max(0, layout.columnCount);
        optionsLayout.HeightOf = layout.HasRows ? width => KDRCustomizeRowItem.HeightOf(layout, width) : layout.HeightOf;
        // Fetched before the options, so that the photo cell comes first. Its click goes straight
        // to the photo callback and moves no selector.
        if (type == CustomizationType.Backgrounds && options.customBackgroundImageSelectionEnabled
            || type == CustomizationType.CardBack && options.customCardBackImageSelectionEnabled)
            cells.Fetch(_ => onCustomImageButtonPressedCB?.Invoke()).LoadCreateCustomButton();
        foreach (KDRResourceDefinition option in GetOptionsForType(type, options)) AddCells(option, layout, options.reverseCardFaceOrder);
        selectedItemView = cells.Find(selected?.UniqueId);
        needsLayout = true;
    }

    public void SetSelectedItemWithOption(KDRResourceDefinition? option)
    {
        // Null leaves the selector where it is, but an option without a cell in this layout hides
        // it.
        if (option is not null) MoveSelectorToItem(selectedItemView = cells.Find(option.UniqueId));
    }

    public void CleanupResources()
    {
        // The selector goes back to this element first. It is a child of a cell or a row, and
        // would otherwise be hidden with the pooled cell or destroyed with the row.
        MoveSelectorToItem(selectedItemView = scrollToItem = postLayoutAnimateScrollItem = pointedItem = null);
        // Has to come before the rows are destroyed: it moves the cells back to the grid, so that
        // they outlive their row.
        cells.ReturnAll();
        activeRowButtons.ForEach(row => row.DestroyNow());
        activeRowButtons.Clear();
    }

    private static IEnumerable<KDRResourceDefinition> GetOptionsForType(CustomizationType type, KDRCustomizationOptions options)
    {
        KDRResourceDefinition[] all = type switch
        {
            CustomizationType.CardFace => options.runTimeCardFaces,
            CustomizationType.CardBack => options.runTimeCardBacks,
            _ => options.runTimeBackgrounds,
        };
        // The sorting is stable: options with the same DisplayOrder keep the order of the array.
        return all.Where(option => option.IsOptionAvailableForDeviceType() && option.IsActive).OrderBy(option => option.DisplayOrder);
    }

    private void AddCells(KDRResourceDefinition option, CustomizationLayoutParams layout, bool isReversed)
    {
        List<string> names = [.. option.GetCustomizationUIAssetNames(KDRUIManager.currentLayout.orientation)];
        // Cut before the reversal: of a, b, c, d, e with 4 columns the row shows b, c, d, e, or e,
        // d, c, b when reversed.
        if (layout.HasRows) names = [.. names.TakeLast(layout.columnCount)];
        if (isReversed) names.Reverse();
        // An option without names gets no row, so no empty tile appears.
        KDRCustomizeRowItem? row = layout.HasRows && names.Count > 0 ? AddRow(option, layout) : null;
        foreach ((int index, string name) in names.Index())
        {
            KDRCustomizeItem cell = cells.Fetch(clicked => HandleItemSelected(clicked, showPreview: true), row?.cells);
            cell.pointedAt = OnPointedAt;
            // Set before LoadViewForData, which decides by it whether the cell carries marks.
            cell.IsLastItemInRow = layout.selectRow && index == names.Count - 1;
            cell.LoadViewForData(option, name, layout);
            row?.itemInRow = cell;
        }
    }

    private KDRCustomizeRowItem AddRow(KDRResourceDefinition option, CustomizationLayoutParams layout)
    {
        var row = optionsLayout.Add(new KDRCustomizeRowItem(layout)
        {
            Name = $"CustomizeRowButton_{activeRowButtons.Count + 1}", Title = (option as KDRCardFaceDefinition)?.title?.Get() ?? "",
        });
        activeRowButtons.Add(row);
        return row;
    }

    // a picture may hear that the pointer has come before its neighbour hears that it has gone
    private void OnPointedAt(KDRCustomizeItem cell, bool isOver)
    {
        // From A to B the calls may be B true, then A false; the second is ignored because
        // pointedItem is already B.
        if (!isOver && cell != pointedItem) return;
        pointedItem = isOver ? cell : null;
        pointedAtChanged?.Invoke();
    }

    private void HandleItemSelected(KDRCustomizeItem? cell, bool showPreview)
    {
        MoveSelectorToItem(selectedItemView = cell);
        if (cell is null) return;
        itemSelected?.Invoke(cell);
        if (showPreview) previewAction?.Invoke();
    }

    private void MoveSelectorToItem(KDRCustomizeItem? cell)
    {
        selector.Active = cell is not null;
        selector.SetParent(cell is null ? this : PlaceOf(cell));
        // Comes after SetParent, so that the marks end up over the selector that has just been
        // added.
        cell?.BringMarksToFront();
        selector.Inset = default;
        selector.IsSpecial = cell?.Model?.IsSpecialOption == true;
    }

    /// <summary>What stands for the cell's choice in the grid.</summary>
    private static Element PlaceOf(KDRCustomizeItem cell) => cell.FindAbove<KDRCustomizeRowItem>() ?? (Element)cell;
}
