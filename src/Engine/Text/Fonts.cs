using Engine.Drawing.Art;
using Engine.Scene;

namespace Engine.Text;

/// <summary>Finds a font for every character: Open Sans, then the <see cref="Fallbacks"/>, then whatever the system
/// offers. Fonts of the system are looked for when the first character needs one.</summary>
public sealed class Fonts
{
    // in small windows all texts of the interface grow, so that usual text keeps this many pixels
    private const float UsualSize = 44, ReadablePixels = 15, MostEnlargement = 1.35f;

    private readonly Stage stage = Stage.Current;
    private readonly List<FontFamily> fallbacks = [];
    private readonly Dictionary<(int Character, FontWeight), FontFace?> found = [];

    /// <summary>Asked in this order for characters that Open Sans lacks.</summary>
    public IReadOnlyList<FontFamily> Fallbacks => fallbacks;

    /// <summary>By how much texts on a canvas are larger than they say.</summary>
    internal float Enlargement
    {
        get
        {
            float pixels = UsualSize * Math.Min(stage.WindowSize.X, stage.WindowSize.Y) / Layout.Canvas.ShortSide;
            return Math.Clamp(ReadablePixels / pixels, 1, MostEnlargement);
        }
    }

    /// <summary>Grows when texts may look different though they are the same.</summary>
    internal int Version { get; private set; }

    internal HarfBuzzSharp.Buffer ShapingBuffer { get; } = new();

    public void AddFallback(FontFamily family)
    {
        fallbacks.Add(family);
        Changed();
    }

    /// <summary>Frees what was drawn of its letters, too.</summary>
    public void RemoveFallback(FontFamily family)
    {
        if (!fallbacks.Remove(family)) return;
        Changed();
        stage.Shared<Atlas>().StartAnew();
    }

    /// <summary>The main font when nobody knows the character.</summary>
    internal FontFace FaceFor(int character, FontWeight weight, FontWidth width)
    {
        FontFace main = OpenSans.Face(weight, width);
        if (character < 0x250 || main.Has(character)) return main;
        if (!found.TryGetValue((character, weight), out FontFace? face))
            found[(character, weight)] = face = Search(character, weight);
        return face ?? main;
    }

    private FontFace? Search(int character, FontWeight weight)
    {
        foreach (FontFamily family in fallbacks)
            if (family.FaceFor(character, weight) is { } face) return face;
        return FontFamily.System.FaceFor(character, weight);
    }

    private void Changed()
    {
        found.Clear();
        Version++;
        stage.Mark(Change.Size);
    }
}
