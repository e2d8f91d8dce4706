/*
 * Checks which moves the hint search finds on small boards written as text, and in what order.
 * Board splits such a text into columns, Column builds real cards from each, and SpiderBoard.Read
 * turns them into the board that is searched. One test compares the whole list of useful moves,
 * the other the single best move for a tapped card. Moves are compared by their text: 0>1:3 takes
 * three cards from column 0 to column 1.
 */
namespace Game.Tests.Spider;

public class SpiderHintSearchTests
{
    // columns from left to right, cards from the bottom up; "x" is any card that lies face down
    [Theory]
    [InlineData("7s | 8s", "0>1:1", "the only same suit")]
    [InlineData("7h 6h 5h | 8s", "0>1:3", "another suit is taken too")]
    [InlineData("8c 7h 6h 5h | 8s", "", "a run that rests on its parent stays when the suit is another")]
    [InlineData("x 7h 6h 5h | 8s", "0>1:3", "on a hidden card it does not")]
    [InlineData("7s | 8s | 9s 8s", "0>2:1 0>1:1", "the longer run is better")]
    [InlineData("7s | x 8s | 8s", "0>2:1 0>1:1", "then the tidier column")]
    [InlineData("7s | 8s | 8s", "0>1:1 0>2:1", "equals keep the order of the walk")]
    [InlineData("8s | 8s | 7s", "2>0:1 2>1:1", "which goes round")]
    [InlineData("7s | 8h | x 8h", "0>2:1 0>1:1", "other suits go where they harm least")]
    [InlineData("ks qs js ts 9s 8s | 9s 8s 7s 6s 5s 4s 3s 2s as", "1>0:7", "a part of a run completes another")]
    [InlineData("ks qs js ts 9s 8s | 5s 4s 3s 2s as", "", "but not with a gap")]
    [InlineData("x 4s | | 9s", "0>1:1", "without any other move a covering run goes to an empty column")]
    [InlineData("4s | | 9s", "", "a column that is one run gains nothing there")]
    [InlineData("x 6d 5h | | 9s", "", "a run that rests on its parent would only come back")]
    [InlineData("7s | 8s | 8s | 8s | 8s | 8s | 8s | 8s", "0>1:1 0>2:1 0>3:1 0>4:1 0>5:1 0>6:1", "five extra moves at most")]
    public void Useful_moves_come_in_this_order(string columns, string expected, string because)
    {
        using var game = new HeadlessGame();
        SpiderBoard board = Board(columns);
        Span<SpiderMove> moves = stackalloc SpiderMove[SpiderHintSearch.MostMoves];
        // The search writes to the front of the buffer and returns how many moves it found, so
        // only that part is compared.
        int count = SpiderHintSearch.FindUsefulMoves(in board, moves);
        Assert.True(expected == string.Join(" ", moves[..count].ToArray()), $"{because}: {string.Join(" ", moves[..count].ToArray())}");
    }

    /// <summary>
    /// The card is counted from the bottom, starting at zero: card 2 of the second column in the
    /// first case is 7s, and seven cards go with it. A tap may also do what no hint proposes, as 8c
    /// 7h 6h 5h shows, which yields no useful move above.
    /// </summary>
    [Theory]
    [InlineData("ks qs js ts 9s 8s | 9s 8s 7s 6s 5s 4s 3s 2s as", 1, 2, "1>0:7")]
    [InlineData("ks qs js ts 9s 8s | 9s 8s 7s 6s 5s 4s 3s 2s as", 1, 0, "")]
    [InlineData("8c 7h 6h 5h | 8s", 0, 1, "0>1:3")]
    [InlineData("9c 7h 6h 5h | 7s | ", 0, 2, "0>1:2")]
    [InlineData("9c 7h 6h 5h | | 9s", 0, 1, "0>1:3")]
    public void A_tapped_card_goes_to_its_best_place(string columns, int column, int card, string expected)
    {
        using var game = new HeadlessGame();
        SpiderBoard board = Board(columns);
        Assert.Equal(expected, SpiderHintSearch.TryFindBestMove(in board, column, card, out SpiderMove best) ? best.ToString() : "");
    }

    internal static SpiderBoard Board(string columns) =>
        SpiderBoard.Read([.. columns.Split('|').Select(Column)], new KDRCardStack());

    private static SpiderTableauCardStack Column(string cards)
    {
        var column = new SpiderTableauCardStack();
        foreach (string text in cards.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var card = new KDRCard();
            // An x gets no rank or suit. For the others the place of the letter plus one is the
            // enum's number: t stands at 9 and gives 10, h stands at 3 and gives 4.
            if (text == "x") card.SetSideShownDataOnly(KDRCard.Side.Back);
            else card.Init((KDRCard.Rank)("a23456789tjqk".IndexOf(text[0]) + 1), (KDRCard.Suit)("sdch".IndexOf(text[1]) + 1));
            column.AddAlways(card, handleCardVisibility: false);
        }
        return column;
    }
}
