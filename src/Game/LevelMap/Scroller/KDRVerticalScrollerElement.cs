namespace Game.LevelMap;

/// <summary>A piece of the map, which is used again for other levels when it has scrolled out of sight.</summary>
public abstract class KDRVerticalScrollerElement(ElementTemplate template) : Element
{
    public ElementTemplate Template => template;

    /// <summary>0 is the map's starting element.</summary>
    public int currentIndex { get; private set; } = -1;

    public int currentStartNodeIndex { get; private set; }

    public void UpdateCurrentIndex(int index, int nodeIndex)
    {
        if (index != currentIndex) Name = $"Element {index} [{template.Name}]";
        (currentIndex, currentStartNodeIndex) = (index, nodeIndex);
        Refresh();
    }

    /// <summary>Shows the levels that begin at <see cref="currentStartNodeIndex"/>, as they are now.</summary>
    public abstract void Refresh();

    public abstract void CancelPossibleButtonClicks();

    public abstract void HookIntoPointerEvents(MapPointerHooks hooks);
}
