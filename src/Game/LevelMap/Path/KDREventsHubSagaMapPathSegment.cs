namespace Game.LevelMap;

/// <summary>The way from one level to the next: a strip along a spline, filled up to a fraction.</summary>
public class KDREventsHubSagaMapPathSegment(float width, float filledWidth) : Element
{
    private const float EdgeWidth = 8;

    private PathStrip? strip;
    private MapPathConfigData colors = new(Color.White, Color.White);

    public KDRSplinePath splinePath
    {
        get;
        set
        {
            field = value;
            strip = value.GetBezierSplinePath() is { } path ? new(path) : null;
        }
    } = new();

    /// <summary>Off shows the plain path only where it is not filled.</summary>
    public bool keepLockedPathEnabled { get; init; } = true;

    /// <summary>From 0, not walked yet, to 1.</summary>
    public float Filled { get; private set => Set(ref field, value, Change.Look); }

    public void SetLockedState(bool isLocked) => Filled = isLocked ? 0 : 1;

    public void SetPathColors(MapPathConfigData pathColors) => Set(ref colors, pathColors, Change.Look);

    public KDRBezierPath? GetBezierPath() => splinePath.GetBezierSplinePath();

    /// <summary>The caller starts it.</summary>
    public KDRTweenerBase GetPathFillTween(float duration, float delay, TweenEasing easing, Action? onComplete) =>
        new KDRGenericTweener(share => Filled = share, duration, delay, easing, () => onComplete?.Invoke());

    protected override void Draw(Painter painter)
    {
        float plainFrom = keepLockedPathEnabled ? 0 : Filled;
        strip?.Draw(painter, plainFrom, 1, width + 2 * EdgeWidth, colors.pathEdgeColor);
        strip?.Draw(painter, plainFrom, 1, width, Theme.Current.IsDark ? colors.pathBaseColorInTheDark : colors.pathBaseColor);
        strip?.Draw(painter, 0, Filled, filledWidth, colors.pathFillColor);
    }
}
