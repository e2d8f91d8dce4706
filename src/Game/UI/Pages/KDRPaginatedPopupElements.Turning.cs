namespace Game.UI;

public partial class KDRPaginatedPopupElements
{
    public const float PAGE_ANIMATION_DURATION = 0.35f;

    // in density-independent pixels, of which 160 make an inch: a flick, and a slow pull
    private const float pageTurnDragThreshold = 10, pageTurnDragDistance = 75, PixelsPerInch = 160;

    private double turnEnds;
    private bool pageTurnedViaDrag;

    /// <summary>What the buttons and swipes do; set by the controller, which turns the pages of all layouts.</summary>
    internal Action? onNextAction { get; set; }

    internal Action? onPreviousAction { get; set; }

    public bool IsAnimatingNextPage() => Stage.Time.GameSeconds < turnEnds;

    public virtual void ShowNextPage() => Turn(1);

    public virtual void ShowPreviousPage() => Turn(-1);

    private void Turn(int step)
    {
        int next = currentPageIndex + step;
        if (IsAnimatingNextPage() || next < 0 || next >= pages.Count) return;
        ShowPage(next);
        if (!ActiveInTree) return;
        KDRUIManager.instance!.FadeFromPresentPicture(PAGE_ANIMATION_DURATION); // two half-transparent pages would pale each other
        turnEnds = Stage.Time.GameSeconds + PAGE_ANIMATION_DURATION;
    }

    /// <summary>One drag turns one page.</summary>
    protected virtual void OnDrag(PointerEvent pointer)
    {
        if (IsAnimatingNextPage() || pageTurnedViaDrag) return;
        float scale = KDRUtil.GetScreenDPI() / PixelsPerInch;
        Vector2 moved = Vector2.Abs(pointer.Movement);
        bool isFlick = moved.X >= pageTurnDragThreshold * scale;
        bool isPull = moved.X > moved.Y && Math.Abs(pointer.Position.X - pointer.PressPosition.X) > pageTurnDragDistance * scale;
        if (!isFlick && !isPull) return;
        pageTurnedViaDrag = true;
        (pointer.Movement.X >= 0 ? onPreviousAction : onNextAction)?.Invoke();
    }
}
