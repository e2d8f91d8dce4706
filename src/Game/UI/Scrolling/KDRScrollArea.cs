namespace Game.UI;

/// <summary>Lies exactly over an element that belongs elsewhere, wherever that one goes.</summary>
public sealed class KDRScrollArea : Element
{
    public Element? targetRectTransform { get; set; }

    protected override void LateUpdate(float seconds)
    {
        if (!targetRectTransform.Live()) return;
        (Pivot, Size) = (targetRectTransform.Pivot, targetRectTransform.Size);
        WorldPosition = targetRectTransform.WorldPosition;
    }
}
