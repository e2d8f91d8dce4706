/*
 * Starts the whole program again and again over the same in-memory files, which are damaged,
 * filled up or blocked in between, and checks that progress survives and which notice the player
 * sees. The usual path is Start, change a setting, Dispose to make the closing save, change the
 * files, then Start and compare. The suit setting serves as the mark by which a save is
 * recognised. RefusingFiles wraps the real store and throws for chosen paths. Saves are written in
 * the background, so SaveWriter.Current.Finish has to come before a check on their outcome.
 */
using Engine.Files;
using Game.Daily;
using Game.Tests.Spider;
using Game.UI;

namespace Game.Tests.App;

public sealed class DataFolderTests
{
    /// <summary>
    /// The progress is kept in two copies, so one damaged file still leaves the other to read.
    /// </summary>
    private const string A = "KDRPlayerPrefsA.txt", B = "KDRPlayerPrefsB.txt";

    private static string LostNotice => KDRLocalization.Get(LocKey.KDR.SAVE_UNREADABLE_MESSAGE);

    private static string WaitingNotice => KDRLocalization.Get(LocKey.KDR.SAVE_WAITS_MESSAGE);

    private static string UnsavedNotice => KDRLocalization.Get(LocKey.KDR.SAVE_FAILED_MESSAGE);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lost_progress_is_told_once_and_not_while_a_copy_is_left(bool areBothDamaged)
    {
        using var program = new StartedProgram();
        // Two starts let the program save more than once before a copy is damaged.
        program.Start();
        program.Start();
        program.Dispose();
        program.Files.Write(B, "noise"u8);
        if (areBothDamaged) program.Files.Write(A, "noise"u8);

        HeadlessGame game = program.Start();
        Assert.Equal(areBothDamaged, game.FindShown(LostNotice) is not null);
        if (areBothDamaged) Assert.NotNull(game.FindShown("Spiderette")); // the line holds nothing up
        // The start above has dealt with the loss, so a further one has nothing to tell.
        Assert.Null(program.Start().FindShown(LostNotice));
    }

    [Fact]
    public void A_disk_that_takes_nothing_is_told_now_and_then()
    {
        MemoryFiles files = PlayedGame.NewFiles();
        using var program = new StartedProgram(files);
        HeadlessGame game = program.Start().Press(Key.Escape).Play(1);
        files.Full = true;
        Assert.True(IsToldAfterSave());
        Assert.NotNull(game.Click("Settings").Play(1).FindShown("Done"));
        Assert.NotNull(game.FindShown(UnsavedNotice)); // neither a click nor a screen hides it
        // Lets the first line run out; otherwise the next check would find the old line and take
        // it for a new one.
        game.Play(WarningLine.SecondsShown);
        Assert.False(IsToldAfterSave());
        // One single long frame carries the clock past the pause between two notices, so the next
        // failed save is told again.
        game.RunFrame((float)StorageNotices.SecondsBetween);
        Assert.True(IsToldAfterSave());

        bool IsToldAfterSave()
        {
            // The saves here follow closely on each other, and the rule of a minimum time between
            // saves could swallow one of them.
            program.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            // The failure is known only when the writer is done; the 1.5 s played afterwards give
            // the line time to appear.
            SaveWriter.Current.Finish();
            return game.Play(1.5f).FindShown(UnsavedNotice) is not null;
        }
    }

    [Fact]
    public void Preferences_that_are_no_text_count_as_empty()
    {
        using var program = new StartedProgram();
        // The byte 0xFF occurs nowhere in valid UTF-8, so the file can't be decoded as text
        // although its JSON brackets and quotes are in order.
        program.Files.Write("preferences.json", [.. "{\"Hints\":\"a"u8, 0xFF, .. "\"}"u8]);
        program.Start();
        Assert.True(program.Manager.isInitialized);
    }

    [Fact]
    public async Task Half_a_surrogate_pair_stops_no_save()
    {
        using var game = new HeadlessGame();
        var save = new KDRPlayerPrefs("");
        // Half of a pair has no UTF-8 form. It is written as the replacement character U+FFFD,
        // which is what comes back after loading.
        save.SetString("name", "Ann\uD83D");
        EnginePreferences.Current.SetString("name", "Ann\uD83D");
        Assert.True(await save.SavePrefs());
        save.LoadPrefs();
        Assert.Equal("Ann\uFFFD", save.GetString("name", null));
    }

