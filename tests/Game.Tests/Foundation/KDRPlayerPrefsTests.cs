/*
 * Checks the saved game from its text form up to recovery from damage. KDRPlayerPrefs turns values
 * into encrypted text, and KDRStorageManager writes it to files A and B in turn, so the one before
 * the last survives a bad write. The engine's preferences are a further place a save can be loaded
 * from. A test acts out a restart by starting another HeadlessGame or manager on the same
 * MemoryFiles. The number under "run" tells which save was loaded, and 0 means none was.
 */
using System.Globalization;
using System.Text;
using Engine.Files;

namespace Game.Tests.Foundation;

public class KDRPlayerPrefsTests
{
    private const string A = "KDRPlayerPrefsA.txt", B = "KDRPlayerPrefsB.txt";

    /// <summary>
    /// Outlives the games within a test but starts empty for each test, as xUnit makes a new
    /// instance every time.
    /// </summary>
    private readonly MemoryFiles files = new();

    [Fact]
    public void The_text_form_is_fixed()
    {
        var prefs = new KDRPlayerPrefs("");
        prefs.SetInt("a;b", 3);
        prefs.SetString("x", @"C:\d");
        // Backslash, colon and semicolon are escaped because the last two part the fields and
        // entries. Changing this text would make saves unreadable that players already have.
        Assert.Equal(@"a\;b : 3 : System.Int32 ; x : C\:\\d : System.String", prefs.Serialize());
    }

