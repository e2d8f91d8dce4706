/*
 * Sends one card per beat to a pile in the middle, waits until the last has landed, and in the
 * final beat spreads all of them along the edges of a frame out of sight. The base class does the
 * counting and calls DoPulse. Under a time limit Pace shortens both the flights and the opening,
 * while the beats keep their length.
 */
namespace Game.Winning;

/// <summary>The cards gather in one pile, which then opens into a frame that grows beyond the window.</summary>
public sealed class KDRWinningAnimationSquareZoomIn : KDRWinningAnimationPulse
{
    private const float CARD_INTRO_TWEEN_DURATION = 1, BASE_PULSE_DURATION = 0.025f, FINAL_PULSE_DURATION = 4;
    private const float QuickestPace = 0.05f;

    public KDRWinningAnimationSquareZoomIn() => fastForwardTweenersOnCancel = true;

    protected override int pulseCount => cards.Count + 1;

    /// <summary>
    /// The last card's beat also lasts as long as its flight, so that the pile is complete before
    /// it opens.
    /// </summary>
    protected override float pulseDuration =>
        IsLastPulse ? FinalDuration : BASE_PULSE_DURATION + (currentPulse == cards.Count ? IntroDuration : 0);

    /// <summary>A time limit shortens the flights, but not the time from card to card.</summary>
    private float Pace =>
        IsLimited ? Math.Max(QuickestPace, 1 - (GetDuration() - timeLimit) / (CARD_INTRO_TWEEN_DURATION + FINAL_PULSE_DURATION)) : 1;

    private float IntroDuration => Pace * CARD_INTRO_TWEEN_DURATION;

    private float FinalDuration => Pace * FINAL_PULSE_DURATION;

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        // Cards that haven't set out yet have no goal to jump to, so they are put on the pile by
        // hand; then the base opens it.
        for (int i = 0; isRunning && !immediate && i < cards.Count; i++) cards[i].LocalPosition = PlaceInPile(i);
        base.CancelSequence(performCallback, immediate);
    }

    /// <summary>
    /// Must not use the paced durations, because Pace is worked out from this. 52 cards take 53 *
    /// 0.025 + 1 + 4 = 6.325 seconds; a limit of 5 then gives a pace of 0.735.
    /// </summary>
    public override float GetDuration() => pulseCount * BASE_PULSE_DURATION + CARD_INTRO_TWEEN_DURATION + FINAL_PULSE_DURATION;

    public override float GetCancelDuration() => IsLimited ? 0 : FinalDuration;

    protected override void DoPulse()
    {
        if (!IsLastPulse)
        {
            AnimateCardPosition(cards[currentPulse - 1], PlaceInPile(currentPulse - 1), IntroDuration, TweenEasing.IOSEaseInOut);
            return;
        }
        Rect frame = table.OutOfSight;
        ReadOnlySpan<Vector2> corners = [new(frame.Left, frame.Top), frame.Max, new(frame.Right, frame.Bottom), frame.Min];
        // With 52 cards each side gets 13: card 20 is on side 1, 7/13 of the way down the right
        // edge. Cards left over by the division stay on the last side.
        int perSide = cards.Count / corners.Length;
        for (int i = 0; i < cards.Count; i++)
        {
            int side = Math.Min(i / perSide, corners.Length - 1);
            Vector2 place = Vector2.Lerp(corners[side], corners[(side + 1) % corners.Length], (float)i / perSide - side);
            AnimateCardPosition(cards[i], place, FinalDuration, TweenEasing.IOSEaseInOut, fastForwardPreviousTweener: true);
        }
    }

    private Vector3 PlaceInPile(int index) => new(playfieldRect.Centre, BehindPiles + cards.Count - index);
}
