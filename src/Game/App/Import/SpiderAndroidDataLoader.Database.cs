/*
 * Rebuilds the game in progress from the older edition's database. LoadDatabaseData first has
 * LoadCurrGameCards turn the card rows into saved cards and a deck order, then stores the undo
 * rows as ConvertMoves translates them. If no deck order is known after that, it falls back on a
 * fixed deal. LoadCurrentDeal must run earlier, since it may supply the order, and since the field
 * dealType, which it sets, can be made invalid here.
 */
using static Game.CardGame.KDRGameState;

namespace Game.App;

// The game in progress. The older edition has five piles of ten cards for a stock, and its runs lie the other way round.
public sealed partial class SpiderAndroidDataLoader
{
    private const string CardsQuery = "select cardindex,suit,rank,dupenum,stackindex,cardindexinstack,showfront from savegame order by cardindex asc";
    private const string UndoQuery = "select fromstack,tostack,cnt from undo order by idx asc";
    private const string CardOrderKey = CurrDeal + "CardOrderList";
    private const int NATIVE_STOCK_MIN_INDEX = 18, NumCards = 104, OlderMoveType = 0;

    /// <summary>For one to four suits, where no deal is known.</summary>
    private static readonly string[] FixedDeals =
    [
        "11J1Q1Q1715181313141J1J1J1712131517181Q121Q191T141214121T15171Q121717131T1K181415121K13141T1Q17161513161"
        + "6191Q1T13191T141815111J1K1116181J171K1J1K15191514161411161K1119191K111K1Q1316191118191J1218181T16111T121",
        "54712114J15454T111J451811144Q43464613424J171448471J114811191517481Q121Q484K111K4Q491T431T4645191542421K4"
        + "K1314474816161J414T124J48431Q12174J474J194Q1243441K1T1T49464Q14431T49434Q44151T16494K49114K16141418471K4",
        "K441816174344314213353Q1315463J371643344942321K451T3139183841371T41193J4Q453J473J124849313J131Q3Q3K36314"
        + "K32383949483741144T15373J454K12354Q4T341Q1K451T12434T443K143749144642464Q3T46381T3J33473J314K333619384Q4",
        "T251T3J471614424J311Q1428321Q424K37343J1625383Q25412Q1K174Q373K21181933353524172523214548434J2T19492K463"
        + "9162848263Q28172823474Q3K2T2K451223141T3719464K1K323J11343929193T14213J2312114J4334464J3Q412T4T432236122",
    ];

    private static SpiderRules Rules => SpiderRules.Spider;

    /// <summary>One record for each card of a run, and a marker before each run and each dealt row, so that one undo takes all of it.</summary>
    /// <param name="rows">From, to, and how many cards; the oldest first.</param>
    public static KDRMoveData[] ConvertMoves(IEnumerable<int[]> rows)
    {
        List<KDRMoveData> moves = [];
        // The first counts the stock records still expected for the current dealt row. The second
        // runs on across the rows, so a run split into records of 5 and 8 cards still gets a
        // single marker.
        int leftInRow = 0, cardsInRuns = 0;
        foreach (int[] row in rows)
        {
            (int from, int to, int count) = (ConvertStack(row[0]), ConvertStack(row[1]), row[2]);
            // A move from elsewhere ends the row, so the next deal starts with a marker of its
            // own. With ten columns, the first stock record adds the marker and sets 9, the next
            // nine count down to 0, and the eleventh opens a new row.
            if (from != Rules.StockIndex) leftInRow = 0;
            else if (leftInRow-- == 0)
            {
                moves.Add(Marker(from));
                leftInRow = Rules.Columns - 1;
            }
            // Stands after the counting, so a stock record without a valid target still takes its
            // place in the row.
            if (from < 0 || to < 0) continue;
            // A run of 13 cards to a foundation becomes one marker and 13 moves of one card; other
            // moves keep their count in one record.
            if (!IsFoundation(to)) moves.Add(new(from, to, count, timestamp: -1, OlderMoveType));
            else for (int i = 0; i < Math.Min(count, SpiderRules.NUM_CARDS_IN_RUN); i++)
            {
                if (cardsInRuns++ % SpiderRules.NUM_CARDS_IN_RUN == 0) moves.Add(Marker(to));
                moves.Add(new(from, to, 1, timestamp: -1, OlderMoveType));
            }
        }
        return [.. moves];

        static KDRMoveData Marker(int stack) => new(stack, stack, 0, timestamp: 0, SpiderGameLogic.CHAINED_MOVE_TYPE);
    }