    [Fact]
    public void Every_value_comes_back_in_every_language()
    {
        // These contain the separators themselves, spaces that trimming would lose, and closing
        // backslashes that could escape the separator after them.
        string[] texts = ["", " ", " ; ", " : ", @"\", @"\;", @"\\:", " a ", "ünï ♠\n"];
        (float Value, string Text)[] floats =
            [(1 / 3f, "0.3333333"), (12345678, "1.234568E+07"), (0.00001f, "1E-05"), (-0.5f, "-0.5")];
        using var game = new HeadlessGame();
        // German writes a decimal comma. Saving under one culture and loading under another fails
        // if either side uses the current culture.
        CultureInfo.CurrentCulture = new("de-DE");
        var prefs = new KDRPlayerPrefs("");
        foreach (string text in texts) prefs.SetString("t" + text, text);
        foreach (var (value, text) in floats) prefs.SetFloat(text, value);
        prefs.SetLong("l", long.MinValue);
        prefs.SetULong("ul", ulong.MaxValue);
        prefs.SetUInt("ui", uint.MaxValue);
        prefs.SetBool("yes", true);

        string saved = KDRPlayerPrefs.Encrypt(prefs.Serialize());
        CultureInfo.CurrentCulture = new("ar-SA");
        var loaded = new KDRPlayerPrefs("");
        Assert.True(loaded.DecryptAndDeserialize(saved));

        Assert.Equal(prefs.Serialize(), loaded.Serialize());
        Assert.All(texts, text => Assert.Equal(text, loaded.GetString("t" + text, null)));
        // Floats keep seven digits, so 12345678 comes back rounded. The written text is compared
        // here, not the number.
        Assert.All(floats, pair => Assert.Contains($" : {pair.Text} : System.Single", loaded.Serialize()));
        Assert.Equal((long.MinValue, ulong.MaxValue, uint.MaxValue, true),
            (loaded.GetLong("l", 0), loaded.GetULong("ul", 0), loaded.GetUInt("ui", 0), loaded.GetBool("yes", false)));
        Assert.NoErrors(game.Log.Errors);
    }

    [Fact]
    public async Task Saves_take_turns_and_the_last_one_is_loaded()
    {
        for (int run = 0; run < 4; run++)
        {
            byte[]? a = files.Read(A), b = files.Read(B);
            using var game = new HeadlessGame(files: files);
            var storage = new KDRStorageManager();
            Assert.Equal(run, storage.GetAndReloadStorageReader("").GetInt("run", 0));
            Assert.True(await Save(storage, run + 1));
            // Even runs write A and leave B as it was, odd runs the reverse. Each run has a new
            // game, so the turn must be known from what was stored. A file that doesn't exist yet
            // compares as empty.
            Assert.Equal(run % 2 == 0, files.Read(B).AsSpan().SequenceEqual(b));
            Assert.Equal(run % 2 == 1, files.Read(A).AsSpan().SequenceEqual(a));
            Assert.NoErrors(game.Log.Errors);
        }
    }

    [Fact]
    public void A_damaged_file_costs_one_save_at_most()
    {
        SaveTwice();
        byte[] good = files.Read(B)!;
        var random = new Random(5);
        for (int i = 0; i < 300; i++)
        {
            // The four kinds of damage are a file cut short, an empty one, foreign content and a
            // single flipped bit. The fixed seed makes a failure repeatable.
            byte[] damaged = (i % 4) switch
            {
                0 => good[..random.Next(good.Length)],
                1 => [],
                2 => [.. "{ \"name\": \"something else\" }"u8],
                _ => [.. good],
            };
            if (i % 4 == 3) damaged[random.Next(damaged.Length)] ^= (byte)(1 << random.Next(8));
            files.Write(B, damaged);

            using var game = new HeadlessGame(files: files);
            KDRIStorageReader reader = new KDRStorageManager().GetAndReloadStorageReader("");
            // A still holds run 1, so falling back to 0 would mean that one bad file cost both
            // saves.
            Assert.InRange(reader.GetInt("run", 0), 1, 2);
            // The start of the encrypted save must not turn up in the log.
            Assert.DoesNotContain(game.Log.Errors, text => text.Contains(Encoding.ASCII.GetString(good, 0, 12)));
        }
    }

    [Fact]
    public void Damage_that_still_reads_as_a_save_is_noticed()
    {
        SaveTwice();
        string text = KDRPlayerPrefs.Decrypt(Encoding.ASCII.GetString(files.Read(B)!))!;
        // Encrypted again after the change, the text decrypts without an error. Only a check of
        // the content can reject it, and then run 1 is loaded from A.
        files.Write(B, Encoding.ASCII.GetBytes(KDRPlayerPrefs.Encrypt(text.Replace("run : 2", "run : 7"))));

        using var game = new HeadlessGame(files: files);
        Assert.Equal(1, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
    }

    [Fact]
    public async Task The_next_save_replaces_the_damaged_file()
    {
        SaveTwice();
        byte[] good = files.Read(A)!;
        files.Write(B, "damaged"u8);

        using var game = new HeadlessGame(files: files);
        var after = new KDRStorageManager();
        Assert.Equal(1, after.GetAndReloadStorageReader("").GetInt("run", 0));
        await Save(after, 3);
        // The new save must go to the damaged B, since A holds the only good one until the write
        // is done.
        Assert.Equal(good, files.Read(A));
        Assert.Equal(3, after.GetAndReloadStorageReader("").GetInt("run", 0));
    }

    [Fact]
    public async Task Files_that_nobody_can_read_are_kept_when_the_game_starts_anew()
    {
        files.Write(A, "one"u8);
        files.Write(B, "other"u8);
        using var game = new HeadlessGame(files: files);
        var storage = new KDRStorageManager();
        Assert.Equal(0, storage.GetAndReloadStorageReader("").GetInt("run", 0));
        await Save(storage, 1);
        // Two saves, so that each file gets its turn and both old contents must have been set
        // aside first.
        await Save(storage, 2);
        Assert.Equal(("one", "other"), (Text(A + ".damaged"), Text(B + ".damaged")));

        string Text(string path) => Encoding.ASCII.GetString(files.Read(path)!);
    }

    [Fact]
    public async Task A_save_that_no_place_took_is_told_and_tried_again()
    {
        using var game = new HeadlessGame(files: files);
        var storage = new KDRStorageManager();
        Assert.True(await Save(storage, 1));

        files.Full = true;
        Assert.False(await Save(storage, 2));
        // Tries again with the values of the failed save. The errors below cover both attempts
        // together.
        Assert.False(await storage.WriteStorageValues(""));
        Assert.Collection(game.Log.Errors, // each cause once, however often it is tried
            told => Assert.Matches("FileSaveWriteException.*No space left", told),
            told => Assert.Contains("PlayerPrefsSaveException", told),
            told => Assert.Equal("All attempts to save has failed!", told));

        files.Full = false;
        // The writer was not reset since run 2 was set, so the retry still has it to write.
        Assert.True(await storage.WriteStorageValues(""));
        Assert.Equal(2, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
    }

    /// <summary>A drive comes late, or an old folder is copied over the new one.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public async Task Progress_that_appears_during_the_game_is_not_written_over(int savesBefore)
    {
        // Fills the field's files with a foreign save; the game below starts on an empty drive of
        // its own.
        SaveTwice();
        var drive = new MemoryFiles();
        using (var game = new HeadlessGame(files: drive))
        {
            var storage = new KDRStorageManager();
            Assert.Equal(0, storage.GetAndReloadStorageReader("").GetInt("run", 0));
            for (int run = 5; run < 5 + savesBefore; run++) Assert.True(await Save(storage, run));
            drive.Full = true;
            Assert.False(await Save(storage, 7));
            // There is room again, so the refusals that follow come from the foreign save and not
            // from a full drive.
            drive.Full = false;
            // Copies the preferences too, so nothing on the drive comes from this game any more.
            foreach (string name in files.List("")) drive.Write(name, files.Read(name));
            for (int run = 8; run < 11; run++) Assert.False(await Save(storage, run));
        }
        using var next = new HeadlessGame(files: drive);
        Assert.Equal(2, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
        Assert.All(files.List(""), name => Assert.Equal(files.Read(name), drive.Read(name)));
    }

    /// <summary>It was pulled out before all of the last save had reached it, or was away while the game saved elsewhere.</summary>
    [Fact]
    public async Task A_drive_that_comes_back_with_an_earlier_save_of_this_run_gets_the_next_one()
    {
        using var game = new HeadlessGame(files: files);
        var storage = new KDRStorageManager();
        for (int run = 1; run < 4; run++) Assert.True(await Save(storage, run));
        // At this point A holds run 3 and B run 2; the next three saves put 5 into A and 6 into B.
        var drive = files.List("").Select(name => (Name: name, Content: files.Read(name)!)).ToArray();
        for (int run = 4; run < 7; run++) Assert.True(await Save(storage, run));
        foreach (var (name, content) in drive) files.Write(name, content);
        // The files have gone back to older contents, but this manager wrote them itself. It may
        // therefore write over them, unlike a save it has never seen.
        Assert.True(await Save(storage, 7));
        Assert.Equal(7, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
    }

    /// <summary>A cloud drive brings it after the start, and the preferences that name it later still.</summary>
    [Theory]
    [InlineData(0, 2, A)]
    [InlineData(2, 1, B)] // the other one came just before the start
    public async Task A_second_save_that_appears_during_the_game_is_not_written_over(int minutes, int run, string name)
    {
        SaveTwice();
        files.LastChange += TimeSpan.FromMinutes(minutes);
        // Writing A again with the same content only renews its time. Two minutes make A the newer
        // file, so run 1 is loaded although B was saved last; with 0 the preferences decide for
        // run 2.
        files.Write(A, files.Read(A)!);
        using var game = new HeadlessGame(files: files);
        var storage = new KDRStorageManager();
        Assert.Equal(run, storage.GetAndReloadStorageReader("").GetInt("run", 0));
        // The name is that of the file not loaded, which the next save would take. Its content has
        // changed since the start, so the save is refused.
        files.Write(name, "newer"u8);
        Assert.False(await Save(storage, 3));
        Assert.Equal("newer"u8, files.Read(name)!);
    }

    /// <summary>A cloud drive has brought only one of them yet.</summary>
    [Theory]
    [InlineData(0, 2, B)] // as in a copied folder
    [InlineData(2, 1, A)]
    public async Task A_save_that_is_minutes_newer_than_the_one_in_the_preferences_is_loaded_and_kept(int minutes, int run, string name)
    {
        SaveTwice();
        files.LastChange += TimeSpan.FromMinutes(minutes);
        files.Write(A, files.Read(A)!);
        byte[] loaded = files.Read(name)!;
        using var game = new HeadlessGame(files: files);
        var storage = new KDRStorageManager();
        Assert.Equal(run, storage.GetAndReloadStorageReader("").GetInt("run", 0));
        await Save(storage, 3);
        // The save went to the other file, and the loaded one stays whole until its next turn.
        Assert.Equal(loaded, files.Read(name));
    }

    [Fact]
    public void Without_its_preferences_the_newer_file_is_found()
    {
        SaveTwice();
        // With the preferences unreadable, the files themselves must tell which save is the last.
        files.Write("preferences.json", "no json"u8);
        using var game = new HeadlessGame(files: files);
        Assert.Equal(2, new KDRStorageManager().GetAndReloadStorageReader("").GetInt("run", 0));
    }

    /// <summary>
    /// The first text is no Base64 at all. The second is, but its four characters give three bytes,
    /// less than one block of the cipher, so it fails a step later and under another name.
    /// </summary>
    [Theory]
    [InlineData("no Base64!", "FileDecryptionFail")]
    [InlineData("QUJD", "FileDecryptionException")]
    public void Every_place_that_holds_a_damaged_save_is_reported_and_its_text_is_not(string stored, string fileFailure)
    {
        files.Write(A, Encoding.ASCII.GetBytes(stored));
        using var game = new HeadlessGame(files: files);
        // The same damaged text now lies in a second place, whose failure must be reported after
        // that of the file.
        EnginePreferences.Current.SetString("PlayerPrefsStorage", stored);
        var failures = new List<string>();
        KDRPlayerPrefs.onFailureLogged += (failType, _) => failures.Add(failType);

        var prefs = new KDRPlayerPrefs("");
        prefs.LoadPrefs();
        game.RunFrame();

        Assert.True(prefs.hasLoadFailed);
        Assert.Equal([fileFailure, "PlayerPrefsLoadException", "FailedToLoadAll"], failures);
        Assert.DoesNotContain(game.Log.Errors, text => text.Contains(stored));
    }

    [Fact]
    public void A_save_in_a_file_takes_the_older_one_out_of_the_preferences()
    {
        using (var game = new HeadlessGame(files: files)) EnginePreferences.Current.SetString("PlayerPrefsStorage", "old");
        SaveTwice();
        using var next = new HeadlessGame(files: files);
        // Left there, the older save could be loaded in place of the newer one in the files.
        Assert.False(EnginePreferences.Current.HasKey("PlayerPrefsStorage"));
    }

    [Fact]
    public void Clearing_leaves_no_save_in_any_place()
    {
        SaveTwice();
        using var game = new HeadlessGame(files: files);
        // Puts a save into the third place beside A and B, so that clearing only the files would
        // fail the last assert.
        EnginePreferences.Current.SetString("PlayerPrefsStorage", "old");
        Assert.True(KDRPlayerPrefs.DoesPlayerPrefsDataExist(""));
        KDRPlayerPrefs.ClearAllPlayerPrefsSaveData("");
        Assert.False(KDRPlayerPrefs.DoesPlayerPrefsDataExist(""));
    }

    /// <summary>File A then holds run 1, file B run 2.</summary>
    private void SaveTwice()
    {
        using var game = new HeadlessGame(files: files);
        // The two tasks are not awaited. Callers rely on both saves having reached the files once
        // the game is disposed.
        var storage = game.Add(new KDRStorageManager());
        Save(storage, 1);
        Save(storage, 2);
    }

    private static Task<bool> Save(KDRStorageManager storage, int run)
    {
        // The writer starts empty, so "run" is the only value saved. The result is false when the
        // save was not written.
        storage.GetAndResetStorageWriter("").SetInt("run", run);
        return storage.WriteStorageValues("");
    }
}
