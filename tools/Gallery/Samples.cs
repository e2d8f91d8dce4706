/*
 * Supplies the common frame and look of the gallery's pages. A page passes its sections to Sheet,
 * which stacks them in a scrolling column; a section is a title above either one element or a grid
 * of captioned samples. The second form of Section builds its grid and then hands it to the first,
 * so titles look alike in both. Button makes the sample buttons in a given look.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Text;
using Engine.Widgets;
using Game.UI;
using Box = Engine.Widgets.Box;

namespace Gallery;

/// <summary>What the pages are made of: sections with titles, and samples with captions that fill the width.</summary>
internal static class Samples
{
    public static readonly TextStyle Title = new(42, 54, FontWeight.Bold), Plain = new(44, 58), Caption = new(37, 48);

    /// <summary>A page that scrolls when the window is too small for it.</summary>
    public static ScrollView Sheet(params Element[] sections)
    {
        var column = new Column { Padding = new(48), Spacing = 24 };
        foreach (Element section in sections) column.Add(section);
        return new ScrollView { Content = column, Children = [new ScrollFade { Tone = Tones.Surface }, Bar()] };
    }

    /// <summary>
    /// The thumb is inset by 12 on both sides of the 36 wide bar, so it appears 12 wide and its
    /// radius of 6 rounds the ends fully.
    /// </summary>
    public static ScrollBar Bar() => new()
    {
        Width = 36,
        Thumb = new Box { Anchor = Anchor.Fill, Inset = new(12, 0), Radius = 6, Tone = Tones.TextSoft.Fade(0.4f) },
    };

    public static Element Section(string title, Element content) => new Column
    {
        Spacing = 16,
        Children = [new Label { Text = title, Style = Title, Tone = Tones.AccentText }, content],
    };

    /// <summary>As many beside each other as fit.</summary>
    public static Element Section(string title, Vector2 cell, params (string Caption, Element Sample)[] samples)
    {
        // The cell grows by 56 for the caption, and the sample's place is inset by the same 56, so
        // the sample keeps the size the caller asked for: 700 by 240 gives a cell of 700 by 296.
        // Change both numbers together.
        var grid = new Grid { Cell = cell + new Vector2(0, 56), Spacing = new(32, 16) };
        foreach ((string caption, Element sample) in samples)
        {
            var place = new Element { Anchor = Anchor.Fill, Inset = new(0, 56, 0, 0), Children = [sample] };
            var text = new Label { Anchor = Anchor.FillBottom, Text = caption, Style = Caption, Align = Anchor.Centre, Tone = Tones.TextSoft };
            grid.Add(new Element { Children = [place, text] });
        }
        return Section(title, grid);
    }

    public static Button Button(string text, ButtonLook look, Action? clicked = null)
    {
        var face = new Box { Anchor = Anchor.Fill, Radius = 36 };
        // The colours are read from the look once, here. Selected repeats Normal, so a button that
        // keeps the selection after a press does not stay highlighted.
        return new Button
        {
            PreferredHeight = 104, Clicked = clicked, Target = face,
            Colors = new() { Normal = look.Normal.Now, Highlighted = look.Highlighted.Now, Pressed = look.Pressed.Now, Selected = look.Normal.Now, Disabled = Tones.Disabled.Now },
            Children = [face, new Label { Anchor = Anchor.Fill, Inset = new(48, 0), Text = text, Style = new(48, 62, FontWeight.Bold), Align = Anchor.Centre, Tone = look.Text }],
        };
    }
}
