/*
 * Brings up the replay controls when the game starts to play a solution and takes them away when
 * that ends. FollowReplay compares the two states and acts only when they differ, so it can be
 * called again and again. ControlReplay then ties the buttons to the replayer and hides the HUD.
 */
using static Game.CardGame.KDRDealReplayer;
using static Game.Screens.KDRReplayElements;

namespace Game.Screens;

// While the game plays a solution by itself, its controls take the place of header and toolbar.
public partial class SpiderUIManager
{
    public override void HideReplayControls()
    {
        base.HideReplayControls();
        SetHeaderButtonInteraction(true);
    }

    private void FollowReplay()
    {
        // The pattern binds tighter than ==, so this compares "is replaying" with "controls exist"
        // and leaves when they agree.
        if (GameLogic.IsGameBeingReplayed() == replayController is not null) return;
        if (replayController is null) ControlReplay(ShowReplayControls(), GameLogic.replayer);
        else HideReplayControls();
    }

    private void ControlReplay(KDRReplayController controls, KDRDealReplayer replayer)
    {
        controls.SetButtonAction(ButtonType.Stop, replayer.StopReplay);
        controls.SetButtonAction(ButtonType.Pause, replayer.PauseReplay);
        controls.SetButtonAction(ButtonType.Play, () => replayer.ResumeAtSpeed(ReplaySpeed.Normal));
        controls.SetButtonAction(ButtonType.DoubleSpeed, () => replayer.ResumeAtSpeed(ReplaySpeed.Double));
        controls.SetButtonAction(ButtonType.TripleSpeed, () => replayer.ResumeAtSpeed(ReplaySpeed.Triple));
        // Lit from the replayer's own speed, since the replay need not run at the normal one.
        controls.SelectButton(ReplaySpeedToButtonType(replayer.currentSpeed));
        ShowHUD(false);
        FadeTableauBackgrounds(true);
    }
}
