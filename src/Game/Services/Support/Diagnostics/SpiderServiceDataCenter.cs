/*
 * Extends the common diagnostics with Spider's options, best scores and unlocked animations. The
 * base constructor calls PopulateServiceData, which adds the common rows first and then these. The
 * game and its settings objects are fetched once and captured, while their properties are read
 * anew for each message.
 */
using Game.Daily;

namespace Game.Services;

/// <summary>Adds Spider's settings and records.</summary>
public class SpiderServiceDataCenter : KDRServiceDataCenter
{
    /// <summary>
    /// Runs within the base constructor, before a constructor body of this class could, so it must
    /// not rely on state set there. A new title must differ from the common ones too, as
    /// RetrieveHelpDeskData builds a dictionary and throws on a duplicate.
    /// </summary>
    protected override void PopulateServiceData()
    {
        base.PopulateServiceData();
        SpiderGameManager game = SpiderGameManager.AsGM!;
        SpiderUserSettings settings = game.gameSettings;
        Add("Auto Hints Enabled", () => YesNo(settings.isAutoHintsEnabled));
        Add("Showing Score", () => YesNo(settings.showScoreText));
        Add("Showing Time/Moves", () => YesNo(settings.showTimeMovesText));
        Add("Layout Rows", () => settings.doubleTableauRowEnabled ? "2_row" : "1_row");
        Add("Emphasized Hints", () => YesNo(settings.emphasizedHints));
        // Each pass has its own suits variable, so the four functions keep 1, 2, 3 and 4 although
        // they run later.
        foreach (int suits in Enumerable.Range(1, 4)) Add($"High Score {suits} Suit", () => BestScore(suits));
        Add("Current Version Install Date", () => $"{game.currVersionInstallDateTime:d}");
        Add("Right Handed", () => game.IsRightHandMode());
        Add("Tap To Move", () => settings.tapToMoveOption);
        Add("Card Highlighting", () => OnOff(settings.cardHighlightingEnabled));
        Add("Unrestricted Deal", () => OnOff(settings.unrestrictedDealOption));
        Add("Number of Suits", () => settings.numSuitsOptionDesired);
        Add("Free Version", () => true);
        Add("Show Congrats", () => OnOff(settings.showResultsScreen));
        // Also No when there is no manager of daily challenges.
        Add("Notifications", () => YesNo(KDRDailyChallengesManager.instance is { notificationsEnabled: true }));
        Add("Device Orientation Option", () => game.GetSupportedScreenOrientation());
        Add("Game Mode", () => game.IsCurrentGameModeOrGameSettingSpiderette() ? "Spiderette" : "Spider");
        Add("Winning Animation Packs Unlocked", () => game.gameLogic.winningAnimations.GetAnimationPacksCollectedDescription());
        Add("Winning Animations Unlocked", () => game.gameLogic.winningAnimations.GetWinningAnimationsCollectedDescription());
    }

    private static string YesNo(bool isYes) => isYes ? "Yes" : "No";

    /// <summary>
    /// A suit number without a record yet gives 0.
    /// </summary>
    private static int BestScore(int suits) =>
        Manager.gameLogicBase.statisticsBase.GetRecord<KDRStatistics.MaximumRecord>(SpiderStatistics.GetStatKeyForSuitNum(suits, "bestScore"))?.value ?? 0;
}
