/*
 * Sets the text, color or style of a whole group of labels in one call; the sequence is walked
 * anew each time, and an empty one changes nothing.
 */
namespace Game.Foundation;

/// <summary>For labels that show the same, one for each layout.</summary>
public static class TextLabelExtensions
{
    public static void SetText(this IEnumerable<Label> labels, string text)
    {
        foreach (Label label in labels) label.Text = text;
    }

    public static void SetColor(this IEnumerable<Label> labels, Color color)
    {
        foreach (Label label in labels) label.Color = color;
    }

    public static void SetFont(this IEnumerable<Label> labels, TextStyle style)
    {
        foreach (Label label in labels) label.Style = style;
    }
}
