namespace Engine.Layout;

/// <summary>What an element asks of a layout along one axis; a flexible part shares what is left.</summary>
public readonly record struct Wish(float Min, float Preferred, float Flexible = 0)
{
    public Wish(float size) : this(size, size) { }
}
