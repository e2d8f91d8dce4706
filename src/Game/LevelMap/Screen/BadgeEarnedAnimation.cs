/*
 * Plays the award of a badge as a set of overlapping tweens on one temporary widget, added to the
 * layout that the screen displays. Play starts them all at once, and their delays, taken from
 * MovesAt and LandsAt, put them in order: dim and spring up, hold, fly, fade out. The landing
 * marks the rewards button and calls onLanded; the end of the fade destroys the widget and calls
 * onComplete.
 */
using Game.EventArt;
using Game.Events;

namespace Game.LevelMap;

/// <summary>A badge that was just won springs up over the darkened map, stays a moment and flies into the badge book's button.
/// Times are seconds.</summary>
public sealed record BadgeEarnedAnimation(EventPicture? BadgeSprite, EventPicture? BorderSprite, string Year, bool EventCompleted)
{
    private const float BadgeSize = 900;
    private const float badgeScale = 0.3f; // that size, in the measure of minimumBadgeScale

    public Color BadgeColor { get; init; } = Color.White;
    public Color BorderColor { get; init; } = Color.White;

    public float dimmerFadeInDuration { get; init; } = 0.15f;
    public float badgeFadeInDuration { get; init; } = 0.3f;
    public float badgeAppearDuration { get; init; } = 0.6f;
    public float holdDuration { get; init; } = 1.35f;
    public float moveToTabDuration { get; init; } = 0.6f;
    public float badgeFadeOutDuration { get; init; } = 0.3f;
    public float dimmerAlpha { get; init; } = 0.7f;
    public float appearTweenElasticity { get; init; } = 2;
    public float minimumBadgeScale { get; init; } = 0.05f;

    /// <summary>
    /// With the default durations 0.6 + 1.35 = 1.95, so the badge lands at 2.55 and the fade ends
    /// at 2.85. Changing one duration shifts the later phases with it.
    /// </summary>
    private float MovesAt => badgeAppearDuration + holdDuration;

    private float LandsAt => MovesAt + moveToTabDuration;

    /// <param name="onLanded">When the button has got its mark.</param>
    public void Play(KDREventsHubSagaMapScreenController screen, Action? onLanded, Action? onComplete)
    {
        KDREventsHubSagaMapScreenElements elements = screen.currentlyDisplayedElement;
        var widget = elements.Add(new KDREventHubBadgeWidget(BadgeSize) { Anchor = Anchor.Fill, SizeDelta = default });
        widget.SetEvent(BadgeSprite, BorderSprite, BadgeColor, BorderColor, Year);
        widget.SetYearTextVisible(true);
        widget.ToggleGleamEffect(true);

        Dim(widget, elements);
        MapTweens.Play(widget.SetAlpha, badgeFadeInDuration, easing: TweenEasing.IOSEaseIn);
        // The fade-in takes half as long by default, so the badge is opaque while it is still
        // springing.
        MapTweens.Play(share => widget.containerImage.Scale = KDRTweenerBase.ElasticOut(share, appearTweenElasticity), badgeAppearDuration,
            onBegan: () => UISounds.Play(hooks => EventCompleted ? hooks.weeklyEventCompleteBadgeAppear : hooks.weeklyEventMilestoneBadgeAppear));
        FlyToButton(widget, elements, onLanded);
        // Starts as the flight ends, so onComplete follows onLanded by badgeFadeOutDuration. The
        // widget must outlive the other tweens, which still write to it until then.
        MapTweens.Play(share => widget.SetAlpha(1 - share), badgeFadeOutDuration, LandsAt, TweenEasing.CubeIn, onComplete: () =>
        {
            widget.Destroy();
            onComplete?.Invoke();
        });
    }

    private void Dim(KDREventHubBadgeWidget widget, KDREventsHubSagaMapScreenElements elements)
    {
        Box dimmer = widget.badgeEarnedDimmerImage;
        dimmer.Active = true;
        MapTweens.Play(share => dimmer.Opacity = dimmerAlpha * share, dimmerFadeInDuration, easing: TweenEasing.IOSEaseInOut, onComplete: () =>
        {
            // Only a setting that is known to be on leaves out the confetti; without a game
            // manager it plays. The sound starts in both cases.
            if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled != true) widget.badgeCompleteConfetti.Play();
            // Kept on the layout so that HandleViewWillBeDismissed can fade the sound when the
            // screen closes early.
            elements.confettiFlutterAudioRequest = UISounds.Play(hooks => hooks.weeklyEventFinalConfettiFlutter);
        });
        if (EventCompleted) return; // the badge book comes next, and the map would only light up between
        MapTweens.Play(share => dimmer.Opacity = dimmerAlpha * (1 - share), badgeFadeOutDuration, LandsAt, TweenEasing.IOSEaseInOut);
    }

    private void FlyToButton(KDREventHubBadgeWidget widget, KDREventsHubSagaMapScreenElements elements, Action? onLanded)
    {
        MapTweens.Play(Fly, moveToTabDuration, MovesAt, TweenEasing.CubeIn, onBegan: () => UISounds.Play(hooks => hooks.weeklyEventBadgeMove), () =>
        {
            UISounds.Play(hooks => EventCompleted ? hooks.weeklyEventCompleteBadgeLand : hooks.weeklyEventMilestoneBadgeLand);
            // The mark is set before onLanded, so the callback finds the button already marked.
            elements.MarkNewReward();
            onLanded?.Invoke();
        });

        void Fly(float share)
        {
            // By default this ends at 0.05 / 0.3, a sixth of the full size: 150 of the 900 units.
            widget.containerImage.Scale = float.Lerp(1, minimumBadgeScale / badgeScale, share);
            // The target is worked out anew at each step, so the flight still ends on the button
            // if the layout moves it meanwhile.
            widget.containerImage.AnchoredPosition = widget.ScreenToLocal(elements.rewardsButton.ScreenBox.Centre) * share;
        }
    }
}
