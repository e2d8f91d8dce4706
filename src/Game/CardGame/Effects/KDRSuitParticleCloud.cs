/*
 * EmitSuitParticleCloud starts one glow and a few suits for each side of the box. Every picture is
 * a square from one pool, moved or recoloured by tweeners, and the tweener that ends its fading
 * gives it back. Materials are made at the first use of a drawing and kept until the node is
 * destroyed, when their textures go too.
 */
namespace Game.CardGame;

/// <summary>Suits that fly out of the four sides of a box on curves, while a glow swells and fades behind it.</summary>
public sealed class KDRSuitParticleCloud : Node
{
    private const float GlowZ = 175, GlowSeconds = 0.44f;
    private const int PicturePixels = 128;

    private static readonly Color RED_GLOW_COLOR = new(1, 0, 0, 0.9f), BLACK_GLOW_COLOR = new(0, 0, 0, 0.9f);
    /// <summary>
    /// A box of 100 by 140 gets a glow of about 134 by 172: the height grows by 1.229, the width by
    /// 1.09 times 1.229.
    /// </summary>
    private static readonly Vector2 glowScale = new(1.09f, 1.229f); // the width counts on top of the height
    private static readonly Vector2[] Sides = [Vector2.UnitY, Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX];

    private readonly KDRPool<MeshNode> quads;
    private readonly Dictionary<string, Material> materials = [];

    /// <summary>
    /// Each square has a mesh of its own, since fading writes colours into the mesh; with a shared
    /// one all squares would fade together.
    /// </summary>
    public KDRSuitParticleCloud() => quads = new(
        () => Add(new MeshNode { Name = "particle", Mesh = CreateSquare() }),
        fetch: quad => quad.Active = true, release: quad => quad.Active = false);

    public static Color GetColorForSuit(KDRCard.Suit suit) =>
        KDRCard.GetStandardColorForSuit(suit) == KDRCard.SuitColor.Red ? RED_GLOW_COLOR : BLACK_GLOW_COLOR;

    /// <param name="speedScale">Multiplies all times.</param>
    /// <param name="scale">Higher ones send more and larger suits further.</param>
    public void EmitSuitParticleCloud(KDRCard.Suit suit, Vector2 boxSize, float speedScale = 1, float scale = 1)
    {
        EmitGlow(GetColorForSuit(suit), boxSize, GlowSeconds * speedScale);
        Material icon = GetMaterial(SuitSigns.Drawing(suit), GetColorForSuit(suit) with { A = 1 });
        // Number and size grow more slowly than distance: a scale of 2 makes them 1.7 times as
        // large, but sends the suits twice as far.
        float growth = (scale - 1) * 0.7f + 1, longSide = Math.Max(boxSize.X, boxSize.Y);
        foreach (Vector2 side in Sides)
        {
            // Three is for the top and bottom, five for the left and right. The upper bound of
            // Next is exclusive, so a scale of 1 gives exactly these numbers, while a scale of 2
            // gives 5 above and below and 8 or 9 at the sides.
            int fewest = side.X == 0 ? 3 : 5;
            for (int left = Stage.Random.Next((int)(fewest * growth), (int)((fewest + 1) * growth)); left > 0; left--)
            {
                EmitParticle(icon, boxSize, side, size: Between(0.15f, 0.24f) * longSide * growth,
                    distance: Between(0.17f, 0.24f) * longSide * scale, seconds: Between(0.8f, 1.1f) * speedScale);
            }
        }
    }

    protected override void Destroying()
    {
        foreach (Material material in materials.Values) material.Texture?.Destroy();
    }

    private void EmitGlow(Color color, Vector2 box, float seconds)
    {
        Vector2 size = new Vector2(box.X * glowScale.X, box.Y) * glowScale.Y;
        // The material stays white and the mesh carries the colour, because red and black suits
        // share this one cached material.
        MeshNode glow = Fetch(GetMaterial("cards/glow", Color.White), new(0, 0, GlowZ), size, color.Fade(0));
        new KDRVertexColorTweener(color.Fade(0), color, glow.Mesh!, seconds, 0, TweenEasing.IOSEaseOut).Start();
        new KDRVertexColorTweener(color, color.Fade(0), glow.Mesh!, seconds, seconds, TweenEasing.IOSEaseOut, () => quads.Return(glow)).Start();
    }

    /// <param name="side">Points out of the box.</param>
    private void EmitParticle(Material icon, Vector2 box, Vector2 side, float size, float distance, float seconds)
    {
        // For a box of 100 by 140 and a size of 20, inner is (40, 60), where a suit just fits
        // inside the box, and outer is (60, 80), where it just touches it from outside. With a
        // distance of 30 a suit leaves the top edge at height 60 and ends at 100.
        Vector2 along = new(side.Y, side.X), inner = (box - new Vector2(size)) / 2, outer = (box + new Vector2(size)) / 2;
        Vector2 outside = side * inner + side * (distance + size / 2);
        Vector3 start = new(side * inner + AnywhereAlong(inner), 0);
        // Both points lie equally far out and differ only along the side, which makes the path a
        // curve.
        Vector3 bend = new(outside + AnywhereAlong(outer), 0), end = new(outside + AnywhereAlong(inner), 0);

        MeshNode particle = Fetch(icon, start, new(size), Color.White);
        new KDRBezierCurvePositionTweener(start, bend, end, particle, tweenInWorldSpace: false, seconds).Start();
        // Only this one of the two equally long tweeners returns the square, so it goes back once.
        new KDRVertexColorTweener(Color.White, Color.White.Fade(0), particle.Mesh!, seconds, 0, TweenEasing.IOSEaseInOut,
            () => quads.Return(particle)).Start();

        Vector2 AnywhereAlong(Vector2 reach) => along * reach * Between(-1, 1);
    }

    private MeshNode Fetch(Material material, Vector3 place, Vector2 size, Color color)
    {
        MeshNode quad = quads.Fetch();
        (quad.Material, quad.LocalPosition, quad.LocalScale) = (material, place, new(size, 1));
        // A reused square still has the transparent colour with which its last flight ended.
        quad.Mesh!.Fill(color);
        return quad;
    }

    private Material GetMaterial(string drawing, Color tint)
    {
        // The tint counts only when a drawing is first asked for. That suffices for suits, as each
        // has its own drawing and a single colour.
        if (materials.TryGetValue(drawing, out Material? material)) return material;
        Texture? picture = Artwork.OfDrawing(Stage.Platform.Files, drawing).Draw(Rect.Unit, PicturePixels, PicturePixels)?.ToTexture();
        return materials[drawing] = new() { Texture = picture, Color = tint, CullsBack = true };
    }

    private static Mesh CreateSquare()
    {
        Mesh mesh = CardMesh.CreateCardMesh();
        CardMesh.SetPicture(mesh, KDRCard.Side.Front, Vector2.One, Rect.Unit);
        return mesh;
    }

    private float Between(float least, float most) => float.Lerp(least, most, Stage.Random.NextSingle());
}
