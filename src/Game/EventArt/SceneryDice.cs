namespace Game.EventArt;

/// <summary>The same numbers for the same seed, on every system and in every version: a landscape must never change.</summary>
public sealed class SceneryDice(int seed) : Random(0)
{
    private uint state = (uint)seed;

    public override int Next() => (int)(NextBits() >> 1) % int.MaxValue;

    public override int Next(int maxValue) => (int)(NextDouble() * maxValue);

    public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);

    public override double NextDouble() => NextBits() / 4294967296.0;

    public float Between(float least, float most) => least + (most - least) * (float)NextDouble();

    // a counter, stirred until neighbouring seeds have nothing in common
    private uint NextBits()
    {
        uint bits = state += 0x9E3779B9;
        bits = (bits ^ bits >> 16) * 0x85EBCA6B;
        bits = (bits ^ bits >> 13) * 0xC2B2AE35;
        return bits ^ bits >> 16;
    }
}
