/*
 * Finds options by exact, case-sensitive match; a missing option, or one with no word after it,
 * gives null.
 */
namespace Gallery;

/// <summary>Reads the gallery's own options.</summary>
internal static class Options
{
    /// <summary>The word after an option.</summary>
    public static string? Find(string[] arguments, string name)
    {
        int at = Array.IndexOf(arguments, name);
        return at >= 0 && at + 1 < arguments.Length ? arguments[at + 1] : null;
    }

    public static (int Width, int Height) FindSize(string[] arguments)
    {
        // Needs two whole numbers joined by a small x.
        string[] size = (Find(arguments, "--size") ?? "1280x800").Split('x');
        return (int.Parse(size[0]), int.Parse(size[1]));
    }
}
