using static Game.Goals.KDRGameWonExpResult;

namespace Game.Goals;

/// <summary>Adds two multipliers to a win: a running event's, and the double for a player who has come back.</summary>
public class SpiderProgressionManager : KDRProgressionManager
{
    private const string DOUBLE_XP_END_KEY = "DoubleXPEndTime", DaysSetting = "ComeBackDoubleXPDays";

    private DateTime doubleXPEndDate;

    /// <summary>A clock that was years ahead when it was granted doesn't make it last for years. The day more is for journeys westwards.</summary>
    private bool HasDoubleXP => (doubleXPEndDate - KDRDateTime.Now).TotalDays is var days && days > 0 && days <= DoubleXPDays + 1;

    private static int DoubleXPDays => SettingsFile.Current.CheckDuration(DaysSetting, KDRAdManager.GetAdParamInt(DaysSetting, 1), 1);

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        if (SpiderNotificationManager.gameInstance is not { } reminders) return;
        reminders.onDoubleXPTriggered.Subscribe(GrantDoubleXP);
        if (reminders.hasTriggeredDoubleXP) GrantDoubleXP();
    }

    public override void SaveMyData(KDRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetDateTime(DOUBLE_XP_END_KEY, doubleXPEndDate);
    }

    public override void LoadMyData(KDRIStorageReader reader)
    {
        base.LoadMyData(reader);
        doubleXPEndDate = reader.GetDateTime(DOUBLE_XP_END_KEY, default);
    }

    protected override void AddBonusExpForGameWon(KDRDealBase? deal, KDRGameWonExpResult result)
    {
        base.AddBonusExpForGameWon(deal, result);
        uint total = result.GetTotalExpApplied();
        if (progressionEvent.EventIsRunning()) result.AddBonus(BonusType.XpEvent, unchecked((uint)(progressionEvent.currentXPMultiplier * total) - total));
        if (HasDoubleXP) result.AddBonus(BonusType.XpEvent, result.GetTotalExpApplied());
    }

    private void GrantDoubleXP() => doubleXPEndDate = KDRDateTime.Now.AddDays(DoubleXPDays);
}
