namespace Engine.Widgets;

/// <summary>How a scrolled content moves by itself along one axis. Its offset runs from 0 to the hidden length.</summary>
internal struct ScrollAxis
{
    private const float SlowestSpeed = 15;     // below it the eye sees no movement
    private const float SpeedKeptInASecond = 0.1f;
    private const float SpringRate = 16;       // the larger, the faster a pulled content is back
    private const float WheelRate = 16;
    private const float LongestPull = 0.5f;    // share of the view

    private float wheelLeft;
    private bool pulled;

    public float Velocity { get; private set; }

    public readonly bool IsMoving => Velocity != 0 || wheelLeft != 0;

    /// <summary>Beyond its ends an elastic content follows the pointer less and less.</summary>
    public static float Pull(float offset, float movement, float hidden, float view, ScrollMovement kind)
    {
        float beyond = Beyond(offset, hidden);
        if (kind == ScrollMovement.Elastic && beyond != 0) movement *= Math.Max(0, 1 - Math.Abs(beyond) / (view * LongestPull));
        return kind == ScrollMovement.Clamped ? Math.Clamp(offset + movement, 0, hidden) : offset + movement;
    }

    /// <summary>Follows the speed of a dragging hand.</summary>
    public void Measure(float moved, float seconds)
    {
        pulled = true;
        if (seconds > 0) Velocity += (moved / seconds - Velocity) * Math.Min(1, seconds * 20);
    }

    public void Stop() => Velocity = wheelLeft = 0;

    public void Turn(float distance)
    {
        Velocity = 0;
        wheelLeft += distance;
    }

    /// <summary>The offset after some seconds without a hand on it.</summary>
    public float Move(float offset, float hidden, ScrollMovement kind, float seconds)
    {
        if (wheelLeft != 0) return Glide(offset, hidden, kind, seconds);
        float beyond = Beyond(offset, hidden);
        // a content that became shorter is at its new end at once: only a hand stretches it
        if (kind == ScrollMovement.Elastic && beyond != 0 && (pulled || Velocity != 0)) return Spring(offset, beyond, seconds);

        pulled = false;
        if (Velocity != 0)
        {
            offset += Velocity * seconds;
            Velocity *= MathF.Pow(SpeedKeptInASecond, seconds);
            if (Math.Abs(Velocity) < SlowestSpeed) Velocity = 0;
        }
        beyond = Beyond(offset, hidden);
        if (beyond == 0 || kind == ScrollMovement.Free || kind == ScrollMovement.Elastic && Velocity != 0) return offset;
        Velocity = 0;
        return Math.Clamp(offset, 0, hidden);
    }

    private float Glide(float offset, float hidden, ScrollMovement kind, float seconds)
    {
        float step = wheelLeft * (1 - MathF.Exp(-WheelRate * seconds));
        if (Math.Abs(wheelLeft - step) < 0.5f) step = wheelLeft;
        wheelLeft -= step;
        float goal = offset + step;
        if (kind == ScrollMovement.Free || Beyond(goal, hidden) == 0) return goal;
        wheelLeft = 0;
        return Math.Clamp(goal, 0, hidden);
    }

    /// <summary>Back to the end without swinging beyond it.</summary>
    private float Spring(float offset, float beyond, float seconds)
    {
        float end = offset - beyond, slope = Velocity + SpringRate * beyond, fade = MathF.Exp(-SpringRate * seconds);
        float left = (beyond + slope * seconds) * fade;
        Velocity = (Velocity - SpringRate * slope * seconds) * fade;
        if (Math.Abs(left) >= 0.5f || Math.Abs(Velocity) >= SlowestSpeed) return end + left;
        Velocity = 0;
        return end;
    }

    private static float Beyond(float offset, float hidden) => offset < 0 ? offset : Math.Max(0, offset - hidden);
}
