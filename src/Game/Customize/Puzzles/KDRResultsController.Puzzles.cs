/*
 * Adds a row to the results screen with a button to the puzzles and a countdown to the next piece.
 * The row is made when something in it is first needed, and both public methods then work on that
 * one row. Its DoUpdate keeps the countdown current.
 */
using System.Text;
using static Game.Screens.KDRResultsElements;

namespace Game.Screens;

public partial class KDRResultsController
{
    private PuzzleLine? puzzleLine;

    private PuzzleLine Puzzles
    {
        get
        {
            // The factory stores the row in the field, so the getter relies on AttachCustomContent
            // running it at once.
            if (puzzleLine is null) AttachCustomContent(ModularContentSection.Stats, ModularContentPlacement.After, () => puzzleLine = new PuzzleLine());
            return puzzleLine!;
        }
    }

    public void SetupPuzzlePieceButton(Action onPressed)
    {
        Puzzles.Button.Active = true;
        Puzzles.Button.Clicked += onPressed;
    }

    public void SetPuzzlePieceTimerEnabled(bool isEnabled)
    {
        if (isEnabled) SetAdditionalButtonsAreaEnabled(false);
        // Reading Puzzles creates the row, so hiding a countdown that was never made leaves it
        // unmade.
        if (isEnabled || puzzleLine is not null) Puzzles.Countdown.Active = isEnabled;
    }

    /// <summary>The way to the puzzles, and the time until midnight, when the next piece can be won.</summary>
    private sealed class PuzzleLine : Row, IModularContent
    {
        /// <summary>
        /// Fixed when the row is made: a screen left open past midnight stays at zero and doesn't
        /// start on the next day.
        /// </summary>
        private readonly DateTime midnight = KDRDateTime.Today.AddDays(1);
        private readonly StringBuilder text = new();
        private readonly Label time;
        /// <summary>
        /// No real count is -1, so the first update writes the text.
        /// </summary>
        private int shownSeconds = -1;

        public PuzzleLine()
        {
            Countdown = new()
            {
                Align = Anchor.Centre, Spacing = Metrics.TextGap, FlexibleWidth = 1, Active = false,
                Children =
                [
                    new Label { Text = KDRLocalization.Get(LocKey.KDR.PUZZLE_PIECE_RESULTS_SCREEN_TIMER_TEXT), Style = Typography.RowValue, Tone = Tones.TextSoft },
                    time = new Label { Style = Typography.RowValue, Tone = Tones.AccentText },
                ],
            };
            (Align, Spacing, Children) = (Anchor.Centre, Metrics.GroupGap, [Button, Countdown]);
        }

        public KDRTMPButton Button { get; } = new()
        {
            Text = KDRLocalization.Get(LocKey.KDR.VIEW_PUZZLE_GALLERY), Art = "icons/puzzle", Look = ButtonLook.Quiet, Active = false,
        };

        public Row Countdown { get; }

        public void DoUpdate(KDRTimeVals timeVals)
        {
            // Fractions are cut off, so 90.7 seconds show as 90; the text is rebuilt when the
            // whole second changes.
            int seconds = Math.Max(0, (int)(midnight - KDRDateTime.Now).TotalSeconds);
            if (seconds == shownSeconds) return;
            shownSeconds = seconds;
            KDRLocalization.AppendTimeStringHours(seconds, text.Clear());
            time.SetText(text);
        }
    }
}
