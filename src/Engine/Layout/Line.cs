using Engine.Scene;

namespace Engine.Layout;

/// <summary>Children side by side, from left to right.</summary>
public class Row() : Line(0);

/// <summary>Children one below the other, the first at the top.</summary>
public class Column() : Line(1);

public abstract class Line(int along) : Group
{
    private float spacing;
    private bool stretchesAcross = along == 1, sharesRoom;

    public float Spacing { get => spacing; set => Set(ref spacing, value, Change.Size); }

    /// <summary>Children get the whole width of a column or height of a row. A column does so unless told otherwise.</summary>
    public bool StretchesAcross { get => stretchesAcross; set => Set(ref stretchesAcross, value, Change.Size); }

    /// <summary>Room that is left is shared by all children, not only by flexible ones.</summary>
    public bool SharesRoom { get => sharesRoom; set => Set(ref sharesRoom, value, Change.Size); }

    protected override Wish Measure(int axis) => SumWishes(axis);

    protected override void Arrange(int axis)
    {
        float room = Math.Max(0, SizeOn(axis) - Padding.Both(axis));
        if (axis == along) ArrangeAlong(axis, room);
        else ArrangeAcross(axis, room);
    }

    private Wish SumWishes(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        for (int i = 0; i < Placed.Count; i++)
        {
            Wish wish = Placed[i].WishOn(axis);
            float scale = ScaleOn(Placed[i], axis);
            if (axis == along)
            {
                float gap = i == 0 ? 0 : spacing;
                min += gap + wish.Min * scale;
                preferred += gap + wish.Preferred * scale;
                flexible += wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min * scale);
                preferred = Math.Max(preferred, wish.Preferred * scale);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }
        float edges = Padding.Both(axis);
        return new(min + edges, preferred + edges, flexible);
    }

    private void ArrangeAcross(int axis, float room)
    {
        for (int i = 0; i < Placed.Count; i++)
        {
            Element child = Placed[i];
            Wish wish = child.WishOn(axis);
            float scale = ScaleOn(child, axis);
            float length = stretchesAcross || wish.Flexible > 0 ? room : Math.Clamp(room, wish.Min * scale, wish.Preferred * scale);
            float start = Padding.Before(axis) + (room - length) * Align.Middle[axis];
            Place(child, axis, start, scale == 0 ? wish.Preferred : length / scale, scale);
        }
    }

    private void ArrangeAlong(int axis, float room)
    {
        Wish all = SumWishes(axis); // a line that wishes a size of its own has room left, too
        float min = all.Min - Padding.Both(axis), preferred = all.Preferred - Padding.Both(axis);
        // short of room, all children give way by the same share of what they can give
        float share = preferred <= min ? 1 : Math.Clamp((room - min) / (preferred - min), 0, 1);
        float left = Math.Max(0, room - preferred);
        float flexible = all.Flexible > 0 ? all.Flexible : sharesRoom ? Placed.Count : 0;
        float unused = flexible > 0 ? 0 : left;

        float place = Padding.Before(axis) + (axis == 0 ? unused * Align.Middle.X : room - unused * (1 - Align.Middle.Y));
        for (int i = 0; i < Placed.Count; i++)
        {
            Element child = Placed[i];
            Wish wish = child.WishOn(axis);
            float scale = ScaleOn(child, axis);
            float part = flexible <= 0 ? 0 : all.Flexible > 0 ? wish.Flexible / flexible : 1 / flexible;
            float length = (wish.Min + (wish.Preferred - wish.Min) * share) * scale + left * part;
            if (axis == 1) place -= length;
            Place(child, axis, place, scale == 0 ? wish.Preferred : length / scale, scale);
            place += axis == 0 ? length + spacing : -spacing;
        }
    }
}
