/*
 * Builds the goals panel and keeps its cards, bonus band and buttons in step with KDRGoalsManager,
 * whose instance must exist before the constructor runs. The constructor creates the views first,
 * since the panel takes them as children, and fills them through Refresh once the whole tree
 * stands. A slot number ties things together: the same index picks the goal, its card in goalViews
 * and its cell in the bonus band. Input is governed by one shared element, the shield, and
 * movement of the cards by one shared timeline, so a new scroll first ends the running one.
 */
using System.Text;
using static Game.Goals.KDRGoal;

namespace Game.Goals;

/// <summary>The day's goals on a panel. Their cards scroll where the window is too low for them.</summary>
public sealed class KDRGoalsElements : PanelElements
{
    private const float PanelWidth = 1480, CardGap = 24, ScrollSeconds = 0.25f;
    private const float CountdownWidth = 400; // wider than its text, so that it doesn't move with the figures

    private readonly Label textCountdownTimer;
    private readonly FittingScrollView goalScrollRect;
    /// <summary>
    /// While active it covers the panel and takes the input. It is also the only record of whether
    /// the buttons are off, because their own Interactable may stay true.
    /// </summary>
    private readonly Element shield;
    private readonly Timeline scroll;

    public KDRGoalsElements()
    {
        KDRGoalsManager goals = KDRGoalsManager.instance!;
        scroll = new(this);
        goalViews = [.. Enumerable.Range(0, goals.numGoalSlots).Select(slot => new KDRGoalView(slot))];
        Panel = new()
        {
            BestWidth = PanelWidth,
            Children =
            [
                new Column
                {
                    Children =
                    [
                        new Label { Text = KDRLocalization.Get(LocKey.KDR.GOALS), Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
                        new Row
                        {
                            Align = Anchor.Centre, Spacing = Metrics.RowInset,
                            Children =
                            [
                                new Icon { Art = "icons/clock", Size = new(Metrics.ArrowIcon), Tone = Tones.TextSoft },
                                textCountdownTimer = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft, MinWidth = CountdownWidth },
                            ],
                        },
                    ],
                },
                infoButton = new IconButton("icons/info") { Name = "About goals", InCorner = true },
                goalScrollRect = new FittingScrollView(new Column { Spacing = CardGap, Children = goalViews }),
                bonus = new BonusBand { Experience = goals.bonusExperience },
                buttonDone = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.DONE), Look = ButtonLook.Green },
                shield = new Element { Anchor = Anchor.Fill, IgnoresLayout = true, TakesInput = true, Active = false },
            ],
        };
        // Has to come last: it writes to goalViews and bonus, and bonus is only assigned while the
        // panel is being built.
        Refresh();
    }

    /// <summary>By slot.</summary>
    public KDRGoalView[] goalViews { get; }

    public KDRTMPButton buttonDone { get; }

    public IconButton infoButton { get; }

    public bool AreButtonsInteractable => !shield.Active;

    internal BonusBand bonus { get; }

    /// <summary>Yesterday's goals, as long as there are any.</summary>
    public void Refresh()
    {
        KDRGoalsManager goals = KDRGoalsManager.instance!;
        // Chosen once for the whole pass, so cards and bonus cells can't mix goals of two days.
        Func<int, KDRGoal?> goalAt = goals.hasOldGoals ? goals.GetOldGoalAtIndex : goals.GetActiveGoalAtIndex;
        foreach (KDRGoalView view in goalViews) view.LoadModelImmediate(goalAt(view.goalIndex));
        ShowBonusProgress(goalAt, animated: false);
    }

    public void ShowBonusProgress(Func<int, KDRGoal?> goalAt, bool animated)
    {
        // An empty slot gives a null goal, which compares as not AwardedAndSeen and leaves its
        // cell unchecked. A goal that is awarded but not yet seen stays unchecked too, so that its
        // check-off can still be shown.
        foreach ((int slot, GoalCell cell) in bonus.Cells.Index())
            cell.SetChecked(goalAt(slot)?.currentGoalState == GoalState.AwardedAndSeen, animated ? BonusBand.FadeSeconds : 0);
        bonus.SetBonusAchieved(bonus.Cells.All(cell => cell.IsChecked), animated);
    }

    public void SetTimeLeftSB(StringBuilder text) => textCountdownTimer.SetText(text);

    /// <summary>A press that began while they were off never becomes a click, so the click that skips a show presses nothing.</summary>
    /// <param name="looksSo">False for a wait that is too short to be shown.</param>
    public void SetAllButtonsInteractable(bool interactable, bool looksSo = true)
    {
        // With interactable false and looksSo false the shield blocks input while the controls
        // keep their normal look: AreButtonsInteractable is then false although
        // buttonDone.Interactable is true.
        shield.Active = !interactable;
        buttonDone.Interactable = infoButton.Interactable = goalScrollRect.Interactable = interactable || !looksSo;
    }

    public void AnimateGoalCompletion(int slot, Action onComplete)
    {
        // A slot without a bonus cell is passed over, but it must have a card, as the next line
        // indexes goalViews directly. Only the card reports the end through onComplete.
        bonus.Cells.GetIndexOrDefault(slot)?.AnimateCheckOff();
        goalViews[slot].AnimateGoalCompletion(onComplete);
    }

    /// <summary>At once, also in the middle of its check-off.</summary>
    public void SetGoalChecked(int slot)
    {
        bonus.Cells.GetIndexOrDefault(slot)?.SetChecked(true);
        goalViews[slot].SetViewChecked(true);
    }

    public bool IsScrolling() => scroll.IsPlaying;

    /// <param name="alwaysDelay">Takes its time also when the card is in view already.</param>
    public void ScrollToGoalAtIndex(int slot, bool animated, Action? onCompleted = null, bool alwaysDelay = false)
    {
        // Ends the earlier scroll with its callback, so whoever waits for it isn't left hanging,
        // and before the start position is read.
        scroll.Finish(callOnComplete: true);
        Element content = goalScrollRect.Content!;
        Vector2 from = content.AnchoredPosition, to = goalScrollRect.AutoPositionToItem(goalViews[slot]);
        // A path shorter than 1 isn't worth an animation: at a distance of 0.4 onCompleted runs at
        // once, unless alwaysDelay makes it wait the full 0.25 seconds. alwaysDelay wins even when
        // animated is false. The other branch sets no position, so it relies on AutoPositionToItem
        // for that.
        if (alwaysDelay || animated && Vector2.Distance(from, to) >= 1)
            scroll.Play(ScrollSeconds, seconds => content.AnchoredPosition = Vector2.Lerp(from, to, Timeline.EasedShare(seconds, 0, ScrollSeconds)), onCompleted);
        else onCompleted?.Invoke();
    }

    public void CancelScrollToGoalAtIndex(bool performCallback) => scroll.Finish(performCallback);
}
