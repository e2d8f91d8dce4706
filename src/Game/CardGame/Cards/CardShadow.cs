namespace Game.CardGame;

/// <summary>The shadow of a card. Beside a card that lies on this one, that card's shadow takes over: those of a long column
/// would add up to black stripes. It fades with its card.</summary>
internal sealed class CardShadow(KDRCard card) : MeshNode
{
    private const float WholeShadow = -1, NoShadow = 1;
    private const float SamePlace = 0.1f; // in heights of a card; also while cards shake

    private Color tint = Color.White;

    public Color Tint { get => tint; set => Set(ref tint, value, Change.Look); }

    protected override void Draw(Painter painter)
    {
        if (!Shown || Mesh is not { } mesh || Material?.Texture is not { } texture) return;
        float end = GetEnd();
        uint color = tint.Fade(card.GetLeftVertexColor().A).Packed;
        Span<Vertex> corners = stackalloc Vertex[mesh.Positions.Length];
        float lowest = mesh.Box.Min.Y, height = mesh.Box.Size.Y;
        (float lowestPart, float heightOfPart) = (mesh.Coordinates[2].Y, mesh.Coordinates[0].Y - mesh.Coordinates[2].Y);
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 place = mesh.Positions[i];
            place.Y = Math.Max(place.Y, end);
            float part = lowestPart + (place.Y - lowest) / height * heightOfPart;
            corners[i] = new(place, new(mesh.Coordinates[i].X, part), color);
        }
        painter.Material = Material;
        painter.Mesh(corners, mesh.Triangles, texture);
    }

    /// <summary>How far down the shadow reaches, in heights of a card from its middle.</summary>
    private float GetEnd()
    {
        if (card.CardOnTop is not { } next) return WholeShadow;
        Vector3 way = (card.LocalPosition - next.LocalPosition) / card.GetNormalScale().Y;
        if (Math.Abs(way.X) > SamePlace || way.Y is < -SamePlace or > 1) return WholeShadow;
        return way.Y > 0 ? 0.5f - way.Y : NoShadow;
    }
}
