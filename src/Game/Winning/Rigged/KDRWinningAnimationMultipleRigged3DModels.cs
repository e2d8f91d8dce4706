namespace Game.Winning;

/// <summary>Two creatures side by side, through the camera of the left one.</summary>
/// <param name="cameraSensorSizeMultiplier">How much more the camera takes in than for one.</param>
public sealed class KDRWinningAnimationMultipleRigged3DModels(RiggedPerformer left, RiggedPerformer right, float cameraSensorSizeMultiplier)
    : KDRWinningAnimationRigged3DModel(left, right)
{
    protected override void Arrange(KDRWinningAnimationRigged3DModelController[] models)
    {
        models[0].Zoom(1 / cameraSensorSizeMultiplier);
        models[1].animationCamera.Active = false;
        models[0].MoveSideways(-models[0].ViewWidth / 4);
        models[1].MoveSideways(models[0].ViewWidth / 4);
    }
}
