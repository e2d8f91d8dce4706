/*
 * Feeds a list of avatars to a carousel and reports the id of the chosen one when Done is pressed.
 * The carousel pulls its data through the delegate methods here, so the list has to be loaded
 * before there is anything to show or to choose. Derived classes build the panel around the shared
 * controls, style the cells by distance, and can replace the cell type and the rule for the chosen
 * index.
 */
namespace Game.Competition;

/// <summary>What both selectors have: a carousel of avatars, and a button that takes the one in its middle.</summary>
public abstract class AvatarCarouselElements : PanelElements, KDRICarouselScrollerDelegate
{
    private IReadOnlyList<KDRAvatarDefinition> avatars = [];

    protected AvatarCarouselElements()
    {
        carousel = new() { PreferredHeight = KDRAvatarSelectorCell.PictureSize, carouselDelegate = this };
        doneButton = new() { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green, Clicked = OnDoneButtonPressed };
        backButton = new() { Text = KDRLocalization.Get(LocKey.KDR.BACK) };
    }

    public KDRCarouselScroller carousel { get; }
    public KDRTMPButton doneButton { get; }
    public KDRTMPButton backButton { get; }

    /// <summary>With the avatar's id.</summary>
    public Action<int>? onDoneButtonPressed { get; set; }

    public virtual void LoadWithAvatarDefinitions(IReadOnlyList<KDRAvatarDefinition> definitions)
    {
        // Set before the refresh, because GetCellView reads its avatar from this list.
        avatars = definitions;
        carousel.RefreshActiveCells();
    }

    public int GetNumberOfCells() => avatars.Count;

    public float GetCellViewSize() => KDRAvatarSelectorCell.cellSize;

    public KDRCarouselScrollerCellView GetCellView(KDRCarouselScrollerCellView? unused, int dataIndex)
    {
        // A cell handed back is reused if its type fits; otherwise CreateCell makes one, so a
        // derived class gets its own type.
        KDRAvatarSelectorCell cell = unused as KDRAvatarSelectorCell ?? CreateCell();
        cell.SetImage(avatars[dataIndex]);
        return cell;
    }

    public abstract void DecorateCellView(KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex);

    protected virtual KDRAvatarSelectorCell CreateCell() => new();

    /// <summary>The avatar that Done takes, once the carousel has snapped.</summary>
    protected virtual int GetChosenIndex() => carousel.CenteredDataIndex;

    protected static Label CentredText(TextStyle style, Tone tone, string text = "") =>
        new() { Text = text, Style = style, Tone = tone, Align = Anchor.Centre, Wraps = true };

    private void OnDoneButtonPressed()
    {
        if (avatars.Count == 0) return;
        // Snapping in zero seconds comes before GetChosenIndex, which by default reads the centred
        // index.
        carousel.Snap(seconds: 0);
        onDoneButtonPressed?.Invoke(avatars[GetChosenIndex()].UniqueId);
    }
}
