namespace Game.UI;

/// <summary>The colours of a button in its states.</summary>
public sealed record ButtonLook(Tone Normal, Tone Highlighted, Tone Pressed, Tone Text)
{
    public bool HasShadow { get; init; } = true;

    private static readonly Tone White = new("#FFFFFF"), Ink = new("#2B2008");

    /// <summary>The other good choice, "yes" in questions.</summary>
    public static readonly ButtonLook Blue = new(new("#2B63A6"), new("#3C6FAD"), new("#24538B"), White);

    /// <summary>The main action of a screen.</summary>
    public static readonly ButtonLook Green = new(new("#2A7A50"), new("#3B855E"), new("#236643"), White);

    /// <summary>Deletes or resets something.</summary>
    public static readonly ButtonLook Red = new(new("#B5333A"), new("#BB434A"), new("#982B31"), White);

    /// <summary>No, cancel, menu.</summary>
    public static readonly ButtonLook Grey = new(new("#5B666C"), new("#687278"), new("#4C565B"), White);

    /// <summary>Rewards and events.</summary>
    public static readonly ButtonLook Gold = new(new("#E6B450"), new("#E8BA5E"), new("#C19743"), Ink);

    /// <summary>Inside rows: as many as there are rows.</summary>
    public static readonly ButtonLook Quiet = new(Tones.Sunk, Tones.Hover, Tones.Line, Tones.AccentText) { HasShadow = false };

    /// <summary>A text alone that closes a menu.</summary>
    public static readonly ButtonLook Bare = new(Tones.Surface.Fade(0), Tones.Hover, Tones.Line, Tones.Text) { HasShadow = false };
}
