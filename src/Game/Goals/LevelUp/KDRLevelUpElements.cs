/*
 * Lays out the level-up panel and runs its animations. LoadData writes the texts, places the
 * emblem and keeps in reached what it shall finally show, so it has to run before TurnEmblem. The
 * emblem starts on the old level and turns to the new one, while a significant level also gets
 * sparks, different rays and a higher emblem. With reduced animations the new level stands there
 * from the start, and neither the turn nor the sparks play.
 */
using Game.Winning;

namespace Game.Goals;

/// <summary>The new level on an emblem at the panel's upper edge, and the title that comes with it.</summary>
public sealed class KDRLevelUpElements : PanelElements
{
    public const float significantLevelAnimationLength = 7;

    private const float BelowEmblem = 285, SignificantEmblemRise = 32; // its ribbons hang down
    private const float TurnDelay = 0.35f, TurnSeconds = 0.23f;

    private readonly Panel panel;
    private readonly Emblem emblem;
    private readonly Label txtLevel, txtRewardCaption, txtReward;
    private readonly SuitSparks celebration;
    private readonly Timeline turn, celebrationEnd;
    /// <summary>
    /// Set by LoadData and read by TurnEmblem halfway through the turn.
    /// </summary>
    private (EmblemLook Look, uint Level) reached = (EmblemLook.Level, 0);

    public KDRLevelUpElements()
    {
        HangBelow(RewardStage.EmblemHeight);
        (turn, celebrationEnd) = (new(this), new(this));
        celebration = new() { Anchor = Anchor.At(0.5f, RewardStage.EmblemHeight) };
        Insert(0, celebration);
        Panel = panel = new()
        {
            BestWidth = Metrics.QuestionWidth, Spacing = 0,
            Children =
            [
                emblem = new Emblem { IgnoresLayout = true, Anchor = Anchor.Top, Pivot = new(0.5f) },
                txtLevel = new Label { Tone = Tones.Text, Align = Anchor.Centre, Wraps = true },
                txtRewardCaption = new Label
                {
                    Margins = new(0, 0, 0, Metrics.RowSpacing), Style = Typography.SectionTitle, Tone = Tones.AccentText, Align = Anchor.Centre,
                },
                txtReward = new Label { Style = Typography.NewTitle, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true, MostLines = 2 },
                new Element { PreferredHeight = Metrics.GroupGap },
                doneButton = new KDRTMPButton
                {
                    Text = KDRLocalization.Get(LocKey.KDR.AWESOME), Look = ButtonLook.Green, PreferredHeight = Metrics.MainButtonHeight,
                },
            ],
        };
    }

    public KDRTMPButton doneButton { get; }

    private static KDRGameManagerBase Game => KDRGameManagerBase.instance!;

    /// <param name="rewardText">What follows its line break is written large; null for a level without a reward.</param>
    public void LoadData(uint level, bool isSignificant, string? rewardText)
    {
        txtLevel.Text = KDRLocalization.Get(LocKey.KDR.YOUVE_REACHED_LEVEL_X, level);
        txtLevel.Style = string.IsNullOrEmpty(rewardText) ? Typography.PanelTitle : Typography.Announcement;
        // "New title\nCard Shark" gives a caption and a large text. "Card Shark" alone gives one
        // part, which is both first and last, so the length check hides the caption. Null becomes
        // a single empty part and hides both. Further line breaks stay in the second part.
        string[] reward = (rewardText ?? "").Split('\n', 2);
        (txtRewardCaption.Text, txtReward.Text) = (reward[0], reward[^1]);
        (txtRewardCaption.Active, txtReward.Active) = (reward.Length > 1, reward[^1] != "");

        float rise = isSignificant ? SignificantEmblemRise : 0;
        emblem.AnchoredPosition = new(0, rise);
        // The padding grows by the same amount as the emblem's offset: 285 for an ordinary level,
        // 285 + 32 = 317 for a significant one.
        panel.Padding = panel.Padding with { Top = BelowEmblem + rise };
        KDRUIManager.instance!.rewardStage.ShowRays(isSignificant ? Tones.LevelRays : Tones.VictoryRays);
        reached = (isSignificant ? EmblemLook.SignificantLevel : EmblemLook.Level, level);
        // Begins one level lower so that the turn has something to reveal. The level is unsigned
        // and must be at least 1 here, or the subtraction would wrap round.
        emblem.Show(reached.Look, Game.baseSettings.isReducedAnimationsEnabled ? level : level - 1);
        if (!isSignificant || Game.baseSettings.isReducedAnimationsEnabled) return;
        // Gives the limiter's timer the same seven seconds that the sparks last.
        Game.ResetFrameRateLimiterTimer(significantLevelAnimationLength);
        celebration.Play(Metrics.QuestionWidth, significantLevelAnimationLength);
    }

    /// <summary>
    /// Fades the sparks evenly and clears them only at the end, as clearing at once would make them
    /// vanish abruptly.
    /// </summary>
    public void StopSignificantLevelCelebration() =>
        celebrationEnd.Play(Motion.PanelOut, seconds => celebration.Opacity = 1 - seconds / Motion.PanelOut, () => celebration.Stop(clear: true));

    /// <summary>Like a card, from the old level to the new one.</summary>
    public void TurnEmblem()
    {
        if (Game.baseSettings.isReducedAnimationsEnabled) return;
        bool isTurned = false;
        // Runs for the delay and the turn together, 0.58 seconds in all.
        turn.Play(TurnDelay + TurnSeconds, seconds =>
        {
            float share = Timeline.EasedShare(seconds, TurnDelay, TurnSeconds);
            // The width goes from 1 to 0 and back, which looks like a turning disc: a share of
            // 0.25 gives 0.5, 0.5 gives 0 and 1 gives 1.
            emblem.DiscWidth = Math.Abs(1 - 2 * share);
            if (share < 0.5f || isTurned) return;
            // The face changes at the first step past the middle, when the disc is about at its
            // narrowest; the flag keeps later steps from showing it again.
            isTurned = true;
            emblem.Show(reached.Look, reached.Level);
        });
    }
}
