/*
 * Checks which face of a quad is drawn, how depth and colours combine, and how a perspective
 * camera maps points. The tests place a quad or a two-sided card around the origin, let At draw a
 * frame and compare one pixel with an expected colour. Card builds on Quad and switches culling
 * on, because its two faces lie in the same plane.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Pictures;

/// <summary>Faces and depth of things that turn in space.</summary>
public sealed class MeshTests : PictureTest
{
    private static readonly (int, int, int, int) Front = (255, 255, 255, 255), Back = (0, 0, 255, 255), Nothing = (0, 0, 0, 255);

    [Theory]
    [InlineData(0, 0, 1, 1, true)]
    [InlineData(0, 180, 1, 1, false)]
    [InlineData(180, 0, 1, 1, false)]
    [InlineData(0, 0, -1, 1, true)]
    [InlineData(0, 180, -1, 1, false)]
    [InlineData(0, 0, -1, -1, true)]
    [InlineData(0, 80, 1, 1, true)]
    [InlineData(0, 100, 1, 1, false)]
    public void A_turned_card_shows_its_back_and_a_mirrored_one_the_same_face(float turnX, float turnY, float scaleX, float scaleY, bool showsFront)
    {
        Game.Add(TableCamera());
        MeshNode card = Game.Add(Card());
        card.LocalEuler = new(turnX, turnY, 0);
        // A scale of -1 on one axis reverses the winding on the screen, yet the same face is
        // expected, so culling has to allow for the sign of the scale.
        card.LocalScale = new(scaleX, scaleY, 1);
        Assert.Equal(showsFront ? Front : Back, At(100, 50));
    }

    [Fact]
    public void Without_a_back_a_turned_card_is_not_seen()
    {
        Game.Add(TableCamera());
        MeshNode card = Game.Add(Quad(Color.White));
        card.Material!.CullsBack = true;
        Assert.Equal(Front, At(100, 50));
        card.LocalEuler = new(0, 180, 0);
        Assert.Equal(Nothing, At(100, 50));
    }

    [Fact]
    public void Materials_that_use_depth_cut_into_each_other()
    {
        Game.Add(TableCamera());
        // Turned by 45 degrees the blue quad covers about x = 65 to 135, so the points 120 and 80
        // lie in both quads and depth has to decide.
        MeshNode turned = Quad(new(0, 0, 1)), flat = Quad(Color.White);
        turned.LocalEuler = new(0, 45, 0);
        turned.Material!.UsesDepth = flat.Material!.UsesDepth = true;
        Game.Add(turned);
        Game.Add(flat);
        // positive angles turn z towards x: the right side comes nearer
        Assert.Equal((0, 0, 255, 255), At(120, 50));
        Assert.Equal(Front, At(80, 50));
    }

    [Fact]
    public void Vertex_colours_and_material_colours_multiply_and_may_change_every_frame()
    {
        Game.Add(TableCamera());
        MeshNode quad = Game.Add(Quad(Color.White));
        quad.Material!.Color = new(1, 0.2f, 1);
        quad.Mesh!.Fill(new(0, 1, 1));
        // Channel by channel: 1 * 0, 0.2 * 1 = 0.2, which is 51, and 1 * 1.
        Assert.Equal((0, 51, 255, 255), At(100, 50));
    }

    [Fact]
    public void Perspective_fills_the_view_at_the_calculated_distance()
    {
        // 100 / (2 * tan 30°) is about 86.6, where a view of 60 degrees is 100 units high: one
        // unit is one pixel, and the quad covers x = 50 to 150.
        float distance = 100 / (2 * MathF.Tan(float.DegreesToRadians(60) / 2));
        Camera camera = Game.Add(new Camera { FieldOfView = 60, LocalPosition = new(0, 0, -distance) });
        Game.Add(Quad(Color.White));
        Assert.Equal(Front, At(51, 1));
        Assert.Equal(Nothing, At(49, 1));
        Assert.True(Vector3.Distance(new(150, 100, distance), camera.WorldToScreen(new(50, 50, 0))) < 0.01f);
        Assert.True(Vector3.Distance(new(50, 50, 0), camera.ScreenToWorld(new(150, 100, distance))) < 0.01f);
        // The z of a screen point is its depth from the camera, so at depth 0 a corner of the
        // window leads back to the camera itself.
        Assert.True(Vector3.Distance(camera.WorldPosition, camera.ScreenToWorld(new(150, 100, 0))) < 0.01f);
    }

    /// <summary>White in front and blue behind.</summary>
    private static MeshNode Card()
    {
        MeshNode card = Quad(Color.White);
        Mesh mesh = card.Mesh!;
        Color blue = new(0, 0, 1);
        mesh.Positions = [.. mesh.Positions, .. mesh.Positions];
        mesh.Coordinates = [.. mesh.Coordinates, .. mesh.Coordinates];
        mesh.Colors = [.. mesh.Colors, blue, blue, blue, blue];
        // Vertices 4 to 7 repeat the places of 0 to 3 in blue. Their triangles run the other way
        // round (4, 6, 5 against 0, 1, 2), so they face backwards.
        mesh.Triangles = [.. mesh.Triangles, 4, 6, 5, 7, 5, 6];
        card.Material!.CullsBack = true;
        return card;
    }
}
