/*
 * Draws a fan of rays as one mesh and fades its colour. The constructor lays down colours and
 * triangles once, while Fit places the corners anew whenever the node is enabled or the window is
 * resized. Show and Hide only set the goal of a fade, which Update carries out.
 */
namespace Game.Winning;

/// <summary>Light that falls from the emblem over the felt, in twelve still rays.</summary>
internal sealed class StageRays : MeshNode
{
    private const int Rays = 12, CornersOfRay = 7;
    /// <summary>
    /// Half of a ray's 15 degrees. Rays are 30 degrees apart, so the gaps are as wide as the rays.
    /// </summary>
    private const float Radius = 2300, HalfAngle = MathF.PI / Rays / 2;

    private Color from = Color.Clear, to = Color.Clear;
    private float fade = 1;

    public StageRays()
    {
        Material = new() { Color = Color.Clear };
        Mesh = new()
        {
            Positions = new Vector3[Rays * CornersOfRay], Coordinates = new Vector2[Rays * CornersOfRay],
            Colors = [.. Enumerable.Range(0, Rays * CornersOfRay).Select(corner => Color.White.Fade(corner % CornersOfRay < 3 ? 1 : 0))],
            Triangles = [.. Enumerable.Range(0, Rays).SelectMany(TrianglesOf)],
        };
    }

    public void Show(Tone tone) => FadeTo(tone.Now);

    public void Hide() => FadeTo(to.Fade(0));

    protected override void Enabled()
    {
        // Resizes go unheard while the node is disabled, hence the Fit right after this.
        Stage.Resized += Fit;
        Fit();
    }

    protected override void Disabled() => Stage.Resized -= Fit;

    protected override void Update(float seconds)
    {
        if (fade >= 1) return;
        fade = Math.Min(1, fade + seconds / Motion.Dim);
        Material!.Color = Color.Lerp(from, to, fade);
    }

    private void FadeTo(Color color)
    {
        (from, to, fade) = (Material!.Color, color, 0);
        // A fade from nothing takes on the new hue at once, so no other colour shows on the way.
        if (from.A == 0) from = color.Fade(0);
    }

    /// <summary>A ray is a triangle from the middle, with one pixel at each side in which it fades out.</summary>
    private static int[] TrianglesOf(int ray)
    {
        int first = ray * CornersOfRay;
        // Corners 0 to 2 are the opaque ray; 3 and 4 make the soft edge on the left, 5 and 6 the
        // one on the right.
        int[] corners = [0, 1, 2, 0, 3, 4, 0, 4, 1, 0, 2, 5, 0, 5, 6];
        return [.. corners.Select(corner => first + corner)];
    }

    private void Fit()
    {
        Vector2 window = Stage.WindowSize;
        var middle = new Vector2(0, (RewardStage.EmblemHeight - 0.5f) * window.Y);
        // At least the window's diagonal, so that the rays end outside it in any shape of window.
        float reach = Math.Max(Radius * Math.Min(window.X, window.Y) / Canvas.ShortSide, window.Length());
        for (int ray = 0; ray < Rays; ray++)
        {
            float angle = 2 * MathF.PI * ray / Rays + MathF.PI / 2;
            (float sin, float cos) = MathF.SinCos(angle + HalfAngle);
            Vector2 left = new(cos, sin);
            (sin, cos) = MathF.SinCos(angle - HalfAngle);
            Vector2 right = new(cos, sin);
            // Unit vectors at right angles to the edges, pointing away from the ray.
            Vector2 besideLeft = new(-left.Y, left.X), besideRight = new(right.Y, -right.X);
            Span<Vector2> corners =
            [
                default, left * reach, right * reach,
                besideLeft, left * reach + besideLeft, right * reach + besideRight, besideRight,
            ];
            for (int i = 0; i < CornersOfRay; i++) Mesh!.Positions[ray * CornersOfRay + i] = new(middle + corners[i], 0);
        }
        Mesh!.Touch();
    }
}
