using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Game.EngineServices;

namespace Content.Texts;

/// <summary>Writes the two key enumerations from the names in the English file.</summary>
public static class KeyWriter
{
    public static string Write(LocKey.Type type, IReadOnlyList<TextLine> english)
    {
        var code = new StringBuilder($$"""
            // Written by "dotnet run --project tools/Content texts" from content/texts/EN.txt.
            namespace Game.EngineServices;

            public static partial class LocKey
            {
                public enum {{type}}
                {
                    INVALID_KEY = 0,

            """);
        foreach (TextLine line in english)
            if (line.Type == type) code.Append($"        {line.Name} = {Id(type, line.Name)},\n");
        return code.Append("    }\n}\n").ToString();
    }

    /// <summary>Stays the same for ever, since stored files may hold it.</summary>
    public static int Id(LocKey.Type type, string name)
    {
        string hashed = type == LocKey.Type.Game ? "Game" + name : name;
        return BinaryPrimitives.ReadInt32LittleEndian(MD5.HashData(Encoding.ASCII.GetBytes(hashed)));
    }
}
