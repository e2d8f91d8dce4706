/*
 * Reads the month's trophy from the archives when the step starts, fills the banner with its
 * picture and texts, and plays a single clip whose end closes the step. Whatever is neither gold
 * nor silver is shown as bronze.
 */
using Game.Winning;
using static Game.Daily.KDRTrophyMonthView;

namespace Game.Daily;

/// <summary>Shows the trophy that the crown has brought.</summary>
public sealed class KDRTrophyVictoryAnimationSequence(KDRDealBase completedDeal, KDRDailyChallengeVictoryAnimation banner)
    : KDRDailyChallengeVictoryAnimationSequence(completedDeal, banner)
{
    public override void StartSequence(Action? onComplete)
    {
        base.StartSequence(onComplete);
        (TrophyType trophy, LocKey.KDR name) = Archives.GetCurrentTrophyForMonth(Day) switch
        {
            KDRDailyChallengeTrophyType.Gold => (TrophyType.Gold, LocKey.KDR.TROPHY_EARNED_BOTTOM_GOLD),
            KDRDailyChallengeTrophyType.Silver => (TrophyType.Silver, LocKey.KDR.TROPHY_EARNED_BOTTOM_SILVER),
            _ => (TrophyType.Bronze, LocKey.KDR.TROPHY_EARNED_BOTTOM_BRONZE),
        };
        // This resets the banner and scales the picture to 0, so it has to come before the clip
        // that lets it grow.
        victoryUI.SetTrophyView(Day.Month, trophy);
        victoryUI.SetHeaderText(KDRLocalization.Get(LocKey.KDR.TROPHY_EARNED_TOP), KDRVictoryAnimation.VictoryColor.Golden, KDRUIManager.youWinStandardFontSize);
        victoryUI.SetSubheaderText(KDRLocalization.Get(name), KDRUIManager.youWinSmallerFontSize);
        victoryUI.ShowForFullAnimations();
        Play(victoryUI.victoryAnimation, trophy == TrophyType.Gold ? ChallengeClips.GoldTrophy : ChallengeClips.Full, OnAnimationComplete);
        Sounds?.trophyEarned.Play();
    }
}
