namespace Content.Sounds;

internal static class CardRecipes
{
    // when the game lets the cards of a deal, of a row from the stock and of a finished run go, in seconds
    private const double DealStep = 0.02, RowStep = 0.05, RunStep = 0.05;

    // when a card that flies has all but arrived, after a click, in a dealt row and on its way to the foundation
    private const double CardLands = 0.19, RowCardLands = 0.17, RunCardLands = 0.76;

    public static readonly Recipe[] All =
    [
        new("drop", -28, () => new Cards(1).Land(), HasQuiet: true),
        new("drop-2", -28, () => new Cards(2).Land(), HasQuiet: true),
        new("drop-3", -28, () => new Cards(3).Land(), HasQuiet: true),
        new("drop-4", -28, () => new Cards(4).Land(), HasQuiet: true),
        new("fling", -29, Fling, HasQuiet: true),
        new("undo", -30, Undo, HasQuiet: true),
        new("flip", -30, Flip),
        new("refused", -27, Refused, HasQuiet: true),
        new("deal", -29, Deal),
        new("deal-row", -29, DealRow, HasQuiet: true),
        new("shuffle", -28, Shuffle),
        new("match", -32, () => new Cards(20).Land().Gain(0.4).Add(Bars.Wood(7), 0.01, 0.5)),
        new("run", -23, RunFliesHome, HasQuiet: true),
        new("run-short", -23, RunIsPutAway, HasQuiet: true),
    ];

    private static Tape Fling()
    {
        var cards = new Cards(2);
        return cards.Slide(0.2, 900, 2100).Gain(0.55).Add(cards.Land(), CardLands, 0.8);
    }

    private static Tape Undo()
    {
        var cards = new Cards(3);
        return cards.Slide(0.2, 2000, 800).Gain(0.6).Add(cards.Land(), CardLands, 0.5);
    }

    private static Tape Flip()
    {
        var cards = new Cards(4);
        return cards.Snap(1700).Gain(0.8).Add(cards.Slide(0.08, 900, 1500), 0.01, 0.4).Add(cards.Land(), 0.09, 0.6);
    }

    /// <summary>Two knocks on wood, the second lower: no.</summary>
    private static Tape Refused() => Bars.Muted(5).Add(Bars.Muted(3), 0.1).Add(new Cards(5).Land(), 0, 0.4);

    private static Tape Deal()
    {
        const int CardsOnTable = 54;
        var cards = new Cards(6);
        Tape tape = cards.Slide(CardsOnTable * DealStep + 0.15, 800, 1100).Gain(0.25);
        for (int i = 0; i < CardsOnTable; i++)
            tape.Add(cards.Land(), cards.Vary(0.06 + i * DealStep, 0.008 / (0.06 + i * DealStep)), cards.Vary(0.35, 0.6));
        return tape.Add(cards.Land(1.5), 1.25, 0.6);
    }

    private static Tape DealRow()
    {
        var cards = new Cards(7);
        var tape = new Tape();
        for (int i = 0; i < 10; i++)
        {
            tape.Add(cards.Slide(0.09, 1000, 1900), i * RowStep, 0.3);
            tape.Add(cards.Land(), i * RowStep + RowCardLands + cards.Vary(0.006, 1) - 0.006, cards.Vary(0.65, 0.2)); // no hand deals like a clock
        }
        return tape;
    }

    /// <summary>Two halves run into each other and are knocked square. Short, because every deal waits for it.</summary>
    private static Tape Shuffle()
    {
        var cards = new Cards(8);
        Tape tape = cards.Slide(0.26, 700, 1200).Gain(0.15);
        for (double at = 0, step = 0.018; at < 0.25; at += cards.Vary(step, 0.3), step = Math.Max(0.009, step * 0.95))
            tape.Add(cards.Snap(1400 + 1000 * at), at, cards.Vary(0.6, 0.4));
        return tape.Add(cards.Land(2), 0.27, 0.4);
    }

    /// <summary>The notes rise while the cards fly, and the bell comes with the last of them.</summary>
    private static Tape RunFliesHome()
    {
        const double LastLands = RunCardLands + 12 * RunStep, Notes = 7;
        var cards = new Cards(9);
        var tape = new Tape();
        for (int i = 0; i < 13; i++)
        {
            tape.Add(cards.Slide(0.1, 900, 1900), 0.05 + i * RunStep, 0.25);
            tape.Add(cards.Land(), RunCardLands + i * RunStep + cards.Vary(0.005, 1) - 0.005, 0.4);
        }
        for (int i = 0; i < Notes; i++) tape.Add(Bars.Wood(i), 0.12 + i * (LastLands - 0.12) / Notes, 0.28 + 0.06 * i);
        return Room.In(tape.Add(Bars.Bell(10), LastLands, 0.5), 0.6, 0.22);
    }

    private static Tape RunIsPutAway()
    {
        var cards = new Cards(10);
        Tape tape = cards.Slide(0.2, 900, 1800).Gain(0.5).Add(cards.Land(2), 0.17, 0.7);
        return Room.In(tape.Add(Bars.Wood(3), 0.17, 0.6).Add(Bars.Wood(5), 0.25, 0.6).Add(Bars.Bell(8), 0.33, 0.5), 0.5, 0.2);
    }
}
