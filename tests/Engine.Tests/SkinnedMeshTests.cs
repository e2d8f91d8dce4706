/*
 * Draws a skinned mesh in a headless game and compares the corners that reach the graphics with
 * positions worked out by hand.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Machine;
using Engine.Scene;

namespace Engine.Tests;

public class SkinnedMeshTests
{
    [Fact]
    public void Corners_follow_their_bones_by_their_shares()
    {
        using var game = new HeadlessGame();
        game.Add(new Camera { LocalPosition = new(0, 0, -10) });
        var mesh = new Mesh { Positions = [new(20, 0, 0), new(20, 0, 0), new(20, 0, 0)], Coordinates = new Vector2[3], Triangles = [0, 1, 2] };
        mesh.Fill(Color.White);
        var arm = game.Add(new SkinnedMeshNode { Mesh = mesh, Material = new(), LocalPosition = new(100, 0, 0) });
        Node shoulder = arm.Add(new Node()), elbow = shoulder.Add(new Node { LocalPosition = new(10, 0, 0) });
        // Binding comes before the bones move, as it fixes their resting pose. The corner follows
        // the shoulder to (120, 1, 0) or turns around the elbow to (110, 11, 0); equal shares give
        // the middle, (115, 6, 0).
        arm.Bind([shoulder, elbow], [new(0, 1, 0), new(0, 1, 0.5f), new(0, 1, 1)]);

        (shoulder.LocalPosition, elbow.LocalEuler) = (new(0, 1, 0), new(0, 0, 90));
        game.RunFrame();
        Vector3[] drawn = [.. game.Graphics.Shown!.Vertices.ToArray().Select(corner => Vector3.Round(corner.Position))];
        Assert.Equal([new(120, 1, 0), new(115, 6, 0), new(110, 11, 0)], drawn);
    }
}
