using Game.Goals;
using Game.Winning;

namespace Game.UI;

// The sign that tells the player that a tap ends what is playing.
public abstract partial class KDRUIManager
{
    private const bool defaultAllowTapToSkip = true;
    private const float tapToSkipUITimerSafeHideDelay = 20; // longer than any step

    private TapToSkipSign? tapToSkipClone;
    private KDRTimerBase? delaytapToSkipStartTimer, tapToSkipUITimer;

    /// <summary>Without it there is no sign, and steps with an answer of their own to a tap don't get it.</summary>
    public bool tapToSkipEnabled => KDRFirebaseRemoteConfig.Current.GetRemoteConfigValueBool("tap_to_skip", defaultAllowTapToSkip);

    /// <summary>A click anywhere goes to the show after a won game, or to the objective of a new level. Escape, Space and Enter do
    /// the same.</summary>
    protected bool IsShowInFront =>
        (inGameHeader.IsObjectiveHeaderAnimationPlaying() || KDRGameManagerBase.instance?.gameLogicBase.IsDoingWinningSequence() == true)
        && GetTopmostUI() is null or KDRAnimationCollectionPopupController or KDRGoalsController { awardSequenceRunning: true };

    public bool IsTapToSkipWinAnimEnabled() => tapToSkipEnabled;

    /// <param name="forceTopLayer">Over everything else in a wide window, too.</param>
    /// <param name="startDelay">In seconds.</param>
    public void SetTapToSkipVisibility(bool visible, bool forceTopLayer = false, float startDelay = 0)
    {
        if (visible && !KDRGameManagerBase.instance!.gameLogicBase.IsDoingWinningSequence()) return;
        delaytapToSkipStartTimer?.Stop();
        if (visible) tapToSkipClone ??= uiRoot.Add(new TapToSkipSign());
        if (tapToSkipClone is not { } sign) return;
        if (startDelay > 0) delaytapToSkipStartTimer = new KDRCountdownTimer(startDelay, _ => Apply()).Start();
        else Apply();

        void Apply()
        {
            sign.SetVisibility(visible);
            tapToSkipUITimer?.Stop();
            if (!visible) return;
            sign.SetParent(forceTopLayer && ShowCameras.MustDrawAbovePanels ? overlayCanvas : uiRoot); // else the cards would hide it
            if (isPortrait || forceTopLayer) sign.MoveToFront();
            tapToSkipUITimer = new KDRCountdownTimer(tapToSkipUITimerSafeHideDelay, _ => sign.SetVisibility(false)).Start();
        }
    }
}
