using Game.Services;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    private const int DaysBetweenRatingCycles = 365;

    public KDRAppRater appRater => field ??= CreateAppRater();

    /// <summary>Only where there is a store to rate in.</summary>
    public virtual bool CanShowAppRaterNow() => HasAppStorePage;

    public void PrepareAppRater()
    {
        if (CanShowAppRaterNow()) appRater.PrepareRaterIfNeeded();
    }

    public bool AttemptToShowAppRater() => CanShowAppRaterNow() && appRater.Show();

    protected virtual KDRAppRater CreateAppRater() => new();

    /// <summary>Who comes from the older edition gets more time to become used to this one.</summary>
    private void SetupAppRater()
    {
        KDRAdManager.RegisterOnAdParamsReadyCB(appRater.OnAdParamsReady);
        if (isMigratedNativeUser) appRater.SetupWithListOfPromptDays(7, DaysBetweenRatingCycles, [7, 14, 30]);
        else appRater.SetupWithListOfPromptDays(3, DaysBetweenRatingCycles, [3, 7, 14]);
    }
}

public partial class SpiderGameManager
{
    protected override KDRAppRater CreateAppRater() => new() { messageBoxConfig = { mainText = KDRLocalization.Get(LocKey.Game.RATE_PROMPT_MESSAGE) } };
}
