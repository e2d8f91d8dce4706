/*
 * Plays fourteen visits on seven days like somebody who only wants to play, and counts how often a
 * box covers the table at the start. Each visit starts the program, answers what lies on top, wins
 * one game and goes on to the next. The helpers all drive the shared game field in steps of Frame,
 * so it must be set by a start before they are used.
 */
using Game.Goals;
using Game.UI;
using Play.Days;

namespace Game.Tests.App;

public sealed class FirstWeekTests : IDisposable
{
    private const float Frame = 0.1f;

    /// <summary>How a player who only wants to play gets rid of what lies over the table.</summary>
    private static readonly string[] Answers = ["New Deal", "Not Now", "Later", "Close", "No Thanks", "Cancel", "Great", "Got It", "Done"];

    private readonly StartedProgram player = new();
    private HeadlessGame game = null!;

    private static KDRUIManager UI => KDRUIManager.instance!;

    private static bool IsBoxOpen => Prompts.IsPrompt(UI.GetTopDisplayedView());

    private SpiderGameLogic Logic => player.Manager.gameLogic;

    public void Dispose() => player.Dispose();

    /// <summary>In a week in which the journey, two holidays and spring are announced, and the reminder that follows on spring.</summary>
    [Fact]
    public void Half_the_visits_begin_with_the_table_and_none_with_two_boxes()
    {
        List<string> boxes = [];
        for (int visit = 0; visit < 14; visit++)
        {
            // Integer division gives two visits a day: 0 and 1 fall on day 16, 12 and 13 on day
            // 22.
            game = player.Start(seconds: 0, day: 16 + visit / 2);
            Wait(5);
            if (IsBoxOpen)
            {
                boxes.Add($"{KDRDateTime.Now:dddd}: {DescribeTopView()}");
                Answer();
                // A box that follows directly on the answered one is the second box that no visit
                // may have.
                Assert.False(IsBoxOpen, $"{DescribeTopView()}, after {boxes[^1]}");
            }
            GoOnToNextGame();
            Win();
            GoOnToNextGame();
        }
        Assert.True(boxes.Count <= 7, string.Join("\n", boxes));
    }

    private void Win()
    {
        Until(Logic.CanCardsBeTouchedRightNow);
        AlmostWonGame.Lay(Logic);
        AlmostWonGame.Win(Logic);
        // The won game has to end first, or GoOnToNextGame would return at once.
        Until(() => !Logic.IsGameInProgress());
    }

    private void GoOnToNextGame()
    {
        while (!Logic.IsGameInProgress()) Answer();
    }

    private void Answer()
    {
        Until(() => FindAnswer() is not null);
        Wait(0.6f); // a box takes no click before it can be read
        Vector2 place = FindAnswer()!.ScreenBox.Centre;
        // The box of the button counts its height from the bottom, the click from the top.
        game.Click(place.X, game.Window.Size.Y - place.Y);
        Wait(1.5f);
    }

    private static KDRTMPButton? FindAnswer()
    {
        // Nothing is offered while a view still moves, since its buttons would not be where they
        // are found.
        if (UI.IsViewAnimating() || UI.GetTopDisplayedView() is not Node view) return null;
        if (view is KDRGoalsController { currentlyDisplayedElement.AreButtonsInteractable: false }) return null;
        List<KDRTMPButton> buttons = [];
        view.FindAll(buttons, withInactive: false);
        // The order of Answers decides: if both "New Deal" and "Close" are shown, "New Deal" is
        // clicked.
        return buttons.Where(button => Answers.Contains(button.Text)).MinBy(button => Array.IndexOf(Answers, button.Text));
    }

    private static string DescribeTopView()
    {
        List<IShowsText> texts = [];
        (UI.GetTopDisplayedView() as Node)?.FindAll(texts, withInactive: false);
        return string.Join(" | ", texts.Select(text => text.Text));
    }

    private void Wait(float seconds)
    {
        for (float waited = 0; waited < seconds; waited += Frame) game.RunFrame(Frame);
    }

    private void Until(Func<bool> isDone)
    {
        for (int frame = 0; !isDone(); frame++)
        {
            // A thousand frames of 0.1 s are 100 simulated seconds; then the test fails instead of
            // hanging.
            Assert.True(frame < 1000, $"It never happens; on top is {DescribeTopView()}");
            game.RunFrame(Frame);
        }
    }
}
