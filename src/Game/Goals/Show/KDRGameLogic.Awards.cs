using Game.Goals;
using Game.Winning;
using static Game.Goals.KDRVictoryExperienceAnimation;

namespace Game.CardGame;

// What a won game pays, and the steps of the show that tell of it.
public abstract partial class KDRGameLogic
{
    /// <summary>The quick banner shows the experience itself. Who doesn't want goals celebrated isn't told of new levels either.
    /// The bar stays for steps that fill it further.</summary>
    protected virtual IEnumerable<KDRIWinningSequence> GetProgressionWinningSequences(KDRGameWonExpResult? result, KDRIWinningSequence? victory)
    {
        if (result is null || KDRProgressionManager.IfEnabled is not { } progression) return [];
        KDRGoalsManager? goals = KDRGoalsManager.IfEnabled;
        bool isLevelUp = progression.GetDeltaWillLevel() && goals?.goalAnimationsEnabled != false;
        bool areGoalsPaid = goals is { goalAnimationsEnabled: true } && goals.IsAnyGoalAwarded();
        List<KDRIWinningSequence> steps = [];
        if (victory is KDRQuickVictoryAnimationSequence quick)
        {
            quick.xpEarned = result.GetTotalExpApplied();
            if (isLevelUp) quick.PreventProgressionUIFromHiding();
        }
        else
        {
            ClipType clip = result.HasExtraBonus() ? ClipType.BonusLong : ClipType.Standard;
            steps.Add(UI.CreateExperienceVictorySequence(result.GetTotalExpApplied(), clip, hidesBarAtEnd: !isLevelUp && !areGoalsPaid, result));
        }
        if (isLevelUp) steps.Add(new KDRLevelUpSequence(progression.GetDeltaNextLevel()));
        return steps;
    }

    private static void AddGoalWinningSequences(List<KDRIWinningSequence> steps)
    {
        if (KDRGoalsManager.IfEnabled is not { } goals) return;
        if (!goals.goalAnimationsEnabled)
            steps.Add(new KDRSequenceableAction(done => { goals.SkipAwardShow(); done(); }, null, canBeSkipped: false, canBeAutoSkipped: false));
        else if (goals.IsAnyGoalAwarded()) steps.Add(new KDRGoalCompletedSequence());
    }

    /// <summary>What a show that was left early hasn't told must not be taken for part of the next win.</summary>
    private static void DropUntoldAwards()
    {
        KDRGoalsManager.IfEnabled?.SkipAwardShow();
        while (KDRProgressionManager.IfEnabled?.DequeueProgressionDeltaQueue() is not null) { }
        UI.CancelProgressionAnimations();
        UI.HideProgressionUI();
    }
}
