/*
 * Shows a goal's progress in a row of bar, caption and count. Configure sets the caption, the
 * format and the count's width and then calls Refresh, which can follow in every frame because it
 * compares the numbers with the last pair in shown and writes only when they differ.
 */
namespace Game.Goals;

/// <summary>How far the player has come: a bar, what is counted, and the count.</summary>
public sealed class ObjectiveProgress : Row
{
    private const float BarHeight = 18, FigureWidth = 28;

    private readonly KDRHorizontalFill bar;
    private readonly Label caption, count;
    private KDRObjectiveHeaderDisplayStatSO format = new();
    private (int Current, int Maximum)? shown;

    public ObjectiveProgress()
    {
        (Align, Spacing) = (Anchor.Centre, Metrics.ButtonGap);
        bar = Add(new KDRHorizontalFill { PreferredHeight = BarHeight, BarTone = ButtonLook.Gold.Normal });
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft });
        count = Add(new Label { Style = Typography.Button, Tone = Tones.OnFelt, Align = Anchor.Right });
    }

    /// <summary>Null takes all the room that is left.</summary>
    public float? BarWidth
    {
        init
        {
            // A given width may shrink to its half, as 300 to 150.
            if (value is { } width) (bar.PreferredWidth, bar.MinWidth) = (width, width / 2);
            else bar.FlexibleWidth = 1;
        }
    }

    public Color TrackColor { set => bar.TrackTone = new(value, value); }

    public void Configure(KDRObjectiveGoal goal, KDRObjectiveHeaderDisplayStatSO format)
    {
        this.format = format;
        caption.Text = goal.GetTrackedStatDisplayName() ?? "";
        caption.Active = caption.Text != "";
        int maximum = goal.GetProgressMaxValue();
        // Which end gives the longer text depends on the format. If they read 0/25 and 25/25, the
        // longest has 5 characters and the count gets at least 5 * 28 = 140.
        int longest = Math.Max(format.FormatProgress(0, maximum).Length, format.FormatProgress(maximum, maximum).Length);
        count.MinWidth = longest * FigureWidth; // nothing moves when another figure comes
        // Forgets the last numbers, since the same ones may read differently in the new format.
        shown = null;
        Refresh(goal);
    }

    /// <summary>May be called in every frame.</summary>
    public void Refresh(KDRObjectiveGoal goal)
    {
        int maximum = goal.GetProgressMaxValue(), current = goal.GetProgressCurValue(alwaysReturnCurrentValue: true);
        // A count past the maximum stops there, so 12 of 10 becomes 10; without a positive maximum
        // there is no limit.
        if (maximum > 0) current = Math.Min(current, maximum);
        if (shown == (current, maximum)) return;
        shown = (current, maximum);
        count.Text = format.FormatProgress(current, maximum);
        bar.FillAmount = format.GetFill(current, maximum);
    }
}
