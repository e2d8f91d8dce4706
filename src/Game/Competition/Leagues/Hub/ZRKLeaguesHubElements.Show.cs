/*
 * Plays the hub's show after a game as a chain of tweens, each started by the completion of the
 * one before. StartEndGameShow sends the badge off and schedules the count and the landing; then
 * come AnimateParticipantsNewRankPositions, FadeChanges and OnChangesFaded. From there either the
 * promotion popup opens or SetupNextGameContentAnimation brings the opponents and EndShow frees
 * the hub. Every tween goes through Play into showTweeners, so that one call can stop them all.
 * The lines must first have been filled by Refresh, with their old positions if the climb is to be
 * seen.
 */
using static Game.Competition.ZRKLeaguesPointsTallyBadge;

namespace Game.Competition;

// After a game: its points fly in and are counted, the player's line climbs, the marks fade. Then he is promoted, or his
// next opponents come. Each step starts the next one.
public sealed partial class ZRKLeaguesHubElements
{
    private const float POINTS_NUMBER_LABEL_Y_TRAVEL_DISTANCE = 20, POINTS_NUMBER_LABEL_Y_TRAVEL_DURATION = 0.1f;
    private const float NEXT_GAME_OPEN_DELAY_ANIM = 0.8f, POINTS_DISAPPEAR_DELAY_ANIM = 1.2f, POINTS_DISAPPEAR_DURATION = 0.3f;
    private const float OUTRANK_PARTICIPANT_ANIM_DURATION = 0.4f, PROMOTED_FLOW_DELAY = 0.75f;
    /// <summary>
    /// The moment the flying badge reaches the player's line, counted from the start of the show.
    /// The landing and the count are both timed by it.
    /// </summary>
    private const float ArrivalSeconds = BADGE_TRANSITION_DELAY_TIME + BADGE_TRANSITION_ANIM_TIME;
    private const float LandingSeconds = 0.3f, LandingScale = 1.35f, OpponentsSeconds = 0.6f;

    /// <summary>
    /// Finished tweeners stay here too, until the next cancel empties the list.
    /// </summary>
    private readonly List<KDRTweenerBase> showTweeners = [];

    /// <summary>The hub takes no clicks meanwhile.</summary>
    public bool IsShowRunning => !buttonClose.Active;

    private ZRKLeaguesHubLeaderboardLineItemView PlayerLine => leaderboard.player;

    /// <summary>
    /// Rank 1 is the top, so a fall in the number is a climb: from 5 to 3 is true, from 3 to 3
    /// false. A promoting player does not climb within the list.
    /// </summary>
    private bool HasPlayerClimbed => PlayerLine.tierRank < PlayerLine.previousTierRank && !PlayerLine.currentParticipant.isPromoting;

    public void StartEndGameShow()
    {
        // Comes first because it also ends the running state, which is set again below.
        CancelAllLeaderboardHubAnimations();
        Play(new KDRGenericTweener(BADGE_TRANSITION_DELAY_TIME, () => Leagues.uiManager.leaguesPointsTallyBadge?.SetBadgeToTravelToDestination(PlayerLine.pointsBadge)));
        foreach (ZRKLeaguesHubLeaderboardLineItemView line in leaderboard.bots) line.SetChangesAlpha(1);
        // The player's own badge stays hidden until the travelling one arrives; the landing tween
        // reveals it as it begins.
        PlayerLine.SetChangesAlpha(0);
        nextGame.SetIsWaiting(true);
        SetShowRunning(true);
        CountPoints(PlayerLine.currentParticipant.previousPoints, PlayerLine.currentParticipant.currentPoints);
        Play(new KDRGenericTweener(factor => PlayerLine.pointsBadge.Scale = float.Lerp(LandingScale, 1, factor), LandingSeconds, ArrivalSeconds,
            onComplete: AnimateParticipantsNewRankPositions), onBegan: () => PlayerLine.SetChangesAlpha(1));
        // Without a climb to show, the lines take their new places at once.
        if (!HasPlayerClimbed) leaderboard.PositionLeaderboardParticipants();
    }

    public void AnimateParticipantsNewRankPositions()
    {
        if (!HasPlayerClimbed)
        {
            leaderboard.PositionLeaderboardParticipants();
            // A promoting player whose badge has already faded is not faded again, since that
            // would lead back to the promotion step.
            if (!PlayerLine.currentParticipant.isPromoting || PlayerLine.pointsBadge.Opacity > 0) FadeChanges();
            return;
        }
        // For a climb from 5 to 3 this is 2 * 0.4 = 0.8 seconds.
        float seconds = (PlayerLine.previousTierRank - PlayerLine.tierRank) * OUTRANK_PARTICIPANT_ANIM_DURATION;
        // Bots whose rank lies between the player's new and old one, both included: for 5 to 3,
        // ranks 3 to 5. They are reversed, so the last of them in the list moves first.
        ZRKLeaguesHubLeaderboardLineItemView[] passed = [.. leaderboard.bots.Where(line => line.ParticipantOutRanked(PlayerLine)).Reverse()];
        foreach ((int index, ZRKLeaguesHubLeaderboardLineItemView line) in passed.Index())
        {
            // Starts are spread evenly over the climb: two bots in 0.8 seconds start at 0 and 0.4,
            // and the second arrives together with the player.
            Play(line.GetParticipantRankTransitionTweener(line.Bottom, leaderboard.GetLeaderboardParticipantHeight(line.tierRank, isAbovePlayer: false),
                    OUTRANK_PARTICIPANT_ANIM_DURATION, seconds / passed.Length * index, TweenEasing.Linear),
                onBegan: () => ZRKLeaguesManager.PlayAudioIndex(ZRKLeaguesAudioType.PlayerPassSounds, index, repeatLast: true));
        }
        KDRTweenerBase climb = PlayerLine.GetParticipantRankTransitionTweener(
            PlayerLine.Bottom, leaderboard.GetLeaderboardPlayerParticipantHeight(PlayerLine.tierRank), seconds, 0, TweenEasing.IOSEaseInOut);
        climb.SetOnTweenCompleted(FadeChanges);
        Play(climb);
    }

