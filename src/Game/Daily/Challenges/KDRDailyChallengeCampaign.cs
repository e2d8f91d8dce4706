using Game.Ads;
using static Game.Daily.KDRDailyChallengesManager;

namespace Game.Daily;

/// <summary>The phases of an <see cref="AnnouncedPeriod"/>, with their numbers.</summary>
public enum KDRDailyChallengeCampaignStatus { Upcoming, Active, Ending, Inactive }

/// <summary>A time for which the makers open more past months, so that players can catch up.</summary>
public sealed partial class KDRDailyChallengeCampaign : KDRISaveable
{
    private const int MostMonths = 1200;

    private readonly AnnouncedPeriod period = new("DCC_", idKey: "CurrentDailyChallengeCampaignID", messageKeyPrefix: "ShowCampaignMessage_");
    private DateTime lastUpdatedDate;
    private int campaignMonths = NUM_VIEWABLE_MONTHS;

    public KDRDailyChallengeCampaignStatus currentCampaignStatus => (KDRDailyChallengeCampaignStatus)period.CurrentPhase;

    /// <summary>That can be played today, the current one included.</summary>
    public int availableMonths
    {
        get
        {
            FollowTheDate();
            return CampaignIsRunning() ? campaignMonths : NUM_VIEWABLE_MONTHS;
        }
    }

    private static DateTime currentDate => KDRServerTimeManager.Now.Date;

    /// <summary>Parameters that come later count from the next start.</summary>
    public void DoFirstUpdate()
    {
        if (!period.ReadParameters()) return;
        campaignMonths = Math.Clamp(KDRAdManager.GetAdParamInt("DCC_NumberOfMonthsAvailable", campaignMonths), NUM_VIEWABLE_MONTHS, MostMonths);
        SetCurrentCampaignStatus(lastUpdatedDate = currentDate);
    }

    public void SetCurrentCampaignStatus(DateTime date) => period.SetDate(date);

    public bool CampaignIsRunning() => period.IsRunning;

    public void SaveMyData(KDRIStorageWriter writer) => period.SaveMyData(writer);

    public void LoadMyData(KDRIStorageReader reader) => period.LoadMyData(reader);

    private void FollowTheDate()
    {
        if (lastUpdatedDate != currentDate) SetCurrentCampaignStatus(lastUpdatedDate = currentDate);
    }
}
