namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public bool IsRightHandMode() => baseSettings.handedness.value == KDRHandedness.Right;

    public void SetRightHandMode(bool isRightHanded) =>
        baseSettings.handedness.value = isRightHanded ? KDRHandedness.Right : KDRHandedness.Left;

    /// <summary>Screens and table are mirrored with every change.</summary>
    protected void FollowHandedness() => baseSettings.handedness.onValueChanged.Subscribe(OnHandednessChanged);

    private void OnHandednessChanged(KDRHandedness handedness)
    {
        KDRUIManager.instance!.HandleHandednessChanged(handedness);
        gameLogicBase.HandleScreenSizeChanged();
    }
}
