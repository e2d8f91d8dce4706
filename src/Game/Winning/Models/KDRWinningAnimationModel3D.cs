namespace Game.Winning;

/// <summary>A figure in space that turns about its upright axis. How it is built, what it does and how it ends is drawn by lot.</summary>
public partial class KDRWinningAnimationModel3D : KDRWinningAnimationCascade
{
    private const float NearShare = 0.02f, FarShare = 4; // of the camera's distance
    private const float UsualSpinSpeed = 20;

    private readonly string? modelText;
    private float beginSpinSpeed, performanceSpinSpeed, cameraDistance;
    private Material? originalCardMaterial;

    /// <param name="modelText">Null for a figure that a derived class lays out.</param>
    public KDRWinningAnimationModel3D(string? modelText, BeginType? begin = null, PerformanceType? performance = null, EndType? end = null)
    {
        this.modelText = modelText;
        (animationIs3D, beginDuration) = (true, 2);
        beginType = begin ?? KDRUtil.GetRandomEnumValue<BeginType>();
        performanceType = performance ?? KDRUtil.GetRandomEnumValue<PerformanceType>();
        endType = end ?? KDRUtil.GetRandomEnumValue<EndType>();
        if (beginType != BeginType.FLYIN) return;
        (performanceType, endType, beginDuration, performanceDuration) = (PerformanceType.SPIN, EndType.FLYINALLDIRECTIONS, 9, 1);
    }

    public enum BeginType { DEAL, BUILDUP, POPINTOEXISTENCE, FLYIN }

    public enum PerformanceType { WAVE, SPIN, FASTSPIN, FASTSPINBOUNCE }

    public enum EndType { VERTICALSPLIT, FLYINALLDIRECTIONS, POPOUTOFEXISTENCE, FADEOUT }

    protected BeginType beginType { get; init; }

    protected PerformanceType performanceType { get; init; }

    protected EndType endType { get; init; }

    /// <summary>Degrees from the lower to the upper edge.</summary>
    protected virtual float FieldOfView => 40;

    /// <summary>Some styles hop.</summary>
    protected virtual float ShareOfTable => 0.92f;

    /// <summary>Degrees in a second.</summary>
    protected float currentSpinSpeed { get; private set; }

    /// <summary>While the animation plays.</summary>
    protected Camera? camera { get; private set; }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        ResetSpinSpeeds(UsualSpinSpeed);
        AddCamera();
        PrepareCardsForPerspectiveProjection();
        base.StartSequence(onComplete);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        if (isRunning) ApplySpinSpeed(timeVals.deltaGameTime);
    }

    protected override void AddDestinations()
    {
        cardDestinations.AddRange(KDRWinningAnimationModel3DParser.ParseModel(modelText ?? "", deck) ?? []);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
            place.scale *= KDRWinningAnimationModel3DParser.MODEL_3D_CARD_HEIGHT / cardRect.Height;
    }

    protected override void PositionCardsForBeginning()
    {
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.LocalPosition = Vector3.Zero;
    }

    /// <summary>So that no card leaves the table while the figure turns, though it looks larger where it is near.</summary>
    protected override void FitToTable()
    {
        float middle = hierarchyBounds.Centre.Y;
        Vector2 half = ShareOfTable * playfieldRect.Size / 2;
        float widest = cameraDistance * half.X / float.Hypot(half.X, cameraDistance);
        nodeHierarchy.Scale = CornersOfCards().Min(corner =>
        {
            (float fromAxis, float fromMiddle) = (float.Hypot(corner.X, corner.Z), Math.Abs(corner.Y - middle));
            return Math.Min(widest / fromAxis, half.Y * cameraDistance / (fromMiddle * cameraDistance + fromAxis * half.Y));
        });
        containerObject.LocalPosition = new(0, -middle, 0);
        nodeHierarchy.LocalPosition = new(playfieldRect.Centre, 0);
    }

    protected void ResetSpinSpeeds(float speed) => currentSpinSpeed = beginSpinSpeed = performanceSpinSpeed = speed;

    protected virtual void ApplySpinSpeed(float seconds) => Spin(nodeHierarchy, seconds);

    protected void Spin(Node node, float seconds) =>
        node.LocalRotation = Quaternion.Normalize(node.LocalRotation * Angles.FromEuler(new(0, -seconds * currentSpinSpeed, 0)));

    protected override void Cleanup(bool performCallback)
    {
        camera?.DestroyNow();
        foreach (KDRWinningAnimationCardDestination place in cardDestinations) place.card.Material = originalCardMaterial;
        base.Cleanup(performCallback);
    }

    /// <summary>So far away that what lies on the table keeps its size.</summary>
    private void AddCamera()
    {
        cameraDistance = KDRUtil.CalculateCameraDistance(FieldOfView, screenRect.Height);
        camera = deck.Parent!.Add(ShowCameras.Create("Model camera"));
        camera.LocalPosition = new(0, 0, -cameraDistance);
        (camera.FieldOfView, camera.Near, camera.Far) = (FieldOfView, NearShare * cameraDistance, FarShare * cameraDistance);
    }

    /// <summary>The table shares the cards' material, so they get another one.</summary>
    private void PrepareCardsForPerspectiveProjection()
    {
        originalCardMaterial = deck.myCards[0].Material;
        Material solid = ShowCameras.CreateSolidMaterial(originalCardMaterial?.Texture);
        foreach (KDRWinningAnimationCardDestination place in cardDestinations)
            (place.card.Material, place.card.Layer) = (solid, ShowCameras.Card3DLayer);
    }
}