    [Fact]
    public void A_save_that_can_be_neither_read_nor_moved_is_left_alone_and_the_game_starts_and_saves()
    {
        var files = new RefusingFiles(PlayedGame.NewFiles());
        using var program = new StartedProgram(files);
        program.Start();
        program.Dispose();
        byte[] before = files.Read(A)!;

        // From here on A can be neither read nor moved, as both go through the same check. Writing
        // to it would still work, so only the game itself can leave it alone.
        files.Unreadable = [A];
        Assert.NotNull(program.Start().FindShown(LostNotice));
        program.Manager.SavePreferences();
        // Set after the explicit save, so it is the closing save in Dispose that has to carry the
        // 3.
        program.Manager.gameSettings.numSuitsOptionDesired = 3;
        program.Dispose();
        // Must come before the comparison, because the test reads through the same refusing store.
        files.Unreadable = [];
        Assert.Equal(before, files.Read(A));
        program.Start();
        // A is readable again and holds older progress; the later save has to win over it.
        Assert.Equal(3, program.Manager.gameSettings.numSuitsOptionDesired);
    }

    /// <summary>Else the preferences would hold the new game, and the start after it would write over both files.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(2)] // just while they are read
    public void A_network_that_fails_for_the_moment_of_the_start_costs_nothing(int failures)
    {
        // Each refused access to A or B uses up one failure. With 2, the third access succeeds
        // within the same start, and even then the player must be told that the save waits, and
        // nothing may be overwritten.
        var files = new RefusingFiles(PlayedGame.NewFiles());
        using var program = new StartedProgram(files);
        program.Start();
        program.Start();
        program.Manager.gameSettings.numSuitsOptionDesired = 3;
        program.Dispose();

        (files.Unreadable, files.Failures) = ([A, B], failures);
        Assert.NotNull(program.Start().FindShown(WaitingNotice));
        files.Unreadable = [];
        program.Start();
        Assert.Equal(3, program.Manager.gameSettings.numSuitsOptionDesired);
    }

    [Theory]
    [InlineData(A, B)]
    [InlineData(A, null)] // the newer one
    [InlineData("preferences.json", null)]
    public void What_a_backup_holds_during_a_start_is_there_again_at_the_next(string held, string? alsoHeld)
    {
        var files = new RefusingFiles(PlayedGame.NewFiles());
        using var program = new StartedProgram(files);
        program.Start();
        program.Manager.gameSettings.numSuitsOptionDesired = 3;
        program.Dispose();
        string[] names = [A, B, "preferences.json"];
        // The contents are kept as bytes, so that even a rewritten file with the same meaning but
        // other bytes would be noticed.
        byte[][] before = [.. names.Select(name => files.Read(name)!)];

        // A null entry matches no path, so the rows with one name hold just that file.
        files.Held = [held, alsoHeld];
        HeadlessGame game = program.Start();
        // The files are free again before the save below. That they still don't change shows that
        // the game refrains from writing for the whole run, not that the store refused.
        files.Held = [];
        program.Manager.gameSettings.numSuitsOptionDesired = 1;
        program.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        SaveWriter.Current.Finish();
        Assert.NotNull(game.Play(1.5f).FindShown(WaitingNotice));
        program.Dispose();
        Assert.Equal(before, names.Select(name => files.Read(name)!));
        program.Start();
        // The 1 chosen during the blocked run is given up in favour of the 3 on the disk.
        Assert.Equal(3, program.Manager.gameSettings.numSuitsOptionDesired);
    }

    [Fact]
    public void A_backup_that_holds_the_records_of_deals_keeps_no_save_from_the_disk()
    {
        var files = new RefusingFiles(PlayedGame.NewFiles());
        using var program = new StartedProgram(files);
        program.Start();
        program.Dispose();
        byte[] before = files.Read(LocalDealService.FileName)!;

        files.Held = [LocalDealService.FileName];
        HeadlessGame game = program.Start();
        KDRDealBase? deal = null;
        // Asking for a winning deal makes the service of the deals work during the run in which
        // its file is held; the answer comes later through the callback.
        KDRPlayableWinningDealsManager.instance!.GetWinningDealForGameID(9, found => deal = found);
        game.WaitUntil(() => deal is not null);
        files.Held = [];
        program.Manager.gameSettings.numSuitsOptionDesired = 3;
        program.Dispose();
        // The file of the deals stays as it was, while the preferences below are saved as usual: a
        // held file stops only its own writing.
        Assert.Equal(before, files.Read(LocalDealService.FileName));
        program.Start();
        Assert.Equal(3, program.Manager.gameSettings.numSuitsOptionDesired);
    }

