/*
 * Damages one of a sample's two save files, loads the preferences, and compares them with both
 * saves as they were before. Each case installs the sample anew, so damage doesn't add up from one
 * case to the next.
 */
namespace BadInput;

/// <summary>One of the two save files is damaged. What is loaded must be one of the two saves, whole.</summary>
internal static class SaveFiles
{
    public const int Cases = 50;

    public static void Play(Round round)
    {
        Sample sample = Sample.For(round);
        string[] names = [sample.NewerSave, sample.OlderSave];
        Dictionary<string, object>[] saves = [.. names.Select(name => SaveValues.Read(sample.Files[name]).GetDictionary())];
        for (int i = 0; i < Cases; i++)
        {
            using Computer computer = sample.Install(round);
            // Nine times in ten the newer save is hit, which forces a choice between damaged data
            // and the older save.
            string damaged = round.Random.OneIn(10) ? sample.OlderSave : sample.NewerSave;
            computer.Files.Write(damaged, round.Random.MutateBytes(sample.Files[damaged]));
            if (round.Random.OneIn(4)) computer.Files.Delete("preferences.json");
            round.Count($"{damaged} is damaged");

            // The game has to exist before LoadPrefs, as it brings the files that are loaded from;
            // WatchedFiles gets round.Fail to report with.
            using var game = new HeadlessGame(files: new WatchedFiles(computer.Files, round.Fail));
            var loaded = new KDRPlayerPrefs("");
            loaded.LoadPrefs();
            // The whole dictionaries are compared, pair by pair and in order, so a mixture of both
            // saves fails just as a part of one does.
            if (!saves.Any(save => save.SequenceEqual(loaded.GetDictionary()))) round.Fail("What is loaded is neither of the two saves");
        }
    }
}
