using Game.EventArt;

namespace Game.Winning;

/// <summary>What a step of the show celebrates: an icon or a number on a medal, between two branches of laurel.</summary>
public sealed class Emblem : Element
{
    private readonly Icon laurel, icon;
    private readonly EventImage medal;
    private readonly Label number;

    public Emblem()
    {
        laurel = Add(new Icon { Art = "daily/wreath", Tone = Tones.Gold });
        medal = Add(new EventImage());
        icon = Add(new Icon());
        number = Add(new Label { Align = Anchor.Centre });
    }

    public void Show(EmblemLook look, string art = "", float size = 0)
    {
        ShowMedal(look);
        (icon.Art, icon.Size, icon.Tone, number.Text) = (art, new(size), look.Sign, "");
    }

    public void Show(EmblemLook look, uint value)
    {
        ShowMedal(look);
        number.Text = $"{value}";
        number.Style = number.Text.Length < 3 ? Typography.EmblemNumber : Typography.LongEmblemNumber;
        (number.Size, number.Tone, icon.Art) = (look.Medal.Size, look.Sign, "");
    }

    private void ShowMedal(EmblemLook look)
    {
        laurel.Active = look.Laurel > 0;
        laurel.Size = new(look.Laurel);
        (medal.Picture, medal.Size) = (look.Medal, look.Medal.Size);
        Size = new(Math.Max(look.Laurel, look.Medal.Size.X));
    }
}
