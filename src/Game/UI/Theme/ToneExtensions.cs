using System.Runtime.CompilerServices;

namespace Game.UI;

/// <summary>Lets every picture, box and text take its colour from the theme: <c>new Label { Tone = Tones.TextSoft }</c>.</summary>
public static class ToneExtensions
{
    extension(Graphic graphic)
    {
        /// <summary>Its colour follows the theme from now on.</summary>
        public Tone? Tone
        {
            get => Worn.TryGetValue(graphic, out Tone? tone) ? tone : null;
            set
            {
                if (value is null)
                {
                    Worn.Remove(graphic);
                    return;
                }
                Worn.AddOrUpdate(graphic, value);
                graphic.Color = value.Now;
            }
        }
    }

    internal static void Repaint()
    {
        foreach ((Graphic graphic, Tone tone) in Worn)
            if (graphic.Live()) graphic.Color = tone.Now;
    }

    private static ConditionalWeakTable<Graphic, Tone> Worn => Stage.Current.Shared<TonedGraphics>().Worn;

    private sealed class TonedGraphics
    {
        public readonly ConditionalWeakTable<Graphic, Tone> Worn = [];
    }
}
