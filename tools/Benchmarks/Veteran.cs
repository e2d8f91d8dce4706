/*
 * Brings a fresh HeadlessGame to the state of a long-time player by calling the managers' own
 * restore methods. Consent is settled before the scene is built, and a second is played before the
 * managers' instances are used. The deal comes last, so the returned manager has a game under way
 * and no view open above it.
 */
using Engine.Machine;
using Game.App;
using Game.Daily;
using Game.Events;
using Game.Foundation;
using Game.Goals;
using Game.Services;
using Game.Spider;
using Game.UI;

namespace Benchmarks;

/// <summary>A player who has won every challenge and every event for years, and is in the middle of a game.</summary>
internal static class Veteran
{
    private const int WeeksPerYear = 52, ExperiencePerYear = 365_000;

    public static SpiderGameManager Start(HeadlessGame game, int years)
    {
        KDRUserDataRightsFlags.SettleDesignation();
        KDRUserDataRightsFlags.UserConsentApproved();
        SpiderGameManager manager = GameScene.Build(game.Stage);
        game.Play(1);
        KDRDailyChallengesManager.instance!.hasViewedDailyChallengeMenu = true;
        // The range ends yesterday, which leaves today's challenge out.
        KDRDailyChallengesCrownRestore.RestoreCrownsBetweenDates(
            KDRDailyChallengesManager.instance.archives, KDRDateTime.Today.AddYears(-years), KDRDateTime.Today.AddDays(-1));
        KDRHolidayEventsManager.instance!.AttemptRewardCollectionRestore("holiday", years * WeeksPerYear);
        SpiderTravelEventsManager.gameInstance!.AttemptRewardCollectionRestore("travel", years * WeeksPerYear);
        // Two years, for example, add 730,000 points.
        KDRProgressionManager.instance!.AddExpToPlayer((uint)(years * ExperiencePerYear), doQueueDelta: false);
        SpiderGameLogic logic = manager.gameLogic;
        logic.winningAnimations.RestoreAllAnimsUpToPack(logic.winningAnimations.winningAnimationPacks.Count);
        logic.DealNewRandomGameWithSeed(8);
        game.Play(3);
        KDRUIManager.instance!.DismissAllViewsImmediately();
        return manager;
    }
}
