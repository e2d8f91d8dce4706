/*
 * Builds a scene that gives a renderer steady work: 104 cards that each carry a shadow, and a
 * canvas with 40 lines of text. The constructor creates all nodes and meshes once; after that
 * Update only adds up the time and moves the cards. Shadows are children of their cards and so
 * follow them without any code here.
 */
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;

namespace Benchmarks;

/// <summary>104 cards with shadows that all move, and a screen full of text above them.</summary>
internal sealed class TableScene : Node
{
    private const int Cards = 104, Lines = 40;

    private readonly MeshNode[] cards = new MeshNode[Cards];
    private float seconds;

    public TableScene()
    {
        var deck = new Material { Texture = Deck(), CullsBack = true };
        Mesh face = Quad(228, 340, new(0, 0, 0.1f, 0.1f)), shadow = Quad(256, 377, new(0.5f, 0.5f, 0.1f, 0.1f));
        for (int i = 0; i < Cards; i++)
        {
            // Each card has its own copy of the face mesh, while all shadows share one mesh and
            // everything shares one material.
            cards[i] = Add(new MeshNode
            {
                Mesh = face.Copy(), Material = deck, Scale = 0.45f,
                Children = [new MeshNode { Mesh = shadow, Material = deck, Tie = -1 }],
            });
        }
        Add(new Camera { LocalPosition = new(0, 0, -10), Background = Color.Hex("#205B47") });
        Add(new Canvas { Children = [Text()] });
    }

    protected override void Update(float passed)
    {
        seconds += passed;
        for (int i = 0; i < Cards; i++)
        {
            float angle = seconds + i * 0.4f;
            // Card 0 only moves up and down, as its radius is 0; card 103 swings 515 units to
            // either side. Depth falls from 100 to 89.7, so no two cards lie in the same plane.
            cards[i].LocalPosition = new(MathF.Cos(angle) * (i * 5), MathF.Sin(angle * 0.7f) * 300, 100 - 0.1f * i);
        }
    }

    private static Column Text()
    {
        var lines = new Column { Anchor = Anchor.Fill };
        for (int i = 0; i < Lines; i++)
            lines.Add(new Label { Text = $"Line {i}: move the queen of hearts to the king of spades, then deal a new row of cards from the stock." });
        return lines;
    }

    private static Texture Deck()
    {
        var pixels = new byte[2048 * 2048 * 4];
        Array.Fill(pixels, (byte)255);
        return new(2048, 2048, pixels) { Name = "deck" };
    }

    private static Mesh Quad(float width, float height, Rect part)
    {
        // The corners run bottom left, top left, bottom right, top right. Both triangles turn the
        // same way, which matters because the material culls back faces.
        var mesh = new Mesh
        {
            Positions = [new(-width / 2, -height / 2, 0), new(-width / 2, height / 2, 0), new(width / 2, -height / 2, 0), new(width / 2, height / 2, 0)],
            Coordinates = [part.Min, new(part.Left, part.Top), new(part.Right, part.Bottom), part.Max],
            Triangles = [0, 1, 2, 3, 2, 1],
        };
        mesh.Fill(Color.White);
        return mesh;
    }
}
