/*
 * Draws one player's half of the match bar, and defines the score it shows and the burst of
 * particles around the avatar. The constructor builds one set of parts and mirrors their order for
 * the right side, so that both avatars stand at the outer ends. Afterwards the owner pushes
 * changes in through UpdateUserName and UpdateScore; the bar itself reads nothing from the match.
 */
using Engine.Drawing.Particles;

namespace Game.Competition;

/// <param name="Fill">From 0 to 1.</param>
public readonly record struct MatchScore(int Points, float Fill, Tone Tone);

/// <summary>One side of a match's bar: avatar, name and score above a fill that grows towards the middle.</summary>
public sealed class KDRMultiplayerPlayerBar : Box
{
    public const float BarHeight = 136, NameWidth = 340;

    private const float AvatarSize = 104, FillHeight = 18, NameHeight = 60;

    private readonly KDRWinningDealLeaderboardAliasRenderer nameLabelTexture;
    private readonly KDRHorizontalFill fill;
    private readonly Emitter barParticles;

    public KDRMultiplayerPlayerBar(bool isLeft)
    {
        Radius = Metrics.ToolbarCorner;
        this.Tone = Tones.ChromeSolid;
        // The name is aligned to the avatar's side, which leaves the score next to the middle.
        Anchor outside = isLeft ? Anchor.Left : Anchor.Right;
        var name = new Element
        {
            PreferredWidth = 0, FlexibleWidth = 1, PreferredHeight = NameHeight,
            Children =
            [
                nameLabelEditor = new Label { Anchor = Anchor.Fill, Style = Typography.RowTitle, Tone = Tones.OnFeltSoft, Align = outside, ReadsTags = false },
                nameLabelTexture = new KDRWinningDealLeaderboardAliasRenderer { Anchor = outside, Tone = Tones.OnFeltSoft, Active = false },
            ],
        };
        scoreLabel = new Label { Style = Typography.Value, Tone = Tones.OnFelt };
        fill = new() { PreferredHeight = FillHeight, TrackTone = Tones.ChromeButton };
        // The right bar has to fill the other way round, or it would grow outwards from the
        // middle.
        if (!isLeft) fill.fillDirection = KDRHorizontalFill.KDRHorizontalFillDirection.RightToLeft;
        var values = new Column
        {
            PreferredWidth = 0, FlexibleWidth = 1, Spacing = Metrics.SegmentsInset,
            Children = [new Row { Align = Anchor.Centre, Children = isLeft ? [name, scoreLabel] : [scoreLabel, name] }, fill],
        };
        // The emitter is a child of the avatar and gets half its size as radius, 104 / 2 = 52, so
        // the sparks start from a circle as wide as the picture.
        playerAvatar = new(AvatarSize) { Children = [barParticles = Sparks.Create(AvatarSize / 2)] };
        Add(new Row
        {
            Anchor = Anchor.Fill, Align = Anchor.Centre, Padding = new(Metrics.IconGap, 0), Spacing = Metrics.IconGap,
            Children = isLeft ? [playerAvatar, values] : [values, playerAvatar],
        });
    }

    public Label nameLabelEditor { get; }

    public Label scoreLabel { get; }

    public AvatarPicture playerAvatar { get; }

    /// <summary>As a label, unless the atlas has a picture of it.</summary>
    public void UpdateUserName(string name, KDRNativeTextAtlas? atlas)
    {
        (nameLabelEditor.Text, nameLabelTexture.Active) = (name, false);
        // The label gives way just when there is an atlas and Show reports that it has the name.
        // The picture was switched off above, so one left from an earlier name can't stay beside
        // the label.
        nameLabelEditor.Active = atlas is null || !nameLabelTexture.Show(name, atlas);
    }

    /// <summary>
    /// Fill is passed on unchanged; keeping it between 0 and 1 is up to whoever makes the score.
    /// </summary>
    public void UpdateScore(MatchScore score) => (scoreLabel.Text, fill.FillAmount, fill.BarTone) = (score.Points.ToDelimitedString(), score.Fill, score.Tone);

    public void FireParticles() => barParticles.Play();

    public void StopParticles() => barParticles.Stop(clear: true);
}

/// <summary>
/// The colour is read from Tones.Glow once, when the emitter is created.
/// </summary>
internal static class Sparks
{
    /// <summary>A short burst of golden suits from a circle.</summary>
    public static Emitter Create(float radius) => new()
    {
        Art = [.. KDRCard.allSuits.Select(suit => SuitSigns.Drawing(suit))], StartColor = Tones.Glow.Now, Burst = 16, ShapeRadius = radius,
        Lifetime = new(0.5f, 0.9f), Size = new(20, 36), Speed = new(200, 520), Spin = new(-160, 160), Drag = 2.5f,
    };
}
