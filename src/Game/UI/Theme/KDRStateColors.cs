namespace Game.UI;

/// <summary>The colours of something that is plain, stands out, or can't be used.</summary>
public sealed record KDRStateColors(Tone normalColor, Tone highlightedColor, Tone disabledColor)
{
    /// <summary>For a control, as the theme shows them now.</summary>
    public static implicit operator StateColors(KDRStateColors colors) =>
        new() { Normal = colors.normalColor.Now, Highlighted = colors.highlightedColor.Now, Disabled = colors.disabledColor.Now };
}
