using Game.EngineServices;

namespace Content.Texts;

/// <summary>Turns the names in the English file into the key enumerations.</summary>
public static class TextTool
{
    public static int Run()
    {
        string root = FindProject();
        List<TextLine> english = TextFile.Read(File.ReadAllText(Path.Combine(root, "content/texts/EN.txt")));
        foreach (LocKey.Type type in Enum.GetValues<LocKey.Type>())
        {
            string path = Path.Combine(root, $"src/Game/EngineServices/Localization/LocKey.{type}.cs");
            File.WriteAllText(path, KeyWriter.Write(type, english));
        }
        return 0;
    }

    private static string FindProject()
    {
        string? folder = Environment.CurrentDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, "Spider.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException("Run this inside the project's folder");
    }
}
