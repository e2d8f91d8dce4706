using Engine.Widgets;

namespace Game.Tests.Languages;

/// <summary>Looks at the texts of a screen as a proofreader would.</summary>
internal static class TextFaults
{
    /// <summary>In pixels: a line's box is a little larger than its letters.</summary>
    private const float Slack = 3;

    /// <summary>Those that somebody can read, or could by scrolling.</summary>
    public static List<Label> ShownLabels(Node screen)
    {
        List<Label> labels = [];
        screen.FindAll(labels, withInactive: false);
        return labels.FindAll(label => label is { Visible: true, Text.Length: > 0, Color.A: > 0, ScreenBox.Height: > 0 }
            && ElementsAround(label).All(element => element.Opacity > 0.1f));
    }

    public static IEnumerable<string> Find(List<Label> labels, Vector2 window)
    {
        for (int i = 0; i < labels.Count; i++)
        {
            Label label = labels[i];
            if (label.LacksGlyph) yield return $"'{label.Text}' lacks a glyph";
            if (label.IsCut) yield return $"'{label.Text}' is cut";
            if (CrossesEdge(label, window)) yield return $"'{label.Text}' crosses an edge";
            Rect seen = SeenBox(label);
            foreach (Label other in labels[(i + 1)..])
                if (seen.Intersect(SeenBox(other)) is { Width: > Slack, Height: > Slack } && other.Text != label.Text) // or it is its shadow
                    yield return $"'{label.Text}' overlaps '{other.Text}'";
        }
    }

    /// <summary>Of the window or of something that clips it. What scrolls may run over the upper and the lower one.</summary>
    private static bool CrossesEdge(Label label, Vector2 window)
    {
        Rect text = TextBox(label), seen = SeenBox(label).Intersect(new(Vector2.Zero, window));
        if (seen.Width <= 0 || seen.Height <= 0) return false;
        return seen.Width < text.Width - Slack || seen.Height < text.Height - Slack && label.FindAbove<ScrollView>() is null;
    }

    private static Rect SeenBox(Label label) =>
        ElementsAround(label).Where(element => element.Clips).Aggregate(TextBox(label), (seen, frame) => seen.Intersect(frame.ScreenBox));

    /// <summary>On the screen, without the air above the first line and below the last.</summary>
    private static Rect TextBox(Label label)
    {
        Rect text = label.TextBox;
        float air = (label.Style.LineHeight - label.Style.Size) / 2, scale = label.ScreenBox.Height / label.Rect.Height;
        return new(label.ScreenBox.Min + (text.Min + new Vector2(0, air) - label.Rect.Min) * scale, (text.Size - new Vector2(0, 2 * air)) * scale);
    }

    private static IEnumerable<Element> ElementsAround(Label label)
    {
        for (Element? element = label; element is not null; element = element.Parent?.FindAbove<Element>()) yield return element;
    }
}
