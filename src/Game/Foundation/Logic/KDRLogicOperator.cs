/*
 * Compares a given value with a stored one by a chosen operator; two subclasses fix the type to
 * int and float.
 */
namespace Game.Foundation;

/// <summary>A stored comparison: whether a value stands in the given relation to <see cref="storedRhs"/>.</summary>
public class KDRLogicOperatorBase<T> where T : IComparable<T>
{
    public enum LogicalOperators { LessThan, LessThanOrEqual, Equal, NotEqual, GreaterThanOrEqual, GreaterThan }

    public LogicalOperators logicOp;
    public required T storedRhs;

    public bool Evaluate(T lhs)
    {
        // Only the sign counts: 3 against a stored 5 gives a negative order, so LessThan,
        // LessThanOrEqual and NotEqual hold. For floats, CompareTo ranks NaN below every number
        // and equal to itself.
        int order = lhs.CompareTo(storedRhs);
        return logicOp switch
        {
            LogicalOperators.LessThan => order < 0,
            LogicalOperators.LessThanOrEqual => order <= 0,
            LogicalOperators.Equal => order == 0,
            LogicalOperators.NotEqual => order != 0,
            LogicalOperators.GreaterThanOrEqual => order >= 0,
            LogicalOperators.GreaterThan => order > 0,
            _ => false,
        };
    }
}

public class KDRLogicOperatorInt : KDRLogicOperatorBase<int>;

public class KDRLogicOperatorFloat : KDRLogicOperatorBase<float>;
