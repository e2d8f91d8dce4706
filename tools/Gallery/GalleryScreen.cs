/*
 * Shows one gallery page at a time under a bar with a tab for each page and a button that changes
 * the theme. A click on a tab leads to Show, which replaces the page's elements and marks the tab.
 * The theme button goes the same way with the page already shown, so its elements are built anew
 * after the switch.
 */
using Engine.Layout;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

/// <summary>The names of all pages above the chosen one.</summary>
internal sealed class GalleryScreen : Canvas
{
    private const float BarHeight = 116, DarkWidth = 220;

    private readonly Element place;
    private readonly Dictionary<Page, Toggle> tabs = [];
    /// <summary>
    /// Remembered so that ChangeTheme knows which page to rebuild.
    /// </summary>
    private Page shown = Page.All[0];

    public GalleryScreen()
    {
        Order = -100; // dialogs lie above it
        Add(new Box { Anchor = Anchor.Fill, Tone = Tones.Surface });
        place = Add(new Element { Anchor = Anchor.Fill, Inset = new(0, 0, 0, BarHeight) });
        var tabRow = new Row { Padding = new(32, 0), Spacing = 8, StretchesAcross = true };
        foreach (Page page in Page.All) tabRow.Add(tabs[page] = Tab(page));
        // The inset sets DarkWidth aside for the theme button, which is added next.
        Add(new ScrollView { Anchor = Anchor.FillTop, Inset = new(0, -BarHeight, DarkWidth, 0), Horizontal = true, Vertical = false, Content = tabRow });
        Button dark = Add(Samples.Button("Dark", ButtonLook.Bare, ChangeTheme));
        (dark.Anchor, dark.Size) = (Anchor.TopRight, new(DarkWidth, BarHeight));
        Add(new Box { Anchor = Anchor.FillTop, AnchoredPosition = new(0, -BarHeight), Height = 3, Tone = Tones.Line });
        // Comes last, because Show needs place and the filled tabs.
        Show(shown);
    }

    public void Show(Page page)
    {
        // Loops over a copy, so that destroying a child can't disturb the walk through the
        // children.
        foreach (var child in place.Children.ToArray()) child.DestroyNow();
        shown = page;
        Element body = place.Add(page.Build());
        body.Anchor = Anchor.Fill;
        body.Inset = default;
        foreach (var (other, tab) in tabs) tab.SetSilently(other == page);
    }

    private void ChangeTheme()
    {
        Theme.Current.Switch(!Theme.Current.IsDark);
        // Must follow the switch, or the page would be built under the old theme.
        Show(shown);
    }

    private Toggle Tab(Page page)
    {
        // The same box is both a child of the toggle and its Mark.
        var line = new Box { Anchor = Anchor.FillBottom, Height = 8, Tone = Tones.AccentText };
        return new Toggle
        {
            Name = page.Name, Mark = line, Clicked = () => Show(page),
            Children =
            [
                new Label { Anchor = Anchor.Fill, Inset = new(24, 0), Text = page.Name, Style = Samples.Plain, Align = Anchor.Centre, Tone = Tones.Text },
                line,
            ],
        };
    }
}
