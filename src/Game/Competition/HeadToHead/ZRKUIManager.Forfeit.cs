using static Game.UI.KDRMessageBoxController;

namespace Game.Competition;

// The question before an unfinished game is given up.
public abstract partial class ZRKUIManager
{
    /// <summary>Why the player leaves his game.</summary>
    public enum ForfeitWarningContext { Invalid, ForceWarning, ForceNoWarning, PlayMenuLeagues, PlayMenuNewGame }

    public void AttemptForfeitWarningBeforeAction(ForfeitWarningContext context, Action action)
    {
        if (ShouldSuppressForfeitWarning(context)) action();
        else ShowForfeitConfirmationDialog(isForfeited =>
        {
            if (isForfeited) action();
        });
    }

    public void ShowForfeitConfirmationDialog(Action<bool> onAnswered) => Ask(Texts.forfeitDialogTitle, Texts.forfeitDialogMessage, MessageBoxPictures.Privacy)
        .First(Texts.forfeitDialogButtonNo, ButtonColor.Grey, () => onAnswered(false))
        .Second(Texts.forfeitDialogButtonYes, ButtonColor.Blue, () => onAnswered(true))
        .Show();

    /// <summary>A leagues game is only put aside, unless the game lets the player forfeit it for a new one.</summary>
    protected virtual bool ShouldSuppressForfeitWarning(ForfeitWarningContext context)
    {
        if (context == ForfeitWarningContext.ForceWarning) return false;
        if (context == ForfeitWarningContext.ForceNoWarning || Logic.IsGameCompleted()) return true;
        if (!ZRKLeaguesManager.IsLeaguesEnabled() || !ZRKLeaguesManager.instance!.IsLeaguesGameActive()) return false;
        return context != ForfeitWarningContext.PlayMenuLeagues || !ZRKLeaguesManager.instance.CanForfeitLeaguesGame();
    }
}
