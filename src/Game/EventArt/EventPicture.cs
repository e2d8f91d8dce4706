namespace Game.EventArt;

/// <summary>Drawings laid over each other, the first at the back. It costs nothing until an <see cref="EventImage"/> shows it.</summary>
/// <param name="Size">Of the box around the origin in which the layers lie.</param>
public sealed record EventPicture(Vector2 Size, params PictureLayer[] Layers)
{
    /// <summary>A landscape: it covers its place, is cut off at the edges, and is dimmed in dark mode.</summary>
    public bool IsScenery { get; init; }

    /// <summary>One drawing of "art/events" as a whole picture.</summary>
    public static EventPicture Of(string art, float width = 1, float height = 1) =>
        new(new(width, height), new PictureLayer(art, default, new Vector2(width, height)));

    /// <summary>The layers, as a part of a larger picture.</summary>
    public IEnumerable<PictureLayer> At(Vector2 centre, float width)
    {
        float scale = width / Size.X;
        return Layers.Select(layer => layer with { Centre = centre + layer.Centre * scale, Size = layer.Size * scale });
    }
}

/// <param name="Art">A drawing of "art/events", such as "parts/disc", or else of "art"; plain colour when empty.</param>
public readonly record struct PictureLayer(string Art, Vector2 Centre, Vector2 Size)
{
    /// <summary>A square drawing.</summary>
    public PictureLayer(string art, Vector2 centre, float width) : this(art, centre, new Vector2(width)) { }

    /// <summary>Multiplies the drawing's colours.</summary>
    public Color Tint { get; init; } = Color.White;

    public bool IsMirrored { get; init; }

    /// <summary>Only the outline counts: it is filled with the tint.</summary>
    public bool IsSilhouette { get; init; }

    public Rect Area => Rect.Centred(Centre, Size);

    /// <summary>The twig that stands beside an emblem.</summary>
    public static PictureLayer Sprig(Vector2 centre, float width, bool isMirrored) =>
        new("parts/sprig", centre, new Vector2(width, width / 4)) { IsMirrored = isMirrored };
}
