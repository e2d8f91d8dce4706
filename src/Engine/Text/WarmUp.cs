using System.Security.Cryptography;
using Engine.Drawing.Art;

namespace Engine.Text;

/// <summary>The libraries for letters, drawings and checksums take their time when they are first used. The program spends it beside
/// the opening of its window; whoever needs them sooner waits for the rest. The program mustn't end meanwhile: its libraries would
/// be closed under the working thread.</summary>
public sealed class WarmUp : IDisposable
{
    private readonly Task work = Task.Run(Run);

    public void Dispose() => Task.WaitAny(work);

    private static void Run()
    {
        foreach (FontWeight weight in (ReadOnlySpan<FontWeight>)[FontWeight.Bold, FontWeight.SemiBold, FontWeight.Regular])
        {
            FontFace face = OpenSans.Face(weight, FontWidth.Normal);
            GlyphCache.Draw(face, face.GlyphOf('a'), 20, 0, out _);
        }
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16("a");
        buffer.GuessSegmentProperties();
        OpenSans.Face(FontWeight.Regular, FontWidth.Normal).Shaping.Shape(buffer);

        if (VectorArt.TryRead("<svg xmlns='http://www.w3.org/2000/svg' width='8' height='8'><path d='M0 0L8 8' stroke='#FFFFFF'/></svg>"u8.ToArray(), out VectorArt? line))
            line.Draw(8, 8);
        MD5.HashData([]);
    }
}
