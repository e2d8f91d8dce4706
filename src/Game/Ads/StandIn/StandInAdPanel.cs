/*
 * Fills the window with a title, a button that counts as a click on the advert and a button to
 * close it. For a video, Update moves the progress bar until it has been watched to the end, and
 * then turns the skip button into one that collects the reward. The panel doesn't remove itself:
 * its owner sets onClosed, destroys it there, and reads WasClicked and WasWatched to learn how it
 * ended.
 */
namespace Game.Ads;

/// <summary>Covers the window in the place of an interstitial or a video. Only the makers see it, so its texts aren't translated.</summary>
public sealed class StandInAdPanel : Element
{
    public const float VideoSeconds = 3;

    private readonly bool isVideo;
    private readonly Box progress;
    private readonly KDRTMPButton closeButton;
    private float watched; // from 0 to 1

    public StandInAdPanel(bool isVideo)
    {
        this.isVideo = isVideo;
        Anchor = Anchor.Fill;
        // Takes the input, so that touches beside the buttons don't reach the game beneath.
        Add(new Box { Anchor = Anchor.Fill, Tone = Tones.ChromeSolid, TakesInput = true });
        Add(new Column
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, StretchesAcross = false, Spacing = Metrics.GroupGap,
            Children =
            [
                new Label { Text = isVideo ? "Rewarded video" : "Interstitial", Style = Typography.PanelTitle, Tone = Tones.OnFelt },
                new Label { Text = "A stand-in for an advertisement", Style = Typography.Body, Tone = Tones.OnFeltSoft },
                new Box
                {
                    Active = isVideo, Size = new(Metrics.ResetWidth, Metrics.ProgressHeight), Tone = Tones.ChromeButton,
                    Children = [progress = new Box { Anchor = Anchor.FillLeft, Tone = Tones.Glow }],
                },
                new KDRTMPButton { Text = "Visit", Look = ButtonLook.Blue, PreferredWidth = Metrics.ResetWidth, FlexibleWidth = 0, Clicked = Visit },
                closeButton = new KDRTMPButton
                {
                    Text = isVideo ? "Skip Video" : "Close Ad", PreferredWidth = Metrics.ResetWidth, FlexibleWidth = 0, Clicked = () => onClosed?.Invoke(),
                },
            ],
        });
    }

    public Action? onAdClicked { get; set; }

    public Action? onClosed { get; set; }

    public bool WasClicked { get; private set; }

    /// <summary>
    /// Stays false for an interstitial, whose progress never moves. A video closed before this is
    /// true counts as skipped.
    /// </summary>
    public bool WasWatched => watched >= 1;

    protected override void Update(float seconds)
    {
        // Ends the work after the last step too, so the button is changed just once.
        if (!isVideo || WasWatched) return;
        // With 3 seconds for the whole video, a frame of 0.3 seconds adds 0.1. The cap keeps a
        // long frame from drawing the bar beyond its full width.
        watched = Math.Min(1, watched + seconds / VideoSeconds);
        progress.Width = watched * Metrics.ResetWidth;
        if (WasWatched) (closeButton.Text, closeButton.Look) = ("Collect Reward", ButtonLook.Green);
    }

    /// <summary>
    /// The flag is set before the callback, so it already holds when the owner hears of the click.
    /// The panel stays open.
    /// </summary>
    private void Visit()
    {
        WasClicked = true;
        onAdClicked?.Invoke();
    }
}
