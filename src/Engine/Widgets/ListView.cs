using Engine.Layout;

namespace Engine.Widgets;

/// <summary>Any number of rows below each other, of which only those that are seen exist. A row that leaves the view
/// is filled anew and comes back at the other end.</summary>
public class ListView<TRow> : ScrollView where TRow : Element
{
    private sealed class Slot(TRow row)
    {
        public readonly TRow Row = row;
        public int Index = Unused;
    }

    private const int Unused = -1;

    private readonly List<Slot> slots = [];
    private float[] tops = [0]; // of each row, and the end of the last one

    public ListView() => Content = new Element();

    public required Func<TRow> MakeRow { get; init; }

    /// <summary>Shows the data of the given index in a row that may have shown something else.</summary>
    public required Action<TRow, int> FillRow { get; init; }

    public required Func<int, float> HeightOf { get; init; }

    public int Count => tops.Length - 1;

    /// <summary>Takes a new number of rows and fills all that are seen. The list keeps its place where it can.</summary>
    public void Load(int count)
    {
        tops = new float[count + 1];
        for (int i = 0; i < count; i++) tops[i + 1] = tops[i] + HeightOf(i);
        Content!.Height = tops[count];
        Refresh();
    }

    /// <summary>Fills all rows that are seen once more.</summary>
    public void Refresh()
    {
        foreach (Slot slot in slots) slot.Index = Unused;
    }

    /// <summary>Brings a row to the top of the view, as far as the list reaches.</summary>
    public void ScrollTo(int index)
    {
        Stop();
        Offset = Offset with { Y = Math.Clamp(tops[Math.Clamp(index, 0, Count)], 0, Hidden.Y) };
    }

    /// <summary>The row that shows an index now, if it is seen.</summary>
    public TRow? RowAt(int index)
    {
        foreach (Slot slot in slots)
            if (slot.Index == index) return slot.Row;
        return null;
    }

    protected override void LateUpdate(float seconds)
    {
        base.LateUpdate(seconds);
        int first = IndexAt(Offset.Y), last = IndexAt(Offset.Y + Height);
        foreach (Slot slot in slots)
            if (slot.Index < first || slot.Index > last) slot.Index = Unused;
        for (int index = first; index <= last; index++)
            if (RowAt(index) is null) Show(index);
        foreach (Slot slot in slots) slot.Row.Active = slot.Index != Unused;
    }

    /// <summary>The row at a distance from the list's beginning; -1 in an empty list.</summary>
    private int IndexAt(float distance)
    {
        int found = Array.BinarySearch(tops, distance);
        return Math.Clamp(found < 0 ? ~found - 1 : found, Math.Min(0, Count - 1), Count - 1);
    }

    private void Show(int index)
    {
        Slot slot = FreeSlot();
        slot.Index = index;
        slot.Row.AnchoredPosition = new(0, -tops[index]);
        slot.Row.Height = tops[index + 1] - tops[index];
        FillRow(slot.Row, index);
    }

    private Slot FreeSlot()
    {
        foreach (Slot slot in slots)
            if (slot.Index == Unused) return slot;

        TRow row = Content!.Add(MakeRow());
        row.Anchor = Anchor.FillTop;
        row.SizeDelta = new(0, row.SizeDelta.Y);
        var made = new Slot(row);
        slots.Add(made);
        return made;
    }
}
