namespace Game.UI;

// The short way to ask, for texts that have a key.
public partial class KDRMessageBoxController
{
    /// <summary>A new box, not yet shown.</summary>
    /// <param name="picture">See <see cref="SetImage(string)"/>.</param>
    public static KDRMessageBoxController Ask(LocString title, LocString text, string? picture = null)
    {
        KDRMessageBoxController box = KDRUIManager.instance!.CreateMessageBox().SetTitle(title.Get()).SetMainText(text.Get());
        return picture is null ? box : box.SetImage(picture);
    }

    /// <summary>The left button.</summary>
    public KDRMessageBoxController First(LocString label, ButtonColor color, Action? action = null) => SetButton1(label.Get(), action, color);

    /// <summary>The right button.</summary>
    public KDRMessageBoxController Second(LocString label, ButtonColor color, Action? action = null) => SetButton2(label.Get(), action, color);

    public void Show() => KDRUIManager.instance!.ShowMessageBox(this);
}
