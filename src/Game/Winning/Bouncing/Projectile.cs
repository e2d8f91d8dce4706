namespace Game.Winning;

/// <summary>Something that was thrown, falls, and bounces on a floor.</summary>
/// <param name="velocity">Pixels in a second.</param>
/// <param name="popDelay">Seconds for which it still rests.</param>
internal sealed class Projectile(Node node, Vector2 velocity, float popDelay = 0)
{
    private const float BOUNCE_DECAY_X_VELOCITY = 0.8f, BOUNCE_DECAY_Y_VELOCITY = 0.8f;
    private const float GRAVITY_HEIGHT_MODIFIER = 1.5f;

    public Node Node => node;

    /// <summary>Between the window's sides; the floor takes some of its speed in both directions.</summary>
    public void BounceInWindow(float seconds, ShowTable table)
    {
        popDelay -= seconds;
        if (popDelay > 0) return;
        Rect room = table.InSight;
        Vector3 place = node.WorldPosition + new Vector3(velocity * seconds, 0);
        if (place.X < room.Left || place.X > room.Right)
            (place.X, velocity.X) = (place.X < room.Left ? room.Left : room.Right, -velocity.X);
        if (place.Y < room.Bottom) (place.Y, velocity) = (room.Bottom, velocity * new Vector2(BOUNCE_DECAY_X_VELOCITY, -BOUNCE_DECAY_Y_VELOCITY));
        node.WorldPosition = place;
        velocity.Y -= GRAVITY_HEIGHT_MODIFIER * table.screenRect.Height * seconds;
    }

    /// <summary>Without walls, and always as fast sideways.</summary>
    public void BounceAway(float seconds, float gravity, float floor)
    {
        velocity.Y -= gravity * seconds;
        Vector3 place = node.WorldPosition + new Vector3(velocity * seconds, 0);
        if (place.Y < floor) (place.Y, velocity.Y) = (floor, -BOUNCE_DECAY_Y_VELOCITY * velocity.Y);
        node.WorldPosition = place;
    }
}
