using SkiaSharp;

namespace Engine.Text;

/// <summary>The program's own font. Each of its files is read when the first text needs it.</summary>
internal static class OpenSans
{
    private static readonly Lazy<FontFace>[] Faces = [.. Enum.GetValues<FontWidth>().SelectMany(
        width => Enum.GetValues<FontWeight>().Select(weight => new Lazy<FontFace>(() => Load(weight, width))))];

    // parts of the em above and below the line on which letters stand
    public const float Ascent = 1.069f, Descent = 0.293f;

    public static FontFace Face(FontWeight weight, FontWidth width) => Faces[(int)width * 4 + (int)weight].Value;

    private static unsafe FontFace Load(FontWeight weight, FontWidth width)
    {
        string name = (width == FontWidth.Normal ? "OpenSans-" : $"OpenSans_{width}-") + weight;
        // resources lie in memory already and stay there
        var file = (UnmanagedMemoryStream)typeof(OpenSans).Assembly.GetManifestResourceStream(name)!;
        using SKData data = SKData.Create((nint)file.PositionPointer, (int)file.Length);
        return new(SKTypeface.FromData(data));
    }
}
