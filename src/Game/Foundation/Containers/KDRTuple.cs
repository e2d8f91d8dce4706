namespace Game.Foundation;

/// <summary>Two values that are compared together.</summary>
public record KDRTuple<T1, T2>(T1 item1, T2 item2);

public record KDRIntTuple : KDRTuple<int, int>
{
    public KDRIntTuple(int argNum1, int argNum2) : base(argNum1, argNum2) { }
}
