namespace Game.Competition;

/// <summary>Carries a game's points above all screens: it grows out of the results, waits, and flies into the player's line.</summary>
public sealed class ZRKLeaguesPointsTallyBadge : PointsBadge
{
    public const float BADGE_INIT_ANIM_TIME = 0.65f, BADGE_TRANSITION_DELAY_TIME = 1, BADGE_TRANSITION_ANIM_TIME = 0.75f;

    private const float BADGE_INITIAL_SCALE_MODIFIER = 1.5f;

    private KDRTweenerBase? movement;

    public ZRKLeaguesPointsTallyBadge() => Active = false;

    /// <summary>From the beginning of its growth to the end of its flight.</summary>
    public bool isTransitioning => Active;

    public void InitiateBadgeTransitionWithOriginImage(PointsBadge? origin)
    {
        if (origin is null) return;
        (Art, label.Text, WorldPosition, Scale, Active) = (origin.Art, origin.label.Text, origin.WorldPosition, 1, true);
        MoveToFront();
        Move(factor => Scale = float.Lerp(1, BADGE_INITIAL_SCALE_MODIFIER, factor), BADGE_INIT_ANIM_TIME, onComplete: null);
    }

    /// <summary>Only after it has grown out of something.</summary>
    public void SetBadgeToTravelToDestination(PointsBadge? destination)
    {
        if (destination is null || !isTransitioning) return;
        (Vector3 from, float scale) = (WorldPosition, Scale);
        Move(factor => (WorldPosition, Scale) = (Vector3.Lerp(from, destination.WorldPosition, factor), float.Lerp(scale, 1, factor)),
            BADGE_TRANSITION_ANIM_TIME, onComplete: () => Active = false);
    }

    public void CancelTransitionAnimation()
    {
        movement?.Remove(tweenValueToEnd: false, callOnComplete: false);
        Active = false;
    }

    private void Move(Action<float> step, float seconds, KDRTweenerBase.OnTweenCompletedCallback? onComplete)
    {
        movement?.Remove(tweenValueToEnd: false, callOnComplete: false);
        movement = new KDRGenericTweener(step, seconds, easing: TweenEasing.CubeOut, onComplete: onComplete);
        movement.Start();
    }
}
