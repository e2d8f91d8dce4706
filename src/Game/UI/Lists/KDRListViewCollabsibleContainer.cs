/*
 * Folds and unfolds the rows of a section by animating its own preferred height, while the column
 * inside keeps its full height and is clipped. Fold starts three tweens of equal length, for
 * opacity, arrow and height, and the height tween ends in EndFolding. In between, LateUpdate may
 * scroll the surrounding view along with the growth, for which heightBefore carries the height
 * from frame to frame.
 */
namespace Game.UI;

/// <summary>The rows of one section on a common ground. It folds to nothing and grows back, upwards when it lies in the
/// lower half of the view, so that its rows come into sight.</summary>
public sealed class KDRListViewCollabsibleContainer : Element
{
    public const float COLLAPSE_TWEEN_DURATION = 0.3f;

    private static readonly Vector3 ARROW_EXPANDED = Vector3.Zero, ARROW_COLLAPSED = new(0, 0, 180);

    private readonly Column rows;
    private readonly Box frame;
    /// <summary>
    /// The height already made up for by scrolling; null while the view is not to follow.
    /// </summary>
    private float? heightBefore;

    public KDRListViewCollabsibleContainer()
    {
        // The column hangs from the top edge at its own height, so a shrinking container cuts it
        // off from below.
        Clips = true;
        rows = Add(new Column
        {
            AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = new(0.5f, 1), FitsHeight = true,
            Children =
            [
                new Box { Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.GroupCorner, Tone = Tones.Raised },
                frame = new Box
                {
                    Anchor = Anchor.Fill, IgnoresLayout = true, Radius = Metrics.GroupCorner, Tone = Tones.Clear,
                    BorderTone = Tones.Line, BorderWidth = Metrics.LineWidth,
                },
            ],
        });
    }

    /// <summary>
    /// Covers animated folding only: an instant fold leaves it as it is.
    /// </summary>
    public bool isTweenInProgress { get; private set; }

    /// <summary>
    /// Changes when folding starts, not when the animation ends.
    /// </summary>
    public bool isCollapsed { get; private set; }

    /// <summary>Also while it is folded.</summary>
    public float OpenHeight => rows.WishOn(1).Preferred;

    internal void AddRow(KDRListViewEntryBase row)
    {
        rows.Add(row);
        frame.MoveToFront(); // above the rows that light up
    }

    /// <summary>Must follow every change of which rows are seen, for their lines and round corners.</summary>
    internal void RefreshEdges()
    {
        // Hidden rows don't count, so when the last one is hidden, the row before it takes over as
        // last. A single row is both first and last.
        KDRListViewEntryBase[] seen = [.. rows.Children.OfType<KDRListViewEntryBase>().Where(row => row.Active)];
        for (int i = 0; i < seen.Length; i++) seen[i].ShowPlace(isFirst: i == 0, isLast: i == seen.Length - 1);
    }

    internal void Fold(bool collapse, Element arrow, bool instant)
    {
        isCollapsed = collapse;
        rows.BlocksInput = !collapse;
        float opacity = collapse ? 0 : 1;
        Vector3 turned = collapse ? ARROW_COLLAPSED : ARROW_EXPANDED;
        if (instant)
        {
            (PreferredHeight, rows.Opacity, arrow.LocalEuler) = (collapse ? 0 : -1, opacity, turned);
            return;
        }
        isTweenInProgress = true;
        heightBefore = !collapse && LiesInLowerHalf() ? 0 : null;
        // Taken from the rows and not from Height, which is no measure of them while folded. With
        // 240, folding runs from 240 to 0 and unfolding from 0 to 240.
        float full = OpenHeight;
        const TweenEasing easing = TweenEasing.IOSEaseInOut;
        KDRCanvasGroupAlphaTweener.GetPooledTween(1 - opacity, opacity, rows, COLLAPSE_TWEEN_DURATION, easing: easing).Start();
        // The sum of both angles less the target is the other angle, where the turn begins.
        KDRRotationTweener.GetPooledTween(
            ARROW_EXPANDED + ARROW_COLLAPSED - turned, turned, arrow, false, COLLAPSE_TWEEN_DURATION, easing: easing).Start();
        KDRLayoutElementTweener.GetPooledTween(
            full * (1 - opacity), full * opacity, this, KDRLayoutElementTweener.LayoutElementProperty.PreferredHeight,
            COLLAPSE_TWEEN_DURATION, easing: easing, onComplete: () => EndFolding(collapse)).Start();
    }

    /// <summary>
    /// The height wished for is that of the open rows; folding overrides it through
    /// PreferredHeight, and -1 lifts that again.
    /// </summary>
    protected override Wish Measure(int axis) => axis == 0 ? base.Measure(0) : new(OpenHeight);

    protected override void LateUpdate(float seconds)
    {
        if (heightBefore is not { } before || FindAbove<ScrollView>() is not { } view) return;
        // Growing from 0 to 30 and then to 70 moves the offset by 30 and then 40, until the end of
        // the content stops it.
        view.Offset = view.Offset with { Y = Math.Min(view.Offset.Y + Height - before, view.Hidden.Y) };
        heightBefore = Height;
    }

    private void EndFolding(bool collapsed)
    {
        isTweenInProgress = false;
        heightBefore = null;
        if (!collapsed) PreferredHeight = -1; // follows its rows from now on
    }

    /// <summary>
    /// Without hidden content there is nowhere to scroll. Vertical positions grow upwards, so the
    /// smaller centre is the lower one.
    /// </summary>
    private bool LiesInLowerHalf() =>
        FindAbove<ScrollView>() is { } view && view.Hidden.Y > 0 && ScreenBox.Centre.Y < view.ScreenBox.Centre.Y;
}
