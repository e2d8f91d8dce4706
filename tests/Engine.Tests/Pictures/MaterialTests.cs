/*
 * Draws a quad with real shaders and checks single pixels of the result. Each test adds a camera,
 * gives the quad a material and changes it between reads. At runs a frame before it reads, so a
 * change shows in the next read.
 */
using Engine.Drawing;

namespace Engine.Tests.Pictures;

/// <summary>What materials do to colours.</summary>
public sealed class MaterialTests : PictureTest
{
    [Fact]
    public void Every_shader_draws_a_plain_white_thing_white_at_rest()
    {
        Game.Add(TableCamera());
        MeshNode quad = Game.Add(Quad(Color.White));
        foreach (string shader in Shader.All.Keys)
        {
            quad.Material!.Shader = shader;
            Assert.Equal((255, 255, 255, 255), At(100, 50));
        }
    }

    [Fact]
    public void A_flash_multiplies_and_adds_colours_where_the_picture_is()
    {
        Game.Add(TableCamera());
        var material = new Material { Shader = "flash", Texture = new(2, 1, [255, 255, 255, 255, 0, 0, 0, 0]) { Pixelated = true } };
        Game.Add(Quad(Color.White)).Material = material;
        Assert.True(material.Has("_ColorAdd") && material.Has("_ColorTint") && !material.Has("_Color"));
        Assert.Equal(Color.White, material.GetColor("_ColorTint"));

        material.Set("_ColorTint", new Color(0.2f, 0.4f, 1));
        material.Set("_ColorAdd", new Color(0.4f, 0, 0, 0));
        // Red is 1 * 0.2 + 0.4 = 0.6, which is 153; green is 0.4, which is 102. x = 140 falls on
        // the transparent texel, where the added red must not show.
        Assert.Equal((153, 102, 255, 255), At(60, 50));
        Assert.Equal((0, 0, 0, 255), At(140, 50));
    }

    [Fact]
    public void A_material_moves_its_texture_and_a_copy_goes_its_own_way()
    {
        Game.Add(TableCamera());
        var stripes = new Texture(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]) { Pixelated = true, Repeats = true };
        var material = new Material { Texture = stripes };
        Game.Add(Quad(Color.White)).Material = material;
        // Copied before the offset changes: at x = 60 the original reads u = 0.1 + 0.5, blue, and
        // the copy in front still reads 0.1, red.
        Material copy = material.Copy();
        material.Offset = new(0.5f, 0);
        Assert.Equal((0, 0, 255, 255), At(60, 50));
        Game.Add(Quad(Color.White, z: -1)).Material = copy;
        Assert.Equal((255, 0, 0, 255), At(60, 50));
    }
}
