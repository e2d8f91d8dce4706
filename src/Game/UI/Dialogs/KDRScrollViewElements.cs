/*
 * Shows a list of strings as wrapped labels in one column. LoadEntries makes labels only when
 * there are too few, and reuses those it has on each later call.
 */
namespace Game.UI;

/// <summary>A screen with lines of text below each other.</summary>
public class KDRScrollViewElements : ScreenElements
{
    private readonly Column scrollViewLayout = new() { Spacing = Metrics.TextGap };
    private readonly List<Label> createdViews = [];

    public KDRScrollViewElements()
    {
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        Content = [scrollViewLayout];
    }

    /// <summary>Shows them from the first one on.</summary>
    public void LoadEntries(IReadOnlyList<string> entries)
    {
        while (createdViews.Count < entries.Count)
            createdViews.Add(scrollViewLayout.Add(new Label { Style = Typography.RowText, Tone = Tones.Text, Wraps = true, ReadsTags = false }));
        // Runs over the labels, not the entries: when 3 entries follow 5, the first three labels
        // get new text and the other two are hidden.
        for (int i = 0; i < createdViews.Count; i++)
        {
            createdViews[i].Active = i < entries.Count;
            if (i < entries.Count) createdViews[i].Text = entries[i];
        }
        scrollRect.Position = Vector2.One;
    }
}
