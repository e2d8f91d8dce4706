/*
 * Keeps the marker on the node of the level to play, and moves it to another node when asked.
 * OnSegmentUpdated ties it to its node whenever the map changes, AppearAtNode and LeaveNode scale
 * it in and out, and MoveToNode carries it along a path or, without one, hides it and shows it
 * again. All scaling goes through Grow, so that one scaling replaces another. While
 * animationInProgress is set, updates from the map leave position and scale to the walk.
 */
using Game.EventArt;

namespace Game.LevelMap;

/// <summary>The pin on the level to play. It walks on when a level is won, and keeps away from a blocked level.</summary>
public abstract class KDREventsHubSagaMapLevelMarker : Element
{
    private const float scaleTime = 0.5f;
    private const TweenEasing easingIn = TweenEasing.BackOut, easingOut = TweenEasing.CubeIn;

    private readonly EventImage markerSprite;
    private KDRTweenerBase? scaling;
    private bool isBlocked, animationInProgress;

    protected KDREventsHubSagaMapLevelMarker() => markerSprite = Add(new EventImage { Size = new(180, 234), Pivot = new(0.5f, 0) });

    /// <summary>Seconds that every walk takes longer than it is told.</summary>
    public float additionalPathTime { get; init; }

    /// <summary>
    /// Scale 0 and isBlocked belong together: the first update with an unblocked node then finds a
    /// difference and lets the marker grow, while a blocked node leaves it hidden.
    /// </summary>
    public virtual void Init(KDREventsHubSagaMapConfigData config) => (Scale, isBlocked, animationInProgress) = (0, true, false);

    public virtual void UpdateLevelMarkerTheme(KDREventsHubSagaMapConfigData config) => SetMarkerSprite(config.markerSprite);

    /// <summary>Null leaves the picture that it has.</summary>
    public void SetMarkerSprite(EventPicture? sprite) => markerSprite.Picture = sprite ?? markerSprite.Picture;

    /// <param name="markedNode">Null while it is far out of sight.</param>
    public virtual void OnSegmentUpdated(KDREventsHubSagaMapLevelNode? markedNode, int blockerLevel)
    {
        Active = markedNode is not null;
        if (markedNode is null || animationInProgress) return;
        AnchoredPosition = markedNode.GetMarkerPosition();
        // Only a change starts a scaling. With blockerLevel 12, a visible marker that comes to
        // level 12 shrinks, and the next update there does nothing.
        if (isBlocked == (markedNode.levelNumber == blockerLevel)) return;
        isBlocked = !isBlocked;
        Grow(!isBlocked, animate: true, onComplete: null);
    }

    public virtual void AppearAtNode(KDREventsHubSagaMapLevelNode? nextNode, int blockerLevel, bool animate, Action? onComplete)
    {
        OnSegmentUpdated(nextNode, blockerLevel);
        // The update above may have begun a scaling of its own; the Grow below replaces it, so
        // that onComplete belongs to the last one. A null or blocked node gives scale 0 at once,
        // and onComplete still comes.
        isBlocked = nextNode is null || nextNode.levelNumber == blockerLevel;
        Grow(!isBlocked, animate && !isBlocked, onComplete);
    }

    public virtual void LeaveNode(bool animate, Action? onComplete) => Grow(false, animate, onComplete);

    /// <param name="path">Only its shape counts. Without one the marker shrinks here and grows there.</param>
    public virtual void MoveToNode(KDREventsHubSagaMapLevelNode? nextNode, int blockerLevel, KDRBezierPath? path,
        float duration, TweenEasing easing, float delay, Action? onComplete)
    {
        animationInProgress = true;
        if (path is null || nextNode is null)
        {
            LeaveNode(animate: true, onComplete: null);
            MapTweens.After(duration, () =>
            {
                // Cleared before the marker appears, because OnSegmentUpdated would otherwise
                // return before it sets the new position.
                animationInProgress = false;
                AppearAtNode(nextNode, blockerLevel, animate: true, onComplete);
            });
            return;
        }
        // The path need not run through the marker's positions. The gaps at both ends are blended
        // in: with gaps of 112 and 100 above the path, the marker is 106 above it halfway.
        Vector2 startOffset = AnchoredPosition - On(0), endOffset = nextNode.GetMarkerPosition() - On(1);
        MapTweens.Play(share => AnchoredPosition = On(share) + Vector2.Lerp(startOffset, endOffset, share),
            additionalPathTime + duration, delay, easing, onComplete: () =>
            {
                animationInProgress = false;
                OnSegmentUpdated(nextNode, blockerLevel);
                onComplete?.Invoke();
            });

        Vector2 On(float share) => path.GetPointOnPath(share).AsVector2();
    }

    private void Grow(bool toFullSize, bool animate, Action? onComplete)
    {
        // The old scaling stops where it is, so that the new one goes on from there without a
        // jump, and whoever waits for the old one is still told.
        scaling?.Remove(tweenValueToEnd: false, callOnComplete: true);
        scaling = animate ? this.ScaleTo(toFullSize ? 1 : 0, scaleTime, toFullSize ? easingIn : easingOut, onComplete) : null;
        if (animate) return;
        Scale = toFullSize ? 1 : 0;
        onComplete?.Invoke();
    }
}

public class KDRHolidayEventsSagaMapLevelMarker : KDREventsHubSagaMapLevelMarker
{
    public override void Init(KDREventsHubSagaMapConfigData config)
    {
        base.Init(config);
        // The base class sets no picture, so this marker takes it from the configuration here.
        UpdateLevelMarkerTheme(config);
    }
}

/// <summary>Gets its picture when the map is dressed.</summary>
public sealed class KDRTravelEventsSagaMapLevelMarker : KDREventsHubSagaMapLevelMarker;
