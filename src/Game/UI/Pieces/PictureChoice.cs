namespace Game.UI;

/// <summary>A picture that can be chosen: a frame and a check mark show the chosen one.</summary>
public sealed class PictureChoice : KDRToggle
{
    public PictureChoice()
    {
        Mark = Add(new Element
        {
            Anchor = Anchor.Fill,
            Children =
            [
                new Box
                {
                    Anchor = Anchor.Fill, Inset = new(-2 * Metrics.PictureFrame), Radius = Metrics.PictureCorner, Tone = Tones.Clear,
                    BorderTone = ButtonLook.Green.Normal, BorderWidth = Metrics.PictureFrame,
                },
                new Box
                {
                    Anchor = Anchor.BottomRight, AnchoredPosition = new(Metrics.PictureCheck / 3, -Metrics.PictureCheck / 3),
                    Size = new(Metrics.PictureCheck), Radius = Metrics.PictureCheck, Tone = ButtonLook.Green.Normal,
                    Children = [new Icon { Anchor = Anchor.Fill, Inset = new(6), Art = "icons/check", Tone = Tones.OnAccent }],
                },
            ],
        });
    }

    /// <summary>Fills the place below the frame.</summary>
    public Element Picture
    {
        init
        {
            value.Anchor = Anchor.Fill;
            Insert(0, value);
        }
    }

    /// <summary>A chosen picture stays chosen until another one is.</summary>
    protected override void OnClicked(PointerEvent pointer)
    {
        if (!IsOn) base.OnClicked(pointer);
    }
}
