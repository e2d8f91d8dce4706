namespace Game.Screens;

/// <summary>A line of the results. Its three columns are as wide as in every other line.</summary>
public class ResultsLine : Row
{
    public ResultsLine() => Align = Anchor.Left;

    public (Element Title, Element You, Element Best) Columns
    {
        init
        {
            AddColumn(value.Title, 0.36f);
            AddColumn(value.You, 0.36f);
            AddColumn(value.Best, 0.28f);
        }
    }

    private void AddColumn(Element column, float share)
    {
        (column.PreferredWidth, column.FlexibleWidth) = (0, share);
        Add(column);
    }
}
