namespace Game.UI;

/// <summary>Shows one entry of a bank on a node, and remembers which.</summary>
public abstract class KDRHotSwapper<T>(Node target)
{
    /// <summary>What is shown stays until the next swap.</summary>
    public IReadOnlyList<T>? bank
    {
        get;
        set
        {
            field = value;
            currentHotSwapIndex = Math.Min(currentHotSwapIndex, value?.Count ?? 0);
        }
    }

    public int currentHotSwapIndex { get; private set; }

    protected string TargetName => target.Name;

    public void SwapTo<TEnum>(TEnum value) where TEnum : struct, Enum => SwapTo(Convert.ToInt32(value));

    /// <summary>A place that the bank doesn't have changes nothing.</summary>
    public virtual void SwapTo(int index)
    {
        if (bank is null || index < 0 || index >= bank.Count)
        {
            KDRLogger.LogErrorFormat(
                "{0} can not swap to index {1}. Make sure the index is in range and it is setup for hotswapping!", TargetName, index);
            return;
        }
        currentHotSwapIndex = index;
        Show(bank[index]);
    }

    protected abstract void Show(T entry);
}
