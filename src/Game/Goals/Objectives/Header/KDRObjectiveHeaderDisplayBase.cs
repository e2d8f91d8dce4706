/*
 * Holds the ways in which the banner can show an objective: the description alone, or with a bar
 * and a figure that is either a count or the time left. A display is built hidden, takes its text
 * and progress from ConfigureObjectiveDisplay and is shown through SetActive; later updates touch
 * the progress and leave the text alone. Wording and figures come from the SO given at
 * construction, so the time display differs from the count in its SO only.
 */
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

    /// <summary>
    /// Stays empty for a display without progress, so the banner can send updates without asking
    /// which display it has.
    /// </summary>
    public virtual void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal) { }

    public virtual void SetObjectiveDisplayAchievedState(bool isAchieved) { }

    public KDRObjectiveHeaderDisplayBaseSO GetHeaderDisplaySO() => objectiveHeaderDisplaySO;

    public void SetActive(bool isVisible) => Active = isVisible;
}

public sealed class KDRObjectiveHeaderDisplayDescription() : KDRObjectiveHeaderDisplayBase<KDRObjectiveHeaderDisplayBaseSO>(new());

/// <summary>The description, a bar and a count.</summary>
public class KDRObjectiveHeaderDisplayStat : KDRObjectiveHeaderDisplayBase<KDRObjectiveHeaderDisplayStatSO>
{
    private const float BarWidth = 200;

    /// <summary>
    /// The base constructor has already added the description, so the bar follows it in the row.
    /// Without an SO the figure is a plain count.
    /// </summary>
    public KDRObjectiveHeaderDisplayStat(KDRObjectiveHeaderDisplayStatSO? displaySO = null) : base(displaySO ?? new()) =>
        progress = Add(new ObjectiveProgress { BarWidth = BarWidth });

    public ObjectiveProgress progress { get; }

    public override void ConfigureObjectiveDisplay(KDRObjectiveGoal goal)
    {
        base.ConfigureObjectiveDisplay(goal);
        // Refresh is given the goal alone, so the SO that formats the figures has to be handed
        // over here, before the first update.
        progress.Configure(goal, objectiveHeaderDisplaySO);
    }

    public override void UpdateObjectiveProgressDisplay(KDRObjectiveGoal goal) => progress.Refresh(goal);
}

public sealed class KDRObjectiveHeaderDisplayTime() : KDRObjectiveHeaderDisplayStat(new KDRObjectiveHeaderDisplayTimeSO());
