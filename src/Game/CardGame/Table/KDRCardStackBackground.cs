namespace Game.CardGame;

/// <summary>The picture of an empty place, a little smaller than a card.</summary>
public sealed class KDRCardStackBackground : MeshNode
{
    private const float ShareOfCard = 0.98f;

    public KDRCardStackBackground()
    {
        Mesh = CardMesh.Create();
        Scale = ShareOfCard;
    }

    public void Show(Material material, Rect picture)
    {
        Material = material;
        CardMesh.SetPicture(Mesh!, KDRCard.Side.Front, picture);
    }
}
