namespace Game.Foundation;

/// <summary>A value whose every assignment fires an event, also when it stays the same. Copies share the event.</summary>
public struct KDRWatchedValue<T>(T value)
{
    private T _value = value;
    private KDREvent<T>? _onValueChanged = new();

    public T value
    {
        readonly get => _value;
        set
        {
            _value = value;
            _onValueChanged?.Trigger(value);
        }
    }

    public KDREvent<T> onValueChanged => _onValueChanged ??= new();

    public static implicit operator T(KDRWatchedValue<T> watched) => watched._value;
}
