namespace Game.UI;

/// <summary>Slides and fades between two places: header, toolbar and others that come and go. Each place puts one point of
/// the container onto a point of another element.</summary>
public class KDRToggleableContainer : Element
{
    private const float ROUNDING_ERROR = 0.001f;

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
        ContainerConfig config = show ? showParameters : hideParameters;
        Vector3 goal = WorldPosition + this.AlignToContainer(config.target ?? FindParent(), config.localPivot, config.targetPivot);
        if (!animate || toggleAnimationDuration <= ROUNDING_ERROR)
        {
            Opacity = opacity;
            MoveTo(goal, config.constraint);
            onComplete?.Invoke();
            return;
        }
        alphaTweener = new(Opacity, opacity, this, toggleAnimationDuration, easing: TweenEasing.IOSEaseInOut);
        alphaTweener.Start();
        posTweener = new(WorldPosition, goal, place => MoveTo(place, config.constraint), toggleAnimationDuration, easing: TweenEasing.IOSEaseInOut,
            onComplete: () => onComplete?.Invoke());
        posTweener.Start();
    }

    private Element FindParent()
    {
        if (Parent is Element parent) return parent;
        KDRLogger.LogError("Target container is set to parent but parent transform is null");
        return KDRUIManager.instance!.uiRoot;
    }

    /// <summary>The other axis is left to whoever else places the container.</summary>
    private void MoveTo(Vector3 place, ConstraintType constraint) => WorldPosition = constraint switch
    {
        ConstraintType.Horizontal => WorldPosition with { X = place.X },
        ConstraintType.Vertical => WorldPosition with { Y = place.Y },
        _ => place,
    };
}