    [Theory]
    [InlineData(A, "FileSaveUnauthorizedAccessException")]
    [InlineData("preferences.json", "FilePlayerPrefsException")]
    public async Task One_file_that_cant_be_written_is_reported_once_and_costs_no_save(string blocked, string failType)
    {
        var files = new RefusingFiles(new MemoryFiles()) { Unwritable = blocked };
        using (var game = new HeadlessGame(files: files))
        {
            var save = new KDRPlayerPrefs("");
            // Four saves are more than there are copies, so the blocked file has its turn more
            // than once and must still give a single error.
            for (int run = 1; run <= 4; run++)
            {
                save.SetInt("run", run);
                Assert.True(await save.SavePrefs());
            }
            Assert.Contains(failType, Assert.Single(game.Log.Errors));
        }
        using var next = new HeadlessGame(files: files);
        // A new storage manager reads from the files, and the last value, 4, must have reached one
        // that could be written.
        Assert.Equal(4, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
    }

    [Theory]
    [InlineData(99)]
    [InlineData(-7)]
    public void Preferences_without_a_meaning_do_not_keep_the_game_from_starting(int number)
    {
        using var program = new StartedProgram();
        // With two dollar signs only doubled braces insert a value, so the single ones stay as
        // JSON. The same number stands for several settings and lies outside their choices, once
        // above and once below.
        program.Files.Write("preferences.json", System.Text.Encoding.UTF8.GetBytes($$"""
            {"LANG": "../../x", "Hints": "a", "Hint_Index": {{number}}, "SupportedUserOrientations": {{number}},
             "AndroidFullscreen": {{number}}, "DarkModeAtStart": {{number}}, "MigrationStartedCount": {{number}}}
            """));
        HeadlessGame game = program.Start();
        Assert.True(program.Manager.isInitialized);
        Assert.NoErrors(game.Log.Errors);
    }

    /// <summary>
    /// Passes calls on to the wrapped store, but checks the source path of Read, Copy and Move, and
    /// the target of Write. Exists, List and the rest still answer for a refused file, so the game
    /// can see a save that it can't open.
    /// </summary>
    private sealed class RefusingFiles(IFiles files) : IFiles
    {
        public bool DropsWrites { get => files.DropsWrites; set => files.DropsWrites = value; }

        public string[] Unreadable { get; set; } = [];

        /// <summary>So often an unreadable one is refused.</summary>
        public int Failures { get; set; } = int.MaxValue;

        public string? Unwritable { get; init; }

        public string?[] Held { get; set; } = [];

        public byte[]? Read(string path) => files.Read(Allowed(path));

        public void Copy(string from, string to) => files.Copy(Allowed(from), to);

        public void Move(string from, string to, bool overwrite) => files.Move(Allowed(from), to, overwrite);

        public void Write(string path, ReadOnlySpan<byte> bytes)
        {
            // The denied access is wrapped in an IOException, so the reader of the error has to
            // look at the inner exception to find the cause.
            if (path == Unwritable) throw new IOException("Denied", new UnauthorizedAccessException("Denied", new IOException()));
            files.Write(path, bytes);
        }

        public void Append(string path, ReadOnlySpan<byte> bytes) => files.Append(path, bytes);
        public byte[]? ReadContent(string path) => files.ReadContent(path);
        public bool HasContent(string path) => files.HasContent(path);
        public IReadOnlyList<string> ListContent(string folder) => files.ListContent(folder);
        public bool Exists(string path) => files.Exists(path);
        public void Delete(string path) => files.Delete(path);
        public DateTime LastChangeUtc(string path) => files.LastChangeUtc(path);
        public IReadOnlyList<string> List(string folder) => files.List(folder);

        /// <summary>
        /// Failures goes down only for a path listed as unreadable, because the left side of the
        /// condition is tested first. When it is used up, the path is still checked against Held.
        /// </summary>
        private string Allowed(string path) =>
            Unreadable.Contains(path) && Failures-- > 0 ? throw new UnauthorizedAccessException() : Held.Contains(path) ? throw new FileInUseException("Held") : path;
    }
}
