namespace Game.UI;

/// <summary>A colour and its counterpart in dark mode.</summary>
public sealed record Tone(Color Light, Color Dark)
{
    public Tone(string light, string? dark = null) : this(Color.Hex(light), Color.Hex(dark ?? light)) { }

    /// <summary>As the running game shows it now.</summary>
    public Color Now => Theme.Current.IsDark ? Dark : Light;

    public Tone Fade(float opacity) => new(Light.Fade(opacity), Dark.Fade(opacity));
}
