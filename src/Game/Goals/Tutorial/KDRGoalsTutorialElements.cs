/*
 * Builds the three pages of the goals tutorial and runs the sample on the first. The sample is a
 * loop of callbacks: StartAnimation ticks the goal and its bonus cell, AnimateReset clears both,
 * and each starts the other after a delay on the one shared timeline.
 */
namespace Game.Goals;

/// <summary>On the first page a sample goal is checked off again and again.</summary>
public sealed class KDRGoalsTutorialElements : TutorialElements
{
    private const float RESET_DELAY_TIME = 1.5f, RESTART_DELAY_TIME = 1;
    private const int ANIMATED_GOAL_INDEX = 0, SampleReward = 100;
    private const float PictureDisc = 280, PictureIcon = 170;

    private readonly KDRGoalView goalView = new(ANIMATED_GOAL_INDEX) { isMuted = true, BlocksInput = false };
    /// <summary>
    /// Without a goals manager the bonus is shown as 0.
    /// </summary>
    private readonly BonusBand bonus = new() { Experience = KDRGoalsManager.instance?.bonusExperience ?? 0 };
    private readonly Timeline pause;

    public KDRGoalsTutorialElements()
    {
        // A field initializer can't use "this", so the timeline is made here.
        pause = new(this);
        goalView.buttonSkip.Active = goalView.buttonPlay.Active = false; // the tick needs less room
        SetPages(
        [
            Page(LocKey.KDR.GOAL_INFO_POPUP_DESC, new Column { FlexibleWidth = 1, Spacing = Metrics.RowGap, Children = [goalView, bonus] }),
            Page(LocKey.KDR.GOAL_INFO_POPUP_PAYING, Disc("icons/coin", goalNumber: 3)),
            Page(LocKey.KDR.GOAL_INFO_POPUP_SKIPPING, Disc("icons/shuffle", goalNumber: 1), button: KDRLocalization.Get(LocKey.KDR.LETS_GO)),
        ]);
        foreach (KDRPaginatedPopupPage page in GetPages()) page.Align = Anchor.Centre;
    }

    /// <summary>
    /// The same index picks the goal and its cell, so both ticks belong to one goal.
    /// </summary>
    private GoalCell Cell => bonus.Cells[ANIMATED_GOAL_INDEX];

    public void SetGoalDescText(string text) => goalView.ShowTexts(text, SampleReward);

    /// <summary>It goes on for as long as the popup lives.</summary>
    public void StartAnimation()
    {
        Cell.AnimateCheckOff();
        // The delay counts from the end of the goal's own animation; the cell's tick isn't waited
        // for.
        goalView.AnimateGoalCompletion(() => pause.Play(RESET_DELAY_TIME, null, AnimateReset));
    }

    private void AnimateReset()
    {
        // Here it is the cell's fade that leads on to the next round, one second after it ends;
        // the goal view gets no callback.
        Cell.SetChecked(false, CheckMark.FadeSeconds, () => pause.Play(RESTART_DELAY_TIME, null, StartAnimation));
        goalView.AnimateModelToNew(null);
    }

    private static KDRPaginatedPopupPage Page(LocKey.KDR text, Element picture, string button = "") =>
        new() { pageText = KDRLocalization.Get(text), Picture = picture, pageButtonLabelText = button };

    private static Box Disc(string icon, int goalNumber) => new()
    {
        Size = new(PictureDisc), Radius = PictureDisc, Tone = KDRGoalColors.Of(goalNumber),
        Children = [new Icon { Art = icon, Size = new(PictureIcon), Tone = Tones.OnAccent }],
    };
}
