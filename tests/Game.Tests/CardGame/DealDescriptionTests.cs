/*
 * Checks how wishes for a deal are merged into one and which of them a daily deal fulfils. Both
 * theories write a wish as a type and a detail joined by a colon, and Read turns that text into a
 * KDRDealDescription. Each test opens a HeadlessGame first and disposes of it at the end.
 */
using Type = Game.CardGame.KDRDealBase.Type;

namespace Game.Tests.CardGame;

public class DealDescriptionTests
{
    [Theory]
    [InlineData("Random:3Suits", "Random:3Suits")]
    [InlineData("Random: Random:", "Invalid:")]
    [InlineData("Winning: Random: Winning:7", "Winning:7")]
    [InlineData("Winning: Winning:", "Winning:")]
    [InlineData("Winning:7 Daily:", "Winning:7")] // they contradict each other: the first one holds
    public void Several_wishes_become_one(string wishes, string expected)
    {
        using var game = new HeadlessGame();
        Assert.Equal(Read(expected), KDRDealDescription.GetCombinedDealDescription([.. wishes.Split(' ').Select(Read)]));
    }

    [Theory]
    [InlineData("Random:", true)]
    [InlineData("Winning:", false)]
    [InlineData("Daily:", true)]
    [InlineData("Daily:Today", true)]
    [InlineData("Daily:2026-03-14", true)]
    [InlineData("Daily:2026-03-13", false)]
    [InlineData("Daily:whenever", true)]
    public void The_days_challenge_serves_these_wishes(string wish, bool expected)
    {
        using var game = new HeadlessGame(); // its clock begins on 14 March 2026
        var deal = new SpiderDeal(Type.Daily, KDRDateTime.Now, SpiderRules.SPIDER_LAYOUT_ID, 1, isUnrestricted: true);
        Assert.Equal(expected, KDRGameLogic.DealMatchesDescription(deal, Read(wish)));
    }

    /// <summary>
    /// The detail may be empty, but the colon must be there because the second piece is taken
    /// unchecked; an unknown type name makes Enum.Parse throw.
    /// </summary>
    private static KDRDealDescription Read(string text) => new(Enum.Parse<Type>(text.Split(':')[0]), text.Split(':')[1]);
}
