/*
 * Builds the data folder of an older edition in memory, lets the game import it, and checks what
 * comes over, what is refused and what is left when something fails. The import runs as part of a
 * start, so the tests start a game, change the files or break it off, and start again over the
 * same store. The suit setting shows whether later progress has been overwritten, the number of
 * wins whether the import has happened. Manager reaches the game through a static instance and so
 * belongs to the latest start.
 */
using System.Text;
using Engine.Drawing.Art;
using Engine.Files;
using Game.Daily;
using Game.Tests.Services;
using Game.Tests.Spider;
using Microsoft.Data.Sqlite;

namespace Game.Tests.App;

public sealed class ImportTests
{
    /// <summary>
    /// Two by two pixels of four bytes each need 16 bytes.
    /// </summary>
    private static readonly byte[] Photo = PictureFile.ToPng(2, 2, [.. Enumerable.Repeat<byte>(255, 16)]);

    /// <summary>
    /// Months count from 0, so [2026,0,2] is 2 January. The last day, 30 February, doesn't exist
    /// and must be passed over. The months claim 5 and 30 crowns, more than the listed days account
    /// for.
    /// </summary>
    private static readonly byte[] Crowns = Encoding.UTF8.GetBytes("""
        {"dayArchives":[[2026,0,2,true,false,900,400,150,1,0,0,0,0,0,0,0],[2026,0,9,true,true,950,300,140,0,2,0,0,0,0,0,0],
          [2026,0,12,false,false,0,0,0,1,0,0,0,0,0,0,0],[2026,1,30,true,true,1,1,1,1,0,0,0,0,0,0,0]],
         "monthArchives":[[2026,0,5],[2025,10,30]]}
        """);

    private static SpiderGameManager Manager => SpiderGameManager.AsGM!;

    private static int Wins => Manager.gameLogic.stats.numGamesEverWon;

    [Fact]
    public void The_database_is_read_from_a_copy_in_the_data_folder_which_leaves_nothing_behind()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        var files = new DiskFiles(folder.FullName, folder.FullName);
        files.Write(OlderEdition.Database, BadInput.NewDatabase.FilledBy("create table undo(idx);"));
        // A write-ahead log left beside the copy would be taken by SQLite as part of the database,
        // so it has to be gone before the copy is opened.
        files.Write($"{KDRUtil.DatabaseCopyFolder}/gamedb-wal", "left by a crash"u8);
        using (new HeadlessGame(files: files))
        {
            // SQLite itself tells which file it has opened; the result is 1 if its path contains
            // the name of the temporary folder.
            string liesInFolder = $"select instr(file, '{folder.Name}') > 0 from pragma_database_list where name = 'main'";
            Assert.Equal([[1]], KDRUtil.GetAndroidDatabaseQueryData("gamedb", liesInFolder, 1));
        }
        // Only the source is left: neither the copy nor the files that SQLite puts beside it.
        Assert.Equal(["gamedb"], folder.EnumerateFiles("*", SearchOption.AllDirectories).Select(file => file.Name));
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The first script never ends by itself, the second makes a huge value in one row, and the
    /// third does moderate work in each of 500000 rows. The third needs a query of its own, because
    /// "limit 1" would stop after the first row.
    /// </summary>
    [Theory]
    [InlineData("create view savegame as with recursive endless(cardindex) as (select 1 union all select cardindex + 1 from endless) select * from endless;")]
    [InlineData("create table savegame(more, cardindex as (length(zeroblob(100000000)))); insert into savegame values(1);")]
    [InlineData("""
        create table savegame(more);
        with recursive numbers(n) as (select 1 union all select n + 1 from numbers limit 500000) insert into savegame select 1 from numbers;
        alter table savegame add cardindex as (instr(zeroblob(4000 + more), zeroblob(2000) || x'01'));
        """, "select max(cardindex) from savegame")]
    public void A_database_that_computes_without_end_is_refused(string script, string query = "select cardindex from savegame limit 1")
    {
        MemoryFiles files = OlderEdition.With();
        files.Write(OlderEdition.Database, BadInput.NewDatabase.FilledBy(script));
        using var game = new HeadlessGame(files: files);
        // The query has to end with an error; otherwise the import, and with it the start, would
        // hang.
        Assert.Throws<SqliteException>(() => KDRUtil.GetAndroidDatabaseQueryData("gamedb", query, 1));
    }

