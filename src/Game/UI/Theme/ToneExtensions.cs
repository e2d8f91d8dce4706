using System.Runtime.CompilerServices;

namespace Game.UI;

/// <summary>Lets every picture, box and text take its colour from the theme: <c>new Label { Tone = Tones.TextSoft }</c>.
/// The colour follows when the theme changes.</summary>
public static class ToneExtensions
{
    extension(Graphic graphic)
    {
        public Tone Tone
        {
            set
            {
                Worn.Fills.AddOrUpdate(graphic, value);
                graphic.Color = value.Now;
            }
        }
    }

    extension(Box box)
    {
        public Tone BorderTone
        {
            set
            {
                Worn.Borders.AddOrUpdate(box, value);
                box.BorderColor = value.Now;
            }
        }
    }

    internal static void Repaint()
    {
        foreach ((Graphic graphic, Tone tone) in Worn.Fills)
            if (graphic.Live()) graphic.Color = tone.Now;
        foreach ((Box box, Tone tone) in Worn.Borders)
            if (box.Live()) box.BorderColor = tone.Now;
    }

    private static WornTones Worn => Stage.Current.Shared<WornTones>();

    private sealed class WornTones
    {
        public readonly ConditionalWeakTable<Graphic, Tone> Fills = [];
        public readonly ConditionalWeakTable<Box, Tone> Borders = [];
    }
}
