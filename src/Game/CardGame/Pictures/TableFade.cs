namespace Game.CardGame;

/// <summary>What the table looked like a moment ago. It fades away when the new look is ready.</summary>
internal sealed class TableFade : MeshNode
{
    private const float BelowCardsZ = 298; // and above the marks of empty places

    private readonly RenderTarget picture;
    private readonly Func<bool> isReady;
    private readonly float fadeSeconds;
    private bool isFading;

    /// <param name="isBelowCards">The cards of a new deal fly over it.</param>
    public TableFade(Camera camera, bool isBelowCards, Func<bool> isReady)
    {
        Vector2 size = camera.PixelSize;
        this.isReady = isReady;
        picture = new((int)size.X, (int)size.Y);
        camera.DrawInto(picture);
        Material = new() { Texture = picture };
        Mesh = KDRUtil.CreateSimpleQuadMesh(size.X, size.Y);
        Mesh.Fill(Color.White);
        LocalPosition = camera.ScreenToWorld(new(size / 2, 1));
        (DrawOrder, fadeSeconds) = (sbyte.MaxValue, Motion.ThemeFade);
        if (isBelowCards) (DrawOrder, fadeSeconds, LocalPosition) = (0, Motion.PanelOut, LocalPosition with { Z = BelowCardsZ });
    }

    protected override void Update(float seconds)
    {
        if (isFading || !isReady()) return;
        isFading = true;
        Action<float> fade = factor => Mesh!.Fill(Color.White.Fade(1 - factor));
        new KDRGenericTweener(fade, fadeSeconds, onComplete: Destroy).Start();
    }

    protected override void Destroying() => picture.Destroy();
}
