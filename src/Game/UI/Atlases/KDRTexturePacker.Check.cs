namespace Game.UI;

public static partial class KDRTexturePacker
{
    public readonly record struct TexturePackerFunctionalityCheckResults(bool isFunctionalityAvailable, int numTries, float secondsPassed);

    /// <summary>Makes sure that a picture drawn into an atlas can be read back: at once, and then once in each frame.</summary>
    /// <param name="attempt">In the place of drawing and reading one pixel.</param>
    public static void PerformTexturePackerFunctionalityCheck(
        int mostTries, Action<TexturePackerFunctionalityCheckResults>? onComplete, Func<bool>? attempt = null)
    {
        if (onComplete is not null) Stage.Current.Root.Run(Check(mostTries, attempt ?? ReadsPixelBack, onComplete));
    }

    private static IEnumerator<Wait?> Check(int mostTries, Func<bool> attempt, Action<TexturePackerFunctionalityCheckResults> onComplete)
    {
        double begin = Stage.Current.Platform.Clock.Seconds;
        int tries = 1;
        bool isAvailable;
        for (; !(isAvailable = attempt()) && tries < mostTries; tries++) yield return null;
        onComplete(new(isAvailable, tries, (float)(Stage.Current.Platform.Clock.Seconds - begin)));
    }

    private static bool ReadsPixelBack()
    {
        byte[] red = [255, 0, 0, 255];
        Texture picture = new(1, 1, red), atlas = new(1, 1);
        PackTextures(atlas, [picture], makeReadonly: false);
        bool isRed = atlas.Pixels.AsSpan(0, 4).SequenceEqual(red);
        picture.Destroy();
        atlas.Destroy();
        return isRed;
    }
}
