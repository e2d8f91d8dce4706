/*
 * Maps node indexes to element indexes and keeps only the elements around the view alive. Element
 * 0 is the starting one with a single node, and the templates of the cycle follow in turns with
 * three nodes each. When the view moves, SpawnElementsInView puts elements that left the range
 * into a pool, fills the gaps from it and then tells marker and blocker, whose nodes may have come
 * or gone. The spawned list has consecutive indexes in ascending order, and the lookups rely on
 * that.
 */
namespace Game.LevelMap;

// Which element shows which levels, and the few elements that exist.
public partial class KDREventsHubSagaMapProceduralVerticalScroller
{
    // paths and props reach out of their element
    private const float Overhang = 380;

    /// <summary>
    /// An element is in one of the two lists; pooled ones are inactive but stay children of the
    /// container.
    /// </summary>
    private readonly List<KDREventsHubSagaMapScrollerElement> spawnedElements = [], elementPool = [];

    /// <summary>From the lowest to the highest.</summary>
    public IReadOnlyList<KDREventsHubSagaMapScrollerElement> SpawnedElements => spawnedElements;

    /// <summary>
    /// Changes of the config must reach the pooled ones too, or they would come back with the old
    /// one.
    /// </summary>
    private IEnumerable<KDREventsHubSagaMapScrollerElement> AllElements => spawnedElements.Concat(elementPool);

    /// <summary>
    /// Nodes count from 0. For node 5 the starting element takes 1 and leaves 4, the next takes 3
    /// and leaves 1, which fits into element 2.
    /// </summary>
    public static int GetElementIndexBasedOnNodeIndex(int nodeIndex)
    {
        int element = 0;
        for (int left = nodeIndex; left >= TemplateOf(element).amountOfItemsInElement; element++) left -= TemplateOf(element).amountOfItemsInElement;
        return element;
    }

    /// <summary>
    /// The sum of the nodes below: element 2 starts at 1 + 3 = 4, which is level 5.
    /// </summary>
    public static int GetStartingNodeIndexBasedOnElementIndex(int elementIndex)
    {
        int nodes = 0;
        for (int below = 0; below < elementIndex; below++) nodes += TemplateOf(below).amountOfItemsInElement;
        return nodes;
    }

    /// <summary>Null while the node is far out of sight.</summary>
    public KDREventsHubSagaMapScrollerElement? GetScrollerElementForNodeIndex(int nodeIndex) =>
        nodeIndex < 0 ? null : SpawnedElement(GetElementIndexBasedOnNodeIndex(nodeIndex));

    /// <summary>
    /// Levels count from 1, nodes from 0. Level 0 and below give null.
    /// </summary>
    public KDREventsHubSagaMapLevelNode? GetNodeForLevel(int level) => GetScrollerElementForNodeIndex(level - 1)?.GetNode(level - 1);

    public KDREventsHubSagaMapPathSegment? GetPathSegmentStartingAtLevel(int level) =>
        GetScrollerElementForNodeIndex(level - 1)?.GetPathSegment(level - 1);

    protected virtual KDREventsHubSagaMapScrollerElement CreateElement(ElementTemplate template, KDREventsHubSagaMapConfigData config) =>
        new(template, config);

    /// <summary>
    /// Odd indexes get the first template of the cycle, even ones above 0 the second.
    /// </summary>
    private static ElementTemplate TemplateOf(int elementIndex) =>
        elementIndex <= 0 ? ElementTemplate.Starting : ElementTemplate.Cycle[(elementIndex - 1) % ElementTemplate.Cycle.Count];

    /// <summary>
    /// The height of the element's middle on the strip, with that of element 0 at 0.
    /// </summary>
    private static float HeightOf(int elementIndex)
    {
        float height = 0;
        for (int below = 0; below < elementIndex; below++) height += TemplateOf(below).distanceToNextElement;
        return height;
    }

    /// <summary>The one whose middle is nearest.</summary>
    private static int ElementAt(float height)
    {
        // Halfway between two middles the lower element wins, and heights below 0 give element 0.
        int element = 0;
        for (; height > TemplateOf(element).distanceToNextElement / 2; element++) height -= TemplateOf(element).distanceToNextElement;
        return element;
    }

    /// <summary>
    /// The first spawned index is the offset into the list; outside the spawned range there is no
    /// element.
    /// </summary>
    private KDREventsHubSagaMapScrollerElement? SpawnedElement(int elementIndex) =>
        spawnedElements.Count == 0 ? null : spawnedElements.GetIndexOrDefault(elementIndex - spawnedElements[0].currentIndex);

    /// <summary>Also beyond the last level: there an element has props only.</summary>
    private void SpawnElementsInView()
    {
        int lowest = ElementAt(View.Bottom - Overhang), highest = ElementAt(View.Top + Overhang);
        // As the indexes are consecutive, the count and the lowest one prove that the range is
        // unchanged.
        if (spawnedElements.Count == highest - lowest + 1 && spawnedElements[0].currentIndex == lowest) return;

        // Backwards, so that a removal doesn't shift the ones still to be checked. This runs
        // before the spawning, which can then reuse what has just left.
        for (int i = spawnedElements.Count - 1; i >= 0; i--)
        {
            KDREventsHubSagaMapScrollerElement element = spawnedElements[i];
            if (element.currentIndex >= lowest && element.currentIndex <= highest) continue;
            element.Active = false;
            spawnedElements.RemoveAt(i);
            elementPool.Add(element);
        }
        for (int index = lowest; index <= highest; index++)
        {
            // If 2, 3 and 4 are spawned and 3 to 5 are needed, 3 and 4 are already at places 0 and
            // 1, and 5 is inserted at place 2.
            if (spawnedElements.GetIndexOrDefault(index - lowest)?.currentIndex != index) spawnedElements.Insert(index - lowest, Spawn(index));
            spawnedElements[index - lowest].MoveToFront(); // its nodes cover the end of the path from below
        }
        UpdateLevelMarker();
        UpdateLevelBlocker();
    }

    private KDREventsHubSagaMapScrollerElement Spawn(int index)
    {
        KDREventsHubSagaMapScrollerElement element = GetPooledElement(TemplateOf(index), index);
        element.AnchoredPosition = new(0, HeightOf(index));
        // Place and levels are set before the activation, so a pooled element doesn't come back
        // with its former ones.
        element.UpdateCurrentIndex(index, GetStartingNodeIndexBasedOnElementIndex(index));
        element.Active = true;
        return element;
    }

    /// <summary>Best is the very one that showed this index before: its numbers need no new layout.</summary>
    private KDREventsHubSagaMapScrollerElement GetPooledElement(ElementTemplate template, int index)
    {
        // Each match replaces the one before until one has the wanted index, which is then kept. A
        // pooled element still has its last index.
        KDREventsHubSagaMapScrollerElement? found = null;
        foreach (KDREventsHubSagaMapScrollerElement pooled in elementPool)
            if (ReferenceEquals(pooled.Template, template) && found?.currentIndex != index) found = pooled;
        if (found is not null && elementPool.Remove(found)) return found;

        // The hooks are attached once, here, and stay while the element goes in and out of the
        // pool.
        KDREventsHubSagaMapScrollerElement made = scrollElementsContainer.Add(CreateElement(template, sagaMapConfigData));
        made.HookIntoPointerEvents(pointerHooks);
        return made;
    }
}
