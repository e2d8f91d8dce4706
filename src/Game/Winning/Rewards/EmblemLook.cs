using Game.EventArt;

namespace Game.Winning;

/// <summary>What stands behind the sign of an emblem.</summary>
/// <param name="Laurel">Its size; 0 for none.</param>
/// <param name="Sign">The colour of the icon or the number.</param>
public sealed record EmblemLook(EventPicture Medal, float Laurel, Tone Sign)
{
    private const float Ring = 16;

    public static readonly EmblemLook Victory = GoldDisc(330, laurel: 680), Level = GoldDisc(300, laurel: 600);

    public static readonly EmblemLook Record =
        new(Framed("parts/frame-3", 540, new("#2B63A6"), new("#3870B5")), Laurel: 700, Tones.Glow);

    public static readonly EmblemLook SignificantLevel =
        new(Framed("parts/frame-5", 620, new("#5A3C82"), new("#6B4C96")), Laurel: 0, Tones.OnFelt);

    /// <summary>For a picture that needs no disc.</summary>
    public static readonly EmblemLook LaurelOnly = new(new(Vector2.One), Laurel: 680, Tones.OnFelt);

    public static PictureLayer[] GoldField(float size) => [Field(size, ButtonLook.Gold.Normal), Rays(size, Tones.GoldRays)];

    private static EmblemLook GoldDisc(float size, float laurel)
    {
        float whole = size + 2 * Ring;
        return new(new(new(whole),
            [new("parts/disc", default, whole) { Tint = Tones.Paper.Light }, .. GoldField(size)]),
            laurel, ButtonLook.Gold.Text);
    }

    private static EventPicture Framed(string frame, float size, Tone field, Tone rays)
    {
        float opening = size * EventPictures.MedallionInBadge;
        return new(new(size), Field(opening, field), Rays(opening, rays), new(frame, default, size));
    }

    private static PictureLayer Field(float size, Tone tone) => new("parts/disc", default, size) { Tint = tone.Light };

    private static PictureLayer Rays(float size, Tone tone) => new("parts/rays", default, size) { Tint = tone.Light };
}
