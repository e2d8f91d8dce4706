using System.Text;

namespace Game.CardGame;

public abstract partial class KDRDealBase
{
    /// <summary>The card that is dealt first comes first.</summary>
    public List<CardRankSuit> cardOrderList { get; } = new(104);

    /// <summary>The deck whose cards the order names.</summary>
    public abstract KDRDeck GetDeck();

    /// <summary>The deck's first card of the rank and suit that the order has at this place.</summary>
    public KDRCard? GetCard(int index) => GetDeck().GetCard(cardOrderList[index].rank, cardOrderList[index].suit);

    /// <summary>Takes all cards of the deck. The same seed gives the same order on every machine.</summary>
    public virtual void CreateRandomShuffle(int seed)
    {
        cardOrderList.Clear();
        cardOrderList.AddRange(GetDeck().myCards.Select(card => new CardRankSuit(card.rank, card.suit)));
        randomSeed = seed;
        Shuffle(seed);
    }

    public void CreateRandomShuffle() => CreateRandomShuffle(KDRDateTime.RandomSeed);

    public virtual void Shuffle(int seed) => cardOrderList.Shuffle(seed);

    public void Shuffle() => Shuffle(KDRDateTime.RandomSeed);

    public virtual void LoadEncodedDealOrder(string encoded)
    {
        cardOrderList.Clear();
        encoded = encoded.Replace(" ", "");
        for (int i = 0; i + 1 < encoded.Length; i += 2) cardOrderList.Add(new(encoded[i], encoded[i + 1]));
    }

    public string GetEncodedDealOrder()
    {
        var text = new StringBuilder(2 * cardOrderList.Count);
        foreach (CardRankSuit card in cardOrderList) text.Append(card.ToEncodedString());
        return text.ToString();
    }
}
