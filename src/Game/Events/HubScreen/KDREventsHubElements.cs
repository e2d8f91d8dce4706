/*
 * Shows the listed events as cards and reuses those cards. The dictionary holds the card of each
 * event on show, and the stack holds hidden cards that wait for another event. Configure fills the
 * list, CleanUpExpiredEvents moves cards from the dictionary to the stack, and
 * UpdateEventCardsTimeState does that for events that have run out before it refreshes the rest.
 */
namespace Game.Events;

public sealed class KDREventsHubElements : ScreenElements
{
    private readonly KDRTMPButton buttonRewardScreen;
    private readonly Stack<KDREventsHubEventCard> eventCardsStack = [];
    private readonly Dictionary<KDRIEventInstance, KDREventsHubEventCard> activeEventInstanceCards = [];

    public KDREventsHubElements()
    {
        titleLabel.Text = KDRLocalization.Get(LocKey.KDR.EVENTS_HUB_HEADER_TITLE);
        doneButton.Text = KDRLocalization.Get(LocKey.KDR.DONE);
        buttonRewardScreen = headerArea.Add(new KDRTMPButton
        {
            Anchor = Anchor.Left, AnchoredPosition = new(Metrics.ScreenMargin, 0), FitsWidth = true, Height = Metrics.QuietButtonHeight,
            Look = ButtonLook.Quiet, Art = "icons/trophy", Text = KDRLocalization.Get(LocKey.KDR.EVENT_BADGES_HEADER),
        });
        Groups.Spacing = Metrics.ColumnGap;
    }

    public Action<KDRIEventInstance>? eventSelected { get; set; }

    public KDRTMPButton GetRewardsButton() => buttonRewardScreen;

    public void Configure(IReadOnlyList<KDRIEventInstance> events)
    {
        // a coming event that was listed before may have been overtaken by an earlier one
        CleanUpExpiredEvents([.. activeEventInstanceCards.Keys.Except(events)]);
        int place = 0;
        foreach (KDRIEventInstance listed in events)
        {
            if (listed.GetDefinition() is not { } definition) continue;
            // An event keeps the card it has; otherwise a spare one is taken, and a new one is
            // built only when the stack is empty.
            KDREventsHubEventCard card = activeEventInstanceCards.GetValueOrDefault(listed) ?? GetInactiveEventCardIfAny() ?? CreateCard();
            activeEventInstanceCards[listed] = card;
            // The place advances only for events with a definition, so a skipped one leaves no
            // gap: of A, B and C with B skipped, A goes to 0 and C to 1.
            Groups.Insert(place++, card);
            card.Configure(listed, definition);
            card.Active = true;
        }
        scrollRect.Offset = default;
    }

    public void CleanUpExpiredEvents(IEnumerable<KDRIEventInstance> events)
    {
        foreach (KDRIEventInstance expired in events)
        {
            // An event without a card is passed over, so callers may hand in events that were not
            // listed.
            if (!activeEventInstanceCards.Remove(expired, out KDREventsHubEventCard? card)) continue;
            card.Active = false;
            eventCardsStack.Push(card);
        }
    }

    public void UpdateEventCardsTimeState()
    {
        // The expired keys are copied to a list first, because the cleanup removes entries from
        // the same dictionary.
        CleanUpExpiredEvents([.. activeEventInstanceCards.Keys.Where(listed => listed.IsEventExpired())]);
        foreach ((KDRIEventInstance listed, KDREventsHubEventCard card) in activeEventInstanceCards) card.UpdateEventTimeState(listed);
    }

    private KDREventsHubEventCard? GetInactiveEventCardIfAny() => eventCardsStack.TryPop(out KDREventsHubEventCard? card) ? card : null;

    private KDREventsHubEventCard CreateCard()
    {
        var card = new KDREventsHubEventCard();
        // The property is read at the click, so a callback set after the card was built still
        // takes effect.
        card.SetPlayButtonCallback(selected => eventSelected?.Invoke(selected));
        return card;
    }
}
