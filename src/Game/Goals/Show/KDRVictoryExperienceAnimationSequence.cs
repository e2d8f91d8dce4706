/*
 * Plays the experience banner and the filling of the bar side by side, as one step of the winning
 * show. StartSequence fills the banner, starts the award and lets a tweener time the step by the
 * banner's clip. Both the normal end and a cancel go through End, and ExperienceAward makes sure
 * that the queue loses only one change even if both happen.
 */
using static Game.Goals.KDRVictoryExperienceAnimation;

namespace Game.Goals;

/// <summary>Shows the experience of a win while the bar fills with it.</summary>
/// <param name="shouldHideProgressionUIAtEnd">False when a new level is announced next.</param>
public sealed class KDRVictoryExperienceAnimationSequence(
    KDRVictoryExperienceAnimation victoryUI, uint xpEarned, ClipType clipType, bool shouldHideProgressionUIAtEnd, KDRGameWonExpResult? result)
    : KDRIWinningSequence
{
    private readonly ExperienceAward award = new();
    private KDRTweenerBase? sequenceTweener;

    public bool canBeSkipped => true;

    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete)
    {
        if (result is null) KDRLogger.LogError("KDRGameWonExpResult is null yet we are trying to access it");
        victoryUI.Show();
        victoryUI.SetExperienceText(KDRLocalization.Get(LocKey.KDR.ADD_XP, xpEarned), KDRUIManager.youWinStandardFontSize);
        victoryUI.SetExperienceBonusText(result);
        victoryUI.SetClipType(clipType);
        award.Start(victoryUI.particleSpawnPos, xpEarned);
        sequenceTweener = new KDRClipAnimationTweener(victoryUI.victoryAnimation, onComplete: () =>
        {
            // Comes before onComplete, so the award is off the queue and the banner is gone when
            // the next step starts.
            End();
            onComplete?.Invoke();
        });
        sequenceTweener.Start();
        if (clipType == ClipType.BonusLong) UISounds.Play(hooks => hooks.bonusXPMessageSound);
    }

    /// <summary>Never reports its end.</summary>
    public void CancelSequence(bool performCallback, bool immediate)
    {
        // The tweener's callback is suppressed, since it would also report the end. That is why
        // End has to be called here by hand.
        sequenceTweener?.Remove(tweenValueToEnd: true, callOnComplete: false);
        End();
    }

    public void SkipSequence() { }

    public float GetDuration() => GetClipForType(clipType).Length;

    private void End()
    {
        award.End(shouldHideProgressionUIAtEnd);
        victoryUI.Hide();
    }
}
