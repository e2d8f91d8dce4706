/*
 * Shows either an icon or a number on a medal, with laurel around it if the look has any. Both
 * Show methods let ShowMedal set up the background and then set icon and number together, so one
 * emblem can be used again for another step.
 */
using Game.EventArt;

namespace Game.Winning;

/// <summary>What a step of the show celebrates: an icon or a number on a medal, between two branches of laurel.</summary>
public sealed class Emblem : Element
{
    private readonly Icon laurel, icon;
    private readonly Element disc;
    private readonly EventImage medal;
    private readonly Label number;

    public Emblem()
    {
        laurel = Add(new Icon { Art = "daily/wreath", Tone = Tones.Gold });
        // Medal, icon and number share this parent, so DiscWidth squeezes them together while the
        // laurel keeps its shape.
        disc = Add(new Element { Children = [medal = new EventImage(), icon = new Icon(), number = new Label { Align = Anchor.Centre }] });
    }

    /// <summary>Less than 1 while the disc turns over.</summary>
    public float DiscWidth { set => disc.LocalScale = new(value, 1, 1); }

    public void Show(EmblemLook look, string art = "", float size = 0)
    {
        ShowMedal(look);
        (icon.Art, icon.Size, icon.Tone, number.Text) = (art, new(size), look.Sign, "");
    }

    public void Show(EmblemLook look, uint value)
    {
        ShowMedal(look);
        number.Text = $"{value}";
        // Up to 99 the number has the usual style; from 100 on it takes the one for long numbers.
        number.Style = number.Text.Length < 3 ? Typography.EmblemNumber : Typography.LongEmblemNumber;
        (number.Size, number.Tone, icon.Art) = (look.Medal.Size, look.Sign, "");
    }

    private void ShowMedal(EmblemLook look)
    {
        laurel.Active = look.Laurel > 0;
        laurel.Size = new(look.Laurel);
        (medal.Picture, medal.Size) = (look.Medal, look.Medal.Size);
        // The wider part counts: 600 for Level with its laurel, 620 for SignificantLevel, which
        // has only a medal.
        Size = new(Math.Max(look.Laurel, look.Medal.Size.X));
    }
}
