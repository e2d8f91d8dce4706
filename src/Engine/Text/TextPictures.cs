using Engine.Scene;

namespace Engine.Text;

/// <summary>Art that stands in a text like a letter.</summary>
/// <param name="Art">The content path of a drawing.</param>
/// <param name="TakesColor">White art takes the text's colour.</param>
public sealed record TextPicture(string Art, bool TakesColor);

/// <summary>The pictures that texts can name: <c>&lt;sprite name="Hearts"&gt;</c>.</summary>
public sealed class TextPictures
{
    private readonly Dictionary<(string Sheet, string Name), TextPicture> known = [];

    /// <summary>Texts that exist already keep what they show until they change.</summary>
    public void Add(string name, TextPicture picture, string sheet = "") => known[(sheet, name)] = picture;

    internal TextPicture? Find(string sheet, string name) => known.GetValueOrDefault((sheet, name));
}
