using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Gives its children a fixed width / height: as large as they fit inside, or as small as they cover it.</summary>
public class AspectFitter : Group
{
    private float aspect = 1;
    private bool covers;

    public float Aspect { get => aspect; set => Set(ref aspect, value, Change.Size); }

    public bool Covers { get => covers; set => Set(ref covers, value, Change.Size); }

    protected override void Arrange(int axis)
    {
        var room = new Rect(Padding.Left, Padding.Bottom, Math.Max(0, Width - Padding.Both(0)), Math.Max(0, Height - Padding.Both(1)));
        var proportions = new Vector2(aspect, 1);
        Rect place = covers ? room.Cover(proportions) : room.Fit(proportions);
        for (int i = 0; i < Placed.Count; i++) Place(Placed[i], axis, place.Min[axis], place.Size[axis]);
    }
}
