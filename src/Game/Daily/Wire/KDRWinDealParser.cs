/*
 * Turns a reply's XML into a KDRWinDealParserResult, or into null if it is unusable. ParseXml
 * seeks the first element it knows and hands its forward-only reader to ParseiOS or ParseAndroid,
 * which read on to the end of the text. Single values go to UpdateWithKeyValue, and entries are
 * added to the board that their key or enclosing element names. All methods move the same reader,
 * so each must leave it where the caller's next Read finds the following node.
 */
using System.Globalization;
using System.Text;
using System.Xml;

namespace Game.Daily;

/// <summary>Reads the server's reply, which is a property list or a "deal" element, in one pass.</summary>
public class KDRWinDealParser
{
    // a document type is skipped: its entities could fill the memory
    private static readonly XmlReaderSettings Settings = new() { IgnoreWhitespace = true, DtdProcessing = DtdProcessing.Ignore, XmlResolver = null };

    /// <summary>Null unless the text is XML and has a deal's number, cards and solution.</summary>
    public KDRWinDealParserResult? ParseXml(string text)
    {
        KDRWinDealParserResult result = CreateWinDealParserResult();
        try
        {
            // An XML declaration is allowed only at the very start, so blanks before it would make
            // the reader throw.
            using var reader = XmlReader.Create(new StringReader(text.Trim()), Settings);
            while (ReadToNextElement(reader))
            {
                if (reader.Name is "plist" or "dict") ParseiOS(reader, result);
                else if (reader.Name == "deal") ParseAndroid(reader, result);
            }
        }
        catch (XmlException)
        {
            // A reply that breaks off midway is dropped whole, even if its deal was already read.
            return null;
        }
        // A missing id stays -1 and fails here, while an id that is no number has become 0 and
        // passes. Boards may be empty.
        return result is { gameId: >= 0, deck.Length: > 0, solution.Length: > 0 } ? result : null;
    }

    /// <summary>
    /// A subclass can return its own kind of result here, whose UpdateWithKeyValue then gets the
    /// values.
    /// </summary>
    protected virtual KDRWinDealParserResult CreateWinDealParserResult() => new();

    private static void ParseiOS(XmlReader reader, KDRWinDealParserResult result)
    {
        string key = "";
        bool isInBoard = false;
        while (reader.Read())
        {
            // ReadChildren has already consumed the end tags of the entries, so an end seen here
            // closes the board itself.
            if (reader is { NodeType: XmlNodeType.EndElement, Name: "array" }) isInBoard = false;
            if (reader.NodeType != XmlNodeType.Element) continue;
            // The key holds for all that follows until the next one, so a board's entries all find
            // their board by it. The first array after a key opens the board, and those inside are
            // entries. An empty array opens nothing, since no end tag would close it.
            if (reader.Name == "key") key = ReadText(reader);
            else if (reader.Name is "integer" or "decimal" or "string") result.UpdateWithKeyValue(key, ReadText(reader));
            else if (reader.Name != "array") continue;
            else if (!isInBoard) isInBoard = !reader.IsEmptyElement;
            else if (result.GetLeaderboardForKey(key) is { } board) board.entries.Add(ParseiOSLeaderboardEntryXml(reader));
            else KDRLogger.LogException(new FormatException("A reply has entries under a key that names no leaderboard"));
        }
    }

    private static void ParseAndroid(XmlReader reader, KDRWinDealParserResult result)
    {
        string boardName = "";
        while (reader.Read())
        {
            if (reader.NodeType == XmlNodeType.EndElement && reader.Name == boardName) boardName = "";
            if (reader.NodeType != XmlNodeType.Element) continue;
            // An empty board has no end tag to clear the name later, so it is cleared at once.
            if (result.GetLeaderboardForKey(reader.Name) is not null) boardName = reader.IsEmptyElement ? "" : reader.Name;
            else if (reader.Name != "i") result.UpdateWithKeyValue(reader.Name, ReadText(reader));
            else if (result.GetLeaderboardForKey(boardName) is { } board) board.entries.Add(ParseAndroidLeaderboardEntryXml(reader));
            else KDRLogger.LogException(new FormatException("A reply has an entry outside its leaderboards"));
        }
    }

    /// <summary>Alias, score, moves, time. From a number that is none on, all are 0.</summary>
    private static KDRWinDealLeaderboardEntry ParseiOSLeaderboardEntryXml(XmlReader reader)
    {
        // Collected in full before use, because stopping early would leave the reader inside the
        // entry.
        string[] texts = [.. ReadChildren(reader).Select(child => child.Text)];
        // The three zeros fill up what is missing, so the indexes below exist. "Ann", "500", "x",
        // "90" gives score 500, moves 0 and time 0: reading stops at "x", and 90 is not moved into
        // its place.
        int[] numbers = [.. texts.Skip(1).Select(ReadNumber).TakeWhile(number => number is not null).OfType<int>(), 0, 0, 0];
        return new(texts.FirstOrDefault(), score: numbers[0], moves: numbers[1], time: numbers[2]);
    }

    private static KDRWinDealLeaderboardEntry ParseAndroidLeaderboardEntryXml(XmlReader reader)
    {
        var entry = new KDRWinDealLeaderboardEntry();
        // Each value stands alone here: a bad score becomes 0, and the moves after it still count.
        foreach ((string name, string text) in ReadChildren(reader))
        {
            if (name == "alias") entry.UpdateName(text);
            else if (name == "score") entry.score = ReadNumber(text) ?? 0;
            else if (name == "time") entry.time = ReadNumber(text) ?? 0;
            else if (name == "moves") entry.moves = ReadNumber(text) ?? 0;
        }
        return entry;
    }

    private static bool ReadToNextElement(XmlReader reader)
    {
        while (reader.Read())
            if (reader.NodeType == XmlNodeType.Element) return true;
        return false;
    }

    // these two leave the reader on the element's end, whatever it holds
    private static IEnumerable<(string Name, string Text)> ReadChildren(XmlReader reader)
    {
        // An empty element has no end tag, so reading on would run into its siblings.
        if (reader.IsEmptyElement) yield break;
        for (int depth = reader.Depth; reader.Read() && reader.Depth > depth;)
            if (reader.NodeType == XmlNodeType.Element) yield return (reader.Name, ReadText(reader));
    }

    private static string ReadText(XmlReader reader)
    {
        if (reader.IsEmptyElement) return "";
        var text = new StringBuilder();
        // The end tag has the depth of the start tag, which ends the loop. Text of nested elements
        // is included, so "a<b>c</b>" gives "ac".
        for (int depth = reader.Depth; reader.Read() && reader.Depth > depth;)
            if (reader.NodeType is XmlNodeType.Text or XmlNodeType.CDATA) text.Append(reader.Value);
        return text.ToString().Trim();
    }

    private static int? ReadNumber(string text)
    {
        // Only whole numbers in the range of int pass; "12.5" and "1,000" give null, which lets
        // callers tell a bad value from a real 0.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int number)) return number;
        KDRLogger.LogException(new FormatException("A leaderboard entry has a value that is no number"));
        return null;
    }
}
