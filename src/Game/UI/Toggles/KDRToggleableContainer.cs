namespace Game.UI;

/// <summary>Slides and fades between two places: header, toolbar and others that come and go. Each place puts one point of
/// the container onto a point of another element.</summary>
public class KDRToggleableContainer : Element
{
    private KDRCanvasGroupAlphaTweener? alphaTweener;
    private KDRVector3Tweener? posTweener;

    public enum ConstraintType
    {
        Unconstrained,

        /// <summary>Moves along one axis only.</summary>
        Horizontal,
        Vertical,
    }

    /// <param name="target">Null stands for the parent.</param>
    public sealed record ContainerConfig(
        PivotPreset localPivot = PivotPreset.MiddleCenter, PivotPreset targetPivot = PivotPreset.MiddleCenter,
        ConstraintType constraint = ConstraintType.Unconstrained, Element? target = null);

    public required ContainerConfig showParameters { get; init; }

    public required ContainerConfig hideParameters { get; init; }

    public float toggleAnimationDuration { get; set; } = Motion.Toolbar;

    public bool Fades { get; init; } = true;

    /// <summary>What was last asked for.</summary>
    public bool isShowing { get; private set; } = true;

    /// <summary>Goes on from where it stands. The callback comes when it is there.</summary>
    public void SetVisibility(bool show, bool animate = true, Action? onComplete = null)
    {
        isShowing = show;
        alphaTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        posTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        float opacity = show || !Fades ? 1 : 0;
        Vector3 goal = FindPlace(show ? showParameters : hideParameters);
        if (!animate || toggleAnimationDuration <= 0)
        {
            (Opacity, WorldPosition) = (opacity, goal);
            onComplete?.Invoke();
            return;
        }
        alphaTweener = new(Opacity, opacity, this, toggleAnimationDuration, easing: TweenEasing.IOSEaseInOut);
        alphaTweener.Start();
        posTweener = new(WorldPosition, goal, place => WorldPosition = place, toggleAnimationDuration, easing: TweenEasing.IOSEaseInOut,
            onComplete: () => onComplete?.Invoke());
        posTweener.Start();
    }

    private Vector3 FindPlace(ContainerConfig config)
    {
        Vector3 way = this.AlignToContainer(config.target ?? (Element)Parent!, config.localPivot, config.targetPivot);
        return WorldPosition + config.constraint switch
        {
            ConstraintType.Horizontal => way with { Y = 0 },
            ConstraintType.Vertical => way with { X = 0 },
            _ => way,
        };
    }
}
