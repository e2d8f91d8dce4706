/*
 * Finds properties whose change does not reach the picture once an element is showing. For each
 * kind of element, PropertiesOf lists the properties that can be tried, and Show builds the same
 * small scene twice, setting the property before the first frame or after it. Show turns the final
 * draw list into text, and the theory compares the two texts. Another supplies the new value from
 * the present one, so both runs must start from equal elements; that is why Kinds holds factories
 * and not elements.
 */
using System.Numerics;
using System.Reflection;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;
using Engine.Widgets;

namespace Engine.Tests;

/// <summary>A property that is changed while it shows must give the same picture as one that was set from the start.</summary>
public class PropertyTests
{
    private static readonly Sprite Picture = new(new Texture(40, 20)) { Border = new(5, 5, 5, 5) };

    /// <summary>A group decides these; they are tried where none does.</summary>
    private static readonly HashSet<string> Places =
        ["AnchoredPosition", "LocalPosition", "WorldPosition", "OffsetMin", "OffsetMax", "Inset", "IgnoresLayout"];

    private static readonly Dictionary<string, Func<Element>> Kinds = new()
    {
        ["element"] = () => new Element { Size = new(90, 50), Children = Blocks(1) },
        ["row"] = () => new Row { Size = new(90, 50), Children = Blocks(3) },
        ["column"] = () => new Column { Size = new(90, 50), Children = Blocks(3) },
        ["grid"] = () => new Grid { Size = new(90, 50), Cell = new(20, 10), Children = Blocks(5) },
        ["fitter"] = () => new AspectFitter { Size = new(90, 50), Children = Blocks(1) },
        ["image"] = () => new Image { Size = new(90, 50), Sprite = Picture, Mode = ImageMode.Sliced },
        ["filled image"] = () => new Image { Size = new(90, 50), Sprite = Picture, Mode = ImageMode.Filled, FillAmount = 0.3f },
        ["raw image"] = () => new RawImage { Size = new(90, 50), Texture = Picture.Texture },
        ["box"] = () => new Box { Size = new(90, 50), Radius = 8, BorderWidth = 2, Shadow = new(2, 4, Color.Black) },
        ["label"] = () => new Label { Size = new(90, 50), Text = "Two words and <b>more</b>", Style = new(20, 26) },
        ["scroll"] = () => new ScrollView { Size = new(90, 50), Content = new Column { Children = Blocks(9) } },
    };

    /// <summary>
    /// Only names are handed to the theory; the elements are built inside the test.
    /// </summary>
    public static TheoryData<string> AllKinds => [.. Kinds.Keys];

    [Theory]
    [MemberData(nameof(AllKinds))]
    public void All_can_be_changed_while_they_show(string kind)
    {
        // A lazy query: the games run while Assert.Empty goes through it, and a failure lists the
        // names of the stale properties.
        IEnumerable<string> stale = PropertiesOf(kind).Where(name => Show(kind, name, late: false) != Show(kind, name, late: true));
        Assert.Empty(stale);
    }

    private static List<string> PropertiesOf(string kind)
    {
        using var game = new HeadlessGame();
        Element element = Kinds[kind]();
        // The setter is checked first, so Another reads only properties that can be set publicly.
        // It returns null for types it has no value for, and these are left out.
        return [.. element.GetType().GetProperties()
            .Where(property => property.SetMethod is { IsPublic: true } && Another(property, element) is not null)
            .Select(property => property.Name)];
    }

    private static string Show(string kind, string name, bool late)
    {
        using var game = new HeadlessGame(2048, 2048);
        Element element = Kinds[kind]();
        PropertyInfo property = element.GetType().GetProperty(name)!;
        // Read before the element joins a tree, so layout has not touched it and both runs set the
        // same value. A Size of (90, 50) becomes (90 * 0.6 + 0.1, 50 * 0.6 + 0.2) = (54.1, 30.2).
        object value = Another(property, element)!;
        // A row would overrule a change of place, so those properties are tried in a plain
        // element. The others get a row, where a change of size also shows in the neighbour.
        Element around = Places.Contains(name) ? new Element() : new Row { Padding = new(7) };
        around.Size = new(400, 200);
        foreach (Node child in (Node[])[element, .. Blocks(1)]) around.Add(child);
        if (!late) property.SetValue(element, value);
        game.Add(new Canvas { Children = [around] });
        // The late run must draw the old value first, or nothing could be stale. Both runs play
        // both stretches, so they are compared at the same age.
        game.Play(0.1f);
        if (late) property.SetValue(element, value);
        game.Play(0.1f);

        DrawList shown = game.Graphics.Shown!;
        Texture letters = game.Stage.Painter.Atlas.Page; // their places in it depend on what was drawn before
        var lines = new List<string>();
        foreach (DrawCall call in shown.Calls)
        {
            lines.Add($"{call.Clip} {call.IndexCount}");
            // Following the indices lists the corners in the order they are drawn, whatever order
            // the vertices are stored in.
            foreach (uint index in shown.Indices.Slice(call.FirstIndex, call.IndexCount))
            {
                Vertex vertex = shown.Vertices[(int)index];
                lines.Add($"{vertex.Position:0.00} {vertex.Color:X} {(call.Texture == letters ? default : vertex.Coordinate):0.00}");
            }
        }
        return string.Join('\n', lines);
    }

    /// <summary>A value that differs from the present one; null for types that nothing is drawn from.</summary>
    private static object? Another(PropertyInfo property, Element element) => property.GetValue(element) switch
    {
        bool flag => !flag,
        float number => number < 0 ? 33f : number * 0.7f + 0.15f,
        int number => number == int.MaxValue ? 1 : number + 2,
        string => "Other",
        Vector2 vector => vector * 0.6f + new Vector2(0.1f, 0.2f),
        Vector3 vector => vector * 0.6f + new Vector3(0.1f, 0.2f, 0),
        Color => Color.Hex("#80402060"),
        Padding => new Padding(3, 5, 6, 2),
        Anchor => Anchor.At(0.75f, 0.25f),
        Rect => new Rect(0.1f, 0.2f, 0.5f, 0.6f),
        Enum choice => Enum.ToObject(choice.GetType(), Convert.ToInt32(choice) == 1 ? 2 : 1),
        _ => null,
    };

    /// <summary>
    /// Widths of 10, 20, 30 and so on make the blocks distinguishable, so a changed order or gap
    /// alters the text.
    /// </summary>
    private static Node[] Blocks(int count) => [.. Enumerable.Range(1, count).Select(i => new Image { Size = new(10 * i, 8), MinWidth = 5 })];
}
