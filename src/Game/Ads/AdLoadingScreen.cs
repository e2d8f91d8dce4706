namespace Game.Ads;

/// <summary>Covers the game while an advert is on its way.</summary>
public sealed class AdLoadingScreen : Image
{
    public AdLoadingScreen()
    {
        (Anchor, TakesInput) = (Anchor.Fill, true);
        this.Tone = Tones.ChromeSolid;
        Add(new Spinner());
    }
}
