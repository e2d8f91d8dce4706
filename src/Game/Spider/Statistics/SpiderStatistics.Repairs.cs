namespace Game.Spider;

// Statistics of older editions lack some records. These are made from the others, once, when they are loaded.
public sealed partial class SpiderStatistics
{
    private const string RecalculatedKey = "RecalculatedGlobalStatsAfterMigration", CopiedToSpiderKey = "UpdatedStatsAfterSpideretteMigration";

    private bool hasRecalculatedGlobalStatsAfterMigration;
    private bool hasUpdatedStatsAfterSpideretteMigration;

    private void SaveRepairs(KDRIStorageWriter writer)
    {
        writer.SetBool(RecalculatedKey, hasRecalculatedGlobalStatsAfterMigration);
        writer.SetBool(CopiedToSpiderKey, hasUpdatedStatsAfterSpideretteMigration);
    }

    private void Repair(KDRIStorageReader reader, bool isImported)
    {
        // the first release kept the records of both modes, but wrote no flag
        bool knowsModes = reader.HasKey(Record.KEY_PREFIX + GetStatKeyForGameMode("wins", isSpiderette: false));
        hasRecalculatedGlobalStatsAfterMigration = reader.GetBool(RecalculatedKey, false);
        hasUpdatedStatsAfterSpideretteMigration = reader.GetBool(CopiedToSpiderKey, knowsModes);
        if (isImported && !hasRecalculatedGlobalStatsAfterMigration) RecalculateGlobalStatistics();
        if (!hasUpdatedStatsAfterSpideretteMigration) UpdateStatsAfterSpideretteUpdate();
    }

    /// <summary>Adds up the records of the four numbers of suits.</summary>
    private void RecalculateGlobalStatistics()
    {
        foreach ((string name, _) in Kinds)
            if (name != "currWinStreak") RecalculateGlobalRecord(records[name]);
        numGamesEverStarted = ValueOf("gamesDealt");
        numGamesEverWon = ValueOf("wins");
        numGamesEverLost = ValueOf("losses");
        numGamesReplayed = ValueOf("replays");
        hasRecalculatedGlobalStatsAfterMigration = true;
    }

    private void RecalculateGlobalRecord(Record total)
    {
        ValidateMinimumRecord(total);
        for (int suits = 1; suits <= MostSuits; suits++)
        {
            Record part = records[GetStatKeyForSuitNum(suits, total.key)];
            ValidateMinimumRecord(part);
            switch (total)
            {
                case CumulativeRecord sum: sum.Combine((CumulativeRecord)part); break;
                case MinMaxRecord best: best.Combine((MinMaxRecord)part); break;
                case AverageRecord average: average.Combine((AverageRecord)part); break;
            }
        }
    }

    // older editions wrote 0 for "no game yet"
    private static void ValidateMinimumRecord(Record record)
    {
        if (record is MinimumRecord { value: < 1 }) record.Reset();
    }

    /// <summary>All games from before there was Spiderette were Spider.</summary>
    private void UpdateStatsAfterSpideretteUpdate()
    {
        foreach (string key in records.Keys.Where(key => key.Contains("_spiderette")))
            CopyRecord(fromKey: key.Replace("_spiderette", ""), toKey: key.Replace("_spiderette", "_spider"));
        hasUpdatedStatsAfterSpideretteMigration = true;
    }
}
