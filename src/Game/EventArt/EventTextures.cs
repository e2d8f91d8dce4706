/*
 * Keeps textures of drawings by name, silhouette and rounded size. Draw asks Find for one; a
 * missing size goes to Order, which has Paint make the pixels on another thread and then posts
 * Take to the stage to turn them into a texture. Finish, hooked to the painter's
 * FinishingPictures, takes the jobs that are left. The dictionaries and bytes have no lock, so
 * only Paint, which touches none of them, may run beside the rest.
 */
namespace Game.EventArt;

/// <summary>Draws the layers of event pictures. Their drawings are large and many, so other threads read them and turn
/// them into pixels; until then another size of the same drawing stands in, or nothing.</summary>
public sealed class EventTextures
{
    private const int Border = 1, SmallestSide = 16, LargestSide = 2048;
    private const long BytesKept = 40 << 20;

    private readonly Stage stage = Stage.Current;
    private readonly Dictionary<Key, Entry> entries = [];
    /// <summary>
    /// The size of each drawing that was finished last, which stands in while another size is being
    /// painted.
    /// </summary>
    private readonly Dictionary<(string, bool), Entry> latest = [];
    private long bytes;

    public EventTextures() => stage.Painter.FinishingPictures += Finish;

    /// <param name="area">Where the layer lies, in the coordinates of the node that draws.</param>
    /// <param name="within">What lies outside is cut off.</param>
    /// <param name="pixels">For each unit.</param>
    public void Draw(Painter painter, in PictureLayer layer, Rect area, Rect? within, Color color, float pixels)
    {
        Rect shown = within?.Intersect(area) ?? area;
        if (shown.Width <= 0 || shown.Height <= 0) return;
        if (layer.Art.Length == 0)
        {
            painter.Quad(shown, layer.Tint * color);
            return;
        }
        if (Find(layer, area.Size * pixels) is not { } texture) return;

        var size = new Vector2(texture.Width, texture.Height);
        Vector2 perUnit = (size - new Vector2(2 * Border)) / size / area.Size;
        // Skips the border and cuts the texture as the area is cut. A texture 66 wide on an area
        // 32 wide has 2/66 per unit, so a cut 8 units in starts at 17/66.
        var part = new Rect(new Vector2(Border) / size + (shown.Min - area.Min) * perUnit, shown.Size * perUnit);
        // Flipped after cutting, so the cut stays right: a part from 0.1 to 0.4 is read from 0.9
        // back to 0.6.
        if (layer.IsMirrored) part = part with { X = 1 - part.X, Width = -part.Width };
        painter.Quad(shown, texture, part, layer.Tint * color);
    }

    private Texture? Find(in PictureLayer layer, Vector2 pixels)
    {
        // Rounding up lets near sizes share an entry: 80 pixels become 90, and 100 become 128.
        var key = new Key(layer.Art, layer.IsSilhouette, Side(pixels.X), Side(pixels.Y));
        if (!entries.TryGetValue(key, out Entry? entry)) entry = Order(key);
        entry.UsedInFrame = stage.Time.FrameNumber;
        return entry.Texture ?? latest.GetValueOrDefault((key.Art, key.IsSilhouette))?.Texture.OrNull();
    }

    /// <summary>Sizes rise in steps of the root of two: few pictures serve all sizes, and none shrinks enough to flicker.</summary>
    private static int Side(float pixels) =>
        (int)Math.Clamp(MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(Math.Max(1, pixels))) / 2), SmallestSide, LargestSide);

    private Entry Order(Key key)
    {
        // Stored before the job ends, so further calls for this key find the entry and start no
        // second job.
        var entry = entries[key] = new(key, stage.Time.FrameNumber);
        entry.Job = Task.Run(() => Paint(key));
        entry.Job.ContinueWith(_ => stage.Post(() => Take(entry)), TaskScheduler.Default);
        return entry;
    }

    private Picture? Paint(Key key)
    {
        IFiles files = stage.Platform.Files;
        byte[]? file = files.ReadContent($"art/events/{key.Art}.svg") ?? files.ReadContent($"art/{key.Art}.svg");
        if (file is null || !VectorArt.TryRead(file, out VectorArt? art)) return null;
        Picture picture = art.Draw(key.Width, key.Height, Border);
        // The first three bytes of each pixel turn white and the fourth stays, so multiplying by
        // the tint gives the tint in the drawing's outline.
        if (key.IsSilhouette)
            for (int i = 0; i < picture.Pixels.Length; i += 4) picture.Pixels.AsSpan(i, 3).Fill(255);
        return picture;
    }

    private void Take(Entry entry)
    {
        // Both the posted call and Finish may come for one entry; a null Job tells the later one
        // that the work is done.
        if (entry.Job is not { } job) return;
        entry.Job = null;
        // Result waits if the job still runs, which is how Finish completes it. After a failure
        // the entry stays without a texture, so this size isn't ordered again.
        if (job.Result is not { } picture)
        {
            KDRLogger.LogWarning($"The drawing '{entry.Key.Art}' is missing or broken");
            return;
        }
        entry.Texture = picture.ToTexture();
        entry.Texture.DropPixels();
        latest[(entry.Key.Art, entry.Key.IsSilhouette)] = entry;
        bytes += picture.Pixels.Length;
        // Textures used since this one was ordered are kept, even if bytes then stays above the
        // limit: ordered in frame 100, one last used in 99 goes and one used in 100 stays.
        if (bytes > BytesKept) ForgetUnusedSince(entry.OrderedInFrame);
        stage.Mark();
    }

    private void ForgetUnusedSince(int frame)
    {
        // Removing entries inside this loop is allowed: Dictionary.Remove doesn't invalidate the
        // enumerator in modern .NET.
        foreach (Entry entry in entries.Values)
        {
            if (entry.UsedInFrame >= frame || entry.Texture is not { } texture) continue;
            // Four bytes a pixel, to match what Take added: 1024 by 1024 gives back 4,194,304, a
            // tenth of BytesKept.
            bytes -= texture.Width * texture.Height * 4;
            texture.Destroy();
            entries.Remove(entry.Key);
            (string, bool) drawing = (entry.Key.Art, entry.Key.IsSilhouette);
            if (ReferenceEquals(latest.GetValueOrDefault(drawing), entry)) latest.Remove(drawing);
        }
    }

    private void Finish()
    {
        // Loops over a copy, because Take may remove entries through ForgetUnusedSince.
        foreach (Entry entry in entries.Values.ToArray()) Take(entry);
    }

    private readonly record struct Key(string Art, bool IsSilhouette, int Width, int Height);

    private sealed record Entry(Key Key, int OrderedInFrame)
    {
        public Task<Picture?>? Job { get; set; }
        public Texture? Texture { get; set; }
        public int UsedInFrame { get; set; }
    }
}
