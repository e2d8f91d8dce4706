/*
 * Holds a snapshot of the table and converts it to and from saved text. PopulateFromCurrentGame
 * fills it from a running game and SaveMyData writes it; LoadMyData fills it from storage and
 * reports through loadingError whether the layout and cards could be read. Cards become a flat row
 * of numbers separated by spaces, and moves go through KDRMoveList. Whoever loads it must check
 * loadingError first and CanMovesBeUndone once the cards lie on the table.
 */
using System.Globalization;
using System.Text;

namespace Game.CardGame;

/// <summary>Where every card of a game in progress lies, and its moves: what brings the game back after a restart.</summary>
public class KDRGameState : KDRISaveable
{
    /// <summary>
    /// Stands for a save without a layout, which LoadMyData treats as an error.
    /// </summary>
    private const int NoLayout = -1;

    /// <summary>One card; -1 for one that lies in no stack, index 0 for the bottom of a stack.</summary>
    public readonly record struct GameStateCard(KDRCard.Rank rank, KDRCard.Suit suit, int stackIndex, int indexInStack, KDRCard.Side sideShowing);

    /// <summary>In the order of the deck.</summary>
    public GameStateCard[] cards { get; protected set; } = [];

    /// <summary>Oldest first.</summary>
    public KDRMoveData[] movesStack { get; private set; } = [];

    /// <summary>Oldest first.</summary>
    public KDRMoveData[] totalMovesStack { get; private set; } = [];

    public int layoutId { get; private set; } = NoLayout;

    /// <summary>The saved game can't be read and must be dropped.</summary>
    public bool loadingError { get; private set; }

    /// <summary>Whether it is stored which cards lie face up.</summary>
    protected virtual bool KeepsSides => false;

    /// <summary>
    /// Writing and reading must agree on this. 52 cards written with 4 numbers each make 208, which
    /// leaves 3 over when read in fives, so the text is refused.
    /// </summary>
    private int NumbersPerCard => KeepsSides ? 5 : 4;

    public KDRGameState PopulateFromCurrentGame(KDRGameLogicState game, KDRPlayfield table)
    {
        cards = [.. table.deck.myCards.Select(Describe)];
        // A Stack enumerates from its top, the newest move, so it is reversed to get the oldest
        // first.
        movesStack = [.. game.moveDataStack.Reverse()];
        totalMovesStack = [.. game.totalMovesDataStack.Reverse()];
        layoutId = table.currLayoutId;
        return this;
    }

    /// <summary>For a table on which the cards lie again.</summary>
    public virtual bool CanMovesBeUndone(KDRPlayfield table) => movesStack.Concat(totalMovesStack).All(move =>
        table.GetCardStackAtIndex(move.fromStackIdx) is not null && table.GetCardStackAtIndex(move.toStackIdx) is not null);

    public void SaveMyData(KDRIStorageWriter writer)
    {
        writer.SetString("GameStateCards", CreateSaveDataCardsString());
        writer.SetString("GameStateTotalMoves", KDRMoveList.Write(totalMovesStack));
        writer.SetString("GameStateUndos", KDRMoveList.Write(movesStack));
        writer.SetInt("GameStateLayoutId", layoutId);
    }

    public void LoadMyData(KDRIStorageReader reader)
    {
        layoutId = reader.GetInt("GameStateLayoutId", NoLayout);
        // Without a layout the cards aren't even read. After an error the moves keep their former
        // values.
        loadingError = layoutId == NoLayout || !LoadCardsFromCardTokens(reader.GetString("GameStateCards", "") ?? "");
        if (loadingError) return;
        movesStack = KDRMoveList.Read(reader.GetString("GameStateUndos", ""));
        totalMovesStack = KDRMoveList.Read(reader.GetString("GameStateTotalMoves", ""));
        // A save with undo moves but no full list still gets a history; both properties then share
        // one array.
        if (totalMovesStack.Length == 0) totalMovesStack = movesStack;
    }

    private static GameStateCard Describe(KDRCard card)
    {
        KDRCardStack? stack = card.myStack;
        return new(card.rank, card.suit, stack?.stackIndex ?? -1, stack?.GetCardIndex(card) ?? -1, card.sideShown);
    }

    protected string CreateSaveDataCardsString()
    {
        var text = new StringBuilder(cards.Length * 12);
        foreach (GameStateCard card in cards)
        {
            // A card of rank 5 and suit 2 at the bottom of stack 3 becomes "5 2 3 0 ", with a 1 or
            // 0 after it when sides are kept. The enum values themselves are stored, so
            // renumbering ranks or suits would change what existing saves mean.
            text.Append((int)card.rank).Append(' ').Append((int)card.suit).Append(' ').Append(card.stackIndex).Append(' ')
                .Append(card.indexInStack).Append(' ');
            if (KeepsSides) text.Append(card.sideShowing == KDRCard.Side.Front ? 1 : 0).Append(' ');
        }
        return text.ToString();
    }

    private bool LoadCardsFromCardTokens(string text)
    {
        // Each number is followed by a space, so the text ends in one; removing empty entries
        // keeps that from counting as a number.
        string[] numbers = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (numbers.Length == 0 || numbers.Length % NumbersPerCard != 0)
        {
            KDRLogger.LogError("Error loading GameState\nCards = " + text);
            return false;
        }
        cards = new GameStateCard[numbers.Length / NumbersPerCard];
        for (int i = 0; i < cards.Length; i++)
        {
            // With 4 numbers per card, card 2 takes the numbers 8 to 11.
            int[] card = [.. numbers.AsSpan(i * NumbersPerCard, NumbersPerCard).ToArray().Select(Number)];
            // KeepsSides is tested first because card[4] doesn't exist otherwise; each card then
            // reads as Back.
            cards[i] = new((KDRCard.Rank)card[0], (KDRCard.Suit)card[1], card[2], card[3], KeepsSides && card[4] == 1 ? KDRCard.Side.Front : KDRCard.Side.Back);
        }
        return true;
    }

    /// <summary>
    /// The leading sign is needed for the -1 of a card in no stack. Text that isn't an int, or is
    /// too large for one, counts as 0 and doesn't set loadingError.
    /// </summary>
    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
