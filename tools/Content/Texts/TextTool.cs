/*
 * Runs in two stages over the language files in content/texts. Mistakes in any file are gathered
 * and printed together, and they end the run before anything is written. Otherwise one enumeration
 * file is written for each LocKey.Type, and only then are missing translations reported. Either
 * kind of finding gives the exit code 1, so 1 doesn't tell whether the enumerations were written.
 */
using Game.EngineServices;

namespace Content.Texts;

/// <summary>Checks all language files, and writes the key enumerations from the names in the English one.</summary>
public static class TextTool
{
    public static int Run()
    {
        string root = FindProject();
        string[] files = Directory.GetFiles(Path.Combine(root, "content/texts"), "*.txt");
        // Single throws if there is no EN.txt, as nothing can be compared without it.
        List<TextLine> english = Read(files.Single(file => Path.GetFileName(file) == "EN.txt"));

        var faults = TextCheck.FindInEnglish(english).ToList();
        string[] languages = KDRLocalization.GetSupportedLanguageCodes(), shipped = [.. files.Select(file => Path.GetFileNameWithoutExtension(file))];
        // The system language and the longest-text debug code are exempt, as they need no file of
        // their own.
        faults.AddRange(languages.Except([KDRLocalization.SYSTEM_LANGUAGE_CODE, KDRLocalization.DEBUG_LONGEST_CODE, .. shipped])
            .Select(language => $"{language}.txt is missing"));
        faults.AddRange(shipped.Except(languages).Select(language => $"{language}.txt: the game has no such language; ShippedLanguage.cs lists them"));
        foreach (string file in files)
            faults.AddRange(TextCheck.FindInTranslation(Read(file), english).Select(fault => $"{Path.GetFileName(file)}: {fault}"));
        foreach (string fault in faults) Console.Error.WriteLine(fault);
        // Leaves the existing enumerations as they are while a fault remains.
        if (faults.Count > 0) return 1;

        foreach (LocKey.Type type in Enum.GetValues<LocKey.Type>())
        {
            string path = Path.Combine(root, $"src/Game/EngineServices/Localization/LocKey.{type}.cs");
            File.WriteAllText(path, KeyWriter.Write(type, english));
        }

        // only now: the code can use a new text before it is translated
        string[] untranslated =
            [.. files.SelectMany(file => TextCheck.FindUntranslated(Read(file), english).Select(fault => $"{Path.GetFileName(file)}: {fault}"))];
        foreach (string fault in untranslated) Console.Error.WriteLine(fault);
        return untranslated.Length > 0 ? 1 : 0;
    }

    private static List<TextLine> Read(string file) => TextFile.Read(File.ReadAllText(file));

    /// <summary>
    /// Climbs from the current folder until one holds the solution file, so the tool also runs from
    /// a subfolder. Above the root the parent is null, which ends the loop and throws.
    /// </summary>
    private static string FindProject()
    {
        string? folder = Environment.CurrentDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, "Spider.slnx"))) folder = Path.GetDirectoryName(folder);
        return folder ?? throw new DirectoryNotFoundException("Run this inside the project's folder");
    }
}
