using Game.Tests.Spider;
using Game.UI;
using Play.Days;

namespace Game.Tests.App;

public class LongPlayTests
{
    private const int Rounds = 5;

    [Fact]
    public void Nothing_piles_up_however_long_somebody_plays()
    {
        using var game = new TableGame();
        var things = new ReachableThings { LeavesOut = thing => thing is ICrashReporter }; // fills up with the last lines of the log
        for (int i = 0; i < 2; i++) PlayRound(game); // makes all that is kept
        Dictionary<string, int> before = things.Count(game.Program.Stage);
        for (int i = 0; i < Rounds; i++) PlayRound(game);
        Dictionary<string, int> after = things.Count(game.Program.Stage);

        // one left over in each round is too many; a list may have grown a little for good
        Assert.Empty(after.Where(type => type.Value - before.GetValueOrDefault(type.Key) >= Rounds)
            .Select(type => $"{type.Key}: {before.GetValueOrDefault(type.Key)}, then {type.Value}"));
    }

    private static void PlayRound(TableGame game)
    {
        game.Deal(KnownGame.Seed);
        foreach (SpiderMove move in KnownGame.Moves[..15]) game.DragMove(move).Program.Play(0.5f);
        game.Logic.PerformUndo();
        game.Logic.PerformHints();
        game.Program.Play(2);
        foreach (string screen in (string[])["Settings", "Help", "Play"])
        {
            game.Program.Click(screen).Play(1);
            for (int i = 0; i < 5 && KDRUIManager.instance!.IsViewDisplayed(); i++) game.Program.Press(Key.Escape).Play(1);
        }
        Theme.Current.Switch(!Theme.Current.IsDark);
        game.Program.Resize(700, 1000).Play(1).Resize(1280, 800).Play(1);
        Theme.Current.Switch(!Theme.Current.IsDark);
        game.Deal(KnownGame.Seed);

        // what still runs on other threads is no leak
        game.Program.Stage.Painter.FinishPictures();
        SaveWriter.Current.Finish();
        game.Program.RunFrame();
    }
}
