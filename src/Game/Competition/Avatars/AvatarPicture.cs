namespace Game.Competition;

/// <summary>A drawing on a disc.</summary>
public class AvatarPicture : Box
{
    private const float DrawingShare = 0.76f;

    private static readonly Tone Ground = new("#DCEBE2", "#C3D4CA"); // light in both modes, for drawings that are dark

    private readonly Icon drawing;

    public AvatarPicture(float size)
    {
        (Size, Radius) = (new(size), size);
        this.Tone = Ground;
        drawing = Add(new Icon { Size = new(size * DrawingShare) });
    }

    /// <summary>Empty leaves the disc alone.</summary>
    public string Art { get => drawing.Art; set => drawing.Art = value; }
}
