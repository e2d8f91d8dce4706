using Game.Winning;

namespace Game.UI;

// what lies over the table while a won game is celebrated
public abstract partial class KDRUIManager
{
    private TapToSkipSign? tapToSkipSign;
    private KDRTimerBase? tapToSkipDelayTimer;

    /// <summary>Tells the player that a tap ends what is playing.</summary>
    /// <param name="startDelay">In seconds.</param>
    public void SetTapToSkipVisibility(bool visible, float startDelay = 0)
    {
        tapToSkipDelayTimer?.Stop();
        tapToSkipSign.OrNull()?.DestroyNow();
        if (visible && KDRAdManager.GetAdParamBool("tap_to_skip", true))
            tapToSkipDelayTimer = new KDRCountdownTimer(startDelay, _ => tapToSkipSign = uiRoot.Add(new TapToSkipSign())).Start();
    }

    /// <summary>Congratulates while the cards dance already, and ends both sooner.</summary>
    public static bool ShouldUseQuickVictoryAnimation() => KDRAdManager.GetAdParamBool("quick_victory", false);

    /// <summary>The step that congratulates the player.</summary>
    /// <param name="gotNewRecord">Shown in another colour.</param>
    public KDRVictoryAnimationSequence CreateVictorySequence(string header, string subheader, bool gotNewRecord)
    {
        if (ShouldUseQuickVictoryAnimation()) return new KDRQuickVictoryAnimationSequence(header, gotNewRecord);
        return KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled
            ? new KDRReducedVictoryAnimationSequence(header, subheader, gotNewRecord)
            : new KDRVictoryAnimationSequence(header, subheader, gotNewRecord);
    }
}
