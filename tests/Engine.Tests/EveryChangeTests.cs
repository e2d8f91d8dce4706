using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Layout;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Tests;

/// <summary>Writes every property of every node, mesh and material after the first frame, and compares the next picture with
/// that of a tree which had the value from the beginning. So no property can forget to say that it changed.</summary>
public class EveryChangeTests
{
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;

    public static TheoryData<Type> NodeTypes => [.. typeof(Node).Assembly.GetTypes().Where(type =>
        type.IsAssignableTo(typeof(Node)) && type is { IsPublic: true, IsAbstract: false, IsGenericType: false } && type.GetConstructor([]) is not null)];

    [Theory]
    [MemberData(nameof(NodeTypes))]
    public void Every_property_of_a_node_shows_at_once(Type type)
    {
        foreach (PropertyInfo property in type.GetProperties(Public).Where(IsWritable))
        {
            if (property.Name == nameof(Element.IgnoresLayout)) continue; // who leaves a group stays where the group had put it
            if (property.PropertyType.IsAssignableTo(typeof(Delegate))) continue;
            string early = Draw(type, property, changeFirst: true), late = Draw(type, property, changeFirst: false);
            Assert.True(early == late, $"{type.Name}.{property.Name} shows too late:\n{late}\ninstead of\n{early}");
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
            object thing = Activator.CreateInstance(type)!;
            game.RunFrame();
            Assert.False(game.Stage.RunFrame());
            if (Other(property.GetValue(thing), property.PropertyType) is not { } other) continue;
            property.SetValue(thing, other);
            Assert.True(game.Stage.RunFrame(), $"{type.Name}.{property.Name}");
        }
    }

    private static bool IsWritable(PropertyInfo property) =>
        property.SetMethod is { IsPublic: true } write && property.GetIndexParameters().Length == 0
        && !write.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit));

    /// <summary>A small tree around the node, in which most properties matter.</summary>
    private static string Draw(Type type, PropertyInfo property, bool changeFirst)
    {
        using var game = new HeadlessGame();
        var node = (Node)Activator.CreateInstance(type)!;
        if (node is Element { Width: 0 } element) element.Size = new(300, 200);
        node.Add(new Patch { Anchor = Anchor.Fill });
        node.Add(new Patch { Size = new(50, 30) });
        if (node is MeshNode shape) (shape.Mesh, shape.Material) = (Triangle(), new Material());
        game.Add(new Camera { LocalPosition = new(0, 0, -10), Children = [new MeshNode { LocalPosition = new(0, 0, 20), Mesh = Triangle(), Material = new() }] });
        game.Add(new Canvas { Children = [new Row { Size = new(1000, 500), Children = [node, new Patch { Size = new(40) }] }] });

        if (changeFirst) Change();
        game.RunFrame();
        if (!changeFirst) Change();
        game.Play(0.4f); // longer than any control fades
        return Describe(game.Graphics.Shown!);

        void Change()
        {
            if (Other(property.GetValue(node), property.PropertyType) is { } other) property.SetValue(node, other);
        }
    }

    private static Mesh Triangle() => new()
    {
        Positions = [new(0, 0, 0), new(0, 100, 0), new(100, 0, 0)], Coordinates = new Vector2[3], Colors = new Color[3], Triangles = [0, 1, 2],
    };

    private static string Describe(DrawList list) => string.Join('\n', [
        .. list.Vertices.ToArray().Select(vertex => $"{vertex.Position:0.00} {vertex.Color:X}"),
        .. list.Calls.ToArray().Select(call => $"{call.Clip} {call.View} {call.FirstIndex} {call.IndexCount}"),
        $"{list.Background}"]);

    /// <summary>Another value of the same type; null for types that this test doesn't know.</summary>
    private static object? Other(object? value, Type type) => value switch
    {
        null when type == typeof(float?) => 40f,
        null when type == typeof(Color?) => new Color(0.2f, 0.4f, 0.6f),
        null when type == typeof(Material) => new Material(),
        float number => number > 0 ? number * 0.7f : 30f,
        int number => number + 1,
        uint number => number + 1,
        bool state => !state,
        Shader.Sprite => "flash",
        string text => text + " more",
        Color => new Color(0.2f, 0.4f, 0.6f, 0.8f),
        Vector2 vector => vector + new Vector2(7, 3),
        Vector3 vector => vector + new Vector3(7, 3, 2),
        Quaternion => Angles.FromEuler(new(0, 0, 30)),
        Anchor => Anchor.TopRight,
        Rect => new Rect(0.1f, 0.2f, 0.3f, 0.4f),
        Vector3[] => new Vector3[3],
        Vector2[] => new Vector2[3],
        Color[] => new Color[3],
        int[] => new int[3],
        Enum choice => Enum.GetValues(type).Cast<object>().FirstOrDefault(other => !other.Equals(choice)),
        _ => null,
    };

    private sealed class Patch : Element
    {
        protected override void Draw(Painter painter) => painter.Quad(Rect, Color.White);
    }
}
