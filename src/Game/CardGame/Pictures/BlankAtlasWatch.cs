namespace Game.CardGame;

/// <summary>Notices an atlas in which nothing can be seen, and asks for a few more tries.</summary>
public sealed class BlankAtlasWatch
{
    private const int GENERATING_CARD_ATLAS_MAX_RETRIES = 3;
    private const float GENERATING_CARD_ATLAS_MIN_SECONDS_BETWEEN_RETRIES = 1, GENERATING_CARD_ATLAS_LAST_ATTEMPT_SECONDS_BETWEEN_RETRIES = 3;

    private double? blankSince; // null while no retry is needed
    private int retries;

    private static double Now => Stage.Current.Time.RealSeconds;

    /// <summary>True for an atlas that must not be kept.</summary>
    public bool CheckForInvisibleCards(Texture atlas)
    {
        bool isBlank = IsBlank(atlas);
        blankSince = isBlank ? Now : null;
        if (isBlank) Report("Detected Invisible Cards");
        else if (retries > 0) Report("Fixed Invisible Cards");
        return isBlank;
    }

    /// <summary>True once for each retry, when its time has come.</summary>
    public bool CheckIfShouldRetryGeneratingAtlasToFixInvisibleCards()
    {
        if (blankSince is not { } since || retries >= GENERATING_CARD_ATLAS_MAX_RETRIES) return false;
        float wait = retries == GENERATING_CARD_ATLAS_MAX_RETRIES - 1
            ? GENERATING_CARD_ATLAS_LAST_ATTEMPT_SECONDS_BETWEEN_RETRIES : GENERATING_CARD_ATLAS_MIN_SECONDS_BETWEEN_RETRIES;
        if (Now - since < wait) return false;
        blankSince = null;
        retries++;
        return true;
    }

    private static bool IsBlank(Texture atlas)
    {
        if (atlas.Destroyed)
        {
            KDRLogger.LogError("Invisible Cards Detected: texture does not exist.");
            return true;
        }
        if (atlas.Pixels is not { } pixels)
        {
            KDRLogger.LogErrorFormatAsException("Failed to detect for invisible cards due to unreadable texture.");
            return false;
        }
        for (int alpha = 3; alpha < pixels.Length; alpha += 4)
            if (pixels[alpha] != 0) return false;
        return true;
    }

    private void Report(string what)
    {
        KDRLogger.LogErrorFormat("{0}: retries {1}.", what, retries);
        KDRLogger.LogErrorFormatAsException(what);
    }
}
