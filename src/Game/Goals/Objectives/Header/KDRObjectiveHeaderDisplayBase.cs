namespace Game.Goals;

/// <summary>One way for the banner to show an objective.</summary>
public interface KDRIObjectiveHeaderDisplay
{
    void ConfigureObjectiveDisplay(KDRObjectiveGoal goal);
    void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal);
    void SetObjectiveDisplayAchievedState(bool isAchieved);
    KDRObjectiveHeaderDisplayBaseSO GetHeaderDisplaySO();
    void SetActive(bool isVisible);
}

public sealed class KDRObjectiveHeaderDescription : Row
{
    public KDRObjectiveHeaderDescription()
    {
        Align = Anchor.Centre;
        descriptionCentered = Add(new Label { Style = Typography.Button, Tone = Tones.OnFelt, Align = Anchor.Centre });
    }

    public Label descriptionCentered { get; }

    public void SetText(string text) => descriptionCentered.Text = text;
}

public abstract class KDRObjectiveHeaderDisplayBase<T> : Row, KDRIObjectiveHeaderDisplay where T : KDRObjectiveHeaderDisplayBaseSO
{
    protected KDRObjectiveHeaderDisplayBase(T displaySO)
    {
        (objectiveHeaderDisplaySO, Align, Spacing, Active) = (displaySO, Anchor.Centre, Metrics.ButtonGap, false);
        objectiveDescription = Add(new KDRObjectiveHeaderDescription());
    }

    public KDRObjectiveHeaderDescription objectiveDescription { get; }

    protected T objectiveHeaderDisplaySO { get; }

    public virtual void ConfigureObjectiveDisplay(KDRObjectiveGoal goal) => objectiveHeaderDisplaySO.SetText(objectiveDescription, goal);

    public virtual void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal) { }

    public virtual void SetObjectiveDisplayAchievedState(bool isAchieved) { }

    public KDRObjectiveHeaderDisplayBaseSO GetHeaderDisplaySO() => objectiveHeaderDisplaySO;

    public void SetActive(bool isVisible) => Active = isVisible;
}

public sealed class KDRObjectiveHeaderDisplayDescription() : KDRObjectiveHeaderDisplayBase<KDRObjectiveHeaderDisplayBaseSO>(new());

/// <summary>The description, a bar and a count.</summary>
public class KDRObjectiveHeaderDisplayStat : KDRObjectiveHeaderDisplayBase<KDRObjectiveHeaderDisplayStatSO>
{
    private const float BarWidth = 200, BarHeight = 18, FigureWidth = 28;

    private readonly Label caption;
    private (int Current, int Maximum)? shown;

    public KDRObjectiveHeaderDisplayStat(KDRObjectiveHeaderDisplayStatSO? displaySO = null) : base(displaySO ?? new())
    {
        bar = Add(new KDRHorizontalFill
        {
            PreferredWidth = BarWidth, MinWidth = BarWidth / 2, PreferredHeight = BarHeight, BarTone = ButtonLook.Gold.Normal,
        });
        caption = Add(new Label { Style = Typography.HeaderCaption, Tone = Tones.OnFeltSoft });
        objectiveProgressLabel = Add(new Label { Style = Typography.Button, Tone = Tones.OnFelt, Align = Anchor.Right });
    }

    public KDRHorizontalFill bar { get; }

    public Label objectiveProgressLabel { get; }

    public override void ConfigureObjectiveDisplay(KDRObjectiveGoal goal)
    {
        base.ConfigureObjectiveDisplay(goal);
        caption.Text = goal.GetTrackedStatDisplayName() ?? "";
        caption.Active = caption.Text != "";
        int maximum = goal.GetProgressMaxValue();
        int longest = Math.Max(Format(0, maximum).Length, Format(maximum, maximum).Length);
        objectiveProgressLabel.MinWidth = longest * FigureWidth; // nothing moves when another figure comes
    }

    /// <summary>May be called in every frame.</summary>
    public override void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal)
    {
        int maximum = goal.GetProgressMaxValue(), current = goal.GetProgressCurValue(alwaysReturnCurrentValue: true);
        if (maximum > 0) current = Math.Min(current, maximum);
        if (shown == (current, maximum)) return;
        shown = (current, maximum);
        objectiveProgressLabel.Text = Format(current, maximum);
        bar.FillAmount = objectiveHeaderDisplaySO.GetFill(current, maximum);
    }

    private string Format(int current, int maximum) => objectiveHeaderDisplaySO.FormatProgress(current, maximum);
}

public sealed class KDRObjectiveHeaderDisplayTime() : KDRObjectiveHeaderDisplayStat(new KDRObjectiveHeaderDisplayTimeSO());
