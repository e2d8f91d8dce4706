namespace Game.UI;

/// <summary>A rectangle of an atlas; (x, y) is its lower-left corner.</summary>
public record struct KDRRect(float x, float y, float width, float height)
{
    public static implicit operator Rect(KDRRect rect) => new(rect.x, rect.y, rect.width, rect.height);
}