    [Fact]
    public void Statistics_settings_crowns_and_photos_come_over_once_and_the_older_data_stays()
    {
        MemoryFiles files = OlderEdition.With(("Alias", "Ada"), ("UUID", "id-1"), ("Background", 3), ("CardBacks", 999), ("cfValue", "MODERN"),
            ("notificationsEnabled", true), ("notifyTimeOfDay", 1439), ("TapMove", false), ("Orientation", 2));
        files.Write(OlderEdition.Challenges, Crowns);
        files.Write("older-edition/files/custom.jpeg", Photo);
        files.Write("older-edition/files/customCB.png", Photo);
        // The player already has pictures of his own under the names that the import uses. Their
        // single bytes 1 and 2 make them easy to recognise in the backup at the end.
        files.Write("CustomBack.png", [1]);
        files.Write("CustomBackground_ls.jpg", [2]);
        IReadOnlyList<string> older = files.List("older-edition");
        using var player = new NewPlayer(files);
        player.Start().GetToTable().WaitUntil(SpiderNativeDataMigrator.IsMigrationCompleted);
        Assert.NoErrors(player.Program.Log.Errors);
        // Changed only after the import is complete, so a second import at the next start would
        // show by undoing it.
        Manager.gameSettings.numSuitsOptionDesired = 4;

        player.Start().GetToTable();
        // A count of 1 after two starts means that the second one did not begin an import again.
        Assert.Equal((1, 4), (SpiderNativeDataMigrator.GetMigrationStartedCount(), Manager.gameSettings.numSuitsOptionDesired));
        Assert.Equal((true, false, "Ada"), (Manager.isMigratedNativeUser, Manager.isFreshInstall, Manager.GetPlayerAlias()));
        Assert.Equal((false, KDRTapToMoveOption.Off, KDRScreenOrientation.Landscape),
            (Manager.IsRightHandMode(), Manager.gameSettings.tapToMoveOption, Manager.GetSupportedScreenOrientation()));
        SpiderGameLogic logic = Manager.gameLogic;
        Assert.Equal((35, 98, 130f), (Wins, logic.stats.GetRecord<KDRStatistics.MinimumRecord>("fewestMoves_spider")!.value,
            logic.stats.GetRecord<KDRStatistics.AverageRecord>("averageMoves")!.value));
        // The photos win over the chosen numbers 3 and 999: both the background and the card back
        // have the ID int.MinValue.
        Assert.Equal((int.MinValue, int.MinValue, 6), (logic.currentBackground.UniqueId, logic.currentCardBack.UniqueId, logic.currentCardFace.UniqueId));

        KDRDailyChallengesManager daily = KDRDailyChallengesManager.instance!;
        // January has five crowns, but only the 2nd and the 9th are known. The other three go to
        // the first free days, 1, 3 and 4; the 12th was only tried and stays open.
        Assert.Equal([1, 2, 3, 4, 9], Enumerable.Range(1, 31).Where(day => daily.archives.HasChallengeBeenCompleted(new(2026, 1, day))));
        // The total is 5 + 30 from the months. Only the 9th counts as late, as the impossible day
        // in February is left out.
        Assert.Equal((35, 1), (daily.archives.totalChallengesCompleted, daily.archives.totalChallengesCompletedLate));
        foreach (int day in (int[])[1, 12]) // a crown of which no day was known, and a day that was only tried
        {
            KDRDailyChallengesDayArchive archive = daily.archives.GetArchiveForDay(new(2026, 1, day))!;
            // If the zeros of an unknown or unfinished day were kept as its best time and moves,
            // no real result could ever be lower.
            archive.Improve(KDRDailyChallengeStatus.CompletedLate, newScore: 900, newTime: 400, newMoves: 150);
            Assert.Equal((400, 150), (archive.time, archive.moves));
        }
        // The setting counts minutes from midnight: 1439 = 23 * 60 + 59.
        Assert.Equal(new TimeSpan(23, 59, 0), daily.GetNotificationTimeForDate(default).TimeOfDay);
        Assert.Equal(older, files.List("older-edition"));
        // What the import replaced is kept in a folder of its own.
        Assert.Equal([[1], [2]], files.List("before-import").Select(files.Read));

        Manager.DeleteGameData(allowSaving: false);
        // Deleting the data has to take the older edition and the backup with it, or the next
        // start could import them again.
        Assert.Empty(files.List(""));
    }

