namespace Game.Spider;

public sealed partial class SpiderTableauCardStack
{
    // fewer loose cards are not worth pressing together by hand
    private const int minNumCardsToScrunch = 6;
    private const int doubleTableauMinNumCardsToScrunch = 4;

    /// <summary>Null for a column that stands on no table: all its cards lie on one place.</summary>
    public SpiderPlayfield? playfield { get; init; }

    /// <summary>From a face-down card to the next one while there is room; the positioner sets it.</summary>
    public float cardFaceDownYOffset { get; set; }

    /// <summary>The same for face-up cards.</summary>
    public float cardFaceUpYOffset => playfield?.spiderPositioner.tableauFaceUpVerticalOffset ?? 0;

    /// <summary>The player has pressed the column together to see more of the table.</summary>
    public bool isManuallyScrunched { get; private set; }

    private readonly record struct GroupNumbers(int FaceDown, int Ungrouped, int Grouped);

    /// <summary>Without enough cards a column stays as it is.</summary>
    public void SetManualScrunch(bool scrunched) => isManuallyScrunched = scrunched && CanManuallyScrunchRightNow();

    public void ToggleManualScrunch() => SetManualScrunch(!isManuallyScrunched);

    public bool CanManuallyScrunchRightNow() => CanManuallyScrunch(GetGroupNumbers());

    public bool CardIsInGroup(int index) => index >= cardGroupStart;

    public override Vector3 GetPositionForCardIndex(int index) =>
        base.GetPositionForCardIndex(index) - new Vector3(0, GetYOffsetForCardIndex(index), 0);

    public float GetYOffsetForCardIndex(int index)
    {
        if (index <= 0 || index >= cards.Count || playfield is null) return 0;
        GroupNumbers numbers = GetGroupNumbers();
        return MathF.Round(GetSpacing(numbers).OffsetOf(index, numbers.FaceDown, numbers.Ungrouped)); // between pixels a card would be blurred
    }

    /// <summary>Where a dragged run can be dropped: the face-up cards, or the empty place.</summary>
    public override Rect GetHitRect() => GetBottomMostMovableCard() is { } lowest
        ? KDRCard.GetHitRect(cards, GetCardIndex(lowest))
        : Rect.Centred(new(WorldPosition.X, WorldPosition.Y), playfield?.GetCurrentCardRect().Size ?? Vector2.Zero);

    private ColumnSpacing GetSpacing(GroupNumbers numbers)
    {
        (int faceDown, int ungrouped, int grouped) = numbers;
        float height = playfield!.GetHeightForCardSteps(this), readable = playfield.ReadableStep;
        if (!playfield.spiderPositioner.IsDoubleTableauRowsMode()) // or it would meet the lower row
        {
            float needed = ColumnSpacing.GetReadableHeight(cardFaceDownYOffset, readable, faceDown, ungrouped + grouped);
            height = Math.Clamp(needed, height, height + playfield.playfieldManualScrunchPercent);
        }
        return isManuallyScrunched && CanManuallyScrunch(numbers)
            ? ColumnSpacing.GetManualScrunchOffsets(cardFaceDownYOffset, cardFaceUpYOffset, readable, faceDown, ungrouped, grouped, height)
            : ColumnSpacing.GetGroupOffsets(cardFaceDownYOffset, cardFaceUpYOffset, readable, faceDown, ungrouped, grouped, height);
    }

    /// <summary>In the run at the top the gaps are counted, not the cards.</summary>
    private GroupNumbers GetGroupNumbers()
    {
        int faceDown = 0, ungrouped = 0, grouped = -1;
        for (int i = 0; i < cards.Count; i++)
        {
            if (cards[i].sideShown == KDRCard.Side.Back) faceDown++;
            else if (CardIsInGroup(i)) grouped++;
            else ungrouped++;
        }
        return new(faceDown, ungrouped, grouped);
    }

    private bool CanManuallyScrunch(GroupNumbers numbers) =>
        numbers.Ungrouped + numbers.Grouped >= (playfield is not null && playfield.spiderPositioner.IsDoubleTableauRowsMode()
            ? doubleTableauMinNumCardsToScrunch : minNumCardsToScrunch);
}
