namespace Game.EngineServices;

public static class LocalizationExtensions
{
    /// <summary>1,234,567 in the way of the player's language.</summary>
    public static string ToDelimitedString(this int number) => number.ToString("N0", KDRLocalization.currentCulture);

    public static string ToDelimitedString(this uint number) => number.ToString("N0", KDRLocalization.currentCulture);
}
