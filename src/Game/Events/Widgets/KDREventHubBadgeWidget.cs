/*
 * Builds an earned badge in layers on top of the plain event icon: a black dimmer at the back,
 * then confetti, then the container with picture, frame, labels and gleam. Picture and frame start
 * with one shared material, which ToggleGleamEffect swaps for both. Colouring gives each of them a
 * tinted copy of its own instead. Because the toggle puts the shared material back, colours have
 * to be set after it, not before.
 */
using Engine.Drawing.Particles;
using Game.EventArt;

namespace Game.Events;

/// <summary>A badge that was earned: its face, its frame, and what its celebration needs.</summary>
public class KDREventHubBadgeWidget : KDREventIconWidget
{
    public const string BADGE_TINT_SHADER_PROPERTY = "_Color", BADGE_SHADER_ENABLED_PROPERTY = "_EffectToggle";

    /// <summary>
    /// A badge of size 200 has its year label shifted by 26.
    /// </summary>
    private const float FrameMargin = 0.13f; // of the picture, below the rim

    private readonly Gleam gleam;

    public KDREventHubBadgeWidget(float size, bool hasBorder = true) : base(size)
    {
        // The base constructor has already added containerImage, so inserting at 0 and 1 pushes it
        // to 2, in front of both dimmer and confetti.
        Insert(0, badgeEarnedDimmerImage = new Box { Anchor = Anchor.Fill, Color = Color.Black, Opacity = 0, Active = false });
        Insert(1, badgeCompleteConfetti = Confetti());
        // Index 1 is right after the icon and before the base class's labels, so the frame covers
        // the picture but not the year.
        if (hasBorder) containerImage.Insert(1, badgeBorderImage = new EventImage { Anchor = Anchor.Fill });
        newlyEarnedIndicator = containerImage.Add(new Pill { Anchor = Anchor.TopRight, MinWidth = 0, Tone = ButtonLook.Gold.Normal, Active = false });
        newlyEarnedIndicator.Text = KDRLocalization.Get(LocKey.KDR.NEW);
        newlyEarnedIndicator.Label.Tone = ButtonLook.Gold.Text;
        yearLabel.AnchoredPosition = new(0, size * FrameMargin);
        gleam = containerImage.Add(new Gleam());
        // Besides stopping the gleam, this gives icon and frame their first material. Recolor does
        // nothing to an image without one, so it must run before any colour is set.
        ToggleGleamEffect(false);
    }

    /// <summary>
    /// Null when the widget was made without a border; the border setters then do nothing.
    /// </summary>
    public EventImage? badgeBorderImage { get; }

    /// <summary>Marks a badge that was not seen in the book yet.</summary>
    public Pill newlyEarnedIndicator { get; }

    /// <summary>Fills the widget, behind the badge. It fades with its own opacity.</summary>
    public Box badgeEarnedDimmerImage { get; }

    public Emitter badgeCompleteConfetti { get; }

    public Material recolorEffectMaterial { get; } = new() { Shader = Shader.Badge };

    public Material gleamEffectMaterial => gleam.Material;

    /// <summary>
    /// Sets the year's text but does not show it: the label starts inactive until
    /// SetYearTextVisible turns it on.
    /// </summary>
    public void SetEvent(EventPicture? badgeSprite, EventPicture? borderSprite, Color badgeColor, Color borderColor, string yearText)
    {
        SetYearText(yearText);
        SetIcon(badgeSprite);
        SetBadgeColor(badgeColor);
        SetBorderSprite(borderSprite);
        SetBorderColor(borderColor);
    }

    /// <summary>White keeps the picture's own colours.</summary>
    public void SetBadgeColor(Color color) => Recolor(icon, color);

    public void SetBorderColor(Color color) => Recolor(badgeBorderImage, color);

    public void SetBorderSprite(EventPicture? sprite) => badgeBorderImage?.Picture = sprite;

    /// <summary>
    /// Dimmer and confetti lie outside the container, so they keep their own opacity.
    /// </summary>
    public void SetAlpha(float alpha) => containerImage.Opacity = alpha;

    public void ToggleGleamEffect(bool on)
    {
        gleam.Speed = on ? Gleam.UsualSpeed : 0;
        icon.Material = on ? gleamEffectMaterial : recolorEffectMaterial;
        badgeBorderImage?.Material = icon.Material;
    }

    public void SetNewlyEarned(bool isNewlyEarned) => newlyEarnedIndicator.Active = isNewlyEarned;

    /// <summary>
    /// Works on a copy, since picture and frame may share a material and a tint set there would
    /// colour both. White switches the shader's effect off (0), any other colour switches it on
    /// (1).
    /// </summary>
    private static void Recolor(EventImage? image, Color color)
    {
        if (image?.Material?.Copy() is not { } own) return;
        own.Set(BADGE_TINT_SHADER_PROPERTY, color);
        own.Set(BADGE_SHADER_ENABLED_PROPERTY, color == Color.White ? 0 : 1);
        (image.Color, image.Material) = (color, own);
    }

    private static Emitter Confetti()
    {
        // One emitter carries three others, one for each further tone: four bursts of 36, or 144
        // snippets.
        Emitter all = Snippets(Tones.Glow);
        foreach (Tone tone in (Tone[])[Tones.RedSpark, Tones.Record, Tones.OnFelt]) all.Add(Snippets(tone));
        return all;
    }

    private static Emitter Snippets(Tone tone) => new()
    {
        StartColor = tone.Now, Burst = 36, Lifetime = new(1.4f, 2.2f), Size = new(16, 34), Speed = new(700, 2200), ShapeRadius = 240,
        Turn = new(0, 90), Spin = new(-320, 320), Gravity = 800, Drag = 1.8f,
    };
}
