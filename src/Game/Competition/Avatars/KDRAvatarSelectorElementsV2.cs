/*
 * Lays out the selector with title, header and name row, and keeps track of which avatar counts as
 * chosen. Jumps and arrow moves set lastKnownDataIndex to their target at once, while Update lets
 * it follow the carousel whenever no tween runs. Update also plays the ticks, using
 * tickedDataIndex for jumps that asked for them.
 */
namespace Game.Competition;

public sealed class KDRAvatarSelectorElementsV2 : AvatarCarouselElements
{
    /// <summary>
    /// A straight line from 1 in the middle to 0 at distance 1, so 0.25 gives 0.75.
    /// </summary>
    private static readonly Curve Falling = new(new(0, 1, -1, -1), new(1, 0, -1, -1));

    /// <summary>
    /// The avatar last counted during a ticking jump; null at other times.
    /// </summary>
    private int? tickedDataIndex;

    public KDRAvatarSelectorElementsV2()
    {
        Panel = new()
        {
            Spacing = Metrics.GroupGap,
            Children =
            [
                new Column
                {
                    Spacing = Metrics.TextGap,
                    Children = [titleText = CentredText(Typography.PanelTitle, Tones.Text), headerText = CentredText(Typography.Body, Tones.TextSoft)],
                },
                carousel,
                editNameContainer = new Row
                {
                    Align = Anchor.Centre, Spacing = Metrics.RowSpacing,
                    Children =
                    [
                        editNameText = new Label { Style = Typography.Value, Tone = Tones.Text, ReadsTags = false },
                        editNameButton = new KDRTMPButton
                        {
                            Text = KDRLocalization.Get(LocKey.KDR.NICKNAME_EDIT_SETTINGS), Look = ButtonLook.Quiet, MinHeight = Metrics.QuietButtonHeight,
                        },
                    ],
                },
                new ButtonRow { Children = [backButton, doneButton] },
            ],
        };
        carousel.onPointerClickAction = OnCarouselClicked;
    }

    public Label titleText { get; }
    public Label headerText { get; }
    public Element editNameContainer { get; }
    public Label editNameText { get; }
    public KDRTMPButton editNameButton { get; }

    /// <summary>A click on so much of either side of the carousel turns it.</summary>
    public float sideTouchAreaSizeRatio { get; set; } = 0.3f;

    /// <summary>Against the distance from the middle, as the next one.</summary>
    public Curve cellScaleCurve { get; set; } = Falling;

    public Curve cellAlphaCurve { get; set; } = Falling;

    public float carouselSlideTweenTime { get; set; } = 0.25f;

    public TweenEasing carouselSlideTweenType { get; set; } = TweenEasing.QuadOut;

    /// <summary>The avatar that is in the middle, or on its way there.</summary>
    public int lastKnownDataIndex { get; private set; } = -1;

    /// <param name="playTick">For each avatar that passes the middle on the way.</param>
    public void JumpToDataIndex(int index, float seconds = 0, bool playTick = false)
    {
        // Read before the carousel moves, so the ticks count from where it stood.
        tickedDataIndex = playTick ? carousel.CenteredDataIndex : null;
        int count = GetNumberOfCells();
        // Wraps at both ends: with 5 avatars, -1 becomes 4 and 5 becomes 0. Adding count is needed
        // because % keeps the minus sign, and an empty list must skip the division.
        lastKnownDataIndex = count == 0 ? index : (index % count + count) % count;
        carousel.JumpToDataIndex(lastKnownDataIndex, seconds, carouselSlideTweenType);
    }

    /// <param name="direction">-1 or 1.</param>
    public void OnMoveArrowTapped(int direction)
    {
        // Counts from the target, not the centred avatar, so a second tap during a slide goes one
        // further.
        JumpToDataIndex(lastKnownDataIndex + direction, carouselSlideTweenTime);
        UISounds.Play(hooks => hooks.carouselArrowTap);
    }

    public override void DecorateCellView(KDRCarouselScroller scroller, KDRCarouselScrollerCellView cellView, float distance, int dataIndex, int cellIndex)
    {
        if (cellView is not KDRAvatarSelectorCellV2 cell)
        {
            KDRLogger.LogError("Invalid cell sent to DecorateCellView");
            return;
        }
        cell.SetAlpha(cellAlphaCurve.Evaluate(distance));
        cell.SetScale(cellScaleCurve.Evaluate(distance));
    }

    protected override KDRAvatarSelectorCell CreateCell() => new KDRAvatarSelectorCellV2();

    /// <summary>
    /// During a slide this is already its target; before the first jump, -1 becomes 0.
    /// </summary>
    protected override int GetChosenIndex() => Math.Max(0, lastKnownDataIndex);

    protected override void Update(float seconds)
    {
        if (lastKnownDataIndex < 0) return;
        int centred = carousel.CenteredDataIndex;
        // A ticking jump compares with the last avatar ticked, and other tweens stay silent.
        // Without a tween the last known index counts, so dragging from 3 to 4 ticks once.
        int? heard = tickedDataIndex ?? (carousel.IsTweening ? null : lastKnownDataIndex);
        if (heard is not null && heard != centred) UISounds.Play(static hooks => hooks.carouselScrollTick);
        // Updated after the comparison, or no change would ever be heard.
        if (!carousel.IsTweening) (lastKnownDataIndex, tickedDataIndex) = (centred, null);
        else if (tickedDataIndex is not null) tickedDataIndex = centred;
    }

    private void OnCarouselClicked(PointerEvent pointer)
    {
        // Runs from 0 at the left edge to 1 at the right. With a ratio of 0.3, clicks below 0.3 go
        // back, those above 0.7 go forward, and the middle does nothing.
        float place = (carousel.ScreenToLocal(pointer.Position).X - carousel.Rect.X) / carousel.Width;
        if (place < sideTouchAreaSizeRatio) OnMoveArrowTapped(-1);
        else if (place > 1 - sideTouchAreaSizeRatio) OnMoveArrowTapped(1);
    }
}
