/*
 * Puts a partly damaged folder of the older edition on a computer, lets the game start and import
 * it, and then checks two promises. The first is that the game leaves each file of the folder byte
 * for byte as it was written. The second matters when the computer also had a save of its own:
 * either that save was set aside or its progress is still there. Database builds the saved game as
 * rows of numbers, changes a few, and has NewDatabase turn them into a real SQLite file.
 */
namespace BadInput;

/// <summary>The older edition's folder. It is only read, and a save that the import replaces is kept.</summary>
internal static class OlderEdition
{
    private const string Folder = KDRUtil.OlderEditionFolder;

    private const string Challenges = """
        {"dayArchives":[[2026,0,2,true,false,900,400,150,1,0,0,0,0,0,0,0],[2026,2,1,true,true,950,300,140,0,2,0,0,0,0,0,0]],"monthArchives":[[2026,0,5],[2025,10,30]]}
        """;

    private const string Boards = """{"bestScores":[["Ada",1100,120,400]],"firstPlays":[["Osk",900,150,500]],"fewestMoves":[["Ada",1100,120,400]]}""";

    public static void Play(Round round)
    {
        Random random = round.Random;
        // About a quarter of the Spider rounds start with a save that the import may replace. In
        // the others sample is null, and only the folder's own files are checked.
        Sample? sample = Edition.For(round) == Edition.Spider && random.OneIn(4) ? Sample.For(round) : null;
        using Computer computer = sample?.Install(round) ?? new(round, Edition.Spider);
        // Damage is done inside the layers that would otherwise hide it. The score boards are
        // damaged before they become Base64, so the decoding still works and the parser gets the
        // bad text. The preferences pass through Sometimes twice and stay whole in one case of
        // nine. The database is damaged as raw bytes in one case of six, since Database has
        // already changed some of its values.
        Dictionary<string, byte[]> files = new()
        {
            ["shared_prefs/ZQSpider.xml"] = Sometimes(Sometimes(Encoding.UTF8.GetBytes(Computer.Resource("older-preferences.xml")))),
            ["shared_prefs/apprater.xml"] = Sometimes([.. """<map><boolean name="dontshowagain" value="true"/></map>"""u8]),
            ["shared_prefs/UserDataRightsPref.xml"] = Sometimes([.. """<map><boolean name="UserDataRightsConsentEverAccepted" value="true"/></map>"""u8]),
            ["databases/gamedb"] = random.OneIn(6) ? random.MutateBytes(Database(round)) : Database(round),
            ["files/daily-challenges.json"] = Sometimes(Encoding.UTF8.GetBytes(Challenges)),
            ["files/winning-deal-scores.txt"] = Encoding.ASCII.GetBytes(Convert.ToBase64String(Sometimes(Encoding.UTF8.GetBytes(Boards)))),
            ["files/custom.jpeg"] = Sometimes(Sample.Photo),
            ["files/customCB.png"] = Sometimes(Sample.Photo),
        };
        foreach ((string name, byte[] file) in files) computer.Files.Write($"{Folder}/{name}", file);
        round.Count("the folder is written");
        // No progress is demanded here, because an import may rightly replace it; the checks below
        // decide that.
        computer.Try(kept: null);

        if (files.Any(file => !Holds($"{Folder}/{file.Key}", file.Value))) round.Fail("A file of the older edition was changed");
        // A byte-for-byte copy of the newer save among the replaced ones means that nothing was
        // lost. Without such a copy the import must have left the progress alone, so one more
        // start has to show it.
        if (sample is null || computer.Files.List(SpiderNativeDataMigrator.ReplacedSavesFolder).Any(name => Holds(name, sample.Files[sample.NewerSave]))) return;
        using var player = new Player(computer);
        player.MustHave(sample.Progress);

        bool Holds(string name, byte[] bytes) => computer.Files.Read(name).SequenceEqual(bytes);

        byte[] Sometimes(byte[] file)
        {
            // One file in three stays whole, so that a damaged file also meets intact ones in the
            // same import.
            if (random.OneIn(3)) return file;
            byte[] damaged = random.MutateFile(file);
            round.Note(Mutations.Difference(file, damaged));
            return damaged;
        }
    }

    /// <summary>A game of one suit in which a card has been moved, and then some of its numbers changed.</summary>
    private static byte[] Database(Round round)
    {
        // The first 54 cards go round the ten columns, and the last ten of them, from index 44 on,
        // lie on top and show their front. The other 50 fill piles 18 to 22 with ten cards each:
        // index 57 is card 3 of pile 18, and index 103 is card 9 of pile 22.
        const int InColumns = 54, Columns = 10, FirstPile = 18;
        long[][] cards = [.. Enumerable.Range(0, 104).Select(index => index < InColumns
            ? new long[] { index, 1, index % 13 + 1, 0, index % Columns, index / Columns, index >= InColumns - Columns ? 1 : 0 }
            : [index, 1, index % 13 + 1, 0, FirstPile + (index - InColumns) / Columns, (index - InColumns) % Columns, 0])];
        long[][] undos = [[0, 2, 3, 1], [1, 3, 2, 1]];
        for (int left = round.Random.Next(3); left > 0; left--)
        {
            // Half of the picks go to the two undo rows, which would hardly be hit among 104
            // cards. The row is the array in the list itself, so changing it changes what Rows
            // writes.
            long[] row = round.Random.Pick(round.Random.OneIn(2) ? cards : undos);
            int column = round.Random.Next(row.Length);
            row[column] = round.Random.MutateNumber(row[column]);
            round.Note($"row {string.Join(',', row)}");
        }
        return NewDatabase.FilledBy($"""
            create table savegame(cardindex,suit,rank,dupenum,stackindex,cardindexinstack,showfront); create table undo(idx,fromstack,tostack,cnt);
            insert into savegame values {Rows(cards)}; insert into undo values {Rows(undos)};
            """);

        // Writes the rows as SQL values: the unchanged undos become (0,2,3,1),(1,3,2,1).
        static string Rows(long[][] rows) => string.Join(',', rows.Select(row => $"({string.Join(',', row)})"));
    }
}
