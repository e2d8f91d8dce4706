/*
 * Draws the placeholder for an empty list. The emblem is composed once and shared by all
 * instances, while each has its own message label, whose text the owner sets.
 */
using Game.EventArt;

namespace Game.Competition;

/// <summary>What stands in the place of a list without entries: a podium between two sprigs, and a sentence.</summary>
internal sealed class EmptyBoard : Column
{
    /// <summary>
    /// Side is half the width of the emblem: 300 / 2 + 16 + 230 = 396, so the picture measures 792
    /// by 300.
    /// </summary>
    private const float DiscSize = 300, SprigWidth = 230, SprigGap = 16, Side = DiscSize / 2 + SprigGap + SprigWidth;

    private static readonly EventPicture Emblem = new(new(2 * Side, DiscSize),
    [
        Sprig(-1), Sprig(1), new("parts/disc", default, DiscSize) { Tint = ButtonLook.Gold.Normal.Light },
        new("parts/rays", default, DiscSize) { Tint = Tones.GoldRays.Light },
        new("icons/leaderboard", default, DiscSize / 2) { Tint = ButtonLook.Gold.Text.Light },
    ]);

    public EmptyBoard()
    {
        (Align, StretchesAcross, Spacing, Padding) = (Anchor.Top, false, Metrics.TextGap, new(0, Metrics.RowInset));
        Add(new EventImage { Size = Emblem.Size, Picture = Emblem });
        Message = Add(new Label { Style = Typography.EmptyMessage, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true });
    }

    public Label Message { get; }

    /// <summary>
    /// The centre lies 396 - 115 = 281 from the middle, which puts the inner edge at 166, the gap
    /// of 16 beyond the disc's radius of 150.
    /// </summary>
    private static PictureLayer Sprig(int side) =>
        PictureLayer.Sprig(new(side * (Side - SprigWidth / 2), 0), SprigWidth, isMirrored: side > 0) with { Tint = Tones.Gold.Light };
}
