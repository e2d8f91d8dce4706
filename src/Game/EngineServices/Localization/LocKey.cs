namespace Game.EngineServices;

/// <summary>The ids of all texts. To add one, write it into content/texts/EN.txt and run
/// <c>dotnet run --project tools/Content texts</c>.</summary>
public static partial class LocKey
{
    /// <summary>The enumeration that a plain number belongs to.</summary>
    public enum Type { KDR, Game }
}
