namespace Game.UI;

/// <summary>Keeps its size, and is scaled with all that lies on it until it just fits into its parent. An
/// <see cref="AspectFitter"/> resizes instead, so that texts and lines stay as they are.</summary>
public sealed class KDRAspectRatioScaler : Element
{
    public void ForceRecalculate()
    {
        if (Parent is not Element room) return;
        Vector2 factors = room.Size / Vector2.Max(Size, Vector2.One);
        Scale = Math.Min(factors.X, factors.Y);
    }

    protected override void LateUpdate(float seconds) => ForceRecalculate();
}
