using Engine.Drawing.Art;
using Engine.Scene;

namespace Engine.Text;

/// <summary>Finds a font for every character: Open Sans, then the <see cref="Fallbacks"/>, then whatever the system
/// offers. Fonts of the system are looked for when the first character needs one.</summary>
public sealed class Fonts
{
    // in small windows all texts of the interface grow, so that usual text keeps this many pixels of an ordinary display
    private const float UsualSize = 44, ReadablePixels = 15, MostEnlargement = 1.35f;

    private readonly Stage stage = Stage.Current;
    private readonly List<FontFamily> fallbacks = [];
    private readonly Dictionary<(int Character, FontWeight), FontFace?> found = [];
    private readonly Dictionary<(FontFamily, FontWeight), FontFace> usual = [];

    /// <summary>Asked in this order for characters that Open Sans lacks.</summary>
    public IReadOnlyList<FontFamily> Fallbacks => fallbacks;

    /// <summary>By how much texts on a canvas are larger than they say.</summary>
    public float Enlargement
    {
        get
        {
            float pixels = UsualSize * Math.Min(stage.WindowSize.X, stage.WindowSize.Y) / Layout.Canvas.ShortSide / stage.WindowScale;
            return Math.Clamp(ReadablePixels / pixels, 1, MostEnlargement);
        }
    }

    /// <summary>Grows when texts may look different though they are the same.</summary>
    internal int Version { get; private set; }

    internal HarfBuzzSharp.Buffer ShapingBuffer { get; } = new();

    /// <summary>Fonts with all Chinese and Japanese characters choose their forms by it.</summary>
    internal HarfBuzzSharp.Language? Language { get; private set; }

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
            if (Search(family, character, weight) is { } face) return face;
        return Search(FontFamily.System, character, weight);
    }

    /// <summary>Asking the system takes its time: mostly the font of the last character has this one, too.</summary>
    private FontFace? Search(FontFamily family, int character, FontWeight weight)
    {
        if (usual.TryGetValue((family, weight), out FontFace? last) && last.Has(character)) return last;
        FontFace? face = family.FaceFor(character, weight);
        if (face is not null) usual[(family, weight)] = face;
        return face;
    }

    private void Changed()
    {
        found.Clear();
        Language = fallbacks.Count > 0 && fallbacks[0].Language.Length > 0 ? new(fallbacks[0].Language) : null;
        Version++;
        stage.Mark(Change.Size);
    }
}
