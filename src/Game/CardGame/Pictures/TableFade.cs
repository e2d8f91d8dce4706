namespace Game.CardGame;

/// <summary>What the table looked like a moment ago, lying over all cards. It fades away when the new look is ready.</summary>
internal sealed class TableFade : MeshNode
{
    private readonly RenderTarget picture;
    private readonly Func<bool> isReady;
    private bool isFading;

    public TableFade(Camera camera, Func<bool> isReady)
    {
        Vector2 size = camera.PixelSize;
        this.isReady = isReady;
        picture = new((int)size.X, (int)size.Y);
        camera.DrawInto(picture);
        Material = new() { Texture = picture };
        Mesh = KDRUtil.CreateSimpleQuadMesh(size.X, size.Y);
        Mesh.Fill(Color.White);
        DrawOrder = sbyte.MaxValue;
        LocalPosition = camera.ScreenToWorld(new(size / 2, 1));
    }

    protected override void Update(float seconds)
    {
        if (isFading || !isReady()) return;
        isFading = true;
        Action<float> fade = factor => Mesh!.Fill(Color.White.Fade(1 - factor));
        new KDRGenericTweener(fade, Motion.ThemeFade, onComplete: Destroy).Start();
    }

    protected override void Destroying() => picture.Destroy();
}
