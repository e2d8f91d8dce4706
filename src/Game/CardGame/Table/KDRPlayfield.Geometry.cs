namespace Game.CardGame;

// What others ask about the table's room.
public abstract partial class KDRPlayfield
{
    /// <summary>All that a camera without perspective sees, around the origin.</summary>
    public static Rect CalcCameraRect(Camera camera)
    {
        Vector2 window = camera.PixelSize;
        return Rect.Centred(Vector2.Zero, camera.HalfHeight is { } half ? window * (2 * half / window.Y) : window);
    }

    /// <param name="size">Half of the height that the camera sees.</param>
    public void SetCameraOrthographicSize(Camera camera, float? size)
    {
        camera.HalfHeight = size;
        KDRGameManagerBase.instance?.HandleSupportGameCameras(gameCamera);
    }

    /// <summary>One unit is one pixel from now on, in windows of every size.</summary>
    public void UpdateCameraOrthographicSize(Camera camera) => SetCameraOrthographicSize(camera, size: null);

    public Rect GetCameraRect() => positioner.cameraRect;

    public bool IsPortrait() => positioner.IsPortrait();

    /// <summary>A card's size, around the origin.</summary>
    public Rect GetCurrentCardRect() => positioner.cardRect;

    /// <summary>The shape of the cards' pictures, and so of the cards.</summary>
    public virtual float GetCardWidthHeightRatio() => KDRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO;

    /// <summary>The part of the table where cards lie.</summary>
    public virtual Rect GetPlayfieldRect() => positioner.GetPlayfieldRect();

    /// <summary>Where the cards dance after a won game.</summary>
    public virtual Rect GetWinningRect() => KDRUIManager.instance!.ShouldUseQuickVictoryAnimation()
        ? positioner.ModifyPlayfieldRectForQuickWinningAnimation(GetPlayfieldRect())
        : GetPlayfieldRect();

    /// <summary>A click on the bare table below this line shows or hides the toolbar.</summary>
    public float GetWorldYToolbarTogglePosition() => positioner.GetToolbarToggleWorldYPosition();

    /// <summary>Where a button that floats over the table has its <see cref="GetUIButtonPlayfieldPivot"/>.</summary>
    public virtual Vector2 GetUIButtonPlayfieldPosition() => positioner.GetFloatingButtonOffset();

    public virtual PivotPreset GetUIButtonPlayfieldPivot() => positioner.GetFloatingButtonPivot();

    public virtual KDRPlayfieldPositioner GetPositionerForOrientation(KDRLayout.LayoutOrientations orientation) => positioner;

    /// <summary>How large a card would be if the window were turned that way. Can be asked before the table is laid out.</summary>
    public virtual Vector2 GetCardSizePixelsForOrientation(KDRLayout.LayoutOrientations orientation)
    {
        Vector2 size = GetCameraRect().Size is { X: > 0, Y: > 0 } seen ? seen : Stage.WindowSize;
        (float longer, float shorter) = (Math.Max(size.X, size.Y), Math.Min(size.X, size.Y));
        Rect turned = Rect.Centred(Vector2.Zero, orientation == KDRLayout.LayoutOrientations.Landscape ? new(longer, shorter) : new(shorter, longer));
        KDRPlayfieldPositioner asked = GetPositionerForOrientation(orientation);
        Rect before = asked.cameraRect;
        asked.cameraRect = turned;
        Vector2 pixels = asked.GetCardPixelSizeForOrientation(gameCamera, turned);
        asked.cameraRect = before; // it may be the one that has laid out the table
        return pixels with { X = pixels.Y * GetCardWidthHeightRatio() };
    }
}
