using Engine.Drawing.Particles;
using Game.Winning;

namespace Game.Daily;

/// <summary>The banner for a crown or a trophy, which stands in the laurel, with the calendar that a crown flies into.</summary>
public sealed class KDRDailyChallengeVictoryAnimation : KDRVictoryAnimation
{
    private const float CrownSize = 300, CrownBelow = 40; // where the laurel is widest

    private readonly Element picture;

    public KDRDailyChallengeVictoryAnimation()
    {
        calendarController = canvasSquare.Add(new KDRDailyChallengesEndGameCalendarController { Active = false });
        calendarController.Init(KDRUIManager.currentLayout, new KDRLayout());
        iconParticles = canvasSquare.Add(new Emitter
        {
            Art = ["events/parts/sparkle"], StartColor = Tones.Gold.Now, Burst = 14, PerSecond = 24, Duration = 4,
            Lifetime = new(0.4f, 0.8f), Size = new(24, 52), Speed = new(120, 360), ShapeRadius = 30, Drag = 2, EndSize = 0.4f,
        });
        ghostCrown = canvasSquare.Add(new Icon { Active = false });
        iconRoot = canvasSquare.Add(new Element { Anchor = StageMiddle });
        picture = iconRoot.Add(new Element { Name = ChallengeClips.Picture });
        iconView = picture.Add(new KDRHotSwapImage { Size = new(CrownSize), bank = new KDRCrownImageBank() });
        trophyView = picture.Add(new KDRTrophyMonthView { Size = new(EmblemLook.LaurelOnly.Laurel) });
        victoryAnimation.DefaultClip = ChallengeClips.Full;
    }

    /// <summary>Carries the crown or the trophy. Steps move it; clips move what is inside.</summary>
    public Element iconRoot { get; }

    public KDRHotSwapImage iconView { get; }

    public KDRTrophyMonthView trophyView { get; }

    public Emitter iconParticles { get; }

    /// <summary>Flies from the meter's counter to its bar.</summary>
    public Icon ghostCrown { get; }

    public KDRDailyChallengesEndGameCalendarController calendarController { get; }

    public void SetCrownView(CrownImages crown)
    {
        ResetScaler(showsCrown: true);
        iconView.SwapTo(crown);
        ghostCrown.Art = iconView.Art;
    }

    public void SetTrophyView(int month, KDRTrophyMonthView.TrophyType trophyType)
    {
        ResetScaler(showsCrown: false);
        trophyView.LoadTrophy(month, trophyType, withWreath: true, isDisabled: false);
    }

    /// <summary>As before any step, however the last one has ended. The picture is too small to see until a clip lets it grow.</summary>
    private void ResetScaler(bool showsCrown)
    {
        ShowEmblem(EmblemLook.LaurelOnly, "", 0, Tones.VictoryRays);
        emblem.Active = showsCrown; // a trophy brings its own laurel
        (iconRoot.Active, iconRoot.Scale, iconRoot.AnchoredPosition, picture.Scale) = (true, 1, new(0, showsCrown ? -CrownBelow : 0), 0);
        (iconView.Active, iconView.Opacity, trophyView.Active) = (showsCrown, 1, !showsCrown);
        ghostCrown.Active = calendarController.Active = false;
        iconParticles.Stop(clear: true);
        calendarController.HandleScreenSizeChanged(KDRUIManager.currentLayout);
    }
}
