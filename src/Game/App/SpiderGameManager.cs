using System.Text;

namespace Game.App;

/// <summary>The one object through which every part reaches the running game.</summary>
public sealed partial class SpiderGameManager : KDRGameManagerBase
{
    /// <summary>The deals that new players get first.</summary>
    public KDRDealScriptableObject[] tutorialDeals { get; private set; } = [];

    public static SpiderGameManager? AsGM => instance as SpiderGameManager;

    public required SpiderGameLogic gameLogic { get; init; }

    public required SpiderUserSettings gameSettings { get; init; }

    public override KDRGameLogic gameLogicBase => gameLogic;

    public override KDRUserSettings baseSettings => gameSettings;

    /// <summary>Of the deal on the table, or else of the next one.</summary>
    public bool IsCurrentGameModeOrGameSettingSpiderette() => gameLogic.currDeal?.isSpiderette ?? gameSettings.selectedGameModeIsSpiderette;

    protected override void DoFirstUpdate()
    {
        KDRAdManager.instance!.DoFirstUpdate();
        KDRAdManager.instance.InitializeAds();
        KDRAnalyticsManager.instance!.DoFirstUpdate();
        tutorialDeals = ReadTutorialDeals();
        Theme.Current.Switch(gameSettings.isDarkModeEnabled, animated: false);
        AddFrameRateLimiterBlocker(KDRTweenManager.instance!.AreBlockFrameRateTweenersActive);
        KDRUIManager.instance!.DoFirstUpdate();
        SpiderNumberedDealsManager.instance!.DoFirstUpdate();
        KDRTouchInputManager.instance!.DoFirstUpdate();
        gameLogic.DoFirstUpdate();
    }

    protected override void DoUpdate(KDRTimeVals timeVals)
    {
        KDRThreadManager.instance!.DoUpdate(timeVals);
        KDRTimerManager.instance!.DoUpdate(timeVals);
        KDRTweenManager.instance!.DoUpdate(timeVals);
        KDRTouchInputManager.instance!.DoUpdate(timeVals);
        gameLogic.DoUpdate(timeVals);
        KDRUIManager.instance!.DoUpdate(timeVals);
        KDRAudioManager.instance!.DoUpdate(timeVals);
    }

    // one deal in each line
    private KDRDealScriptableObject[] ReadTutorialDeals()
    {
        byte[] file = Stage.Platform.Files.ReadContent("deals/tutorial.txt") ?? [];
        string[] deals = Encoding.UTF8.GetString(file).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        return [.. deals.Select(deal => new KDRDealScriptableObject(deal))];
    }
}