    /// <summary>A key that no manager knows would be gone after the first save, and one of the wrong type is logged.</summary>
    [Fact]
    public void Every_imported_key_is_one_that_the_game_keeps()
    {
        const string Day = "2026 1 20";
        string[] switches =
        [
            "AutoHints", "HighlightMovableCards", "LandscapeOffset", "Sounds", "TimeMoves", "UnresUndo", "Congrats", "TapMove", "notificationsEnabled",
            "shownDailyNotificationPrompt1", "BgCbReminder",
        ];
        string[] seasons = ["Sports", "Summer", "Fall", "Halloween", "NewYears", "Winter", "Valentines", "Spring", "Rain"];
        // Fills in as many settings as possible, because a key that is missing here would not be
        // loaded and so not be checked.
        MemoryFiles files = OlderEdition.With([.. switches.Select(name => (name, (object)true)), .. seasons.Select(name => (name, (object)2025)),
            ("AnimationsAndSounds", 0), ("Score", 0), ("notifyTimeOfDay", 60),
            ("Alias", "Ada"), ("Alias_UUID", "id"), ("dailyNotificationPromptLastShownDate", Day), ("lastRemindDate", Day), ("lastRolloverDate", Day),
            ("lastTryPromptDate", Day), ("UserSettingsLastDate", Day), ("noMoreMovesPromptDismissed", "1770000000000 1771000000000"),
            ("CurrentDailyChallengeEventID", "spring"), ("BgCbReminderTime", 1_900_000_000_000L), ("treasureDataLastDailyChallengeDate", 1_770_000_000L),
            ("PortabilityRequestClaimCode", "code"), ("Background", 1), ("CardBacks", 2), ("cfValue", "STD")]);
        using var game = new PlayedGame(files);
        HashSet<string> unknown = [.. new SpiderAndroidDataLoader().LoadAllData().GetDictionary().Keys];
        // A deal gives the managers a game in progress to save as well.
        game.Deal(1);
        var saved = new KDRDictionaryStorage();
        game.Manager.SaveMyData(saved);
        // What remains was imported but is written by no manager.
        unknown.ExceptWith(saved.GetDictionary().Keys);
        Assert.True(unknown.Count == 0, string.Join(' ', unknown));
        Assert.NoErrors(game.Errors);
    }

    [Theory]
    [InlineData(OlderEdition.Database, "no database")]
    [InlineData(OlderEdition.Challenges, """{"dayArchives":[[2026""")]
    [InlineData("older-edition/files/custom.jpeg", "no picture")]
    [InlineData("older-edition/shared_prefs/apprater.xml", "<map")]
    public void A_damaged_file_costs_only_what_is_in_it(string path, string content)
    {
        MemoryFiles files = OlderEdition.With(("GameInProgress", true), ("Background", 3));
        files.Write(path, Encoding.UTF8.GetBytes(content));
        using var game = new PlayedGame(files);
        // The wins and the suits don't depend on the damaged file. The older preferences speak of
        // a game in progress, but none is taken over.
        Assert.Equal((35, 2, false), (Wins, game.Settings.numSuitsOptionDesired, game.Logic.IsGameInProgress()));
        Assert.Contains(game.Errors, error => error.Contains("NativeMigrationError"));
        Assert.True(game.Deal(1).Logic.IsGameInProgress());
    }

    /// <summary>
    /// After two failures the third try succeeds and brings the 35 wins; after three no further one
    /// is made, even though the file is whole again.
    /// </summary>
    [Theory]
    [InlineData(2, 35)]
    [InlineData(3, 0)]
    public void A_failed_import_leaves_the_players_own_save_and_is_tried_three_times(int failures, int wins)
    {
        MemoryFiles files = OlderEdition.With();
        byte[] sound = files.Read(OlderEdition.Preferences)!;
        // Cutting off the last 20 bytes leaves the preferences without their end, so they can't be
        // read as a whole.
        files.Write(OlderEdition.Preferences, sound.AsSpan(..^20));
        for (int start = 0; start < failures; start++)
        {
            using var failed = new PlayedGame(files);
            // Compares first and then adds one: the first start finds 1 and leaves 2, the second
            // finds 2. So each failed start must have kept the player's own save.
            Assert.Equal(start + 1, failed.Settings.numSuitsOptionDesired++);
            failed.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
            SaveWriter.Current.Finish();
            Assert.False(failed.Wait(0.2f).Manager.isMigratedNativeUser || SpiderNativeDataMigrator.IsMigrationCompleted());
        }

        files.Write(OlderEdition.Preferences, sound);
        using var game = new PlayedGame(files);
        // The folder with the replaced saves exists only if an import has really taken their
        // place.
        Assert.Equal((wins, wins > 0), (Wins, files.Exists(SpiderNativeDataMigrator.ReplacedSavesFolder)));
    }

