using Game.EventArt;

namespace Game.Events;

/// <summary>The picture of an event, with its year or its time on the lower edge where one is asked for.</summary>
public class KDREventIconWidget : Element
{
    public KDREventIconWidget(float size)
    {
        Size = new(size);
        containerImage = Add(new Element { Size = new(size), Children = [icon = new EventImage { Anchor = Anchor.Fill }] });
        yearLabel = containerImage.Add(new Pill { Anchor = Anchor.Bottom, Pivot = new(0.5f, 0.75f), Active = false });
        timerLabel = containerImage.Add(new Pill { Anchor = Anchor.Bottom, Pivot = new(0.5f, 0.75f), Active = false });
    }

    /// <summary>All that is seen of the picture, in the widget's middle.</summary>
    public Element containerImage { get; }

    public EventImage icon { get; }

    public Pill yearLabel { get; }

    public Pill timerLabel { get; }

    public void SetIcon(EventPicture? sprite) => icon.Picture = sprite;

    public void SetYearText(string text) => yearLabel.Text = text;

    public void SetYearTextVisible(bool visible) => yearLabel.Active = visible;

    public void SetTimerText(string text) => timerLabel.Text = text;

    public void SetTimerTextVisible(bool visible) => timerLabel.Active = visible;
}
