namespace Game.Foundation;

/// <summary>Seconds since the frame before: game time is capped, so that a hitch moves nothing too far; timers see
/// the real time.</summary>
public readonly record struct KDRTimeVals(float deltaGameTime, float deltaRealTime)
{
    public static readonly KDRTimeVals ZERO = new(0, 0);
    public static readonly KDRTimeVals ONE = new(1, 1);

    public static KDRTimeVals operator *(KDRTimeVals a, KDRTimeVals b) =>
        new(a.deltaGameTime * b.deltaGameTime, a.deltaRealTime * b.deltaRealTime);
}
