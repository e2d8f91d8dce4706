using Engine.Layout;

namespace Engine.Drawing;

/// <summary>A part of a texture that is drawn as one picture.</summary>
/// <param name="Area">In pixels of the texture, from its bottom-left corner.</param>
public sealed record Sprite(Texture Texture, Rect Area)
{
    public Sprite(Texture texture) : this(texture, new(0, 0, texture.Width, texture.Height)) { }

    public string Name { get; init; } = "";

    /// <summary>Left, bottom, right and top parts, in pixels, that keep their size when the sprite is stretched.</summary>
    public Machine.Insets Border { get; init; }

    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>The area in texture coordinates from 0 to 1.</summary>
    public Rect Coordinates => new(
        Area.X / Texture.Width, Area.Y / Texture.Height, Area.Width / Texture.Width, Area.Height / Texture.Height);
}
