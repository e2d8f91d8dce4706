/*
 * Shows the chosen day's date, state and crown next to the leaderboard and play buttons. The
 * constructor builds the pieces once, and UpdateChallengeDetails refills them for another day.
 * IsNarrow only moves the row of buttons and adjusts sizes, so the texts and button callbacks
 * survive a change of width. The buttons have no action here; the screen's controller sets their
 * Clicked.
 */
namespace Game.Daily;

/// <summary>The selected day in words, and the buttons that lead to it.</summary>
public sealed class ChallengeDetails : Column
{
    private const float CrownSize = 112, TextHeight = 180, PlayWidth = 460;

    private readonly Label todayLabel, dateLabel, solvedStateLabel;
    private readonly KDRHotSwapImage solvedIcon;
    private readonly KDRImageFlasher playButtonFlasher = new(ButtonLook.Green.Normal);
    private readonly Row day, buttons;

    public ChallengeDetails()
    {
        (Padding, Spacing) = (new(Metrics.RowPadding, Metrics.RowGap), Metrics.RowGap);
        day = Add(new Row
        {
            Align = Anchor.Left, Spacing = Metrics.RowSpacing,
            Children =
            [
                solvedIcon = new KDRHotSwapImage { Size = new(CrownSize), bank = new KDRChallengeSolvedImageBank() },
                new Column
                {
                    Align = Anchor.Left, FlexibleWidth = 1, MinHeight = TextHeight,
                    Children =
                    [
                        todayLabel = new Label { Style = Typography.CaptionBold, Tone = Tones.AccentText },
                        dateLabel = new Label { Style = Typography.ScreenTitle, Tone = Tones.Text },
                        solvedStateLabel = new Label { Style = Typography.RowValue },
                    ],
                },
            ],
        });
        buttons = day.Add(new Row
        {
            Align = Anchor.Centre, Spacing = Metrics.ButtonGap, StretchesAcross = true,
            Children =
            [
                leaderboardButton = DailyPieces.IconButton("leaderboard"),
                playButton = new KDRTMPButton { IsMain = true, Look = ButtonLook.Green, Art = "icons/play", MinWidth = PlayWidth },
            ],
        });
        playButton.Insert(0, playButtonFlasher);
    }

    public KDRTMPButton leaderboardButton { get; }

    public KDRTMPButton playButton { get; }

    /// <summary>The buttons stand below the words instead of beside them.</summary>
    public bool IsNarrow
    {
        set
        {
            // The same row moves between the two parents: into this column, under the day, when
            // narrow, and back into the day's row otherwise.
            buttons.SetParent(value ? this : day);
            // Alone on its line the play button takes the spare width; beside the words it leaves
            // that to them.
            playButton.FlexibleWidth = value ? 1 : 0;
            Padding = new(Metrics.RowPadding, value ? Metrics.RowPadding : Metrics.RowGap);
        }
    }

    /// <summary>
    /// Date and today are compared as they come, time of day included, so both must be plain dates
    /// for today to be recognised.
    /// </summary>
    public void UpdateChallengeDetails(DateTime date, DateTime today, KDRDailyChallengeStatus status)
    {
        // A past day gets the text for coming days too, but the next line hides the label then.
        todayLabel.Text = KDRLocalization.Get(date == today ? LocKey.KDR.DAILY_CHALLENGES_TODAY : LocKey.KDR.DAILY_CHALLENGES_FUTURE);
        todayLabel.Active = date >= today;
        dateLabel.Text = KDRUtil.GetCultureAppropriateDateTimeString(date);
        // Perfect is asked first, because the test for completed would otherwise give a perfect
        // day the plain "solved" text.
        solvedStateLabel.Text = KDRLocalization.Get(status.IsPerfect ? LocKey.KDR.PERFECT : status.IsCompleted ? LocKey.KDR.SOLVED : LocKey.KDR.UNSOLVED);
        solvedStateLabel.Tone = status.IsJeweled ? Tones.GoldText : Tones.TextSoft;
        solvedIcon.SwapTo(status);
        // Comparing with true makes a missing manager count as no replay.
        bool isAgain = status.IsCompleted || KDRDailyChallengesManager.instance?.DateIsValidReplay(date) == true;
        playButton.Text = KDRLocalization.Get(isAgain ? LocKey.KDR.REDEAL : LocKey.KDR.PLAY);
        // Flashing invites to play, so days in the coming window don't get it.
        playButtonFlasher.SetFlashing(!KDRDailyChallengesManager.IsDateInFutureWindow(date, today), blockFrameRateLimiter: false);
    }

    public void StopFlashing() => playButtonFlasher.SetFlashing(false);
}
