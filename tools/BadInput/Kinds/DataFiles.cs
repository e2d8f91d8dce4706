namespace BadInput;

/// <summary>The preferences, the player's results and photos, and what was downloaded. None of them may cost the save.</summary>
internal static class DataFiles
{
    public static void Play(Round round)
    {
        Sample sample = Sample.For(round);
        using Computer computer = sample.Install(round);
        if (round.Random.OneIn(2)) computer.Tune().Connect();
        foreach ((string name, byte[] file) in sample.Files.ExceptBy(KDRFileSaveLoad.FileNames, file => file.Key))
        {
            if (round.Random.OneIn(2)) continue;
            byte[] damaged = round.Random.MutateFile(file);
            computer.Files.Write(name, damaged);
            round.Note($"{name}: {Mutations.Difference(file, damaged)}");
        }
        round.Count("the folder is written");
        computer.Try(sample.Progress);
    }
}
