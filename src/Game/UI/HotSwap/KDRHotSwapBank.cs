using System.Collections;

namespace Game.UI;

/// <summary>Pictures, or other things, among which a <see cref="KDRHotSwapper{T}"/> chooses by their place.</summary>
public class KDRHotSwapBank<T>(params T[] items) : IReadOnlyList<T>
{
    public int Count => items.Length;

    public T this[int index] => items[index];

    public IEnumerator<T> GetEnumerator() => items.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>A bank with one entry for each value of an enumeration, in its order.</summary>
public abstract class KDRTypedHotSwapBank<T, TEnum> : KDRHotSwapBank<T> where TEnum : struct, Enum
{
    protected KDRTypedHotSwapBank(T[] items) : base(items)
    {
        int values = Enum.GetValues<TEnum>().Length;
        if (items.Length != values) throw new ArgumentException($"{items.Length} entries for the {values} values of {typeof(TEnum).Name}");
    }

    public T this[TEnum value] => this[Convert.ToInt32(value)];
}

/// <summary>Drawings such as "icons/crown"; an empty name shows nothing.</summary>
public class KDRTypedHotSwapImageBank<TEnum>(params string[] drawings) : KDRTypedHotSwapBank<string, TEnum>(drawings)
    where TEnum : struct, Enum;

public class KDRTypedHotSwapTextureBank<TEnum>(params Texture?[] textures) : KDRTypedHotSwapBank<Texture?, TEnum>(textures)
    where TEnum : struct, Enum;

public class KDRTypedHotSwapTextGraphicDefinitionBank<TEnum>(params KDRTextGraphicDefinition[] definitions)
    : KDRTypedHotSwapBank<KDRTextGraphicDefinition, TEnum>(definitions) where TEnum : struct, Enum;