    /// <summary>The last step of a show that runs.</summary>
    public void SetupNextGameContentAnimation()
    {
        // The controller can call this at any time; without a running show it does nothing.
        if (!IsShowRunning) return;
        nextGame.SetIsWaiting(true);
        Play(new KDRGenericTweener(nextGame.ShowOpponentsArriving, OpponentsSeconds, NEXT_GAME_OPEN_DELAY_ANIM, onComplete: EndShow), onBegan: () =>
        {
            nextGame.SetIsWaiting(false);
            ZRKLeaguesManager.PlayAudio(ZRKLeaguesAudioType.OpponentsReadySound);
        });
    }

    /// <summary>Nothing follows, and the hub can be used. What is seen is right after the next <see cref="Refresh"/>.</summary>
    public void CancelAllLeaderboardHubAnimations()
    {
        // Completion callbacks are suppressed because they would start the next step of the chain.
        foreach (KDRTweenerBase tweener in showTweeners) tweener.Remove(tweenValueToEnd: false, callOnComplete: false);
        showTweeners.Clear();
        SetShowRunning(false);
    }

    private void CountPoints(int from, int to)
    {
        // The line was filled with the new points, so the old ones are put back before the count.
        PlayerLine.UpdatePlayerPointsNumberLabel(from);
        ZRKLeaguesAudioType sounds = to > from ? ZRKLeaguesAudioType.GainPointsSounds : ZRKLeaguesAudioType.LosePointsSounds;
        foreach (int jump in Enumerable.Range(0, Math.Abs(to - from)))
        {
            // Each point is one hop up and back, 0.2 seconds in all. From 10 to 7 the label shows
            // 9, 8 and 7, starting 0, 0.2 and 0.4 seconds after the arrival. Equal points give no
            // hops. The later steps do not wait for the count.
            Play(new KDRAnchoredPositionTweener(Vector2.Zero, new(0, POINTS_NUMBER_LABEL_Y_TRAVEL_DISTANCE), PlayerLine.pointsBadge.label,
                POINTS_NUMBER_LABEL_Y_TRAVEL_DURATION, ArrivalSeconds + 2 * POINTS_NUMBER_LABEL_Y_TRAVEL_DURATION * jump, style: PlayStyle.PingPongOnce), onBegan: () =>
            {
                PlayerLine.UpdatePlayerPointsNumberLabel(from + Math.Sign(to - from) * (jump + 1));
                ZRKLeaguesManager.PlayAudioIndex(sounds, jump, repeatLast: false);
            });
        }
    }

    /// <summary>
    /// Bots lose arrow and badge, the player only his badge, so his arrow remains.
    /// </summary>
    private void FadeChanges() => Play(new KDRGenericTweener(factor =>
    {
        for (int i = 0; i < leaderboard.bots.Count; i++) leaderboard.bots[i].SetChangesAlpha(1 - factor);
        PlayerLine.SetPointsBadgeAlpha(1 - factor);
    }, POINTS_DISAPPEAR_DURATION, POINTS_DISAPPEAR_DELAY_ANIM, onComplete: OnChangesFaded));

    private void OnChangesFaded()
    {
        // The show still counts as running while the promotion is up; only
        // SetupNextGameContentAnimation leads on to EndShow.
        if (Leagues.humanPlayerParticipantData.ShouldPromote()) Play(new KDRGenericTweener(PROMOTED_FLOW_DELAY, Leagues.UpdateLeaguesPromotionDataAndDisplayPopup));
        else SetupNextGameContentAnimation();
    }

    private void EndShow()
    {
        if (leaderboard.isPlayerCoveredByFooterPopUp) Play(leaderboard.ScrollLeaderboardToTopOfFooter());
        SetShowRunning(false);
        Leagues.ShowLeaguesInfoPopupIfNeeded();
    }

    /// <summary>
    /// The close button's visibility is the running flag, so anything else that changed it would
    /// make IsShowRunning wrong.
    /// </summary>
    private void SetShowRunning(bool isRunning) => SetAllButtonsInteractable(buttonClose.Active = !isRunning);

    private void Play(KDRTweenerBase tweener, KDRTweenerBase.OnTweenBeganCallback? onBegan = null)
    {
        // Attached before Start, so that a tween without delay cannot begin unheard.
        tweener.onTweenBegan += onBegan;
        showTweeners.Add(tweener);
        tweener.Start();
    }
}
