/*
 * Presents the handedness setting as a yes or no, where anything but Right reads as no.
 */
namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public bool IsRightHandMode() => baseSettings.handedness.value == KDRHandedness.Right;

    public void SetRightHandMode(bool isRightHanded) =>
        baseSettings.handedness.value = isRightHanded ? KDRHandedness.Right : KDRHandedness.Left;
}
