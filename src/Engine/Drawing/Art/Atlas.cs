using System.Runtime.InteropServices;
using Engine.Layout;
using Engine.Scene;

namespace Engine.Drawing.Art;

/// <summary>One texture that letters, icons and shapes share, so that most of an interface is one draw call. When it is
/// full it starts anew with an empty page, twice as large while that is possible. Sprites of the atlas are therefore kept
/// in an <see cref="AtlasCache{TKey, TPicture}"/>.</summary>
public sealed class Atlas
{
    private const int LargestSize = 4096;
    private const int Gap = 1; // transparent, on each side: keeps neighbours out of each other's smooth edges

    private readonly Stage stage = Stage.Current;
    private Skyline free = new(0, 0);
    private Texture? page;
    private Sprite white = null!;

    /// <summary>After a resize everything is needed in other sizes.</summary>
    public Atlas() => stage.Resized += () =>
    {
        if (page is not null) StartAnew();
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

    /// <summary>Enough for the screens of some minutes; a large page takes its time at the start.</summary>
    private int FirstSize => Math.Min(stage.WindowSize.X, stage.WindowSize.Y) > 1200 ? 2048 : 1024;

    private int Limit => Math.Min(LargestSize, stage.Platform.Graphics.LargestTexture);

    /// <summary>Copies a picture (bottom row first). It should have a transparent border where it is drawn turned or
    /// scaled. Null when it is larger than the atlas.</summary>
    public Sprite? Add(int width, int height, ReadOnlySpan<byte> pixels)
    {
        if (Math.Max(width, height) + 2 * Gap > Limit) return null;
        if (page is null) StartAnew();
        if (!free.TryPlace(width + 2 * Gap, height + 2 * Gap, out int x, out int y))
        {
            StartAnew(2 * Math.Max(Page.Width, Math.Max(width, height)));
            if (!free.TryPlace(width + 2 * Gap, height + 2 * Gap, out x, out y)) return null;
        }
        page!.Write(x + Gap, y + Gap, width, height, pixels);
        page.Touch(x, y, width + 2 * Gap, height + 2 * Gap); // the device needs the empty gap, too
        return new(page, new(x + Gap, y + Gap, width, height));
    }

    /// <summary>Forgets all pictures. What was drawn in this frame still shows.</summary>
    public Texture StartAnew(int atLeast = 0)
    {
        int size = Math.Min(Math.Max(FirstSize, atLeast), Limit);
        if (page is { } old) stage.Post(old.Destroy);
        page = new(size, size) { Name = "atlas", FilledInParts = true };
        if (stage.Platform.WorksInBackground && page.Pixels is { } pixels) Task.Run(() => ClaimMemory(pixels));
        free = new(size, size);
        Version++;
        white = WhitePixel();
        return page;
    }

    /// <summary>The system hands out memory when it is first written to, which would hold up the frame that adds a tall picture.
    /// This writes everywhere and changes nothing, so the game may fill the page meanwhile.</summary>
    private static void ClaimMemory(byte[] pixels)
    {
        Span<int> colors = MemoryMarshal.Cast<byte, int>(pixels.AsSpan());
        for (int i = 0; i < colors.Length; i += Environment.SystemPageSize / sizeof(int)) Interlocked.Or(ref colors[i], 0);
    }

    private Sprite WhitePixel()
    {
        Span<byte> pixels = stackalloc byte[3 * 3 * 4];
        pixels.Fill(255);
        Sprite square = Add(3, 3, pixels)!;
        return square with { Area = new Rect(square.Area.Centre, default) };
    }
}
