namespace Game.Winning;

/// <summary>The same emblem and words, which only fade, and no sparks.</summary>
public sealed class KDRReducedVictoryAnimationSequence(KDRVictoryAnimation banner, string headerText, string subheaderText,
    bool gotNewRecord, FontSizes standardFontSize, FontSizes smallFontSize)
    : KDRVictoryAnimationSequence(banner, headerText, subheaderText, gotNewRecord, standardFontSize, smallFontSize)
{
    protected override void StartAnimation() => PlayClip();
}
