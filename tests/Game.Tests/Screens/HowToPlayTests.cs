/*
 * Checks when the rules open by themselves and how their pages are turned. Buttons are pressed by
 * their captions, and time is played afterwards because a page needs a moment to turn.
 */
using Game.Screens;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.Screens;

public class HowToPlayTests
{
    [Fact]
    public void The_very_first_deal_is_followed_by_the_rules_page_by_page()
    {
        using var game = new HeadlessGame();
        SpiderGameManager manager = GameScene.Build(game.Stage);
        game.RunFrame();
        manager.gameLogic.DealNewRandomGameWithSeed(8);
        game.Play(4);
        SpiderTutorialViewController rules = KDRUIManager.instance!.GetShowingUI<SpiderTutorialViewController>()!;
        for (int page = 0; page < rules.GetPageCount(); page++)
        {
            Assert.Equal(page, rules.GetCurrentPageIndex());
            bool isLast = page == rules.GetPageCount() - 1;
            // The last page has a button with another caption, and pressing it closes the rules.
            game.Click(isLast ? "Let's Go" : "Next").Play(0.5f);
        }
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());

        // A second deal in the same game must not open them again.
        manager.gameLogic.DealNewRandomGameWithSeed(9);
        game.Play(4);
        Assert.False(KDRUIManager.instance!.IsViewDisplayed());
    }

    [Fact]
    public void A_press_while_a_page_turns_changes_nothing()
    {
        using var game = new TableGame();
        SpiderTutorialViewController rules = SpiderUIManager.gameInstance.ShowTutorialView(startPageNumber: 2);
        // The second press falls into the turning of the page, so page 2 becomes 3 and not 4.
        game.Program.Play(1).Click("Next").Click("Next").Play(0.5f);
        Assert.Equal(3, rules.GetCurrentPageIndex());
        // "Let's Go" is pressed during a turn as well and must not close the rules.
        game.Program.Click("Next").Click("Let's Go").Play(0.5f);
        Assert.True(KDRUIManager.instance!.IsViewDisplayed(rules));
    }
}
