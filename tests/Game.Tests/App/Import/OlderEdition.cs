/*
 * Builds in memory the files from which an import starts: preferences as XML and a database with
 * one saved game. With makes the preferences and returns the files; DatabaseOf reads a live game
 * and returns the bytes of a database, which the caller writes under the Database path. The game
 * must still be alive while DatabaseOf runs, and it is left unchanged.
 */
using System.Text;
using System.Xml.Linq;
using BadInput;
using Engine.Files;
using Game.Tests.Spider;

namespace Game.Tests.App;

/// <summary>Writes a folder as the older edition left it.</summary>
internal static class OlderEdition
{
    public const string Preferences = "older-edition/shared_prefs/ZQSpider.xml", Database = "older-edition/databases/gamedb";
    public const string Challenges = "older-edition/files/daily-challenges.json";

    /// <summary>Statistics and settings, but no game.</summary>
    public static MemoryFiles With(params (string Key, object Value)[] more)
    {
        // These values are what the tests expect to find again, such as two suits as the chosen
        // option and 30 wins with one suit. Changing one means changing those tests too.
        Dictionary<string, object> values = new()
        {
            ["CurrentScore"] = 432, ["NumSuits"] = 2, ["RightHand"] = false, ["UnresDeal"] = true, ["ShowPrivacyPolicyMessage"] = false,
            ["wins0"] = 30, ["losses0"] = 10, ["highScore0"] = 1180, ["totWinMoves0"] = 3600, ["fewestWinningMoves0"] = 98,
            ["wins1"] = 5, ["losses1"] = 20, ["highScore1"] = 1090, ["totWinMoves1"] = 950, ["fewestWinningMoves1"] = 160,
        };
        // A key given by the caller replaces the default of the same name, and the last one wins
        // if it is given twice.
        foreach ((string key, object value) in more) values[key] = value;
        // The runtime type names the element. Text becomes its content, while a bool or number
        // goes into a value attribute.
        var map = new XElement("map", values.Select(pair => new XElement(
            pair.Value switch { bool => "boolean", int => "int", long => "long", _ => "string" },
            new XAttribute("name", pair.Key), pair.Value is string text ? text : new XAttribute("value", pair.Value))));
        MemoryFiles files = PlayedGame.NewFiles();
        files.Write(Preferences, Encoding.UTF8.GetBytes($"<?xml version='1.0' encoding='utf-8' standalone='yes' ?>\n{map}"));
        return files;
    }

    /// <summary>The rows of a game that lies on a table of this edition. A run is one row of the undo list.</summary>
    public static byte[] DatabaseOf(SpiderGameLogic game, Func<KDRCard.Suit, int> olderSuit)
    {
        // This is a copy, because cards are taken out of it below and the game's own deck must
        // stay complete.
        List<KDRCard> cards = [.. game.playfield.deck.myCards];
        IReadOnlyList<KDRDealBase.CardRankSuit> order = game.currDeal!.cardOrderList;
        var script = new StringBuilder("create table savegame(cardindex,suit,rank,dupenum,stackindex,cardindexinstack,showfront); create table undo(idx,fromstack,tostack,cnt);");
        // The first 54 cards keep their order and the stock follows backwards: the last card of
        // the order gets place 54, and the one at index 54 gets the last place.
        foreach ((int place, KDRDealBase.CardRankSuit wanted) in order.Take(54).Concat(order.Skip(54).Reverse()).Index())
        {
            // Several cards share rank and suit. Removing the one found makes the next equal entry
            // take another card, so each is written once.
            KDRCard card = cards.First(one => (one.rank, one.suit) == (wanted.rank, wanted.suit));
            // The position is then translated. Stock stack 18 splits into piles of ten, numbered
            // 18 to 22 and counted from the other end: index 23 becomes pile 20, index 6. Runs are
            // turned round too, so index 0 becomes 12.
            cards.Remove(card);
            (int stack, int index) = (card.myStack!.stackIndex, card.myStack.GetCardIndex(card));
            (stack, index) = stack switch { 18 => (18 + index / 10, 9 - index % 10), >= 10 => (stack, 12 - index), _ => (stack, index) };
            script.Append($"insert into savegame values({place},{olderSuit(card.suit)},{(int)card.rank},0,{stack},{index},{(card.sideShown == KDRCard.Side.Front ? 1 : 0)});");
        }
        int dealt = 0, inRuns = 0;
        // Reversed, the oldest move comes first, which the numbering of the stock piles relies on.
        // Entries that move no cards are dropped before the places are counted.
        foreach ((int place, KDRMoveData move) in game.playerLogicState.moveDataStack.Reverse().Where(move => move.numCards > 0).Index())
        {
            bool isRun = move.toStackIdx >= 10;
            // A run is thirteen moves here, and only the first of each thirteen gets a row. The
            // skipped ones still use up places, so the places have gaps but keep their order.
            if (isRun && inRuns++ % 13 != 0) continue;
            // The first ten cards dealt come from pile 22, the eleventh from pile 21.
            script.Append($"insert into undo values({place},{(move.fromStackIdx == 18 ? 22 - dealt++ / 10 : move.fromStackIdx)},{move.toStackIdx},{(isRun ? 13 : move.numCards)});");
        }
        return NewDatabase.FilledBy($"begin; {script} commit;");
    }
}
