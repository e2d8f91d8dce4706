namespace Game.Winning;

// The four ways in which the figure is built.
public partial class KDRWinningAnimationModel3D
{
    private static readonly Vector3 Tumbled = new(360, 360, 0);

    protected override void BeginAnimation()
    {
        nodeHierarchy.LocalEuler = new(0, 90, 0);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.LocalScale = Vector3.Zero;
        switch (beginType)
        {
            case BeginType.DEAL: Deal(); break;
            case BeginType.BUILDUP: BuildUp(); break;
            case BeginType.POPINTOEXISTENCE: PopIntoExistence(); break;
            case BeginType.FLYIN: FlyIn(); break;
            default:
                KDRLogger.LogErrorFormat("Invalid begin type ({0})", beginType);
                base.BeginAnimation();
                break;
        }
    }

    /// <summary>Puts a card above its place, out of the window.</summary>
    protected void HoldAbove(KDRWinningAnimationCardDestination place) =>
        place.card.WorldPosition = place.destination.WorldPosition + new Vector3(0, playfieldRect.Height, 0);

    /// <summary>The angles from which a card settles: one and a half turns, and three for the last one.</summary>
    protected Vector3 WoundUp(int index) => new Vector3(540, 0, 540) * (1 + (index + 1) / cardDestinations.Count);

    private void Deal()
    {
        const float seconds = 0.3f;
        ResetSpinSpeeds(10);
        for (int i = 0; i < cardDestinations.Count; i++)
            AnimateCardToDestination(cardDestinations[i], seconds, (beginDuration - seconds) / cardDestinations.Count * i);
    }

    /// <summary>The cards drop in, the lowest first.</summary>
    private void BuildUp()
    {
        const float seconds = 0.75f;
        foreach ((int i, KDRWinningAnimationCardDestination place) in cardDestinations.Index())
        {
            HoldAbove(place);
            place.card.ResetScaleToNormal();
            float delay = PlaceInFigure(place).Y * (beginDuration - seconds);
            AnimateToPosition(place.card.LocalPosition, Vector3.Zero, place.card, seconds, delay);
            AnimateToRotation(WoundUp(i), Vector3.Zero, place.card, seconds, delay);
        }
    }

    /// <summary>They grow where they belong, from one side to the other.</summary>
    private void PopIntoExistence()
    {
        const float seconds = 0.6f;
        ResetSpinSpeeds(90);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
        {
            place.card.LocalPosition = Vector3.Zero;
            float delay = KDRTweenerBase.IOSEaseIn(PlaceInFigure(place).Z) * (beginDuration - seconds);
            AnimateToScale(Vector3.Zero, place.card.GetNormalScale(), place.card, seconds, delay);
            AnimateToRotation(Tumbled, Vector3.Zero, place.card, seconds, delay);
        }
    }

    /// <summary>They come slowly from where the viewer is, the last ones first.</summary>
    private void FlyIn()
    {
        const float growSeconds = 0.5f; // so near the viewer a card would be there at once, half as high as the window
        float full = beginDuration;
        if (HasTimeLimit() && timeLimit < full) beginDuration = Math.Max(1, timeLimit - performanceDuration - endDuration);
        float pace = beginDuration / full;
        ResetSpinSpeeds(5 / pace);
        foreach ((int i, KDRWinningAnimationCardDestination place) in cardDestinations.Index())
        {
            float seconds = pace * Math.Max(0, 6 - i / 13f), delay = pace * Math.Max(0, 3 - i / 13f);
            KDRPositionTweener flight = AnimateToPosition(Vector3.Zero, Vector3.Zero, place.card, seconds, delay, TweenEasing.IOSEaseOut);
            flight.onTweenBegan += () =>
                flight.from = place.destination.ToLocal(place.destination.WorldPosition - new Vector3(0, 0, cameraDistance));
            AnimateToScale(Vector3.Zero, place.card.GetNormalScale(), place.card, growSeconds * pace, delay);
            AnimateToRotation(Tumbled, Vector3.Zero, place.card, seconds, delay, TweenEasing.IOSEaseOut);
        }
    }
}
