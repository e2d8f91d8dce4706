/*
 * Drives the level-up show, the list of titles and the menus around it as a player would, by
 * clicks and the Escape key, and reads the outcome from the screen and the static Player. RiseTo
 * brings a new player to the level a test needs without queuing a delta. Waits between the steps
 * let screens open or close before the next check.
 */
using Game.Goals;
using Game.UI;
using static Game.Tests.Goals.GoalsGame;

namespace Game.Tests.Goals;

public class TitleScreenTests
{
    /// <summary>
    /// Looked up in the running game's titles at each use, so a game has to be started first.
    /// </summary>
    private static KDRTitleData FirstWithTwoForms => Player.titles.GetAllTitles().First(title => !KDRProgressionManager.TitlesForLevelAreGenderNeutral(title));

    /// <summary>
    /// The show's callback must stay unused after the first click, because the choice of a form is
    /// still open. The second show finds the form already chosen and ends with the click alone.
    /// </summary>
    [Fact]
    public void The_first_title_with_two_forms_asks_for_one_and_the_show_waits_for_the_answer()
    {
        using var game = new GoalsGame();
        KDRTitleData title = FirstWithTwoForms;
        RiseTo(title.levelEarned);
        int ended = 0;
        new KDRLevelUpSequence(title.levelEarned).StartSequence(() => ended++);
        game.Wait(1).Click("Great");
        Assert.Equal(0, ended);

        game.Click(title.femaleTitleID.Get());
        Assert.Equal((1, title.femaleTitleID.Get()), (ended, Player.GetPlayerTitleWithLevel()));
        new KDRLevelUpSequence(title.levelEarned).StartSequence(() => ended++);
        game.Wait(1).Click("Great");
        Assert.Equal(2, ended);
    }

    /// <summary>
    /// Three titles are earned, so the fourth appears only as the level that brings it. Choosing a
    /// title leaves the list open, and clicking the one already chosen closes it, after which no
    /// title counts as new.
    /// </summary>
    [Fact]
    public void The_list_offers_the_earned_titles_hides_the_next_and_closes_on_the_chosen_one()
    {
        using var game = new GoalsGame();
        IReadOnlyList<KDRTitleData> titles = Player.titles.GetAllTitles();
        Player.SetTitleGenderSelected(KDRGender.Male);
        RiseTo(titles[2].levelEarned);
        KDRUIManager.instance!.ShowProgressionUI(withInteraction: true);
        game.Wait(1).Click("Experience bar");
        Assert.Equal([true, true, true, false], titles.Take(4).Select(title => game.IsShown(title.maleTitleID.Get())));
        Assert.True(game.IsShown($"Level {titles[3].levelEarned}"));

        game.Click(titles[0].maleTitleID.Get());
        Assert.Equal((titles[0].titleID, 2), (Player.GetSelectedTitleID(), Player.GetNumNewTitles()));
        game.Click(KDRLocalization.Get(LocKey.KDR.PROGRESSION_FEMALE));
        Assert.Equal(KDRGender.Female, Player.GetTitleGenderSelected());

        game.Click(titles[1].femaleTitleID.Get());
        List<KDRTitleScrollListCell> cells = [];
        game.Program.Stage.Root.FindAll(cells);
        cells.First(cell => cell.ActiveInTree && cell.data!.source == titles[1]).Clicked!();
        Assert.False(game.Wait(1).IsShown(titles[2].femaleTitleID.Get()));
        Assert.Equal((titles[1].titleID, 0), (Player.GetSelectedTitleID(), Player.GetNumNewTitles()));
    }

    [Fact]
    public void Escape_closes_the_list_first_and_then_the_menu_below_it()
    {
        using GoalsGame game = new GoalsGame().PlayKnownGame(moves: 0);
        game.Click("Play").Click("Experience bar");
        string nextTitle = $"Level {Player.titles.GetAllTitles()[1].levelEarned}";
        Assert.True(game.IsShown(nextTitle));

        game.Program.Press(Key.Escape).Play(1);
        Assert.Equal((false, true), (game.IsShown(nextTitle), game.IsShown("New Deal")));
        game.Program.Press(Key.Escape).Play(1);
        Assert.False(game.IsShown("New Deal"));
    }

    [Fact]
    public void A_bar_that_leaves_with_its_menu_opens_no_list_any_more()
    {
        using GoalsGame game = new GoalsGame().PlayKnownGame(moves: 0);
        game.Click("Play");
        // The position is read while the bar still stands, since the click comes 0.08 seconds into
        // the menu's closing. Height runs the other way for clicks: in a window 1000 high, 300
        // becomes 700.
        Vector2 bar = game.Program.FindShown("Experience bar")!.ScreenBox.Centre;
        game.Program.Press(Key.Escape).Play(0.08f).Click(bar.X, game.Program.Window.Size.Y - bar.Y).Play(1);
        game.Click("Settings");
        // A list opened by mistake would take this Escape for itself and leave the settings, with
        // the nickname, on show.
        game.Program.Press(Key.Escape).Play(1);
        Assert.False(game.IsShown("Nickname"));
    }

    [Fact]
    public void A_reset_makes_a_new_player_whose_next_win_is_the_first_of_the_day()
    {
        using var game = new GoalsGame();
        Player.SetTitleGenderSelected(KDRGender.Female);
        RiseTo(FirstWithTwoForms.levelEarned);
        // The first win uses up the day's bonus, so its return after the reset proves that the
        // count of wins was cleared too.
        Player.AddExpForGameWon(null);
        Assert.False(Player.AddExpForGameWon(null).HasBonusType(KDRGameWonExpResult.BonusType.FirstWinOfTheDay));

        Player.ResetAllProgression();
        Assert.Equal((0ul, 0, 0, KDRGender.Unknown), (Player.GetTotalPlayerExp(), Player.GetSelectedTitleID(), Player.GetNumNewTitles(), Player.GetTitleGenderSelected()));
        Assert.Null(Player.PeekProgressionDeltaQueue());
        Assert.True(Player.AddExpForGameWon(null).HasBonusType(KDRGameWonExpResult.BonusType.FirstWinOfTheDay));
    }

    /// <summary>
    /// Adds the level's whole total, so it lands exactly on that level only for a player who has no
    /// experience yet.
    /// </summary>
    private static void RiseTo(uint level) =>
        Player.AddExpToPlayer((uint)Player.levelData.GetTotalExperiencePointsNeededForLevel(level), doQueueDelta: false);
}
