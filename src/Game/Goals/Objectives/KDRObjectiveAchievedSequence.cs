namespace Game.Goals;

/// <summary>Opens the show of a won level: its objective comes down from the header.</summary>
public sealed class KDRObjectiveAchievedSequence : WaitingStep
{
    public override float GetDuration() => 0;

    /// <summary>The card isn't skipped, but hurries.</summary>
    public override bool PerformTapToSkip()
    {
        UI.inGameHeader.HurryObjectiveAnimation();
        return false;
    }

    protected override void Show()
    {
        UI.rewardStage.ShowRays(Tones.VictoryRays);
        UI.inGameHeader.SetObjectiveDisplayAchievedState(true);
        UI.inGameHeader.PlayObjectiveCompleteAnimation(OnBannerEnded);
    }

    /// <summary>The banner also ends when the show was left for another deal.</summary>
    private void OnBannerEnded()
    {
        if (KDRGameManagerBase.instance!.gameLogicBase.winningSequencesQueue.currWinningSequence != this) return;
        UI.HidePlayfieldBannerAds(collapseSpace: true);
        UI.inGameHeader.CleanUpObjectiveCompleteAnimation();
        UI.inGameHeader.SetObjectiveContainerVisibility(false);
        Complete();
    }
}
