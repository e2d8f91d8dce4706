/*
 * Shows a disc whose number drops by one each second, as StartCountdown calls itself from the end
 * of its own tween. Pose draws each step: the disc shrinks into place, then the label fades. The
 * view doesn't dismiss itself; its owner does that in the completion callback, and the dismissal
 * destroys it.
 */
namespace Game.Competition;

/// <summary>Numbers over the table, then "Go": a second for each. Nothing can be clicked meanwhile.</summary>
public class KDRCountdownView : Element, KDRIPresentableUIView
{
    private const float DiscSize = 520, FirstScale = 1.25f, SettledAfter = 0.25f, FadesFrom = 0.8f;

    private readonly Box disc;

    public KDRCountdownView()
    {
        (Anchor, TakesInput) = (Anchor.Fill, true);
        disc = Add(new Box { Size = new(DiscSize), Radius = DiscSize, Tone = Tones.ChromeSolid, Shadow = Shadows.Toast });
        countdownLabel = disc.Add(new Label { Anchor = Anchor.Fill, Margins = new(Metrics.RowPadding), Style = Typography.Banner, Tone = Tones.Victory, Align = Anchor.Centre });
    }

    public Label countdownLabel { get; }

    /// <summary>
    /// The zero step takes its second, too: starting with 3 shows 3, 2, 1 and "Go", so onComplete
    /// comes after four seconds.
    /// </summary>
    public void StartCountdown(int seconds, Action? onComplete)
    {
        countdownLabel.Text = seconds > 0 ? $"{seconds}" : KDRLocalization.Get(LocKey.KDR.COUNTDOWN_GO);
        new KDRGenericTweener(Pose, 1, onComplete: () =>
        {
            if (seconds > 0) StartCountdown(seconds - 1, onComplete);
            else onComplete?.Invoke();
        }).Start();
    }

    public void ViewWillBeShown() { }

    public void ViewWasShown() { }

    public void ViewWillBeDismissed() { }

    public void ViewWasDismissed() => Destroy();

    public KDRPresentationParams? GetPresentationParams() => null;

    public Element? GetPresentationTarget() => null;

    private void Pose(float share)
    {
        // Falls from 1 to 0 over the first quarter. Squared, it makes the disc settle softly:
        // scale 1.25 at share 0, 1.0625 at 0.125, and 1 from 0.25 on.
        float unsettled = Math.Max(0, 1 - share / SettledAfter);
        disc.Scale = float.Lerp(1, FirstScale, unsettled * unsettled);
        // Above 1, and so cut to 1, until share 0.8; then 0.5 at 0.9 and 0 at the end.
        countdownLabel.Opacity = Math.Min(1, (1 - share) / (1 - FadesFrom));
    }
}
