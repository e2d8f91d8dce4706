/*
 * Paints the particles in the first Count places of the shared array, each as one turned quad. The
 * protected Draw settles scale and sprites once, then hands each particle to the private Draw,
 * which works out size, place and opacity from its age and stores nothing back.
 */
using System.Numerics;
using Engine.Drawing.Art;
using Engine.Layout;

namespace Engine.Drawing.Particles;

public partial class Emitter
{
    private readonly SteadyScale steadyScale;
    private Sprite?[] sprites = [];

    public Emitter() => steadyScale = new(this);

    protected override void Draw(Painter painter)
    {
        Vector2 scale = OwnScale;
        if (Count == 0 || scale == Vector2.Zero) return;
        painter.Material = Material;
        // Pixels already contains the parents' scale, so the own scale is multiplied in to get the
        // pixels that one unit of a particle covers.
        FindSprites(painter.Pixels.Scale.Y * scale.Y);
        for (int i = 0; i < Count; i++) Draw(painter, particles[i], scale);
    }

    private Vector2 OwnScale
    {
        get
        {
            if (!ScalesLocally || Parent is null) return Vector2.One;
            Vector3 above = Parent.WorldScale;
            // Cancels the parent's scale: 2 gives 0.5. A scale of 0 can't be cancelled, and the
            // zero returned makes Draw paint nothing.
            return above.X == 0 || above.Y == 0 ? Vector2.Zero : new(1 / above.X, 1 / above.Y);
        }
    }

    /// <summary>As large as the largest particle; smaller ones are shrunk.</summary>
    private void FindSprites(float pixelsPerUnit)
    {
        if (Art.Count == 0) return;
        if (sprites.Length != Art.Count) sprites = new Sprite[Art.Count];
        var library = Stage.Shared<ArtLibrary>();
        int height = Math.Max(1, (int)MathF.Ceiling(Size.Max * steadyScale.For(pixelsPerUnit, Size.Max)));
        // Looked up at each drawing, so a changed list is followed; a name without art leaves
        // null, and its particles aren't drawn.
        for (int i = 0; i < sprites.Length; i++)
            sprites[i] = library.Find(Art[i]) is { } art ? library.Get(Art[i], Math.Max(1, (int)(height * art.Width / art.Height)), height) : null;
    }

    private void Draw(Painter painter, in Particle particle, Vector2 scale)
    {
        float share = particle.Age / particle.Lifetime;
        float height = particle.Size * (1 + (EndSize - 1) * share);
        if (particle.Age < GrowSeconds) height *= particle.Age / GrowSeconds;
        float width = height;
        // With FadesFrom 0.6, a share of 0.8 gives 0.2 / 0.4 = 0.5.
        float opacity = share <= FadesFrom ? 1 : (1 - share) / (1 - FadesFrom);

        Sprite sprite = painter.Atlas.White;
        if (Art.Count > 0)
        {
            if (particle.Art >= sprites.Length || sprites[particle.Art] is not { } art) return;
            sprite = art;
            // The area includes a border on both sides, so the quad grows until the picture inside
            // has the particle's height.
            height *= art.Area.Height / (art.Area.Height - 2 * ArtLibrary.Border);
            width = height * art.Area.Width / art.Area.Height;
        }
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(particle.Turn + particle.Spin * particle.Age));
        Vector2 middle = particle.Place(Gravity, Drag) * scale;
        Vector2 right = new Vector2(cos, sin) * width / 2 * scale, up = new Vector2(-sin, cos) * height / 2 * scale;
        uint color = particle.Color.Fade(opacity * painter.Opacity).Packed;
        Rect part = sprite.Coordinates;
        painter.Quad(
            [
                new(new(middle - right - up, 0), new(part.Left, part.Bottom), color), new(new(middle - right + up, 0), new(part.Left, part.Top), color),
                new(new(middle + right - up, 0), new(part.Right, part.Bottom), color), new(new(middle + right + up, 0), new(part.Right, part.Top), color),
            ],
            sprite.Texture);
    }
}
