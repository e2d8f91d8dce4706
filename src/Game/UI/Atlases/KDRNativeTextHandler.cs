namespace Game.UI;

/// <summary>Draws texts, such as the names of players, into one atlas. It serves one request at a time.</summary>
public sealed class KDRNativeTextHandler
{
    private string[] lastRenderedStrings = [];
    private Action<KDRNativeTextAtlas?>? onCompleteCB;

    public static KDRNativeTextHandler Current => Stage.Current.Shared<KDRNativeTextHandler>();

    public KDRINativeTextRendererLogic logic { get; set; } = new FontTextRendererLogic();

    /// <summary>The caller disposes the atlas. Without one he shows labels instead.</summary>
    /// <param name="fontSize">In pixels, as the width.</param>
    public static void RenderTextToAtlas(IReadOnlyList<string>? strings, float fontSize, float maxWidth, Action<KDRNativeTextAtlas?>? onComplete)
    {
        if (strings is null or [])
        {
            onComplete?.Invoke(null);
            return;
        }
        KDRNativeTextHandler handler = Current;
        (handler.lastRenderedStrings, handler.onCompleteCB) = ([.. strings], onComplete);
        handler.logic.RenderText(handler.lastRenderedStrings, fontSize, maxWidth, handler.OnNativeTextHasRendered);
    }

    private void OnNativeTextHasRendered(Texture? texture, Rect[] areas)
    {
        KDRNativeTextAtlas? atlas = texture is null ? null : new(lastRenderedStrings, texture, areas);
        Action<KDRNativeTextAtlas?>? callback = onCompleteCB;
        (lastRenderedStrings, onCompleteCB) = ([], null);
        callback?.Invoke(atlas);
    }
}

/// <summary>Each picture is called as the text that it shows.</summary>
public sealed class KDRNativeTextAtlas(string[] strings, Texture texture, Rect[] areas) : KDRAtlas(texture, strings.Zip(areas));
