namespace Game.Competition;

/// <summary>A player's name, as its picture from an atlas: whatever a stranger calls himself, it is never read as markup.</summary>
public sealed class KDRWinningDealLeaderboardAliasRenderer : RawImage
{
    private static float PixelsPerUnit => KDRUIManager.instance!.GetCanvasScaleFactor().X;

    /// <summary>Draws names as large as texts of that style are in the window now. The caller disposes the atlas.</summary>
    /// <param name="maxWidth">In canvas units.</param>
    public static void RenderNames(IReadOnlyList<string> names, TextStyle style, float maxWidth, Action<KDRNativeTextAtlas?> onRendered) =>
        KDRNativeTextHandler.RenderTextToAtlas(names, style.Size * Stage.Current.Shared<Fonts>().Enlargement * PixelsPerUnit, maxWidth * PixelsPerUnit, onRendered);

    /// <summary>False when the atlas lacks the name; nothing is seen then.</summary>
    public bool Show(string name, KDRNativeTextAtlas atlas)
    {
        Active = atlas.ContainsSprite(name);
        if (Active) SetImageData(atlas.atlasTexture, atlas[name]!.Coordinates);
        return Active;
    }

    /// <param name="area">From 0 to 1.</param>
    public void SetImageData(Texture texture, Rect area)
    {
        (Texture, Part) = (texture, area);
        Size = area.Size * new Vector2(texture.Width, texture.Height) / PixelsPerUnit;
    }
}
