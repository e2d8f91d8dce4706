namespace Game.EngineServices;

/// <summary>A value with its own format, such as "{0:N0}", to fill a text's placeholder in the player's culture.</summary>
public sealed record KDRLocalizationFormatPair(object? targetObject, string formatString)
{
    public override string ToString() => KDRLocalization.Fill(formatString, KDRLocalization.currentCulture, [targetObject]);
}
