namespace Game.Screens;

/// <summary>The kings of all completed runs, held like a hand of cards. Their origin is the middle of the fan's foot.</summary>
internal sealed class KingsFan : Element
{
    /// <summary>How far the fan rises.</summary>
    public const float Rise = 434;

    private const float CardWidth = 285, Radius = 1287, Angle = 8.9f;

    public KingsFan()
    {
        IgnoresLayout = true;
        Anchor = Anchor.Top;
        Size = Vector2.Zero;
    }

    public void Show(IReadOnlyList<KDRCard.Suit> suits)
    {
        for (int i = 0; i < suits.Count; i++)
        {
            float degrees = (i - (suits.Count - 1) / 2f) * Angle;
            (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
            CardPicture card = Add(new CardPicture(KDRCardFaceDefinition.FormatCardFaceName(suits[i], KDRCard.Rank.King), CardWidth));
            card.AnchoredPosition = new(sin * Radius, Rise - card.Height / 2 - (1 - cos) * Radius);
            card.LocalEuler = new(0, 0, -degrees);
        }
    }
}
