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

    [Fact]
    public void What_changed_a_moment_after_a_save_survives_the_end_of_the_program()
    {
        var files = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            game.Manager.SavePreferences();
            game.Settings.numSuitsOptionDesired = 3;
            game.Manager.SavePreferences(); // too soon: nothing is written
        }
        using var next = new PlayedGame(files);
        Assert.Equal(3, next.Settings.numSuitsOptionDesired);
    }

    [Fact]
    public void Every_manager_in_the_scene_finds_at_the_next_start_what_it_has_kept()
    {
        var files = PlayedGame.NewFiles();
        Assert.Equal([0, 1, 2], Enumerable.Range(0, 3).Select(_ => CountStart()));

        int CountStart()
        {
            using var program = new HeadlessGame(files: files);
            SpiderGameManager manager = GameScene.Build(program.Stage);
            StartCounter counter = manager.Add(new StartCounter());
            program.RunFrame();
            int before = counter.Starts++;
            manager.SavePreferences();
            return before;
        }
    }

    private sealed class StartCounter : KDRSingletonManagerBehaviour<StartCounter>
    {
        public int Starts { get; set; }

        public override void SaveMyData(KDRIStorageWriter argWriter) => argWriter.SetInt("Starts", Starts);

        public override void LoadMyData(KDRIStorageReader argReader) => Starts = argReader.GetInt("Starts", 0);
    }
}
