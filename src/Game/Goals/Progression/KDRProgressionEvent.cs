using System.Globalization;

namespace Game.Goals;

public enum KDRProgressionEventStatus { Upcoming, Active, Ending, Inactive }

/// <summary>Days on which every win pays a multiple of its experience. The parameters describe them; they are read once, at the
/// start, and judged by the server's date.</summary>
public sealed class KDRProgressionEvent : KDRISaveable
{
    private const string CURRENT_PROGRESSION_EVENT_ID = "CurrentProgressionEventID", SHOW_EVENT_MESSAGE_PREFIX = "ShowEventMessage_";
    private const float LargestMultiplier = 1000;

    private static readonly KDRProgressionEventStatus[] Phases =
        [KDRProgressionEventStatus.Upcoming, KDRProgressionEventStatus.Active, KDRProgressionEventStatus.Ending];

    private static readonly string[] TitleParameters = ["PE_TitlePrior", "PE_TitleDuring", "PE_TitleEnding"];

    private readonly HashSet<KDRProgressionEventStatus> unannounced = [];
    private string eventID = "";
    private string[] titles = [];
    private DateTime startDate, endDate; // both belong to it
    private int imageID, startDateWarning;

    public bool progressionEventsEnabled { get; set; } = true;

    public KDRProgressionEventStatus currentEventStatus { get; private set; } = KDRProgressionEventStatus.Inactive;

    public float currentXPMultiplier { get; private set; } = 1;

    public void DoFirstUpdate()
    {
        if (KDRAdManager.GetAdParamString("PE_EventID", "") is not { Length: > 0 } id) return;
        if (id != eventID) unannounced.UnionWith(Phases);
        eventID = id;
        string multiplier = KDRAdManager.GetAdParamString("PE_XPMultiplier", "");
        if (float.TryParse(multiplier, NumberStyles.Float, CultureInfo.InvariantCulture, out float factor) && factor is >= 0 and <= LargestMultiplier)
            currentXPMultiplier = factor;
        startDateWarning = KDRAdManager.GetAdParamInt("PE_PriorDays", 1);
        imageID = KDRAdManager.GetAdParamInt("PE_ImageID", 1);
        titles = [.. TitleParameters.Select(name => KDRAdManager.GetAdParamString(name, ""))];
        startDate = KDRUtil.DateFromMonthDayYearString(KDRAdManager.GetAdParamString("PE_StartDate", ""));
        endDate = KDRUtil.DateFromMonthDayYearString(KDRAdManager.GetAdParamString("PE_EndDate", ""));
        SetCurrentEventStatus(KDRServerTimeManager.Now.Date);
    }

    public void SetCurrentEventStatus(DateTime date) => currentEventStatus = date switch
    {
        _ when date == default || startDate == default || endDate == default => KDRProgressionEventStatus.Inactive,
        _ when date < startDate => (startDate - date).Days <= startDateWarning ? KDRProgressionEventStatus.Upcoming : KDRProgressionEventStatus.Inactive,
        _ when date < endDate => KDRProgressionEventStatus.Active,
        _ => date == endDate ? KDRProgressionEventStatus.Ending : KDRProgressionEventStatus.Inactive,
    };

    /// <summary>Never by the computer's own clock, which the player can set.</summary>
    public bool EventIsRunning() =>
        progressionEventsEnabled && KDRServerTimeManager.instance is { lastRequestSucceeded: true }
        && currentEventStatus is KDRProgressionEventStatus.Active or KDRProgressionEventStatus.Ending;

    /// <summary>Each phase of an event is announced once.</summary>
    public bool AttemptToShowEventMessage()
    {
        if (!progressionEventsEnabled || !unannounced.Remove(currentEventStatus)) return false;
        GoalAnalytics.ExperienceEventShown(currentEventStatus);
        Notice.Create(titles[(int)currentEventStatus], GetEventMessageMainText(), GetEventMessageImage(), null).SetCancelable(true).Show();
        return true;
    }

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(CURRENT_PROGRESSION_EVENT_ID, eventID);
        foreach (KDRProgressionEventStatus phase in Phases) writer.SetBool(SHOW_EVENT_MESSAGE_PREFIX + phase, unannounced.Contains(phase));
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        eventID = reader.GetString(CURRENT_PROGRESSION_EVENT_ID, null) ?? "";
        unannounced.Clear();
        unannounced.UnionWith(Phases.Where(phase => reader.GetBool(SHOW_EVENT_MESSAGE_PREFIX + phase, false)));
    }

    private string GetEventMessageMainText() => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE, currentXPMultiplier) + currentEventStatus switch
    {
        KDRProgressionEventStatus.Upcoming =>
            KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_START_SOON, startDate.ToString("M", KDRLocalization.currentCulture)),
        KDRProgressionEventStatus.Active => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_START_NOW),
        _ => KDRLocalization.Get(LocKey.KDR.PROGRESSION_EVENT_MESSAGE_ENDING_SOON),
    };

    private string GetEventMessageImage() => imageID switch
    {
        1 => MessageBoxPictures.RoyalExperience,
        2 => MessageBoxPictures.Progression,
        _ => MessageBoxPictures.CatchUpExperience,
    };
}
