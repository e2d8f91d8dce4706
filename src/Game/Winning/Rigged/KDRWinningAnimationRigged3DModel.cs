/*
 * Hides the deck and lets one or more rigged models perform instead. The constructor makes the
 * clips, so durations are known before the start; StartSequence then creates a controller for each
 * performer and has Arrange place them. The first controller to finish, or to end its outro after
 * a cancel, calls Cleanup, which removes all of them.
 */
namespace Game.Winning;

/// <summary>A rigged model, and what it shall do.</summary>
/// <param name="template">Null when its file couldn't be read.</param>
/// <param name="loopAnimationForTime">In seconds; 0 plays the clip once.</param>
public sealed record RiggedPerformer(RiggedModel? template, string animationToPlay, float loopAnimationForTime, float modelYRotation);

/// <summary>A creature made of cards plays in place of the deck.</summary>
public class KDRWinningAnimationRigged3DModel : KDRWinningAnimationBase
{
    private const float LongestClipSeconds = 9, SpareSeconds = 1;

    /// <summary>
    /// In the order of the performers, which controllers keeps, so Arrange can rely on the index.
    /// The durations need at least one member.
    /// </summary>
    private readonly (RiggedPerformer Performer, AnimationClip? Clip)[] cast;
    private KDRWinningAnimationRigged3DModelController[] controllers = [];

    /// <summary>
    /// A missing template gives a null clip here, which StartSequence checks for later.
    /// </summary>
    public KDRWinningAnimationRigged3DModel(params RiggedPerformer[] performers) =>
        cast = Array.ConvertAll(performers, performer => (performer, performer.template?.CreateClip(performer.animationToPlay)));

    protected override bool StartsFromPiles => false;

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = true;
        SetAllCardsVisibility(false, shadowVisible: false);
        // Past this check template, controller and clip are there for every member, as Start takes
        // for granted. Without them the step still ends through Cleanup with its callback.
        if (Array.Exists(cast, member => member.Performer.template?.Controller is null || member.Clip is null))
        {
            KDRLogger.LogError("The rigged model lacks its controller or its clip; the animation cannot play.");
            Cleanup(performCallback: true);
            return;
        }
        // One second longer than the performance, so that the controllers normally report their
        // end first.
        StartAnimationTimer(GetDuration() + SpareSeconds);
        controllers = Array.ConvertAll(cast, member => Start(member.Performer, member.Clip!));
        Arrange(controllers);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        // Cleanup empties controllers, so after an immediate cancel the loop below finds none and
        // no outro plays.
        if (immediate) Cleanup(performCallback);
        foreach (KDRWinningAnimationRigged3DModelController controller in controllers) controller.PlayOutro(0, () => Cleanup(performCallback));
    }

    /// <summary>Several models leave together, when the first one is done.</summary>
    public override float GetDuration() => cast.Min(member =>
        member.Performer.loopAnimationForTime > 0 ? member.Performer.loopAnimationForTime : Math.Min(member.Clip?.Length ?? 0, LongestClipSeconds));

    /// <summary>
    /// Only the first performer's outro counts.
    /// </summary>
    public override float GetCancelDuration() => cast[0].Performer.template?.Controller?.OutroTime ?? 0;

    /// <summary>Without it all stand in the middle.</summary>
    protected virtual void Arrange(KDRWinningAnimationRigged3DModelController[] models) { }

    protected override void Cleanup(bool performCallback)
    {
        foreach (KDRWinningAnimationRigged3DModelController controller in controllers) controller.DestroyNow();
        // Emptied before the base is called, so a second Cleanup, say from another model's
        // callback, destroys nothing twice.
        controllers = [];
        base.Cleanup(performCallback);
    }

    private KDRWinningAnimationRigged3DModelController Start(RiggedPerformer performer, AnimationClip clip)
    {
        var controller = deck.Parent!.Add(new KDRWinningAnimationRigged3DModelController(performer.template!, performer.template!.Controller!));
        controller.RotateAroundY(performer.modelYRotation);
        controller.PositionAndScaleToFitRects(screenRect, playfieldRect);
        // Each model gets the shortest duration of the cast, not its own: one that loops for 12
        // seconds beside a clip of 7 plays for 7.
        controller.PlayAnimation(clip, GetDuration(), () => Cleanup(performCallback: true));
        return controller;
    }
}
