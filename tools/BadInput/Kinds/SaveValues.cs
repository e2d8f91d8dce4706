/*
 * Changes values inside a valid save and then lets the game play with it. Play decrypts the newer
 * save, changes its dictionary in one of two ways, encrypts it again and writes it back, so the
 * damage lies in the values and not in the file's form. One way gives many keys of a type the same
 * odd value; the other changes single keys, chosen by family. Try then plays, saves and starts
 * again without demanding any progress, since the changed values may have been just that.
 */
namespace BadInput;

/// <summary>A save that is well-formed, with values that the game never wrote. Each reaches the manager that it belongs to.</summary>
internal static class SaveValues
{
    /// <summary>
    /// Family cuts a key with this prefix two characters after it, so such a key must be at least
    /// that long.
    /// </summary>
    private const string Statistic = Game.CardGame.KDRStatistics.Record.KEY_PREFIX;

    private static readonly float[] OddFractions = [0, -1, 0.5f, 2, 1e-30f, 1e9f, 1e18f, float.MaxValue, float.MinValue, float.NaN, float.PositiveInfinity];
    private static readonly object[] OfOtherTypes = [true, 7, 7u, 7L, 7ul, 7f, "7"];

    public static void Play(Round round)
    {
        Sample sample = Sample.For(round);
        Random random = round.Random;
        using Computer computer = sample.Install(round);
        if (random.OneIn(3)) computer.Tune();
        if (random.OneIn(8)) computer.Connect();
        computer.Now += TimeSpan.FromDays(random.Pick<int>([0, 0, 0, 1, 8]));

        KDRPlayerPrefs save = Read(sample.Files[sample.NewerSave]);
        // The changes below are made in this dictionary and written through save, which works only
        // because it is the save's own and not a copy.
        Dictionary<string, object> values = save.GetDictionary();
        if (random.OneIn(2)) MutateAlike(round, values);
        else
        {
            // A family is picked first and a key in it second, so a single setting has the same
            // chance as a family of hundreds of statistics.
            string[][] families = [.. values.Keys.GroupBy(Family, (_, keys) => keys.ToArray())];
            // The families are not updated while keys are removed, so the same key can come up
            // again after it has gone.
            for (int left = random.Pick<int>([5, 20, 60, 150]); left > 0; left--) Mutate(round, values, random.Pick(random.Pick(families)));
        }
        // Read turns the bytes back into text with the same encoding; the two must stay a pair.
        computer.Files.Write(sample.NewerSave, Encoding.ASCII.GetBytes(save.SerializeAndEncrypt()));
        round.Count("the save is written");
        computer.Try(kept: null);
    }

    /// <summary>
    /// SaveFiles reads its two saves with this as well, so it must give back the values unchanged.
    /// </summary>
    public static KDRPlayerPrefs Read(byte[] file)
    {
        var save = new KDRPlayerPrefs("");
        save.DecryptAndDeserialize(Encoding.ASCII.GetString(file));
        return save;
    }

    /// <summary>The entries of a list count as one key, and the hundreds of statistics as a few.</summary>
    private static string Family(string key) =>
        key.StartsWith(Statistic) ? key[..(Statistic.Length + 2)] : string.Concat(key.Where(char.IsLetter));

    /// <summary>Many keys of one type get the same value: the quickest way to the few that can't bear it.</summary>
    private static void MutateAlike(Round round, Dictionary<string, object> values)
    {
        Random random = round.Random;
        // The zeros are boxed as different types, and that type decides which entries are hit.
        // Four of the ten choices are int, so those are tried most often.
        object odd = Mutate(random, random.Pick<object>([0, 0, 0, 0, 0L, 0L, 0u, 0f, "", false]));
        int rarity = random.Pick<int>([2, 4, 8]);
        // The list is completed before the first value is set, so the loop doesn't read the
        // dictionary while it changes it.
        foreach (string key in values.Keys.Where(key => values[key].GetType() == odd.GetType() && random.OneIn(rarity)).ToArray())
            round.Note($"{key} = {values[key] = odd}");
    }

    private static void Mutate(Round round, Dictionary<string, object> values, string key)
    {
        Random random = round.Random;
        // A key that an earlier change has removed is left absent.
        if (!values.Remove(key, out object? value)) return;
        // One key in twelve stays removed, and one in twelve of the rest gets a value whose type
        // is picked without regard to its own. The others keep their type.
        if (!random.OneIn(12)) values[key] = random.OneIn(12) ? random.Pick(OfOtherTypes) : Mutate(random, value);
        round.Note($"{key} = {values.GetValueOrDefault(key) ?? "(absent)"}, was {value}");
    }

    /// <summary>
    /// Each result is boxed in the type it had, so that the manager's typed read finds it. An int
    /// is held at its limits, so long.MaxValue becomes int.MaxValue, while the casts to uint and
    /// ulong wrap, so -1 becomes the largest value.
    /// </summary>
    private static object Mutate(Random random, object value) => value switch
    {
        bool flag => !flag,
        int number => int.CreateSaturating(random.MutateNumber(number)),
        uint number => (uint)random.MutateNumber(number),
        ulong number => (ulong)random.MutateNumber((long)number),
        long number => random.OneIn(3) ? random.MutateNumber(number) : OddDate(random).ToBinary(), // most are dates
        float => random.Pick(OddFractions),
        _ => random.MutateText((string)value),
    };

    /// <summary>
    /// The years reach from 26 to 9025, which AddYears can still represent; a larger span would
    /// throw here and not in the game. The last case stays within 40 days of Today, where events
    /// begin and end.
    /// </summary>
    private static DateTime OddDate(Random random) => random.Next(4) switch
    {
        0 => DateTime.MinValue.AddHours(random.Next(3)),
        1 => DateTime.MaxValue,
        2 => Computer.Today.AddYears(random.Next(-2000, 7000)),
        _ => Computer.Today.AddDays(random.Next(-40, 40)),
    };
}
