/*
 * Runs every card as a CardOnPath around the corners in path, which a subclass fills in AddCorners
 * and walks with GetStep. Initialize must come before StartSequence, which shares the cards out
 * over path.Count corners. From then on DoUpdate drives them: it advances each card, sends it on
 * when it arrives, and shows it. When time or the allowance of ways is used up, CancelSequence
 * turns the cards to the exit, and a timer calls Cleanup once they are out.
 */
namespace Game.Winning;

/// <summary>The cards stream along a closed path, from corner to corner, and then leave towards the upper left.</summary>
public abstract class KDRWinningAnimationPath : KDRWinningAnimationBase
{
    private const float ANIMPATH_TOTAL_DURATION = 8;
    private const float ANIMPATH_CANCEL_DURATION = 0.3f;
    private const float ANIMPATH_DEFAULT_CARD_ANIMATION_DURATION = 0.3f;
    private const float ANIM_PATH_CARD_SPEED_FACTOR = 0.65f; // shorter sides of the table in a second
    private const int ANIMPATH_MAX_ANIMATIONS = 1000;
    private const float ANIMPATH_MIN_DURATION = 0.01f;
    /// <summary>
    /// ExitSeconds exceeds the 0.3 seconds of the way out, so cards arrive before Cleanup;
    /// LongestSeconds exceeds the 8 seconds of running plus the exit.
    /// </summary>
    private const float DelayBetweenCards = 0.05f, ExitSeconds = 0.35f, LongestSeconds = 9;

    private CardOnPath[] travellers = [];
    private float runningSeconds;
    private int animCount; // ways that were begun
    private KDRTimerBase? exitTimer;

    /// <summary>The corners, on the table.</summary>
    protected List<Vector2> path { get; } = [];

    public override float GetDuration() => ANIMPATH_TOTAL_DURATION;

    public override void Initialize(ShowTable table)
    {
        base.Initialize(table);
        path.Clear();
        AddCorners();
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;
        base.StartSequence(onComplete);
        isRunning = true;
        StartAnimationTimer(LongestSeconds);
        runningSeconds = animCount = 0;
        SortCardsByRank();
        travellers = [.. cards.Select((card, i) => CreateTraveller(card, GetDepth(cards.Count - 1 - i)))];
        // With four corners, card 5 heads for corner 1 and sets out after 0.25 seconds.
        for (int i = 0; i < travellers.Length; i++)
            AnimateCard(travellers[i], i % path.Count, ANIMPATH_DEFAULT_CARD_ANIMATION_DURATION, delay: DelayBetweenCards * i);
    }

    public override void DoUpdate(KDRTimeVals timeVals)
    {
        runningSeconds += timeVals.deltaGameTime;
        bool isOver = false;
        foreach (CardOnPath traveller in travellers)
        {
            traveller.Advance(timeVals.deltaGameTime);
            // A loop, since a long frame can carry a card past several corners: 0.6 seconds on a
            // way of 0.5 leave 0.1 for the next. During the exit isRunning is false, so nothing is
            // sent on.
            while (isRunning && traveller.HasArrived && !isOver)
            {
                isOver = runningSeconds >= ANIMPATH_TOTAL_DURATION || animCount >= ANIMPATH_MAX_ANIMATIONS;
                if (!isOver) SendOn(traveller);
            }
            traveller.Show();
        }
        // Waits for the loop to end, so that Leave resets the clocks only after each card has had
        // this frame's time.
        if (isOver) CancelSequence(performCallback: true, immediate: false);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate)
        {
            Cleanup(performCallback);
            return;
        }
        // A second gentle cancel changes nothing, and the first one's performCallback stands. An
        // immediate one still cuts the exit short.
        if (!isRunning) return;
        isRunning = false;
        exitTimer = new KDRCountdownTimer(ExitSeconds, _ => Cleanup(performCallback)).Start();
        foreach (CardOnPath traveller in travellers) traveller.Leave(Outside, ANIMPATH_CANCEL_DURATION);
    }

    public override float GetCancelDuration() => ANIMPATH_CANCEL_DURATION;

    protected override void Cleanup(bool performCallback)
    {
        travellers = [];
        // Otherwise an immediate cancel during the exit would be followed by a second Cleanup from
        // the timer.
        exitTimer?.Stop();
        base.Cleanup(performCallback);
    }

    /// <summary>Fills <see cref="path"/>.</summary>
    protected abstract void AddCorners();

    /// <summary>How many corners a card goes on from one that it has reached; backwards, if negative.</summary>
    protected abstract int GetStep(int corner);

    protected virtual float GetSeconds(float distance) => distance / (ANIM_PATH_CARD_SPEED_FACTOR * playfieldRect.SmallerDimension());

    /// <summary>Corners on a circle, as large as the table allows. Angles in radians.</summary>
    protected void GenerateCirclePath(int sideCount, double startingAngle, double angleOffset, bool flipY)
    {
        float radius = (isPortrait ? playfieldRect.Width - cardRect.Width : playfieldRect.Height - cardRect.Height) * 0.5f;
        for (int i = 0; i < sideCount; i++)
        {
            (float sin, float cos) = MathF.SinCos((float)(angleOffset / sideCount * i + startingAngle));
            path.Add(new Vector2(cos, flipY ? -sin : sin) * radius);
        }
        // Centres the corners' bounding box, not the circle: a triangle of radius r reaches r up
        // but only r/2 down, so it moves down by r/4. Needs an empty path beforehand and at least
        // one side.
        Vector2 min = path.Aggregate(Vector2.Min), max = path.Aggregate(Vector2.Max);
        Vector2 toMiddle = playfieldRect.Centre - (min + max) / 2;
        for (int i = 0; i < sideCount; i++) path[i] += toMiddle;
    }

    private CardOnPath CreateTraveller(KDRCard card, float depth)
    {
        if (!TakesFromPile(card)) card.LocalPosition = card.LocalPosition with { Z = depth };
        return new(card, cardScale, depth);
    }

    private void SendOn(CardOnPath traveller)
    {
        int next = (traveller.Corner + GetStep(traveller.Corner)) % path.Count;
        // The remainder keeps the sign: corner 0 with step -1 of 4 gives -1, which becomes 3.
        if (next < 0) next += path.Count;
        float distance = Vector2.Distance(traveller.Place, path[next]);
        // The minimum keeps a way between coinciding corners from taking no time, which would
        // divide by zero in Place.
        AnimateCard(traveller, next, Math.Max(GetSeconds(distance), ANIMPATH_MIN_DURATION));
    }

    private void AnimateCard(CardOnPath traveller, int corner, float seconds, float delay = 0)
    {
        animCount++;
        traveller.Go(corner, path[corner], seconds, delay);
    }
}
