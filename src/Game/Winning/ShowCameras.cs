namespace Game.Winning;

/// <summary>What the cameras have in common that animations bring along.</summary>
internal static class ShowCameras
{
    /// <summary>The table's own camera doesn't see it.</summary>
    public const int Card3DLayer = 8;

    private const int AboveTable = -25, AbovePanels = 0;
    private const float FlatCameraZ = -10;

    /// <summary>The popup that announces a new animation must not hide it.</summary>
    public static bool MustDrawAbovePanels => KDRGameManagerBase.instance!.gameLogicBase.showingCollectionPopupFlag;

    /// <summary>Sees what the table's camera would see, but only of <see cref="Card3DLayer"/>.</summary>
    public static Camera Create(string name) => new RisingCamera
    {
        Name = name, Layers = 1u << Card3DLayer, Order = AboveTable, LocalPosition = new(0, 0, FlatCameraZ),
    };

    /// <summary>For cards that hide each other in space.</summary>
    public static Material CreateSolidMaterial(Texture? pictures) =>
        new() { Shader = Shader.Cutout, Texture = pictures, CullsBack = true, UsesDepth = true };

    /// <summary>Draws above the panels only when the cards are lit: above what darkens them they would be bright at once.</summary>
    private sealed class RisingCamera : Camera
    {
        private float sinceStart;

        protected override void Update(float seconds)
        {
            sinceStart += seconds;
            if (sinceStart > Motion.Dim && MustDrawAbovePanels) Order = AbovePanels;
        }
    }
}
