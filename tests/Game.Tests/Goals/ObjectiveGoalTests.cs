/*
 * Tests how an objective goal shares questions out among its statistics and how it picks cards.
 * Meddler statistics write each question into one shared list, so the test sees who was asked and
 * in which order. The other tests call the choice of a card and the making of a deck directly.
 */
using Game.Goals;
using Game.Tests.Spider;
using static Game.CardGame.KDRCard;
using static Game.Tests.Goals.GoalMaking;

namespace Game.Tests.Goals;

public class ObjectiveGoalTests
{
    [Fact]
    public void The_first_statistic_with_a_say_takes_the_tap_and_the_hint_but_all_hear_of_a_card()
    {
        using PlayedGame game = new PlayedGame().Deal(KnownGame.Seed);
        List<string> asked = [];
        KDRObjectiveGoal goal = InProgress(new SpiderObjectiveGoal { stats = [new Meddler("a", false, asked), new Meddler("b", true, asked), new Meddler("c", true, asked)] });
        KDRCard card = game.Logic.tableaus[0].GetTopCard()!;

        Assert.True(goal.AttemptOverrideTapToMoveLogic(game.Logic, null!));
        Assert.NotNull(goal.GetUsefulObjectiveMoves(game.Logic, []));
        Assert.True(goal.OnCardRevealed(game.Logic, card));
        Assert.False(goal.IsCardEligibleForQuickPlay(game.Logic, card));
        // For tap and hint the first yes ends the round, so c is never asked. A revealed card goes
        // to all three although b has already said yes, since each may have to count it.
        Assert.Equal("tap a, tap b, hint a, hint b, card a, card b, card c, quick a, quick b", string.Join(", ", asked));
    }

    [Theory]
    [InlineData(Rank.Five, Suit.Hearts, true)] // nearer in rank, although farther in suit
    [InlineData(Rank.Seven, Suit.Spades, true)]
    [InlineData(Rank.Seven, Suit.Diamonds, false)] // as near
    [InlineData(Rank.Eight, Suit.Spades, false)]
    public void The_card_nearest_to_the_five_of_spades_is_chosen_by_rank_and_then_by_suit(Rank rank, Suit suit, bool beatsThreeOfDiamonds)
    {
        // With no card chosen so far any card is taken, however far it is from the wanted one.
        Assert.True(KDRObjectiveGoal.ShouldSelectCard(new(rank, suit), null, 5, (int)Suit.Spades));
        // The three is two ranks from the five. The five of hearts is nearer and wins, the eight
        // is three away and loses in spite of its suit, and the seven is as near, so its suit
        // decides. A full tie keeps the card already chosen.
        Assert.Equal(beatsThreeOfDiamonds, KDRObjectiveGoal.ShouldSelectCard(new(rank, suit), new(Rank.Three, Suit.Diamonds), 5, (int)Suit.Spades));
    }

    [Fact]
    public void A_seed_always_gives_the_same_whole_deck()
    {
        var goal = new SpiderObjectiveGoal();
        Assert.Equal(52, goal.CreateDeck(7).Distinct().Count());
        Assert.Equal(goal.CreateDeck(7), goal.CreateDeck(7));
        Assert.NotEqual(goal.CreateDeck(7), goal.CreateDeck(8));
    }

    private sealed class Meddler(string letter, bool hasASay, List<string> asked) : KDRGoalStatBase
    {
        public override bool AttemptOverrideTapToMoveLogic(KDRGameLogic game, KDRTouchCardGroup tapped) => Answer("tap");

        /// <summary>
        /// An empty list still counts as an answer, and only null passes the question on.
        /// </summary>
        public override List<KDRMoveData>? GetUsefulObjectiveMoves(KDRGameLogic game, List<KDRMoveData> usefulMoves) => Answer("hint") ? [] : null;

        public override bool OnCardRevealed(KDRGameLogic game, KDRCard card) => Answer("card");

        /// <summary>
        /// Turned round because here a no is what settles the matter: one statistic that can't be
        /// achieved rules the card out.
        /// </summary>
        public override bool CanBeAchievedThisDeal(KDRGameLogic game) => !Answer("quick");

        private bool Answer(string question)
        {
            asked.Add($"{question} {letter}");
            return hasASay;
        }
    }
}
