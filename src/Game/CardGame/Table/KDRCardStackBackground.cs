namespace Game.CardGame;

/// <summary>The picture of an empty place.</summary>
public sealed class KDRCardStackBackground : MeshNode
{
    public KDRCardStackBackground() => Mesh = CardMesh.CreateCardMesh();
}
