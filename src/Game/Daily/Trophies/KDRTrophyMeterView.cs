/*
 * Shows one month's crowns as a counter and a bar, with a cup for each trophy near the point of
 * the bar where it is won. Init hands over the archives; SetStateImmediate or AnimateState then
 * read them for a month and pass the results to the counter, the bar and the cups.
 * UpdateTrophyIcons only notes each cup's Share and which cup is lit, and LateUpdate turns both
 * into positions, as these depend on the current width. Neither month nor modifier is stored, so
 * callers pass them each time.
 */
using static Game.Daily.KDRDailyChallengesArchives;

namespace Game.Daily;

/// <summary>A month's crowns on their way to the three trophies, which wait on a shelf. A progress modifier shows the month as
/// if it had so many more.</summary>
public sealed class KDRTrophyMeterView : Column
{
    private const float SLIDER_ANIMATION_DURATION = 0.7f, CrownSize = 80, HeaderHeight = 140, BoardHeight = 150, ProgressTop = 40;
    private const float CupSide = 430, SmallCupSide = 215, RoomOverCups = 24, EndOfShelf = 24;
    private const float NextOpacity = 0.75f, LaterOpacity = 0.34f;

    private readonly Label crownCountLabel, totalLabel;
    private readonly KDRHorizontalFill progressBar;
    private readonly ShelfPiece shelf;
    private readonly Box disc;
    private readonly KDRListViewEntryViewLink trophyRoomRow = new();
    private KDRDailyChallengesArchives dailyChallengeArchives = new();
    /// <summary>
    /// The cup that the disc stands behind: the first locked one, or the last cup when none is
    /// locked. Null until UpdateTrophyIcons has run, and so long LateUpdate leaves the disc where
    /// it is.
    /// </summary>
    private KDRTrophyIcon? lit;
    /// <summary>
    /// Remembers what the row shows, so that UpdateButtonBadge touches the row only on a change.
    /// </summary>
    private bool hasBadge;

    public KDRTrophyMeterView(bool hasTrophyRoomButton)
    {
        Padding = new(hasTrophyRoomButton ? Metrics.LineWidth : 0, 0); // of the card's line
        Add(new Row
        {
            MinHeight = HeaderHeight, Align = Anchor.Centre, Spacing = Metrics.IconGap, Padding = new(Metrics.RowPadding, 0),
            Children =
            [
                crownIcon = new Icon { Art = KDRCrownImageBank.Plain, Size = new(CrownSize) },
                crownCountLabel = new Label { Style = Typography.ScreenTitle, Tone = Tones.Text, FlexibleWidth = 1 },
                totalLabel = new Label { Style = Typography.RowValue, Tone = Tones.TextSoft },
            ],
        });
        float side = hasTrophyRoomButton ? CupSide : SmallCupSide;
        shelf = Add(new ShelfPiece { FlexibleHeight = hasTrophyRoomButton ? 1 : 0 });
        (shelf.Niche.MinHeight, shelf.Board.MinHeight) = (side + RoomOverCups, BoardHeight);
        disc = shelf.AddDisc();
        disc.Active = hasTrophyRoomButton;
        shelf.Board.Add(progressBar = new()
        {
            Anchor = Anchor.FillTop, SizeDelta = new(-2 * Metrics.RowPadding, Metrics.ProgressHeight), AnchoredPosition = new(0, -ProgressTop),
            BarTone = ButtonLook.Gold.Normal, TrackTone = Tones.ChromePressed,
        });
        // GetValues sorts by value, so Skip(1) drops None and the cups run from the lowest trophy
        // to the highest. UpdateTrophyIcons and LateUpdate both rely on that order.
        trophyIcons = [.. Enum.GetValues<KDRDailyChallengeTrophyType>().Skip(1).Select(type => new KDRTrophyIcon(type, shelf, side))];
        if (!hasTrophyRoomButton)
        {
            shelf.MoveToBack(); // a panel ends with the crowns
            return;
        }
        // Without the button the row still exists and takes its data and badge, but it isn't part
        // of the view.
        Add(trophyRoomRow);
        trophyRoomRow.ShowPlace(isFirst: true, isLast: true);
    }

    public Icon crownIcon { get; }

    /// <summary>Bronze, silver, gold.</summary>
    public IReadOnlyList<KDRTrophyIcon> trophyIcons { get; }

    /// <summary>
    /// If false, no cup counts as locked: all stand at full opacity and the disc goes to the last
    /// one.
    /// </summary>
    public bool disableLockedTrophies { get; init; } = true;

    public bool enableBadgeText { get; init; } = true;

    /// <summary>
    /// Null keeps the archives already held, at first an empty set. Nothing is redrawn until the
    /// next state call.
    /// </summary>
    public void Init(KDRDailyChallengesArchives? archives) => dailyChallengeArchives = archives ?? dailyChallengeArchives;

    /// <summary>For the row below the shelf, and for a click anywhere on the meter.</summary>
    public void SetInteractionCallback(Action action)
    {
        (TakesInput, Clicked) = (true, action);
        trophyRoomRow.PopulateWithData(new KDRListViewEntryModelLink
        {
            name = KDRLocalization.Get(LocKey.KDR.VIEW_TROPHY_ROOM), icon = "icons/trophy", onSelected = action,
        });
    }

    /// <summary>Crowns of all months.</summary>
    public void ShowTotal(string text) => totalLabel.Text = text;

