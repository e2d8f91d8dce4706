using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing.Art;

/// <summary>One texture that letters, icons and shapes share, so that most of an interface is one draw call. When it is
/// full it starts anew with an empty page, twice as large while that is possible: whoever draws a sprite of the atlas
/// asks <see cref="Holds"/> first and makes it again if need be.</summary>
public sealed class Atlas
{
    private const int FirstSize = 2048, LargestSize = 4096;
    private const int Gap = 1; // keeps neighbours out of each other's smooth edges

    private readonly Stage stage = Stage.Current;
    private Skyline free = new(0, 0);
    private Texture? page;
    private Sprite white = null!;

    /// <summary>After a resize everything is needed in other sizes.</summary>
    public Atlas() => stage.Resized += () =>
    {
        if (page is not null) StartAnew(FirstSize);
    };

    /// <summary>Grows whenever the atlas starts anew.</summary>
    public int Version { get; private set; }

    public Texture Page => page ?? StartAnew();

    /// <summary>A white pixel, for plain colours.</summary>
    public Sprite White
    {
        get
        {
            if (page is null) StartAnew();
            return white;
        }
    }

    private int Limit => Math.Min(LargestSize, stage.Platform.Graphics.LargestTexture);

    public bool Holds(Sprite? sprite) => sprite is not null && sprite.Texture == page;

    /// <summary>Copies a picture (bottom row first). It should have a transparent border where it is drawn turned or
    /// scaled. Null when it is larger than the atlas.</summary>
    public Sprite? Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (Math.Max(width, height) + Gap > Limit) return null;
        if (page is null) StartAnew();
        if (!free.TryPlace(width + Gap, height + Gap, out int x, out int y))
        {
            StartAnew(Page.Width * 2);
            if (!free.TryPlace(width + Gap, height + Gap, out x, out y)) return null;
        }
        page!.Write(x, y, width, height, pixels);
        return new(page, new(x, y, width, height));
    }

    /// <summary>Forgets all pictures. What was drawn in this frame still shows.</summary>
    public Texture StartAnew(int size = FirstSize)
    {
        size = Math.Min(size, Limit);
        if (page is { } old) stage.Post(old.Destroy);
        page = new(size, size) { Name = "atlas" };
        free = new(size, size);
        Version++;
        white = WhitePixel();
        return page;
    }

    private Sprite WhitePixel()
    {
        Span<byte> pixels = stackalloc byte[3 * 3 * 4];
        pixels.Fill(255);
        Sprite square = Add(3, 3, pixels)!;
        return square with { Area = new Rect(square.Area.Centre, default) };
    }
}
