/*
 * Builds the panel that congratulates the player: the badge with confetti, the name of the tier
 * and a button to close it. The promotion controller calls Init on the element of each layout
 * before the view is shown, then lets only the displayed one throw confetti.
 */
using Engine.Drawing.Particles;

namespace Game.Competition;

public sealed class ZRKLeaguesPromotionElement : PanelElements
{
    private const float BadgeSize = 640;
    private const int Confetti = 125;

    private readonly ZRKLeaguesBadge badge;
    private readonly Emitter confettiParticles;

    public ZRKLeaguesPromotionElement() => Panel = new()
    {
        BestWidth = Metrics.QuestionWidth,
        Children =
        [
            headerLabel = new Label { Style = Typography.PanelTitle, Tone = Tones.Text, Align = Anchor.Centre },
            new Row { Align = Anchor.Centre, Children = [badge = new ZRKLeaguesBadge(BadgeSize) { Children = [confettiParticles = CreateConfetti()] }] },
            leagueInfoLabel = new Label { Style = Typography.ScreenTitle, Tone = Tones.GoldText, Align = Anchor.Centre, Margins = new(0, Metrics.TextGap) },
            nextButton = new KDRTMPButton { Look = ButtonLook.Green, IsMain = true },
        ],
    };

    public Label headerLabel { get; }
    public Label leagueInfoLabel { get; }
    public KDRTMPButton nextButton { get; }

    public void Init()
    {
        ZRKLeaguesManager leagues = ZRKLeaguesManager.instance!;
        headerLabel.Text = KDRLocalization.Get(LocKey.KDR.CONGRATULATIONS);
        badge.SetUpLeagueBadgeIcon(leagues);
        leagueInfoLabel.Text = leagues.GetCurrentLeagueTierName();
        nextButton.Text = KDRLocalization.Get(LocKey.KDR.AWESOME);
        // Assigned, not added, so a second Init doesn't make one click count twice. The dismissal
        // goes through the UI manager to its promotion controller, which then refreshes the hub
        // behind.
        nextButton.Clicked = () =>
        {
            leagues.uiManager.DismissLeaguesPromotedPopup();
            LeaguesAnalytics.Log(ZRKAnalyticsKeys.LEAGUES_LEVEL_UP_CLICK);
            ZRKLeaguesManager.PlayAudio(ZRKLeaguesAudioType.NewTierClosePopupSound);
        };
    }

    public void EmitCelebrationConfettiParticles()
    {
        // Only a setting that is known to be on holds the confetti back; without a game manager it
        // is thrown.
        if (KDRGameManagerBase.instance?.baseSettings.isReducedAnimationsEnabled != true) confettiParticles.Emit(Confetti);
    }

    /// <summary>
    /// One drawing for each suit. The pieces start within a third of the badge's size, about 213,
    /// and so come from behind or within the emblem's area, not from a single point.
    /// </summary>
    private static Emitter CreateConfetti() => new()
    {
        Art = [.. KDRCard.allSuits.Select(suit => SuitSigns.Drawing(suit))], StartColor = ButtonLook.Gold.Normal.Now, Lifetime = new(1.2f, 2.2f), Size = new(28, 56),
        Speed = new(500, 1900), ShapeRadius = BadgeSize / 3, Turn = new(-40, 40), Spin = new(-200, 200), Gravity = 700, Drag = 1.8f,
    };
}