    [Fact]
    public void Lost_preferences_do_not_bring_the_import_back_over_later_progress()
    {
        MemoryFiles files = OlderEdition.With();
        using (var imported = new PlayedGame(files))
        {
            imported.Settings.numSuitsOptionDesired = 4;
            imported.Manager.SavePreferences(ignoreMinTimeBetweenSavesRule: true);
        }
        // Without this file the import must still be known as done, or it would put the older
        // settings over the 4.
        files.Delete("preferences.json");
        using var game = new PlayedGame(files);
        Assert.Equal(4, game.Settings.numSuitsOptionDesired);
    }

    [Fact]
    public void What_was_played_on_a_full_disk_stays_when_there_is_room_for_the_closing_save()
    {
        MemoryFiles files = OlderEdition.With();
        files.Full = true;
        using (var imported = new PlayedGame(files))
        {
            imported.Settings.numSuitsOptionDesired = 4;
            // There is room again before the using block ends, so the save made on closing is the
            // first that can succeed. It has to contain the import and the later change.
            files.Full = false;
        }
        using var game = new PlayedGame(files);
        Assert.Equal((35, 4), (Wins, game.Settings.numSuitsOptionDesired));
    }

    [Fact]
    public void Wherever_the_program_is_killed_the_next_start_has_everything()
    {
        // Each round allows one write more, so the program dies once at every point between two
        // writes. The loop ends with the first run that needs no more than it was allowed.
        for (int writes = 0; ; writes++)
        {
            MemoryFiles files = OlderEdition.With();
            files.Write(OlderEdition.Challenges, Crowns);
            var dying = new DyingFiles(files, writes);
            using (var killed = new PlayedGame(dying))
            {
                // Writes made in the background have to be through before the waiting frames let
                // the import go on.
                SaveWriter.Current.Finish();
                killed.Wait(0.2f);
            }
            // Uses the inner store directly, so this start can write again and must complete what
            // was broken off.
            using var game = new PlayedGame(files);
            Assert.Equal((35, 35), (Wins, KDRDailyChallengesManager.instance!.archives.totalChallengesCompleted));
            // Comes after the checks, so the last round, in which nothing was cut off, is checked
            // too.
            if (!dying.IsDead) break;
        }
    }

    /// <summary>Nothing reaches the disk after so many writes.</summary>
    private sealed class DyingFiles(IFiles files, int writes) : IFiles
    {
        /// <summary>
        /// Zero means that the allowed writes are used up but none has been refused; only the first
        /// refused one brings the number below zero.
        /// </summary>
        public bool IsDead => writes < 0;
        public bool DropsWrites { get; set; }

        public void Write(string path, ReadOnlySpan<byte> bytes)
        {
            // The writer may work on another thread than the game, so the count goes down
            // atomically. A refused write returns without an error, as the caller would be dead by
            // then.
            if (Interlocked.Decrement(ref writes) >= 0) files.Write(path, bytes);
        }

        /// <summary>
        /// Goes through Write, so that a copy uses up one of the allowed writes as well.
        /// </summary>
        public void Copy(string from, string to) => Write(to, files.Read(from));
        public void Move(string from, string to, bool overwrite) => files.Move(from, to, overwrite);
        public void Delete(string path) => files.Delete(path);
        public byte[]? ReadContent(string path) => files.ReadContent(path);
        public bool HasContent(string path) => files.HasContent(path);
        public IReadOnlyList<string> ListContent(string folder) => files.ListContent(folder);
        public byte[]? Read(string path) => files.Read(path);
        public bool Exists(string path) => files.Exists(path);
        public DateTime LastChangeUtc(string path) => files.LastChangeUtc(path);
        public IReadOnlyList<string> List(string folder) => files.List(folder);
    }
}