    private void LoadDatabaseData()
    {
        try
        {
            LoadCurrGameCards();
            if (KDRUtil.GetAndroidDatabaseQueryData(Database, UndoQuery, 3) is { } rows) data.SetString("GameStateUndos", KDRMoveList.Write(ConvertMoves(rows)));
        }
        catch (Exception error)
        {
            // What was written before the failure stays in data; clearing the flag is what keeps
            // it from counting as a game in progress.
            SpiderNativeDataMigrator.OnMigrationError("An exception occurred while migrating database data for current game", error);
            data.SetBool("GameInProgress", false);
        }
        // Two suits pick the second fixed deal, and an unknown number counts as one suit.
        // NUM_SUIT_STATS must not exceed the number of fixed deals.
        if (data.HasKey(CardOrderKey) || data.GetInt(NumSuitsKey, 1) is not (>= 1 and <= NUM_SUIT_STATS and var suits)) return;
        data.SetString(CardOrderKey, FixedDeals[suits - 1]);
        data.SetInt(CurrDeal + "numSuits", suits);
    }

    private void LoadCurrGameCards()
    {
        // Anything but a full set of 104 cards gives the game up. The field changes along with the
        // saved type, because LoadMiscFileData uses it to decide whether to read the deal's
        // boards.
        if (KDRUtil.GetAndroidDatabaseQueryData(Database, CardsQuery, 7) is not { Count: NumCards } rows)
        {
            data.SetBool("GameInProgress", false);
            data.SetInt(CurrDeal + "Type", (int)(dealType = KDRDealBase.Type.Invalid));
            return;
        }
        // The highest suit number in the rows tells how many suits are in play; if it is 0, one is
        // assumed.
        int numSuits = Math.Max(1, rows.Max(row => row[1]));
        GameStateCard[] cards = [.. rows.Select(row => ConvertCard(row, numSuits))];
        data.SetString("GameStateCards", SpiderGameState.CreateSaveDataCardsString(cards));
        data.SetString(CardOrderKey, BuildDeckString(cards));
        data.SetInt(CurrDeal + "numSuits", numSuits);
        data.SetBool(CurrDeal + "isUnrestricted", data.GetBool(UnrestrictedDealKey, false));
    }

    private static GameStateCard ConvertCard(int[] row, int numSuits)
    {
        (KDRCard.Suit suit, int stack, int index) = (SpiderDeal.ConvertSuitFromServer(row[1]), row[4], row[5]);
        if (numSuits == 3) suit = suit switch { KDRCard.Suit.Spades => KDRCard.Suit.Clubs, KDRCard.Suit.Clubs => KDRCard.Suit.Spades, _ => suit };
        // Joins the stock piles into one and reverses each: with ten columns, index 0 of pile 18
        // becomes 9, and index 0 of pile 19 becomes 19. This needs the older stack number, which
        // ConvertStack gives up below. In a foundation, 0 becomes 12.
        if (stack >= NATIVE_STOCK_MIN_INDEX) index = Rules.Columns * (stack - NATIVE_STOCK_MIN_INDEX + 1) - index - 1;
        else if (IsFoundation(stack)) index = SpiderRules.NUM_CARDS_IN_RUN - 1 - index;
        return new((KDRCard.Rank)row[2], suit, ConvertStack(stack), index, row[6] == 1 ? KDRCard.Side.Front : KDRCard.Side.Back);
    }

    /// <summary>
    /// Relies on the query's order by cardindex: the cards before the stock keep their order, while
    /// the stock follows back to front, so that the last card comes first in it.
    /// </summary>
    private static string BuildDeckString(GameStateCard[] cards) => string.Concat(
        cards.SkipLast(Rules.StockCards).Concat(cards.TakeLast(Rules.StockCards).Reverse())
            .Select(card => new KDRDealBase.CardRankSuit(card.rank, card.suit).ToEncodedString()));

    /// <summary>
    /// Negative numbers pass through unchanged, and ConvertMoves recognizes unusable records by
    /// them.
    /// </summary>
    private static int ConvertStack(int olderStack) => olderStack >= NATIVE_STOCK_MIN_INDEX ? Rules.StockIndex : olderStack;

    private static bool IsFoundation(int stack) => stack >= Rules.FirstFoundationIndex && stack < Rules.StockIndex;
}
