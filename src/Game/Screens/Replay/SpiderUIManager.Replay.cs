using static Game.CardGame.KDRDealReplayer;
using static Game.Screens.KDRReplayElements;

namespace Game.Screens;

// While the game plays a solution by itself, its controls take the place of header and toolbar.
public sealed partial class SpiderUIManager
{
    /// <summary>Null while the player plays himself.</summary>
    public KDRReplayController? replayController { get; private set; }

    private void FollowReplay()
    {
        if (GameLogic.IsGameBeingReplayed() == replayController is not null) return;
        if (replayController is null) ShowReplayControls();
        else HideReplayControls();
    }

    private void ShowReplayControls()
    {
        KDRDealReplayer replayer = GameLogic.replayer;
        replayController = InstantiateMultiLayoutUI(() => new KDRReplayController());
        replayController.SetButtonAction(ButtonType.Stop, replayer.StopReplay);
        replayController.SetButtonAction(ButtonType.Pause, replayer.PauseReplay);
        replayController.SetButtonAction(ButtonType.Play, () => replayer.ResumeAtSpeed(ReplaySpeed.Normal));
        replayController.SetButtonAction(ButtonType.DoubleSpeed, () => replayer.ResumeAtSpeed(ReplaySpeed.Double));
        replayController.SetButtonAction(ButtonType.TripleSpeed, () => replayer.ResumeAtSpeed(ReplaySpeed.Triple));
        replayController.SelectButton(ReplaySpeedToButtonType(replayer.currentSpeed));
        replayController.Active = true;
        persistentViews.Add(replayController);
        ShowHUD(false);
    }

    private void HideReplayControls()
    {
        persistentViews.Remove(replayController!);
        replayController!.Destroy();
        replayController = null;
        ShowHUD(true);
    }
}
