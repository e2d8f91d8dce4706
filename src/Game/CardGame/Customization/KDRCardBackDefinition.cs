/*
 * Describes the backs of cards: the plain kind adds nothing to what it inherits, and the player's
 * own is tied to one fixed file. That one answers with this file whatever name, size or path it is
 * asked for.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.CardGame;

public class KDRCardBackDefinition : KDRCardDefinition;

/// <summary>The player's own picture. It can be chosen while its file exists.</summary>
public sealed class KDRCustomCardBackDefinition : KDRCardBackDefinition
{
    public const string CUSTOM_CARD_BACK_FILE_NAME = "CustomBack.png";
    public const int CUSTOM_CARD_BACK_ID = int.MinValue;

    /// <summary>
    /// Lets callers write new() without the required members; the compiler doesn't check that the
    /// constructor sets them all.
    /// </summary>
    [SetsRequiredMembers]
    public KDRCustomCardBackDefinition()
    {
        UniqueId = DisplayOrder = CUSTOM_CARD_BACK_ID;
        name = "CustomCardBack";
        resourceName = "CustomBack";
        definitions = [new("")];
    }

    /// <summary>
    /// Asked of the file system at each call, so a lookup with a default passes over this back once
    /// the file is gone.
    /// </summary>
    public override bool IsActive => Stage.Current.Platform.Files.Exists(CUSTOM_CARD_BACK_FILE_NAME);

    /// <summary>Within the data folder.</summary>
    public static string GetCustomCardBackFilePath() => CUSTOM_CARD_BACK_FILE_NAME;

    public override string GetRelativeAssetBundlePath(Vector2 pixels = default) => GetCustomCardBackFilePath();

    public override string GetPath(string name, Vector2 pixels) => GetCustomCardBackFilePath();

    public override KDRAsset<Artwork> LoadAsset(string? path) => KDRFileAssetLoader.LoadArtwork(GetCustomCardBackFilePath());
}
