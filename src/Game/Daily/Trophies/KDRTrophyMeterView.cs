using static Game.Daily.KDRDailyChallengesArchives;

namespace Game.Daily;

/// <summary>A month's crowns on their way to the three trophies. A progress modifier shows the month as if it had so many more.</summary>
public sealed class KDRTrophyMeterView : Column
{
    private const float SLIDER_ANIMATION_DURATION = 0.7f, CrownSize = 80;

    private readonly Label crownCountLabel;
    private readonly KDRHorizontalFill progressBar;
    private readonly KDRTMPButton trophyRoomButton;
    private KDRDailyChallengesArchives dailyChallengeArchives = new();

    public KDRTrophyMeterView(bool hasTrophyRoomButton)
    {
        Padding = new(Metrics.RowPadding, Metrics.RowInset, Metrics.RowPadding, Metrics.RowGap);
        Add(new Row
        {
            Align = Anchor.Centre, Spacing = Metrics.IconGap,
            Children =
            [
                crownIcon = new Icon { Art = KDRCrownImageBank.Plain, Size = new(CrownSize) },
                crownCountLabel = new Label { Style = Typography.Value, Tone = Tones.Text, FlexibleWidth = 1 },
                trophyRoomButton = new KDRTMPButton
                {
                    Text = KDRLocalization.Get(LocKey.KDR.VIEW_TROPHY_ROOM), Look = ButtonLook.Quiet, MinHeight = Metrics.QuietButtonHeight, Active = hasTrophyRoomButton,
                },
            ],
        });
        const float Half = KDRTrophyIcon.Side / 2, Above = Half + (Metrics.RowGap - Metrics.ProgressHeight) / 2;
        Add(new Column { Padding = new(0, Above + Metrics.Icon - Metrics.GroupInset, Half, Above), Children = [progressBar = new() { BarTone = ButtonLook.Gold.Normal }] });
        trophyIcons = [.. Enum.GetValues<KDRDailyChallengeTrophyType>().Skip(1).Select(type => progressBar.Add(new KDRTrophyIcon(type)))];
    }

    public Icon crownIcon { get; }

    /// <summary>Bronze, silver, gold.</summary>
    public IReadOnlyList<KDRTrophyIcon> trophyIcons { get; }

    public bool disableLockedTrophies { get; init; } = true;

    public bool enableBadgeText { get; init; } = true;

    public void Init(KDRDailyChallengesArchives? archives) => dailyChallengeArchives = archives ?? dailyChallengeArchives;

    /// <summary>For the button, and for a click anywhere on the meter.</summary>
    public void SetInteractionCallback(Action action) => (TakesInput, Clicked, trophyRoomButton.Clicked) = (true, action, action);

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
        float from = progressBar.FillAmount, to = Share(month, progressModifier);
        var tweener = new KDRGenericTweener(share => progressBar.FillAmount = float.Lerp(from, to, share), SLIDER_ANIMATION_DURATION, easing: TweenEasing.QuadIn, onComplete: () =>
        {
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
        if (dailyChallengeArchives.GetTotalNumberOfTrophiesEarned() < 1 || KDRDailyChallengesManager.instance?.hasViewedFirstTrophy != false) KDRBadge.Remove(trophyRoomButton);
        else if (!trophyRoomButton.Children.OfType<KDRBadge>().Any())
            KDRBadge.Attach(trophyRoomButton)?.SetContent(enableBadgeText ? KDRLocalization.Get(LocKey.KDR.TROPHY_BADGE_TEXT) : "");
    }

    /// <summary>Where the bar ends, in the world.</summary>
    public Vector3 GetParticleEffectTargetPosition()
    {
        Rect bar = progressBar.Rect;
        return progressBar.ToWorld(new(bar.Left + bar.Width * progressBar.FillAmount, bar.Centre.Y, 0));
    }

    private void UpdateTrophyIcons(DateTime month, int progressModifier, bool animated)
    {
        KDRDailyChallengeTrophyType current = dailyChallengeArchives.GetCurrentTrophyForMonth(month, progressModifier);
        foreach (KDRTrophyIcon icon in trophyIcons)
        {
            int needed = GetNumCrownsNeededForTrophy(icon.trophyType, month);
            icon.Anchor = Anchor.At((float)needed / GetMaxNumCrownsForMonth(month), 0.5f);
            icon.Pivot = new(0.5f);
            icon.SetState(month.Month, isDecorated: current == icon.trophyType, disabled: disableLockedTrophies && Crowns(month) < needed);
            icon.SetCrownRequirement(needed);
            if (!animated || Crowns(month) != needed || current != icon.trophyType) continue;
            icon.PlayEarnedAnimation();
            KDRCoreAudioHooks.instance?.trophyEarnedOnMeter.Play();
        }
    }

    private int Crowns(DateTime month) => dailyChallengeArchives.GetNumEarnedCrownsForMonth(month);

    private float Share(DateTime month, int progressModifier) => (float)(Crowns(month) + progressModifier) / GetMaxNumCrownsForMonth(month);
}
