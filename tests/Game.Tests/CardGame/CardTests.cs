/*
 * Checks single cards and the model deck: turning, colour sweeps, shaking, pulsing, tilt, copies,
 * names and signs in text. Tests that need neighbours or a stack deal a TableGame; the others make
 * cards by hand beside a HeadlessGame. Play and DoUpdate advance the animations by chosen seconds,
 * so a check can fall in the middle of one or after its end.
 */
using Engine.Widgets;
using Game.Tests.Spider;
using static Game.CardGame.KDRCard;
using Side = Game.CardGame.KDRCard.Side;

namespace Game.Tests.CardGame;

public class CardTests
{
    [Fact]
    public void A_turned_card_is_told_of_once_when_it_shows_its_new_side()
    {
        using var game = new TableGame();
        KDRCard card = game.Deal().Logic.tableaus[0].cards[0];
        var told = new List<KDRCard>();
        game.Logic.onCardFlipped = told.Add;

        card.FlipToSide(Side.Back, animate: true); // shows it already
        card.FlipToSide(Side.Front, animate: true);
        game.Program.Play(0.1f);
        card.FlipToSide(Side.Back, animate: true); // the first turn never ends
        game.Program.Play(0.1f);
        // The card was turned back before its front was seen, and the second turn is still under
        // way, so there is nothing to tell. A further 0.3 seconds finish it and bring one call.
        Assert.Empty(told);
        game.Program.Play(0.3f);
        Assert.Equal([card], told);

        // Without animation the new side shows at once, and the call comes before the method
        // returns.
        card.FlipToSide(Side.Front, animate: false);
        Assert.Equal([card, card], told);
        // The hint card takes over its source's look without this being told as a turn, so the
        // count stays at two.
        KDRHintCard.CreateHintCardFromSource(game.Logic.stock.GetTopCard()!);
        Assert.Equal(2, told.Count);
    }

    [Theory]
    [InlineData(0.4f, 0, 0)]
    [InlineData(0.75f, 0.5f, 0)]
    [InlineData(1.25f, 1, 0.5f)]
    [InlineData(2, 1, 1)]
    public void A_colour_sweeps_from_the_left_edge_to_the_right_one(float seconds, float left, float right)
    {
        using var game = new HeadlessGame();
        var card = new KDRCard();
        // After the delay of 0.5 seconds the left edge changes during the first half of the
        // duration and the right edge during the second. At 0.75 the left is half way and the
        // right untouched; at 1.25 the left is done and the right half way.
        card.StartHorizColorWipeAnimation(Color.Black, Color.White, duration: 1, delay: 0.5f);
        card.DoUpdate(new(seconds, seconds));
        Assert.Equal((left, right), (card.GetLeftVertexColor().R, card.GetRightVertexColor().R));
    }

    [Fact]
    public void Cards_that_cannot_move_shake_in_front_of_their_neighbours_and_settle_again()
    {
        using var game = new TableGame();
        SpiderTableauCardStack column = game.Deal().Logic.tableaus[2];
        KDRCard[] cards = [.. column.cards[^2..]];
        foreach (KDRCard card in cards) card.DoInvalidMoveShake(bringToFront: true);
        game.Program.Play(0.05f);
        // A smaller Z is nearer to the viewer. Both cards come forward, and the upper one must
        // stay in front of the lower.
        Assert.True(cards[1].LocalPosition.Z < cards[0].LocalPosition.Z && cards[0].LocalPosition.Z < 5);
        game.Program.Play(0.3f);
        Assert.All(cards, card => Assert.Equal(column.GetPositionForCard(card), card.LocalPosition));
    }

    [Fact]
    public void A_pulse_swells_the_card_and_leaves_it_as_it_was()
    {
        using var game = new TableGame();
        KDRCard card = game.Deal().Logic.tableaus[0].GetTopCard()!;
        game.Logic.PulseCard(card);
        game.Program.Play(0.08f);
        // Measured against the card's normal scale, which needn't be 1.
        Assert.InRange(card.LocalScale.X / card.normalScale, 1.1f, 1.2f);
        game.Program.Play(0.2f);
        Assert.Equal(card.GetNormalScale(), card.LocalScale);
    }

