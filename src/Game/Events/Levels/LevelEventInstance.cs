/*
 * Keeps the state of a run of a level event, and a copy of it that can be taken up again.
 * LevelEventInstance adds the number of levels and the seen prompts to what its base saves.
 * LevelEventArchive copies a run in SetDataTyped, and GoOnIn writes that copy into an instance.
 * The archive has to be filled by SetDataTyped or LoadMyData before GoOnIn, or the instance would
 * be set to a progress of 0.
 */
namespace Game.Events;

/// <summary>A run of an event that is played level by level. Each of its prompts is shown once.</summary>
public interface ILevelEventInstance : KDRIEventInstance, KDRISaveable
{
    BadgeRewardsStatus Badges { get; }
    bool hasSeenEventStartedPopup { get; set; }
    bool hasSeenEventEndingSoonPopup { get; set; }
    bool hasSeenEventEndedPopup { get; set; }
}

public abstract class LevelEventInstance<TDefinition, TRewards, TStatus> : KDREventInstance<TDefinition, TRewards, TStatus>, ILevelEventInstance
    where TDefinition : LevelEventDefinition
    where TRewards : KDREventRewards
    where TStatus : BadgeRewardsStatus, new()
{
    /// <summary>
    /// The number is copied when the run is made and saved with it, so a later change in the
    /// definition does not alter the length of this run.
    /// </summary>
    protected LevelEventInstance(TDefinition definition) : base(definition) => numberOfNodes = definition.GetNumberOfLevelsInEvent();

    /// <param name="numberOfNodes">For a save that doesn't tell.</param>
    protected LevelEventInstance(Func<int, TDefinition?> getDefinitionById, int numberOfNodes) : base(getDefinitionById) =>
        this.numberOfNodes = numberOfNodes;

    public int numberOfNodes { get; protected set; }

    public BadgeRewardsStatus Badges => rewardsStatus;

    public bool hasSeenEventStartedPopup { get; set; }

    public bool hasSeenEventEndingSoonPopup { get; set; }

    public bool hasSeenEventEndedPopup { get; set; }

    public override int GetNumberOfLevelsInEvent() => numberOfNodes;

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt("NumberOfNodes", numberOfNodes);
        writer.SetBool("HasShownEventStartedPopup", hasSeenEventStartedPopup);
        writer.SetBool("HasShownEventEndingSoonPopup", hasSeenEventEndingSoonPopup);
        writer.SetBool("HasShownEventEndedPopup", hasSeenEventEndedPopup);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // The current value is passed as the fallback, so the constructor has to set it before
        // loading.
        numberOfNodes = reader.GetIntBetween("NumberOfNodes", 0, CheckedReads.MostLevels, numberOfNodes);
        hasSeenEventStartedPopup = reader.GetBool("HasShownEventStartedPopup", false);
        hasSeenEventEndingSoonPopup = reader.GetBool("HasShownEventEndingSoonPopup", false);
        hasSeenEventEndedPopup = reader.GetBool("HasShownEventEndedPopup", false);
    }

    protected override TStatus CreateRewardsStatus() => new();
}

/// <summary>Also remembers how many levels were won, and what an event needs that goes on after all.</summary>
public abstract class LevelEventArchive<TInstance> : KDREventArchive<TInstance> where TInstance : ILevelEventInstance
{
    /// <summary>
    /// Only GoOnIn uses these; they have no part in what the archive shows of itself.
    /// </summary>
    private bool hasBeenAttempted, hasSeenStartedPopup, hasSeenEndingSoonPopup;

    public int eventProgress { get; set; }

    public override void SetDataTyped(TInstance instance)
    {
        base.SetDataTyped(instance);
        (eventProgress, hasBeenAttempted) = (instance.GetEventProgress(), instance.HasEventBeenAttempted());
        (hasSeenStartedPopup, hasSeenEndingSoonPopup) = (instance.hasSeenEventStartedPopup, instance.hasSeenEventEndingSoonPopup);
    }

    /// <summary>Its end is still to come, and to be told.</summary>
    public void GoOnIn(TInstance instance)
    {
        instance.SetEventProgress(eventProgress);
        // Only the rank is carried over, not the mark of a newly earned badge.
        instance.Badges.Rank = rewardsStatus.Rank;
        // An attempt is only ever added: an instance already marked stays so when the archive has
        // none.
        if (hasBeenAttempted) instance.MarkEventAttempted();
        (instance.hasSeenEventStartedPopup, instance.hasSeenEventEndingSoonPopup) = (hasSeenStartedPopup, hasSeenEndingSoonPopup);
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt("EventProgress", eventProgress);
        writer.SetBool("HasEventBeenAttempted", hasBeenAttempted);
        writer.SetBool("HasShownEventStartedPopup", hasSeenStartedPopup);
        writer.SetBool("HasShownEventEndingSoonPopup", hasSeenEndingSoonPopup);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        eventProgress = reader.GetIntBetween("EventProgress", 0, CheckedReads.MostLevels, 0);
        // The order of these reads matters, as each fallback rests on the value before it. A save
        // with a progress of 3 and neither key counts as attempted, and so its started prompt as
        // seen; with a progress of 0 both are false.
        hasBeenAttempted = reader.GetBool("HasEventBeenAttempted", eventProgress > 0);
        hasSeenStartedPopup = reader.GetBool("HasShownEventStartedPopup", hasBeenAttempted);
        hasSeenEndingSoonPopup = reader.GetBool("HasShownEventEndingSoonPopup", false);
    }
}
