using Engine.Drawing.Art;

namespace Game.CardGame;

/// <summary>All pictures of the cards in one texture, drawn at the size in which the table shows them.</summary>
public sealed class CardPictures
{
    private const int CellsInRow = 10, CellRows = 6;
    private const int Border = 1; // transparent pixels that keep edges smooth and neighbours apart

    // relative to the card
    private static readonly Vector2 ShadowSize = new(1.125f, 1.109f), GlowSize = new(1.213f, 1.143f);

    private readonly Dictionary<string, Rect> areas = [];
    private Texture texture = new(1, 1);

    /// <summary>Of everything that shows one of the pictures.</summary>
    public Material Material { get; } = new() { CullsBack = true };

    public Mesh ShadowMesh { get; } = CardMesh.Create();

    public Rect Back => areas["backs/back1"];

    public Rect Spot => areas["spot"];

    public Rect Face(KDRCard.Rank rank, KDRCard.Suit suit) => areas[FaceName(rank, suit)];

    /// <summary>Draws all pictures anew for cards of so many pixels.</summary>
    public void Draw(int width, int height)
    {
        Vector2 cell = new Vector2(width, height) * GlowSize + new Vector2(2 * Border + 1);
        (int cellWidth, int cellHeight) = ((int)cell.X, (int)cell.Y);
        texture.Destroy();
        texture = new(cellWidth * CellsInRow, cellHeight * CellRows) { Name = "cards" };
        Material.Texture = texture;
        areas.Clear();

        foreach (KDRCard.Suit suit in KDRCard.allSuits)
            foreach (KDRCard.Rank rank in KDRCard.allRanks) Add(FaceName(rank, suit), Vector2.One);
        Add("backs/back1", Vector2.One);
        Add("spot", Vector2.One);
        Add("shadow", ShadowSize);
        Add("glow", GlowSize);

        void Add(string name, Vector2 size)
        {
            Picture? picture = Stage.Current.Shared<ArtLibrary>().Find("cards/" + name)?
                .Draw((int)MathF.Round(width * size.X), (int)MathF.Round(height * size.Y), Border);
            (int row, int column) = Math.DivRem(areas.Count, CellsInRow);
            var place = new Vector2(column * cellWidth, row * cellHeight);
            if (picture is not null) texture.Write((int)place.X, (int)place.Y, picture.Width, picture.Height, picture.Pixels);
            Vector2 whole = new(texture.Width, texture.Height), inner = new(picture?.Width - 2 * Border ?? 0, picture?.Height - 2 * Border ?? 0);
            areas[name] = new((place + new Vector2(Border)) / whole, inner / whole);
        }
        Shape(ShadowMesh, ShadowSize, areas["shadow"]);
    }

    /// <summary>Shapes a quad of its own into a glow around a card.</summary>
    public void ShowGlow(MeshNode glow)
    {
        Shape(glow.Mesh!, GlowSize, areas["glow"]);
        glow.Material = Material;
    }

    private static void Shape(Mesh mesh, Vector2 size, Rect picture)
    {
        CardMesh.Resize(mesh, size);
        CardMesh.SetPicture(mesh, KDRCard.Side.Front, picture);
        CardMesh.SetPicture(mesh, KDRCard.Side.Back, picture);
    }

    private static string FaceName(KDRCard.Rank rank, KDRCard.Suit suit) => $"{char.ToLowerInvariant(suit.ToString()[0])}{(int)rank}";
}
