namespace Game.UI;

/// <summary>The one picture of a message box. Half of it rises over the panel's upper edge.</summary>
public sealed class MessageBoxPicture : Element
{
    private readonly RawImage image;

    public MessageBoxPicture() => image = Add(new RawImage { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1) });

    /// <summary>Null hides it.</summary>
    public void Show(Texture? texture)
    {
        Active = texture.Live();
        if (!texture.Live()) return;
        image.Texture = texture;
        image.Size = new(texture.Width, texture.Height);
        image.AnchoredPosition = new(0, Metrics.PanelPadding);
        PreferredHeight = Math.Max(0, texture.Height / 2f - Metrics.PanelPadding);
    }
}
