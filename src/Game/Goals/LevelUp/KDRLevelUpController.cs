using Engine.Drawing.Particles;

namespace Game.Goals;

/// <summary>The new level on a golden disc, and the title that comes with it.</summary>
public sealed class KDRLevelUpElements : PanelElements
{
    public const float significantLevelAnimationLength = 7;

    private const float DiscSize = 280;

    private readonly Label number, txtLevel;
    private readonly GoldBand txtReward;
    private readonly Emitter celebration;

    public KDRLevelUpElements()
    {
        var picture = new MessageBoxPicture();
        picture.Show(new Box
        {
            Size = new(DiscSize), Radius = DiscSize, Tone = ButtonLook.Gold.Normal,
            Children =
            [
                celebration = new Emitter
                {
                    Art = ["icons/star-full"], StartColor = Tones.Glow.Now, Burst = 24, PerSecond = 16, Duration = significantLevelAnimationLength - 2,
                    Lifetime = new(1.2f, 2), Size = new(36, 84), Speed = new(600, 1400), Direction = new(15, 165), ShapeRadius = DiscSize / 2,
                    Spin = new(-160, 160), Gravity = 700, Drag = 1.2f, EndSize = 0.6f,
                },
                number = new Label
                {
                    Anchor = Anchor.Fill, Margins = new(Metrics.RowGap), Style = Typography.Banner with { Size = 140, LineHeight = 170 },
                    Tone = ButtonLook.Gold.Text, Align = Anchor.Centre,
                },
            ],
        });
        Panel = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = Metrics.GroupGap,
            Children =
            [
                picture,
                txtLevel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
                txtReward = new GoldBand(),
                doneButton = new KDRTMPButton { Text = KDRLocalization.Get(LocKey.KDR.AWESOME), Look = ButtonLook.Green },
            ],
        };
    }

    public KDRTMPButton doneButton { get; }

    public void LoadData(uint level, bool isSignificant, string? rewardText)
    {
        number.Text = $"{level}";
        txtLevel.Text = KDRLocalization.Get(LocKey.KDR.YOUVE_REACHED_LEVEL_X, level);
        (txtReward.Text, txtReward.Active) = (rewardText ?? "", !string.IsNullOrEmpty(rewardText));
        if (!isSignificant || KDRGameManagerBase.instance is not { baseSettings.isReducedAnimationsEnabled: false } game) return;
        game.ResetFrameRateLimiterTimer(significantLevelAnimationLength);
        celebration.Play();
    }

    public void StopSignificantLevelCelebration() => celebration.Stop(clear: true);
}

/// <summary>Announces a new level and waits for its button.</summary>
public sealed class KDRLevelUpController() : PopupController<KDRLevelUpElements>(() => new())
{
    private const float delayBeforeAutoProgressionRefresh = 0.2f;

    private KDRTimerBase? countdownNewTitle;
    private bool isSignificant;

    /// <param name="onDone">Has to dismiss the popup.</param>
    public void SetData(uint level, string? rewardText, Action onDone)
    {
        isSignificant = KDRProgressionManager.IfEnabled?.GetIsOnSignificantLevel() == true;
        currentlyDisplayedElement.LoadData(level, isSignificant, rewardText);
        currentlyDisplayedElement.doneButton.Clicked = onDone;
    }

    public void TitleListShown() => currentlyDisplayedElement.StopSignificantLevelCelebration();

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        KDRGameManagerBase.instance?.AddFrameRateLimiterBlocker(LevelUpFrameRateBlocker);
    }

    public override void ViewWasShown() =>
        countdownNewTitle = new KDRCountdownTimer(delayBeforeAutoProgressionRefresh, _ => HandleRefreshUITitle()).Start();

    public override void ViewWillBeDismissed() => countdownNewTitle?.Stop();

    public override void ViewWasDismissed()
    {
        KDRGameManagerBase.instance?.RemoveFrameRateLimiterBlocker(LevelUpFrameRateBlocker);
        base.ViewWasDismissed();
    }

    private bool LevelUpFrameRateBlocker() => true;

    private void HandleRefreshUITitle()
    {
        KDRUIManager.instance!.ShowProgressionAutomaticTitle();
        UISounds.Play(hooks => hooks.progressionLevelUpPopup);
        if (isSignificant) UISounds.Play(hooks => hooks.progressionLevelUpPopupCelebration);
    }
}
