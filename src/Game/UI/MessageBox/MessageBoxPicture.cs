/*
 * Holds at most one picture, scales it down to fit and centres it on the panel's upper edge. Show
 * destroys the picture before, and Rise tells how much room the new one needs above. A material is
 * kept and passed on to later raw images.
 */
namespace Game.UI;

/// <summary>The one picture of a message box. Half of it rises over the panel's upper edge.</summary>
public sealed class MessageBoxPicture : Element
{
    public static readonly Vector2 MostSize = new(Metrics.QuestionWidth - 2 * Metrics.PanelPadding, 640);

    private Element? shown;

    /// <summary>How far it rises over the panel.</summary>
    public float Rise => shown?.Height / 2 ?? 0;

    public bool IsAnimated => shown is PictureSequence;

    public Material? Material
    {
        get;
        set
        {
            field = value;
            (shown as RawImage)?.Material = value;
        }
    }

    public void Show(Element? picture)
    {
        shown?.DestroyNow();
        shown = picture;
        Active = picture is not null;
        if (picture is null) return;
        Add(picture);
        (picture as RawImage)?.Material = Material;
        // Only shrinks: a picture 1280 high that isn't too wide is divided by 2, a small one by 1.
        Vector2 size = picture.Size / Math.Max(1, Math.Max(picture.Width / MostSize.X, picture.Height / MostSize.Y));
        picture.Anchor = Anchor.Top;
        picture.Pivot = new(0.5f);
        picture.Size = size;
        picture.AnchoredPosition = new(0, Metrics.PanelPadding);
        // Only the lower half takes up room in the panel.
        PreferredHeight = Math.Max(0, size.Y / 2 - Metrics.PanelPadding + Metrics.TextGap);
    }

    public void Show(Texture? texture) =>
        Show(texture.Live() ? new RawImage { Texture = texture, Size = new(texture.Width, texture.Height) } : null);
}
