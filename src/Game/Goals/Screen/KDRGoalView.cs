/*
 * Builds the card once in its constructor and afterwards only refills it from the model.
 * LoadModelImmediate swaps the goal and reloads at once, while AnimateModelToNew reloads in the
 * middle of a turn. Buttons and tick share one place, and PoseCheckOff decides which of them is
 * seen, from the seconds of the check-off. The view changes no goal; the clicks of its buttons are
 * set by its owner.
 */
using static Game.Goals.KDRGoal;

namespace Game.Goals;

/// <summary>One goal as a card: what it asks, how far it is, what it pays, and its buttons or its tick.</summary>
public sealed partial class KDRGoalView : Element
{
    private const float CardHeight = 200, BarWidth = 300, LineGap = 12;

    /// <summary>
    /// The overlay is a child of the card, so the dimming turns over with it.
    /// </summary>
    private readonly Box card, disableOverlay;
    private readonly GoalDisc disc;
    private readonly Label textExtraHeaderTitle, textDescription, textProgress, textRewardQty, textAchieved;
    private readonly Row parentProgress, buttons;
    private readonly KDRHorizontalFill sliderProgress;
    private readonly CheckMark checkMark;

    public KDRGoalView(int goalIndex)
    {
        this.goalIndex = goalIndex;
        (flip, checkOff, dimming) = (new(this), new(this), new(this));
        MinHeight = CardHeight;
        var texts = new Column
        {
            FlexibleWidth = 1, PreferredWidth = 0, Spacing = LineGap,
            Children =
            [
                textExtraHeaderTitle = Note(LocKey.KDR.EXTRA_GOAL, Tones.TextSoft),
                textDescription = new Label { Style = Typography.StatValue, Tone = Tones.Text, Wraps = true, Balances = true },
                parentProgress = new Row
                {
                    Align = Anchor.Left, Spacing = Metrics.IconGap, Active = false,
                    Children =
                    [
                        sliderProgress = new KDRHorizontalFill { PreferredWidth = BarWidth },
                        textProgress = new Label { Style = Typography.CaptionBold, Tone = Tones.Text },
                    ],
                },
                textAchieved = Note(LocKey.KDR.GOAL_REACHED_NOTE, Tones.AccentText),
            ],
        };
        var reward = new Row
        {
            Align = Anchor.Right, Spacing = LineGap,
            Children =
            [
                coinIcon = new Icon { Art = "icons/coin", Size = new(Metrics.ArrowIcon), Tone = Tones.GoldText },
                textRewardQty = new Label { Style = Typography.StatValue, Tone = Tones.GoldText },
            ],
        };
        // Lies in the same element as the tick and fades out as the tick fades in.
        buttons = new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Right, Spacing = Metrics.TextGap,
            Children =
            [
                buttonSkip = new KDRTMPButton { Name = $"Skip goal {goalIndex + 1}", SquareIcon = "icons/shuffle", Look = ButtonLook.Quiet },
                buttonPlay = new KDRTMPButton
                {
                    Name = $"Play goal {goalIndex + 1}", Text = KDRLocalization.Get(LocKey.KDR.PLAY), Look = ButtonLook.Quiet,
                    MinHeight = Metrics.QuietButtonHeight,
                },
            ],
        };
        // The pivot is the centre, so that the tick pops evenly to all sides. That would put its
        // centre on the right edge, so the next line moves it in by half its width.
        checkMark = new(Metrics.QuietButtonHeight, ButtonLook.Green.Normal) { Anchor = Anchor.Right, Pivot = new(0.5f) };
        checkMark.AnchoredPosition = new(-Metrics.QuietButtonHeight / 2, 0);
        card = Add(new Box
        {
            Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = Tones.Raised, BorderTone = Tones.Line, BorderWidth = Metrics.LineWidth,
            Children =
            [
                new Row
                {
                    Anchor = Anchor.Fill, Align = Anchor.Left, Padding = new(Metrics.RowPadding, Metrics.RowGap), Spacing = Metrics.RowPadding,
                    Children =
                    [
                        disc = new GoalDisc(),
                        texts,
                        reward,
                        new Element { MinWidth = Metrics.QuietButtonHeight, Children = [buttons, checkMark] },
                    ],
                },
                disableOverlay = new Box { Anchor = Anchor.Fill, Radius = Metrics.GroupCorner, Tone = Tones.Surface.Fade(0.65f), Opacity = 0 },
            ],
        });
        // goalIndex counts from 0 and the disc from 1. The number is there before any goal is
        // loaded; a reload puts the star in its place for the extra goal.
        disc.Show(goalIndex + 1, isExtraGoal: false);
    }

    /// <summary>The card's slot.</summary>
    public int goalIndex { get; }

    /// <summary>
    /// Null until a goal is loaded. A turn to null keeps the present goal, but LoadModelImmediate
    /// does clear it.
    /// </summary>
    public KDRGoal? model { get; private set; }

    /// <summary>The goal's experience flies from here.</summary>
    public Icon coinIcon { get; }

    public KDRTMPButton buttonSkip { get; }

    public KDRTMPButton buttonPlay { get; }

    /// <summary>
    /// Silences only the card's sounds; its animations and their callbacks go on as usual.
    /// </summary>
    public bool isMuted { get; set; }

    /// <summary>
    /// With null the card loses its tick but keeps its old texts, bar and notes, so the caller has
    /// to set the texts with ShowTexts.
    /// </summary>
    public void LoadModelImmediate(KDRGoal? goal)
    {
        model = goal;
        ReloadViewFromModel();
    }

    /// <summary>A paid goal is checked only when the player has seen it being paid.</summary>
    public void ReloadViewFromModel()
    {
        // Stands before the null test so that a card without a goal is unchecked as well. It also
        // ends a running check-off without its callback, so don't reload a card while something
        // waits for that callback.
        SetViewChecked(model?.currentGoalState == GoalState.AwardedAndSeen);
        if (model is null) return;

        (int current, int target) = (model.GetProgressCurValue(), model.GetProgressMaxValue());
        ShowTexts(model.GetGoalDisplayDescription(), model.Reward);
        disc.Show(goalIndex + 1, model.isExtraGoal);
        textExtraHeaderTitle.Active = model.isExtraGoal;
        // Only for a goal that is reached but not yet paid; the note goes once the state moves on
        // to Awarded.
        textAchieved.Active = model.currentGoalState == GoalState.Achieved;
        parentProgress.Active = model.showProgressBar;
        textProgress.Text = KDRLocalization.Get(LocKey.KDR.PROGRESS_LABEL_FORMAT, current, target);
        // The cast keeps the fraction: 3 of 4 gives 0.75, where whole numbers would give 0.
        sliderProgress.FillAmount = (float)current / target;
    }

    /// <summary>Also for a card without a goal.</summary>
    public void ShowTexts(string description, int reward) => (textDescription.Text, textRewardQty.Text) = (description, reward.ToDelimitedString());

    public void SetViewChecked(bool isChecked)
    {
        // A check-off still running would go on posing the tick over the state set below.
        CancelAnimateGoalCompletion(performCallback: false);
        // The pose at the full 0.65 s is a tick of normal size with the buttons faded out; the
        // pose at 0 is no tick and the buttons back.
        PoseCheckOff(isChecked ? CheckMark.CheckOffSeconds : 0);
    }

    /// <summary>
    /// Notes start hidden, and ReloadViewFromModel shows the ones that fit the goal.
    /// </summary>
    private static Label Note(LocKey.KDR text, Tone tone) =>
        new() { Text = KDRLocalization.Get(text), Style = Typography.CaptionBold, Tone = tone, Wraps = true, Active = false };
}
