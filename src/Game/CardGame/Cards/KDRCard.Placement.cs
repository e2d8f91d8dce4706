namespace Game.CardGame;

public partial class KDRCard
{
    /// <summary>The card's height at rest.</summary>
    public float normalScale { get; private set; } = 1;

    /// <summary>The card's tilt at rest, in degrees from 0 to below 360.</summary>
    public float normalRotationZ { get; private set; }

    /// <summary>The size at which the card rests.</summary>
    public void UpdateNormalScale(float scale)
    {
        if (scale == normalScale) return;
        normalScale = scale;
        ResetScaleToNormal();
    }

    /// <summary>The card's area at rest around the place where it is now.</summary>
    public Rect GetHitRect() =>
        Rect.Centred(new(WorldPosition.X, WorldPosition.Y), new Vector2(CardMesh.Width, CardMesh.Height) * normalScale);

    /// <summary>The area that some cards cover together, from one of them on.</summary>
    public static Rect GetHitRect(List<KDRCard> cards, int first = 0)
    {
        if (first >= cards.Count) return default;
        Rect area = cards[first].GetHitRect();
        for (int i = first + 1; i < cards.Count; i++) KDRUtil.ExpandRectToContainRect(ref area, cards[i].GetHitRect());
        return area;
    }

    /// <summary>Whether a point of the table lies on the card.</summary>
    /// <param name="enlargement">Above 1, points beside the card count too.</param>
    public bool Contains(Vector2 point, float enlargement = 1)
    {
        Vector2 fromMiddle = point - new Vector2(WorldPosition.X, WorldPosition.Y);
        Vector2 own = Vector2.Transform(fromMiddle, Matrix3x2.CreateRotation(-float.DegreesToRadians(normalRotationZ)));
        Vector2 reach = new Vector2(CardMesh.Width, CardMesh.Height) * normalScale * enlargement / 2;
        return Math.Abs(own.X) <= reach.X && Math.Abs(own.Y) <= reach.Y;
    }

    /// <summary>Its place in the stack that holds it; without a stack, where it is.</summary>
    public Vector3 GetLocalPositionAfterAnimationCompletes() => myStack?.GetPositionForCard(this) ?? LocalPosition;

    public Vector3 GetNormalScale() => new(normalScale, normalScale, 1);

    public void ResetScaleToNormal() => LocalScale = GetNormalScale();

    public void SetNormalRotationZ(float degrees)
    {
        normalRotationZ = degrees % 360;
        if (normalRotationZ < 0) normalRotationZ += 360;
    }

    /// <summary>Changes what the card counts as without turning its picture: an animation does that later.</summary>
    public void SetSideShownDataOnly(Side side) => sideShown = side;

    public void FlipToSideRotationOnly(Side side) => LocalRotation = Angles.FromEuler(RotationOf(side));

    public Quaternion GetNormalRotation() => Angles.FromEuler(RotationOf(sideShown));

    public void SetRotation(Quaternion rotation) => LocalRotation = rotation;

    public void ResetRotation() => FlipToSideRotationOnly(sideShown);

    // the back is seen when the card is turned about its vertical axis; a tilted card keeps its tilt on the screen
    private Vector3 RotationOf(Side side) => side == Side.Front ? new(0, 0, normalRotationZ) : new(0, 180, -normalRotationZ);
}
