/*
 * Shows the promotion that the manager holds for one tag, and passes impressions and clicks on to
 * the manager by that tag. Init subscribes to the manager's two events and sets the button up;
 * after that, each event for its tag sets it up anew. The button keeps no promotion itself, only
 * the texture and title handed to it. AnimateButtonPulse adds a hop of the picture to a sequence
 * that the caller owns.
 */
namespace Game.Services;

/// <summary>Heights in canvas units, times in seconds.</summary>
public sealed record ButtonPulse(float Height1, float Height2, float DropHeight, float Up1Duration, float Up2Duration, float DropDuration, TweenEasing Easing);

/// <summary>The picture and the title of the promotion that its tag holds. It is hidden while there is none.</summary>
public sealed class KDRCrossPromoButton : KDRButton
{
    public const float PictureSize = 180, ButtonHeight = 300;

    private const float PictureTop = 44, TitleHeight = 76;

    private readonly RawImage image;
    private readonly Label title;

    public KDRCrossPromoButton(string tag)
    {
        (crossPromoTag, Name, PreferredHeight, Clicked) = (tag, tag, ButtonHeight, ClickAction);
        Add(image = new RawImage { Anchor = Anchor.Top, Size = new(PictureSize), AnchoredPosition = new(0, -PictureTop) });
        Add(title = new Label
        {
            Anchor = Anchor.FillBottom, Height = TitleHeight, Margins = new(Metrics.GroupInset, 0), Align = Anchor.Centre,
            Style = Typography.ToolbarLabel, Tone = Tones.Text, ReadsTags = false,
        });
        Target = image;
    }

    public string crossPromoTag { get; set; }

    private static KDRCrossPromoManager? Manager => KDRCrossPromoManager.instance;

    public static Vector2 GetCrossPromoImageSize() => new(PictureSize);

    public void Init()
    {
        // Needs the manager to exist already: without one there is no subscription, and the button
        // stays hidden until it is set up again.
        Manager?.CrossPromoAdReady.Subscribe(OnPlaceChanged);
        Manager?.CrossPromoAdWithdrawn.Subscribe(OnPlaceChanged);
        SetupCrossPromoButton();
    }

    public bool IsCrossPromoButtonReady() => Manager?.IsCrossPromoAdReady(crossPromoTag) == true;

    public void SetupCrossPromoButton()
    {
        // Hidden when the tag is empty; the picture and title are then left as they were.
        Active = IsCrossPromoButtonReady();
        Manager?.PopulateCrossPromoButton(this);
    }

    public void SetImageAndTitle(Texture texture, string text) => (image.Texture, title.Text) = (texture, text);

    public void ImpressionAction() => Manager?.CrossPromoSpotImpression(crossPromoTag);

    public void ClickAction() => Manager?.CrossPromoAdClick(crossPromoTag);

    /// <summary>Up, down below its place, up again, and back.</summary>
    public void AnimateButtonPulse(KDRTweenSequenceController sequence, ButtonPulse pulse, float delay)
    {
        // The heights count from this resting place, not from where the move before ended.
        Vector2 rest = image.AnchoredPosition, from = rest;
        (float Height, float Seconds)[] moves =
            [(pulse.Height1, pulse.Up1Duration), (-pulse.DropHeight, pulse.DropDuration), (pulse.Height2, pulse.Up2Duration), (0, pulse.DropDuration)];
        foreach ((float height, float seconds) in moves)
        {
            Vector2 to = rest + new Vector2(0, height);
            // The delays add up, so that the moves follow one another: with a delay of 1, an
            // Up1Duration of 0.2 and a DropDuration of 0.1, the moves start at 1, 1.2 and 1.3, and
            // the last one after Up2Duration more.
            sequence.AddTweener(new KDRAnchoredPositionTweener(from, to, image, seconds, delay, pulse.Easing));
            (from, delay) = (to, delay + seconds);
        }
        // Puts the picture back in place at the cleanup, wherever the moves have left it.
        sequence.onSequenceCleanup += (_, _) => image.AnchoredPosition = rest;
    }

    protected override void Destroying()
    {
        // Otherwise the manager's events would go on calling a button that is destroyed.
        Manager?.CrossPromoAdReady.Unsubscribe(OnPlaceChanged);
        Manager?.CrossPromoAdWithdrawn.Unsubscribe(OnPlaceChanged);
    }

    private void OnPlaceChanged(string tag)
    {
        // Each button hears of all tags. For its own it must fetch the picture again, since the
        // manager destroys the old texture when a place changes.
        if (tag == crossPromoTag) SetupCrossPromoButton();
    }
}
