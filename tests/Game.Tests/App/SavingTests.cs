using Game.Tests.Spider;

namespace Game.Tests.App;

public class SavingTests
{
    [Fact]
    public void Who_plays_without_a_rest_loses_only_the_last_moves_in_a_crash()
    {
        var files = PlayedGame.NewFiles();
        var disk = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            game.Deal(KnownGame.Seed).Play(KnownGame.Moves[..25]); // one move every two seconds
            SaveWriter.Current.Finish();
            foreach (string file in files.List("")) disk.Write(file, files.Read(file)); // as the crash leaves it
        }
        using var next = new PlayedGame(disk);
        Assert.InRange(next.Logic.logicStateBase.movesMade, 14, 25);
    }
}
