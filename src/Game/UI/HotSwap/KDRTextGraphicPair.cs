/*
 * Pairs a drawing with a caption and shows both in a row. KDRHotSwapTextGraphicPair lets a bank of
 * definitions drive such a row: its base class picks the entry, and Show passes it to
 * SetImageAndText.
 */
namespace Game.UI;

/// <summary>A drawing and its caption.</summary>
public sealed record KDRTextGraphicDefinition(string sprite, LocString caption)
{
    public string text => caption.Get();
}

/// <summary>An icon with a text beside it.</summary>
public sealed class KDRTextGraphicPair : Row
{
    public KDRTextGraphicPair()
    {
        (Align, Spacing) = (Anchor.Centre, Metrics.IconGap);
        image = Add(new Icon { Size = new(Metrics.Icon), Tone = Tones.Text });
        label = Add(new Label { Style = Typography.RowText, Tone = Tones.Text });
    }

    public Icon image { get; }

    public Label label { get; }

    /// <summary>
    /// Reads the caption once, so the label keeps that text until the next call.
    /// </summary>
    public void SetImageAndText(KDRTextGraphicDefinition definition) => SetImageAndText(definition.sprite, definition.text);

    public void SetImageAndText(string sprite, string text) => (image.Art, label.Text) = (sprite, text);
}

public sealed class KDRHotSwapTextGraphicPair(KDRTextGraphicPair pair) : KDRHotSwapper<KDRTextGraphicDefinition>(pair)
{
    protected override void Show(KDRTextGraphicDefinition entry) => pair.SetImageAndText(entry);
}
