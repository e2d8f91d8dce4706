namespace Game.UI;

/// <summary>One page of a popup: a picture above a few lines, and a button where there is something to try.</summary>
public class KDRPaginatedPopupPage : Column
{
    private readonly Label text;
    private readonly Element picturePlace;

    public KDRPaginatedPopupPage()
    {
        (Anchor, Align, Spacing) = (Anchor.Fill, Anchor.Top, Metrics.GroupGap);
        picturePlace = Add(new Row { Align = Anchor.Centre, Active = false });
        text = Add(new Label { Style = Typography.Body, Tone = Tones.Text, Align = Anchor.Centre, Wraps = true });
        pageButton = Add(new KDRTMPButton { Look = ButtonLook.Quiet, Active = false });
    }

    public string pageText { get => text.Text; set => text.Text = value; }

    public KDRTMPButton pageButton { get; }

    public string pageButtonLabelText
    {
        get => pageButton.Text;
        set
        {
            pageButton.Text = value;
            pageButton.Active = value.Length > 0;
        }
    }

    public Element Picture
    {
        set
        {
            picturePlace.Add(value);
            picturePlace.Active = true;
        }
    }
}

/// <summary>For elements of which one is seen at a time, such as pages: the place is large enough for each of them.</summary>
internal sealed class SharedPlace : Element
{
    protected override Wish Measure(int axis)
    {
        Wish most = default;
        foreach (Node child in Children)
            if (child is Element element && element.WishOn(axis) is var wish)
                most = new(Math.Max(most.Min, wish.Min), Math.Max(most.Preferred, wish.Preferred));
        return most;
    }
}
