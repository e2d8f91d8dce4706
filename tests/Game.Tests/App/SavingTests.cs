/*
 * Checks what is still there at the next start after a crash, a normal end or a deletion. A crash
 * is imitated by copying the files to a second set while the game still runs, because ending the
 * game saves once more and would hide a loss. A normal end is simply the disposal of the game,
 * after which the next one starts on the same files.
 */
using Game.Tests.Spider;

namespace Game.Tests.App;

public class SavingTests
{
    /// <summary>
    /// A move is made every half second, so losing two seconds costs four moves: 25 less 4 is 21.
    /// After a rest of 1.5 seconds all 25 must be there.
    /// </summary>
    [Theory]
    [InlineData(0, 21)]
    [InlineData(1.5f, 25)]
    public void A_crash_costs_no_more_than_the_last_two_seconds(float secondsOfRest, int leastMovesKept)
    {
        var files = PlayedGame.NewFiles();
        var disk = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            game.Deal(KnownGame.Seed);
            foreach (SpiderMove move in KnownGame.Moves[..25])
            {
                game.Logic.playfield.PositionAllCards();
                game.Logic.Make(move);
                game.Wait(0.5f);
            }
            game.Wait(secondsOfRest);
            // Saves already handed over are written to the end first, so that the copy does not
            // depend on how far another thread has come.
            SaveWriter.Current.Finish();
            foreach (string file in files.List("")) disk.Write(file, files.Read(file)); // as the crash leaves it
        }
        using var next = new PlayedGame(disk);
        Assert.InRange(next.Logic.logicStateBase.movesMade, leastMovesKept, 25);
    }

    [Fact]
    public void A_crash_in_the_open_settings_keeps_what_was_chosen_there()
    {
        var files = PlayedGame.NewFiles();
        var disk = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            // The settings stay open after the click on 3, so the choice must be saved without
            // their being closed.
            game.Deal(KnownGame.Seed).Wait(3).Click("Settings").Wait(3).Click("3").Wait(1);
            SaveWriter.Current.Finish();
            foreach (string file in files.List("")) disk.Write(file, files.Read(file));
        }
        using var next = new PlayedGame(disk);
        Assert.Equal(3, next.Settings.numSuitsOptionDesired);
    }

    [Fact]
    public void What_changed_a_moment_after_a_save_survives_the_end_of_the_program()
    {
        var files = PlayedGame.NewFiles();
        using (var game = new PlayedGame(files))
        {
            // This save starts the minimum interval that makes the second one do nothing. Only the
            // end of the program is left to write the 3.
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
        // The starts run one after the other on the same files, and each returns what it found:
        // nothing at first, then 1, then 2.
        Assert.Equal([0, 1, 2], Enumerable.Range(0, 3).Select(_ => CountStart()));

        int CountStart()
        {
            using var program = new HeadlessGame(files: files);
            SpiderGameManager manager = GameScene.Build(program.Stage);
            // The counter joins after the scene is built, and a frame must run before its loaded
            // value is read.
            StartCounter counter = manager.Add(new StartCounter());
            program.RunFrame();
            // The old value is returned and the raised one saved, so a start that loaded nothing
            // would return 0 again.
            int before = counter.Starts++;
            manager.SavePreferences();
            return before;
        }
    }

    [Fact]
    public void Once_the_data_is_deleted_nothing_comes_back_with_a_move_a_pause_or_the_end()
    {
        var files = PlayedGame.NewFiles();
        // A damaged file left from earlier must go as well, or the list at the end would not be
        // empty.
        files.Write("KDRPlayerPrefsB.txt.damaged", "old"u8);
        using (var game = new PlayedGame(files))
        {
            game.Deal(KnownGame.Seed).Manager.DeleteGameData(allowSaving: false);
            game.Play(KnownGame.Moves[..2]);
            // Minimising the window is the pause. The end is the disposal at the close of this
            // block, so the files are looked at only after it.
            Stage.Current.Platform.Window.Send(new(InputKind.Minimised));
            game.Wait(1);
        }
        Assert.Empty(files.List(""));
    }

    private sealed class StartCounter : KDRSingletonManagerBehaviour<StartCounter>
    {
        public int Starts { get; set; }

        public override void SaveMyData(KDRIStorageWriter writer) => writer.SetInt("Starts", Starts);

        /// <summary>
        /// Reads the key that SaveMyData writes. The default 0 is what the first start reports.
        /// </summary>
        public override void LoadMyData(KDRIStorageReader reader) => Starts = reader.GetInt("Starts", 0);
    }
}
