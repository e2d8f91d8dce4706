namespace Game.UI;

public interface KDRINativeTextRendererLogic
{
    /// <param name="onRendered">With the texture, or none, and each text's place in it from 0 to 1.</param>
    void RenderText(string[] strings, float fontSize, float maxWidth, Action<Texture?, Rect[]> onRendered);
}

/// <summary>White lines, in the game's font and in those of the system for letters that it lacks.</summary>
public sealed class FontTextRendererLogic : KDRINativeTextRendererLogic
{
    private const float LineHeightOfSize = 1.4f;

    public void RenderText(string[] strings, float fontSize, float maxWidth, Action<Texture?, Rect[]> onRendered)
    {
        var style = new TextStyle(fontSize, fontSize * LineHeightOfSize, FontWeight.SemiBold);
        Picture[] lines = [.. strings.Select(text => TextLinePicture.Draw(text, style, maxWidth))];
        (Texture Texture, Rect[] Areas)? packed = KDRTexturePacker.PackPictures(lines, Stage.Current.Platform.Graphics.LargestTexture);
        onRendered(packed?.Texture, packed?.Areas ?? []);
    }
}

/// <summary>Draws nothing, so that callers show labels.</summary>
public sealed class KDRUnsupportedTextRenderLogic : KDRINativeTextRendererLogic
{
    public void RenderText(string[] strings, float fontSize, float maxWidth, Action<Texture?, Rect[]> onRendered) => onRendered(null, []);
}
