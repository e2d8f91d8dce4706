namespace Game.Winning;

// What the picture does as a whole.
public sealed partial class KDRWinningAnimationSVG
{
    private const float ThrobSeconds = 1.25f, ThrobScale = 1.225f, SpiralRadians = 30, TiltDegrees = 10;
    private const float TravelSpeed = 0.5f; // shorter sides of the table in a second
    private const float RoomForCard = 0.55f;

    private readonly int spiralDirection = Alternate(Random.Next(2));
    private Vector2 travelDirection = new(Alternate(Random.Next(2)), Alternate(Random.Next(2)));
    private Vector3 hierarchyStartPosition;

    /// <summary>Never so short that nothing could be divided by it.</summary>
    private float Available => Math.Max(availablePerformanceDuration, 0.1f);

    protected override void DoPerformanceAnimation()
    {
        hierarchyStartPosition = nodeHierarchy.LocalPosition;
        switch (performanceType)
        {
            case PerformanceType.THROB:
                float leg = FitPeriod(ThrobSeconds, Available) / 2;
                foreach (KDRWinningAnimationCardDestination place in cardDestinations)
                    AnimateToScale(place.scale, ThrobScale * place.scale, place.destination, leg, 0, TweenEasing.SineOut, PlayStyle.PingPong);
                break;
            case PerformanceType.REASSEMBLE:
                RemoveTweeners(tweenValueToEnd: false); // the last cards are still on their way out
                foreach (KDRWinningAnimationCardDestination place in cardDestinations) AnimateCardToDestination(place, 0.8f * Available, 0);
                break;
            case PerformanceType.SWING:
                AnimateToRotation(Vector3.Zero, new(0, 0, 360), nodeHierarchy, Available / Times(3), 0, TweenEasing.QuarticInOut, PlayStyle.Loop);
                break;
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        switch (performanceType)
        {
            case PerformanceType.TRAVEL_SPIRAL: Spiral(elapsedPerformanceTime); break;
            case PerformanceType.TILT: Tilt(elapsedPerformanceTime); break;
            case PerformanceType.TRAVEL_BOUNCE: Travel(deltaTime); break;
            case >= PerformanceType.WAVE_SCALE and <= PerformanceType.WAVE_FLIP_3D: StartDueWave(elapsedPerformanceTime); break;
        }
    }

    /// <summary>A picture that wanders about needs a smaller size to stay on the table, and so do cards that swell or turn.</summary>
    protected override Vector2 MeasureSweep(Vector2 size) => performanceType switch
    {
        PerformanceType.TRAVEL_SPIRAL or PerformanceType.TRAVEL_BOUNCE => size * 1.6f,
        PerformanceType.SWING => new(size.Length()),
        PerformanceType.TILT => new(size.X + 3 * size.Y * MathF.Sin(float.DegreesToRadians(2 * TiltDegrees)), 1.3f * size.Y),
        _ => size + new Vector2(RoomForCard * cardRect.Height * cardDestinations[0].scale.Y),
    };

    /// <summary>How often something happens in what a time limit leaves; at least once.</summary>
    private int Times(int inFullPerformance) => Math.Max(1, (int)MathF.Round(inFullPerformance * Available / performanceDuration));

    private void Spiral(float seconds)
    {
        float share = seconds / Available;
        Vector2 radius = (playfieldRect.Size - hierarchyBounds.Size.AsVector2()) * Math.Min(share, 1 - share);
        (float sin, float cos) = MathF.SinCos(spiralDirection * SpiralRadians * seconds / performanceDuration);
        nodeHierarchy.LocalPosition = hierarchyStartPosition + new Vector3(radius * new Vector2(cos, sin), 0);
    }

    /// <summary>Rocks about a point that lies one height of the picture below it.</summary>
    private void Tilt(float seconds)
    {
        float angle = 2 * TiltDegrees * MathF.Sin(MathF.PI * Times(4) * seconds / Available);
        Vector3 arm = new(0, hierarchyBounds.Size.Y, 0);
        nodeHierarchy.LocalEuler = new(0, 0, angle);
        nodeHierarchy.LocalPosition = hierarchyStartPosition - arm + Vector3.Transform(arm, nodeHierarchy.LocalRotation);
    }

    /// <summary>Turns back at the table's edges.</summary>
    private void Travel(float seconds)
    {
        nodeHierarchy.LocalPosition += new Vector3(travelDirection * TravelSpeed * playfieldRect.SmallerDimension() * seconds, 0);
        for (int axis = 0; axis < 2; axis++)
        {
            float place = nodeHierarchy.LocalPosition[axis], reach = hierarchyBounds.Size[axis] / 2;
            if (place - reach < playfieldRect.Min[axis]) travelDirection[axis] = 1;
            else if (place + reach > playfieldRect.Max[axis]) travelDirection[axis] = -1;
        }
    }
}
