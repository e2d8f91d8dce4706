namespace Game.Foundation;

/// <summary>Two values that are compared together. A pair that serves as a key must not change.</summary>
public class KDRTuple<T1, T2>(T1 item1, T2 item2) : IEquatable<KDRTuple<T1, T2>>
{
    public T1 item1 = item1;
    public T2 item2 = item2;

    public KDRTuple() : this(default!, default!) { } // filled by its maker

    /// <summary>A missing pair equals nothing; ask "is null" for it.</summary>
    public static bool operator ==(KDRTuple<T1, T2>? one, KDRTuple<T1, T2>? other) => one is not null && one.Equals(other);

    public static bool operator !=(KDRTuple<T1, T2>? one, KDRTuple<T1, T2>? other) => !(one == other);

    public bool Equals(KDRTuple<T1, T2>? other) => other is not null && (item1, item2).Equals((other.item1, other.item2));

    public override bool Equals(object? obj) => Equals(obj as KDRTuple<T1, T2>);

    public override int GetHashCode() => (item1?.GetHashCode() ?? 0) ^ (item2?.GetHashCode() ?? 0);

    public override string ToString() => $"[<{item1}, {item2}>";

    public void Deconstruct(out T1 first, out T2 second) => (first, second) = (item1, item2);
}

public class KDRIntTuple(int num1, int num2) : KDRTuple<int, int>(num1, num2);
