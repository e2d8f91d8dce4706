/*
 * Makes cards leave trails by letting a camera draw them at intervals into a buffer that is
 * cleared only in the constructor. LateUpdate adds the stamps, and Draw shows the buffer on a quad
 * behind the cards. Both use isStamping, as the camera that stamps also sees this layer.
 */
namespace Game.Winning;

/// <summary>Draws the cards that it was given, and below them a picture into which it stamps them again and again.</summary>
internal sealed class KDRWinningAnimationBounceTrailCamera : Node
{
    private const float PictureDistance = 500; // behind all cards

    private readonly Camera ourCamera;
    private readonly RenderTarget accumulationBuffer;
    private readonly float timeBetweenAccumulate;
    private float sinceLastSnapshot;
    private bool isStamping;

    public KDRWinningAnimationBounceTrailCamera(float timeBetweenSnapshotsSeconds)
    {
        timeBetweenAccumulate = timeBetweenSnapshotsSeconds;
        Layer = ShowCameras.Card3DLayer;
        ourCamera = Add(ShowCameras.Create("Trail camera"));
        LocalPosition = ourCamera.ScreenToWorld(new(ourCamera.PixelSize / 2, PictureDistance));
        // Takes back the shift of this node, the camera's parent, so that the camera stays put and
        // only the picture lies at that distance.
        ourCamera.LocalPosition -= LocalPosition;
        Vector2 size = Vector2.Min(ourCamera.PixelSize, new(Stage.Platform.Graphics.LargestTexture));
        accumulationBuffer = new((int)size.X, (int)size.Y);
        accumulationBuffer.Clear(Color.Clear);
    }

    /// <summary>Until it is hidden or put on another layer.</summary>
    public static void AddTrackingItem(Node item) => item.Layer = ShowCameras.Card3DLayer;

    protected override void LateUpdate(float seconds)
    {
        sinceLastSnapshot += seconds;
        if (sinceLastSnapshot <= timeBetweenAccumulate) return;
        (sinceLastSnapshot, isStamping) = (0, true);
        // Draw skips the picture during this call; otherwise the buffer would be drawn into itself
        // with every stamp.
        ourCamera.DrawOver(accumulationBuffer);
        isStamping = false;
        Stage.Mark();
    }

    protected override void Draw(Painter painter)
    {
        if (!isStamping) painter.Quad(Rect.Centred(Vector2.Zero, ourCamera.PixelSize), accumulationBuffer, Rect.Unit, Color.White);
    }

    protected override void Destroying() => accumulationBuffer.Destroy();
}
