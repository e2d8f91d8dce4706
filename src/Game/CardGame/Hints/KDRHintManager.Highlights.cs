/*
 * Keeps a glow for each highlighted card or stack in a dictionary, which also tells whether
 * anything is highlighted. HighlightCards brings the entries in line with a request, and a single
 * tweener then drives the strength of all glows. As long as an entry is left, CanShowAutoHints
 * refuses, and ClearCardHighlights starts the wait for automatic hints anew.
 */
namespace Game.CardGame;

// Cards or stacks of the game itself are framed for as long as somebody wants, wherever they go.
public abstract partial class KDRHintManager
{
    private const float SamePulseSeconds = 0.01f;

    private readonly Dictionary<Node, KDRHintCardGlow> highlightedCards = [];
    private KDRGenericTweener? highlightedCardTweener;

    protected bool HasHighlights => highlightedCards.Count > 0;

    /// <summary>All highlights pulse together. A pulse of the same kind goes on undisturbed.</summary>
    /// <param name="duration">From dark to bright; 0 for a steady light.</param>
    public virtual void HighlightCards(IReadOnlyCollection<Node> objects, float duration, PlayStyle style, bool removeOthers)
    {
        CancelHints();
        // With A and B in a pulse, a request for B and C drops A and can keep the pulse; a request
        // for C alone empties the dictionary first, which stops the pulse, so C starts from dark.
        if (removeOthers) RemoveCardHighlights([.. highlightedCards.Keys.Except(objects)]);
        foreach (Node target in objects)
            if (!highlightedCards.ContainsKey(target)) AttachHighlight(target);

        // A running pulse of 0.5 seconds goes on for a request of 0.505, and glows just attached
        // stay dark until its next step.
        if (duration > 0 && highlightedCardTweener is { tweenRunning: true } pulse
            && pulse.style == style && Math.Abs(pulse.duration - duration) <= SamePulseSeconds) return;
        StopHighlightPulse();
        UpdateHighlightedCardGlow(duration > 0 ? 0 : 1);
        if (duration <= 0) return;
        highlightedCardTweener = new(UpdateHighlightedCardGlow, duration, easing: TweenEasing.IOSEaseInOut, style: style);
        highlightedCardTweener.Start();
    }

    public void RemoveCardHighlights(IEnumerable<Node> objects)
    {
        foreach (Node target in objects) RemoveHighlight(target);
        if (!HasHighlights && highlightedCardTweener is not null) ClearCardHighlights();
    }

    public void ClearCardHighlights()
    {
        foreach (Node target in highlightedCards.Keys.ToArray()) RemoveHighlight(target);
        StopHighlightPulse();
        ScheduleAutoHints();
    }

    /// <summary>Hides the lights for a while; their cards stay.</summary>
    public void SetCardHighlightVisibility(bool visible)
    {
        // Hidden glows keep their entries, so they still hold automatic hints back.
        foreach (KDRHintCardGlow glow in highlightedCards.Values) glow.Shown = visible;
    }

    protected virtual void AttachHighlight(Node target)
    {
        var glow = KDRHintCardGlow.CreateHintCardGlow(target);
        glow.Name = target.Name + "_Highlight";
        cardLoader.SetGlowImage(glow);
        highlightedCards.Add(target, glow);
    }

    protected virtual void RemoveHighlight(Node target)
    {
        if (highlightedCards.Remove(target, out KDRHintCardGlow? glow)) glow.DestroyNow();
    }

    protected virtual void UpdateHighlightedCardGlow(float factor)
    {
        foreach (KDRHintCardGlow glow in highlightedCards.Values) glow.Strength = factor;
    }

    private void StopHighlightPulse()
    {
        // Glows that remain keep the strength they had, so HighlightCards sets it anew after this.
        highlightedCardTweener?.Remove(tweenValueToEnd: false, callOnComplete: false);
        highlightedCardTweener = null;
    }
}
