namespace Game.CardGame;

/// <summary>The random source of every deal. Numbered deals are known by their seed alone, so this sequence must never
/// change.</summary>
public sealed class KDRCardShuffleRandomGenerator(int randomSeed)
{
    private uint state = (uint)randomSeed;

    /// <summary>The next value from 0 to 32767.</summary>
    public int GetNext()
    {
        state = state * 214013 + 2531011;
        return (int)(state >> 16 & 0x7FFF);
    }
}
