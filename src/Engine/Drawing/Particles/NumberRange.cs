namespace Engine.Drawing.Particles;

/// <summary>Each particle takes a random value between the two.</summary>
public readonly record struct NumberRange(float Min, float Max)
{
    public NumberRange(float value) : this(value, value) { }

    internal float Pick(Random random) => Min + (Max - Min) * random.NextSingle();
}
