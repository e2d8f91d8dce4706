/*
 * Checks sentences put together from a localized text and a number: noun forms in English, French,
 * Spanish and Russian, and digit grouping in German. A test first builds the game, directly or
 * through a Proofreader, then has the language set, and then compares the finished sentences or
 * searches them for mistakes.
 */
using System.Text.RegularExpressions;
using Engine.Widgets;
using Game.Goals;
using Game.LevelMap;

namespace Game.Tests.Languages;

/// <summary>What the code puts together out of several texts.</summary>
public class SentenceTests
{
    [Theory]
    [InlineData("EN", "0 games won, 1 game won, 2 games won, 5 games won, 12 games won, 21 games won, 22 games won, 111 games won")]
    [InlineData("RU", "0 побед, 1 победа, 2 победы, 5 побед, 12 побед, 21 победа, 22 победы, 111 побед")]
    [InlineData("FR", "0 partie gagnée, 1 partie gagnée, 2 parties gagnées")]
    public void A_word_takes_the_form_that_its_number_asks_for(string language, string expected)
    {
        using var game = new HeadlessGame();
        KDRLocalization.SetLanguage(language);
        string one = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_WINS_SINGULAR), many = KDRLocalization.Get(LocKey.KDR.STATISTICS_CARD_WINS);
        // The counts are read back out of the expected text: "21 победа" gives 21, which is then
        // joined again with the chosen noun. A new number needs no more than a longer string.
        IEnumerable<int> counts = expected.Split(", ").Select(phrase => int.Parse(phrase.Split(' ')[0]));
        Assert.Equal(expected, string.Join(", ", counts.Select(count => $"{count} {KDRLocalization.ChooseForm(count, one, many)}")));
    }

    /// <summary>
    /// In the last case a no-break space groups the digits. 1011 ends in 11 and so takes карт,
    /// while the 1 before the space, read alone, would give карту.
    /// </summary>
    [Theory]
    [InlineData("1", "Откройте 1 карту за 21 ход")]
    [InlineData("2", "Откройте 2 карты за 21 ход")]
    [InlineData("1\u00a0011", "Откройте 1\u00a0011 карт за 21 ход")]
    public void A_table_can_give_the_forms_beside_the_number(string cards, string expected)
    {
        using var game = new HeadlessGame();
        KDRLocalization.SetLanguage("RU");
        // The moves are passed first and the cards second, though the sentence names the cards
        // first.
        Assert.Equal(expected, KDRLocalization.Get(LocKey.KDR.DEAL_OBJECTIVE_REVEAL_CARDS_WITHIN_X_MOVES, 21, cards));
    }

    /// <summary>
    /// The sample proves that goals were built in the right language, as an empty list would hold
    /// no mistake either. The Russian pattern also finds a bar left standing in a sentence.
    /// </summary>
    [Theory]
    [InlineData("EN", "Complete 2 runs", @"\b(1|one) (\w+ )?(minutes|moves|cards|games|runs|columns|times)\b")]
    [InlineData("ES", "Consigue 2 columnas vacías a la vez", @"\buna \w+ \w+as\b")]
    [InlineData("RU", "Откройте 30 карт", @"\||\b(\d*[05-9]|1\d) (карту|карты|ход|хода)\b|\b1 (цепочки|столбца)|\b[2-4] (цепочек|столбцов)|\b[5-9] (цепочки|столбца)")]
    public void The_nouns_of_all_goals_agree_with_their_numbers(string language, string sample, string mistake)
    {
        using var reader = new Proofreader(language, 640, 480);
        string[] goals = [.. KDRGoalsManager.instance!.goalLibrary.allGoals.Select(goal => goal.GetGoalDisplayDescription())];
        Assert.Contains(sample, goals);
        Assert.Empty(goals.Where(goal => Regex.IsMatch(goal, mistake)).Distinct().ToArray());
    }

    [Fact]
    public void The_map_groups_the_digits_of_experience_as_the_language_does()
    {
        using var game = new HeadlessGame();
        KDRLocalization.SetLanguage("DE");
        var strip = new KDRSagaMapProgressionElement();
        strip.Init(new Veteran());
        List<Label> labels = [];
        strip.FindAll(labels, withInactive: true);
        Assert.Contains("2.950/3.000 XP", labels.Select(label => label.Text));
    }
}
