namespace Game.UI;

/// <summary>The one picture of a message box. Half of it rises over the panel's upper edge.</summary>
public sealed class MessageBoxPicture : Element
{
    private Element? shown;

    public void Show(Element? picture)
    {
        shown?.DestroyNow();
        shown = picture;
        Active = picture is not null;
        if (picture is null) return;
        Add(picture);
        Vector2 size = picture.Size;
        picture.Anchor = Anchor.Top;
        picture.Pivot = new(0.5f);
        picture.Size = size;
        picture.AnchoredPosition = new(0, Metrics.PanelPadding);
        PreferredHeight = Math.Max(0, size.Y / 2 - Metrics.PanelPadding + Metrics.TextGap);
    }

    public void Show(Texture? texture) =>
        Show(texture.Live() ? new RawImage { Texture = texture, Size = new(texture.Width, texture.Height) } : null);
}
