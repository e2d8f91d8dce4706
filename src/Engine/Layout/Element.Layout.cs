using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

public partial class Element
{
    private const float None = -1;

    private float minWidth = None, minHeight = None, preferredWidth = None, preferredHeight = None;
    private float flexibleWidth = None, flexibleHeight = None;
    private bool ignoresLayout, fitsWidth, fitsHeight;
    private Wish widthWish, heightWish;
    private int widthWishVersion, heightWishVersion;

    // -1 leaves the answer to the content
    public float MinWidth { get => minWidth; set => Set(ref minWidth, value, Change.Size); }
    public float MinHeight { get => minHeight; set => Set(ref minHeight, value, Change.Size); }
    public float PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value, Change.Size); }
    public float PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value, Change.Size); }
    public float FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value, Change.Size); }
    public float FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value, Change.Size); }

    /// <summary>A group above leaves the element where its anchors put it.</summary>
    public bool IgnoresLayout { get => ignoresLayout; set => Set(ref ignoresLayout, value, Change.Size); }

    /// <summary>Takes the preferred width of its content, where no group decides.</summary>
    public bool FitsWidth { get => fitsWidth; set => Set(ref fitsWidth, value, Change.Size); }

    public bool FitsHeight { get => fitsHeight; set => Set(ref fitsHeight, value, Change.Size); }

    /// <summary>Whether the content decides a length that no group decides.</summary>
    protected virtual bool FitsContent(int axis) => axis == 0 ? fitsWidth : fitsHeight;

    /// <summary>A length was set by hand.</summary>
    protected bool HasOwnSize(int axis) => askedSize[axis] > 0;

    /// <summary>The length follows the parent's.</summary>
    protected bool Stretches(int axis) => anchorMin[axis] != anchorMax[axis];

    /// <summary>What the element asks along an axis, its own properties first, then its content.</summary>
    public Wish WishOn(int axis)
    {
        ref int version = ref axis == 0 ? ref widthWishVersion : ref heightWishVersion;
        ref Wish wish = ref axis == 0 ? ref widthWish : ref heightWish;
        if (version == Stage.SizeVersion) return wish;

        Wish content = Measure(axis);
        float min = axis == 0 ? minWidth : minHeight;
        float preferred = axis == 0 ? preferredWidth : preferredHeight;
        float flexible = axis == 0 ? flexibleWidth : flexibleHeight;
        if (min < 0) min = preferred < 0 ? content.Min : Math.Min(content.Min, preferred);
        if (preferred < 0) preferred = content.Preferred;
        wish = new(min, Math.Max(min, preferred), flexible < 0 ? content.Flexible : flexible);
        version = Stage.SizeVersion;
        return wish;
    }

    /// <summary>The wish of the content. The width is known when the height is asked. A plain element wishes the size that
    /// was set by hand, or else as much as the children need that fill it.</summary>
    protected virtual Wish Measure(int axis)
    {
        if (askedSize[axis] > 0) return new(askedSize[axis]);
        Wish needed = default;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Element { Active: true } child || child.anchorMin[axis] != 0 || child.anchorMax[axis] != 1) continue;
            Wish wish = child.WishOn(axis);
            float edges = -child.sizeDelta[axis];
            needed = new(Math.Max(needed.Min, wish.Min + edges), Math.Max(needed.Preferred, wish.Preferred + edges));
        }
        return needed;
    }

    /// <summary>For groups: gives a child its size and the distance of its lower or left edge from the group's.
    /// A child whose scale counts is seen smaller or larger than its size.</summary>
    protected static void Place(Element child, int axis, float start, float length, float scale = 1)
    {
        child.anchorMin[axis] = child.anchorMax[axis] = 0;
        child.sizeDelta[axis] = length;
        child.anchoredPosition[axis] = start + length * scale * child.pivot[axis];
    }

    /// <summary>The length along one axis, without asking for the other.</summary>
    public float SizeOn(int axis)
    {
        BringUpToDate(axis);
        return size[axis];
    }

    private void BringUpToDate(int axis)
    {
        ref int version = ref axis == 0 ? ref widthVersion : ref heightVersion;
        if (version == Stage.SizeVersion) return;
        version = Stage.SizeVersion;

        if (Parent is Group group && !ignoresLayout && Active) group.ArrangeOn(axis);
        else if (FitsContent(axis)) sizeDelta[axis] = WishOn(axis).Preferred;

        float span = anchorMax[axis] - anchorMin[axis];
        float length = Math.Max(0, sizeDelta[axis] + (span == 0 || Parent is not Element above ? 0 : span * above.SizeOn(axis)));
        if (size[axis] == length) return;
        size = size.WithElement(axis, length);
        SizeChanged();
    }

    /// <summary>The rectangle has another size than when it was last read. Must not write sizes.</summary>
    protected virtual void SizeChanged() { }
}
