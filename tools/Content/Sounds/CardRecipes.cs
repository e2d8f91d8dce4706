namespace Content.Sounds;

internal static class CardRecipes
{
    // between two cards of a deal, of a row from the stock and of a finished run, in seconds; some runs gather all at once
    private const double DealStep = 0.02, RowStep = 0.05, RunStep = 0.05, GatheringStep = 0.002;

    // when a card that flies has all but arrived: after a drop or an undo; after a click, when it sets out a frame later; in a deal, in a
    // dealt row, on its way to the foundation, and there with fewer animations. Picture and sound both come some 25 milliseconds after that.
    private const double CardLands = 0.19, ClickedCardLands = 0.2, DealtCardLands = 0.155, RowCardLands = 0.175;
    private const double RunCardLands = 0.735, ShortRunLands = 0.21;

    // no hand deals like a clock, but each knock belongs to its card
    private const double Irregularity = 0.013;

    public static readonly Recipe[] All =
    [
        new("drop", -28, Drop, Takes: 12, HasQuiet: true),
        new("fling", -29, Fling, Takes: 6, HasQuiet: true),
        new("undo", -30, Undo, Takes: 4, HasQuiet: true),
        new("flip", -30, Flip),
        new("refused", -28, Refused, HasQuiet: true),
        new("deal", -29, Deal, Takes: 3),
        new("deal-row", -29, take => DealRow(take, cards: 10), Takes: 5, HasQuiet: true),
        new("deal-seven", -29, take => DealRow(take, cards: 7), Takes: 3, HasQuiet: true),
        new("deal-three", -29, take => DealRow(take, cards: 3), Takes: 1, HasQuiet: true),
        new("shuffle", -28, Shuffle),
        new("match", -32, () => new Cards(20).Land().Gain(0.4).Add(Bars.Wood(7), 0.01, 0.5)),
        new("run", -23, () => RunFliesHome(RunStep), HasQuiet: true),
        new("run-gathers", -23, () => RunFliesHome(GatheringStep), HasQuiet: true),
        new("run-short", -23, RunIsPutAway, HasQuiet: true),
    ];

    /// <summary>The hand has let go a little above the table. It hears the card glide at once, as the knock comes much later.</summary>
    private static Tape Drop(int take)
    {
        var cards = new Cards(take);
        return cards.Slide(CardLands, 1400, 700).Gain(0.5).Add(cards.Land(), CardLands);
    }

    private static Tape Fling(int take)
    {
        var cards = new Cards(100 + take);
        return cards.Slide(0.21, 900, 2100).Gain(0.55).Add(cards.Land(), ClickedCardLands, 0.8);
    }

    private static Tape Undo(int take)
    {
        var cards = new Cards(200 + take);
        return cards.Slide(0.2, 2000, 800).Gain(0.5).Add(cards.Land(), CardLands, 0.65);
    }

    private static Tape Flip()
    {
        var cards = new Cards(4);
        return cards.Snap(1700).Gain(0.8).Add(cards.Slide(0.08, 900, 1500), 0.01, 0.4).Add(cards.Land(), 0.09, 0.6);
    }

    /// <summary>Two knocks on wood, the second lower: no.</summary>
    private static Tape Refused() => Bars.Muted(5).Add(Bars.Muted(3), 0.1).Add(new Cards(5).Land(), 0, 0.4);

    private static Tape Deal(int take)
    {
        const int Knocks = 54 + 8; // one for each card on the table, and some for the stock, which comes as fast as whole rows
        var cards = new Cards(300 + take);
        Tape tape = cards.Slide(Knocks * DealStep + 0.15, 800, 1100).Gain(0.25);
        for (int i = 0; i < Knocks; i++)
            tape.Add(cards.Land(), i * DealStep + cards.Vary(DealtCardLands, 0.055), cards.Vary(0.35, 0.6));
        return tape.Add(cards.Land(1.5), Knocks * DealStep + DealtCardLands, 0.6);
    }

    private static Tape DealRow(int take, int cards)
    {
        var sounds = new Cards(409 + take); // others happen to sway between long and short gaps
        var tape = new Tape();
        for (int i = 0; i < cards; i++)
        {
            double lands = sounds.Vary(RowCardLands, Irregularity / RowCardLands);
            tape.Add(sounds.Slide(0.09, 1000, 1900), i * RowStep, 0.3);
            tape.Add(sounds.Land(), i * RowStep + lands, sounds.Vary(0.65, 0.3));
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
    private static Tape RunFliesHome(double step)
    {
        const double Notes = 7;
        double lastLands = RunCardLands + 12 * step;
        var cards = new Cards(9);
        var tape = new Tape();
        for (int i = 0; i < 13; i++)
        {
            tape.Add(cards.Slide(0.1, 900, 1900), 0.05 + i * step, 0.25);
            tape.Add(cards.Land(), i * step + cards.Vary(RunCardLands, Irregularity / RunCardLands), cards.Vary(0.4, 0.2));
        }
        for (int i = 0; i < Notes; i++) tape.Add(Bars.Wood(i), 0.12 + i * (lastLands - 0.12) / Notes, 0.28 + 0.06 * i);
        return Room.In(tape.Add(Bars.Bell(10), lastLands, 0.5), 0.6, 0.22);
    }

    private static Tape RunIsPutAway()
    {
        var cards = new Cards(10);
        Tape tape = cards.Slide(0.2, 900, 1800).Gain(0.5).Add(cards.Land(2), ShortRunLands, 0.7);
        for (int i = 0; i < 2; i++) tape.Add(Bars.Wood(3 + 2 * i), ShortRunLands + 0.08 * i, 0.6);
        return Room.In(tape.Add(Bars.Bell(8), ShortRunLands + 0.16, 0.5), 0.5, 0.2);
    }
}
