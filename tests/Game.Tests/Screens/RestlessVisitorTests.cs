using Game.Screens;
using Game.Tests.Spider;

namespace Game.Tests.Screens;

/// <summary>Somebody opens and closes whatever he finds, at any moment and in any window.</summary>
public class RestlessVisitorTests
{
    private static readonly string[] Buttons =
    [
        "Settings", "Help", "Play", "Hint", "Undo", "New Deal", "Spiderette", "Replay This Deal", "Statistics", "Dark mode",
        "Next", "Done", "Close", "Menu", "Yes", "OK", "Keep Playing", "stop", "pause", "faster",
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Afterwards_he_is_back_at_the_table_and_everything_around_it_is_in_place(int seed)
    {
        var random = new Random(seed);
        using TableGame game = new TableGame().Deal();
        for (int i = 0; i < 300; i++) Act(game, random);
        Assert.NoErrors(game.Program.Log.Errors);

        SpiderUIManager ui = SpiderUIManager.gameInstance;
        game.Deal();
        for (int i = 0; i < 20 && ui.IsViewDisplayed(); i++) game.Program.Press(Key.Escape).Play(1);
        Assert.False(ui.IsViewDisplayed());
        Assert.Equal(game.Program.Window.Size.Y, ui.inGameHeader.currentlyDisplayedElement.bannerBG.ScreenBox.Top, 1f);
        bool isToolbarSeen = ui.toolBar.currentlyDisplayedElement.toolbarContainerRect.ScreenBox.Top > 1;
        Assert.Equal(ui.toolBar.IsToolbarShowing(), isToolbarSeen);
        Assert.Equal(TableEdges.Current.IsToolbarShowing, isToolbarSeen);
    }

    private static void Act(TableGame game, Random random)
    {
        HeadlessGame program = game.Program;
        Vector2 window = program.Window.Size, place = window * new Vector2(random.NextSingle(), random.NextSingle());
        switch (random.Next(14))
        {
            case 0: program.Resize(random.Next(400, 2000), random.Next(400, 1400)); break;
            case 1: program.Press(Key.Escape); break;
            case 2: program.Click(place.X, place.Y); break;
            case 3: program.Press(place.X, place.Y).Move(place.X + 50, place.Y + 30).Release(); break;
            case 4: game.Settings.handedness.value = random.Next(2) == 0 ? KDRHandedness.Left : KDRHandedness.Right; break;
            case 5 when game.Logic.gameState == KDRGameLogic.State.Normal:
                game.Logic.ReplaySolutionForDeal(KnownGame.WinnableDeal());
                break;
            case < 12: Click(program, Buttons[random.Next(Buttons.Length)]); break;
            default: program.Play(random.NextSingle() * 3); break;
        }
        program.RunFrame();
    }

    /// <summary>Only what can be seen.</summary>
    private static void Click(HeadlessGame program, string button)
    {
        if (program.FindShown(button)?.ScreenBox.Centre is not { } place) return;
        if (place.Y > 0 && place.Y < program.Window.Size.Y) program.Click(place.X, program.Window.Size.Y - place.Y);
    }
}
