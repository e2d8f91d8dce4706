using Engine.Drawing;
using Engine.Scene;

namespace Engine.Text;

/// <summary>A square drawing that stands in a text like a letter.</summary>
/// <param name="Art">Its name in the <see cref="Drawing.Art.ArtLibrary"/>.</param>
/// <param name="TakesColor">White drawings take the text's colour.</param>
public sealed record TextPicture(string Art, bool TakesColor = true)
{
    // shares of the font size: it is centred on the capital letters
    internal const float Height = 0.86f, Bottom = -0.073f;
}

/// <summary>What tags in texts can name: pictures, as in <c>&lt;sprite name="Hearts"&gt;</c>, and colours, as in
/// <c>&lt;color=red&gt;</c>. Links have the colour "link".</summary>
public sealed class TextTags
{
    private readonly Stage stage = Stage.Current;
    private readonly Dictionary<(string Sheet, string Name), TextPicture> pictures = [];
    private readonly Dictionary<string, Color> colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Color.Black,
        ["white"] = Color.White,
        ["red"] = Color.Hex("#C4252D"),
        ["green"] = Color.Hex("#2A7A50"),
        ["blue"] = Color.Hex("#2B63A6"),
        ["link"] = Color.Hex("#2B63A6"),
        ["yellow"] = Color.Hex("#F7CE70"),
        ["orange"] = Color.Hex("#E6B450"),
        ["purple"] = Color.Hex("#8A5AA0"),
        ["grey"] = Color.Hex("#5B666C"),
        ["gray"] = Color.Hex("#5B666C"),
    };

    internal int Version { get; private set; }

    public void SetPicture(string name, TextPicture picture, string sheet = "")
    {
        pictures[(sheet, name)] = picture;
        Changed();
    }

    /// <summary>Texts that show already follow: dark mode needs other colours of the same name.</summary>
    public void SetColor(string name, Color color)
    {
        colors[name] = color;
        Changed();
    }

    internal TextPicture? FindPicture(string sheet, string name) => pictures.GetValueOrDefault((sheet, name));

    internal bool TryColor(string text, out Color color) => text.StartsWith('#') ? Color.TryHex(text, out color) : colors.TryGetValue(text, out color);

    private void Changed()
    {
        Version++;
        stage.Mark(Change.Size);
    }
}
