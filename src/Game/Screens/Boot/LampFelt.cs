namespace Game.Screens;

/// <summary>The table under its lamp, over the whole window and from the first frame on: light alone needs few pixels.</summary>
public sealed class LampFelt : AspectFitter
{
    private const int Pixels = 256;

    private readonly Texture? light;

    public LampFelt()
    {
        (Anchor, Covers) = (Anchor.Fill, true);
        if (Artwork.OfDrawing(Stage.Platform.Files, Table).Draw(Rect.Unit, Pixels, Pixels) is { } picture)
            light = new(picture.Width, picture.Height, picture.Pixels);
        Add(new RawImage { Texture = light, Tone = light is null ? Tones.Felt : Tones.OnFelt });
    }

    /// <summary>The drawing of it.</summary>
    public static string Table => Theme.Current.IsDark ? "backgrounds/night" : "backgrounds/evening-green";

    protected override void Destroying() => light?.Destroy();
}
