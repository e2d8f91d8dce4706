namespace Game.Foundation;

/// <summary>The random source of every deal. Numbered deals depend on its sequence, so it never changes.</summary>
public sealed class KDRCardShuffleRandomGenerator(int randomSeed)
{
    private uint randomSeed = (uint)randomSeed;

    /// <summary>0 to 32767.</summary>
    public int GetNext()
    {
        randomSeed = unchecked(randomSeed * 214013 + 2531011);
        return (int)(randomSeed >> 16 & 0x7FFF);
    }
}
