namespace Game.Spider;

// One line of text above the toolbar goes with each hint.
public sealed partial class SpiderHintManager
{
    private const float UNRESTRICTED_DEAL_TWEEN_DURATION = 3.5f;
    private const float ADDITIONAL_MOVES_DURATION = 2;

    private string WayToDeal => KDRLocalization.Get(gameLogic.CanPerformMiniDeal() ? LocKey.Game.HINT_DEAL_MORE_CARDS : LocKey.Game.UNRESTRICTED_DEAL_ERROR);

    private static KDRHintsBannerController hintBanner => SpiderUIManager.gameInstance.hintBanner;

    /// <summary>The stock was touched while a column is empty, which the player's rules don't allow.</summary>
    public void ShowUnrestrictedMovesMessage()
    {
        ClearHints();
        ShowHintText(KDRLocalization.Get(LocKey.Game.UNRESTRICTED_DEAL_ERROR), UNRESTRICTED_DEAL_TWEEN_DURATION, then: CancelHints);
    }

    protected override void CleanupHintsObjects()
    {
        base.CleanupHintsObjects();
        hintBanner.Active = SpiderUIManager.gameInstance.emphasizedHintsArrow.Active = false;
    }

    /// <summary>When the text has gone, the next hint follows.</summary>
    private void ShowHintTextTweener(string text, float fadeOutTime, KDRMoveData[] moves, int index) =>
        ShowHintText(text, HintRestSeconds, fadeOutTime, () => DoSingleHint(moves, index + 1));

    /// <param name="showTime">From the beginning; infinite for a text that stays until the hints are cleared.</param>
    private void ShowHintText(string text, float showTime, float fadeOutTime = HINT_FADE_OUT_TIME, KDRTweenerBase.OnTweenCompletedCallback? then = null)
    {
        hintBanner.SetHintText(text);
        hintBanner.Active = true;
        StartHintTweener(new KDRCanvasGroupAlphaTweener(0, 1, hintBanner, HINT_FADE_IN_TIME, easing: TweenEasing.IOSEaseInOut));
        if (float.IsFinite(showTime))
            StartHintTweener(new KDRCanvasGroupAlphaTweener(1, 0, hintBanner, fadeOutTime, showTime, TweenEasing.IOSEaseInOut, then));
    }
}
