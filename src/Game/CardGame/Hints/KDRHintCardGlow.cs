namespace Game.CardGame;

/// <summary>A frame of light behind a card or a stack. It is as large as its parent shows a card.</summary>
public sealed class KDRHintCardGlow : MeshNode
{
    public const string GLOW_NAME = "HintGlow";

    private KDRHintCardGlow()
    {
        (Name, Mesh, Tie) = (GLOW_NAME, CardMesh.CreateCardMesh(), -1); // on the card's shadow
        Strength = 0;
    }

    /// <summary>From 0 to 1.</summary>
    public float Strength
    {
        get => Mesh!.Colors[0].A;
        set => Mesh!.Fill(Tones.Glow.Now.Fade(Math.Clamp(value, 0, 1)));
    }

    public static KDRHintCardGlow CreateHintCardGlow(Node parent) => parent.Add(new KDRHintCardGlow());
}
