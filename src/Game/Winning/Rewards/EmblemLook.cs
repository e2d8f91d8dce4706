using Game.EventArt;

namespace Game.Winning;

/// <summary>What stands behind the sign of an emblem.</summary>
/// <param name="Laurel">Its size; 0 for none.</param>
/// <param name="Sign">The colour of the icon or the number.</param>
public sealed record EmblemLook(EventPicture Medal, float Laurel, Tone Sign)
{
    private const float Ring = 16;

    public static readonly EmblemLook
        Victory = new(Picture("medal-gold", 330 + 2 * Ring), Laurel: 680, ButtonLook.Gold.Text),
        Level = new(Picture("medal-gold", 300 + 2 * Ring), Laurel: 600, ButtonLook.Gold.Text),
        Record = new(Picture("medal-record", 540), Laurel: 700, Tones.Glow),
        SignificantLevel = new(Picture("medal-level", 620), Laurel: 0, Tones.OnFelt);

    /// <summary>For a picture that needs no disc.</summary>
    public static readonly EmblemLook LaurelOnly = new(new(Vector2.One), Laurel: 680, Tones.OnFelt);

    private static EventPicture Picture(string part, float size) => EventPicture.Of($"parts/{part}", size, size);
}
