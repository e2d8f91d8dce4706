/*
 * Shows one title as a button with its name, a badge for new ones, the level it needs and a sign.
 * Setting data redraws all of these, so the same cell can be filled again with another title. A
 * click hands the title's source data to viewClicked; locked titles can't be clicked.
 */
namespace Game.Goals;

public sealed class KDRTitleScrollListCell : KDRButton
{
    private readonly Box ground;
    private readonly Label titleName, titleLvl;
    private readonly Icon sign;
    private readonly Element newBadge;

    public KDRTitleScrollListCell()
    {
        // Both viewClicked and data are read at the click, not here: they are set only after
        // construction, and data may change later.
        Clicked = () => viewClicked?.Invoke(data!.source);
        ground = Add(new Box { Anchor = Anchor.Fill, Radius = Metrics.ButtonCorner });
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, 0), Spacing = Metrics.IconGap,
            Children =
            [
                titleName = new Label { FlexibleWidth = 1, Style = Typography.RowTitle },
                newBadge = new Element { Size = new(Metrics.Disc, Metrics.BadgeHeight) },
                titleLvl = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft },
                sign = new Icon { Size = new(Metrics.Icon) },
            ],
        });
        KDRBadge badge = KDRBadge.Attach(newBadge)!;
        badge.SetContent(KDRLocalization.Get(LocKey.KDR.NEW));
        badge.SetPosition(Anchor.Right);
    }

    public enum TitleState { Unlocked, Selected, Locked }

    public sealed record CellViewData(TitleState cellStatus, KDRTitleData source, string titleName, bool isNew);

    public Action<KDRTitleData>? viewClicked { get; init; }

    public CellViewData? data
    {
        get;
        set
        {
            // Null is stored too, but leaves the previous texts and signs standing.
            field = value;
            if (value is not null) RefreshCellView(value);
        }
    }

    /// <summary>
    /// A selected title keeps its sunken ground whatever the pointer does. Before data is set, the
    /// ordinary button ground applies.
    /// </summary>
    protected override void ShowState(ControlState state, bool instantly) =>
        ground.Tone = data?.cellStatus == TitleState.Selected ? Tones.Sunk : Tones.Ground(state, Tones.Clear);

    private void RefreshCellView(CellViewData cell)
    {
        bool isLocked = cell.cellStatus == TitleState.Locked;
        (titleName.Text, titleName.Tone) = (cell.titleName, isLocked ? Tones.TextSoft : Tones.Text);
        (titleLvl.Active, titleLvl.Text) = (isLocked, KDRLocalization.Get(LocKey.KDR.PROGRESSION_BAR_LEVEL, cell.source.levelEarned));
        (sign.Art, sign.Tone) = isLocked ? ("icons/lock", Tones.TextSoft) : ("icons/check", Tones.AccentText);
        sign.Active = cell.cellStatus != TitleState.Unlocked;
        // A title can be flagged as new while it is still locked; the badge waits until it is
        // earned.
        newBadge.Active = cell.isNew && !isLocked;
        Interactable = !isLocked;
        // The ground depends on data as well as on the control state, so it must be redrawn here
        // even if the state stays the same.
        ShowState(State, instantly: true);
    }
}
