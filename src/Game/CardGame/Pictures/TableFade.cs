using Game.UI;

namespace Game.CardGame;

/// <summary>What the table looked like a moment ago, lying over all cards. It covers the change, and then fades away.</summary>
internal sealed class TableFade : MeshNode
{
    private readonly RenderTarget picture;

    public TableFade(Camera camera, float secondsBefore)
    {
        Vector2 size = camera.PixelSize, half = size / 2;
        picture = new((int)size.X, (int)size.Y);
        camera.DrawInto(picture);
        Material = new() { Texture = picture };
        Mesh = new()
        {
            Positions = [new(-half, 0), new(-half.X, half.Y, 0), new(half, 0), new(half.X, -half.Y, 0)],
            Coordinates = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        Mesh.Fill(Color.White);
        DrawOrder = sbyte.MaxValue;
        LocalPosition = camera.ScreenToWorld(new(half, 1));
        Action<float> fade = factor => Mesh.Fill(Color.White.Fade(1 - factor));
        new KDRGenericTweener(fade, Motion.ThemeFade, secondsBefore, onComplete: Destroy).Start();
    }

    protected override void Destroying() => picture.Destroy();
}
