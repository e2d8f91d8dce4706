/*
 * Reflection finds the writable public properties of the engine's public concrete node classes
 * that have a parameterless constructor, and those of Material and Mesh. For a node, Draw plays
 * the same small scene twice, with the new value set before the first frame or after the scene has
 * settled, and Describe turns both pictures into text that must be equal. For a material or mesh
 * it is enough that a write makes an idle stage draw again. Other supplies the new value. Where it
 * returns null nothing is written and nothing is proved, so a new property type needs a case
 * there.
 */
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;
using Engine.Widgets;

namespace Engine.Tests;

/// <summary>Writes every property of every node, mesh and material after the first frame, and compares the next picture with
/// that of a tree which had the value from the beginning. So no property can forget to say that it changed.</summary>
public class EveryChangeTests
{
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>
    /// Matched by name alone: a renamed property drops out of the set without an error and is then
    /// tried inside a Row.
    /// </summary>
    private static readonly HashSet<string> Places =
        ["AnchoredPosition", "LocalPosition", "WorldPosition", "OffsetMin", "OffsetMax", "Inset", "IgnoresLayout"];

    /// <summary>
    /// The border leaves 30 by 10 of the 40 by 20 texture for the middle, so each of the nine parts
    /// of a sliced image has a size of its own.
    /// </summary>
    private static readonly Sprite Picture = new(new Texture(40, 20)) { Border = new(5, 5, 5, 5) };

    /// <summary>Nodes in which more properties matter than in a new one.</summary>
    private static readonly Dictionary<string, Func<Node>> Kinds = new()
    {
        ["Element"] = () => new Element { Children = Blocks(1) },
        ["Row"] = () => new Row { Children = Blocks(3) },
        ["Column"] = () => new Column { Children = Blocks(3) },
        ["Grid"] = () => new Grid { Cell = new(20, 10), Children = Blocks(5) },
        ["AspectFitter"] = () => new AspectFitter { Children = Blocks(1) },
        ["Image"] = () => new Image { Sprite = Picture, Mode = ImageMode.Sliced },
        ["Image, filled"] = () => new Image { Sprite = Picture, Mode = ImageMode.Filled, FillAmount = 0.3f },
        ["RawImage"] = () => new RawImage { Texture = Picture.Texture },
        ["Box"] = () => new Box { Radius = 8, BorderWidth = 2, Shadow = new(2, 4, Color.Black) },
        ["Label"] = () => new Label { Text = "Two words and <b>more</b>", Wraps = true, Style = new(16, 20) },
        ["ScrollView"] = () => new ScrollView { Content = new Column { Children = Blocks(9) } },
        ["MeshNode"] = () => new MeshNode { Mesh = Triangle(), Material = new() },
    };

    /// <summary>
    /// The union keeps one entry for "Row", which is in both, adds "Image, filled" as a second
    /// variant of Image, and brings in node classes without a factory in Kinds. A new node class is
    /// therefore tested without being listed here.
    /// </summary>
    public static TheoryData<string> AllKinds => [.. Kinds.Keys.Union(NodeTypes.Keys)];

