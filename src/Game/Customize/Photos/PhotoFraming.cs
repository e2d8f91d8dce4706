namespace Game.Customize;

/// <summary>A photo that is being moved, zoomed and turned in a frame of the given size.</summary>
/// <param name="BestFit">Zooming is counted from here.</param>
public readonly record struct PhotoFraming(Vector2 Size, KDRImagePickerCropTransformation BestFit, KDRImagePickerCropTransformation Working)
{
    private const float MIN_SCALE_FACTOR = 0.01f, MAX_SCALE_FACTOR = 2.5f;

    // a side of the photo that is turned is measured by the frame's other side
    private Vector2 RotationScaleFactor => new(Size.X / Size.Y, Size.Y / Size.X);

    private Vector2 Turned => Working.IsSideways ? RotationScaleFactor : Vector2.One;

    /// <param name="amount">In sizes of the best fit.</param>
    public PhotoFraming Scale(float amount) => With(Working with
    {
        scale = Turned * Vector2.Clamp(Working.scale / Turned + BestFit.scale * amount, BestFit.scale * MIN_SCALE_FACTOR, BestFit.scale * MAX_SCALE_FACTOR),
    });

    /// <param name="way">In shares of the frame.</param>
    public PhotoFraming Pan(Vector2 way)
    {
        Vector2 limit = Working.IsSideways ? Working.scale : (Vector2.One + Working.scale) / 2;
        return With(Working with { offset = Vector2.Clamp(Working.offset - way, -limit, limit) });
    }

    public PhotoFraming Rotate() => With(Working with
    {
        rotation = (Working.rotation + 90) % 360,
        scale = Working.IsSideways ? Working.scale / RotationScaleFactor : Working.scale * RotationScaleFactor,
    });

    /// <summary>The same picture, told for a smaller frame in the middle.</summary>
    public KDRImagePickerCropTransformation Within(Vector2 inner)
    {
        Vector2 factor = Size / inner;
        return new(Working.scale * (Working.IsSideways ? new(factor.Y, factor.X) : factor), Working.rotation, Working.offset * factor);
    }

    private PhotoFraming With(KDRImagePickerCropTransformation changed) => this with { Working = changed };
}