    [Theory]
    [InlineData(-30, 330)]
    [InlineData(725, 5)]
    public void A_tilted_card_keeps_its_tilt_on_the_screen_when_it_shows_its_back(float tilt, float kept)
    {
        using var game = new HeadlessGame();
        var card = new KDRCard();
        card.SetNormalRotationZ(tilt);
        // The angle is brought into one full turn: -30 + 360 = 330, and 725 - 2 * 360 = 5.
        Assert.Equal(kept, card.normalRotationZ);
        Vector3 upOfFace = Vector3.Transform(Vector3.UnitY, card.GetNormalRotation());
        card.FlipToSide(Side.Back, animate: false);
        // Compares where the card's upper edge points before and after the flip. If the back
        // simply mirrored the card, the tilt would lean to the other side. The line below ties the
        // direction to the angle: 330 degrees give an X of 0.5.
        Assert.Equal(0, Vector3.Distance(upOfFace, Vector3.Transform(Vector3.UnitY, card.LocalRotation)), 0.001f);
        Assert.Equal(-MathF.Sin(float.DegreesToRadians(kept)), upOfFace.X, 0.001f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_copy_looks_like_its_card_with_the_same_material_or_one_of_its_own(bool copiesMaterials)
    {
        using var game = new HeadlessGame();
        var material = new Material { Color = Color.Black };
        // The source has one material in both places, and the copy must keep that: one shared
        // material, either the source's or a single new one.
        KDRCard source = new() { Materials = [material, material] }, copy = new();
        source.Init(Rank.Queen, Suit.Clubs);
        source.FlipToSide(Side.Back, animate: false);
        CopyCard(source, copy, copiesMaterials);
        Assert.Equal(("QC", Side.Back, Color.Black), (copy.ToSimpleString(), copy.sideShown, copy.Materials[0].Color));
        Assert.Equal(copiesMaterials, Assert.Single(copy.Materials.Distinct()) != material);
    }

    [Fact]
    public void Cards_have_names_and_signs_that_stand_in_a_text()
    {
        using var game = new HeadlessGame();
        var card = new KDRCard();
        card.Init(Rank.Ten, Suit.Hearts);
        // Rank.Total is no rank of a card, so its name is just its number.
        Assert.Equal(("10H", "Hearts", "14"), (card.ToSimpleString(), GetCardSuitName(Suit.Hearts), GetCardRankName(Rank.Total)));
        Assert.Equal("<color=#FF0016>10<sprite name=\"Hearts\" color=#FF0016></color>", card.FormatToTMPLabel(colorize: true));

        string signs = string.Concat(allSuits.Select(suit => FormatSuitToTMPLabel(suit) + FormatSuitToGoldTMPLabel(suit) + FormatSuitToOutlinedTMPLabel(suit)));
        var label = new Label { Text = signs };
        // Cleared here so that the empty log at the end speaks for this label alone. A sign that
        // can't be found would leave a line.
        game.Log.Clear();
        game.Add(new Canvas { Children = [label] });
        game.RunFrame();
        Assert.InRange(label.Width, 12 * 30, 12 * 70); // twelve pictures, and no tags as text
        Assert.Empty(game.Log.Lines);
    }

    [Theory]
    [InlineData("SSSS", "SSSS")]
    [InlineData("SHSH", "SHSH")] // the other suit of the colour comes before any other
    [InlineData("HHSS", "SHSH")]
    [InlineData("HCDS", "SDCH")]
    [InlineData("SDC", "SDC-")]
    public void The_model_deck_has_the_most_similar_card_at_each_place(string suits, string expected)
    {
        using var game = new HeadlessGame();
        var deck = new KDRDeck();
        // The place of a letter in "SDCH" plus one is the suit's value, so S becomes 1 and H
        // becomes 4.
        deck.RebuildDeck([.. suits.Select(letter => (Suit)("SDCH".IndexOf(letter) + 1))]);
        List<KDRCard?> model = deck.GetModelDeck();
        // Looks at the king of each suit in the order S, D, C, H and writes the suit of the card
        // found there, or a dash. For HHSS the place of diamonds gets a heart and that of clubs a
        // spade, the same colour each time.
        Assert.Equal(expected, string.Concat(allSuits.Select(suit => model[KDRDeck.GetCardIndexForStandardDeck(Rank.King, suit)]?.ToSimpleString()[1] ?? '-')));
        Assert.All(model.Index().Where(place => place.Item is not null), place => Assert.Equal(allRanks[place.Index % 13], place.Item!.rank));
        // No card may fill two places, even where several would match equally well.
        Assert.Distinct(model.OfType<KDRCard>());
        Assert.Equal(expected.Contains('-'), game.Log.Errors.Contains("Deck does not contain a card of King rank."));
    }
}