    /// <summary>
    /// The simple class name is the key, so two node classes of the same name in different
    /// namespaces would make ToDictionary throw.
    /// </summary>
    private static Dictionary<string, Type> NodeTypes { get; } = typeof(Node).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(Node)) && type is { IsPublic: true, IsAbstract: false, IsGenericType: false } && type.GetConstructor([]) is not null)
        .ToDictionary(type => type.Name);

    [Theory]
    [MemberData(nameof(AllKinds))]
    public void Every_property_of_a_node_shows_at_once(string kind)
    {
        foreach (PropertyInfo property in TypeOf(kind).GetProperties(Public).Where(IsWritable))
        {
            // A handler leaves nothing to see in a picture, and Other has no value for one, so two
            // useless runs are saved.
            if (property.PropertyType.IsAssignableTo(typeof(Delegate))) continue;
            string early = Draw(kind, property, changeFirst: true), late = Draw(kind, property, changeFirst: false);
            Assert.True(early == late, $"{kind}.{property.Name} shows too late:\n{late}\ninstead of\n{early}");
        }
    }

    [Theory]
    [InlineData(typeof(Material))]
    [InlineData(typeof(Mesh))]
    public void Every_property_of_a_shared_thing_draws_a_new_picture(Type type)
    {
        foreach (PropertyInfo property in type.GetProperties(Public).Where(IsWritable))
        {
            if (property.Name is nameof(Mesh.Name) or nameof(Mesh.Box) or nameof(Mesh.Normals)) continue; // nobody sees them
            using var game = new HeadlessGame();
            // The thing is given to no node, so the write itself has to reach the stage.
            object thing = Activator.CreateInstance(type)!;
            game.RunFrame();
            // The stage must be idle before the write. If it still drew here, the true result
            // after the write would prove nothing.
            Assert.False(game.Stage.RunFrame());
            if (Other(property.GetValue(thing), property.PropertyType) is not { } other) continue;
            property.SetValue(thing, other);
            Assert.True(game.Stage.RunFrame(), $"{type.Name}.{property.Name}");
        }
    }

    /// <summary>
    /// An init-only setter is public too, and is told apart only by the IsExternalInit modifier on
    /// its return value. Ordinary code can't call it after construction, so there is no late change
    /// to test. Indexers drop out because GetValue is called without an index.
    /// </summary>
    private static bool IsWritable(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } write && property.GetIndexParameters().Length == 0
        && !write.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit));

    /// <summary>
    /// The part before the comma is the class name: "Image, filled" gives Image.
    /// </summary>
    private static Type TypeOf(string kind) => NodeTypes[kind.Split(',')[0]];

    private static Node Make(string kind)
    {
        // Each call builds a new node, so the early and the late run share no state through it.
        Node node = Kinds.TryGetValue(kind, out Func<Node>? make) ? make() : (Node)Activator.CreateInstance(TypeOf(kind))!;
        // Without a width there would be little to see. A Label gets this size whatever its width
        // is.
        if (node is Element { Width: 0 } or Label) ((Element)node).Size = new(90, 50);
        if (node is Group group) (group.PreferredWidth, group.PreferredHeight) = (90, 50); // more room than its children need
        return node;
    }

    /// <summary>A small tree around the node, in which most properties matter.</summary>
    private static string Draw(string kind, PropertyInfo property, bool changeFirst)
    {
        using var game = new HeadlessGame();
        Node node = Make(kind);
        // a group decides the places of its children; they are tried where none does
        Element around = Places.Contains(property.Name) ? new Element() : new Row { Padding = new(7) };
        around.Size = new(400, 200);
        // The neighbour, 10 by 8, makes it visible when a change to the node should push others
        // aside in the Row.
        foreach (Node child in (Node[])[node, .. Blocks(1)]) around.Add(child);
        if (changeFirst) Change();
        // The triangle lies at z = -10 + 20 = 10 and moves with the camera, so there is a mesh in
        // the picture besides the canvas.
        game.Add(new Camera { LocalPosition = new(0, 0, -10), Children = [new MeshNode { LocalPosition = new(0, 0, 20), Mesh = Triangle(), Material = new() }] });
        game.Add(new Canvas { Scale = 1, Children = [around] });
        game.Play(0.1f); // until nothing asks for another picture
        // Both orders play 0.5 seconds in all, so whatever moves with time has come equally far in
        // both pictures.
        if (!changeFirst) Change();
        game.Play(0.4f); // longer than any control fades
        // When a late write asks for no new picture, Shown is still the old one, and that is how
        // the two texts come to differ.
        return Describe(game.Graphics.Shown!, letters: game.Stage.Painter.Atlas.Page);

        void Change()
        {
            // The new value is often worked out from the present one: a width of 90 becomes 63,
            // and 0 becomes 30. A property that layout overwrites during the first frames would
            // thus get different values in the two runs, another reason to keep Places out of a
            // Row.
            if (Other(property.GetValue(node), property.PropertyType) is { } other) property.SetValue(node, other);
        }
    }

    /// <summary>
    /// Three blocks are 10, 20 and 30 wide, so a changed order, gap or alignment moves corners to
    /// other places.
    /// </summary>
    private static Node[] Blocks(int count) => [.. Enumerable.Range(1, count).Select(i => new Image { Size = new(10 * i, 8), MinWidth = 5 })];

    /// <summary>
    /// Three entries in each array match the arrays that Other makes, so the lengths still agree
    /// after any one of them is replaced.
    /// </summary>
    private static Mesh Triangle() => new()
    {
        Positions = [new(0, 0, 0), new(0, 100, 0), new(100, 0, 0)], Coordinates = new Vector2[3], Colors = new Color[3], Triangles = [0, 1, 2],
    };

    /// <param name="letters">Places in this texture depend on what was drawn before.</param>
    private static string Describe(DrawList list, Texture letters)
    {
        var lines = new List<string> { $"{list.Background}" };
        foreach (DrawCall call in list.Calls)
        {
            lines.Add($"{call.Clip} {call.View} {call.IndexCount}");
            // Following the indices writes the corners in the order they are drawn, so their
            // places in the vertex buffer don't matter.
            foreach (uint index in list.Indices.Slice(call.FirstIndex, call.IndexCount))
            {
                Vertex vertex = list.Vertices[(int)index];
                // Two decimals hide tiny rounding differences between the runs. Coordinates in the
                // letter texture are written as zero.
                lines.Add($"{vertex.Position:0.00} {vertex.Color:X} {(call.Texture == letters ? default : vertex.Coordinate):0.00}");
            }
        }
        return string.Join('\n', lines);
    }

    /// <summary>Another value of the same type; null for types that this test doesn't know.</summary>
    private static object? Other(object? value, Type type) => value switch
    {
        null when type == typeof(float?) => 40f,
        null when type == typeof(Color?) => new Color(0.2f, 0.4f, 0.6f),
        null when type == typeof(Material) => new Material(),
        float number => number > 0 ? number * 0.7f : 30f,
        int number => number == int.MaxValue ? 1 : number + 1,
        uint number => number + 1,
        bool state => !state,
        Shader.Sprite => "flash",
        string text => text + " more",
        Color => new Color(0.2f, 0.4f, 0.6f, 0.8f),
        Vector2 vector => vector + new Vector2(7, 3),
        Vector3 vector => vector + new Vector3(7, 3, 2),
        Quaternion => Angles.FromEuler(new(0, 0, 30)),
        Anchor => Anchor.TopRight,
        Padding => new Padding(3, 5, 6, 2),
        Rect => new Rect(0.1f, 0.2f, 0.3f, 0.4f),
        Vector3[] => new Vector3[3],
        Vector2[] => new Vector2[3],
        Color[] => new Color[3],
        int[] => new int[3],
        Enum choice => Enum.GetValues(type).Cast<object>().FirstOrDefault(other => !other.Equals(choice)),
        _ => null,
    };
}
