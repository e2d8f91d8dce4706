using Engine.Layout;
using Engine.Widgets;
using Game.UI;

namespace Gallery;

/// <summary>Shows a screen or a dialog of the game over the felt. Once it was closed, a press on the felt brings it back.</summary>
internal sealed class DialogPage : Element
{
    private readonly Action<KDRUIManager> show;

    private DialogPage(Action<KDRUIManager> show)
    {
        this.show = show;
        Add(new Image { Anchor = Anchor.Fill, Tone = Tones.Felt, TakesInput = true, Clicked = Show });
    }

    public static Page Of(string name, Action<KDRUIManager> show) => new(name, () => new DialogPage(show));

    protected override void Started() => Show();

    protected override void Destroying()
    {
        GalleryUI.Running.DismissAllViewsImmediately();
        foreach (Element tool in GalleryUI.Running.overlayCanvas.Children.OfType<Element>()) tool.Active = false;
    }

    private void Show() => show(GalleryUI.Running);
}
