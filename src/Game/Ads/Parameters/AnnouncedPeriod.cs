namespace Game.Ads;

/// <summary>Days that the makers set through the parameters, and the three messages about them. Each is due once for an id.</summary>
/// <param name="parameterPrefix">"PE_" reads PE_EventID, PE_StartDate and so on.</param>
/// <param name="idKey">Stores the id.</param>
/// <param name="messageKeyPrefix">With the name of a phase, stores whether its message is due.</param>
public sealed class AnnouncedPeriod(string parameterPrefix, string idKey, string messageKeyPrefix) : KDRISaveable
{
    private static readonly Phase[] AnnouncedPhases = [Phase.Upcoming, Phase.Active, Phase.Ending];

    private readonly HashSet<Phase> unannounced = [];
    private string id = "";
    private string[] titles = [];
    private DateTime startDate, endDate; // both belong to it
    private int daysOfWarning;

    /// <summary>The last day is the one on which it is ending.</summary>
    public enum Phase { Upcoming, Active, Ending, Inactive }

    public Phase CurrentPhase { get; private set; } = Phase.Inactive;

    /// <summary>Chooses the picture of the messages.</summary>
    public int ImageID { get; private set; } = 1;

    /// <summary>Never by the computer's own clock, which the player can set.</summary>
    public bool IsRunning => KDRServerTimeManager.instance is { lastRequestSucceeded: true } && CurrentPhase is Phase.Active or Phase.Ending;

    public string FirstDayText => KDRUtil.GetCultureAppropriateDateTimeString(startDate);

    /// <summary>False when they name no period.</summary>
    public bool ReadParameters()
    {
        if (Text("EventID") is not { Length: > 0 } newId) return false;
        if (newId != id) unannounced.UnionWith(AnnouncedPhases);
        id = newId;
        daysOfWarning = KDRAdManager.GetAdParamInt(parameterPrefix + "PriorDays", 1);
        ImageID = KDRAdManager.GetAdParamInt(parameterPrefix + "ImageID", 1);
        titles = [Text("TitlePrior"), Text("TitleDuring"), Text("TitleEnding")];
        startDate = KDRUtil.DateFromMonthDayYearString(Text("StartDate"));
        endDate = KDRUtil.DateFromMonthDayYearString(Text("EndDate"));
        return true;
    }

    public void SetDate(DateTime date) => CurrentPhase = date switch
    {
        _ when date == default || startDate == default || endDate == default => Phase.Inactive,
        _ when date < startDate => (startDate - date).Days <= daysOfWarning ? Phase.Upcoming : Phase.Inactive,
        _ when date < endDate => Phase.Active,
        _ => date == endDate ? Phase.Ending : Phase.Inactive,
    };

    public string GetTitle(Phase phase) => titles.GetIndexOrDefault((int)phase) ?? "";

    public bool IsMessageDue(Phase phase) => unannounced.Contains(phase);

    public void MarkAnnounced(Phase phase) => unannounced.Remove(phase);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(idKey, id);
        foreach (Phase phase in AnnouncedPhases) writer.SetBool(messageKeyPrefix + phase, IsMessageDue(phase));
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        id = reader.GetString(idKey, null) ?? "";
        unannounced.Clear();
        unannounced.UnionWith(AnnouncedPhases.Where(phase => reader.GetBool(messageKeyPrefix + phase, false)));
    }

    private string Text(string name) => KDRAdManager.GetAdParamString(parameterPrefix + name);
}
