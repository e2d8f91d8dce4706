namespace Game.Customize;

/// <summary>How a photo lies in its frame. All lengths are shares of the frame's side along which they run.</summary>
/// <param name="scale">The photo's own width and height.</param>
/// <param name="rotation">Degrees clockwise, in quarter turns.</param>
/// <param name="offset">From the middle of the photo to that of the frame.</param>
public readonly record struct KDRImagePickerCropTransformation(Vector2 scale, float rotation = 0, Vector2 offset = default)
{
    public static readonly KDRImagePickerCropTransformation DEFAULT_TRANSFORMATION = new(Vector2.One);

    public bool IsSideways => rotation is 90 or 270;

    /// <summary>From the photo to the frame, both from (0, 0) to (1, 1). The screens and the saved files use it alike.</summary>
    public Matrix3x2 ToMatrix() => Matrix3x2.CreateTranslation(new(-0.5f)) * Matrix3x2.CreateScale(scale)
        * Matrix3x2.CreateRotation(-float.DegreesToRadians(rotation)) * Matrix3x2.CreateTranslation(new Vector2(0.5f) - offset);
}

public sealed record KDRImagePickerCropParams(Texture previewImage, string sourceImagePath,
    KDRImagePickerCropTransformation portraitTransformation, KDRImagePickerCropTransformation landscapeTransformation)
{
    public KDRImagePickerCropParams(Texture previewImage, string sourceImagePath, KDRImagePickerCropTransformation transformation)
        : this(previewImage, sourceImagePath, transformation, transformation) { }

    /// <summary>In pixels: the window that a table was framed for. In one of other proportions it would come out squeezed.</summary>
    public Vector2 windowSize { get; init; }
}

/// <summary>Both are "file://" addresses: of the player's own file, and of our copy in the data folder.</summary>
public readonly record struct KDRImagePickerFiles(string originalFileName, string previewFileName);

public sealed record KDRImagePickerResults(KDRImagePickerFiles pickedFiles, Texture previewTexture);
