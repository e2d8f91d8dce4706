using Game.Winning;

namespace Game.CardGame;

// A tap on the table skips a step of the show after a win. The makers want to know how often, day by day.
public abstract partial class KDRGameLogic
{
    private const string TAP_TO_SKIP_DAILY_USES_KEY = "TapToSkipDailyUses", TAP_TO_SKIP_LAST_TIME_KEY = "TapToSkipLastTime";

    private int tapToSkipDailyUses;
    private DateTime lastTapToSkipTime;

    /// <summary>Answers whether that counts as a skip.</summary>
    public bool AttemptToSkipEndGameAnimations()
    {
        if (!IsDoingWinningSequence() || IsAwardingPuzzlePieces) return false;
        if (winningSequencesQueue.currWinningSequence is KDRITapToSkip stepWithOwnAnswer) return stepWithOwnAnswer.PerformTapToSkip();
        CancelWinningAnimations();
        return true;
    }

    public void RecordTapToSkip()
    {
        UpdateTapToSkipDate();
        tapToSkipDailyUses++;
    }

    public int GetDailyTapToSkips()
    {
        UpdateTapToSkipDate();
        return tapToSkipDailyUses;
    }

    /// <summary>What the player sees. The goals celebrate in steps of their own.</summary>
    private KDRIWinningSequence? SeenStep => UI.goalController?.sequencesQueue.currWinningSequence ?? CurrentShow.currWinningSequence;

    /// <summary>All that goes with the step fades away. Where nothing is skipped, nothing may lie over what moves on.</summary>
    private void SkipWinningStepByTap()
    {
        KDRIWinningSequence? step = IsDoingWinningSequence() ? SeenStep : null;
        bool counts = SkipWinningStep();
        if (counts) RecordTapToSkip();
        if (step is not null && (counts || step != SeenStep)) UI.FadeFromPresentPicture(Motion.PanelOut);
    }

    /// <summary>For a tap, and for a new size of the window. Answers whether it counts as a skip.</summary>
    private bool SkipWinningStep()
    {
        if (UI.tapToSkipEnabled) return AttemptToSkipEndGameAnimations();
        CancelWinningAnimations();
        return false;
    }

    private void UpdateTapToSkipDate()
    {
        DateTime now = KDRDateTime.Now;
        if (now.Date != lastTapToSkipTime.Date) tapToSkipDailyUses = 0;
        lastTapToSkipTime = now;
    }

    private void SaveTapToSkips(KDRIStorageWriter writer)
    {
        writer.SetInt(TAP_TO_SKIP_DAILY_USES_KEY, tapToSkipDailyUses);
        writer.SetDateTime(TAP_TO_SKIP_LAST_TIME_KEY, lastTapToSkipTime);
    }

    private void LoadTapToSkips(KDRIStorageReader reader)
    {
        tapToSkipDailyUses = reader.GetInt(TAP_TO_SKIP_DAILY_USES_KEY, 0);
        lastTapToSkipTime = reader.GetDateTime(TAP_TO_SKIP_LAST_TIME_KEY, default);
    }
}
