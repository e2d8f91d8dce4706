/*
 * Runs the crown's show as a chain of callbacks: each step starts a clip, a flight or a pause
 * whose end calls the next one, from StartSequence over the calendar's day and the meter to
 * DismissCalendar. The tweeners go through Run, After, Play or Own of the base class, which lets
 * OnAnimationComplete stop what is still running after a skip or a cancel. Day and meter first
 * show the state before the win, and change when the crown reaches them.
 */
using Game.Winning;

namespace Game.Daily;

/// <summary>The crown appears, lands on its day, goes on to the meter and raises it. The methods stand in the order of their turns.</summary>
public sealed class KDRCrownVictoryAnimationSequence(KDRDealBase completedDeal, KDRDailyChallengeVictoryAnimation banner)
    : KDRDailyChallengeVictoryAnimationSequence(completedDeal, banner)
{
    private const float
        CROWN_TO_CALENDAR_ANIMATION_DURATION = 0.5f,
        CROWN_TO_TROPHY_METER_ANIMATION_DURATION = 0.5f,
        CROWN_TO_TROPHY_METER_ANIMATION_DELAY = 0.6f,
        CROWN_FADE_OUT_ANIMATION_DURATION = 0.2f,
        GHOST_CROWN_POSITION_ANIMATION_DURATION = 0.7f,
        GHOST_CROWN_POSITION_ANIMATION_DELAY = 0.6f,
        GHOST_CROWN_FADE_OUT_ANIMATION_DURATION = 0.2f,
        SPARKLE_END_DELAY = 0.3f,
        DISMISS_PAUSE_DURATION = 1.5f,
        SecondsBetweenClips = 2;

    private KDRDailyChallengesEndGameCalendarController Controller => victoryUI.calendarController;

    private KDRDailyChallengesEndGameCalendarElements Month => Controller.currentlyDisplayedElement;

    private KDRDailyChallengeDayIcon dayIcon => Month.calendar.GetDayIconForDate(Day);

    private KDRTrophyMeterView Meter => Month.trophyMeter;

    /// <summary>
    /// The fade over PanelOut and the clip HalfB run side by side, so the longer one counts: 1.1 +
    /// 2 + at least 0.3 gives 3.4 seconds or more.
    /// </summary>
    public override float GetDuration() => ChallengeClips.HalfA.Length + SecondsBetweenClips + Math.Max(Motion.PanelOut, ChallengeClips.HalfB.Length);

    public override void StartSequence(Action? onComplete)
    {
        base.StartSequence(onComplete);
        Sounds?.crownAppear.Play();
        Month.calendar.Init(KDRServerTimeManager.instance, Archives);
        Month.SelectDay(Day);
        Meter.Init(Archives);
        // The meter starts one short, as it stood before this win, so that the crown has something
        // to raise.
        Meter.SetStateImmediate(Day, progressModifier: -1);
        victoryUI.SetHeaderText("", KDRVictoryAnimation.VictoryColor.Golden, new(1, 1));
        victoryUI.SetSubheaderText("", new(1, 1));
        // This also resets the banner, hides the calendar and scales the picture to 0, so it has
        // to come before HalfA, which lets the picture grow.
        victoryUI.SetCrownView(KDRCrownImageBank.ImageFor(Archives.GetStatusForDay(Day)));
        Play(victoryUI.victoryAnimation, ChallengeClips.HalfA, ShowCalendar);
        if (UI.tapToSkipEnabled) UI.SetTapToSkipVisibility(true);
    }

    /// <summary>
    /// Reached from the last clip and from a cancel or skip at any step, so the calendar is put
    /// away here and not in DismissCalendar. The base call comes last because it starts the next
    /// step, which may use the same banner.
    /// </summary>
    protected override void OnAnimationComplete()
    {
        Controller.Active = false;
        Controller.ViewWasDismissed();
        base.OnAnimationComplete();
    }

    private void ShowCalendar()
    {
        Controller.Active = true;
        FadeOut(victoryUI.emblem, Motion.PanelOut); // the crown goes on alone
        dayIcon.SetData(Day, KDRDailyChallengeStatus.Viewed); // until the crown lands
        Run(UI.CreateTweener(Controller, Presentations.Panel.presentParameters, completion: OnCalendarViewDisplayed)!); // it has a clip
        if (!KDRUIManager.isPortrait) UI.SetTapToSkipVisibility(false); // it would lie on the meter
    }

    private void OnCalendarViewDisplayed()
    {
        Sounds?.crownDrop.Play();
        FlyCrown(dayIcon, dayIcon.GetImageDimensions().Y, CROWN_TO_CALENDAR_ANIMATION_DURATION, TweenEasing.Linear, OnCrownMovedToCalendar);
    }

    private void OnCrownMovedToCalendar()
    {
        Month.calendar.Refresh();
        Play(victoryUI.iconAnimation, ChallengeClips.CrownPulse, () => After(CROWN_TO_TROPHY_METER_ANIMATION_DELAY, OnCrownPulseAnimationComplete));
        if (!KDRGameManagerBase.instance!.baseSettings.isReducedAnimationsEnabled) victoryUI.iconParticles.Play();
    }

    private void OnCrownPulseAnimationComplete() =>
        FlyCrown(Meter.crownIcon, Meter.crownIcon.Height, CROWN_TO_TROPHY_METER_ANIMATION_DURATION, TweenEasing.SineIn, OnCrownMovedToTrophyMeter);

    private void OnCrownMovedToTrophyMeter()
    {
        // With a modifier of 0 the win now counts. The number changes at once; the bar waits for
        // AnimateState, when the ghost crown has arrived.
        Meter.UpdateCounterLabel(Day, progressModifier: 0);
        Sounds?.dcNumberIncrease.Play();
        Play(victoryUI.iconAnimation, ChallengeClips.CrownAtMeter);
        FadeOut(victoryUI.iconView, CROWN_FADE_OUT_ANIMATION_DURATION);
        After(GHOST_CROWN_POSITION_ANIMATION_DELAY, FlyGhostCrown);
    }

    private void FlyGhostCrown()
    {
        Icon ghost = victoryUI.ghostCrown;
        (ghost.Active, ghost.Opacity, ghost.Size) = (true, 1, Meter.crownIcon.Size);
        Sounds?.crownMoveOnMeter.Play();
        Vector3 from = victoryUI.iconRoot.WorldPosition;
        // The start is read once, but the target is asked for at each step, so the ghost still
        // arrives if the meter moves meanwhile.
        Run(new KDRGenericTweener(share => Place(ghost, Vector3.Lerp(from, Meter.GetParticleEffectTargetPosition(), share)),
            GHOST_CROWN_POSITION_ANIMATION_DURATION, easing: TweenEasing.QuadIn, onComplete: OnCrownAnimationComplete));
    }

    private void OnCrownAnimationComplete()
    {
        // Two strands run side by side from here. This one only ends the sparkles and the ghost;
        // the one that AnimateState starts leads on to DismissCalendar.
        After(SPARKLE_END_DELAY, () =>
        {
            victoryUI.iconParticles.Stop();
            FadeOut(victoryUI.ghostCrown, GHOST_CROWN_FADE_OUT_ANIMATION_DURATION);
        });
        // Own and not Run, because AnimateState hands back a tweener that is already running; it
        // still has to be listed to be stopped on a cancel.
        Own(Meter.AnimateState(Day, progressModifier: 0, () => After(DISMISS_PAUSE_DURATION, DismissCalendar)));
    }

    private void DismissCalendar()
    {
        victoryUI.iconRoot.Active = false;
        UI.FadeFromPresentPicture(Motion.PanelOut);
        Run(UI.CreateTweener(Controller, Presentations.Panel.dismissParameters)!);
        // The end of this clip closes the sequence; the panel's tweener above has no callback.
        Play(victoryUI.victoryAnimation, ChallengeClips.HalfB, OnAnimationComplete);
    }

    /// <summary>
    /// Moves and scales the crown together, from wherever the last flight left it. The goal's
    /// centre is worked out anew at each step, so a goal that is still moving is met. The final
    /// scale is the wanted height over the crown's own: with a view 300 high, an icon of 60 gives
    /// 0.2, and the next flight starts from that 0.2.
    /// </summary>
    private void FlyCrown(Element goal, float height, float seconds, TweenEasing easing, KDRTweenerBase.OnTweenCompletedCallback next)
    {
        Element crown = victoryUI.iconRoot;
        (Vector3 from, float scale) = (crown.WorldPosition, crown.Scale);
        Run(new KDRGenericTweener(share =>
        {
            Place(crown, Vector3.Lerp(from, goal.ToWorld(new(goal.Rect.Centre, 0)), share));
            crown.Scale = float.Lerp(scale, height / victoryUI.iconView.Height, share);
        }, seconds, easing: easing, onComplete: next));
    }

    // the sparkles go where the crown goes
    private void Place(Element crown, Vector3 place) => crown.WorldPosition = victoryUI.iconParticles.WorldPosition = place;

    private void FadeOut(Element crown, float seconds) => Run(new KDRCanvasGroupAlphaTweener(1, 0, crown, seconds));
}
