using System.Text;

namespace Game.CardGame;

/// <summary>A fixed deal as people write it: "AS TD KH", separated by spaces or line breaks.</summary>
public sealed record KDRDealScriptableObject(string dealOrder)
{
    public string GetEncodedStringForDeal() => GetEncodedStringForDeal(dealOrder);

    public static string GetEncodedStringForDeal(string dealOrder)
    {
        var encoded = new StringBuilder();
        foreach (string card in dealOrder.Split([' ', '\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
            encoded.Append(card[0]).Append(card.Length > 1 ? ConvertFriendlySuitIntoEncodedSuit(card[1]) : 0);
        return encoded.ToString();
    }

    private static int ConvertFriendlySuitIntoEncodedSuit(char suit) => "SDCH".IndexOf(char.ToUpperInvariant(suit)) + 1;
}
