namespace Game.Winning;

// What the finished figure does, and how it goes.
public partial class KDRWinningAnimationModel3D
{
    private const float PerformanceDelay = 0.2f;

    /// <summary>A whole deck or more covers so much of the window that its flicker could harm people. Such a figure turns so slowly
    /// that no place sees more than three cards in a second, and its cards don't cross each other on their way out.</summary>
    private bool IsDense => cardDestinations.Count >= KDRDeck.NUM_CARDS_IN_STANDARD_DECK;

    private float FastSpinSpeed => IsDense ? 75 : 180;

    protected override void DoPerformanceAnimation()
    {
        if (!Enum.IsDefined(performanceType)) KDRLogger.LogErrorFormat("Invalid performanceType ({0})", performanceType);
        else if (performanceType != PerformanceType.SPIN) performanceSpinSpeed = FastSpinSpeed;
        else if (beginType != BeginType.FLYIN) performanceSpinSpeed = UsualSpinSpeed;
        if (performanceType == PerformanceType.WAVE) DoWave();
        if (performanceType == PerformanceType.FASTSPINBOUNCE) DoBounce();
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime) =>
        currentSpinSpeed = float.Lerp(beginSpinSpeed, performanceSpinSpeed, KDRTweenerBase.IOSEaseInOut(Math.Min(elapsedPerformanceTime, 1)));

    protected override void MoveCardToEndPosition(KDRWinningAnimationCardDestination place, int index)
    {
        const TweenEasing easing = TweenEasing.IOSEaseInOut;
        KDRCard card = place.card;
        Vector2 beyond = 1.4f * playfieldRect.Size, outwards = card.LocalPosition.AsVector2() - playfieldRect.Centre;
        switch (endType)
        {
            case EndType.VERTICALSPLIT:
                float side = IsDense ? float.CopySign(1, outwards.X) : Alternate(index);
                MoveBy(card, new(side * beyond.X, 0), 0.5f, 0, easing);
                break;
            case EndType.FLYINALLDIRECTIONS:
                (float sin, float cos) = MathF.SinCos(IsDense ? MathF.Atan2(outwards.Y, outwards.X) : Between(0, MathF.Tau));
                MoveBy(card, new Vector2(cos, sin) * beyond.Length(), 1, 0, easing);
                break;
            case EndType.POPOUTOFEXISTENCE:
                AnimateToRotation(card.LocalEuler, Vector3.Zero, card, 0.75f, 0, easing);
                AnimateToScale(card.LocalScale, Vector3.Zero, card, 0.75f, 0, easing);
                break;
            case EndType.FADEOUT:
                AnimateToVertexColor(Color.White, Color.White.Fade(0), card.Mesh!, 0.5f, 0, easing);
                break;
            default:
                base.MoveCardToEndPosition(place, index);
                break;
        }
    }

    /// <summary>Runs through the figure from one side to the other.</summary>
    private void DoWave()
    {
        float period = FitPeriod(1.1f, availablePerformanceDuration);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            Vector3 share = PlaceInFigure(place);
            float delay = 0.25f * share.Y + period * share.Z + PerformanceDelay;
            AnimateToPosition(place.position, place.position + new Vector3(0, 5, 0), place.destination, period, delay, style: PlayStyle.Loop)
                .customEaseMethod = static time => 2 * Math.Max(MathF.Sin(MathF.Tau * time) - 0.5f, 0);
        }
    }

    /// <summary>Two hops in a period, which get lower as the figure turns faster.</summary>
    private void DoBounce()
    {
        float period = 2 * FitPeriod(1, availablePerformanceDuration - PerformanceDelay);
        Vector3 ground = nodeHierarchy.LocalPosition, top = ground + new Vector3(0, 10 * nodeHierarchy.LocalScale.Y, 0);
        AnimateToPosition(ground, top, nodeHierarchy, period, PerformanceDelay, style: PlayStyle.Loop).customEaseMethod = time =>
            Math.Abs(MathF.Sin(MathF.Tau * time)) * (1 - 0.5f * KDRTweenerBase.IOSEaseInOut(Math.Min(currentSpinSpeed / performanceSpinSpeed, 1)));
    }
}
