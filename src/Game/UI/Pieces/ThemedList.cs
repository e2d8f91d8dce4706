namespace Game.UI;

/// <summary>Any number of rows, of which only the visible ones exist, with the theme's bar and fading edges.</summary>
public sealed class ThemedList<TRow> : ListView<TRow> where TRow : Element
{
    public ThemedList()
    {
        Add(new ScrollFade { Tone = Tones.Surface });
        Add(new KDRFadingScrollbar());
    }
}
