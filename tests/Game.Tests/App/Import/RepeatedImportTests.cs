/*
 * Starts the game twice on the same files to see whether the import from the older edition runs
 * again. The first start imports, changes the suits option and saves it; the second uses a manager
 * that either accepts or rejects that save. The option then tells which source won, and a counter
 * tells how often the import was repeated.
 */
using Engine.Files;

namespace Game.Tests.App;

public class RepeatedImportTests
{
    /// <summary>
    /// The older preferences hold 2 and the later save holds 4. A rejected save therefore gives 2
    /// with one repetition, an accepted one 4 with none.
    /// </summary>
    [Theory]
    [InlineData(true, 2, 1)]
    [InlineData(false, 4, 0)]
    public void A_game_that_rejects_its_save_imports_again(bool rejectsSave, int suits, int repetitions)
    {
        MemoryFiles files = OlderEdition.With();
        using (var first = new HeadlessGame(files: files))
        {
            SpiderGameManager imported = GameScene.Build(first.Stage);
            first.Play(0.2f);
            imported.gameSettings.numSuitsOptionDesired = 4;
            // Without this argument a save that follows another too closely writes nothing, and
            // the 4 might not be in the files.
            imported.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            SaveWriter.Current.Finish();
            first.Play(0.2f);
            // The second start is a repetition only if the first import was completed.
            Assert.True(SpiderNativeDataMigrator.IsMigrationCompleted());
        }

        using var second = new HeadlessGame(files: files);
        // The cast holds because the variant's CreateGameManager returns this Manager.
        var manager = (Manager)GameScene.Build(second.Stage, variant: new Variant(rejectsSave));
        second.Play(0.2f);
        Assert.Equal((suits, repetitions), (manager.gameSettings.numSuitsOptionDesired, manager.Repetitions));
        Assert.NoErrors(second.Log.Errors);
    }

    private sealed class Variant(bool rejectsSave) : GameVariant
    {
        public override SpiderGameManager CreateGameManager(SpiderUserSettings settings, SpiderGameLogic logic, Node[] managers) =>
            new Manager(rejectsSave) { gameSettings = settings, gameLogic = logic, Children = managers };
    }

    private sealed class Manager(bool rejectsSave) : SpiderGameManager
    {
        public int Repetitions { get; private set; }

        /// <summary>
        /// The answer comes from the test case and not from what the reader holds.
        /// </summary>
        protected override bool NeedsDataRemigration(KDRIStorageReader reader) => rejectsSave;

        protected override void OnRemigrationComplete() => Repetitions++;
    }
}
