/*
 * Counts dealt games and tapped cards to find players who seldom move by a click. The state goes
 * from Start through Tracking to Done: StartTrackingIfNeeded, called after loading, begins it,
 * TrackGameDealt and TrackTapMove count, and AttemptToShow shows the tip once. Enough taps or a
 * chosen setting lead to Done without it, and while not tracking, nothing is counted.
 */
namespace Game.App;

/// <summary>Tells players who only drag their cards, once, that a click moves them, too.</summary>
public sealed class KDRTapMovePrompt(KDRUserSettings settings) : KDRISaveable
{
    /// <summary>
    /// Saved as a number, so the order must stay; Start is 0, also the default for a player without
    /// a saved state.
    /// </summary>
    public enum PromptState { Start, Tracking, Done }

    private const int DEFAULT_MINIMUM_GAMES_DEALT = 3, DEFAULT_MAXIMUM_TAP_MOVES = 10;
    private const string StateKey = "TapMovePrompt_State", GamesKey = "TapMovePrompt_GamesDealt", TapsKey = "TapMovePrompt_DraggableCardsTapped";

    private PromptState promptStatus;
    private int gamesDealt, draggableCardsTapped;

    public bool isTrackingStats => promptStatus == PromptState.Tracking;

    /// <summary>Who has chosen what a click does knows about it.</summary>
    public void StartTrackingIfNeeded()
    {
        if (isTrackingStats && settings.tapToMoveOption != KDRTapToMoveOption.Auto) Complete();
        if (promptStatus != PromptState.Start) return;
        if (settings.tapToMoveOption == KDRTapToMoveOption.Off) Complete();
        else (promptStatus, gamesDealt, draggableCardsTapped) = (PromptState.Tracking, 0, 0);
    }

    public void TrackGameDealt() => Count(ref gamesDealt);

    public void TrackTapMove() => Count(ref draggableCardsTapped);

    public bool AreStatsPastThresholds() => draggableCardsTapped >= DEFAULT_MAXIMUM_TAP_MOVES;

    /// <summary>
    /// Due from the fourth dealt game on, if there were at most nine tap moves.
    /// </summary>
    public bool ShouldShowPrompt() => isTrackingStats && gamesDealt > DEFAULT_MINIMUM_GAMES_DEALT && !AreStatsPastThresholds();

    public bool AttemptToShow()
    {
        if (settings.tapToMoveOption == KDRTapToMoveOption.Off) Complete();
        if (!ShouldShowPrompt()) return false;
        Notice.Create(KDRLocalization.Get(LocKey.KDR.TAP_MOVE_PROMPT_TITLE), KDRLocalization.Get(LocKey.KDR.TAP_MOVE_PROMPT_MESSAGE),
            MessageBoxPictures.Jacks, null, LocKey.KDR.AWESOME).SetCancelable(true).Show();
        ShellAnalytics.TapToPlayShown();
        Complete();
        return true;
    }

    public void Complete() => promptStatus = PromptState.Done;

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetInt(StateKey, (int)promptStatus);
        if (!isTrackingStats) return;
        writer.SetInt(GamesKey, gamesDealt);
        writer.SetInt(TapsKey, draggableCardsTapped);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        promptStatus = (PromptState)reader.GetInt(StateKey, (int)PromptState.Start);
        // The state has to be read first, since it decides whether there are counts to read.
        if (isTrackingStats) (gamesDealt, draggableCardsTapped) = (reader.GetInt(GamesKey, 0), reader.GetInt(TapsKey, 0));
    }

    private void Count(ref int counter)
    {
        if (!isTrackingStats) return;
        counter++;
        // The tenth tap ends the tracking for good, so the tip can't come later.
        if (AreStatsPastThresholds()) Complete();
    }
}
