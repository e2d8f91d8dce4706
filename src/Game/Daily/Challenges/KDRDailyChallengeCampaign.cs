namespace Game.Daily;

public enum KDRDailyChallengeCampaignStatus { Upcoming, Active, Ending, Inactive }

/// <summary>A time for which the makers open more past months, so that players can catch up.</summary>
public sealed partial class KDRDailyChallengeCampaign : KDRISaveable
{
    private const string IdKey = "CurrentDailyChallengeCampaignID";
    private const int MostMonths = 1200;

    private static readonly string[] MessageKeys = ["ShowCampaignMessage_Upcoming", "ShowCampaignMessage_Active", "ShowCampaignMessage_Ending"];

    // both by status
    private readonly bool[] isMessageDue = new bool[MessageKeys.Length];
    private string[] titles = [];

    private string campaignID = "";
    private DateTime lastUpdatedDate, startDate, endDate;
    private int campaignMonths = KDRDailyChallengesManager.NUM_VIEWABLE_MONTHS, imageID = 1, startDateWarning = 1;

    public KDRDailyChallengeCampaignStatus currentCampaignStatus { get; private set; } = KDRDailyChallengeCampaignStatus.Inactive;

    /// <summary>That can be played today, the current one included.</summary>
    public int availableMonths
    {
        get
        {
            FollowTheDate();
            return CampaignIsRunning() ? campaignMonths : KDRDailyChallengesManager.NUM_VIEWABLE_MONTHS;
        }
    }

    private static DateTime currentDate => KDRServerTimeManager.Now.Date;

    /// <summary>Parameters that come later count from the next start.</summary>
    public void DoFirstUpdate()
    {
        if (KDRAdManager.GetAdParamString("DCC_EventID", "") is not { Length: > 0 } id) return;
        if (id != campaignID) Array.Fill(isMessageDue, true);
        campaignID = id;
        campaignMonths = Math.Clamp(KDRAdManager.GetAdParamInt("DCC_NumberOfMonthsAvailable", campaignMonths), KDRDailyChallengesManager.NUM_VIEWABLE_MONTHS, MostMonths);
        startDateWarning = KDRAdManager.GetAdParamInt("DCC_PriorDays", startDateWarning);
        imageID = KDRAdManager.GetAdParamInt("DCC_ImageID", 1);
        titles = [Text("DCC_TitlePrior"), Text("DCC_TitleDuring"), Text("DCC_TitleEnding")];
        startDate = KDRUtil.DateFromMonthDayYearString(Text("DCC_StartDate"));
        endDate = KDRUtil.DateFromMonthDayYearString(Text("DCC_EndDate"));
        SetCurrentCampaignStatus(lastUpdatedDate = currentDate);

        static string Text(string key) => KDRAdManager.GetAdParamString(key, "") ?? "";
    }

    public void SetCurrentCampaignStatus(DateTime date) => currentCampaignStatus =
        date == default || startDate == default || endDate == default ? KDRDailyChallengeCampaignStatus.Inactive
        : date < startDate && (startDate - date).TotalDays <= startDateWarning ? KDRDailyChallengeCampaignStatus.Upcoming
        : date >= startDate && date < endDate ? KDRDailyChallengeCampaignStatus.Active
        : date == endDate ? KDRDailyChallengeCampaignStatus.Ending
        : KDRDailyChallengeCampaignStatus.Inactive;

    /// <summary>Never by a clock that the player could have set.</summary>
    public bool CampaignIsRunning() => KDRServerTimeManager.instance is { lastRequestSucceeded: true } && IsOpen(currentCampaignStatus);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString(IdKey, campaignID);
        foreach ((int status, string key) in MessageKeys.Index()) writer.SetBool(key, isMessageDue[status]);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        campaignID = reader.GetString(IdKey, "") ?? "";
        foreach ((int status, string key) in MessageKeys.Index()) isMessageDue[status] = reader.GetBool(key, false);
    }

    private void FollowTheDate()
    {
        if (lastUpdatedDate != currentDate) SetCurrentCampaignStatus(lastUpdatedDate = currentDate);
    }

    private static bool IsOpen(KDRDailyChallengeCampaignStatus status) => status is KDRDailyChallengeCampaignStatus.Active or KDRDailyChallengeCampaignStatus.Ending;
}