    public void SetStateImmediate(DateTime month, int progressModifier)
    {
        progressBar.FillAmount = Share(month, progressModifier);
        UpdateCounterLabel(month, progressModifier);
        UpdateTrophyIcons(month, progressModifier, animated: false);
        UpdateButtonBadge();
    }

    /// <summary>Answers the tweener, which has been started.</summary>
    public KDRTweenerBase AnimateState(DateTime month, int progressModifier, Action? onAnimationComplete)
    {
        UpdateCounterLabel(month, progressModifier);
        // Starts from what the bar shows now, so a new run goes on from there without a jump. From
        // 0.3 to 0.4, a share of 0.5 gives 0.35.
        float from = progressBar.FillAmount, to = Share(month, progressModifier);
        var tweener = new KDRGenericTweener(share => progressBar.FillAmount = float.Lerp(from, to, share), SLIDER_ANIMATION_DURATION, easing: TweenEasing.QuadIn, onComplete: () =>
        {
            // The cups change only once the bar has arrived, whereas the counter has shown the new
            // number since the start. The caller's action comes after both.
            UpdateTrophyIcons(month, progressModifier, animated: true);
            onAnimationComplete?.Invoke();
        });
        tweener.Start();
        return tweener;
    }

    public void UpdateCounterLabel(DateTime month, int progressModifier) =>
        crownCountLabel.Text = KDRLocalization.Get(LocKey.KDR.CROWN_COUNTER, Crowns(month) + progressModifier, GetMaxNumCrownsForMonth(month));

    /// <summary>The first trophy calls for a visit to the trophy room.</summary>
    public void UpdateButtonBadge()
    {
        // Without a manager the comparison is null == false, which is false, so there is no badge.
        bool calls = dailyChallengeArchives.GetTotalNumberOfTrophiesEarned() >= 1 && KDRDailyChallengesManager.instance?.hasViewedFirstTrophy == false;
        if (calls == hasBadge) return;
        hasBadge = calls;
        if (calls) trophyRoomRow.AddBadge(enableBadgeText ? KDRLocalization.Get(LocKey.KDR.TROPHY_BADGE_TEXT) : "");
        else trophyRoomRow.RemoveBadgeFromButton();
    }

    /// <summary>Where the bar ends, in the world.</summary>
    public Vector3 GetParticleEffectTargetPosition()
    {
        // Follows the fill as it is at this moment, also in the middle of an animation. With Left
        // 0, Width 800 and a fill of 0.25 the point is at 200 in the bar's own space.
        Rect bar = progressBar.Rect;
        return progressBar.ToWorld(new(bar.Left + bar.Width * progressBar.FillAmount, bar.Centre.Y, 0));
    }

    /// <summary>Each cup stands where the bar will reach it, as far as there is room.</summary>
    protected override void LateUpdate(float seconds)
    {
        float end = shelf.Width - EndOfShelf;
        // From the last cup to the first, because StandAt answers a cup's left edge, which is the
        // limit for the cup before it. With a side of 430, half a cup is 178.45: if the end is
        // 1000 and the last cup wants 950, it stands at 821.55 and the next may reach only to
        // 643.1.
        for (int i = trophyIcons.Count - 1; i >= 0; i--)
        {
            KDRTrophyIcon icon = trophyIcons[i];
            end = icon.StandAt(Metrics.RowPadding + icon.Share * progressBar.Width, end);
            // A cup's X counts from the left end but the disc's from the middle, so half the width
            // is taken off: 821.55 on a shelf 1000 wide becomes 321.55.
            if (icon == lit) disc.AnchoredPosition = disc.AnchoredPosition with { X = icon.AnchoredPosition.X - shelf.Width / 2 };
        }
    }

    private void UpdateTrophyIcons(DateTime month, int progressModifier, bool animated)
    {
        KDRDailyChallengeTrophyType current = dailyChallengeArchives.GetCurrentTrophyForMonth(month, progressModifier);
        lit = null;
        foreach (KDRTrophyIcon icon in trophyIcons)
        {
            int needed = GetNumCrownsNeededForTrophy(icon.trophyType, month);
            bool isLocked = disableLockedTrophies && Crowns(month) < needed;
            icon.SetState(month.Month, isDecorated: current == icon.trophyType, disabled: isLocked);
            // Must come before lit is set below: while lit is null, this is the first locked cup.
            // With only bronze won, the opacities are 1, 0.75 and 0.34.
            icon.Opacity = !isLocked ? 1 : lit is null ? NextOpacity : LaterOpacity;
            if (isLocked) lit ??= icon;
            // Uses the same divisor as the bar's Share, so that bar and cup meet when the crowns
            // equal the need: 15 of 30 puts the cup at 0.5.
            icon.Share = (float)needed / GetMaxNumCrownsForMonth(month);
            icon.SetCrownRequirement(needed);
            // Equality, not "at least", keeps the cup from being celebrated again with each later
            // crown.
            if (!animated || Crowns(month) != needed || current != icon.trophyType) continue;
            icon.PlayEarnedAnimation();
            KDRCoreAudioHooks.instance?.trophyEarnedOnMeter.Play();
        }
        lit ??= trophyIcons[^1];
    }

    private int Crowns(DateTime month) => dailyChallengeArchives.GetNumEarnedCrownsForMonth(month);

    /// <summary>
    /// The cast comes before the division, which would otherwise drop the fraction: (12 + 3) of 30
    /// is 0.5.
    /// </summary>
    private float Share(DateTime month, int progressModifier) => (float)(Crowns(month) + progressModifier) / GetMaxNumCrownsForMonth(month);
}
