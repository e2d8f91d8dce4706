/*
 * Builds the playable animation that a record describes. GetWinningAnimation calls Create, which
 * chooses by animType and hands the hard-coded kinds on to CreateHardCoded; both end in Invalid
 * when nothing fits. Pictures, paths, models and effects are read during this call, again for each
 * new animation, so it can take time and is worth doing before the win. A missing file doesn't
 * stop it: the animation gets an empty text, an empty array or a null model instead.
 */
using static Game.Winning.KDRWinningAnimationBounceTrail;

namespace Game.Winning;

public sealed partial record KDRWinningAnimationObject
{
    /// <summary>A new one, which plays once. A kind that doesn't exist is logged, and the Z plays in its place.</summary>
    public KDRWinningAnimationBase GetWinningAnimation()
    {
        KDRWinningAnimationBase animation = Create();
        // Set only after construction, so a constructor can't use origin yet.
        animation.origin = this;
        return animation;
    }

    /// <summary>
    /// Only the chosen case is evaluated, so no other kind's files are read. The pair of rigged
    /// models needs both halves: AnimationLine leaves a half null when its four settings don't fit,
    /// and then the last case logs the pair and plays the Z.
    /// </summary>
    private KDRWinningAnimationBase Create() => animType switch
    {
        AnimType.HARD_CODED => CreateHardCoded(),
        AnimType.PATH_SHAPE => new KDRWinningAnimationPathShape(sideCount, skipCount),
        AnimType.SVG => new KDRWinningAnimationSVG(AnimationFiles.ReadText($"pictures/{asset}.svg")),
        AnimType.MODEL_3D => new KDRWinningAnimationModel3D(AnimationFiles.ReadText($"models/{asset}.txt")),
        AnimType.SVG_PATH => new KDRWinningAnimationSVGPath(AnimationFiles.ReadText($"paths/{asset}.svg"), stepSpeedFactor, cardsAlignWithPath),
        AnimType.PARTICLES => new KDRWinningAnimationParticles(particleDuration, particleCancelDuration,
            AnimationFiles.ReadJson($"particles/{asset}.json", AnimationJson.Default.ParticleSourceArray) ?? [], ignoreAnimationDelay),
        AnimType.RIGGED_3D_MODEL => new KDRWinningAnimationRigged3DModel(CreatePerformer()),
        AnimType.MULTIPLE_RIGGED_3D_MODELS when (leftWinningAnimationObject, rightWinningAnimationObject) is ({ } left, { } right) =>
            new KDRWinningAnimationMultipleRigged3DModels(left.CreatePerformer(), right.CreatePerformer(), cameraSensorSize),
        _ => Invalid("Invalid AnimType ({0})", (int)animType),
    };

    /// <summary>
    /// AnimationLine finds these kinds by the names of the enum members, so renaming a member
    /// changes what the list must say. A new kind needs a member and a case here, and a place in
    /// requiresFoundationStack if it can't do without foundations. Without a case it ends in the
    /// last line, as does the -1 for an unknown word.
    /// </summary>
    private KDRWinningAnimationBase CreateHardCoded() => hardCodedAnimType switch
    {
        HardCodedAnimType.PATH_Z => new KDRWinningAnimationPathZ(),
        HardCodedAnimType.PATH_EIGHT => new KDRWinningAnimationPathEight(),
        HardCodedAnimType.PATH_SQUARE => new KDRWinningAnimationPathSquare(),
        HardCodedAnimType.OUTSIDE_CYLINDER => new KDRWinningAnimationOutsideCylinder(),
        HardCodedAnimType.INSIDE_CYLINDER => new KDRWinningAnimationInsideCylinder(),
        HardCodedAnimType.BOUNCE_TRAILS_SEPARATE => new KDRWinningAnimationBounceTrail(BounceTrailMode.SPLIT),
        HardCodedAnimType.BOUNCE_TRAILS => new KDRWinningAnimationBounceTrail(BounceTrailMode.NORMAL),
        HardCodedAnimType.FLAG => new KDRWinningAnimationFlag(),
        HardCodedAnimType.BOUNCING_BALLS => new KDRWinningAnimationBouncingBall(),
        HardCodedAnimType.GEARS => new KDRWinningAnimationGears(),
        HardCodedAnimType.NESTED_CIRCLES => new KDRWinningAnimationNestedCircles(),
        HardCodedAnimType.HOUSE_OF_CARDS => new KDRWinningAnimationHouseOfCards(),
        HardCodedAnimType.FALL_DOWN => new KDRWinningAnimationFallDown(),
        HardCodedAnimType.FALL_ZIGZAG => new KDRWinningAnimationFallZigZag(),
        HardCodedAnimType.FANS => new KDRWinningAnimationFans(),
        HardCodedAnimType.SQUARE_ZOOM_IN => new KDRWinningAnimationSquareZoomIn(),
        HardCodedAnimType.BOUNCE => new KDRWinningAnimationBounce(),
        HardCodedAnimType.RANDOM_POINTS => new KDRWinningAnimationRandomPoints(shrinkAtEnd),
        HardCodedAnimType.RANDOM_ZOOM_OUT => new KDRWinningAnimationRandomZoomOut(),
        HardCodedAnimType.SPIDER => new KDRWinningAnimationSpider(),
        HardCodedAnimType.SIMPLE_CASTLE => new KDRWinningAnimationSimpleCastle(),
        HardCodedAnimType.CASTLE_COLLAPSE => new KDRWinningAnimationCastleCollapse(),
        HardCodedAnimType.SPACE_INVADERS => new KDRWinningAnimationSpaceInvaders(),
        HardCodedAnimType.PACMAN => new KDRWinningAnimationPacMan(),
        HardCodedAnimType.BREAKOUT => new KDRWinningAnimationBreakout(),
        _ => Invalid("Invalid HardCodedAnimType ({0})", (int)hardCodedAnimType),
    };

    /// <summary>
    /// Uses the asset, clip, time and turn of this record, so each half of a pair is called on its
    /// own record.
    /// </summary>
    private RiggedPerformer CreatePerformer() =>
        new(AnimationFiles.ReadJson($"rigged/{asset}.json", AnimationJson.Default.RiggedModel), animationToPlay, loopAnimationForTime, modelYRotation);

    /// <summary>
    /// The Z takes no settings and no asset, so it can stand in whatever the record lacks.
    /// </summary>
    private static KDRWinningAnimationPathZ Invalid(string message, int value)
    {
        KDRLogger.LogErrorFormat(message, value);
        return new();
    }
}
